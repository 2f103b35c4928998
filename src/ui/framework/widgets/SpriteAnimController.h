// Shows a row of sprites on an image one after the other, once or again and again.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;

class SpriteAnimController : public Component {
public:
    std::string mSpriteList;    // names, separated by "|"
    int mFPS = 30;              // sprites a second
    bool mLoop = true;          // begins again after the last sprite
    bool mActive = true;        // is playing; in a layout: plays as soon as it is shown
    bool OneTime = false;       // the object is hidden after the last sprite
    Ref<SceneObject> ReturnsTo; // the parent that the object then goes back to; null: it stays where it is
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
