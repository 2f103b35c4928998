// How much life a healing skill gives back, and how much life or energy a potion does. The server gives it, and the
// client shows it and chooses by it.
#pragma once

#include <algorithm>
#include <cstdint>

// The amount grows with the largest life of whoever is healed, but is never below the value of the tables.
constexpr int HealedBy(double power, int64_t life) {
    constexpr int Whole = 2000; // the amount grows from this life on
    return static_cast<int>(std::max(power, power * static_cast<double>(life) / Whole));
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

// A potion in the bag that may take the place of another one on its button. StrongestLike in
// world/auto/AutoManager_Potions.cpp fills it in for the client, which tells the player what comes next, and
// StrongestPotion in server/items/PotionButtons.cpp for the server, which puts it there.
struct SparePotion {
    int Gain = 0;
    int FromLevel = 0; // the level from which it can lie there
};
// Whether it comes before `other`, which is an empty one if there is none so far: the strongest is drunk first.
constexpr bool ComesBefore(const SparePotion& potion, const SparePotion& other, int level) {
    return potion.FromLevel <= level && potion.Gain > other.Gain;
}
