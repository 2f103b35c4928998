// How much life or energy a potion gives back. The server gives it, and the client shows it and chooses by it.
#pragma once

#include "protocol/enums/Items.h"

#include <optional>

// What potions of that kind give; nothing for things that aren't potions.
constexpr std::optional<Item_Option> GivenByPotions(ItemDetailType kind) {
    switch (kind) {
    case ItemDetailType::HEALTHPOTION: return Item_Option::ITO_HP_RECOVERY;
    case ItemDetailType::MANAPOTION: return Item_Option::ITO_MP_RECOVERY;
    default: return std::nullopt;
    }
}
constexpr bool IsPotion(ItemDetailType kind) {
    return GivenByPotions(kind).has_value();
}

// What a potion's gain depends on. RestoredBy in game/rules/PotionRules.cpp fills it in for the client, and
// Hero::RestoredBy in server/Hero_Stats.cpp for the server; everything else asks these two.
struct PotionDrink {
    int OfTable = 0; // what the table promises; 0: the potion gives none of it
    int More = 0;    // what the stats and skills of whoever drinks it add
};
constexpr int GainOfPotion(const PotionDrink& drink) {
    return drink.OfTable > 0 ? drink.OfTable + drink.More : 0;
}

// What potions that only work in sieges have as their "special" in Harvolen_ItemInfo.
constexpr int PotionOfSieges = 1;

// A potion in the bag that may take the place of another one of its kind on the button for that. StrongestLike in
// world/auto/AutoManager_Potions.cpp fills it in for the client, which tells the player what comes next, and
// StrongestPotion in server/items/PotionButtons.cpp for the server, which puts it there.
struct SparePotion {
    int Gain = 0;
    int FromLevel = 0; // the level from which it can lie there
    bool IsForSieges = false;
};
// Whether it comes before `other`, which is an empty one if there is none so far: the strongest is drunk first. Those
// for sieges only lie there when the player has chosen them, and then stay.
constexpr bool ComesBefore(const SparePotion& potion, const SparePotion& other, int level) {
    return !potion.IsForSieges && !other.IsForSieges && potion.FromLevel <= level && potion.Gain > other.Gain;
}
