// What taking a thing apart gives. The server hands it out, and all windows show it beforehand.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Items.h"

struct ScrapYield {
    static constexpr int Surely = 1'000'000; // the chance of what always comes
    static constexpr int Training = 0;       // in place of an item: experience for training skills; it always comes

    int Item = 0, Count = 0, Chance = 0;
};

// By which number Harvolen_ItemDisassemble has a thing among those of its type: equipment and skill books by their
// rank, all others by their own.
constexpr int ScrapKey(enum_Item_EquipType type, int rank, int item) {
    const bool isByRank = type == enum_Item_EquipType::Equip || type == enum_Item_EquipType::Consumable;
    return isByRank ? rank : item;
}

// --- Guardians

struct GuardianYield {
    int Exp = 0; // for other guardians
    int Stones = 0;
};
// For one guardian. expOfTable: what Harvolen_SinSuPayBackInfo has for its grade.
constexpr GuardianYield YieldOfGuardian(int grade, int expOfTable) {
    return {.Exp = expOfTable, .Stones = grade};
}
