// Who fights on which side of a war for the castle, and for which clan.
#include "server/ForTrying.h"
#include "server/castles/CastleWar.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/field/Villains.h"

namespace Server {

List<WarClaim> ClaimsOnCastle(const GameServer& server, int channel) {
    List<WarClaim> claims;
    for (const auto& [clan, master] : LedClansOn(server, channel))
        if (Siege& siege = master->Of<Siege>(); !siege.IsNone()) claims.Add({clan, master, &siege});
    return claims;
}
Hero* PlayedOwner(const GameServer& server, int channel) {
    for (const WarClaim& claim : ClaimsOnCastle(server, channel))
        if (claim.What->Holds()) return claim.Master.get();
    return nullptr;
}
namespace {
struct Loyalty {
    ClanBanner To; // the clan for which he fights; None if he is in no clan
    bool IsHired;  // it isn't his own, but has taken him into its army
};
Loyalty LoyaltyOf(GameServer& server, Hero& hero) {
    // whose clan holds or wants the castle itself fights for it, whatever army he has joined
    const ClanBanner army = SiegeOf(server, hero).IsNone() ? HiredBy(server, hero) : ClanBanner::None;
    const bool isHired = army != ClanBanner::None;
    return {isHired ? army : BannerOf(hero), isHired};
}
} // namespace
ClanBanner ClanInWar(GameServer& server, Hero& hero) {
    return LoyaltyOf(server, hero).To;
}
bool IsDeclaredFor(uint32_t start, const Siege& siege) {
    return siege.Wants() && TimesOf(siege).Start <= start;
}
std::optional<WarClaim> FirstToDeclare(const GameServer& server, int channel, uint32_t start) {
    std::optional<WarClaim> first;
    for (const WarClaim& claim : ClaimsOnCastle(server, channel))
        if (IsDeclaredFor(start, *claim.What) && (!first || claim.What->DeclaredAt < first->What->DeclaredAt))
            first = claim;
    return first;
}
ClanBanner BesiegersAtAnnouncement(const GameServer& server, int channel, uint32_t start) {
    if (const auto first = FirstToDeclare(server, channel, start)) return first->Of->Banner();
    const auto assailants = AssailantsOn(server, channel);
    for (const Session* each : server.Players())
        if (const ClanBanner clan = BannerOf(*each->Playing->Self);
            each->Channel == channel && IsAssailant(server, channel, clan))
            return clan;
    return assailants[0]->Banner;
}
ClanBanner BesiegersAtArrival(GameServer& server, const Session& comer, int side) {
    const CastleWar& war = WarOn(server, comer.Channel);
    const ClanBanner before = war.IsPeace() ? AssailantsOn(server, comer.Channel)[0]->Banner : war.Besiegers;
    if (side != WarFighter::Attacks) return before;
    // where all is tried out players fight without soldiers, and see each stage
    if (ForTrying::IsWorldReady) return ClanBanner::None;
    const bool isFirst = !war.HasBegun() && PeopleInCastle(server, comer.Channel).Empty(),
               isPlayersClan = PlayedClan(server, before) != nullptr, bringsSoldiers = isFirst && !isPlayersClan;
    return bringsSoldiers ? ClanInWar(server, *comer.Playing->Self) : before;
}
// What he was and did in an earlier war doesn't count in this one.
static void ForgetEarlierWar(const CastleWar& war, Hero& hero) {
    if (WarFighter& fighter = hero.Of<WarFighter>(); fighter.War != war.Start) fighter = {.War = war.Start};
    WarDeeds& deeds = hero.Of<WarDeeds>();
    if (deeds.War != war.Start) deeds.At.erase(OlderCastle::Main);
    deeds.War = war.Start;
}
WarFighter& FighterOfThisWar(const CastleWar& war, Hero& hero) {
    ForgetEarlierWar(war, hero);
    return hero.Of<WarFighter>();
}
WarFighter& JoinWar(GameServer& server, const CastleWar& war, Hero& hero, int side) {
    WarFighter& fighter = FighterOfThisWar(war, hero);
    fighter.Side = side;
    fighter.Banner = ClanInWar(server, hero);
    return fighter;
}

bool IsInCastle(const Session& session) {
    const Hero& hero = *session.Playing->Self;
    // fights for strong points have copies of the map
    return session.At == Stage::Playing && hero.Map == CastleMap && session.Playing->Copy.IsShared();
}
static List<Session*> PeopleWho(const GameServer& server, int channel, bool areInCastle) {
    List<Session*> people;
    for (Session* each : server.Players())
        if (each->Channel == channel && IsInCastle(*each) == areInCastle) people.Add(each);
    return people;
}
List<Session*> PeopleInCastle(const GameServer& server, int channel) {
    return PeopleWho(server, channel, true);
}
List<Session*> PeopleElsewhere(const GameServer& server, int channel) {
    return PeopleWho(server, channel, false);
}

int SideOf(GameServer& server, Hero& hero) {
    if (IsExiled(hero)) return WarFighter::Watches;
    const Siege& siege = SiegeOf(server, hero);
    if (siege.Holds()) return WarFighter::Defends;
    if (siege.Wants()) return WarFighter::Attacks;
    const auto [clan, isHired] = LoyaltyOf(server, hero);
    if (clan != ClanBanner::None && clan == OwnerOn(server, hero.Channel).Banner) return WarFighter::Defends;
    // only the owner and those who attack have armies
    const bool isAttacker = isHired || IsAssailant(server, hero.Channel, clan);
    return isAttacker ? WarFighter::Attacks : WarFighter::Watches;
}
int SideHere(Hero& hero) {
    const bool isAtPoint = StrongPoints::FoughtFor(hero) != 0;
    return isAtPoint ? StrongPoints::SideOfFighter(hero) : hero.Of<WarFighter>().Side;
}
// The war for which he could join an army.
static PartInWar WarForVolunteer(GameServer& server, const Session& session) {
    const uint32_t battle = BattleToJoin(server, *session.Playing->Self),
                   presentEnds = WarEndsAt(server, session.Channel);
    if (battle == 0) return {};
    // while a war is fought, he doesn't see the next one yet
    const bool isNextWar = battle > presentEnds;
    return {PartInWar::MayVolunteer, battle, isNextWar ? presentEnds : 0};
}
// Several of these can be true of him. The first one counts: what is certain comes before what he may choose.
PartInWar PartInNextWar(GameServer& server, const Session& session) {
    Hero& hero = *session.Playing->Self;
    const Siege& siege = SiegeOf(server, hero);
    const CastleWar& war = WarOn(server, session.Channel);
    const auto in = [](auto as, uint32_t start) { return PartInWar{as, start, start - NoticeOfWar()}; };
    const bool hasSide = SideOf(server, hero) != WarFighter::Watches;
    // he is exiled, and others fight meanwhile
    if (IsExiled(hero)) return {};
    // the present war is his, unless his clan has declared a later one
    if (war.IsOn() && hasSide && (!siege.Wants() || IsDeclaredFor(war.Start, siege)))
        return in(PartInWar::Fights, war.Start);
    // his clan has declared a war
    if (siege.Wants()) return in(PartInWar::Awaits, TimesOf(siege).Start);
    // an army has taken him in
    if (const auto service = TimesOfService(server, hero, OlderCastle::Main))
        return in(PartInWar::Awaits, service->Start);
    // his clan holds the castle, or is an invented one that fights in each war
    if (hasSide) return in(PartInWar::IsMember, NextWarOn(server, session.Channel));
    return WarForVolunteer(server, session);
}

bool OfOneClan(const Hero& one, const Hero& other) {
    return one.OwnClan && one.OwnClan == other.OwnClan;
}
bool FightTogether(Hero& one, Hero& other) {
    const ClanBanner clan = one.Of<WarFighter>().Banner;
    return &one == &other || OfOneClan(one, other) ||
           (clan != ClanBanner::None && clan == other.Of<WarFighter>().Banner);
}
bool OnOneSide(Hero& one, Hero& other) {
    const int side = one.Of<WarFighter>().Side;
    return side != WarFighter::Watches && side == other.Of<WarFighter>().Side;
}

} // namespace Server
