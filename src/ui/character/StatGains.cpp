/*
 * Works out what assigned but not yet applied points would bring. Each Of overload picks the table
 * for its kind of place, and In compares the formulas' results for the points before and after.
 * Recovery from potions gets an extra share that depends on charm.
 */
#include "ui/character/StatGains.h"

#include "engine/Numbers.h"
#include "game/rules/HeldSkills.h"
#include "protocol/KnownNumbers.h"
#include "protocol/StatFormulas.h"
#include "protocol/StatParts.h"
#include "protocol/enums/Growth.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/combat/TextData_StatWeight.h"

using Parts32 = BALANCE_POWER_PARTS32;

// Points are indexed by CHARACTER_STAT, while the formulas take named fields.
static StatFormulas::BaseStats WithWeights(const StatGains::Points& points) {
    const auto own = [&](CHARACTER_STAT stat) {
        const float weight = TextDataHolder::GetTextData_StatWeight().GetStatWeight(ToInt(stat));
        // Weights are passed on in whole thousandths: 1.25 becomes 1250. Rounding keeps a float
        // just below the intended number from losing one.
        return StatFormulas::BaseStat{.Points = points[ToInt(stat)], .Weight = RoundToInt<int>(1000 * weight)};
    };
    using enum CHARACTER_STAT;
    return {.Strength = own(STR),
            .Dexterity = own(DEX),
            .Intelligence = own(INT),
            .Constitution = own(CON),
            .Wisdom = own(WIS),
            .Charm = own(CHA)};
}

// rows: what the places of that kind hold, one of StatParts.
int StatGains::In(auto place, const auto& rows) const {
    Points after = Before;
    for (int stat = 0; stat < after.Count(); ++stat) after[stat] += Added[stat];
    for (const auto& [part, value] : rows)
        if (part == place) return StatFormulas::Gains(WithWeights(Before), WithWeights(after))[value];
    // A place without a row doesn't depend on base stats, so it gains nothing.
    return 0;
}
int StatGains::Of(BALANCE_POWER_PARTS64 place) const {
    return In(place, StatParts::Of64);
}
int StatGains::Of(BALANCE_POWER_PARTS16 place) const {
    return In(place, StatParts::Of16);
}
int StatGains::Of(Parts32 place) const {
    // The formulas don't cover these skills. Only the added charm is passed, since the result is a
    // difference and not a total.
    const int gain = In(place, StatParts::Of32), charm = Added[ToInt(CHARACTER_STAT::CHA)];
    if (place == Parts32::INCREASE_HP_RECOVERY) return gain + HeldSkills::MoreOfPotions(KnownSkill::MoreLife, charm);
    if (place == Parts32::INCREASE_MP_RECOVERY) return gain + HeldSkills::MoreOfPotions(KnownSkill::MoreEnergy, charm);
    return gain;
}
