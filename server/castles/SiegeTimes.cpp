// When this server's castle and the strong points are fought for.
#include "protocol/enums/CastleNumbers.h"
#include "server/ForTrying.h"
#include "server/castles/BattleHours.h"
#include "server/castles/CastleWar.h"
#include "server/castles/SiegePhases.h"
#include "server/castles/War.h"

namespace Server {

using Days::Day;

// The result is strictly later than the clock: with wars 1800 seconds apart, 3599 gives 3600, but
// 3600 gives 5400.
uint32_t NextWar(uint32_t clock) {
    constexpr uint32_t Each = BattleHours::EachWar;
    return (clock / Each + 1) * Each;
}
uint32_t NextBattleFor(int castle, uint32_t clock) {
    // Moving the clock back and the result forward shifts the whole schedule. If later were 600
    // and wars 1800 apart, 2000 would become 1400, then 1800, then 2400.
    const uint32_t later = castle == OlderCastle::Main ? 0 : BattleHours::PointsAfterWar;
    return NextWar(clock - later) + later;
}
SiegeTimes TimesOf(const Siege& siege) {
    if (ForTrying::IsWorldReady) { // nobody has to wait for the next half hour
        constexpr uint32_t Moment = 10;
        return {.Start = siege.DeclaredAt + Moment, .FirstDefence = siege.DeclaredAt + TimeToRecruit() + WaitForWar};
    }
    // A declaration made LastDeclaration or less before a war counts for the one after it.
    const uint32_t start = NextWar(siege.DeclaredAt + LastDeclaration);
    return {.Start = start, .FirstDefence = start + Day};
}
uint32_t NextDefence(const Siege& siege, uint32_t clock) {
    return siege.Daily.Next(clock, WarLasts);
}
uint32_t NextWarOn(GameServer& server, int channel) {
    const uint32_t now = server.Clock(), next = NextWar(now);
    // Otherwise the next battle is the daily attack on the holder, so PlayedOwner has to find a
    // player's clan here.
    if (BeginsByItself(server, channel, next)) return next;
    return NextDefence(PlayedOwner(server, channel)->Of<Siege>(), now);
}
uint32_t SecondsToWar(GameServer& server, Hero& hero) {
    if (IsWarFought(server, hero.Channel)) return 0;
    const Siege& siege = SiegeOf(server, hero);
    const uint32_t now = server.Clock(), start = siege.Wants() ? TimesOf(siege).Start : NextWarOn(server, hero.Channel);
    return start > now ? start - now : 0;
}

} // namespace Server
