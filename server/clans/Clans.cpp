// Clans: joining and founding one, and what members do for it.
#include "protocol/Clans.h"
#include "protocol/Castles.h"
#include "protocol/Enums.h"
#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/FriendNews.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Player.h"
#include "server/Table.h"
#include "server/castles/Castles.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPoints.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "server/growth/ThirdStep.h"
#include "server/quests/Missions.h"
#include "server/social/Friends.h"

#include <cstdio>
#include <cstring>
#include <sstream>

namespace Server {

namespace {
using ClanRefusal::NoClan;
constexpr int MasterRank = static_cast<int>(MunpaMemberClass::Master),
              MemberRank = static_cast<int>(MunpaMemberClass::Member);

// Who has left a clan by himself waits before the next one.
struct Departure {
    uint32_t At = 0;
};
bool HasJustLeft(Hero& hero, uint32_t now) {
    const uint32_t at = hero.Of<Departure>().At;
    return at != 0 && now < at + Limits::HoursBetweenClans * Days::Hour;
}

struct ClanInvitations {
    std::set<uint32_t> By;
};
int JoiningFor(Hero& hero, const Clan& clan) {
    return hero.Of<ClanInvitations>().By.contains(clan.Unique) ? int{ClanJoining::AtOnce} : clan.Joining;
}

struct Donation {
    int InRubies = 0, Exp = 0, Coins = 0, Credit = 0, Price = 0; // the coins are those of the clan's shop
};
// Those of the client's table, and rubies in a big portion.
List<Donation> DonationsIn(const World& world) {
    List<Donation> kinds;
    for (const Table::Row& row : world.ClientTable("Define").Rows()) {
        if (row.Text("key") != "MunpaDonation") continue;
        std::istringstream groups(row.Text("value"));
        for (std::string group; std::getline(groups, group, '|');) {
            kinds.Add({});
            Donation& kind = kinds.Last();
            std::sscanf(group.c_str(), "%d/%d/%d/%d/%d", &kind.InRubies, &kind.Exp, &kind.Coins, &kind.Credit,
                        &kind.Price);
        }
    }
    kinds.Add({.InRubies = 1, .Exp = 1500, .Coins = 540, .Credit = 180, .Price = CP_Munpa::BigGiftPrice});
    return kinds;
}
} // namespace

struct ToldOfDonations {
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    uint32_t Today = 0; // of the clans
};

static void GreetMember(GameServer& server, Session& session) {
    const auto& clan = session.Playing->Self->OwnClan;
    if (!clan) return;
    CountMission(*session.Playing, server.world, enum_Achievement_Goal::Banpa_Join); // some are taken while away
    TellBuffs(server, session);
    TellRelations(server, session);
    Hero& hero = *session.Playing->Self;
    uint32_t& toldOn = hero.Of<ToldOfDonations>().Today;
    if (toldOn == clan->Today) return;
    toldOn = clan->Today;
    const Clan::Member* own = clan->Find(hero.Unique);
    if (own && own->Donations < Limits::ClanGifts) TellBadge(session, BadgeNews::ClanDonation);
}
static const Greeting greetingOfClans(GreetMember);
static const OwnPart applicantsDot([](Hero& hero, const World&, SP_MyCharacterInfo_New& to) {
    if (hero.HelpsToLead() && !hero.OwnClan->Applicants.Empty()) to.dwBadgeInfo |= MissedNews::JoinRequests;
});

// Others hear of a member's new rank and of the clan's new name and mark, and so does he.
struct SeenClan {
    static constexpr Lasts Kept = Lasts::WhileTheServerRuns; // whoever comes into a map is told anyway
    Munpa_Info Record;
};
static const EachSecond followingOfClans([](GameServer& server, Session& session) {
    Player& player = *session.Playing;
    const Hero& hero = *player.Self;
    const auto& clan = hero.OwnClan;
    SP_Munpa_Appear news;
    news.uUnique = player.Id;
    if (clan) news._Munpa_Info = clan->RecordFor(hero.Unique);
    Munpa_Info& seen = player.Self->Of<SeenClan>().Record;
    if (std::memcmp(&seen, &news._Munpa_Info, sizeof seen) == 0) return;
    seen = news._Munpa_Info;
    session.Send(news);
    server.FieldOf(session).TellAbout(player.Id, news);
});

// For what all members have given in the week that is over.
static void RewardWeek(GameServer& server, const Clan& clan) {
    List<Gift> gifts;
    for (const Table::Row& row : server.world.ClientTable("Bangpa_WeeklyReward").Rows())
        if (row.Int("contribution") <= clan.GivenThisWeek())
            gifts.Add({static_cast<int>(enum_CoinType::Item), row.Int("item"), row.Int("count")});
    if (gifts.Empty()) return;
    for (const Clan::Member& member : clan.Members) {
        const char* text = "지난주 문파 기여도 보상이오.";
        if (const Session* there = server.SessionOf(member.Unique))
            SendMail(*there->Playing, clan.Name, text, gifts);
        else if (const auto hero = server.accounts.Numbered(member.Unique))
            PutMail(*hero, clan.Name, text, gifts, server.Clock(), server.accounts.NextItem());
    }
}
void BeginDay(GameServer& server, Clan& clan) {
    const uint32_t today = Days::OfClans(server.Clock());
    if (clan.Today == today) return;
    if (Days::WeekOf(today) != Days::WeekOf(clan.Today)) RewardWeek(server, clan);
    clan.ForgetYesterday(today);
    RenewMissions(server, clan);
    const auto isInvented = [&](const Clan::Member& one) { return !server.accounts.Numbered(one.Unique); };
    const int guests = static_cast<int>(std::ranges::count_if(clan.Members, isInvented));
    if (guests == clan.Members.Count()) return;
    clan.Give({.Coins = int64_t{Clan::CoinsOfGuest} * guests});
    clan.GiveExp(server.world, Clan::ExpOfGuest * guests, server.Clock());
}

// Whoever stays on a map over midnight hears of it, too.
static const EachSecond midnight([](GameServer& server, Session& session) {
    const auto& clan = session.Playing->Self->OwnClan;
    if (!clan) return;
    BeginDay(server, *clan);
    if (session.Playing->Self->Of<ToldOfDonations>().Today == clan->Today) return;
    GreetMember(server, session);
    clan->TellMissions(session);
});

void ShareInClan(const GameServer& server, Clan& clan, int64_t coins, int64_t rubies, bool byContribution) {
    int64_t leftCoins = coins, leftRubies = rubies;
    const int64_t given = byContribution ? clan.GivenThisWeek() : 0;
    for (const Clan::Member& member : clan.Members) {
        const Session* there = server.SessionOf(member.Unique);
        if (!there) continue;
        const int64_t part = given > 0 ? member.GivenThisWeek : 1, whole = given > 0 ? given : clan.Members.Count();
        GiveMoney(*there->Playing, coins * part / whole, 0);
        GiveRubies(*there->Playing, static_cast<int>(rubies * part / whole));
        leftCoins -= coins * part / whole;
        leftRubies -= rubies * part / whole;
    }
    clan.Give({leftCoins, leftRubies});
}

// --- Other clans

void InviteToClan(Session& session, const Clan& clan, const std::string& words) {
    if (session.Playing->Self->Of<ClanInvitations>().By.insert(clan.Unique).second)
        SendMail(*session.Playing, clan.Name, words, {});
}

uint32_t InvitationFrom(const GameServer& server, Hero& hero, const std::string& clan) {
    for (const uint32_t by : hero.Of<ClanInvitations>().By)
        if (const auto inviting = server.ClanOf(by); !hero.OwnClan && inviting && inviting->Name == clan) return by;
    return 0;
}

static void ListClans(GameServer& server, Session& session, const CP_Munpa_List& request) {
    const MunpaListType type{request.iType};
    Hero& hero = *session.Playing->Self;
    SP_Munpa_List answer;
    answer.iType = request.iType;
    int count = 0;
    List<std::shared_ptr<Clan>> listed = server.accounts.Clans;
    if (type == MunpaListType::Rank) listed.Sort([](const auto& a, const auto& b) { return a->Exp > b->Exp; });
    for (const auto& clan : listed) {
        if (type == MunpaListType::Apply && !clan->Wants(hero.Unique)) continue;
        if (type == MunpaListType::Recommend && JoiningFor(hero, *clan) == ClanJoining::Nobody)
            continue; // nobody can follow that advice
        if (type == MunpaListType::Search && clan->Name.find(request.strSearch.Text()) == std::string::npos) continue;
        if (!answer.MunpaList.Has(count)) break;
        answer.MunpaList[count] = clan->Entry(JoiningFor(hero, *clan));
        answer.MunpaList[count++]._i32StationNumber = StationOf(server, clan->Name);
    }
    session.Send(answer);
}
static void IntroduceClan(GameServer& server, Session& session, const CP_Munpa_Intro& request) {
    SP_Munpa_Intro answer;
    if (const auto clan = server.ClanOf(request.uUnique)) {
        answer.strName = clan->Name;
        const bool isInvited = JoiningFor(*session.Playing->Self, *clan) != clan->Joining;
        answer.strIntro = isInvited ? "함께 싸운 분을 기다립니다." : clan->Intro;
    } else {
        answer.iResult = ENUM_ALL_ERROR_FAILED;
    }
    session.Send(answer);
}
static int ReasonAgainstName(const List<std::shared_ptr<Clan>>& clans, const std::string& name) {
    if (name.empty()) return ENUM_ALL_ERROR_MUNPA_MAKE_NAME_ERROR;
    const bool isTaken = std::ranges::any_of(clans, [&](const auto& clan) { return clan->Name == name; });
    return isTaken ? ENUM_ALL_ERROR_MUNPA_MAKE_SAME_NAME : SUCCESS;
}
static void FoundClan(GameServer& server, Session& session, const CP_Munpa_Make& request) {
    Hero& hero = *session.Playing->Self;
    SP_Munpa_Make answer;
    const std::string name = request.strName;
    const bool isTooYoung = hero.Level < CP_Munpa_Make::LeastLevel && !Invented::AreRich; // or it is only tried out
    answer.iResult = hero.OwnClan                        ? ENUM_ALL_ERROR_MUNPA_MAKE_JOIN_MUNPA
                     : HasJustLeft(hero, server.Clock()) ? ENUM_ALL_ERROR_MUNPA_MAKE_JOIN_COOLTIME
                     : isTooYoung                        ? ENUM_ALL_ERROR_MUNPA_MAKE_LEVEL
                     : hero.Money < CP_Munpa_Make::Price ? ENUM_ALL_ERROR_MUNPA_MAKE_MONEY
                                                         : ReasonAgainstName(server.accounts.Clans, name);
    if (answer.iResult != SUCCESS) return session.Send(answer);
    auto clan = std::make_shared<Clan>();
    clan->Unique = server.accounts.NextClan();
    clan->Name = name;
    clan->Intro = request.strIntro;
    clan->Mark = request.iMarkIDX;
    clan->Joining = request.iSetting;
    clan->Camp = static_cast<int>(request.partisan);
    clan->Take(hero, MasterRank);
    RenewMissions(server, *clan);
    clan->Note(ClanEvent::Founded, server.Clock(), hero.Name);
    if (Invented::AreRich)
        clan->FillForTrying(server.Clock());
    else
        clan->WelcomeGuest();
    server.accounts.Clans.Add(clan);
    hero.OwnClan = clan;
    clan->Today = Days::OfClans(server.Clock());
    GiveMoney(*session.Playing, -CP_Munpa_Make::Price, 0);
    answer._Munpa_Info = clan->RecordFor(hero.Unique);
    session.Send(answer);
    GreetMember(server, session);
}

// --- The own one

static void TellClan(GameServer& server, Session& session, const CP_Munpa_Info&) {
    const Hero& hero = *session.Playing->Self;
    SP_Munpa_Info answer;
    answer.iResult = NoClan;
    if (const auto& own = hero.OwnClan) {
        const auto before =
            std::ranges::count_if(server.accounts.Clans, [&](const auto& clan) { return clan->Exp > own->Exp; });
        answer = own->Information(hero.Unique, static_cast<int>(before) + 1);
        answer._i32StationNumber = StationOf(server, own->Name);
        answer._dwStationResetTime = StationsEndAt(server.Clock());
    }
    session.Send(answer);
    if (hero.OwnClan) session.Send(hero.OwnClan->BuffList(server.Clock()));
}
static void ListMembers(GameServer& server, Session& session, const CP_Munpa_Member_List&) {
    SP_Munpa_Member_List answer;
    answer.iResult = NoClan;
    if (const auto& clan = session.Playing->Self->OwnClan) {
        for (Clan::Member& member : clan->Members)
            if (const auto hero = server.accounts.Numbered(member.Unique)) { // as it is now
                member.Name = hero->Name;
                member.Job = hero->Job;
                member.Gender = hero->Gender;
                member.Map = hero->Map;
                member.LeftAt = server.SessionOf(hero->Unique) ? 0 : hero->SavedAt;
            }
        answer = clan->MemberList();
        for (MunpaMemberList& slot : answer.MunpaMemberList) {
            const Clan::Member* member = clan->Find(slot.uCUnique);
            if (!member) continue;
            const auto hero = server.accounts.Numbered(member->Unique); // none behind those who are invented
            const int body = hero ? BodyOf(*hero) : BodyOfClass(member->Job, member->Gender);
            slot.uMemberInfo |= slot.Body.Of(body);
            slot._uint32_MyeonghoIndex = static_cast<uint32_t>(hero ? TitleOf(*hero) : 1);
        }
    }
    session.Send(answer);
}
static void TellContributions(GameServer&, Session& session, const CP_MUNPACONTRIBUTE&) {
    SP_MUNPACONTRIBUTE answer;
    if (const auto& clan = session.Playing->Self->OwnClan)
        answer._ui64MunpaContribute = static_cast<uint32_t>(clan->GivenThisWeek());
    session.Send(answer);
}
static void SetClanText(GameServer&, Session& session, const CP_Munpa_Set_Str& request) {
    const Hero& hero = *session.Playing->Self;
    SP_Munpa_Set_Str answer;
    answer.iType = request.iType;
    if (!hero.HelpsToLead()) return session.Send(answer, ENUM_ALL_ERROR_MUNPA_SET_STR_POWER);
    std::string& text = request.iType == request.Introduction ? hero.OwnClan->Intro : hero.OwnClan->Notice;
    text = request.strNotice.Text();
    session.Send(answer);
}

// What somebody has declared and won for his clan, and what its stations bring, goes to its next master. Without one
// the clan gets back what it has paid for a fight that is still to come.
static void PassOnCastles(GameServer& server, Hero& from, Clan& clan, Hero* to) {
    const Siege siege = std::exchange(from.Of<Siege>(), {});
    if (to) {
        to->Of<Siege>() = siege;
        PassOnStations(from, *to);
    } else if (siege.DeclaredAt != 0 && !Holds(server, siege)) {
        clan.Give({siege.Paid, siege.PaidRubies});
    }
    Castles::PassOn(from, clan, to);
    PassOnArmy(server, from, clan, to);
    StrongPoints::PassOn(from, clan, to);
}

// A master who is deleted leaves others behind. A deputy who plays takes his place, else anybody who plays, and else
// somebody who is invented: then it gives null, as for a clan without members.
static std::shared_ptr<Hero> AppointMaster(const Accounts& accounts, Clan& clan, uint32_t now) {
    if (clan.Members.Empty()) return nullptr;
    const auto playerOf = [&](const Clan::Member& member) {
        const auto hero = accounts.Numbered(member.Unique);
        return hero && hero->DeletedAt == 0 ? hero : nullptr;
    };
    const auto order = [&](const Clan::Member& member) {
        const bool isDeputy = member.Rank == static_cast<int>(MunpaMemberClass::ViceMaster);
        return !playerOf(member) ? 2 : isDeputy ? 0 : 1;
    };
    const auto next = std::ranges::min_element(clan.Members, {}, order);
    const std::shared_ptr<Hero> found = playerOf(*next);
    next->Rank = MasterRank;
    clan.Note(ClanEvent::RankChanged, now, next->Name, MasterRank);
    return found;
}

void LeaveClan(GameServer& server, Hero& hero) {
    if (hero.DeletedAt != 0 && hero.DeletedAt <= server.Clock())
        for (const auto& other : server.accounts.Clans)
            other->Forget(hero.Unique); // nobody is left who could join them
    if (!hero.OwnClan) return;
    const bool leads = hero.LeadsClan();
    const auto clan = std::exchange(hero.OwnClan, nullptr);
    clan->Members.RemoveAll([&](const Clan::Member& member) { return member.Unique == hero.Unique; });
    const auto next = leads ? AppointMaster(server.accounts, *clan, server.Clock()) : nullptr;
    PassOnCastles(server, hero, *clan, next.get());
    if (leads) PassOnTrainingCentres(server, hero, *clan, next.get());
    if (!clan->Members.Empty()) return;
    for (const auto& other : server.accounts.Clans)
        for (auto* known : {&other->Others.Allies, &other->Others.Enemies, &other->Others.Asked})
            known->erase(clan->Unique);
    server.accounts.Clans.Remove(clan);
}

static void Enrol(GameServer& server, const std::shared_ptr<Clan>& clan, Hero& hero) {
    BeginDay(server, *clan);
    const bool isFirst = std::ranges::none_of(
        clan->Members, [&](const Clan::Member& one) { return server.accounts.Numbered(one.Unique) != nullptr; });
    clan->Take(hero, MemberRank);
    if (isFirst) RenewMissions(server, *clan); // those that nobody has looked at yet were for others
    for (Clan::Mission& mission : clan->Missions) mission.By.erase(hero.Unique); // he has had no part in them yet
    clan->Note(ClanEvent::Joined, server.Clock(), hero.Name);
    hero.Of<ClanInvitations>().By.erase(clan->Unique);
    hero.OwnClan = clan;
}
static void TakeIn(GameServer& server, const std::shared_ptr<Clan>& clan, Hero& hero) {
    Enrol(server, clan, hero);
    Session* joining = server.SessionOf(hero.Unique);
    if (!joining) return;
    SP_Munpa news;
    news.iType = ClanAction::Joined;
    news._Munpa_Info = clan->RecordFor(hero.Unique);
    joining->Send(news);
    GreetMember(server, *joining);
}
// Whoever is invented takes his time, and then takes everybody.
static const EachSecond invented([](GameServer& server, Session& session) {
    using Days::Minute;
    Hero& hero = *session.Playing->Self;
    if (hero.OwnClan) { // what he wished before is over
        for (const auto& clan : server.accounts.Clans) clan->Forget(hero.Unique);
        return;
    }
    for (const auto& clan : server.accounts.Clans)
        for (const Clan::Applicant& one : clan->Applicants)
            if (one.Unique == hero.Unique && one.At + Minute <= server.Clock() && !PlayedMaster(server, *clan))
                return TakeIn(server, clan, hero);
});

static int ApplyToClan(GameServer& server, Session& session, const CP_Munpa& request, SP_Munpa& answer) {
    Hero& hero = *session.Playing->Self;
    const auto clan = server.ClanOf(request.uUnique);
    if (!clan) return ENUM_ALL_ERROR_MNPAERR_NULL_MUNPA;
    if (request.iType == ClanAction::Withdraw) return clan->Forget(hero.Unique) ? SUCCESS : ENUM_ALL_ERROR_FAILED;
    const int joining = JoiningFor(hero, *clan);
    if (request.iType != ClanAction::Apply || joining >= ClanJoining::Nobody) return ENUM_ALL_ERROR_FAILED;
    if (HasJustLeft(hero, server.Clock())) return ENUM_ALL_ERROR_MUNPA_JOIN_COOLTIME_ERROR;
    if (joining == ClanJoining::ByApplication) {
        if (clan->Wants(hero.Unique)) return SUCCESS;
        clan->Applicants.Add(
            {hero.Unique, hero.Name, hero.Job, hero.Gender, hero.Level, request.strMsg, server.Clock()});
        for (Session* member : MembersThere(server, *clan))
            if (member->Playing->Self->HelpsToLead()) TellBadge(*member, BadgeNews::JoinRequest);
        return SUCCESS;
    }
    Enrol(server, clan, hero);
    answer.iType = ClanAction::Joined;
    answer._Munpa_Info = clan->RecordFor(hero.Unique);
    return SUCCESS;
}

static int Attend(Session& session, const World& world, const Clan& clan, Clan::Member& own) {
    if (own.HasAttended) return ENUM_ALL_ERROR_MUNPA_ERROR_ALEADY_ATTEND;
    const Table::Row* reward = nullptr;
    for (const Table::Row& row : world.ClientTable("MunpaAttendanceInfo").Rows())
        if (row.Int("attendance of yesterday") <= clan.AttendanceOfYesterday()) reward = &row;
    if (reward && !GiveItem(*session.Playing, world.Items.at(reward->Int("item")), reward->Int("count")))
        return ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR; // it can be fetched once there is room
    own.HasAttended = true;
    return SUCCESS;
}
static int Donate(GameServer& server, Session& session, int kind, int count) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    Clan& clan = *hero.OwnClan;
    Clan::Member& own = *clan.Find(hero.Unique);
    const List<Donation> kinds = DonationsIn(world);
    if (kind < 1 || kind > kinds.Count()) return ENUM_ALL_ERROR_FAILED;
    if (count < 1 || count > Limits::ClanGifts - own.Donations) return ENUM_ALL_ERROR_MUNPA_ERROR_DONATION_COUNT;
    const Donation& given = kinds[kind - 1];
    const Currency goods = given.InRubies != 0 ? Currency::Rubies : Currency::Coins;
    const int price = given.Price * count;
    if (!CanPay(hero, goods, price)) return ENUM_ALL_ERROR_MUNPA_DONATION_COST_ERROR;
    if (!GiveItem(*session.Playing, world.Items.at(ToInt(CoinItemIndex::BangpaCoin)), given.Coins * count))
        return ENUM_ALL_ERROR_ITEM_PICKUP_INVENFULL_ERROR;
    Pay(*session.Playing, goods, price);
    clan.Give(given.InRubies != 0, price);
    session.Send(clan.Treasury());
    clan.Note(given.InRubies != 0 ? ClanEvent::RubiesGiven : ClanEvent::CoinsGiven, server.Clock(), hero.Name, price);
    clan.GiveExp(world, given.Exp * count, server.Clock());
    own.Donations += count;
    own.Given += given.Credit * count;
    own.GivenThisWeek += given.Credit * count;
    CountMission(*session.Playing, world, enum_Achievement_Goal::Banpa_Donation, count);
    return SUCCESS;
}
static int AnswerApplicant(GameServer& server, Hero& hero, uint32_t unique, bool isTaken) {
    Clan& clan = *hero.OwnClan;
    const auto* wish = clan.Applicants.Find([&](const Clan::Applicant& one) { return one.Unique == unique; });
    if (!AnswersApplicants(MunpaMemberClass{clan.Find(hero.Unique)->Rank})) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (!wish) return ENUM_ALL_ERROR_MNPAERR_NOT_IN_REQUEST;
    const Clan::Applicant applicant = *wish;
    clan.Forget(applicant.Unique);
    if (!isTaken) {
        SP_Munpa news;
        news.iType = ClanAction::Rejected;
        news._Munpa_Info.munpaUnique = clan.Unique;
        if (Session* there = server.SessionOf(applicant.Unique)) there->Send(news);
        return SUCCESS;
    }
    const auto member = server.accounts.Numbered(applicant.Unique); // none for those that are invented
    if (!member) {
        clan.Note(ClanEvent::Joined, server.Clock(), applicant.Name);
        clan.Members.Add({.Unique = applicant.Unique,
                          .Name = applicant.Name,
                          .Job = applicant.Job,
                          .Gender = applicant.Gender,
                          .LeftAt = server.Clock()});
        return SUCCESS;
    }
    if (member->OwnClan) return ENUM_ALL_ERROR_MNPAERR_TARGET_ALREADY;
    TakeIn(server, hero.OwnClan, *member);
    return SUCCESS;
}

