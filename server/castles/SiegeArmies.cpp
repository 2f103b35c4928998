// The armies of a siege, which the older window of castles knows, also for strong points. A master raises one for his
// clan, and takes in whom he wants of the invented people who ask to join it. Who leads no clan can fight for one of
// two others: ten seconds after he has applied he is in, and with the next full half hour the battle begins. That for
// the castle also takes in who comes in its first minutes. When it is over, he has his reward with the report, or it
// waits; then he can join again after a while.
#include "server/castles/SiegeArmies.h"
#include "protocol/Castles.h"
#include "protocol/LevelPay.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/SiegeHours.h"
#include "protocol/enums/SiegeNews.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Castles.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPoints.h"
#include "server/castles/War.h"
#include "server/clans/Clan.h"
#include "server/social/Orders.h"

namespace Server {

namespace {
using Days::Minute, Days::Hour, Days::Day;
constexpr uint32_t TimeToAdmit = 10;
using Limits::LevelOfVolunteers;
constexpr int Reward = CoinsOfHunting(LevelOfVolunteers, MinutesOfVictory); // for each who has fought

// Raised by the character.
struct Army {
    uint32_t RaisedAt = 0;
    int Diamonds = 0, Coins = 0;            // of the clan, for those that come
    std::set<uint32_t> Admitted, Dismissed; // who is turned away, too
};
// In the army of another clan.
struct ArmyService {
    uint32_t Clan = 0, AppliedAt = 0;
    bool IsPaid = false;
};
// The same for strong points.
struct ArmiesAtPoints {
    std::array<Army, 2> Raised;
    std::array<ArmyService, 2> Services;
};
constexpr int WithArmies[]{OwnCastle, StrongPoints::Both[0], StrongPoints::Both[1]};
bool HasArmies(int castle) {
    return std::ranges::find(WithArmies, castle) != std::end(WithArmies);
}
Army& ArmyFor(Hero& master, int castle) {
    return castle == OwnCastle
               ? master.Of<Army>()
               : master.Of<ArmiesAtPoints>().Raised[static_cast<size_t>(castle - StrongPoints::Both[0])];
}
ArmyService& ServiceFor(Hero& hero, int castle) {
    return castle == OwnCastle
               ? hero.Of<ArmyService>()
               : hero.Of<ArmiesAtPoints>().Services[static_cast<size_t>(castle - StrongPoints::Both[0])];
}

// Raised for a battle that is still to come, or under way.
bool IsRaised(uint32_t now, const Army& army) {
    constexpr uint32_t Stays = 120 * Minute;
    return army.RaisedAt != 0 && now < army.RaisedAt + Stays;
}
bool HasLeft(GameServer& server, const ArmyService& service) {
    constexpr uint32_t Least = 6 * Minute; // even when he was paid before
    return service.Clan == 0 || (service.IsPaid && server.Clock() >= service.AppliedAt + Least);
}
bool IsIn(GameServer& server, const ArmyService& service) {
    return !HasLeft(server, service) && server.Clock() >= service.AppliedAt + TimeToAdmit;
}
struct ServiceTimes {
    uint32_t Closes, Start, End; // the recruiting, and the battle
};
ServiceTimes TimesOf(int castle, const ArmyService& service) {
    const uint32_t soon = service.AppliedAt + Minute;
    if (Invented::AreRich) return {soon, soon, soon}; // he fights when he wants, until then
    const uint32_t start = NextBattleFor(castle, service.AppliedAt + TimeToAdmit + WaitForWar);
    return {start - WaitForWar, start, start + WarLasts};
}
// Nobody is needed for a castle that isn't fought for then.
bool IsFoughtFor(const GameServer& server, const Hero& hero, int castle, const ArmyService& service) {
    return castle != OwnCastle || Invented::AreRich ||
           BeginsByItself(server, hero.Channel, TimesOf(castle, service).Start);
}
// The last second in which armies take their time to admit somebody.
uint32_t LastUsualApplication(uint32_t battle) {
    return battle - WaitForWar - TimeToAdmit - 1;
}
bool IsNeededNow(GameServer& server, const Hero& hero, int castle) {
    return (castle == OwnCastle && WarWithRoom(server, hero.Channel) != 0) ||
           IsFoughtFor(server, hero, castle, {.AppliedAt = server.Clock()});
}
// A battle can be won or lost early; then nobody is called there again, and its reward waits.
bool HasEndedEarly(GameServer& server, const Hero& hero, int castle, const ArmyService& service) {
    const uint32_t called = Invented::AreRich ? service.AppliedAt : TimesOf(castle, service).Closes;
    return castle == OwnCastle ? HasWarEndedSince(server, hero.Channel, called)
                               : StrongPoints::HasEndedSince(server, hero.Channel, castle, called);
}
bool IsBattleOver(GameServer& server, const Hero& hero, int castle, const ArmyService& service) {
    return !HasLeft(server, service) &&
           (server.Clock() >= TimesOf(castle, service).End || HasEndedEarly(server, hero, castle, service));
}

// The castle's owner and who wants it most.
std::array<uint32_t, 2> ClansWithArmies(const GameServer& server, const Hero& hero, int castle) {
    if (castle != OwnCastle)
        return {StrongPoints::OwnerOf(server, hero.Channel, castle).Clan,
                StrongPoints::AttackerOf(server, hero.Channel, castle)};
    return {OwnerOn(server, hero.Channel).Clan, AssailantsOn(server, hero.Channel)[0]->Unique};
}
int PeopleOf(uint32_t clan) {
    return 14 + static_cast<int>(clan % 3) * 3;
}
// Most have done a little in a battle, and a few much; the same whenever somebody looks.
int ContributionOf(uint32_t soldier, uint32_t battle) {
    constexpr uint32_t Least = 90, Most = 1700, All = 0x3FF;
    constexpr uint32_t Scatters = 2'654'435'761u, ScattersBattles = 40'503u; // numbers that follow each other
    const uint32_t part = (soldier * Scatters + battle * ScattersBattles) >> 16 & All;
    return static_cast<int>(Least + part * part / All * (Most - Least) / All);
}

// Invented people, by their numbers.
constexpr uint32_t FirstSoldier = 9100;
std::set<uint32_t> People(int count) {
    std::set<uint32_t> all;
    for (uint32_t i = 0; i < static_cast<uint32_t>(count); ++i) all.insert(FirstSoldier + i);
    return all;
}
struct Soldier {
    int Level, Job;
    std::string Name;
};
Soldier SoldierOf(uint32_t unique) {
    const uint32_t i = unique - FirstSoldier;
    constexpr size_t Masters = std::size(Invented::Clans);
    const size_t person = Masters + i % (std::size(Invented::People) - Masters);
    return {118 - static_cast<int>(i * 7 % 18), Invented::JobOf(static_cast<int>(person)), Invented::People[person]};
}
template <typename Slots>
void AddPeople(Slots& slots, const std::set<uint32_t>& people, int reward, uint32_t battle = 0) { // 0: is ahead
    int64_t place = 0;
    for (const uint32_t unique : people) {
        MercenaryList& who = slots[place++];
        const Soldier soldier = SoldierOf(unique);
        who.uUnique = unique;
        who.iLevel = soldier.Level;
        who.Job = soldier.Job;
        who.strName = soldier.Name;
        who.iContribution = battle == 0 ? 0 : ContributionOf(unique, battle);
        who.iRewardCoin = reward;
    }
}
// Who has asked to join until now, and hasn't been answered.
std::set<uint32_t> Waiting(uint32_t now, const Army& army) {
    constexpr int Most = 12;
    if (!IsRaised(now, army)) return {};
    std::set<uint32_t> waiting = People(std::min(1 + static_cast<int>(now - army.RaisedAt) / 3, Most));
    std::erase_if(waiting, [&](uint32_t who) { return army.Admitted.contains(who) || army.Dismissed.contains(who); });
    return waiting;
}
template <typename Slots>
void AddOwn(Slots& slots, const Hero& hero, int reward, int contribution = 0) {
    for (MercenaryList& who : slots) {
        if (who.uUnique != 0) continue;
        who.uUnique = hero.Unique;
        who.iLevel = hero.Level;
        who.Job = hero.Job;
        who.strName = hero.Name;
        who.iContribution = contribution;
        who.iRewardCoin = reward;
        return;
    }
}

// Where he fights as a volunteer, whose army that is he sees; else that of his own clan.
SP_MercenaryList ArmyAround(GameServer& server, Hero& hero, int castle) {
    constexpr int NoArmy = 1;
    SP_MercenaryList army;
    army.iCastleID = castle;
    if (castle == CastleOfAllServers && Castles::PartInArmy(server, hero) == Castles::ArmyPart::Fights) {
        AddPeople(army.m_MercenaryList, People(Castles::PeopleInArmy()), 0);
        AddOwn(army.m_MercenaryList, hero, 0);
        return army;
    }
    army.iResult = NoArmy;
    if (!HasArmies(castle)) return army;
    if (const uint32_t clan = HiredBy(server, hero, castle); clan != 0 && !hero.LeadsClan()) {
        const int people = PeopleOf(clan);
        const uint32_t start = TimesOf(castle, ServiceFor(hero, castle)).Start;
        army.iResult = SUCCESS;
        army.iBounty_Coin = Reward * (people + 1);
        AddPeople(army.m_MercenaryList, People(people), 0, server.Clock() < start ? 0 : start);
        AddOwn(army.m_MercenaryList, hero, 0, DeedsAt(hero, castle));
        return army;
    }
    const Army& ofClan = ArmyFor(MasterOf(server, hero), castle);
    if (!hero.OwnClan || !IsRaised(server.Clock(), ofClan)) return army;
    army.iResult = SUCCESS;
    army.iBounty_Dia = ofClan.Diamonds;
    army.iBounty_Coin = ofClan.Coins;
    AddPeople(army.m_MercenaryList, ofClan.Admitted, 0);
    return army;
}
void TellArmy(GameServer& server, Session& session, const CP_MercenaryList& request) {
    session.Send(ArmyAround(server, *session.Playing->Self, request.iCastleID));
}

struct LookedAt {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    static constexpr uint32_t Lasting = 3; // seconds
    int Castle = 0;
    uint32_t At = 0;
};
void TellArmies(GameServer& server, Session& session, const CP_MercenaryRecruitList&) {
    Hero& hero = *session.Playing->Self;
    const LookedAt look = hero.Of<LookedAt>();
    const int looked = server.Clock() <= look.At + LookedAt::Lasting ? look.Castle : 0;
    List<MercenaryRecruitList> armies;
    for (const int castle : WithArmies)
        for (const uint32_t clan : ClansWithArmies(server, hero, castle)) {
            const ArmyService& service = ServiceFor(hero, castle);
            const bool isThere = !hero.LeadsClan() && service.Clan == clan && !HasLeft(server, service);
            const Castles::ArmyPart part = !isThere                ? Castles::ArmyPart::None
                                           : IsIn(server, service) ? Castles::ArmyPart::Fights
                                                                   : Castles::ArmyPart::Applied;
            const int people = PeopleOf(clan) + (part == Castles::ArmyPart::Fights ? 1 : 0);
            if (castle == OwnCastle || castle == looked || part != Castles::ArmyPart::None)
                armies.Add({castle, clan, people, 0, Reward * people, static_cast<int>(part)});
        }
    armies.Add({CastleOfAllServers, Castles::LeaderOfArmy(), Castles::PeopleInArmy(), 0, 0,
                static_cast<int>(Castles::PartInArmy(server, hero))});
    // There is room for four: first those in which he has a part, then those at which he looks.
    const auto place = [&](const MercenaryRecruitList& army) {
        return army.iRequestMercenary != 0 ? 0 : army.iCastleID == looked ? 1 : 2;
    };
    armies.Sort([&](const auto& a, const auto& b) { return place(a) < place(b); });
    SP_MercenaryRecruitList answer;
    for (int i = 0; i < std::min<int>(armies.Count(), answer.m_MercenaryRecruitList.Count()); ++i)
        answer.m_MercenaryRecruitList[i] = armies[i];
    session.Send(answer);
}

void TellRewards(GameServer& server, Session& session, const CP_MercenaryRewardList& request) {
    Hero& hero = *session.Playing->Self;
    const ArmyService service = HasArmies(request.iCastleID) ? ServiceFor(hero, request.iCastleID) : ArmyService();
    SP_MercenaryRewardList answer;
    answer.iCastleID = request.iCastleID;
    if (IsIn(server, service)) {
        const int people = PeopleOf(service.Clan);
        answer.iBounty_Coin = Reward * (people + 1);
        answer.iMyReard = service.IsPaid ? 0 : 1;
        AddPeople(answer.m_MercenaryRewardList, People(people), Reward, TimesOf(request.iCastleID, service).Start);
        AddOwn(answer.m_MercenaryRewardList, hero, Reward, DeedsAt(hero, request.iCastleID));
    }
    session.Send(answer);
}

void TellVolunteers(GameServer& server, Session& session, const CP_Mercenary_RequestList& request) {
    Hero& hero = *session.Playing->Self;
    SP_Mercenary_RequestList answer;
    answer.iCastleID = request.iCastleID;
    int place = 0;
    if (HasArmies(request.iCastleID) && hero.OwnClan)
        for (const uint32_t unique : Waiting(server.Clock(), ArmyFor(MasterOf(server, hero), request.iCastleID))) {
            MercenaryRequest& who = answer.m_MercenaryRequestList[place++];
            const Soldier soldier = SoldierOf(unique);
            who.charUnique = unique;
            who.level = soldier.Level;
            who.job = soldier.Job;
            who.name = soldier.Name;
            if (unique % 3 == 0) continue; // is in no clan
            const Invented::Clan& clan = Invented::Clans[unique % 4];
            who._Munpa_Info.munpaUnique = clan.Unique;
            who._Munpa_Info.munpaName = clan.Name;
        }
    session.Send(answer);
}

const Answers<TellArmy, TellArmies, TellRewards, TellVolunteers> armies(Stage::Playing);

void PayVolunteer(Session& session) {
    GiveMoney(*session.Playing, Reward, 0);
    TellOne(session, NoticeLook::Banner,
            fmt::format("의용대로 싸운 보상으로 엽전 {}을 받았습니다.", fmt::group_digits(Reward)));
}

// The clock moves a siege on by itself.
struct ToldPhase {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes into a map is told
    enum_CastleState State = enum_CastleState::None;
    uint32_t Until = 0;
    bool IsNear = false, IsCountedDown = false; // the start
    std::pair<bool, int> Held{};                // his clan has the castle, and has stood so many battles
};
// Whoever has won defends the castle each day, which brings what the windows promise.
void CountDefences(const GameServer& server, Siege& siege) {
    if (!Holds(server, siege)) return;
    const uint32_t first = FirstDefence(siege) + Hour; // any war of that day is over
    const uint32_t ended = server.Clock() < first ? 0 : (server.Clock() - first) / Day + 1;
    while (static_cast<uint32_t>(siege.Defences) < ended) siege.CountDefence();
}
void TellSchedule(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const SiegePhase phase = PhaseOf(server, hero);
    hero.Of<ToldPhase>().State = phase.State;
    hero.Of<ToldPhase>().Until = phase.Until;
    SP_CastleSchedules answer;
    answer.uVar = ScheduleDetail::Kind.Of(OwnCastle) | ScheduleDetail::State.Of(static_cast<int>(phase.State));
    answer.uVarT = phase.Until;
    session.Send(answer);
}
void FollowSiege(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    ToldPhase& told = hero.Of<ToldPhase>();
    constexpr uint32_t Near = 10, CountDown = 5;
    const SiegePhase phase = PhaseOf(server, hero);
    const auto isWithin = [&](uint32_t seconds) {
        return phase.State == enum_CastleState::WarWait &&
               phase.Until <= server.Clock() + SiegeHours::BattleBegins + seconds;
    };
    const bool isNear = isWithin(Near), isCountedDown = isWithin(CountDown);
    if (isNear && !told.IsNear) TellSiegeNews(session, SiegeNews::OfCastle, SiegeNews::Soon);
    if (isCountedDown && !told.IsCountedDown)
        TellSiegeNews(session, SiegeNews::OfCastle,
                      SideOf(server, hero) == WarFighter::Defends ? SiegeNews::StartsForOwner
                                                                  : SiegeNews::StartsForOthers);
    told.IsNear = isNear;
    told.IsCountedDown = isCountedDown;
    if (told.State == enum_CastleState::Peace && phase.State == enum_CastleState::MercenaryRecruit &&
        Holds(server, SiegeOf(server, hero)))
        TellOne(session, NoticeLook::Siege, "곧 우리 성이 공격받습니다. '공성 이동'으로 지키러 가세요.");
    // Whoever joins an army has a battle of his own ahead.
    const bool isOtherBattle = phase.State == enum_CastleState::MercenaryRecruit && told.Until != phase.Until;
    if (told.State != phase.State || isOtherBattle) TellSchedule(server, session);
    Siege& siege = MasterOf(server, hero).Of<Siege>();
    CountDefences(server, siege);
    const std::pair held{Holds(server, siege), siege.Defences};
    if (std::exchange(told.Held, held) != held) TellCastle(server, session);
}
// When nobody was taken in until the battle is over, the clan gets its bounty back.
void SettleBounty(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    for (const int castle : WithArmies) {
        Army& army = ArmyFor(hero, castle);
        if (army.RaisedAt == 0 || IsRaised(server.Clock(), army)) continue;
        const Army over = std::exchange(army, {});
        if (!hero.OwnClan || !over.Admitted.empty() || over.Coins + over.Diamonds == 0) continue;
        hero.OwnClan->Give({over.Coins, over.Diamonds});
        session.Send(hero.OwnClan->Treasury());
    }
}
// The army lists know only the castle's owner and who wants it, and whoever leads a clan by now sees only its own army.
// What he has earned in another one comes by itself, as does what he hasn't fetched for a while or before he left.
struct SignedIn {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    bool IsSettled = false;
};
// A player's clan has taken the castle since he joined, and doesn't defend it then.
bool IsCancelled(GameServer& server, const Hero& hero, int castle, const ArmyService& service) {
    const uint32_t start = TimesOf(castle, service).Start;
    const bool isAhead = !HasLeft(server, service) && server.Clock() < start;
    const bool isAnnounced = castle == OwnCastle && WarWithRoom(server, hero.Channel) == start;
    return isAhead && !isAnnounced && !IsFoughtFor(server, hero, castle, service);
}
// The client offers his pay, which he can fetch.
bool IsPayListed(const GameServer& server, const Hero& hero, int castle, const ArmyService& service) {
    const auto listed = ClansWithArmies(server, hero, castle);
    return !hero.LeadsClan() && std::ranges::find(listed, service.Clan) != listed.end();
}
void SettleService(GameServer& server, Session& session) {
    constexpr uint32_t TimeToFetch = 5 * Minute;
    Hero& hero = *session.Playing->Self;
    const bool comesBack = !std::exchange(hero.Of<SignedIn>().IsSettled, true);
    for (const int castle : WithArmies) {
        ArmyService& service = ServiceFor(hero, castle);
        if (IsCancelled(server, hero, castle, service)) {
            service = {};
            TellOne(session, NoticeLook::Good, "다음 공성전이 열리지 않아 의용대 지원이 취소되었습니다.");
        }
        if (!IsBattleOver(server, hero, castle, service)) continue;
        const bool isHome = castle != OwnCastle && hero.Map != CastleMap; // no report leads to that pay
        const bool isLate = comesBack || isHome || server.Clock() >= TimesOf(castle, service).End + TimeToFetch;
        const bool isListed = IsPayListed(server, hero, castle, service);
        if (!service.IsPaid && (isLate || !isListed)) {
            PayVolunteer(session);
            service.IsPaid = true;
        }
        if (!isListed) service = {};
    }
}
// Whoever is taken in hears when it begins, and how he gets there.
struct ToldService {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    std::map<int, uint32_t> AppliedAt; // by castle
};
void TellAdmission(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    for (const int castle : WithArmies) {
        const ArmyService& service = ServiceFor(hero, castle);
        const uint32_t start = TimesOf(castle, service).Start, now = server.Clock();
        if (!IsIn(server, service) || IsBattleOver(server, hero, castle, service) || hero.Map == CastleMap) continue;
        if (std::exchange(hero.Of<ToldService>().AppliedAt[castle], service.AppliedAt) == service.AppliedAt) continue;
        if (IsCalled(server, hero, castle)) {
            TellOne(session, NoticeLook::Siege, "의용대원이 되었습니다. 지금 '공성전'을 눌러 싸우러 가세요.");
            continue;
        }
        const uint32_t minutes = (start - now + Minute - 1) / Minute;
        TellOne(session, NoticeLook::Siege,
                castle == OwnCastle
                    ? fmt::format("의용대원이 되었습니다. {}분 뒤 '공성전'을 눌러 싸우러 가세요.", minutes)
                    : fmt::format("거점 의용대원이 되었습니다. {}분 뒤 '공성전'을 눌러 싸우러 가세요.", minutes));
    }
}
// The older menu has a dot for it, and for the pay of a volunteer.
struct ToldVolunteers {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    bool Wait = false;
};
bool DoVolunteersWait(uint32_t now, Hero& hero) {
    return hero.LeadsClan() &&
           std::ranges::any_of(WithArmies, [&](int castle) { return !Waiting(now, ArmyFor(hero, castle)).empty(); });
}
void TellWhetherVolunteersWait(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const bool wait = DoVolunteersWait(server.Clock(), hero) || std::ranges::any_of(WithArmies, [&](int castle) {
                          return PayThatWaits(server, hero, castle) != 0;
                      });
    if (std::exchange(hero.Of<ToldVolunteers>().Wait, wait) != wait)
        TellBadge(session, wait ? BadgeNews::ArmyWaits : BadgeNews::ArmySeen);
}
void TellAtSignIn(Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    hero.Of<ToldVolunteers>().Wait = DoVolunteersWait(own.dwServerTimeStamp, hero);
    if (hero.Of<ToldVolunteers>().Wait) own.dwBadgeInfo |= MissedNews::ArmyWaits;
}
const OwnPart badgeOfVolunteers(TellAtSignIn);
const EachSecond ofVolunteers(TellWhetherVolunteersWait);
const Greeting schedule(TellSchedule);
const EachSecond bounty(SettleBounty), ofService(SettleService), admission(TellAdmission);
const EachSecond course(FollowSiege);
} // namespace

void TellSiegeNews(Session& session, uint32_t castles, uint32_t what) {
    SP_CastleSchedules news;
    news.uVar = castles;
    news.uVarT = what;
    session.Send(news);
}
uint32_t TimeToRecruit() {
    return Invented::AreRich ? 2 * Minute : NoticeOfWar() - WaitForWar; // then the owners can go there
}
std::optional<SiegePhase> PhaseOfService(GameServer& server, Hero& hero, int castle) {
    using enum enum_CastleState;
    const ArmyService& service = ServiceFor(hero, castle);
    if (HasLeft(server, service)) return std::nullopt;
    const uint32_t now = server.Clock();
    const ServiceTimes times = TimesOf(castle, service);
    const bool isOver = IsBattleOver(server, hero, castle, service);
    if (now < times.Closes) return SiegePhase{MercenaryRecruit, times.Closes + SiegeHours::RecruitingEnds};
    if (now < times.Start && !isOver) return SiegePhase{WarWait, times.Start + SiegeHours::BattleBegins};
    if (now < times.End && !isOver) return SiegePhase{War, times.End};
    // Then he can ask for his reward.
    return SiegePhase{ChallengeRequest, NextBattleFor(castle, now) + SiegeHours::DeclaringEnds};
}
// For whose clan neither wants nor holds the castle.
static SiegePhase PhaseForOthers(GameServer& server, Hero& hero) {
    using enum enum_CastleState;
    const uint32_t now = server.Clock();
    if (const auto phase = PhaseOfService(server, hero, OwnCastle)) return *phase;
    const uint32_t lastTime = NextWar(now + LastDeclaration) - LastDeclaration;
    if (hero.LeadsClan()) return {ChallengeRequest, lastTime + SiegeHours::DeclaringEnds};
    const bool takesPart = SideOf(server, hero) != WarFighter::Watches;
    const auto recruitingFor = [](uint32_t start) {
        return SiegePhase{MercenaryRecruit, LastApplication(OwnCastle, start) + SiegeHours::RecruitingEnds};
    };
    if (const uint32_t start = WarWithRoom(server, hero.Channel); start != 0 && !takesPart) return recruitingFor(start);
    if (IsWarFought(server, hero.Channel)) return {War, WarEndsAt(server, hero.Channel)};
    const uint32_t start = NextWar(now);
    if (takesPart) { // others don't have to hear of each step
        if (now + WaitForWar >= start) return {WarWait, start + SiegeHours::BattleBegins};
        // Nobody goes from a clan that prepares for war.
        if (now + NoticeOfWar() < start) return {ChallengeRequest, lastTime + SiegeHours::DeclaringEnds};
    }
    return recruitingFor(start);
}
SiegePhase PhaseOf(GameServer& server, Hero& hero) {
    using enum enum_CastleState;
    const Siege& siege = SiegeOf(server, hero);
    if (siege.DeclaredAt == 0) return PhaseForOthers(server, hero);
    const uint32_t now = server.Clock(), chosen = siege.DeclaredAt + ToChallenge;
    if (now < chosen) return {ChallengeRequest, chosen + SiegeHours::DeclaringEnds};
    if (now < chosen + ToChoose) return {ChallengeSelect, chosen + ToChoose + SiegeHours::RecruitingBegins};
    const bool isFirst = !Holds(server, siege) && !Invented::AreRich; // the war that his clan has declared
    const uint32_t start = isFirst ? StartOf(siege) : NextDefence(siege, now);
    if (IsWarFought(server, hero.Channel) && now >= (isFirst ? start : FirstDefence(siege)))
        return {War, WarEndsAt(server, hero.Channel)};
    if (now >= start) return {War, start + WarLasts};
    if (now + WaitForWar >= start) return {WarWait, start + SiegeHours::BattleBegins};
    if (isFirst || now + WaitForWar + TimeToRecruit() >= start)
        return {MercenaryRecruit, start - WaitForWar + SiegeHours::RecruitingEnds};
    return {Peace, 0}; // nothing is ahead that clients could count down to
}

std::optional<BattleTimes> TimesOfService(GameServer& server, Hero& hero, int castle) {
    const ArmyService& service = ServiceFor(hero, castle);
    if (HasLeft(server, service) || IsBattleOver(server, hero, castle, service)) return std::nullopt;
    const ServiceTimes times = TimesOf(castle, service);
    return BattleTimes{times.Start, times.End};
}
uint32_t LastApplication(int castle, uint32_t battle) {
    constexpr uint32_t RoomForLate = 5 * Minute;
    return castle == OwnCastle ? battle + RoomForLate : LastUsualApplication(battle);
}
uint32_t WarWithRoom(GameServer& server, int channel) {
    const uint32_t end = WarEndsAt(server, channel), start = end - WarLasts, now = server.Clock();
    const bool hasRoom = end != 0 && now > LastUsualApplication(start) && now <= LastApplication(OwnCastle, start);
    const bool isOnTime = NextWar(start - 1) == start; // armies come to no other one, as when its owner was late
    return hasRoom && isOnTime && !Invented::AreRich ? start : 0;
}

uint32_t HiredBy(GameServer& server, Hero& hero, int castle) {
    const ArmyService& service = ServiceFor(hero, castle);
    return IsIn(server, service) ? service.Clan : 0;
}
bool IsCalled(GameServer& server, Hero& hero, int castle) {
    const ArmyService& service = ServiceFor(hero, castle);
    const ServiceTimes times = TimesOf(castle, service);
    const uint32_t now = server.Clock();
    return IsIn(server, service) && !HasEndedEarly(server, hero, castle, service) &&
           (Invented::AreRich || (now >= times.Closes && now < times.End));
}
int PayThatWaits(GameServer& server, Hero& hero, int castle) {
    const ArmyService& service = ServiceFor(hero, castle);
    return IsBattleOver(server, hero, castle, service) && !service.IsPaid ? Reward : 0;
}
int TakePay(GameServer& server, Session& session, int castle) {
    Hero& hero = *session.Playing->Self;
    const int pay = PayThatWaits(server, hero, castle);
    if (pay == 0) return 0;
    ServiceFor(hero, castle).IsPaid = true;
    GiveMoney(*session.Playing, pay, 0);
    return pay;
}
bool MayVolunteer(GameServer& server, Hero& hero, int castle) {
    return hero.Level >= LevelOfVolunteers && !hero.LeadsClan() && HasLeft(server, ServiceFor(hero, castle)) &&
           IsNeededNow(server, hero, castle);
}
void LookAtArmies(GameServer& server, Hero& hero, int castle) {
    hero.Of<LookedAt>() = {castle, server.Clock()};
}

void PassOnArmy(const GameServer& server, Hero& from, Clan& clan, Hero* to) {
    for (const int castle : WithArmies) {
        if (!IsRaised(server.Clock(), ArmyFor(from, castle))) continue;
        const Army army = std::exchange(ArmyFor(from, castle), {});
        if (to)
            ArmyFor(*to, castle) = army;
        else
            clan.Give({army.Coins, army.Diamonds});
    }
}

// Raises the army for a bounty out of the clan's treasury.
static int RaiseArmy(const GameServer& server, Session& session, Army& army, int64_t diamonds, int64_t coins) {
    Clan& clan = *session.Playing->Self->OwnClan;
    if (IsRaised(server.Clock(), army)) return ENUM_ALL_ERROR_FAILED;
    if (!clan.Pay({coins, diamonds})) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    session.Send(clan.Treasury());
    army = {.RaisedAt = server.Clock(), .Diamonds = static_cast<int>(diamonds), .Coins = static_cast<int>(coins)};
    return SUCCESS;
}
// What a clan's master does with his army, which lies with the clan until the battle.
static int Command(const GameServer& server, Session& session, const CP_CastleProcess& request, Army& army,
                   bool isRecruiting) {
    Hero& hero = *session.Playing->Self;
    const uint32_t who = request._i32Value3;
    if (!hero.LeadsClan()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (!isRecruiting) return CastleAction::NoArmy;
    if (request._i32Type == CastleAction::RaiseArmy)
        return RaiseArmy(server, session, army, request._i64Value1, request._i32Value2);
    if (!IsRaised(server.Clock(), army)) return CastleAction::NoArmy;
    switch (request._i32Type) {
    case CastleAction::DismissSoldier:
        if (army.Admitted.erase(who) == 0) return ENUM_ALL_ERROR_FAILED;
        army.Dismissed.insert(who);
        return SUCCESS;
    case CastleAction::AdmitVolunteer:
    case CastleAction::RefuseVolunteer:
        if (!Waiting(server.Clock(), army).contains(who)) return CastleAction::IsNotWaiting;
        (request._i32Type == CastleAction::AdmitVolunteer ? army.Admitted : army.Dismissed).insert(who);
        return SUCCESS;
    default: // DisbandArmy
        hero.OwnClan->Give({army.Coins, army.Diamonds});
        session.Send(hero.OwnClan->Treasury());
        army = {};
        return SUCCESS;
    }
}
static int ApplyTo(GameServer& server, Hero& hero, int castle, uint32_t clan) {
    const auto clans = ClansWithArmies(server, hero, castle);
    if (std::ranges::find(clans, clan) == clans.end() || !IsNeededNow(server, hero, castle))
        return CastleAction::NoArmy;
    ArmyService& service = ServiceFor(hero, castle);
    if (hero.LeadsClan() || !HasLeft(server, service)) return ENUM_ALL_ERROR_FAILED;
    service = {.Clan = clan, .AppliedAt = server.Clock()};
    // Who comes late is in at once, as if he had come in time.
    if (const uint32_t war = castle == OwnCastle ? WarWithRoom(server, hero.Channel) : 0)
        service.AppliedAt = LastUsualApplication(war);
    hero.Of<WarDeeds>().At.erase(castle);
    return SUCCESS;
}
// What becomes of the order.
static int Obey(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex;
    if (!HasArmies(castle)) return CastleAction::NoArmy;
    ArmyService& service = ServiceFor(hero, castle);
    const SiegePhase phase = castle == OwnCastle ? PhaseOf(server, hero) : StrongPoints::PhaseOfPoints(server, hero);
    const bool isRecruiting = phase.State == enum_CastleState::MercenaryRecruit;
    switch (request._i32Type) {
    case CastleAction::RaiseArmy:
    case CastleAction::DismissSoldier:
    case CastleAction::AdmitVolunteer:
    case CastleAction::RefuseVolunteer:
    case CastleAction::DisbandArmy: return Command(server, session, request, ArmyFor(hero, castle), isRecruiting);
    case CastleAction::AskForVolunteers:
        answer._i32Value2 = hero.OwnClan && !Waiting(server.Clock(), ArmyFor(MasterOf(server, hero), castle)).empty();
        return SUCCESS;
    case CastleAction::ApplyToArmy:
        return isRecruiting ? ApplyTo(server, hero, castle, request._i32Value3) : int{CastleAction::NoArmy};
    case CastleAction::WithdrawFromArmy:
    case CastleAction::LeaveArmy:
        if (!isRecruiting || HasLeft(server, service)) return CastleAction::NoArmy;
        service = {};
        return SUCCESS;
    case CastleAction::TakeReward:
        if (service.IsPaid) return ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR; // it has come by itself, too
        if (!IsBattleOver(server, hero, castle, service)) return ENUM_ALL_ERROR_FAILED;
        service.IsPaid = true;
        PayVolunteer(session);
        return SUCCESS;
    default: return ENUM_ALL_ERROR_FAILED;
    }
}
void ServeArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    answer._i32Result = Obey(server, session, request, answer);
}

} // namespace Server
