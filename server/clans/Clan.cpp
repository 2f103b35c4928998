#include "server/clans/Clan.h"

#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/World.h"
#include "server/Days.h"
#include "server/Hero.h"
#include "server/Invented.h"
#include "server/Player.h"
#include "server/Session.h"
#include "server/Table.h"
#include "server/growth/ThirdStep.h"
#include "server/quests/Missions.h"

#include <ranges>

namespace Server {

namespace {
constexpr int Master = static_cast<int>(MunpaMemberClass::Master);
constexpr int Man = static_cast<int>(GENDER_TYPE::MALE), Woman = static_cast<int>(GENDER_TYPE::FEMALE);
namespace ClassOf {
constexpr int Swordsman = static_cast<int>(PCJob::SwordsMan), Archer = static_cast<int>(PCJob::Archer),
              Magician = static_cast<int>(PCJob::Magician), Monk = static_cast<int>(PCJob::Monk),
              Doctor = static_cast<int>(PCJob::Doctor), Fighter = static_cast<int>(PCJob::Fighter),
              Gunner = static_cast<int>(PCJob::Gunner);
} // namespace ClassOf

stMunpaSymbolInfo MarkOf(int symbol, int border, int color, int borderColor) {
    stMunpaSymbolInfo mark;
    mark._i32SymbolIndex = symbol;
    mark._i32borderIndex = border;
    mark._i32Color = color;
    mark._i32borderColor = borderColor;
    return mark;
}

// Whom nobody plays, and who want to join clans of players, one after the other.
struct Guests {
    static constexpr uint32_t First = 900'000'101;
    Clan::Applicant Galaxy{First, "은하수", ClassOf::Archer, Woman, 34, "꾸준히 하겠습니다"},
        DarkCloud{First + 1, "먹구름", ClassOf::Monk, Man, 61, "토벌 좋아합니다"},
        Plum{First + 10, "매화", ClassOf::Magician, Woman, 45, "매일 출석할게요"},
        PineWind{First + 11, "솔바람", ClassOf::Doctor, Man, 52, "함께 싸우겠습니다"},
        Kite{First + 2, "솔개", ClassOf::Gunner, Man, 12, ""};
};
} // namespace

stMunpaSymbolInfo MarkOfInvented(std::string_view clan) {
    static const std::pair<std::string_view, stMunpaSymbolInfo> known[]{{Invented::Dragons, MarkOf(2, 1, 3, 2)},
                                                                        {Invented::Tigers, MarkOf(7, 2, 6, 3)},
                                                                        {Invented::Tortoises, MarkOf(3, 3, 8, 7)},
                                                                        {Invented::Birds, MarkOf(4, 4, 1, 2)}};
    for (const auto& [name, mark] : known)
        if (name == clan) return mark;
    return clan.empty() ? stMunpaSymbolInfo() : MarkOf(8, 5, 8, 2);
}

Clan::Member* Clan::Find(uint32_t hero) {
    return Members.Find([&](const Member& member) { return member.Unique == hero; });
}
Clan::Buff* Clan::FindBuff(int index) {
    return Buffs.Find([index](const Buff& buff) { return buff.Index == index; });
}
const Clan::Member& Clan::Master() const {
    for (const Member& member : Members)
        if (member.Rank == Server::Master) return member;
    return Members.First();
}
void Clan::Take(const Hero& hero, int rank) {
    Members.Add({.Unique = hero.Unique,
                 .Name = hero.Name,
                 .Job = hero.Job,
                 .Gender = hero.Gender,
                 .Rank = rank,
                 .Map = hero.Map});
    Forget(hero.Unique);
}
bool Clan::Wants(uint32_t hero) const {
    return std::ranges::any_of(Applicants, [&](const Applicant& one) { return one.Unique == hero; });
}
bool Clan::Forget(uint32_t hero) {
    return Applicants.RemoveAll([&](const Applicant& one) { return one.Unique == hero; }) != 0;
}
void Clan::Note(ClanEvent event, uint32_t now, const std::string& name, int value) {
    MunpaLog entry;
    entry.type = static_cast<int>(event);
    entry.time = now;
    entry.name = name;
    entry.var = value;
    History.Insert(0, entry);
    constexpr int MostShown = 100;
    if (History.Count() > MostShown) History.RemoveAt(MostShown);
}
void Clan::FillForTrying(uint32_t now) {
    using Days::Day;
    const Guests guests;
    Level = 8;
    Exp = 70'000;
    Rubies = 24'000;
    Coins = 60'000'000;
    Applicants = {guests.Galaxy, guests.DarkCloud, guests.Kite};
    Members.First().Given = 1'000; // enough for all raids
    Members.Add({.Unique = guests.Plum.Unique,
                 .Name = guests.Plum.Name,
                 .Job = guests.Plum.Job,
                 .Gender = guests.Plum.Gender,
                 .Given = 820,
                 .GivenThisWeek = 60,
                 .Map = Members.First().Map});
    Members.Add({.Unique = guests.PineWind.Unique,
                 .Name = guests.PineWind.Name,
                 .Job = guests.PineWind.Job,
                 .Given = 310,
                 .LeftAt = now - Day});
    Note(ClanEvent::Joined, now, "매화");
    Note(ClanEvent::Joined, now, "솔바람");
    Note(ClanEvent::CoinsGiven, now, "매화", 50'000);
    struct Duel {
        const Applicant& Member;
        const char* Enemy;
        int EnemyJob;
        const char* EnemyClan;
        bool IsLost;
    };
    const Duel duels[]{{guests.PineWind, "적송", ClassOf::Monk, Invented::Tigers, false},
                       {guests.Plum, "적송", ClassOf::Monk, Invented::Tigers, true},
                       {guests.PineWind, "떠돌이", ClassOf::Magician, "", false},
                       {guests.Plum, "적송", ClassOf::Monk, Invented::Tigers, true}};
    for (const Duel& duel : duels) {
        stMunpaKillList fight;
        fight.strMemberName = duel.Member.Name;
        fight.i32MemberJob = duel.Member.Job;
        fight.strEnemyName = duel.Enemy;
        fight.i32EnemyJob = duel.EnemyJob;
        fight.strEnemyMunpaName = duel.EnemyClan;
        fight.i32EnemyMunpaSYMBOL = MarkOfInvented(Invented::Tigers);
        fight.i32Type = duel.IsLost ? fight.HasDied : fight.HasWon;
        fight.ui32TimeStamp = now;
        Fights.Add(fight);
    }
}
void Clan::WelcomeGuest() {
    const Guests guests;
    constexpr uint32_t LastInvented = 3; // of the clans
    if (Unique <= LastInvented) return;
    for (const Applicant* guest : {&guests.Galaxy, &guests.DarkCloud, &guests.Plum, &guests.PineWind, &guests.Kite})
        if (!Find(guest->Unique) && !Wants(guest->Unique)) return Applicants.Add(*guest);
}
void Clan::GiveExp(const World& world, int exp, uint32_t now) {
    Exp += exp;
    const int before = Level;
    int completed = 0; // what completes the level before
    for (const Table::Row& level : world.ClientTable("MunpaLevelInfo").Rows()) {
        if (level.Int("level") == Level + 1 && Exp >= completed) ++Level;
        completed = level.Int("experience that completes it");
    }
    if (Level != before) Note(ClanEvent::Risen, now, "", Level);
}
int Clan::AttendanceOfYesterday() const {
    const bool isNew = std::ranges::any_of(History, [&](const MunpaLog& entry) {
        return entry.type == static_cast<int>(ClanEvent::Founded) && Days::OfClans(entry.time) == Today;
    });
    return isNew ? 0 : Members.Count() / 2;
}
void Clan::ForgetYesterday(uint32_t today) {
    if (today == Today) return;
    for (Member& member : Members) {
        member.HasAttended = false;
        member.Donations = 0;
        if (Days::WeekOf(today) != Days::WeekOf(Today)) member.GivenThisWeek = 0;
    }
    if (Days::WeekOf(today) != Days::WeekOf(Today)) Raids.PointsBefore = std::exchange(Raids.Points, {});
    Won = std::exchange(Bids, {});
    if (today != Today + 1) Won.clear(); // those auctions are long over
    Done = {};
    std::erase_if(Raids.Called, [&](const auto& raid) { return raid.second <= Days::StartForClans(today); });
    Raids.Dungeons.clear();
    if (!Invented::AreRich) WelcomeGuest();
    Today = today;
}
bool Clan::Pay(const Funds& price) {
    if (price.Coins < 0 || price.Coins > Coins || price.Rubies < 0 || price.Rubies > Rubies) return false;
    Give({-price.Coins, -price.Rubies});
    return true;
}
void Clan::Give(const Funds& amount) {
    Coins += amount.Coins;
    Rubies += static_cast<int>(amount.Rubies);
}
SP_Munpa_Storage Clan::Treasury() const {
    SP_Munpa_Storage left;
    left.uMunpaDia = static_cast<uint32_t>(Rubies);
    left.uMunpaCoin = Coins;
    return left;
}
bool Clan::Count(const World& world, Deed deed, int target, int amount, uint32_t by) {
    bool hasMoved = false;
    for (Mission& mission : Missions) {
        const QuestGoal& goal = world.Quests.at(mission.Quest).Goals[0];
        if (!mission.IsTaken || mission.IsDone || goal.Type != deed || goal.Targets[0] != target) continue;
        mission.Count = std::min(mission.Count + amount, goal.Amount);
        mission.By.insert(by);
        mission.IsDone = mission.Count == goal.Amount;
        hasMoved = true;
    }
    return hasMoved;
}

void Clan::TellMissions(Session& session) const {
    const uint32_t hero = session.Playing->Self->Unique;
    session.Send(MissionList(hero));
    if (std::ranges::any_of(Missions, [&](const Mission& one) { return one.IsDoneFor(hero); }))
        TellBadge(session, BadgeNews::ClanMission);
}

int Clan::GivenThisWeek() const {
    int sum = 0;
    for (const Member& member : Members) sum += member.GivenThisWeek;
    return sum;
}

Munpa_Info Clan::RecordFor(uint32_t hero) const {
    Munpa_Info record;
    record.munpaUnique = Unique;
    record.munpaName = Name;
    record._stMunpaSYMBOLInfo = Mark;
    for (const Member& member : Members)
        if (member.Unique == hero) record.iclass = member.Rank;
    return record;
}

MunpaList Clan::Entry(int joining) const {
    MunpaList entry;
    entry.uMUnique = Unique;
    entry.name = Name;
    entry.masterName = Master().Name;
    entry.markIDX = Mark;
    entry.exp = Exp;
    entry.uMunpaInfo = entry.Level.Of(Level) | entry.Members.Of(Members.Count()) | entry.Joining.Of(joining);
    return entry;
}

SP_Munpa_Info Clan::Information(uint32_t hero, int place) const {
    SP_Munpa_Info answer;
    int there = 0, rank = 0, donations = 0;
    bool isThere = false;
    for (const Member& member : Members) {
        there += member.HasAttended;
        if (member.Unique != hero) continue;
        rank = member.Rank;
        isThere = member.HasAttended;
        donations = Limits::ClanGifts - member.Donations;
    }
    answer.uMyMunpaUnique = Unique;
    answer.strName = Name;
    answer.strMasterName = Master().Name;
    answer.strNotice = Notice;
    answer.strIntro = Intro;
    answer.iExp = Exp;
    answer.uMunpaInfo1 = answer.Place.Of(place) | answer.Members.Of(Members.Count()) |
                         answer.CameYesterday.Of(AttendanceOfYesterday()) | answer.CameToday.Of(there);
    answer.uMunpaInfo2 = answer.Level.Of(Level) | answer.OwnRank.Of(rank) | answer.HasAttended.Of(isThere) |
                         answer.ByApplication.Of(Joining == ClanJoining::ByApplication) |
                         answer.TakesNobody.Of(Joining == ClanJoining::Nobody) | answer.GiftsLeft.Of(donations);
    answer.uMunpaDia = static_cast<uint32_t>(Rubies);
    answer.uMunpaCoin = Coins;
    answer.iDisposition = Camp;
    answer.iMunpaMark = Mark;
    return answer;
}

MunpaMemberList Clan::Member::Record() const {
    MunpaMemberList record;
    record.uCUnique = Unique;
    record.name = Name;
    record.uMemberInfo = record.Rank.Of(Rank) | record.Job.Of(Job) | record.HasAttended.Of(HasAttended) |
                         record.Gender.Of(Gender); // the body follows with the list
    record.uLastLogOutTimeStamp = LeftAt;
    record.uContribution = static_cast<uint32_t>(Given);
    record.uWeeklyContribution = static_cast<uint32_t>(GivenThisWeek);
    record.msg = Word;
    record._int32_MapIndex = LeftAt == 0 ? Map : 0;
    return record;
}
SP_Munpa_Member_List Clan::MemberList() const {
    SP_Munpa_Member_List answer;
    answer.FillStart(answer.MunpaMemberList, Members | std::views::transform(&Member::Record));
    return answer;
}

SP_MUNPA_MISSION_LIST Clan::MissionList(uint32_t hero) const {
    SP_MUNPA_MISSION_LIST answer;
    answer._i32ResetCount = Limits::ClanMissions - Done.Renewals;
    answer._i32ClearCount = Limits::ClanMissions - Done.Missions;
    for (int i = 0; i < std::min(Missions.Count(), answer._MunpaMissionList.Count()); ++i) {
        const Mission& mission = Missions[i];
        MunpaMissionInfo& slot = answer._MunpaMissionList[i];
        slot._i32Index = mission.Quest;
        slot._i32Value[0] = mission.Count;
        slot._bClear = mission.IsDone;
        slot._bReward = mission.IsDone && !mission.IsDoneFor(hero);
        slot._bAccept = mission.IsTaken && !slot._bReward; // the tracker lists what is accepted
    }
    return answer;
}

MunpaRequestList Clan::Applicant::Record() const {
    MunpaRequestList record;
    record.uCUnique = Unique;
    record.job = Job;
    record.sex = Gender;
    record.lv = Level;
    record.name = Name;
    record.msg = Word;
    record.pcindex = BodyOfClass(Job, Gender);
    return record;
}
SP_Munpa_Request_List Clan::RequestList() const {
    SP_Munpa_Request_List answer;
    answer.FillStart(answer.MunpaRequestList, Applicants | std::views::transform(&Applicant::Record));
    return answer;
}
SP_Munpa_Log Clan::Log() const {
    SP_Munpa_Log answer;
    answer.FillStart(answer.MunpaLog, History);
    answer.FillStart(answer.killLog, Fights);
    return answer;
}
SP_Munpa_Buff_Appear Clan::BuffList(uint32_t now) const {
    SP_Munpa_Buff_Appear answer;
    for (int i = 0; i < std::min(Buffs.Count(), answer.BangPaBuffInfo.Count()); ++i) {
        MunpaBuffInfo& slot = answer.BangPaBuffInfo[i];
        slot.iIndex = Buffs[i].Index;
        slot.i32BuffLevel = Buffs[i].Level;
        slot.ui32_BuffTime = Buffs[i].EndsAt;
        answer.iBuffActive[i] = Buffs[i].Works(now);
    }
    return answer;
}

List<std::shared_ptr<Clan>> Clan::First(uint32_t now) {
    using Days::Hour, Days::Day;
    constexpr int ViceMaster = static_cast<int>(MunpaMemberClass::ViceMaster);
    constexpr int Elder = static_cast<int>(MunpaMemberClass::Elder);
    constexpr int Village = 101;
    // The characters of players count from 1.
    constexpr uint32_t Others = 900'000'000;
    const auto make = [now](Clan clan) {
        clan.Today = Days::OfClans(now);
        return std::make_shared<Clan>(std::move(clan));
    };
    return {
        make({.Unique = 1,
              .Name = Invented::Dragons,
              .Intro = "동쪽 마을을 지키는 이들이 모였습니다. 누구나 환영합니다.",
              .Notice = "매일 출석하고, 임무는 함께 합시다.\n토벌은 저녁 아홉 시에 시작합니다.",
              .Mark = MarkOfInvented(Invented::Dragons),
              .Level = 3,
              .Exp = 5200,
              .Rubies = 1250,
              .Coins = 384000,
              .Members = {{.Unique = Others + 1,
                           .Name = "백운",
                           .Job = ClassOf::Gunner,
                           .Rank = Server::Master,
                           .Given = 5200,
                           .GivenThisWeek = 140,
                           .Map = Village,
                           .HasAttended = true},
                          {.Unique = Others + 2,
                           .Name = "청풍",
                           .Job = ClassOf::Swordsman,
                           .Gender = Woman,
                           .Rank = ViceMaster,
                           .Given = 3100,
                           .GivenThisWeek = 90,
                           .Map = Village,
                           .HasAttended = true},
                          {.Unique = Others + 3,
                           .Name = "철산",
                           .Job = ClassOf::Monk,
                           .Rank = Elder,
                           .Given = 900,
                           .LeftAt = now - 5 * Hour,
                           .HasAttended = true},
                          {.Unique = Others + 4,
                           .Name = "달래",
                           .Job = ClassOf::Doctor,
                           .Gender = Woman,
                           .Given = 120,
                           .GivenThisWeek = 40,
                           .LeftAt = now - 3 * Day}}}),
        make({.Unique = 2,
              .Name = Invented::Tigers,
              .Intro = "신청해 주시면 답을 드립니다.",
              .Mark = MarkOfInvented(Invented::Tigers),
              .Joining = ClanJoining::ByApplication,
              .Level = 2,
              .Exp = 2100,
              .Members = {{.Unique = Others + 11,
                           .Name = "설화",
                           .Job = ClassOf::Magician,
                           .Gender = Woman,
                           .Rank = Server::Master,
                           .Given = 700,
                           .GivenThisWeek = 10,
                           .LeftAt = now - Hour},
                          {.Unique = Others + 12,
                           .Name = "적송",
                           .Job = ClassOf::Monk,
                           .Rank = ViceMaster,
                           .Given = 540,
                           .GivenThisWeek = 10,
                           .LeftAt = now - 2 * Hour},
                          {.Unique = Others + 13,
                           .Name = "새벽별",
                           .Job = ClassOf::Doctor,
                           .Gender = Woman,
                           .Given = 210,
                           .LeftAt = now - Day},
                          {.Unique = Others + 14,
                           .Name = "무진",
                           .Job = ClassOf::Fighter,
                           .Given = 150,
                           .LeftAt = now - 2 * Day}}}),
        make({.Unique = 3,
              .Name = Invented::Tortoises,
              .Intro = "지금은 사람을 받지 않습니다.",
              .Mark = MarkOfInvented(Invented::Tortoises),
              .Joining = ClanJoining::Nobody,
              .Exp = 400,
              .Members = {{.Unique = Others + 21,
                           .Name = "무영",
                           .Job = ClassOf::Swordsman,
                           .Rank = Server::Master,
                           .Given = 300,
                           .LeftAt = now - 2 * Day},
                          {.Unique = Others + 22,
                           .Name = "월향",
                           .Job = ClassOf::Archer,
                           .Gender = Woman,
                           .Given = 60,
                           .LeftAt = now - 3 * Day},
                          {.Unique = Others + 23,
                           .Name = "백호랑이",
                           .Job = ClassOf::Magician,
                           .Given = 30,
                           .LeftAt = now - 3 * Day},
                          {.Unique = Others + 24,
                           .Name = "가람",
                           .Job = ClassOf::Monk,
                           .Given = 10,
                           .LeftAt = now - 3 * Day}}}),
    };
}

} // namespace Server
