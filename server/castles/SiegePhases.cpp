/*
 * Works out from the clock which phase of the siege a player should see, and sends it to his
 * client when it changes. PhaseOf chooses by the Siege of his clan's master, or by his own part in
 * the war if that Siege is none. FollowSiege asks for the phase each second and hands it to
 * PhaseNews, which remembers what was told last, so that only changes go out. The same pass
 * settles the days of a held castle and reports a new count of defences.
 */
#include "server/castles/SiegePhases.h"
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/castles/CastleWar.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/clans/Members.h"

namespace Server {

using Days::Minute;

uint32_t SiegePhase::ToldEnd() const {
    using enum enum_CastleState;
    switch (State) {
    case ChallengeRequest: return EndsAt + SiegeHours::DeclaringEnds;
    case ChallengeSelect: return EndsAt + SiegeHours::RecruitingBegins;
    case MercenaryRecruit: return EndsAt + SiegeHours::RecruitingEnds;
    case WarWait: return EndsAt + SiegeHours::BattleBegins;
    default: return EndsAt;
    }
}
SiegePhase PhaseTowards(uint32_t start, uint32_t length, uint32_t now) {
    using enum enum_CastleState;
    if (now >= start) return {War, start + length};
    // With start = 1000 and a wait of 15, recruiting ends at 985 and WarWait fills the time until
    // 1000. The subtraction is only reached when start is more than 15 seconds ahead, so it can't
    // wrap below zero.
    return now + WaitForWar >= start ? SiegePhase{WarWait, start} : SiegePhase{MercenaryRecruit, start - WaitForWar};
}
SiegePhase PhaseAfterPeace(uint32_t start, uint32_t length, uint32_t now, uint32_t recruiting) {
    // Recruiting for 120 seconds towards start = 1000 opens at 865 and closes at 985, then 15
    // seconds of waiting follow. Before 865 the default SiegePhase says Peace, with no end.
    const bool isAhead = now + WaitForWar + recruiting >= start;
    return isAhead ? PhaseTowards(start, length, now) : SiegePhase();
}
void PhaseNews::Tell(Session& session, const SiegePhase& phase) {
    told = phase.State;
    // Follow compares with this value. An open phase is kept as 0, since its EndsAt may move on
    // and would then be sent again and again.
    toldEnd = phase.IsOpen ? 0 : phase.EndsAt;
    SP_CastleSchedules news;
    news.uVar = ScheduleDetail::Kind.Of(castles) | ScheduleDetail::State.Of(static_cast<int>(phase.State));
    news.uVarT = phase.ToldEnd();
    session.Send(news);
}
void PhaseNews::Announce(Session& session, SiegeNews::What what) const {
    SP_CastleSchedules news;
    news.uVar = about;
    news.uVarT = what;
    session.Send(news);
}
void PhaseNews::Follow(Session& session, const SiegePhase& phase, bool isOwner) {
    constexpr uint32_t Soon = 10, CountDown = 5; // seconds before the battle
    const auto beginsWithin = [&](uint32_t seconds) {
        // Only WarWait counts, so both flags fall back to false once the battle begins, and the
        // next one is announced anew.
        return phase.State == enum_CastleState::WarWait && phase.EndsAt <= session.server.Clock() + seconds;
    };
    // the same phase can end at another time, as each battle has its own
    const uint32_t end = phase.IsOpen ? 0 : phase.EndsAt;
    if (phase.State != told || end != toldEnd) Tell(session, phase);
    // The exchange stores the new value and yields the former one, so the news goes out only on
    // the step from false to true. For a battle at 1000 that is at 990, and the countdown follows
    // at 995.
    const bool wasSoon = std::exchange(isSoon, beginsWithin(Soon));
    if (isSoon && !wasSoon) Announce(session, SiegeNews::Soon);
    const bool wasCountedDown = std::exchange(isCountedDown, beginsWithin(CountDown));
    if (isCountedDown && !wasCountedDown)
        Announce(session, isOwner ? SiegeNews::StartsForOwner : SiegeNews::StartsForOthers);
}
uint32_t TimeToRecruit() { // afterwards the owners can go to the castle
    return ForTrying::IsWorldReady ? 2 * Minute : NoticeOfWar() - WaitForWar;
}

// --- Players whose clan has neither declared war nor won the castle
static SiegePhase Declaring(uint32_t now) {
    // The clock is moved ahead before the next war is looked up. Once LastDeclaration or less is
    // left before a war, the result already belongs to the one after it.
    const uint32_t lastTime = NextWar(now + LastDeclaration) - LastDeclaration;
    return {enum_CastleState::ChallengeRequest, lastTime};
}
static SiegePhase Recruiting(uint32_t now) {
    return {enum_CastleState::MercenaryRecruit, NextWar(now + WaitForWar) - WaitForWar};
}
// For players who can volunteer. They only need to know whether they still can, and when others fight.
static SiegePhase PhaseForOnlooker(GameServer& server, int channel) {
    if (IsWarFought(server, channel)) return {enum_CastleState::War, WarEndsAt(server, channel)};
    return Recruiting(server.Clock());
}
// For members of invented clans, which fight in every war.
static SiegePhase PhaseForMember(GameServer& server, int channel) {
    const uint32_t now = server.Clock(), next = NextWar(now);
    if (IsWarFought(server, channel)) return {enum_CastleState::War, WarEndsAt(server, channel)};
    if (now + WaitForWar >= next) return {enum_CastleState::WarWait, next};
    if (now + NoticeOfWar() >= next) return Recruiting(now); // members can't leave a clan that prepares for war
    return Declaring(now);
}
static SiegePhase PhaseForOthers(GameServer& server, Hero& hero) {
    if (const auto phase = PhaseOfService(server, hero, OlderCastle::Main)) return *phase;
    if (CouldDeclare(hero)) return Declaring(server.Clock());
    return SideOf(server, hero) == WarFighter::Watches ? PhaseForOnlooker(server, hero.Channel)
                                                       : PhaseForMember(server, hero.Channel);
}

// --- Players whose clan has declared war, or holds the castle

SiegePhase PhaseOf(GameServer& server, Hero& hero) {
    using enum enum_CastleState;
    const Siege& siege = SiegeOf(server, hero);
    if (siege.IsNone()) return PhaseForOthers(server, hero);
    // A clan that declared too late for the war being fought has to wait for its own, so this one
    // isn't shown as its war. A holder is concerned either way.
    const bool isForHim = siege.Holds() || IsDeclaredFor(WarOn(server, hero.Channel).Start, siege);
    if (isForHim && IsWarFought(server, hero.Channel)) return {War, WarEndsAt(server, hero.Channel)};

    const uint32_t now = server.Clock(), chosen = siege.DeclaredAt + ToChallenge;
    // A clan that declared at 1000 challenges until 1010 and chooses until 1012. Winning doesn't
    // clear DeclaredAt, so for a holder both times normally lie in the past.
    if (now < chosen) return {ChallengeRequest, chosen};
    if (now < chosen + ToChoose) return {ChallengeSelect, chosen + ToChoose};
    return siege.Holds() ? PhaseAfterPeace(NextDefence(siege, now), WarLasts, now, TimeToRecruit())
                         : PhaseTowards(TimesOf(siege).Start, WarLasts, now);
}

namespace {
struct ToldSiege {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes into a map is told
    PhaseNews Phase{OlderCastle::Main, SiegeNews::OfCastle};
    std::optional<int> Defences; // how many attacks his clan has withstood; none while it doesn't hold the castle
};
void TellSchedule(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    hero.Of<ToldSiege>().Phase.Tell(session, PhaseOf(server, hero));
}
void FollowSiege(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    ToldSiege& told = hero.Of<ToldSiege>();
    told.Phase.Follow(session, PhaseOf(server, hero), SideOf(server, hero) == WarFighter::Defends);
    Siege& siege = MasterOf(server, hero).Of<Siege>();
    const bool holds = siege.Holds();
    // This has to come before Defences is read, or a day that has just been counted would be told
    // a second late.
    if (holds) siege.SettleDays(server.Clock());
    const auto defences = holds ? std::optional(siege.Defences) : std::nullopt;
    if (std::exchange(told.Defences, defences) != defences) TellCastle(server, session);
}
const Greeting schedule(TellSchedule);
const EachSecond course(FollowSiege);
} // namespace

} // namespace Server
