// Players who lead no clan can fight for one of two other clans. Ten seconds after their application they are taken in,
// and a battle begins every half hour. The war for the castle also takes in players who apply in its first minutes.
// After the battle the pay comes with the report, or waits to be fetched. Then they can apply again after a while.
//
// Where all is only tried out (ForTrying::IsWorldReady) nobody waits for a battle: a volunteer can go to the castle as
// soon as he is taken in, and a minute after his application the battle counts as over.
#include "protocol/enums/CastleActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/ForTrying.h"
#include "server/castles/Armies.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Siege.h"
#include "server/castles/War.h"
#include "server/social/Notices.h"

namespace Server {

namespace {
using Days::Minute;
constexpr uint32_t TimeToAdmit = 10;

Volunteer::Times TimesOfBattle(uint32_t start) {
    return {start - WaitForWar, start, start + WarLasts};
}
Volunteer::Times TimesFor(int castle, uint32_t appliedAt) {
    const uint32_t soon = appliedAt + Minute;
    // he can fight at once, and after a minute the battle counts as over
    if (ForTrying::IsWorldReady) return {soon, soon, soon};
    return TimesOfBattle(NextBattleFor(castle, appliedAt + TimeToAdmit + WaitForWar));
}
// The last second in which somebody can apply for this battle and be taken in as usual.
uint32_t LastUsualApplication(uint32_t battle) {
    return battle - WaitForWar - TimeToAdmit - 1;
}
// The start of the battle that takes him in at once. 0 when he applies for a later one, as usual.
uint32_t BattleOfLatecomer(GameServer& server, const Hero& hero, int castle) {
    return castle == OlderCastle::Main ? WarWithRoom(server, hero.Channel) : 0;
}
bool IsFoughtFor(GameServer& server, const Hero& hero, int castle, uint32_t start) {
    if (castle != OlderCastle::Main || ForTrying::IsWorldReady) return true;
    return WarWithRoom(server, hero.Channel) == start || BeginsByItself(server, hero.Channel, start);
}
bool IsNeededNow(GameServer& server, const Hero& hero, int castle) {
    return BattleOfLatecomer(server, hero, castle) != 0 ||
           IsFoughtFor(server, hero, castle, TimesFor(castle, server.Clock()).Start);
}
} // namespace

std::array<uint32_t, 2> ClansWithArmies(const GameServer& server, const Hero& hero, int castle) {
    if (castle != OlderCastle::Main)
        return {StrongPoints::OwnerOf(server, hero.Channel, castle).Clan,
                StrongPoints::AttackerOf(server, hero.Channel, castle)};
    return {OwnerOn(server, hero.Channel).Clan, AssailantsOn(server, hero.Channel)[0]->Unique};
}

bool Volunteer::IsFree() const {
    constexpr uint32_t Least = 6 * Minute; // from one application to the next, also when he was paid sooner
    return Service.Clan == 0 || (Service.IsPaid && server.Clock() >= Service.AppliedAt + Least);
}
bool Volunteer::IsIn() const {
    return !IsFree() && (Service.LateFor != 0 || server.Clock() >= Service.AppliedAt + TimeToAdmit);
}
Volunteer::Times Volunteer::When() const {
    return Service.LateFor != 0 ? TimesOfBattle(Service.LateFor) : TimesFor(castle, Service.AppliedAt);
}
uint32_t Volunteer::CalledAt() const {
    return ForTrying::IsWorldReady ? Service.AppliedAt : When().Closes;
}
bool Volunteer::HasEndedEarly() const {
    if (castle == OlderCastle::Main) return HasWarEndedSince(server, hero.Channel, CalledAt());
    return StrongPoints::HasBegunAndEndedSince(server, hero.Channel, castle, CalledAt());
}
bool Volunteer::IsBattleOver() const {
    return !IsFree() && (server.Clock() >= When().End || HasEndedEarly());
}
// If a player's clan has taken the castle since he applied, and defends it at another time, his battle doesn't take
// place.
bool Volunteer::IsCancelled() const {
    const uint32_t start = When().Start;
    return !IsFree() && server.Clock() < start && !IsFoughtFor(server, hero, castle, start);
}
// The client's lists only have the armies of the castle's owner and of the clan that wants it most. Masters only see
// their own army.
bool Volunteer::IsPayListed() const {
    const auto listed = ClansWithArmies(server, hero, castle);
    return !hero.LeadsClan() && std::ranges::find(listed, Service.Clan) != listed.end();
}
int Volunteer::Apply(uint32_t clan) {
    const auto clans = ClansWithArmies(server, hero, castle);
    if (std::ranges::find(clans, clan) == clans.end() || !IsNeededNow(server, hero, castle))
        return CastleRefusal::NoArmy;
    if (hero.LeadsClan() || !IsFree()) return ENUM_ALL_ERROR_FAILED;
    Service = {.Clan = clan, .AppliedAt = server.Clock(), .LateFor = BattleOfLatecomer(server, hero, castle)};
    hero.Of<WarDeeds>().At.erase(castle);
    return SUCCESS;
}
void Volunteer::TakePay(Player& player) {
    Service.IsPaid = true;
    GiveMoney(player, Pay);
}
void Volunteer::TakePayWithNotice(Player& player) {
    TakePay(player);
    TellOne(player, NoticeLook::Banner,
            fmt::format("의용대로 싸운 보상으로 {}엽전을 받았습니다.", fmt::group_digits(Pay)));
}

// --- What volunteers are told, and the pay that comes without asking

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
        if (!volunteer.Service.IsPaid && !canFetchIt) volunteer.TakePayWithNotice(*session.Playing);
        if (!isListed) volunteer.Service = {};
    }
}
// Tells a volunteer once when his battle begins and how to get there.
struct ToldService {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    std::map<int, uint32_t> AppliedAt; // the application whose admission he was told, by castle
};
void TellAdmission(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    for (const int castle : WithArmies) {
        const Volunteer volunteer(server, hero, castle);
        if (!volunteer.IsIn() || volunteer.IsBattleOver() || hero.Map == CastleMap) continue;
        uint32_t& told = hero.Of<ToldService>().AppliedAt[castle];
        if (told == volunteer.Service.AppliedAt) continue;
        told = volunteer.Service.AppliedAt;
        if (IsCalled(server, hero, castle)) {
            TellOne(session, NoticeLook::Siege, "의용대원이 되었습니다. 화면의 '공성전'을 눌러 싸우러 가세요.");
            continue;
        }
        const uint32_t minutes = (volunteer.When().Start - server.Clock() + Minute - 1) / Minute;
        TellOne(session, NoticeLook::Siege,
                castle == OlderCastle::Main
                    ? fmt::format("의용대원이 되었습니다. {}분 뒤 '공성전'을 누르세요.", minutes)
                    : fmt::format("거점 의용대원이 되었습니다. {}분 뒤 '공성전'을 누르세요.", minutes));
    }
}
const EachSecond ofService(SettleService), admission(TellAdmission);
} // namespace

