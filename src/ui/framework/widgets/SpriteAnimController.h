// Shows a row of sprites on an image one after the other, once or again and again.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;

class SpriteAnimController : public Component {
public:
    std::string mSpriteList; // names, separated by "|"
    int mFPS = 30;
    bool mLoop = true, mActive = true;
    bool OneTime = false;       // the object is hidden at the end
    Ref<SceneObject> ReturnsTo; // the parent that the object goes back to at the end; null: it stays where it is
    Ref<Image> mImage;          // if the layout names none, the one on this object or below it

    bool isPlaying() const { return mActive; }
    void EffStart(); // starts from the first sprite

protected:
    void Started() override;
    void Step() override;

private:
    List<std::string> sprites;
    float mDelta = 0;
    int mIndex = 0;
};
