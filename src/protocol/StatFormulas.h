// What the base stats of a character bring: the server counts with these formulas, and the character sheet promises the
// same before the player spends his points. Each stat has a weight, which says in thousandths how much it counts for
// the character's class; the table Harvolen_StatWeight has them.
#pragma once

#include <algorithm>

namespace StatFormulas {
// So a point of constitution brings 8 of life, and more to a class that counts on constitution.
constexpr int Life(int constitution, int weight) {
    return (8000 + weight) * constitution / 1000;
}
constexpr int Energy(int wisdom, int weight) {
    return (5000 + weight) * wisdom / 1000;
}
// Strength counts for blows, dexterity for shots, and intelligence for magic.
constexpr int Attack(int stat, int weight) {
    return (1500 + weight) * stat / 2000;
}
constexpr int Defence(int stat, int weight) {
    return (500 + weight) * stat / 2000;
}

// What a potion gives on top: constitution counts for life, wisdom for energy.
constexpr int MoreOfPotions(int stat) {
    return stat / 2;
}
constexpr int CarriedWeight(int constitution) {
    return constitution / 4;
}
constexpr int CriticalPercent(int dexterity, int weightOfDexterity, int charm, int weightOfCharm) {
    constexpr int Highest = 70;
    return std::min(Highest, (2 * weightOfDexterity * dexterity + weightOfCharm * charm) / 200'000);
}
// How many percent of the blows that hit are critical. more: what points, items and skills add to everybody's usual
// chance. The fight draws by this, and the server tells it to the windows. So a limit for the whole chance belongs
// here, and one for what points bring above.
constexpr int UsualCriticals = 10;
constexpr int CriticalChance(int more) {
    return std::clamp(UsualCriticals + more, 0, 100);
}
// Unlike the others, its weight adds a fixed amount, so that a class has that from the start and gains no more of it.
constexpr int CriticalDamageIgnored(int charm, int weight) {
    return (300 * charm + 5 * weight) / 1000;
}
// For putting others into a state such as stunned, and for withstanding one.
constexpr int ChanceOfStates(int charm) {
    return charm / 40;
}
} // namespace StatFormulas
