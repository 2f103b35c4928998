// The two lists of all kinds of money, one below each of the bars with the player's money. They only show balances, and
// hang over everything. So any press beside them closes them, as does what comes into view without a press, by a key or
// by itself: nobody who shows something has to think of them.
#pragma once

#include "engine/Math.h"

class SceneObject;

class MoneyLists {
public:
    static void Close();
    // Called when the player begins to press a point of the screen. A list stays open if the press hits it, or the bar
    // above it, which is the button that opens and closes it.
    static void CloseUnlessHit(Vector2 point);
    static bool Contain(const SceneObject& part);
};
