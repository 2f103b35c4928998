// The battle power that players see. It is counted in two ways:
// - What a part of the game adds, such as relics, counts with all of its stats (PowerOf), as the window of that part
//   shows its power.
// - The character itself and what it wears count with attack, defence and life alone (ThirdsOf). The curve of the game
//   (docs/curve.md) and the powers that the tables recommend for dungeons go by that.
// So a chance of critical blows counts when it comes from a relic, but not when it comes from a ring.
#include "server/Hero.h"

#include "protocol/enums/Items.h"
#include "server/PowerStats.h"
#include "server/growth/Bonuses.h"
#include "server/growth/SkillState.h"

#include <numeric>

namespace Server {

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
    double Attacks = 0; // in parts of the character's own attack: 0.1 is a tenth
    double Healing = 0; // life that is healed each second
    HeroStats Given;    // what the buffs of skills give on top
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
constexpr double PartsOfPower = 200; // a skill's power of 200 doubles the stat of its user

// How much more an attacking skill hurts than the plain blow whose place it takes, in parts of that blow.
static double MoreThanPlainBlow(const Hero& hero, const World& world, int index, const SkillKind::Level& skill) {
    constexpr double OfFollowing = 0.25; // the damage of each quick blow after the first one, compared to it
    constexpr double Untrained = 1000;   // what TrainedDamage tells without training
    const double blows = 1 + skill.Follows * OfFollowing;
    return blows * (1 + skill.Power / PartsOfPower) * TrainedDamage(hero, world, index) / Untrained - 1;
}
// Each skill counts for as often as it can be used. Only the character's own stats go into it, without equipment, so
// that a piece of equipment is worth the same with any skills.
static HeroStats GivenBySkills(const Hero& hero, const World& world, const HeroStats& own) {
    constexpr double Second = 1000; // in milliseconds
    const size_t attackKind = AttackKindOf(world, hero.Job);
    // what passive skills add: half of the fights are taken to be with bosses
    WorthOfSkills worth{.Attacks = (MoreHarm(hero, world, true) + MoreHarm(hero, world, false)) / 2};
    for (const auto& [index, learned] : hero.Skills) {
        const SkillKind& kind = world.Skills.at(index);
        const SkillKind::Level& skill = kind.At(learned);
        if (!kind.IsUsed() || skill.PauseMs == 0) continue;
        const double eachSecond = Second / skill.PauseMs;
        if (kind.Does == Effect::Damage) worth.Attacks += eachSecond * MoreThanPlainBlow(hero, world, index, skill);
        if (kind.Does == Effect::GivesLife) worth.Healing += eachSecond * skill.Power;
        if (kind.Does == Effect::Buff) CountBuff(worth, world.Buffs.at(skill.Buff), attackKind);
    }
    worth.Given.Attack += static_cast<int>(own.Attack * worth.Attacks);
    constexpr int SecondsOfFight = 3;
    worth.Given.MaxHp += static_cast<int>(SecondsOfFight * worth.Healing);
    return worth.Given;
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

} // namespace Server
