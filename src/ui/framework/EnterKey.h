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
    Ref<UICon> lastFront;
    float cameAt = 0; // when it appeared, in real time
};
