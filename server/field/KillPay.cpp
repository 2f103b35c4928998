/*
 * Works out in percent what a player's own hunting adds to a monster's row, and scales down the
 * experience of prey above somebody's level by comparing the prey of both levels.
 */
#include "server/field/KillPay.h"

#include "server/Hero.h"
#include "server/HuntingPay.h"
#include "server/events/DayBonus.h"
#include "server/growth/Trials.h"

namespace Server {

KillPay PayForKill(Hero& hero, const World& world, const NpcKind& prey, uint32_t clock, HuntedBy by) {
    if (by != HuntedBy::Player) return {}; // what nobody fights for himself pays as its row says
    const HeroStats stats = hero.Stats(world);
    const Trial& trial = hero.Of<Trial>();
    return {.MoreExp = BonusAt(clock, TodaysBonus::Exp) + stats.Exp + trial.Exp,
            .MoreCoins = BonusAt(clock, TodaysBonus::Money) + stats.Coins,
            .MoreDrops = stats.Drops + trial.Drops,
            .Learned = LearnedFrom(prey.Level, hero.Level)};
}

int ExpBesideOthers(const World& world, const NpcKind& prey, int level) {
    if (level >= prey.Level) return prey.Exp;
    const NpcKind *own = world.PreyFor(level), *common = world.PreyFor(prey.Level);
    if (!own || !common || common->Exp <= own->Exp) return prey.Exp;
    // With prey worth 300, own 50 and common 200, this gives 300 * 50 / 200 = 75. The product is
    // taken in 64 bits, as it may not fit an int.
    return static_cast<int>(int64_t{prey.Exp} * own->Exp / common->Exp);
}

} // namespace Server
