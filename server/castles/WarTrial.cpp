// What is different where all is tried out at once (ForTrying::IsWorldReady). Nobody then has to wait for the next half
// hour: a war begins seconds after its declaration, and waits for players. If none comes, friends win the castle for
// the clan.
#include "server/ForTrying.h"
#include "server/castles/CastleWar.h"
#include "server/castles/SiegePhases.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"

namespace Server {

// The older windows call the clan to fight later: for the castle, or for its defence if friends have won it by then.
static uint32_t CalledAt(const Siege& siege) {
    return siege.DeclaredAt + TimeToRecruit() + WaitForWar;
}
SiegeTimes TimesInTrial(const Siege& siege) {
    constexpr uint32_t Moment = 10;
    return {.Start = siege.DeclaredAt + Moment, .FirstDefence = CalledAt(siege)};
}
uint32_t ToldStartOf(const Siege& siege) {
    return ForTrying::IsWorldReady ? CalledAt(siege) : TimesOf(siege).Start;
}

void AwaitFighters(GameServer& server, int channel, const Siege& siege) {
    CastleWar& war = WarOn(server, channel);
    if (ForTrying::IsWorldReady && war.IsPeace()) PrepareWar(server, channel, war, TimesOf(siege).Start);
}
void WaitForOlderWay(GameServer& server, const Session& session) {
    if (!ForTrying::IsWorldReady) return;
    AwaitFighters(server, session.Channel, session.Playing->Self->Of<Siege>());
    WarOn(server, session.Channel).Waits = CastleWar::LongPatience;
}

static constexpr auto declaredAt = [](const WarClaim& claim) { return claim.What->DeclaredAt; };
void TryOutClaims(GameServer& server, int channel) {
    const List<WarClaim> claims = ClaimsOnCastle(server, channel);
    if (!ForTrying::IsWorldReady || claims.Empty()) return;
    CastleWar& war = WarOn(server, channel);
    const WarClaim& last = *std::ranges::max_element(claims, {}, declaredAt);
    const uint32_t start = TimesOf(*last.What).Start;
    const bool hasRivals = claims.Count() > 1;
    if (war.IsPeace() && !hasRivals) {
        if (last.What->Wants() && server.Clock() >= start) last.What->Win();
        return;
    }
    if (war.IsPeace()) PrepareWar(server, channel, war, start);
    const bool isHeld = std::ranges::any_of(claims, [](const WarClaim& claim) { return claim.What->Holds(); });
    if (isHeld) war.HasFighters = true; // there is somebody to defend it
}
// Friends win the war for the clan that was the first to declare. The others get their money back.
void LeaveToFriends(GameServer& server, int channel, CastleWar& war) {
    const List<WarClaim> claims = ClaimsOnCastle(server, channel);
    const auto first = std::ranges::min_element(claims, {}, declaredAt);
    for (const WarClaim& claim : claims)
        if (claim.Of == first->Of)
            claim.What->Win();
        else
            claim.Of->Give(claim.What->GiveUp());
    CloseWar(server, channel, war);
}

} // namespace Server
