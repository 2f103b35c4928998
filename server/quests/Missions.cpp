#include "server/quests/Missions.h"

#include "protocol/LevelPay.h"
#include "protocol/Shops.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/quests/Quests.h"

#include <chrono>

namespace Server {

namespace {
struct MissionTable {
    explicit MissionTable(const World& world) {
        for (const Table::Row& row : world.ClientTable("MissionInfo").Rows()) {
            MissionKind mission;
            mission.Index = row.Int("index");
            mission.Type = row.Int("type");
            mission.Group = row.Int("group");
            mission.Level = row.Int("level");
            mission.Goal = static_cast<enum_Achievement_Goal>(row.Int("goal"));
            mission.Amount = row.Int("amount");
            mission.Gold = row.Int("gold");
            mission.Silver = row.Int("silver");
            mission.Coins = row.Int("coin");
            mission.Reward = world.RewardIn(row, row.Place("item"));
            All[mission.Index] = mission;
        }
    }
    std::map<int, MissionKind> All;
};
} // namespace
const std::map<int, MissionKind>& MissionsOf(const World& world) {
    return world.Of<MissionTable>().All;
}

int MissionKind::CoinsFor(const Hero& hero) const {
    return static_cast<int>(CoinsOfMission(enum_Achievement_Type{Type}, Coins, hero.Level));
}

void TellMissions(const Hero& hero, const World& world, SP_MyQuestInfo& to) {
    std::array<int, 4> places{};
    for (const auto& [index, held] : hero.Missions) {
        const int type = MissionsOf(world).at(index).Type;
        int& place = places.at(static_cast<size_t>(type));
        QuestInfo record;
        record.iQIDX = index;
        record.iCur = held.Count;
        record.bReward = held.IsPaid;
        switch (static_cast<enum_Achievement_Type>(type)) {
        case enum_Achievement_Type::Day: to.quest_Mission_Day[place++] = record; break;
        case enum_Achievement_Type::Week: to.quest_Mission_Week[place++] = record; break;
        case enum_Achievement_Type::Month: to.quest_Mission_Monthly[place++] = record; break;
        case enum_Achievement_Type::Character: to.quest_Achieve[place++] = record; break;
        }
    }
}

bool CanClaim(const Hero& hero, const MissionKind& mission) {
    auto held = hero.Missions.find(mission.Index);
    return held != hero.Missions.end() && !held->second.IsPaid && held->second.Count >= mission.Amount;
}

List<CountsToo::Function>& CountsToo::All() {
    static List<Function> all;
    return all;
}

// --- Days

// The client resets weekly missions together with the monthly ones. So a month begins with its first Monday.
static auto MonthOf(uint32_t day) {
    const std::chrono::days monday(static_cast<int>(Days::FirstOfWeek(Days::WeekOf(day))));
    const std::chrono::year_month_day date{std::chrono::sys_days(monday)};
    return date.year() / date.month();
}

using Ended = SP_Quest_Init;
// The longest period that has ended between the two days. All shorter ones have ended, too.
static int LongestOver(uint32_t last, uint32_t today) {
    if (MonthOf(last) != MonthOf(today)) return Ended::Month;
    return Days::WeekOf(last) != Days::WeekOf(today) ? Ended::Week : Ended::Day;
}

int BeginMissions(Hero& hero, const World& world, uint32_t now) {
    const uint32_t today = Days::OfPlayers(now), last = hero.MissionDay;
    if (last == today) return 0;
    hero.MissionDay = today;
    const int over = LongestOver(last, today);
    const int longestType = over - Ended::Day; // mission types are 0 for the day, 1 for the week, 2 for the month
    const auto isOver = [&](int index) { return MissionsOf(world).at(index).Type <= longestType; };
    for (const auto& [index, held] : hero.Missions)
        if (isOver(index) && CanClaim(hero, MissionsOf(world).at(index)))
            hero.Of<UnclaimedMissions>().Missions.Add(index);
    std::erase_if(hero.Missions, [&](const auto& held) { return isOver(held.first); });
    std::erase_if(hero.DoneMissions, isOver);
    for (const auto& [index, mission] : MissionsOf(world))
        if (mission.Level == 1 && !hero.Missions.contains(index) && !hero.DoneMissions.contains(index))
            hero.Missions[index] = {};
    return over;
}
// Lists the rewards that come by themselves. The client must show them before it resets the missions.
static void TellUnclaimed(Player& player) {
    const List<int>& missions = player.Self->Of<UnclaimedMissions>().Missions;
    SP_ACHIEVE_REWARD news;
    const int most = news.iIdx.Count();
    for (int first = 0; first < missions.Count(); first += most) {
        news = {};
        for (int i = 0; i < most && missions.Has(first + i); ++i) {
            news.iIdx[i] = missions[first + i];
            news.iNextIdx[i] = missions[first + i]; // naming the mission itself means that no other one follows it
        }
        news.bNext = missions.Has(first + most);
        player.Link.Send(news);
    }
}
void CountDay(Player& player, const World& world) {
    if (player.IsBossFight()) return; // the window with yesterday's rewards would open in the middle of the fight
    SP_Quest_Init news;
    news.m_byInterval = static_cast<uint8_t>(BeginMissions(*player.Self, world, player.Clock()));
    if (news.m_byInterval != 0) {
        TellUnclaimed(player);
        player.Link.Send(news);
    }
    const uint32_t today = Days::OfPlayers(player.Clock());
    if (player.Self->CountedDay == today) return;
    player.Self->CountedDay = today; // set before CountMission, which calls this function again
    CountMission(player, world, enum_Achievement_Goal::Login_Count);
}

// --- Counting

void CountMission(Player& player, const World& world, enum_Achievement_Goal goal, int amount) {
    using enum enum_Achievement_Goal;
    CountDay(player, world);
    Hero& hero = *player.Self;
    for (const CountsToo::Function count : CountsToo::All()) count(player, world, goal, amount);
    for (auto& [index, held] : hero.Missions) {
        const MissionKind& mission = MissionsOf(world).at(index);
        if (mission.Goal != goal || held.Count >= mission.Amount) continue;
        held.Count = std::min(goal == Reach_Level ? amount : held.Count + amount, mission.Amount);
        const bool isDone = held.Count >= mission.Amount;
        SP_Quest_Process news;
        news.iQIDX = index;
        news.iType = static_cast<int>(isDone ? QUEST_MSG_TYPE::Miision_Clear : QUEST_MSG_TYPE::Mission_ValueChange);
        news.iVar = held.Count;
        player.Link.Send(news);
        if (!isDone || mission.Type == static_cast<int>(enum_Achievement_Type::Character)) continue;
        constexpr enum_Achievement_Goal allOfOne[] = {Day_MissionClear, Week_MissionClear, Month_MissionClear};
        if (goal != allOfOne[mission.Type]) CountMission(player, world, allOfOne[mission.Type]);
    }
}

static const EachRise levelsForMissions([](GameServer& server, Player& player) {
    CountMission(player, server.world, enum_Achievement_Goal::Reach_Level, player.Self->Level);
});

void PayMission(Player& player, const World& world, const MissionKind& mission) {
    HandReward(player, world, mission.Reward);
    if (const int coins = mission.CoinsFor(*player.Self); coins > 0) GiveMoney(player, coins);
    if (mission.Silver > 0) GiveSilver(player, mission.Silver);
    if (mission.Gold > 0) GiveRubies(player, mission.Gold);
}
int Claim(Player& player, const World& world, const MissionKind& mission) {
    Hero& hero = *player.Self;
    const int count = hero.Missions[mission.Index].Count;
    PayMission(player, world, mission);
    for (const auto& [index, next] : MissionsOf(world)) {
        if (next.Type != mission.Type || next.Group != mission.Group || next.Level != mission.Level + 1) continue;
        hero.Missions.erase(mission.Index);
        hero.DoneMissions.insert(mission.Index);
        int reached = 0; // a mission with another goal begins at 0
        if (next.Goal == mission.Goal) reached = count;
        if (next.Goal == enum_Achievement_Goal::Reach_Level) reached = hero.Level;
        hero.Missions[index].Count = std::min(reached, next.Amount);
        return hero.Missions[index].Count;
    }
    hero.Missions[mission.Index].IsPaid = true;
    return 0;
}

} // namespace Server
