// The armies of a siege and of the strong points, as the older window of castles shows them. A clan's master can raise
// one, and invented people ask to join it: his orders are in SiegeArmies_Orders.cpp. Players who lead no clan can fight
// in the army of another clan: see SiegeArmies_Volunteers.cpp.
#include "protocol/Castles.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/CastleActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/castles/Armies.h"
#include "server/castles/CastleWorks.h"
#include "server/castles/Castles.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/clans/Membership.h"

namespace Server {

namespace {
// The character's armies and services at the strong points, in the order of StrongPoints::All. Those for the castle
// are kept by themselves.
struct ArmiesAtPoints {
    std::array<Army, StrongPoints::All.size()> Raised;
    std::array<ArmyService, StrongPoints::All.size()> Services;

    void ReadOlder(const Json& from) { // the services have chosen the battles as if they were at the castle
        for (size_t i = 0; i < Services.size(); ++i)
            if (ArmyService& own = Services[i];
                own.Clan != ClanBanner::None && !from["Services"][static_cast<int>(i)].Has("Battle"))
                own.Battle = BattleAppliedFor(StrongPoints::All[i], own.AppliedAt);
    }
};
size_t NumberOfPoint(int castle) {
    return static_cast<size_t>(std::ranges::find(StrongPoints::All, castle) - StrongPoints::All.begin());
}
} // namespace
bool HasArmies(int castle) {
    return std::ranges::find(WithArmies, castle) != std::end(WithArmies);
}
bool LeadsFightFor(const GameServer& server, Hero& hero, int castle) {
    if (!hero.LeadsClan()) return false;
    if (castle == OlderCastle::Main) return !SiegeOf(server, hero).IsNone();
    const StrongPoints::Claim claim = StrongPoints::ClaimOf(server, hero);
    return StrongPoints::HeldBy(server, hero, castle) || (claim.What && claim.What->Castle == castle);
}
Army& ArmyFor(Hero& master, int castle) {
    return castle == OlderCastle::Main ? master.Of<Army>() : master.Of<ArmiesAtPoints>().Raised[NumberOfPoint(castle)];
}
ArmyService& ServiceFor(Hero& hero, int castle) {
    return castle == OlderCastle::Main ? hero.Of<ArmyService>()
                                       : hero.Of<ArmiesAtPoints>().Services[NumberOfPoint(castle)];
}

namespace {
constexpr int Hired = 17; // the invented volunteers of each army

// The invented people who can join an army, by their numbers.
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
    constexpr uint32_t Highest = 118, Levels = 18, Scatters = 7; // neighbours in the list have different levels
    return {static_cast<int>(Highest - i * Scatters % Levels), Invented::JobOf(static_cast<int>(person)),
            Invented::People[person]};
}
template <typename Slots>
void AddPeople(Slots& slots, const std::set<uint32_t>& people, bool haveFought = false, int reward = 0) {
    constexpr int OfFirst = 1700, LessForEach = 90; // what they have done
    int place = 0;
    for (const uint32_t unique : people) {
        MercenaryList& who = slots[place];
        const Soldier soldier = SoldierOf(unique);
        who.uUnique = unique;
        who.iLevel = soldier.Level;
        who.Job = soldier.Job;
        who.strName = soldier.Name;
        who.iContribution = haveFought ? OfFirst - LessForEach * place : 0;
        who.iRewardCoin = reward;
        ++place;
    }
}
template <typename Slots>
void AddOwn(Slots& slots, const Hero& hero, int contribution = 0, int reward = 0) {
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

// The armies that somebody can see: that of his server for the capital, that of the clan which has hired him, and that
// of his own clan. Each returns false when he has no part in such an army.
bool ShowArmyOfServer(GameServer& server, Hero& hero, SP_MercenaryList& army) {
    if (Castles::PartInArmy(server, hero) != ArmyPart::Fights) return false;
    AddPeople(army.m_MercenaryList, People(Castles::PeopleInArmy()));
    AddOwn(army.m_MercenaryList, hero);
    return true;
}
bool ShowArmyOfHirers(GameServer& server, Hero& hero, int castle, SP_MercenaryList& army) {
    const ClanBanner clan = HiredBy(server, hero, castle);
    if (clan == ClanBanner::None || LeadsFightFor(server, hero, castle)) return false;
    army.iBounty_Coin = Volunteer::Pay * (Hired + 1);
    AddPeople(army.m_MercenaryList, People(Hired), server.Clock() >= ServiceFor(hero, castle).Battle);
    AddOwn(army.m_MercenaryList, hero, DeedsAt(hero, castle));
    return true;
}
bool ShowArmyOfOwnClan(const GameServer& server, Hero& hero, int castle, SP_MercenaryList& army) {
    const Army& ofClan = ArmyFor(MasterOf(server, hero), castle);
    if (!hero.OwnClan || !IsRaised(server.Clock(), ofClan)) return false;
    army.iBounty_Dia = static_cast<int>(ofClan.Bounty.Rubies);
    army.iBounty_Coin = static_cast<int>(ofClan.Bounty.Coins);
    AddPeople(army.m_MercenaryList, ofClan.Admitted);
    return true;
}
bool ShowArmyAt(GameServer& server, Hero& hero, int castle, SP_MercenaryList& army) {
    if (castle == OlderCastle::OfServers) return ShowArmyOfServer(server, hero, army);
    if (!HasArmies(castle)) return false;
    return ShowArmyOfHirers(server, hero, castle, army) || ShowArmyOfOwnClan(server, hero, castle, army);
}
void TellArmy(GameServer& server, Session& session, const CP_MercenaryList& request) {
    SP_MercenaryList army;
    army.iCastleID = request.iCastleID;
    const bool isThere = ShowArmyAt(server, *session.Playing->Self, request.iCastleID, army);
    if (!isThere) army.iResult = army.NoArmy;
    session.Send(army);
}

struct LookedAt {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    static constexpr uint32_t Lasting = 3; // seconds for which the client still asks about that castle
    int Castle = 0;
    uint32_t At = 0;
};
ArmyPart PartIn(GameServer& server, Hero& hero, int castle, ClanBanner clan) {
    const Volunteer volunteer(server, hero, castle);
    if (LeadsFightFor(server, hero, castle) || volunteer.Service.Clan != clan || volunteer.IsFree())
        return ArmyPart::None;
    return volunteer.IsIn() ? ArmyPart::Fights : ArmyPart::Applied;
}
void TellArmies(GameServer& server, Session& session, const CP_MercenaryRecruitList&) {
    Hero& hero = *session.Playing->Self;
    const LookedAt look = hero.Of<LookedAt>();
    const int looked = server.Clock() <= look.At + LookedAt::Lasting ? look.Castle : 0;
    List<MercenaryRecruitList> armies;
    for (const int castle : WithArmies)
        for (const ClanBanner clan : ClansWithArmies(server, hero, castle)) {
            const ArmyPart part = PartIn(server, hero, castle, clan);
            const int people = Hired + (part == ArmyPart::Fights ? 1 : 0);
            if (castle == OlderCastle::Main || castle == looked || part != ArmyPart::None)
                armies.Add({.iCastleID = castle,
                            .uMunpaUnique = NumberOf(clan),
                            .iMercenaryCnt = people,
                            .iBounty_Coin = Volunteer::Pay * people,
                            .iRequestMercenary = static_cast<int>(part)});
        }
    armies.Add({.iCastleID = OlderCastle::OfServers,
                .uMunpaUnique = NumberOf(Castles::LeaderOfArmy()),
                .iMercenaryCnt = Castles::PeopleInArmy(),
                .iRequestMercenary = static_cast<int>(Castles::PartInArmy(server, hero))});
    // The answer has room for four armies. Those to which he belongs come first, then those of the castle at which he
    // looks.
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
    SP_MercenaryRewardList answer;
    answer.iCastleID = request.iCastleID;
    if (!HasArmies(request.iCastleID)) return session.Send(answer);
    if (const Volunteer volunteer(server, hero, request.iCastleID); volunteer.IsIn()) {
        answer.iBounty_Coin = Volunteer::Pay * (Hired + 1);
        answer.iMyReard = volunteer.Service.IsPaid ? 0 : 1;
        AddPeople(answer.m_MercenaryRewardList, People(Hired), true, Volunteer::Pay);
        AddOwn(answer.m_MercenaryRewardList, hero, DeedsAt(hero, request.iCastleID), Volunteer::Pay);
    }
    session.Send(answer);
}

void TellVolunteers(GameServer& server, Session& session, const CP_Mercenary_RequestList& request) {
    Hero& hero = *session.Playing->Self;
    SP_Mercenary_RequestList answer;
    answer.iCastleID = request.iCastleID;
    int place = 0;
    if (HasArmies(request.iCastleID) && hero.OwnClan)
        for (const uint32_t unique : WaitingFor(ArmyFor(MasterOf(server, hero), request.iCastleID), server.Clock())) {
            MercenaryRequest& who = answer.m_MercenaryRequestList[place++];
            const Soldier soldier = SoldierOf(unique);
            who.charUnique = unique;
            who.level = soldier.Level;
            who.job = soldier.Job;
            who.name = soldier.Name;
            if (unique % 3 == 0) continue; // every third one has no clan
            const Invented::Clan& clan = Invented::Clans[unique % std::size(Invented::Clans)];
            who._Munpa_Info.munpaUnique = NumberOf(clan.Banner);
            who._Munpa_Info.munpaName = clan.Name;
        }
    session.Send(answer);
}

const Answers<TellArmy, TellArmies, TellRewards, TellVolunteers> armies(Stage::Playing);

// If nobody was taken in until the battle was over, the clan gets its bounty back.
void SettleBounty(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    for (const int castle : WithArmies) {
        Army& army = ArmyFor(hero, castle);
        if (army.RaisedAt == 0 || IsRaised(server.Clock(), army)) continue;
        const Army over = std::exchange(army, {});
        const bool getsItBack = hero.OwnClan && over.Admitted.empty() && !over.Bounty.IsNone();
        if (getsItBack) PayIntoClan(server, *hero.OwnClan, over.Bounty);
    }
}
// The older menu shows a dot when volunteers wait for an answer, or a volunteer's pay can be fetched.
struct DotOfArmies {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    bool IsShown = false;
};
bool DoVolunteersWait(uint32_t now, Hero& hero) {
    return hero.LeadsClan() &&
           std::ranges::any_of(WithArmies, [&](int castle) { return !WaitingFor(ArmyFor(hero, castle), now).empty(); });
}
void TellDotOfArmies(GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    const auto waitsForPay = [&](int castle) { return PayThatWaits(server, hero, castle) != 0; };
    const bool isDue = DoVolunteersWait(server.Clock(), hero) || std::ranges::any_of(WithArmies, waitsForPay);
    if (std::exchange(hero.Of<DotOfArmies>().IsShown, isDue) == isDue) return;
    TellBadge(session, isDue ? BadgeNews::ArmyWaits : BadgeNews::ArmySeen);
}
void TellAtSignIn(Hero& hero, const World&, SP_MyCharacterInfo_New& own) {
    const bool isDue = DoVolunteersWait(own.dwServerTimeStamp, hero);
    hero.Of<DotOfArmies>().IsShown = isDue;
    if (isDue) own.dwBadgeInfo |= MissedNews::ArmyWaits;
}
const OwnPart badgeOfVolunteers(TellAtSignIn);
const EachSecond ofVolunteers(TellDotOfArmies);
const EachSecond bounty(SettleBounty);
} // namespace

bool IsRaised(uint32_t now, const Army& army) {
    constexpr uint32_t Stays = 120 * Days::Minute; // any battle for which it can be raised is over by then
    return army.RaisedAt != 0 && now < army.RaisedAt + Stays;
}
std::set<uint32_t> WaitingFor(const Army& army, uint32_t now) {
    constexpr int Most = 12, Each = 3; // one comes at once, and another every three seconds
    if (!IsRaised(now, army)) return {};
    std::set<uint32_t> waiting = People(std::min(1 + static_cast<int>(now - army.RaisedAt) / Each, Most));
    std::erase_if(waiting, [&](uint32_t who) { return army.Admitted.contains(who) || army.Dismissed.contains(who); });
    return waiting;
}

int VolunteersOf(const GameServer& server, ClanBanner banner, int castle) {
    const auto clan = PlayedClan(server, banner);
    const auto master = clan ? PlayedMaster(server, *clan) : nullptr;
    if (!master || !IsRaised(server.Clock(), ArmyFor(*master, castle))) return 0;
    return static_cast<int>(ArmyFor(*master, castle).Admitted.size());
}

void LookAtArmies(GameServer& server, Hero& hero, int castle) {
    hero.Of<LookedAt>() = {castle, server.Clock()};
}

static const EachNewMaster armiesPassOn([](GameServer& server, Hero& from, Clan& clan, Hero* to) {
    for (const int castle : WithArmies) {
        if (!IsRaised(server.Clock(), ArmyFor(from, castle))) continue;
        const Army army = std::exchange(ArmyFor(from, castle), {});
        if (to)
            ArmyFor(*to, castle) = army;
        else
            clan.Give(army.Bounty);
    }
});

} // namespace Server
