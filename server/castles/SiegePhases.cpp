// The phase of the siege for each player, which changes with the time: declaring, recruiting, waiting, war.
#include "protocol/Castles.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/SiegeHours.h"
#include "protocol/enums/SiegeNews.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/castles/CastleWar.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"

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
void TellSiegePhase(Session& session, int castle, const SiegePhase& phase) {
    SP_CastleSchedules news;
    news.uVar = ScheduleDetail::Kind.Of(castle) | ScheduleDetail::State.Of(static_cast<int>(phase.State));
    news.uVarT = phase.ToldEnd();
    session.Send(news);
}
void TellSiegeNews(Session& session, SiegeNews::About castles, SiegeNews::What what) {
    SP_CastleSchedules news;
    news.uVar = castles;
    news.uVarT = what;
    session.Send(news);
}
uint32_t TimeToRecruit() { // afterwards the owners can go to the castle
    return ForTrying::IsWorldReady ? 2 * Minute : NoticeOfWar() - WaitForWar;
}

// --- Players whose clan has neither declared war nor won the castle
static SiegePhase Declaring(uint32_t now) {
    const uint32_t lastTime = NextWar(now + LastDeclaration) - LastDeclaration;
    return {enum_CastleState::ChallengeRequest, lastTime};
}
static SiegePhase RecruitingFor(uint32_t war) {
    return {enum_CastleState::MercenaryRecruit, LastApplication(OlderCastle::Main, war)};
}
// For players who can volunteer. They aren't told each phase.
static SiegePhase PhaseForOnlooker(GameServer& server, int channel) {
    if (const uint32_t withRoom = WarWithRoom(server, channel); withRoom != 0) return RecruitingFor(withRoom);
    if (IsWarFought(server, channel)) return {enum_CastleState::War, WarEndsAt(server, channel)};
    return RecruitingFor(NextWar(server.Clock()));
}
// For members of invented clans, which fight in every war.
static SiegePhase PhaseForMember(GameServer& server, int channel) {
    const uint32_t now = server.Clock(), next = NextWar(now);
    if (IsWarFought(server, channel)) return {enum_CastleState::War, WarEndsAt(server, channel)};
    if (now + WaitForWar >= next) return {enum_CastleState::WarWait, next};
    if (now + NoticeOfWar() >= next) return RecruitingFor(next); // members can't leave a clan that prepares for war
    return Declaring(now);
}
static SiegePhase PhaseForOthers(GameServer& server, Hero& hero) {
    if (const auto phase = PhaseOfService(server, hero, OlderCastle::Main)) return *phase;
    if (hero.LeadsClan()) return Declaring(server.Clock());
    return SideOf(server, hero) == WarFighter::Watches ? PhaseForOnlooker(server, hero.Channel)
                                                       : PhaseForMember(server, hero.Channel);
}

// --- Players whose clan has declared war, or holds the castle

// The phases that lead to a battle, and the battle.
static SiegePhase PhaseTowards(uint32_t start, uint32_t now) {
    using enum enum_CastleState;
    if (now + WaitForWar < start) return {MercenaryRecruit, start - WaitForWar};
    return now < start ? SiegePhase{WarWait, start} : SiegePhase{War, start + WarLasts};
}
static SiegePhase PhaseOfOwner(const Siege& siege, uint32_t now) {
    const uint32_t next = NextDefence(siege, now);
    // owners only recruit shortly before the attack; until then clients have nothing to count down to
    const bool isFar = now + WaitForWar + TimeToRecruit() < next;
    return isFar ? SiegePhase() : PhaseTowards(next, now);
}
SiegePhase PhaseOf(GameServer& server, Hero& hero) {
    using enum enum_CastleState;
    const Siege& siege = SiegeOf(server, hero);
    if (siege.IsNone()) return PhaseForOthers(server, hero);
    const bool isForHim = siege.Holds() || IsDeclaredFor(WarOn(server, hero.Channel), siege);
    // while a war only waits for players, the other phases lead them there
    const bool isInOwnWar = isForHim && IsWarPlayed(server, hero.Channel);
    if (isInOwnWar) return {War, WarEndsAt(server, hero.Channel)};

    const uint32_t now = server.Clock(), chosen = siege.DeclaredAt + ToChallenge;
    if (now < chosen) return {ChallengeRequest, chosen};
    if (now < chosen + ToChoose) return {ChallengeSelect, chosen + ToChoose};
    return siege.Holds() ? PhaseOfOwner(siege, now) : PhaseTowards(ToldStartOf(siege), now);
}

namespace {
struct ToldPhase {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes into a map is told
    enum_CastleState State = enum_CastleState::None;
    uint32_t EndsAt = 0;
    bool IsNear = false, IsCountedDown = false; // of the start of the war
    std::optional<int> Defences; // how many attacks his clan has withstood; none while it doesn't hold the castle
};
void TellSchedule(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const SiegePhase phase = PhaseOf(server, hero);
    hero.Of<ToldPhase>().State = phase.State;
    hero.Of<ToldPhase>().EndsAt = phase.EndsAt;
    TellSiegePhase(session, OlderCastle::Main, phase);
}
// Tells that the war is near, and counts down its last seconds.
void TellStartOfWar(GameServer& server, Session& session, const SiegePhase& phase, ToldPhase& told) {
    constexpr uint32_t Near = 10, CountDown = 5;
    const auto isWithin = [&](uint32_t seconds) {
        return phase.State == enum_CastleState::WarWait && phase.EndsAt <= server.Clock() + seconds;
    };
    const bool isNear = isWithin(Near), isCountedDown = isWithin(CountDown);
    if (isNear && !told.IsNear) TellSiegeNews(session, SiegeNews::OfCastle, SiegeNews::Soon);
    if (isCountedDown && !told.IsCountedDown)
        TellSiegeNews(session, SiegeNews::OfCastle,
                      SideOf(server, *session.Playing->Self) == WarFighter::Defends ? SiegeNews::StartsForOwner
                                                                                    : SiegeNews::StartsForOthers);
    told.IsNear = isNear;
    told.IsCountedDown = isCountedDown;
}
void TellNextPhase(GameServer& server, Session& session, const SiegePhase& phase, const ToldPhase& told) {
    // the same phase can end at another time, as each battle has its own
    if (told.State != phase.State || told.EndsAt != phase.EndsAt) TellSchedule(server, session);
}
void FollowSiege(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    ToldPhase& told = hero.Of<ToldPhase>();
    const SiegePhase phase = PhaseOf(server, hero);
    TellStartOfWar(server, session, phase, told);
    TellNextPhase(server, session, phase, told);
    Siege& siege = MasterOf(server, hero).Of<Siege>();
    const bool holds = siege.Holds();
    if (holds) siege.SettleDays(server.Clock());
    const auto defences = holds ? std::optional(siege.Defences) : std::nullopt;
    if (std::exchange(told.Defences, defences) != defences) TellCastle(server, session);
}
const Greeting schedule(TellSchedule);
const EachSecond course(FollowSiege);
} // namespace

} // namespace Server
