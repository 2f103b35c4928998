// When this server's castle and the strong points are fought for.
#include "server/ForTrying.h"
#include "server/castles/BattleHours.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/clans/Members.h"

namespace Server {

using Days::Day;

uint32_t NextWar(uint32_t clock) {
    constexpr uint32_t Each = BattleHours::EachWar;
    return BattleHours::From((clock / Each + 1) * Each);
}
uint32_t NextBattleFor(int castle, uint32_t clock) {
    const uint32_t later = castle == OlderCastle::Main ? 0 : BattleHours::PointsAfterWar;
    return NextWar(clock - later) + later;
}
static SiegeTimes PlayedTimes(uint32_t declaredAt) {
    const uint32_t start = NextWar(declaredAt + LastDeclaration);
    return {.Start = start, .ToldStart = start, .FirstDefence = start + Day};
}
// Where all is only tried out, nobody waits for the next half hour. The older windows call the clan to fight later: for
// the castle, or for its defence if friends have won it by then.
static SiegeTimes TriedOutTimes(uint32_t declaredAt) {
    constexpr uint32_t Moment = 10;
    const uint32_t called = declaredAt + TimeToRecruit() + WaitForWar;
    return {.Start = declaredAt + Moment, .ToldStart = called, .FirstDefence = called};
}
SiegeTimes TimesOf(const Siege& siege) {
    return ForTrying::IsWorldReady ? TriedOutTimes(siege.DeclaredAt) : PlayedTimes(siege.DeclaredAt);
}
uint32_t NextDefence(const Siege& siege, uint32_t clock) {
    return siege.Daily.Next(clock, WarLasts);
}
uint32_t NextWarOn(GameServer& server, int channel) {
    const uint32_t now = server.Clock(), next = NextWar(now);
    const auto owner = PlayedClan(server, OwnerOn(server, channel).Banner);
    const auto master = owner ? PlayedMaster(server, *owner) : nullptr;
    const bool isDefended = // it is attacked at the hour that belongs to its owner
        master && (ForTrying::IsWorldReady || !BeginsByItself(server, channel, next));
    return isDefended ? NextDefence(master->Of<Siege>(), now) : next;
}
uint32_t SecondsToWar(GameServer& server, Hero& hero) {
    if (IsWarFought(server, hero.Channel)) return 0;
    const Siege& siege = SiegeOf(server, hero);
    const uint32_t now = server.Clock(), start = siege.Wants() ? TimesOf(siege).Start : NextWarOn(server, hero.Channel);
    return start > now ? start - now : 0;
}

} // namespace Server
