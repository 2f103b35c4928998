/*
 * Changes a clan's lasting state and turns that state into the records that clients receive.
 * Members, applicants, money, experience and missions are changed in place on the one Clan, and
 * the methods that build records read them afresh at each call. Today says which day the daily
 * numbers belong to, so ForgetYesterday has to run before anything of a new day is counted.
 * Mission progress goes from Count to MissionList, and from there to a client through
 * TellMissions, which remembers what it sent so that TellChangedMissions can keep quiet when
 * nothing is different.
 */
#include "server/clans/Clan.h"

#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/enums/Badges.h"
#include "protocol/enums/Clans.h"
#include "server/Days.h"
#include "server/GameServer.h"
#include "server/Hero.h"
#include "server/Keeping.h"
#include "server/Player.h"
#include "server/Session.h"
#include "server/Table.h"
#include "server/clans/Membership.h"
#include "server/growth/Callings.h"
#include "server/quests/Missions.h"

#include <cstring>

namespace Server {

// Files the two older bid lists under day numbers reckoned from Today, so Today must already have
// its saved value when this runs. A save that has BidsByDay is left as it is.
void Clan::ReadOlder(const Json& from) {
    if (from.Has("BidsByDay")) return;
    Keeping::Read(from["Bids"], BidsByDay[Today]);
    Keeping::Read(from[from.Has("BidsBefore") ? "BidsBefore" : "Won"], BidsByDay[Today - 1]);
}
// A day without bids gives a shared empty map, so callers can read the result without a check, and
// asking doesn't add an entry for that day.
const Clan::LotBids& Clan::BidsOn(uint32_t day) const {
    static const LotBids none;
    const auto bids = BidsByDay.find(day);
    return bids == BidsByDay.end() ? none : bids->second;
}
Clan::Member* Clan::Find(uint32_t hero) {
    return Members.Find([&](const Member& member) { return member.Unique == hero; });
}
// If nobody has the master's rank, the first in the list stands in. The list must therefore have
// somebody in it.
const Clan::Member& Clan::Master() const {
    for (const Member& member : Members)
        if (member.Rank == MasterRank) return member;
    return Members.First();
}
// Doesn't look whether the hero is a member already: a second call would add a second row for him,
// so callers have to know that he is new.
void Clan::Take(const Hero& hero, int rank) {
    Members.Add({.Unique = hero.Unique,
                 .Name = hero.Name,
                 .Job = hero.Job,
                 .Gender = hero.Gender,
                 .Rank = rank,
                 .Map = hero.Map});
    // Otherwise he would stay among the applicants of a clan that he already belongs to.
    Forget(hero.Unique);
}
bool Clan::HasApplied(uint32_t hero) const {
    return std::ranges::any_of(Applicants, [&](const Applicant& one) { return one.Unique == hero; });
}
bool Clan::Forget(uint32_t hero) {
    return Applicants.RemoveAll([&](const Applicant& one) { return one.Unique == hero; }) != 0;
}
void Clan::Note(const GameServer& server, ClanEvent event, const std::string& name, int value) {
    MunpaLog entry;
    entry.type = static_cast<int>(event);
    entry.time = server.Clock();
    entry.name = name;
    entry.var = value;
    History.Insert(0, entry);
    constexpr int MostShown = 100;
    // New entries go to the front, so the one at this index is the oldest. One removal is enough,
    // as each call adds just one.
    if (History.Count() > MostShown) History.RemoveAt(MostShown);
}
// Can rise several levels at once. If level 1 ends at 100 and level 2 at 300, a clan of level 1
// with 350 passes the row of level 2 because 350 >= 100, then that of level 3 because 350 >= 300.
// This needs the rows in rising order of level. After the last row there is nothing left to reach,
// so the level stays while Exp goes on growing.
void Clan::GiveExp(const GameServer& server, int exp) {
    Exp += exp;
    const int before = Level;
    int completed = 0; // the experience at which the level before ends
    for (const Table::Row& level : server.world.ClientTable("MunpaLevelInfo").Rows()) {
        if (level.Int("level") == Level + 1 && Exp >= completed) ++Level;
        completed = level.Int("experience that completes it");
    }
    if (Level != before) Note(server, ClanEvent::Risen, "", Level);
}
int Clan::CameToday() const {
    return static_cast<int>(std::ranges::count_if(Members, &Member::HasAttended));
}
// Today must keep the old day until the end, because the new week and the day that was missed are
// both found by comparing with it.
void Clan::ForgetYesterday(uint32_t today) {
    if (today == Today) return;
    const bool isNewWeek = Days::WeekOf(today) != Days::WeekOf(Today), isNextDay = today == Today + 1;
    // Has to come before the loop, which clears the flags that CameToday counts. They belong to
    // the day in Today: if that is 100 and the new day is 102, nobody came on day 101, so the
    // result is 0.
    CameYesterday = isNextDay ? CameToday() : 0;
    for (Member& member : Members) {
        member.HasAttended = false;
        member.Donations = 0;
        if (isNewWeek) member.GivenThisWeek = 0;
    }
    if (isNewWeek) Raids.PointsBefore = std::exchange(Raids.Points, {});
    // Keeps yesterday's bids. On day 100, bids of day 98 go, since 99 < 100, and those of day 99
    // stay.
    std::erase_if(BidsByDay, [today](const auto& bids) { return bids.first + 1 < today; });
    Done = {};
    // A raid whose end lies after the start of this day stays called, so it can last beyond the
    // change of day.
    std::erase_if(Raids.Called, [&](const auto& raid) { return raid.second <= Days::StartForClans(today); });
    Raids.Dungeons.clear();
    Today = today;
}
// Both kinds of money are checked before either is taken, so a clan that lacks one of them loses
// nothing. Negative prices are refused because they would add money.
bool Clan::Pay(const Funds& price) {
    if (price.Coins < 0 || price.Coins > Coins || price.Rubies < 0 || price.Rubies > Rubies) return false;
    Give({-price.Coins, -price.Rubies});
    return true;
}
// Amounts may be negative, as Pay uses them, and nothing is checked here. Whoever takes money has
// to go through Pay.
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
// One deed can move several missions. With a goal of 10 and 8 counted, 5 more give 10, not 13, and
// the mission is done. From then on it is skipped, so members who come later aren't added to By
// and PaysTo refuses them.
bool Clan::Count(const World& world, GoalType deed, int target, int amount, const List<uint32_t>& by) {
    bool hasMoved = false;
    for (Mission& mission : Missions) {
        const QuestGoal& goal = world.Quests.at(mission.Quest).Goals[0];
        if (mission.Reached != Mission::Step::Accepted || goal.Type != deed || goal.Targets[0] != target) continue;
        mission.Count = std::min(mission.Count + amount, goal.Amount);
        mission.By.insert(by.begin(), by.end());
        if (mission.Count == goal.Amount) mission.Reached = Mission::Step::Done;
        hasMoved = true;
    }
    return hasMoved;
}

// The list that this hero's client was last sent, for TellChangedMissions to compare with.
struct KnownClanMissions {
    static constexpr Lasts Kept = Lasts::UntilSignIn; // a new client knows none
    SP_MUNPA_MISSION_LIST List;
};
void Clan::TellMissions(Session& session) const {
    Hero& hero = *session.Playing->Self;
    SP_MUNPA_MISSION_LIST& known = hero.Of<KnownClanMissions>().List;
    known = MissionList(hero.Unique);
    session.Send(known);
    if (std::ranges::any_of(Missions, [&](const Mission& one) { return one.PaysTo(hero.Unique); }))
        TellBadge(session, BadgeNews::ClanMission);
}
void Clan::TellChangedMissions(Session& session) const {
    Hero& hero = *session.Playing->Self;
    const SP_MUNPA_MISSION_LIST now = MissionList(hero.Unique);
    // Compares the records byte by byte, which works only while they hold plain values and no
    // pointers or strings. As the list is made for this hero, a reward that he alone has gained or
    // lost counts as a change too.
    if (std::memcmp(&hero.Of<KnownClanMissions>().List, &now, sizeof now) != 0) TellMissions(session);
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

MunpaList Clan::Entry() const {
    MunpaList entry;
    entry.uMUnique = Unique;
    entry.name = Name;
    entry.masterName = Master().Name;
    entry.markIDX = Mark;
    entry.exp = Exp;
    // Several small numbers share one integer here, so each must keep to its own bits when they
    // are joined.
    entry.uMunpaInfo = entry.Level.Of(Level) | entry.Members.Of(Members.Count()) | entry.Joining.Of(Joining);
    return entry;
}

// For a hero who isn't a member, the rank, the attendance and the gifts left stay 0.
SP_Munpa_Info Clan::Information(uint32_t hero, int place) const {
    SP_Munpa_Info answer;
    int rank = 0, giftsLeft = 0;
    bool hasAttended = false;
    for (const Member& member : Members) {
        if (member.Unique != hero) continue;
        rank = member.Rank;
        hasAttended = member.HasAttended;
        giftsLeft = Limits::ClanGifts - member.Donations;
    }
    answer.uMyMunpaUnique = Unique;
    answer.strName = Name;
    answer.strMasterName = Master().Name;
    answer.strNotice = Notice;
    answer.strIntro = Intro;
    answer.iExp = Exp;
    answer.uMunpaInfo1 = answer.Place.Of(place) | answer.Members.Of(Members.Count()) |
                         answer.CameYesterday.Of(CameYesterday) | answer.CameToday.Of(CameToday());
    answer.uMunpaInfo2 = answer.Level.Of(Level) | answer.OwnRank.Of(rank) | answer.HasAttended.Of(hasAttended) |
                         answer.ByApplication.Of(Joining == ClanJoining::ByApplication) |
                         answer.TakesNobody.Of(Joining == ClanJoining::Nobody) | answer.GiftsLeft.Of(giftsLeft);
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
                         record.Gender.Of(Gender); // the list of members adds the body
    record.uLastLogOutTimeStamp = LeftAt;
    record.uContribution = static_cast<uint32_t>(Given);
    record.uWeeklyContribution = static_cast<uint32_t>(GivenThisWeek);
    record.msg = Word;
    // Somebody who has left the game is on no map, so the place where he was isn't told.
    record._int32_MapIndex = LeftAt == 0 ? Map : 0;
    return record;
}

SP_MUNPA_MISSION_LIST Clan::MissionList(uint32_t hero) const {
    SP_MUNPA_MISSION_LIST answer;
    answer._i32ResetCount = Limits::ClanMissions - Done.Renewals;
    answer._i32ClearCount = Limits::ClanMissions - Done.Missions;
    // Missions beyond the slots of the record aren't sent, and slots beyond the missions keep
    // their defaults.
    for (int i = 0; i < std::min(Missions.Count(), answer._MunpaMissionList.Count()); ++i) {
        const Mission& mission = Missions[i];
        MunpaMissionInfo& slot = answer._MunpaMissionList[i];
        slot._i32Index = mission.Quest;
        slot._i32Value[0] = mission.Count;
        slot._bClear = mission.IsDone();
        // Differs between members. If a mission is done and By holds only hero 7, he gets false
        // here and still sees it as accepted, while hero 8 gets true and no longer follows it.
        // Once it is paid, both get true.
        slot._bReward = mission.IsDone() && !mission.PaysTo(hero); // there is nothing left for him
        // clients follow accepted missions on the main screen, but not paid ones
        slot._bAccept = mission.Reached != Mission::Step::Offered && !slot._bReward;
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
    record.pcindex = BodyOfJob(Job, Gender);
    return record;
}
SP_Munpa_Log Clan::Log() const {
    SP_Munpa_Log answer;
    answer.FillStart(answer.MunpaLog, History);
    answer.FillStart(answer.killLog, Fights);
    return answer;
}
// Techniques come first and bought buffs take the places after them. Those that have ended are
// listed too, but marked as not active.
SP_Munpa_Buff_Appear Clan::BuffList(uint32_t now) const {
    SP_Munpa_Buff_Appear answer;
    int place = 0;
    const auto add = [&](const Buff& buff) {
        // When the record is full, the rest is left out, which hits bought buffs before
        // techniques.
        if (!answer.BangPaBuffInfo.Has(place)) return;
        MunpaBuffInfo& slot = answer.BangPaBuffInfo[place];
        slot.iIndex = buff.Index;
        slot.i32BuffLevel = buff.Level;
        slot.ui32_BuffTime = buff.EndsAt;
        // The place moves on only here, so that the slot and its active mark have the same index.
        answer.iBuffActive[place++] = buff.Works(now);
    };
    std::ranges::for_each(Techniques, add);
    std::ranges::for_each(Buffs, add);
    return answer;
}

} // namespace Server
