// Plays a row of sprites on a picture, once or for ever.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;

class SpriteAnimController : public Component {
public:
    std::string mSpriteList; // names, parted by "|"
    int mFPS = 30;
    bool mLoop = true, mActive = true;
    bool OneTime = false;       // hides the object at the end
    Ref<SceneObject> ReturnsTo; // what the object goes back under at the end; none leaves it where it is
    Ref<Image> mImage;          // the one on the same object or below it when left out

    bool isPlaying() const { return mActive; }
    void EffStart(); // from the first sprite

protected:
    void Started() override;
    void Step() override;

private:
    List<std::string> sprites;
    float mDelta = 0;
    int mIndex = 0;
};
