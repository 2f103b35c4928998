// What the base stats of a character bring: the server counts by the table at the end, and the character sheet promises
// the same before the player spends his points. So one more value that a stat raises is a row there.
#pragma once

#include "protocol/enums/Items.h"

#include <algorithm>
#include <map>

namespace StatFormulas {
struct BaseStat {
    int Points = 0;
    int Weight = 0; // how much it counts for the character's class, in thousandths: Harvolen_StatWeight has that
};
struct BaseStats {
    BaseStat Strength, Dexterity, Intelligence, Constitution, Wisdom, Charm;
};

// So a point of constitution brings 8 of life, and more to a class that counts on constitution.
constexpr int Life(const BaseStat& constitution) {
    return (8000 + constitution.Weight) * constitution.Points / 1000;
}
constexpr int Energy(const BaseStat& wisdom) {
    return (5000 + wisdom.Weight) * wisdom.Points / 1000;
}
constexpr int Attack(const BaseStat& stat) {
    return (1500 + stat.Weight) * stat.Points / 2000;
}
constexpr int Defence(const BaseStat& stat) {
    return (500 + stat.Weight) * stat.Points / 2000;
}

// What a potion gives on top.
constexpr int MoreOfPotions(const BaseStat& stat) {
    return stat.Points / 2;
}
constexpr int CarriedWeight(const BaseStat& constitution) {
    return constitution.Points / 4;
}
constexpr int CriticalPercent(const BaseStat& dexterity, const BaseStat& charm) {
    constexpr int Highest = 70;
    return std::min(Highest, (2 * dexterity.Weight * dexterity.Points + charm.Weight * charm.Points) / 200'000);
}
// How many percent of the blows that hit are critical. more: what points, items and skills add to everybody's usual
// chance. The fight draws by this, and the server tells it to the windows. So a limit for the whole chance belongs
// here, and one for what points bring above.
constexpr int UsualCriticals = 10;
constexpr int CriticalChance(int more) {
    return std::clamp(UsualCriticals + more, 0, 100);
}
// Unlike the others, its weight adds a fixed amount, so that a class has that from the start and gains no more of it.
constexpr int CriticalDamageIgnored(const BaseStat& charm) {
    return (300 * charm.Points + 5 * charm.Weight) / 1000;
}
// For putting others into a state such as stunned, and for withstanding one.
constexpr int ChanceOfStates(const BaseStat& charm) {
    return charm.Points / 40;
}

// Which stat raises which value. Strength counts for blows, dexterity for shots, and intelligence for magic.
struct Raised {
    Item_Option Value;
    int (*By)(const BaseStats& own);
};
inline constexpr Raised Values[]{
    {Item_Option::ITO_ADD_HP, [](const BaseStats& own) { return Life(own.Constitution); }},
    {Item_Option::ITO_ADD_MP, [](const BaseStats& own) { return Energy(own.Wisdom); }},
    {Item_Option::ITO_MELEE_ATTACK, [](const BaseStats& own) { return Attack(own.Strength); }},
    {Item_Option::ITO_RANGED_ATTACK, [](const BaseStats& own) { return Attack(own.Dexterity); }},
    {Item_Option::ITO_SORCERY_ATTACK, [](const BaseStats& own) { return Attack(own.Intelligence); }},
    {Item_Option::ITO_MELEE_DEF, [](const BaseStats& own) { return Defence(own.Strength); }},
    {Item_Option::ITO_RANGED_DEF, [](const BaseStats& own) { return Defence(own.Dexterity); }},
    {Item_Option::ITO_SORCERY_DEF, [](const BaseStats& own) { return Defence(own.Intelligence); }},
    {Item_Option::ITO_ADD_HP_RECOVERY, [](const BaseStats& own) { return MoreOfPotions(own.Constitution); }},
    {Item_Option::ITO_ADD_MP_RECOVERY, [](const BaseStats& own) { return MoreOfPotions(own.Wisdom); }},
    {Item_Option::ITO_ADD_MASS, [](const BaseStats& own) { return CarriedWeight(own.Constitution); }},
    {Item_Option::ITO_CRITICAL_PERSENT, [](const BaseStats& own) { return CriticalPercent(own.Dexterity, own.Charm); }},
    {Item_Option::ITO_CRITICAL_DAMAGE_IGNORE, [](const BaseStats& own) { return CriticalDamageIgnored(own.Charm); }},
    {Item_Option::ITO_DEBUFF_REGIST, [](const BaseStats& own) { return ChanceOfStates(own.Charm); }},
    {Item_Option::ITO_DEBUFF_HIT, [](const BaseStats& own) { return ChanceOfStates(own.Charm); }},
};

// How much more of each value somebody has when points were spent on his base stats.
inline std::map<Item_Option, int> Gains(const BaseStats& before, const BaseStats& after) {
    std::map<Item_Option, int> gains;
    for (const Raised& row : Values) gains[row.Value] += row.By(after) - row.By(before);
    return gains;
}
} // namespace StatFormulas
