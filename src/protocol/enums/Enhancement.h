// Enumerations of item enhancement. If several classes have an enumeration of the same name, it begins with the name of
// its class.
#pragma once

#include <cstdint>

// The pages of the window in which items are improved, UICon_Upgrade.
enum class UICon_Upgrade_MainTab : int32_t {
    Upgrade = 0,
    MultyUpgrade = 1,
    Repair = 2,
    Ring_Enchant = 3,
    Reforge = 4,
    FiveGemUpgrade = 10,
    GemCombine = 12,
    Element = 13,
    Options = 14
};

// What an attempt has done to an item when several are enhanced at once. Down: so many steps are lost; Initial: all
// of them.
enum class State_Type : int32_t {
    Destory = 0,
    Down1 = 1,
    Down2 = 2,
    Down3 = 3,
    Initial = 4,
    Fail = 5,
    Success = 6,
    Damaga = 7
};

// How an attempt has ended, for the stage that plays it (UpgradeStage.h). AttemptEnd.cpp has the one for each answer of
// the server. Error: nothing was tried. Protect: the item would have broken, but for a charm.
enum class ResultType : int32_t { success = 0, Fail = 1, Destroy = 2, Error = 3, Protect = 10 };

// What is tried on that stage, which decides its words and animations. Rings and five-element stones are tried without
// it.
enum class UpgradeType : int32_t { ItemEnchant = 0, RingEnchant = 1, FiveStorn = 2, SinSu = 3 };

// Whether a stone enhances the item, or only raises the chance.
enum class enum_EnchantMaterType : int32_t { Material = 0, Lucky = 1 };
