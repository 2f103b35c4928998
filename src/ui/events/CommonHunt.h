// The common hunt, an event in which all players fight: the goals of the player, his clan and the whole server, the
// rankings, and which of their rewards wait for him. Its page and the dots of the event window use this.
#pragma once

#include "engine/Containers.h"

struct stEventReward;
enum class NPCContributionType : int32_t;

namespace CommonHunt {
struct Goals {
    int64_t Score;                // what was reached so far
    List<stEventReward>& Rewards; // as the server has sent them
};
std::optional<Goals> GoalsOf(NPCContributionType kind); // empty if kind is a ranking
// The reward for a goal, or for the place of the player or his clan. index: the number with which it is claimed. Null
// if there is none.
stEventReward* OwnReward(NPCContributionType kind, int index);

// --- Whether a reward waits: for the goals, for the player's place in the ranking, or for his clan's place
bool IsNpcContribution_TotalScore_BadgeValid();
bool IsNpcContribution_MemberRanking_BadgeValid();
bool IsNpcContribution_MunpaRanking_BadgeValid();
bool IsAnyWaiting(); // any of these three

// --- Times
struct Period { // of the event
    uint32_t uiEvent_StartTime = 0;
    uint32_t uiEvent_EndTime2 = 0; // the end of the hunt
    uint32_t uiEvent_EndTime = 0;
};
Period PeriodOfHunt(); // as the server sends it, otherwise as in the table
// Whether rewards for places can be claimed: from the end of the hunt to the end of the event.
bool IsRankRewardTime_Vaild();
} // namespace CommonHunt
