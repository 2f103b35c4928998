// Players whose clan can't declare war can fight for one of two other clans. Ten seconds after their application they
// are taken in, and a battle begins every half hour. After it their pay waits to be fetched. Then they can apply again
// after a while.
#include "protocol/Limits.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleNumbers.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/Armies.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Siege.h"
#include "server/castles/War.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
using Days::Minute;
constexpr uint32_t TimeToAdmit = 10;

bool TakesPlace(GameServer& server, const Hero& hero, int castle, uint32_t battle) {
    return castle != OlderCastle::Main || BeginsByItself(server, hero.Channel, battle);
}
// The battle for which an application counts that comes now; 0 when it isn't fought.
uint32_t RecruitingBattle(GameServer& server, const Hero& hero, int castle) {
    const uint32_t battle = BattleAppliedFor(castle, server.Clock());
    return TakesPlace(server, hero, castle, battle) ? battle : 0;
}
} // namespace

uint32_t BattleAppliedFor(int castle, uint32_t appliedAt) {
    return NextBattleFor(castle, appliedAt + TimeToAdmit + WaitForWar);
}
std::array<ClanBanner, 2> ClansWithArmies(const GameServer& server, const Hero& hero, int castle) {
    if (castle != OlderCastle::Main)
        return {StrongPoints::OwnerOf(server, hero.Channel, castle).Banner,
                StrongPoints::AttackerOf(server, hero.Channel, castle)};
    return {OwnerOn(server, hero.Channel).Banner, AssailantsOn(server, hero.Channel)[0]->Banner};
}

Volunteer::Volunteer(GameServer& server, Hero& hero, int castle)
    : Service(ServiceFor(hero, castle)), server(server), hero(hero), castle(castle) {}
Volunteer::Step Volunteer::Now() const {
    constexpr uint32_t Least = 6 * Minute; // from one application to the next, also when he was paid sooner
    const uint32_t now = server.Clock();
    if (Service.Clan == ClanBanner::None) return Step::None;
    if (Service.IsPaid) return now < Service.AppliedAt + Least ? Step::Paid : Step::None;
    if (now >= When().End || HasEndedEarly()) return Step::Over;
    if (now < Service.AdmittedAt) return Step::Applied;
    return now < When().Closes ? Step::Admitted : Step::Called;
}
Volunteer::Times Volunteer::When() const {
    const uint32_t start = Service.Battle;
    return {.Closes = start - WaitForWar,
            .Start = start,
            .End = start + (castle == OlderCastle::Main ? WarLasts : StrongPoints::Length)};
}
bool Volunteer::HasEndedEarly() const {
    const uint32_t since = When().Closes;
    if (castle == OlderCastle::Main) return HasWarEndedSince(server, hero.Channel, since);
    return StrongPoints::HasBegunAndEndedSince(server, hero.Channel, castle, since);
}
// If a player's clan has taken the castle since he applied, and defends it at another time, his battle doesn't take
// place.
bool Volunteer::IsCancelled() const {
    return !IsFree() && server.Clock() < Service.Battle && !TakesPlace(server, hero, castle, Service.Battle);
}
// The client's lists only have the armies of the castle's owner and of the clan that wants it most.
bool Volunteer::IsPayListed() const {
    const auto listed = ClansWithArmies(server, hero, castle);
    return !LeadsFightFor(server, hero, castle) && std::ranges::find(listed, Service.Clan) != listed.end();
}
int Volunteer::Apply(ClanBanner clan) {
    const auto clans = ClansWithArmies(server, hero, castle);
    const uint32_t now = server.Clock(), battle = RecruitingBattle(server, hero, castle);
    if (std::ranges::find(clans, clan) == clans.end() || battle == 0) return CastleRefusal::NoArmy;
    if (hero.Level < Limits::LevelOfVolunteers) return ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL;
    if (CouldDeclare(hero) || !IsFree()) return ENUM_ALL_ERROR_FAILED;
    Service = {.Clan = clan, .AppliedAt = now, .AdmittedAt = now + TimeToAdmit, .Battle = battle};
    hero.Of<WarDeeds>().At.erase(castle);
    return SUCCESS;
}
void Volunteer::TakePay(Player& player) {
    Service.IsPaid = true;
    GiveMoney(player, Pay);
    TellOne(player, NoticeLook::Banner,
            fmt::format("의용대로 싸운 보상으로 {}엽전을 받았습니다.", fmt::group_digits(Pay)));
}

