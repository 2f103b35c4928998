// The gear that a player of some level saves for, and that his class can wear. He has nothing as good yet.
#pragma once

#include <cstdint>

class _TextData_ItemInfo_New;

// The next piece that smiths sell for his level: gear comes in steps of ten levels.
struct GearToBuy {
    const _TextData_ItemInfo_New* Item = nullptr; // null: he has all of it
    int64_t Price = 0;                            // in coins
    bool IsWeapon() const;                        // false without any
};
GearToBuy NextGearToBuy(int level);

// A weapon some evenings away: first its level comes nearer, then the marks of a boss that make it.
struct WeaponToMake {
    const _TextData_ItemInfo_New* Item = nullptr; // null: there is none
    int Level = 0;                                // from which it can be worn
    int Mark = 0, MarksNeeded = 0;                // the item that it is made of, and how many
};
WeaponToMake NextWeaponToMake(int level);

// The next step of enhancing what he wears: it takes minutes, also while no smith sells anything better.
struct StepToTry {
    const _TextData_ItemInfo_New* Item = nullptr; // null: all of it has the steps that come easily
    uint64_t Unique = 0;
    int Step = 0;
    int64_t Price = 0; // in coins, beside the stone
};
StepToTry NextStepToTry();
