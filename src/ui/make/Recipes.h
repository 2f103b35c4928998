// What stands for and against making something, as the window's list and its button judge it.
#pragma once

#include "tables/items/TextData_ItemMakeInfo.h"

class Recipes {
public:
    using Recipe = _TextData_ItemMakeInfo_New;
    static const Recipe* Find(int index); // null without one
    static const Recipe* Of(int item);    // how it is made
    static const Recipe* With(int item);  // what the player's class makes of it

    // Equipment is wanted at exactly that enhancement, a piece each time; of anything else so many each time.
    static bool Holds(int material, int number, int times, bool countsLocked = false);
    // Why equipment that the player has isn't taken: it is worn, or enhanced.
    static std::string LeftOutNote(int material, int number);
    static int Made(const Recipe& recipe); // how often in its period
    static int Left(const Recipe& recipe); // how often it may still be made
    static bool HasLevel(const Recipe& recipe);
    static bool IsKnown(const Recipe& recipe);            // scrolls teach some dishes
    static std::string WhereTaught(const Recipe& recipe); // that it isn't known, and who sells its scroll
    static bool IsAllowed(const Recipe& recipe);          // today, and to this character
    static bool CanMake(const Recipe& recipe);            // once, of anything that will do

    // In the colour of its rank, with how many there will be.
    static std::string NameOf(const Recipe& recipe, int item);
};
