// Enter agrees to the dialog in front: it presses the golden button at the bottom, or closes a dialog without buttons.
// If two golden buttons are beside each other, the player must choose himself. Space agrees, too, but only to the quest
// or the reward at the end of a talk, through which it has led him.
#pragma once

#include "engine/Component.h"

class UICon;

class EnterKey : public Component {
public:
    static bool HasAgreed(); // whether one of the two has agreed in this frame, so that it does nothing else

protected:
    void Step() override;

private:
    void Look();               // notices when the player is asked something else
    bool IsPressed();          // whether he has pressed Enter for what he is asked
    bool TakesRewards() const; // whether he is confirming one reward after the other
    bool SpaceAgrees() const;

    Ref<UICon> front;      // the window in front of all others
    bool hasPanel = false; // a panel lies over it
    // Seconds: how long the player has seen both as they are, and the value of that at the last press.
    float seenFor = 0, pressedAt = 0;
    float sinceReward = std::numeric_limits<float>::max(); // seconds since a key has confirmed a reward
};
