// Finds out which tabs of the event window need a dot, as a reward waits there. The menu has a dot if any tab has one.
#pragma once

#include "engine/Standard.h"

enum class enum_EventData : int32_t;

namespace EventDots {
bool NeedEvent_Badge(enum_EventData tab);

// --- For the page of the common hunt (NpcContributionEventCon)
// Whether a place in the rankings belongs to the player, or to his clan.
bool IsOwnName(const std::string& name);
bool IsOwnClan(uint32_t clan);
// Whether a reward waits for the goals, for the player's place in the ranking, or for his clan's place.
bool IsNpcContribution_TotalScore_BadgeValid();
bool IsNpcContribution_MemberRanking_BadgeValid();
bool IsNpcContribution_MunpaRanking_BadgeValid();
// Whether rewards for places can be claimed: from the end of the hunt to the end of the event.
bool IsRankRewardTime_Vaild();
struct HuntPeriod {
    uint32_t uiEvent_StartTime = 0, uiEvent_EndTime2 = 0, uiEvent_EndTime = 0; // in the middle: the end of the hunt
};
HuntPeriod PeriodOfHunt(); // as the server sends it, otherwise as in the table
} // namespace EventDots
