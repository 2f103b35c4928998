// Works out a character's stats from its level, points, equipment and skills.
#include "server/Hero.h"

#include "protocol/Healing.h"
#include "protocol/PackedDetails.h"
#include "protocol/StatFormulas.h"
#include "protocol/StatParts.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Items.h"
#include "server/PowerStats.h"
#include "server/growth/Bonuses.h"
#include "server/growth/SkillState.h"

#include <cmath>

namespace Server {

namespace {
// For each CHARACTER_STAT its place in the stat block, which has another order.
constexpr std::array statParts{BALANCE_POWER_PARTS32::STR, BALANCE_POWER_PARTS32::DEX, BALANCE_POWER_PARTS32::INT,
                               BALANCE_POWER_PARTS32::CON, BALANCE_POWER_PARTS32::WIS, BALANCE_POWER_PARTS32::CHA};
} // namespace

// The sum starts with what the character's points bring and adds the skills whose effect is the
// one asked for. Anything but LifeFromItems counts as energy. The charm that multiplies a skill's
// power is BaseStat plus the points spent on CHA.
int Hero::MoreFromItems(const World& world, Effect skills) const {
    const int charm = BaseStat + Spent[static_cast<size_t>(CHARACTER_STAT::CHA)];
    const Item_Option option =
        skills == Effect::LifeFromItems ? Item_Option::ITO_ADD_HP_RECOVERY : Item_Option::ITO_ADD_MP_RECOVERY;
    int more = BroughtByPoints(*this, world)[option];
    // Each skill's share is cut to a whole number before it is added, so two skills that bring 2.6
    // each add 4, not 5.
    for (const auto& [index, learned] : Skills)
        if (const SkillKind& skill = world.Skills.at(index); skill.Does == skills)
            more += static_cast<int>(skill.At(RaisedLevel(*this, world, index)).Power * charm);
    return more;
}

// The number of `gain` also finds the potion's own value in its table. Any gain but
// ITO_HP_RECOVERY is treated as energy.
int Hero::RestoredBy(const ItemKind& potion, Item_Option gain, const World& world) const {
    const bool isLife = gain == Item_Option::ITO_HP_RECOVERY;
    return GainOfPotion({.OfTable = potion.Stat(static_cast<int>(gain)),
                         .More = MoreFromItems(world, isLife ? Effect::LifeFromItems : Effect::EnergyFromItems)});
}

// The limits are worked out anew, so equipment and buffs of this moment count. With 480 of 500
// life, a gain of 50 ends at 500. Life that stands above a limit that has since fallen drops to
// it, even if the gain is 0.
void Hero::Restore(const World& world, int life, int energy) {
    const HeroStats most = Stats(world);
    Hp = std::min(most.MaxHp, Hp + life);
    Mp = std::min(most.MaxMp, Mp + energy);
}

// --- All stats

size_t AttackKindOf(const World& world, int job) {
    // The result is used as an index into `powers`. An unknown job makes at() throw.
    return static_cast<size_t>(world.Jobs.at(job).Attacks);
}
// This is the part of Stats that comes from the job, the level, the points and the learned skills
// for more life. Stats adds Bonuses and buffs to it.
HeroStats OwnStats(const Hero& hero, const World& world) {
    const JobKind& job = world.Jobs.at(hero.Job);
    // A character of level 1 has the job's starting values. At level 10 the growth counts nine
    // times, so an HpUp of 20 brings 180.
    const int levels = hero.Level - 1;
    // Not const, since operator[] adds a 0 for an option that the points don't bring.
    std::map<Item_Option, int> points = BroughtByPoints(hero, world);
    HeroStats stats;
    stats.MaxHp = job.Hp + job.HpUp * levels + points[Item_Option::ITO_ADD_HP];
    for (const auto& [skill, level] : hero.Skills)
        if (const SkillKind& kind = world.Skills.at(skill); kind.Does == Effect::MostLife)
            stats.MaxHp += static_cast<int>(kind.At(level).Power);
    stats.MaxMp = job.Mp + job.MpUp * levels + points[Item_Option::ITO_ADD_MP];
    stats.Attack = job.Attack + job.AttackUp * levels + points[powers[static_cast<size_t>(job.Attacks)].AttackOption];
    // The job gives the same defence against every kind of attack; only the points make a
    // difference here. `powers` needs an entry for each place in Defence.
    for (size_t i = 0; i < stats.Defence.size(); i++)
        stats.Defence[i] = job.Defence + job.DefenceUp * levels + points[powers[i].DefenceOption];
    return stats;
}
void AddBonuses(HeroStats& stats, const Bonuses& bonuses, size_t attackKind) {
    stats.MaxHp += bonuses.Of(Item_Option::ITO_ADD_HP);
    stats.MaxMp += bonuses.Of(Item_Option::ITO_ADD_MP);
    stats.Attack += bonuses.Of(powers[attackKind].AttackOption);
    for (size_t i = 0; i < stats.Defence.size(); i++) stats.Defence[i] += bonuses.Of(powers[i].DefenceOption);
}

// Nothing is stored between calls: each one goes through points, skills, bonuses and buffs again,
// so callers that need several stats should keep the result.
HeroStats Hero::Stats(const World& world) const {
    const size_t attackKind = AttackKindOf(world, Job);
    const Bonuses bonuses(*this, world);
    HeroStats stats = OwnStats(*this, world);
    AddBonuses(stats, bonuses, attackKind);
    const auto buffs = [&](Effect effect) { return world.EffectOfAll(Buffs, effect); };
    stats.MaxHp += static_cast<int>(buffs(Effect::MostLife));
    // Both effects are summed before the fraction is cut: 1.5 and 1.5 bring 3, where cutting each
    // would bring 2.
    stats.Attack += static_cast<int>(buffs(Effect::Damage) + buffs(powers[attackKind].AttackEffect));
    for (size_t i = 0; i < stats.Defence.size(); i++)
        stats.Defence[i] += static_cast<int>(buffs(powers[i].DefenceEffect));
    // Rounding matters because fractions times 100 can fall just short of a whole number: 0.29
    // becomes 28.999..., which a plain cast would make 28.
    const auto percent = [&](Item_Option option, double more) {
        return bonuses.Of(option) + static_cast<int>(std::lround(more));
    };
    // These buffs are fractions, so a Speed of 0.3 and a Slowness of 0.1 bring 20 percent. Those
    // for Exp and Coins below are taken as percent already.
    stats.Speed += percent(Item_Option::ITO_WalkSpeed, 100 * (buffs(Effect::Speed) - buffs(Effect::Slowness)));
    stats.AttackSpeed += percent(Item_Option::ITO_ADD_ATTACK_SPEED, 100 * buffs(Effect::AttackSpeed));
    stats.Exp = percent(Item_Option::ITO_EXP_UP, buffs(Effect::Exp));
    stats.Coins = percent(Item_Option::ITO_COIN_UP, buffs(Effect::Coins));
    stats.Drops = static_cast<int>(buffs(Effect::Drops));
    return stats;
}

BalanceInfo Hero::Balance(const World& world) const {
    const HeroStats stats = Stats(world);
    const size_t attackKind = AttackKindOf(world, Job);
    BalanceInfo balance;
    balance._i64PartsArray[static_cast<int64_t>(BALANCE_POWER_PARTS64::HP)] = stats.MaxHp;
    balance._i64PartsArray[static_cast<int64_t>(BALANCE_POWER_PARTS64::MP)] = stats.MaxMp;
    auto part = [&](BALANCE_POWER_PARTS32 which) -> int& {
        return balance._i32PartsArray[static_cast<int64_t>(which)];
    };
    const Bonuses bonuses(*this, world);
    // These rows come first, because the lines below replace some of them with values that hold
    // more than the bonus.
    for (const auto& row : StatParts::Of32) part(row.Place) = bonuses.Of(row.Stat);
    // These are more than their bonuses.
    std::map<Item_Option, int> points = BroughtByPoints(*this, world);
    for (size_t i = 0; i < std::size(powers); i++) {
        const Item_Option attack = powers[i].AttackOption;
        // Only the job's own kind of attack shows the full value with job, level and buffs. The
        // other kinds show just what points and bonuses bring.
        part(StatParts::PartOf(attack)) = i == attackKind ? stats.Attack : points[attack] + bonuses.Of(attack);
        part(StatParts::PartOf(powers[i].DefenceOption)) = stats.Defence[i];
    }
    for (size_t i = 0; i < Spent.size(); i++) part(statParts[i]) = BaseStat + Spent[i];
    part(BALANCE_POWER_PARTS32::ATTACK_SPEED) = stats.AttackSpeed;
    part(BALANCE_POWER_PARTS32::BONUS_STAT_POINT) = Points;
    part(BALANCE_POWER_PARTS32::BONUS_SKILL_POINT) = SkillPoints;
    part(BALANCE_POWER_PARTS32::INCREASE_WEIGHT) = LoadOfStats(world);
    part(BALANCE_POWER_PARTS32::CRITICAL_PER) =
        StatFormulas::CriticalChance(bonuses.Of(Item_Option::ITO_CRITICAL_PERSENT));
    part(BALANCE_POWER_PARTS32::INCREASE_HP_RECOVERY) = MoreFromItems(world, Effect::LifeFromItems);
    part(BALANCE_POWER_PARTS32::INCREASE_MP_RECOVERY) = MoreFromItems(world, Effect::EnergyFromItems);
    part(BALANCE_POWER_PARTS32::BATTLE_POINT) = BattlePower(world);

    const auto setPart16 = [&](BALANCE_POWER_PARTS16 which, int value) {
        balance._i16PartsArray[static_cast<int64_t>(which)] = static_cast<int16_t>(value);
    };
    // As above, the plain bonuses go in first. The next three lines then write the values from
    // Stats, which include buffs.
    for (const auto& row : StatParts::Of16) setPart16(row.Place, bonuses.Of(row.Stat));
    setPart16(BALANCE_POWER_PARTS16::INCREASE_GET_EXP_PER, stats.Exp);
    setPart16(BALANCE_POWER_PARTS16::INCREASE_GET_COIN_PER, stats.Coins);
    setPart16(BALANCE_POWER_PARTS16::ITEMDROP_PER, stats.Drops);
    return balance;
}

} // namespace Server
