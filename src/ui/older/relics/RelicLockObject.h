// The lock over a relic that needs a higher level. When the player has reached that level and first looks at the relic,
// the lock springs open with a flash.
#pragma once

#include "engine/Component.h"

class Image;
class Text;

class RelicLockObject : public Component {
public:
    // Shows what covers the chosen relic: a lock, a lock that springs open, or nothing.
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
