// Which eight stones the player has set on the boards. The server doesn't send that, so the device keeps it for each
// character and sets the stones again after the sign-in.
#pragma once

class PlacedStones {
public:
    static void Remember(); // called after each change
    static void Recall();   // called when a character was chosen
    static void SetAgain(); // called when the character has entered the field
    // Whether the player has a stone that is better than the one in its place on the active board, or whose place is
    // empty.
    static bool AreIdle();

private:
    static inline bool areToBeSet = false;
};
