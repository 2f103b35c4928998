// What is ahead of each player at the strong points, and what he is told of it.
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeHours.h"
#include "protocol/enums/SiegeNews.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/clans/Clan.h"
#include "server/social/Notices.h"

namespace Server::StrongPoints {

// The battle of a day.
static constexpr uint32_t Recruiting = 2 * Minute;
static uint32_t StartOfDay(const Point& point, uint32_t now) { // of its battle
    return now - (now - point.Since) % Day + Recruiting + WaitForWar;
}
SiegePhase PhaseOfDay(const GameServer& server, const Point& point) {
    using enum enum_CastleState;
    const uint32_t now = server.Clock(), start = StartOfDay(point, now);
    if (point.Battles >= (now - point.Since) / Day || now >= start + Length) return {Peace, 0};
    if (now + WaitForWar < start) return {MercenaryRecruit, start + SiegeHours::BattleBegins};
    return now < start ? SiegePhase{WarWait, start + SiegeHours::BattleBegins} : SiegePhase{War, start + Length};
}
static void EndDays(const GameServer& server, Point& point) { // nobody has seen these battles
    constexpr uint32_t End = Recruiting + WaitForWar + Length;
    if (point.Since == 0) point.Since = server.Clock();
    const uint32_t since = server.Clock() - point.Since;
    while (since >= End && point.Battles < (since - End) / Day) point.Defend();
}

bool HasEndedSince(GameServer& server, int channel, int castle, uint32_t since) {
    const PointFight& fight = FightFor(server, channel, castle);
    return fight.OverAt != 0 && fight.Start >= since;
}
static SiegePhase PhaseOfClaim(const StrongPointClaim& claim, uint32_t now) {
    using enum enum_CastleState;
    if (now < claim.Chosen()) return {ChallengeRequest, claim.Chosen() + SiegeHours::DeclaringEnds};
    if (now < claim.Recruits()) return {ChallengeSelect, claim.Recruits() + SiegeHours::RecruitingBegins};
    if (now < claim.Waits()) return {MercenaryRecruit, claim.Waits() + SiegeHours::RecruitingEnds};
    if (now < claim.Start()) return {WarWait, claim.Start() + SiegeHours::BattleBegins};
    return {War, claim.End()};
}
// None while nobody fights for it.
static std::optional<SiegePhase> PhaseOfHeld(const GameServer& server, const Point& held, const PointFight& fight) {
    using enum enum_CastleState;
    const uint32_t now = server.Clock();
    if (fight.IsUnderWay(now) && now < fight.Start) return SiegePhase{WarWait, fight.Start + SiegeHours::BattleBegins};
    if (fight.IsUnderWay(now)) return SiegePhase{War, fight.Start + Length};
    const SiegePhase ofDay = PhaseOfDay(server, held);
    return ofDay.State == Peace ? std::nullopt : std::optional(ofDay);
}
// The battle of a volunteer; one that is over gives way to one ahead. None for others.
static std::optional<SiegePhase> PhaseOfVolunteer(GameServer& server, Hero& hero) {
    std::optional<SiegePhase> served;
    for (const int castle : Both)
        if (const auto phase = PhaseOfService(server, hero, castle); phase && (!served || phase->State > served->State))
            served = phase;
    return served;
}
SiegePhase PhaseOfPoints(GameServer& server, Hero& hero) {
    using enum enum_CastleState;
    constexpr uint32_t Declaring = 12 * Hour; // is always left to a master, as clients show it
    const uint32_t now = server.Clock();
    if (const Claim claim = ClaimOf(server, hero); claim.What) return PhaseOfClaim(*claim.What, now);
    for (const int castle : Both)
        if (const Point* held = HeldBy(server, hero, castle))
            if (const auto phase = PhaseOfHeld(server, *held, FightFor(server, hero.Channel, castle))) return *phase;
    if (hero.LeadsClan()) return {ChallengeRequest, now + Declaring + SiegeHours::DeclaringEnds};
    if (const auto phase = PhaseOfVolunteer(server, hero)) return *phase;
    return {MercenaryRecruit, NextBattleFor(Both[0], now) - WaitForWar + SiegeHours::RecruitingEnds};
}
// Of his clan, which holds that castle, or as a volunteer.
static std::optional<Fight> FightAheadFor(GameServer& server, Hero& hero, int castle) {
    const Point* held = HeldBy(server, hero, castle);
    if (!held) {
        const auto times = TimesOfService(server, hero, castle);
        return times ? std::optional(Fight{castle, times->Start, times->End}) : std::nullopt;
    }
    const PointFight& current = FightFor(server, hero.Channel, castle);
    if (current.IsUnderWay(server.Clock())) return Fight{castle, current.Start, current.Start + Length};
    if (PhaseOfDay(server, *held).State == enum_CastleState::Peace) return std::nullopt;
    const uint32_t ofDay = StartOfDay(*held, server.Clock());
    return Fight{castle, ofDay, ofDay + Length};
}
std::optional<Fight> FightAhead(GameServer& server, Hero& hero) {
    if (const Claim claim = ClaimOf(server, hero); claim.What && server.Clock() < claim.What->End())
        return Fight{claim.What->Castle, claim.What->Start(), claim.What->End()};
    std::optional<Fight> first;
    for (const int castle : Both)
        if (const auto fight = FightAheadFor(server, hero, castle); fight && (!first || fight->Start < first->Start))
            first = fight;
    return first;
}

namespace {
struct ToldPoints {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    enum_CastleState State = enum_CastleState::None;
    uint32_t RecruitsUntil = 0; // whoever joins an army has a battle of his own ahead
    bool IsCountedDown = false; // the start
    int CalledTo = 0;           // where he can go and fight
    struct Owner {
        uint32_t Clan, Battles; // that it has stood; each brings taxes
        bool operator==(const Owner&) const = default;
    };
    List<Owner> Owners; // of each point
};
} // namespace
// What is over, and nobody was there: it has stayed with its owner.
static void SettleUnseen(GameServer& server, Hero& hero) {
    if (const Claim claim = ClaimOf(server, hero); claim.What && server.Clock() >= claim.What->End()) {
        if (Point* held = HeldByPlayers(server, hero.Channel, claim.What->Castle)) ++held->Defences;
        *claim.What = {};
    }
    for (const int castle : Both)
        if (Point* held = HeldByPlayers(server, hero.Channel, castle))
            if (!FightFor(server, hero.Channel, castle).IsUnderWay(server.Clock())) EndDays(server, *held);
}
static void TellPhase(GameServer& server, Session& session) {
    constexpr uint32_t CountDown = 5;
    Hero& hero = *session.Playing->Self;
    ToldPoints& told = hero.Of<ToldPoints>();
    const SiegePhase phase = PhaseOfPoints(server, hero);
    const bool isWaiting = phase.State == enum_CastleState::WarWait;
    const uint32_t recruitsUntil = phase.State == enum_CastleState::MercenaryRecruit ? phase.Until : 0;
    const bool isNews = phase.State != told.State || recruitsUntil != told.RecruitsUntil;
    told.State = phase.State;
    told.RecruitsUntil = recruitsUntil;
    if (isNews) {
        SP_CastleSchedules news; // of the first kind of castles
        news.uVar = ScheduleDetail::State.Of(static_cast<int>(phase.State));
        news.uVarT = phase.Until;
        session.Send(news);
        if (isWaiting) TellSiegeNews(session, SiegeNews::OfStrongPoints, SiegeNews::Soon);
    }
    const bool isNear = isWaiting && phase.Until <= server.Clock() + SiegeHours::BattleBegins + CountDown;
    if (isNear && !told.IsCountedDown) TellSiegeNews(session, SiegeNews::OfStrongPoints, SiegeNews::StartsForOwner);
    told.IsCountedDown = isNear;
}
static void TellOwners(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    List<ToldPoints::Owner> owners;
    for (const int castle : Both) {
        const Point* held = HeldByPlayers(server, hero.Channel, castle);
        owners.Add({OwnerOf(server, hero.Channel, castle).Clan, held ? held->Battles : 0});
    }
    ToldPoints& told = hero.Of<ToldPoints>();
    if (told.Owners == owners) return;
    const bool isFirst = told.Owners.Empty();
    told.Owners = owners;
    // At first only who is back in the fight has to know them: the tower's bar names it by its owner.
    if (!isFirst || FoughtFor(hero) != 0) Tell(server, session);
}
void FollowPoints(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    if (hero.Map != CastleMap) Leave(hero); // whichever way he has gone
    SettleUnseen(server, hero);
    TellPhase(server, session);
    TellOwners(server, session);
}

// Whoever can go there by now hears it.
void CallToFight(GameServer& server, Session& session) {
    constexpr uint32_t CountDownEnds = 4; // seconds after the start: its last words are read first
    Hero& hero = *session.Playing->Self;
    if (const auto ahead = FightAhead(server, hero); ahead && server.Clock() < ahead->Start + CountDownEnds) return;
    const int castle = FightNow(server, hero);
    ToldPoints& told = hero.Of<ToldPoints>();
    const bool isNews = castle != told.CalledTo;
    told.CalledTo = castle;
    if (!isNews || castle == 0 || hero.Map == CastleMap) return;
    TellOne(session, NoticeLook::Siege, "거점 전투가 시작됩니다. '공성전'을 눌러 싸우러 가세요.");
}

} // namespace Server::StrongPoints