// --- What other files ask about volunteers

std::optional<SiegePhase> PhaseOfService(GameServer& server, Hero& hero, int castle) {
    using enum enum_CastleState;
    const Volunteer volunteer(server, hero, castle);
    if (volunteer.IsFree()) return std::nullopt;
    const uint32_t now = server.Clock();
    const Volunteer::Times times = volunteer.When();
    if (now < times.Closes) return SiegePhase{MercenaryRecruit, times.Closes};
    if (!volunteer.IsBattleOver())
        return now < times.Start ? SiegePhase{WarWait, times.Start} : SiegePhase{War, times.End};
    // The client lets him ask for his reward in this phase.
    return SiegePhase{ChallengeRequest, NextBattleFor(castle, now)};
}
std::optional<BattleTimes> TimesOfService(GameServer& server, Hero& hero, int castle) {
    const Volunteer volunteer(server, hero, castle);
    if (volunteer.IsFree() || volunteer.IsBattleOver()) return std::nullopt;
    return BattleTimes{volunteer.When().Start, volunteer.When().End};
}
uint32_t LastApplication(int castle, uint32_t battle) {
    constexpr uint32_t RoomForLate = 5 * Minute;
    return castle == OlderCastle::Main ? battle + RoomForLate : LastUsualApplication(battle);
}
uint32_t WarWithRoom(GameServer& server, int channel) {
    const uint32_t end = WarEndsAt(server, channel), now = server.Clock();
    if (end == 0 || ForTrying::IsWorldReady) return 0;
    const uint32_t start = end - WarLasts;
    // this war began late, for its owner; volunteers only fight in those of each half hour
    if (NextWar(start - 1) != start) return 0;
    const bool takesInAtOnce = now > LastUsualApplication(start),
               isTooLate = now > LastApplication(OlderCastle::Main, start);
    return takesInAtOnce && !isTooLate ? start : 0;
}

uint32_t HiredBy(GameServer& server, Hero& hero, int castle) {
    const Volunteer volunteer(server, hero, castle);
    return volunteer.IsIn() ? volunteer.Service.Clan : 0;
}
bool IsCalled(GameServer& server, Hero& hero, int castle) {
    const Volunteer volunteer(server, hero, castle);
    if (!volunteer.IsIn() || volunteer.HasEndedEarly() || server.Clock() < volunteer.CalledAt()) return false;
    return ForTrying::IsWorldReady || server.Clock() < volunteer.When().End;
}
int PayThatWaits(GameServer& server, Hero& hero, int castle) {
    const Volunteer volunteer(server, hero, castle);
    return volunteer.IsBattleOver() && !volunteer.Service.IsPaid ? Volunteer::Pay : 0;
}
int TakePay(GameServer& server, Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    const int pay = PayThatWaits(server, hero, castle);
    if (pay != 0) Volunteer(server, hero, castle).TakePay(*session.Playing);
    return pay;
}
bool MayVolunteer(GameServer& server, Hero& hero, int castle) {
    return hero.Level >= Limits::LevelOfVolunteers && !hero.LeadsClan() && Volunteer(server, hero, castle).IsFree() &&
           IsNeededNow(server, hero, castle);
}

} // namespace Server
