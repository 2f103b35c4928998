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