// Whoever hands over his own rank is a plain member then. A new master gets what the old one has of castles.
static int ChangeRank(GameServer& server, Hero& hero, Clan::Member& own, Clan::Member& other, int rank) {
    Clan& clan = *hero.OwnClan;
    if (rank == MasterRank && own.Rank != MasterRank) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    if (rank < 0 || rank > static_cast<int>(MunpaMemberClass::Elder)) return ENUM_ALL_ERROR_FAILED;
    other.Rank = rank;
    if (rank == own.Rank) own.Rank = MemberRank;
    if (rank == MasterRank) {
        const auto next = server.accounts.Numbered(other.Unique);
        PassOnCastles(server, hero, clan, next.get());
        PassOnTrainingCentres(server, hero, clan, next.get());
    }
    clan.Note(ClanEvent::RankChanged, server.Clock(), other.Name, rank);
    return SUCCESS;
}
static void ExpelMember(GameServer& server, Clan& clan, const Clan::Member& expelled) {
    const uint32_t unique = expelled.Unique;
    clan.Note(ClanEvent::Exiled, server.Clock(), expelled.Name);
    if (Session* there = server.SessionOf(unique)) {
        SP_Munpa news;
        news.iType = ClanAction::Expel;
        there->Send(news);
        TellFriend(server, *there->Playing->Self, FriendNews::Expelled, *there->Playing->Self);
    }
    if (const auto member = server.accounts.Numbered(unique))
        LeaveClan(server, *member);
    else
        clan.Members.RemoveAll([&](const Clan::Member& one) { return one.Unique == unique; });
}

