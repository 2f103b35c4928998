// Says after a new level that the player has points to spend on his stats. It disappears automatically.
#pragma once

#include "engine/Component.h"

class Text;

class CelebrationResult : public Component {
public:
    void Open(int level);

    Ref<Text> Text_New;

    CelebrationResult() : Component(Steps::None) {}
};
