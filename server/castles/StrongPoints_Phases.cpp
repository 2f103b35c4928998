// What is ahead for each player at the strong points, and what he is told about it.
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/clans/Clan.h"

namespace Server::StrongPoints {

// --- The daily attack on a strong point that a player's clan has won

SiegePhase PhaseOfDay(const GameServer& server, const Point& point) {
    const uint32_t now = server.Clock();
    return PhaseAfterPeace(point.Daily.Next(now, Length), Length, now, Recruiting);
}
// Counts attacks that nobody has played as withstood.
static void EndDays(const GameServer& server, Point& point) {
    const uint32_t now = server.Clock();
    if (point.Daily.First == 0) point.Daily = AttacksAfter(now); // older servers haven't saved it
    point.WithstandDaily(point.Daily.EndedBy(now, Length));
}

// --- What is ahead

bool HasBegunAndEndedSince(GameServer& server, int channel, int castle, uint32_t since) {
    const PointFight& fight = FightAt(server, channel, castle);
    return fight.OverAt != 0 && fight.Start >= since;
}
static SiegePhase PhaseOfClaim(const StrongPointClaim& claim, uint32_t now) {
    using enum enum_CastleState;
    if (now < claim.ChosenAt()) return {ChallengeRequest, claim.ChosenAt()};
    if (now < claim.RecruitsAt()) return {ChallengeSelect, claim.RecruitsAt()};
    return PhaseTowards(claim.Start(), Length, now);
}
// The next fight of a player at this strong point, as a member of the clan that holds it or as a volunteer.
static std::optional<Fight> FightAheadFor(GameServer& server, Hero& hero, int castle) {
    const Point* held = HeldBy(server, hero, castle);
    if (!held) {
        const auto times = TimesOfService(server, hero, castle);
        return times ? std::optional(Fight{castle, times->Start, times->End}) : std::nullopt;
    }
    const uint32_t now = server.Clock();
    const PointFight& current = FightAt(server, hero.Channel, castle);
    if (current.IsUnderWay(now)) return Fight{castle, current.Start, current.End()};
    if (PhaseOfDay(server, *held).State == enum_CastleState::Peace) return std::nullopt;
    const uint32_t ofDay = held->Daily.Next(now, Length);
    return Fight{castle, ofDay, ofDay + Length};
}
// The phase of a volunteer. If he serves at both strong points, a battle ahead comes before one that is over. None for
// players who aren't volunteers.
static std::optional<SiegePhase> PhaseOfVolunteer(GameServer& server, Hero& hero) {
    if (const auto ahead = FightAhead(server, hero)) return PhaseOfService(server, hero, ahead->Castle);
    for (const int castle : All)
        if (const auto over = PhaseOfService(server, hero, castle)) return over;
    return std::nullopt;
}
SiegePhase PhaseOfPoints(GameServer& server, Hero& hero) {
    using enum enum_CastleState;
    constexpr uint32_t Declaring = 12 * Hour; // masters can always declare; clients show that so much time is left
    const uint32_t now = server.Clock();
    if (const Claim claim = ClaimOf(server, hero); claim.What) return PhaseOfClaim(*claim.What, now);
    for (const int castle : All)
        if (HeldBy(server, hero, castle))
            if (const auto attack = FightAheadFor(server, hero, castle))
                return PhaseAfterPeace(attack->Start, Length, now, Recruiting);
    if (const auto phase = PhaseOfVolunteer(server, hero)) return *phase;
    if (CouldDeclare(hero)) return {ChallengeRequest, now + Declaring, true};
    return {MercenaryRecruit, NextBattleFor(All[0], now) - WaitForWar};
}
std::optional<Fight> FightAhead(GameServer& server, Hero& hero) {
    if (const Claim claim = ClaimOf(server, hero); claim.What && server.Clock() < claim.What->End())
        return Fight{claim.What->Castle, claim.What->Start(), claim.What->End()};
    std::optional<Fight> first;
    for (const int castle : All)
        if (const auto fight = FightAheadFor(server, hero, castle); fight && (!first || fight->Start < first->Start))
            first = fight;
    return first;
}

namespace {
struct ToldPoints {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    static constexpr int AllPoints = 0; // clients show one phase for all of them
    PhaseNews Phase{AllPoints, SiegeNews::OfStrongPoints};
    struct Owner {
        ClanBanner Clan;
        int Defences; // how many attacks it has withstood; clients show that, and most of them bring taxes
        bool operator==(const Owner&) const = default;
    };
    List<Owner> Owners; // of each strong point
};
} // namespace
// Settles fights whose time is over. The owner has kept the strong point, or its loss would have ended them.
static void SettleOver(GameServer& server, int channel) {
    for (const Claim& claim : ClaimsOn(server, channel)) { // also those of clans of which nobody is in the game
        if (server.Clock() < claim.What->End()) continue;
        if (Point* held = HeldByPlayers(server, channel, claim.What->Castle)) held->WithstandDeclared();
        *claim.What = {};
    }
    for (const int castle : All)
        if (Point* held = HeldByPlayers(server, channel, castle))
            if (!FightAt(server, channel, castle).IsUnderWay(server.Clock())) EndDays(server, *held);
}
static void TellOwners(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    List<ToldPoints::Owner> owners;
    for (const int castle : All) {
        const CastleOwner owner = OwnerOf(server, hero.Channel, castle);
        owners.Add({owner.Banner, owner.Defences});
    }
    ToldPoints& told = hero.Of<ToldPoints>();
    if (told.Owners == owners) return;
    const bool isFirst = told.Owners.Empty();
    told.Owners = owners;
    // After the sign-in only players in such a fight are told at once, because the tower's bar shows the owner's name.
    if (!isFirst || FoughtFor(hero) != 0) Tell(server, session);
}
void FollowPoints(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Map != CastleMap) Leave(hero); // he has left the castle's map in some way
    SettleOver(server, hero.Channel);
    constexpr bool isOwner = true; // clients tell both sides the same
    hero.Of<ToldPoints>().Phase.Follow(session, PhaseOfPoints(server, hero), isOwner);
    TellOwners(server, session);
}

} // namespace Server::StrongPoints