// By himself; a clan without members is gone.
static void GoAway(GameServer& server, Hero& hero) {
    hero.OwnClan->Note(ClanEvent::Left, server.Clock(), hero.Name);
    LeaveClan(server, hero);
    hero.Of<Departure>().At = server.Clock();
}
static int ActInClan(GameServer& server, Session& session, const CP_Munpa& request, SP_Munpa& answer) {
    const World& world = server.world;
    Hero& hero = *session.Playing->Self;
    Clan& clan = *hero.OwnClan;
    Clan::Member& own = *clan.Find(hero.Unique);
    Clan::Member* other = clan.Find(request.uUnique);
    const bool isBelowHim = hero.HelpsToLead() && other && other != &own && other->Rank != MasterRank;
    switch (request.iType) {
    case ClanAction::Settings:
        if (!hero.HelpsToLead()) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
        clan.Joining = request.iVar2 != 0 ? ClanJoining::Nobody : request.iVar1;
        return SUCCESS;
    case ClanAction::Attend: return Attend(session, world, clan, own);
    case ClanAction::Donate: return Donate(server, session, request.iVar1, 1);
    case ClanAction::DonateMany: return Donate(server, session, request.iVar1, request.iVar2);
    case ClanAction::Approve: return AnswerApplicant(server, hero, request.uUnique, true);
    case ClanAction::Reject: return AnswerApplicant(server, hero, request.uUnique, false);
    case ClanAction::SetWord: own.Word = request.strMsg; return SUCCESS;
    case ClanAction::ChangeRank:
        if (!isBelowHim) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
        return ChangeRank(server, hero, own, *other, request.iVar1);
    case ClanAction::Expel:
        if (!isBelowHim) return ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
        ExpelMember(server, clan, *other);
        answer.iType = ClanAction::HasExpelled;
        return SUCCESS;
    case ClanAction::Dissolve:
        if (own.Rank != MasterRank) return ENUM_ALL_ERROR_FAILED;
        if (clan.Members.Count() > 1) return ENUM_ALL_ERROR_MUNPA_ERROR_NOT_ALONE;
        GoAway(server, hero);
        return SUCCESS;
    case ClanAction::Leave:
        if (own.Rank == MasterRank) return ENUM_ALL_ERROR_FAILED;
        GoAway(server, hero);
        return SUCCESS;
    default: return ENUM_ALL_ERROR_FAILED;
    }
}

