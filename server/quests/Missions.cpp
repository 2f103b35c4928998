#include "server/quests/Missions.h"

#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/quests/Quests.h"

#include <chrono>

namespace Server {

namespace {
struct MissionTable {
    // A character has one mission of each group. So many groups of a type can be listed for the client.
    static constexpr int MostGroups(enum_Achievement_Type type) {
        return type == enum_Achievement_Type::Character ? decltype(SP_MyQuestInfo::quest_Achieve)::Count()
                                                        : decltype(SP_MyQuestInfo::quest_Mission_Day)::Count();
    }
    explicit MissionTable(const World& world) {
        std::map<enum_Achievement_Type, int> groups;
        for (const Table::Row& row : world.ClientTable("MissionInfo").Rows()) {
            MissionKind mission;
            mission.Index = row.Int("index");
            mission.Type = static_cast<enum_Achievement_Type>(row.Int("type"));
            mission.Group = row.Int("group");
            mission.Level = row.Int("level");
            mission.Goal = static_cast<enum_Achievement_Goal>(row.Int("goal"));
            mission.Amount = row.Int("amount");
            mission.Gold = row.Int("gold");
            mission.Silver = row.Int("silver");
            mission.Coins = row.Int("coin");
            mission.Reward = world.RewardIn(row, row.Place("item"));
            if (mission.Level == 1 && ++groups[mission.Type] > MostGroups(mission.Type))
                throw std::runtime_error(
                    fmt::format("Mission {}: there are too many groups of its type", mission.Index));
            All[mission.Index] = mission;
        }
    }
    std::map<int, MissionKind> All;
};
} // namespace
const std::map<int, MissionKind>& MissionsOf(const World& world) {
    return world.Of<MissionTable>().All;
}

void TellMissions(const Hero& hero, const World& world, SP_MyQuestInfo& to) {
    using enum enum_Achievement_Type;
    int days = 0, weeks = 0, months = 0, achievements = 0;
    for (const auto& [index, held] : hero.Missions) {
        QuestInfo record;
        record.iQIDX = index;
        record.iCur = held.Count;
        record.bReward = held.IsPaid;
        switch (MissionsOf(world).at(index).Type) {
        case Day: to.quest_Mission_Day[days++] = record; break;
        case Week: to.quest_Mission_Week[weeks++] = record; break;
        case Month: to.quest_Mission_Monthly[months++] = record; break;
        case Character: to.quest_Achieve[achievements++] = record; break;
        }
    }
}

bool CanClaim(const Hero& hero, const MissionKind& mission) {
    auto held = hero.Missions.find(mission.Index);
    return held != hero.Missions.end() && !held->second.IsPaid && held->second.Count >= mission.Amount;
}

// --- Days

// Missions that were done when their day, week or month ended, but whose reward wasn't claimed. SettleDay pays them.
struct UnclaimedMissions {
    List<int> Missions;
};

// The client resets weekly missions together with the monthly ones. So a month begins with its first Monday.
static auto MonthOf(uint32_t day) {
    const std::chrono::days monday(static_cast<int>(Days::FirstOfWeek(Days::WeekOf(day))));
    const std::chrono::year_month_day date{std::chrono::sys_days(monday)};
    return date.year() / date.month();
}

// Whether missions of that type have ended between the two days. Achievements never do.
static bool HasEnded(enum_Achievement_Type type, uint32_t last, uint32_t today) {
    switch (type) {
    case enum_Achievement_Type::Day: return last != today;
    case enum_Achievement_Type::Week: return Days::WeekOf(last) != Days::WeekOf(today);
    case enum_Achievement_Type::Month: return MonthOf(last) != MonthOf(today);
    case enum_Achievement_Type::Character: return false;
    }
    return false;
}

int BeginMissions(Hero& hero, const World& world, uint32_t now) {
    const uint32_t today = Days::OfPlayers(now), last = hero.MissionDay;
    if (last == today) return 0;
    hero.MissionDay = today;
    const auto isOver = [&](int index) { return HasEnded(MissionsOf(world).at(index).Type, last, today); };
    for (const auto& [index, held] : hero.Missions)
        if (isOver(index) && CanClaim(hero, MissionsOf(world).at(index)))
            hero.Of<UnclaimedMissions>().Missions.Add(index);
    std::erase_if(hero.Missions, [&](const auto& held) { return isOver(held.first); });
    std::erase_if(hero.DoneMissions, isOver);
    for (const auto& [index, mission] : MissionsOf(world))
        if (mission.Level == 1 && !hero.Missions.contains(index) && !hero.DoneMissions.contains(index))
            hero.Missions[index] = {};
    if (HasEnded(enum_Achievement_Type::Month, last, today)) return SP_Quest_Init::Month;
    return HasEnded(enum_Achievement_Type::Week, last, today) ? SP_Quest_Init::Week : SP_Quest_Init::Day;
}
static const FirstGreeting heldQuests([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    BeginMissions(hero, server.world, server.Clock());
    session.Send(QuestsOf(hero, server.world));
});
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

// --- Counting

// What the player does by finishing a mission of that type. It counts for the missions that ask for several others.
static std::optional<enum_Achievement_Goal> DeedOfFinishing(enum_Achievement_Type type) {
    switch (type) {
    case enum_Achievement_Type::Day: return enum_Achievement_Goal::Day_MissionClear;
    case enum_Achievement_Type::Week: return enum_Achievement_Goal::Week_MissionClear;
    case enum_Achievement_Type::Month: return enum_Achievement_Goal::Month_MissionClear;
    case enum_Achievement_Type::Character: return std::nullopt;
    }
    return std::nullopt;
}
int CountAfter(int before, enum_Achievement_Goal goal, int amount) {
    return goal == enum_Achievement_Goal::Reach_Level ? amount : before + amount;
}
// Counts something that the player has done today.
static void CountDeed(Player& player, const World& world, enum_Achievement_Goal goal, int amount = 1) {
    CountsToo::CallAll(player, world, goal, amount);
    for (auto& [index, held] : player.Self->Missions) {
        const MissionKind& mission = MissionsOf(world).at(index);
        if (mission.Goal != goal || held.Count >= mission.Amount) continue;
        held.Count = std::min(CountAfter(held.Count, goal, amount), mission.Amount);
        const bool isDone = held.Count >= mission.Amount;
        TellQuest(player, isDone ? QUEST_MSG_TYPE::Miision_Clear : QUEST_MSG_TYPE::Mission_ValueChange, index, 0,
                  held.Count);
        const auto finishing = DeedOfFinishing(mission.Type);
        if (isDone && finishing && *finishing != goal) CountDeed(player, world, *finishing);
    }
}

// Begins a new day if there is one, tells the client, and counts the sign-in for missions.
static void CountDay(Player& player, const World& world) {
    if (player.IsBossFight()) return; // the window with yesterday's rewards would open in the middle of the fight
    SP_Quest_Init news;
    news.m_byInterval = static_cast<uint8_t>(BeginMissions(*player.Self, world, player.Clock()));
    if (news.m_byInterval != 0) {
        TellUnclaimed(player);
        player.Link.Send(news);
    }
    const uint32_t today = Days::OfPlayers(player.Clock());
    if (std::exchange(player.Self->CountedDay, today) != today)
        CountDeed(player, world, enum_Achievement_Goal::Login_Count);
}

void CountMission(Player& player, const World& world, enum_Achievement_Goal goal, int amount) {
    CountDay(player, world);
    CountDeed(player, world, goal, amount);
}

static const EachRise levelsForMissions([](GameServer& server, Player& player) {
    CountMission(player, server.world, enum_Achievement_Goal::Reach_Level, player.Self->Level);
});

// --- Rewards

void Receipt::Add(const QuestReward& reward, int job) {
    const int item = reward.For(job);
    if (item == 0) return;
    Answer._stRewardItemInfo[Items] = PackedReward{item, reward.Count}.Pack();
    ++Items;
}
static void PayMission(Player& player, const World& world, const MissionKind& mission, Receipt& paid) {
    HandReward(player, world, mission.Reward);
    if (mission.Coins > 0) GiveMoney(player, mission.Coins);
    if (mission.Silver > 0) GiveSilver(player, mission.Silver);
    if (mission.Gold > 0) GiveRubies(player, mission.Gold);
    paid.Add(mission.Reward, player.Self->Job);
    paid.Add(SP_ALL_PROCESS_REWARD::Coins, mission.Coins);
    paid.Add(SP_ALL_PROCESS_REWARD::Silver, mission.Silver);
    paid.Add(SP_ALL_PROCESS_REWARD::Gold, mission.Gold);
}
int Claim(Player& player, const World& world, const MissionKind& mission, Receipt& paid) {
    Hero& hero = *player.Self;
    const int count = hero.Missions[mission.Index].Count;
    PayMission(player, world, mission, paid);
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

// Begins a new day if there is one, and pays the rewards that were earned before it but not claimed.
static void SettleDay(GameServer& server, Session& session) {
    Player& player = *session.Playing;
    CountDay(player, server.world);
    const auto& missions = MissionsOf(server.world);
    Receipt paid; // isn't sent: who was in the game has heard of it from TellUnclaimed
    for (const int index : std::exchange(player.Self->Of<UnclaimedMissions>().Missions, {}))
        if (const auto known = missions.find(index); known != missions.end()) // its row may have been taken out
            PayMission(player, server.world, known->second, paid);
}
static const Greeting firstOfTheDay(SettleDay);
static const EachSecond nextDay(SettleDay);

} // namespace Server
