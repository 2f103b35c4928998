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
