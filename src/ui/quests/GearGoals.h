// Equipment that a player can aim for at his level: his class can wear it, and he has nothing as good yet.
#pragma once

#include <cstdint>

class _TextData_ItemInfo_New;

// What the smiths sell for the player's level, where each piece is for ten levels.
struct GearToBuy {
    const _TextData_ItemInfo_New* Item = nullptr; // null: the player has all of it
    int64_t Price = 0;                            // in coins
    bool IsWeapon() const;                        // false when Item is null
};
GearToBuy NextGearToBuy(int level);

// A weapon that takes some evenings: first the player has to reach its level, then to collect the marks of a boss.
struct WeaponToMake {
    const _TextData_ItemInfo_New* Item = nullptr; // null: there is none to aim for
    int Level = 0;                                // the level from which the player can wear it
    int Mark = 0, MarksNeeded = 0;                // the mark that the recipe takes, and how many of it
};
WeaponToMake NextWeaponToMake(int level);
bool IsMark(int item); // whether weapons are made of it, as of the marks of bosses

// The next enhancement of an item that the player wears. It takes only minutes, so it's for beginners, whose next
// weapon is still far away.
struct StepToTry {
    const _TextData_ItemInfo_New* Item = nullptr; // null: everything that he wears has all steps that are easy to reach
    uint64_t Unique = 0;
    int Step = 0;
    int64_t Price = 0; // in coins; a stone is needed as well
};
StepToTry NextStepToTry();
