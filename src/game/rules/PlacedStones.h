// Which eight stones lie on the boards. The server doesn't tell it, so the device remembers them for each character and
// sets them again after the sign-in.
#pragma once

class PlacedStones {
public:
    static void Remember(); // after each change
    static void Recall();   // those of the character that has just been chosen
    static void SetAgain(); // once it is in the field
    // A better one than what lies in its place on the board that works, or than nothing, is held and not set.
    static bool AreIdle();

private:
    static inline bool areToBeSet = false;
};