// What he and all others have given.
static void TellGifts(Session& session) {
    const Hero& hero = *session.Playing->Self;
    const Clan::Member& own = *hero.OwnClan->Find(hero.Unique);
    SP_MUNPACONTRIBUTE given;
    given._ui64MunpaContribute = static_cast<uint32_t>(hero.OwnClan->GivenThisWeek());
    given._ui64CharUnique = hero.Unique;
    given._ui64CharContribute = static_cast<uint32_t>(own.Given);
    given._ui64CharWeekContribute = static_cast<uint32_t>(own.GivenThisWeek);
    session.Send(given);
}
static void ClanProcess(GameServer& server, Session& session, const CP_Munpa& request) {
    Hero& hero = *session.Playing->Self;
    SP_Munpa answer;
    answer.iType = request.iType;
    answer.iResult =
        hero.OwnClan ? ActInClan(server, session, request, answer) : ApplyToClan(server, session, request, answer);
    session.Send(answer);
    if (answer.iType == ClanAction::Joined) GreetMember(server, session);
    const bool hasGiven = request.iType == ClanAction::Donate || request.iType == ClanAction::DonateMany;
    if (answer.iResult != SUCCESS || !hasGiven) return;
    TellGifts(session);
    if (request.iType == ClanAction::Donate)
        TellClan(server, session, {}); // for several at once the client asks by itself
}