// --- The pay that comes without asking

namespace {
// Remembers whether unpaid service was looked at since the sign-in. The pay comes without asking if no list shows it,
// if the player hasn't fetched it for a while, or if he left before he did.
struct SignedIn {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    bool IsSettled = false;
};
bool HasTimeToFetchPay(const GameServer& server, const Hero& hero, const Volunteer& volunteer, int castle) {
    constexpr uint32_t TimeToFetch = 5 * Minute;
    const bool hasReport =
        castle == OlderCastle::Main || hero.Map == CastleMap; // strong points only report on their own map
    return hasReport && server.Clock() < volunteer.When().End + TimeToFetch;
}
void SettleService(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool comesBack = !std::exchange(hero.Of<SignedIn>().IsSettled, true);
    for (const int castle : WithArmies) {
        Volunteer volunteer(server, hero, castle);
        if (volunteer.IsCancelled()) {
            volunteer.Service = {};
            TellOne(session, NoticeLook::Good, "다음 공성전이 열리지 않아 의용대 지원이 취소되었습니다.");
        }
        if (!volunteer.IsBattleOver()) continue;
        const bool isListed = volunteer.IsPayListed();
        const bool canFetchIt = isListed && !comesBack && HasTimeToFetchPay(server, hero, volunteer, castle);
        if (!volunteer.Service.IsPaid && !canFetchIt) volunteer.TakePay(*session.Playing);
        if (!isListed) volunteer.Service = {};
    }
}
const EachSecond ofService(SettleService);
} // namespace

// --- What other files ask about volunteers

std::optional<SiegePhase> PhaseOfService(GameServer& server, Hero& hero, int castle) {
    using enum enum_CastleState;
    using Step = Volunteer::Step;
    const Volunteer volunteer(server, hero, castle);
    const uint32_t now = server.Clock();
    const Volunteer::Times times = volunteer.When();
    switch (volunteer.Now()) {
    case Step::Applied:
    case Step::Admitted:
    case Step::Called:
        if (now < times.Closes) return SiegePhase{MercenaryRecruit, times.Closes};
        return now < times.Start ? SiegePhase{WarWait, times.Start} : SiegePhase{War, times.End};
    case Step::Over:
    case Step::Paid:
        return SiegePhase{ChallengeRequest, NextBattleFor(castle, now)}; // here clients let him ask for his pay
    default: return std::nullopt;
    }
}
std::optional<BattleTimes> TimesOfService(GameServer& server, Hero& hero, int castle) {
    const Volunteer volunteer(server, hero, castle);
    if (volunteer.IsFree() || volunteer.IsBattleOver()) return std::nullopt;
    return BattleTimes{volunteer.Service.Battle, volunteer.When().End};
}

bool CouldDeclare(const Hero& hero) {
    return hero.LeadsClan() && hero.OwnClan->Coins >= CastleAction::LeastPaid;
}
ClanBanner HiredBy(GameServer& server, Hero& hero, int castle) {
    const Volunteer volunteer(server, hero, castle);
    return volunteer.IsIn() ? volunteer.Service.Clan : ClanBanner::None;
}
bool IsCalled(GameServer& server, Hero& hero, int castle) {
    return Volunteer(server, hero, castle).Now() == Volunteer::Step::Called;
}
int PayThatWaits(GameServer& server, Hero& hero, int castle) {
    const Volunteer volunteer(server, hero, castle);
    return volunteer.IsBattleOver() && !volunteer.Service.IsPaid ? Volunteer::Pay : 0;
}
uint32_t BattleToJoin(GameServer& server, Hero& hero, int castle) {
    const bool mayVolunteer = hero.Level >= Limits::LevelOfVolunteers && !CouldDeclare(hero);
    return mayVolunteer && Volunteer(server, hero, castle).IsFree() ? RecruitingBattle(server, hero, castle) : 0;
}

} // namespace Server
