// Missions for seven days. Each day opens more of them, and after the seventh day they begin anew.
#include "protocol/Limits.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Quests.h"
#include "server/Days.h"
#include "server/events/Events.h"
#include "server/quests/Missions.h"

namespace Server {

namespace {
constexpr int Length = Limits::WeekDays, MissionsOfDay = Limits::WeekMissions, PointsOfReward = Limits::WeekPoints;

struct SevenDays {
    uint32_t Start = 0;        // the first of the seven days
    std::map<int, int> Counts; // by mission, from 0 on: the first ones are those of the first day
    std::set<int> Paid;        // the missions whose reward was taken
    std::set<int> PaidPoints;  // the rewards for points that were taken
};
struct Goal {
    enum_Achievement_Goal Kind;
    int Amount, More; // Amount: on the first day; More: how much is added on each later day
};
constexpr Goal goals[MissionsOfDay]{{enum_Achievement_Goal::Login_Count, 1, 0},
                                    {enum_Achievement_Goal::Kill_Monster, 10, 10},
                                    {enum_Achievement_Goal::Item_Get, 5, 5},
                                    {enum_Achievement_Goal::Item_Use, 5, 5},
                                    {enum_Achievement_Goal::Item_Buy, 1, 1}};

int AmountOf(int mission) {
    const Goal& goal = goals[mission % MissionsOfDay];
    return goal.Amount + goal.More * (mission / MissionsOfDay);
}
bool IsDone(SevenDays& own, int mission) {
    return own.Counts[mission] >= AmountOf(mission);
}
int PointsOf(SevenDays& own) {
    int points = 0;
    for (int i = 0; i < Length * MissionsOfDay; ++i) points += IsDone(own, i);
    return points;
}
// What he has done in the present seven days; begins the next seven when they are over.
SevenDays& Present(Player& player) {
    SevenDays& own = player.Self->Of<SevenDays>();
    const uint32_t today = Days::OfPlayers(player.Clock());
    if (today - own.Start >= Length) own = {.Start = today};
    return own;
}
int DayOf(const SevenDays& own, const Player& player) { // from 0 on
    return static_cast<int>(Days::OfPlayers(player.Clock()) - own.Start);
}

void CountForDays(Player& player, const World&, enum_Achievement_Goal goal, int amount) {
    SevenDays& own = Present(player);
    for (int i = 0; i < (DayOf(own, player) + 1) * MissionsOfDay; ++i) {
        if (goals[i % MissionsOfDay].Kind != goal || IsDone(own, i)) continue;
        int& count = own.Counts[i];
        count = std::min(CountAfter(count, goal, amount), AmountOf(i));
        const bool isDone = IsDone(own, i);
        TellProgress(player.Link, isDone ? int{EventNumber::MissionPoints} : int{EventNumber::MissionCount},
                     isDone ? PointsOf(own) : count, static_cast<uint32_t>(i));
    }
}
const CountsToo countingOfSevenDays(CountForDays);

List<EventReward> RewardsForMissions(GameServer& server, Session& session) {
    SevenDays& own = Present(*session.Playing);
    List<EventReward> all;
    for (int i = 0; i < Length * MissionsOfDay; ++i)
        all.Add({i, IsDone(own, i), own.Paid.contains(i), {RewardOf(server, session, i)}});
    return all;
}
void TakeForMission(GameServer&, Session& session, const EventReward& reward) {
    Present(*session.Playing).Paid.insert(reward.Place);
}
List<EventReward> RewardsForPoints(GameServer& server, Session& session) {
    // begins elsewhere in the list, so that these rewards differ from those of the first missions
    constexpr int First = 4;
    SevenDays& own = Present(*session.Playing);
    const int reached = PointsOf(own) / PointsOfReward;
    List<EventReward> all;
    for (int i = 0; i < Length * MissionsOfDay / PointsOfReward; ++i)
        all.Add({i, i < reached, own.PaidPoints.contains(i), {RewardOf(server, session, First + i)}});
    return all;
}
void TakeForPoints(GameServer&, Session& session, const EventReward& reward) {
    Present(*session.Playing).PaidPoints.insert(reward.Place);
}

void TellDays(GameServer& server, Session& session, SP_EventList& list) {
    SevenDays& own = Present(*session.Playing);
    EventInfo_1& event = list.m_SevenDayMissionInfo;
    event = Running(server, EventId::SevenDays);
    event.uStartTime = Days::StartForPlayers(own.Start);
    // The client shows this as the date of the seventh day. The event may end sooner, for everybody.
    const uint32_t eighthDay = Days::StartForPlayers(own.Start + Length);
    event.uEndTime = std::min<uint32_t>(event.uEndTime, Limits::MomentOn(eighthDay, 0) - 1);
    const SevenDaysEvent days{event};
    days.LastDay = static_cast<uint32_t>(DayOf(own, *session.Playing));
    days.Goal = Length * MissionsOfDay;
    days.Points = PointsOf(own);
    for (const EventReward& each : RewardsForMissions(server, session)) {
        const int i = each.Place;
        const DayMission mission{list.m_SevenDayMission_Reward[i]};
        const EventInfo_2 reward = each.Told();
        mission.Kind = static_cast<int>(goals[i % MissionsOfDay].Kind);
        mission.Goal = AmountOf(i);
        mission.Reached = own.Counts[i];
        mission.RewardKind = static_cast<uint8_t>(WeekReward::NumberOf(enum_CoinType{reward.m_byType}));
        mission.Item = reward.Item();
        mission.Count = reward.Count();
        mission.IsTaken = each.IsTaken;
    }
    for (const EventReward& each : RewardsForPoints(server, session)) {
        EventInfo_2& reward = list.m_SevenDayMission_AchieveReward[each.Place];
        reward = each.Told();
        reward.m_byType = WeekReward::NumberOf(enum_CoinType{reward.m_byType});
    }
}
const RunningEvent missionsOfDays({.Id = EventId::SevenDays,
                                   .Tell = TellDays,
                                   .Claims = {EventClaim::Mission},
                                   .Rewards = RewardsForMissions,
                                   .Take = TakeForMission});
// TellDays tells of them, too
const RunningEvent pointsOfDays({.Id = EventId::SevenDays,
                                 .Claims = {EventClaim::MissionPoints},
                                 .Rewards = RewardsForPoints,
                                 .Take = TakeForPoints});
} // namespace

} // namespace Server
