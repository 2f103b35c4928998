// The end of a war for the castle: who gets the castle, what becomes of the declarations, and what players are told.
#include "protocol/enums/Castles.h"
#include "server/castles/CastleWar.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"

namespace Server {

namespace {
struct EndedWars {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns;
    std::map<int, uint32_t> LastAt; // by server of the list
};
// Gives the castle to the winner, and settles the declarations of the other clans.
void SettleClaims(GameServer& server, int channel, const CastleWar& war, bool isTaken) {
    for (const WarClaim& claim : ClaimsOnCastle(server, channel)) {
        Siege& siege = *claim.What;
        const bool wasOwner = siege.Holds();
        if (!wasOwner && !IsDeclaredFor(war.Start, siege)) continue;
        if (isTaken && claim.Of->Banner() == war.Taker) {
            siege.Win();
        } else if (wasOwner && isTaken) { // the former owner gets the taxes that weren't handed out
            claim.Of->Give(siege.Earned);
            siege = {.Earned = {}};
        } else if (wasOwner) {
            siege.SettleDays(server.Clock());
            siege.Withstand(war.Start);
        } else {
            const bool isPaidBack =
                TimesOf(siege).Start > server.Clock(); // it hasn't had the war for which it has paid
            const Funds paid = siege.GiveUp();
            if (isPaidBack) claim.Of->Give(paid);
        }
    }
    if (isTaken && !PlayedClan(server, war.Taker)) PassToInvented(server, channel, war.Taker);
}
// What winners, losers and players elsewhere are told.
struct EndNews {
    Siege_State ToWinners, ToLosers, Elsewhere;
};
EndNews NewsOf(WarDecision by) {
    using enum Siege_State;
    switch (by) {
    case WarDecision::Draw: return {CastleDraw, CastleDraw, CastleDraw};
    case WarDecision::Board: return {CastleTower_Broken, CastleStolen, CastleStolen};
    default: return {CastleDefence_Win, CastleStolen, CastleDefence_Win};
    }
}
bool HasWon(GameServer& server, Hero& hero, const CastleWar& war, WarDecision by) {
    if (by == WarDecision::Draw) return false;
    return by == WarDecision::Board ? ClanInWar(server, hero) == war.Taker
                                    : hero.Of<WarFighter>().Side == WarFighter::Defends;
}
} // namespace

void EndWar(GameServer& server, int channel, CastleWar& war, WarDecision by) {
    constexpr uint32_t Farewell = 20; // seconds until all leave the castle
    const bool isTaken = by == WarDecision::Board;
    const ClanBanner before = OwnerOn(server, channel).Banner;
    SettleClaims(server, channel, war, isTaken);
    const std::string owner = NameOfClan(server, isTaken ? war.Taker : before);
    const EndNews news = NewsOf(by);
    for (Session* each : PeopleInCastle(server, channel)) {
        const bool hasWon = HasWon(server, *each->Playing->Self, war, by);
        each->Send(StageNews(hasWon ? news.ToWinners : news.ToLosers, 0, owner));
    }
    for (Session* each : PeopleElsewhere(server, channel)) {
        each->Send(StageNews(news.Elsewhere, 0, owner));
        RememberOwner(server, *each->Playing->Self);
    }
    if (isTaken) { // windows show the new owner, and which army still has pay for volunteers
        for (Session* each : PeopleInCastle(server, channel)) TellCastle(server, *each);
        for (Session* each : PeopleElsewhere(server, channel)) TellCastle(server, *each);
    }
    Field& field = server.FieldOn(channel, CastleMap);
    field.Wage(Field::War::Ahead);
    if (isTaken) field.Remove(SiegeRules::SignBoard); // it doesn't stand up again
    war.Phase = WarPhase::Over;
    war.LeaveAt = server.Clock() + Farewell;
    server.Of<EndedWars>().LastAt[channel] = server.Clock();
}

bool HasWarEndedSince(GameServer& server, int channel, uint32_t since) {
    return server.Of<EndedWars>().LastAt[channel] >= since;
}

} // namespace Server
