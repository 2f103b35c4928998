// Tells after a new level that there are points to spend, and leaves by itself.
#pragma once

#include "engine/Component.h"

class Text;

class CelebrationResult : public Component {
public:
    void Open(int level);

    Ref<Text> Text_New;

    CelebrationResult() : Component(Steps::None) {}
};
