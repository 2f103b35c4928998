// How much longer than its countdown a reward stays, because the player is still busy with it.
#pragma once

#include "engine/Math.h"

class RewardPatience {
public:
    void Begin();
    // mayBeWorn: the reward has equipment that he may want to wear, so he looks at it.
    bool IsForLooking(bool mayBeWorn) const { return mayBeWorn && looking > 0; }
    // Spends a second on what he does now. False if he has none left for that, so that the countdown goes on.
    // isLast: the window is about to close.
    bool Spend(bool mayBeWorn, bool isLast);

private:
    // Seconds that are left.
    int looking = 0;  // at equipment
    int reaching = 0; // while he moves the mouse to the button
    Vector2 mouse;    // where it was a second ago
};
