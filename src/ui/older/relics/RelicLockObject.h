// The lock over a relic that asks for a higher level. It springs open with a flash when the player first looks at one
// that has become free.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class RelicLockObject : public Component {
public:
    // What lies over the relic when the player turns to it: the lock, its opening, or nothing.
    void Cover(int relic, int needLevel, bool isLocked);

    Ref<SceneObject> BackImage, LockObject;
    Ref<Image> LightImage;
    Ref<Text> Text_NeedLevel;

    RelicLockObject() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Routine SetOpen();
};
