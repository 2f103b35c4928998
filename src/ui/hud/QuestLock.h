// A control of the main screen that the story unlocks: until its main quest is reached, a press tells which
// one that is.
#pragma once

#include "engine/Component.h"

class QuestLock : public Component {
public:
    static constexpr int Always = 1000;
    int Until = 0; // the main quest, or Always

    QuestLock() : Component(Steps::None) {}
};