// --- What leaders do

static void ListApplicants(GameServer&, Session& session, const CP_Munpa_Request_List&) {
    const auto& clan = session.Playing->Self->OwnClan;
    session.Send(clan ? clan->RequestList() : SP_Munpa_Request_List());
}
static void TellLog(GameServer&, Session& session, const CP_Munpa_Log&) {
    const auto& clan = session.Playing->Self->OwnClan;
    session.Send(clan ? clan->Log() : SP_Munpa_Log());
}
static void ChangeClanMark(GameServer&, Session& session, const CP_MUNPA_SYMBOL_CHANGE& request) {
    const Hero& hero = *session.Playing->Self;
    SP_MUNPA_SYMBOL_CHANGE answer;
    if (!hero.LeadsClan()) return session.Send(answer, ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    stMunpaSymbolInfo& mark = hero.OwnClan->Mark;
    mark._wMunpaCustum = "";
    mark._i32SymbolIndex = request._i32SymbolIndex;
    mark._i32borderIndex = request._i32borderIndex;
    mark._i32Color = request._i32Color;
    mark._i32borderColor = request._i32borderColor;
    answer._i32SymbolIndex = mark._i32SymbolIndex;
    answer._i32borderIndex = mark._i32borderIndex;
    answer._i32Color = mark._i32Color;
    answer._i32borderColor = mark._i32borderColor;
    session.Send(answer);
}
static void AllowPicture(GameServer&, Session& session, const CP_MUNPA_CUSTUM_SYMBOL_CHECK&) {
    const Hero& hero = *session.Playing->Self;
    SP_MUNPA_CUSTUM_SYMBOL_CHECK answer;
    if (!hero.LeadsClan()) answer._i32Result = ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
    session.Send(answer);
}
static const Answers<AllowPicture> pictures(Stage::Playing);

static void ChangeClanName(GameServer& server, Session& session, const CP_MUNPA_NAME_CHANGE& request) {
    const Hero& hero = *session.Playing->Self;
    const std::string name = request._wcChangeName;
    SP_MUNPA_NAME_CHANGE answer;
    answer._i32Type = request._i32Type;
    answer._wcChangeName = request._wcChangeName;
    if (request._i32Type == ClanRenaming::Cancel) return session.Send(answer);
    answer._i32Result = !hero.LeadsClan() ? ENUM_ALL_ERROR_MUNPA_ERROR_POWER
                        : hero.OwnClan->Coins < CP_MUNPA_NAME_CHANGE::Price
                            ? ENUM_ALL_ERROR_MUNPA_ERROR_MONEY
                            : ReasonAgainstName(server.accounts.Clans, name);
    if (answer._i32Result == SUCCESS && request._i32Type == ClanRenaming::Confirm) {
        hero.OwnClan->Name = name;
        hero.OwnClan->Pay({.Coins = CP_MUNPA_NAME_CHANGE::Price});
        session.Send(hero.OwnClan->Treasury());
    }
    session.Send(answer);
}
static const Answers<TellClan, ListMembers> requestsWhileLoading(Stage::Loading);
static const Answers<ListClans, IntroduceClan, FoundClan, TellContributions, SetClanText, ClanProcess, ListApplicants,
                     TellLog, ChangeClanMark, ChangeClanName>
    requestsWhilePlaying(Stage::Playing);

} // namespace Server
