// On a button of the main screen that the story unlocks. Until the player reaches its main quest, a press says which
// quest that is. A picture with it only shows that it is locked.
#pragma once

#include "engine/Component.h"

class QuestLock : public Component {
public:
    static constexpr int Always = 1000;
    int Until = 0; // the main quest that unlocks the control, or Always
    // The two handlers of a press, in their order: one does what the control is for, the other explains the lock.
    enum { Acts, Explains };

    QuestLock() : Component(Steps::None) {}
};
