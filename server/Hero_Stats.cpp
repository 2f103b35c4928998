// Works out a character's stats from its level, points, equipment and skills, and the battle power that players see.
#include "server/Hero.h"

#include "protocol/Healing.h"
#include "protocol/PackedDetails.h"
#include "protocol/StatFormulas.h"
#include "protocol/StatParts.h"
#include "protocol/enums/GameState.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/Items.h"
#include "server/growth/Bonuses.h"
#include "server/growth/SkillState.h"

#include <numeric>

namespace Server {

namespace {
// For each CHARACTER_STAT its place in the stat block, which has another order.
constexpr std::array statParts{BALANCE_POWER_PARTS32::STR, BALANCE_POWER_PARTS32::DEX, BALANCE_POWER_PARTS32::INT,
                               BALANCE_POWER_PARTS32::CON, BALANCE_POWER_PARTS32::WIS, BALANCE_POWER_PARTS32::CHA};
// What raises a kind of attack, and the defence against it.
struct PowerStats {
    Item_Option AttackOption, DefenceOption; // bonuses
    Effect AttackEffect, DefenceEffect;      // buffs
};
constexpr std::array powers{
    // in the order of Power
    PowerStats{Item_Option::ITO_MELEE_ATTACK, Item_Option::ITO_MELEE_DEF, Effect::MeleeAttack, Effect::MeleeDefence},
    PowerStats{Item_Option::ITO_RANGED_ATTACK, Item_Option::ITO_RANGED_DEF, Effect::RangedAttack,
               Effect::RangedDefence},
    PowerStats{Item_Option::ITO_SORCERY_ATTACK, Item_Option::ITO_SORCERY_DEF, Effect::MagicAttack,
               Effect::MagicDefence}};
// Bonuses that only have to be added to their places in the stat block.
constexpr Item_Option shownBonuses[]{Item_Option::ITO_MELEE_DAMAGE,
                                     Item_Option::ITO_RANGED_DAMAGE,
                                     Item_Option::ITO_SORCERY_DAMAGE,
                                     Item_Option::ITO_CRITICAL_DAMAGE,
                                     Item_Option::ITO_CRITICAL_DAMAGE_IGNORE,
                                     Item_Option::ITO_ADD_MASS,
                                     Item_Option::ITO_ADD_HP_NATURAL_RECOVERY,
                                     Item_Option::ITO_ADD_MP_NATURAL_RECOVERY,
                                     Item_Option::ITO_MP_CONSUMPTION_REDUCTION,
                                     Item_Option::ITO_ADD_PVP_ATTACK,
                                     Item_Option::ITO_ADD_PVP_DEF,
                                     Item_Option::ITO_ADD_PVE_ATTACK,
                                     Item_Option::ITO_ADD_PVE_DEF};

// How this class attacks, as a place in `powers`.
size_t AttackKindOf(const World& world, int job) {
    return static_cast<size_t>(world.Jobs.at(job).Attacks);
}
// What the points spent on a stat bring. formula: one of StatFormulas.
int GrownBy(const Hero& hero, const World& world, CHARACTER_STAT stat, int (*formula)(int stat, int weight)) {
    const int weight = WeightOf(hero, world, stat), spent = hero.Spent[static_cast<size_t>(stat)];
    return formula(Hero::BaseStat + spent, weight) - formula(Hero::BaseStat, weight);
}
// STR, DEX and INT have the same order as Power.
int GrownAttack(const Hero& hero, const World& world, size_t attackKind) {
    return GrownBy(hero, world, static_cast<CHARACTER_STAT>(attackKind), StatFormulas::Attack);
}
} // namespace

int Hero::MoreFromItems(const World& world, Effect skills) const {
    const auto spent = [&](CHARACTER_STAT stat) { return Spent[static_cast<size_t>(stat)]; };
    int more =
        StatFormulas::MoreOfPotions(spent(skills == Effect::LifeFromItems ? CHARACTER_STAT::CON : CHARACTER_STAT::WIS));
    for (const auto& [index, learned] : Skills)
        if (const SkillKind& skill = world.Skills.at(index); skill.Does == skills)
            more += static_cast<int>(skill.At(RaisedLevel(*this, world, index)).Power *
                                     (BaseStat + spent(CHARACTER_STAT::CHA)));
    return more;
}

int Hero::RestoredBy(const ItemKind& potion, Item_Option gain, const World& world) const {
    const bool isLife = gain == Item_Option::ITO_HP_RECOVERY;
    return GainOfPotion({.OfTable = potion.Stat(static_cast<int>(gain)),
                         .More = MoreFromItems(world, isLife ? Effect::LifeFromItems : Effect::EnergyFromItems)});
}

// --- Battle power

// Battle power is counted in two ways:
// - What a part of the game adds, such as relics, counts with all of its stats (PowerOf), as the window of that part
//   shows its power.
// - The character itself and what it wears count with attack, defence and life alone (ThirdsOf). The curve of the game
//   (docs/curve.md) and the powers that the tables recommend for dungeons go by that.
// So a chance of critical blows counts when it comes from a relic, but not when it comes from a ring.

// How much battle power one more point of a stat is worth, in thirds of a point: the three defences share 8 whole
// points.
namespace InThirds {
constexpr int Attack = 3 * 12, Defence = 8, Life = 3, Other = 3 * 10;
} // namespace InThirds
static int WorthOf(int stat, size_t attackKind) {
    const auto option = static_cast<Item_Option>(stat);
    if (option == powers[attackKind].AttackOption) return InThirds::Attack;
    if (std::ranges::count(powers, option, &PowerStats::AttackOption) > 0 || option == Item_Option::ITO_ADD_MASS)
        return 0;
    if (std::ranges::count(powers, option, &PowerStats::DefenceOption) > 0) return InThirds::Defence;
    return option == Item_Option::ITO_ADD_HP || option == Item_Option::ITO_ADD_MP ? InThirds::Life : InThirds::Other;
}
int Hero::PowerOf(const World& world, const Gain& gain) const {
    const size_t attackKind = AttackKindOf(world, Job);
    int thirds = 0;
    for (const auto& [stat, value] : gain.Stats) thirds += value * WorthOf(stat, attackKind);
    return thirds / 3 + gain.MorePower;
}

// What the learned skills add to a fight, counted as if it were more attack, defence and life.
struct WorthOfSkills {
    double Attacks = 0, Healing = 0; // in parts of the character's own attack and life: 0.1 is a tenth
    HeroStats Given;                 // what the buffs of skills give on top
};
static void CountBuff(WorthOfSkills& worth, const BuffKind& buff, size_t attackKind) {
    HeroStats& given = worth.Given;
    for (const auto& [effect, value] : buff.Effects) {
        if (effect == Effect::AttackSpeed) worth.Attacks += value;
        if (effect == Effect::Damage || effect == powers[attackKind].AttackEffect)
            given.Attack += static_cast<int>(value);
        if (effect == Effect::MostLife || effect == Effect::Shield) given.MaxHp += static_cast<int>(value);
        for (size_t i = 0; i < given.Defence.size(); i++)
            if (effect == powers[i].DefenceEffect) given.Defence[i] += static_cast<int>(value);
    }
}
// Each skill counts for as often as it can be used. Only the character's own stats go into it, without equipment, so
// that a piece of equipment is worth the same with any skills.
static HeroStats GivenBySkills(const Hero& hero, const World& world, const HeroStats& own) {
    // Second: in milliseconds; Parts: a skill's power of 200 doubles the stat of its user
    constexpr double Second = 1000, Parts = 200;
    constexpr double OfFollowing = 0.25; // the damage of each quick blow after the first one, compared to it
    const size_t attackKind = AttackKindOf(world, hero.Job);
    // what passive skills add: half of the fights are taken to be with bosses
    WorthOfSkills worth{.Attacks = (MoreHarm(hero, world, true) + MoreHarm(hero, world, false)) / 2};
    for (const auto& [index, learned] : hero.Skills) {
        const SkillKind& kind = world.Skills.at(index);
        const SkillKind::Level& skill = kind.At(learned);
        if (!kind.IsUsed() || skill.PauseMs == 0) continue;
        const double eachSecond = Second / skill.PauseMs, more = skill.Power / Parts;
        if (kind.Does == Effect::Damage) {
            const double blows = 1 + skill.Follows * OfFollowing;
            const double harm = blows * (1 + more) * TrainedDamage(hero, world, index) / 1000;
            worth.Attacks += eachSecond * (harm - 1); // less the plain blow that the skill takes the place of
        }
        if (kind.Does == Effect::GivesLife) worth.Healing += eachSecond * more;
        if (kind.Does == Effect::Buff) CountBuff(worth, world.Buffs.at(skill.Buff), attackKind);
    }
    worth.Given.Attack += static_cast<int>(own.Attack * worth.Attacks);
    worth.Given.MaxHp += static_cast<int>(own.MaxHp * worth.Healing);
    return worth.Given;
}

// The stats from level, spent points and learned skills alone.
static HeroStats OwnStats(const Hero& hero, const World& world) {
    const JobKind& job = world.Jobs.at(hero.Job);
    const int levels = hero.Level - 1;
    HeroStats stats;
    stats.MaxHp = job.Hp + job.HpUp * levels + GrownBy(hero, world, CHARACTER_STAT::CON, StatFormulas::Life);
    for (const auto& [skill, level] : hero.Skills)
        if (const SkillKind& kind = world.Skills.at(skill); kind.Does == Effect::MostLife)
            stats.MaxHp += static_cast<int>(kind.At(level).Power);
    stats.MaxMp = job.Mp + job.MpUp * levels + GrownBy(hero, world, CHARACTER_STAT::WIS, StatFormulas::Energy);
    stats.Attack = job.Attack + job.AttackUp * levels + GrownAttack(hero, world, static_cast<size_t>(job.Attacks));
    for (size_t i = 0; i < stats.Defence.size(); i++)
        stats.Defence[i] = job.Defence + job.DefenceUp * levels +
                           GrownBy(hero, world, static_cast<CHARACTER_STAT>(i), StatFormulas::Defence);
    return stats;
}
static void AddBonuses(HeroStats& stats, const Bonuses& bonuses, size_t attackKind) {
    stats.MaxHp += bonuses.Of(Item_Option::ITO_ADD_HP);
    stats.MaxMp += bonuses.Of(Item_Option::ITO_ADD_MP);
    stats.Attack += bonuses.Of(powers[attackKind].AttackOption);
    for (size_t i = 0; i < stats.Defence.size(); i++) stats.Defence[i] += bonuses.Of(powers[i].DefenceOption);
}

static int ThirdsOf(const HeroStats& stats) {
    return InThirds::Attack * stats.Attack + InThirds::Life * stats.MaxHp +
           InThirds::Defence * std::accumulate(stats.Defence.begin(), stats.Defence.end(), 0);
}
int Hero::BattlePower(const World& world) const {
    HeroStats stats = OwnStats(*this, world);
    const HeroStats skills = GivenBySkills(*this, world, stats);
    AddBonuses(stats, Bonuses::WithoutGains(*this, world), AttackKindOf(world, Job));
    int power = (ThirdsOf(stats) + ThirdsOf(skills)) / 3;
    for (const auto& [place, gain] : Gains) power += PowerOf(world, gain);
    return power;
}

// --- All stats

HeroStats Hero::Stats(const World& world) const {
    const size_t attackKind = AttackKindOf(world, Job);
    const Bonuses bonuses(*this, world);
    HeroStats stats = OwnStats(*this, world);
    AddBonuses(stats, bonuses, attackKind);
    const auto buffs = [&](Effect effect) { return world.EffectOfAll(Buffs, effect); };
    stats.MaxHp += static_cast<int>(buffs(Effect::MostLife));
    stats.Attack += static_cast<int>(buffs(Effect::Damage) + buffs(powers[attackKind].AttackEffect));
    for (size_t i = 0; i < stats.Defence.size(); i++)
        stats.Defence[i] += static_cast<int>(buffs(powers[i].DefenceEffect));
    const auto percent = [&](Item_Option option, double more) {
        return bonuses.Of(option) + static_cast<int>(std::lround(more));
    };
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
    for (size_t i = 0; i < powers.size(); i++) {
        part(StatParts::PartOf(powers[i].AttackOption)) = i == attackKind ? stats.Attack : GrownAttack(*this, world, i);
        part(StatParts::PartOf(powers[i].DefenceOption)) = stats.Defence[i];
    }
    for (size_t i = 0; i < Spent.size(); i++) part(statParts[i]) = BaseStat + Spent[i];
    part(BALANCE_POWER_PARTS32::ATTACK_SPEED) = stats.AttackSpeed;
    part(BALANCE_POWER_PARTS32::BONUS_STAT_POINT) = Points;
    part(BALANCE_POWER_PARTS32::BONUS_SKILL_POINT) = SkillPoints;
    part(BALANCE_POWER_PARTS32::INCREASE_WEIGHT) = BaseLoad;
    const Bonuses bonuses(*this, world);
    part(BALANCE_POWER_PARTS32::CRITICAL_PER) =
        StatFormulas::CriticalChance(bonuses.Of(Item_Option::ITO_CRITICAL_PERSENT));
    for (const Item_Option option : shownBonuses) part(StatParts::PartOf(option)) += bonuses.Of(option);
    part(BALANCE_POWER_PARTS32::INCREASE_HP_RECOVERY) = MoreFromItems(world, Effect::LifeFromItems);
    part(BALANCE_POWER_PARTS32::INCREASE_MP_RECOVERY) = MoreFromItems(world, Effect::EnergyFromItems);
    part(BALANCE_POWER_PARTS32::BATTLE_POINT) = BattlePower(world);
    for (const auto& [which, percent] :
         {std::pair(BALANCE_POWER_PARTS16::INCREASE_GET_EXP_PER, stats.Exp),
          {BALANCE_POWER_PARTS16::INCREASE_GET_COIN_PER, stats.Coins},
          {BALANCE_POWER_PARTS16::ITEMDROP_PER, stats.Drops},
          {BALANCE_POWER_PARTS16::STATUS_RESISTE_PER, bonuses.Of(Item_Option::ITO_DEBUFF_REGIST)},
          {BALANCE_POWER_PARTS16::STATUS_HIT_PER, bonuses.Of(Item_Option::ITO_DEBUFF_HIT)}})
        balance._i16PartsArray[static_cast<int64_t>(which)] = static_cast<int16_t>(percent);
    return balance;
}

} // namespace Server
