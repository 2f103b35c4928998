// Which tabs of the event window have something to take. The dot of the menu sums them up.
#pragma once

#include "engine/Standard.h"

enum class enum_EventData : int32_t;

namespace EventDots {
bool NeedEvent_Badge(enum_EventData tab);

// The pages of the event of contributions to an NPC: goals of the player, the server and the clan, and after its end
// places among players and clans.
bool IsNpcContribution_TotalScore_BadgeValid();
bool IsNpcContribution_MemberRanking_BadgeValid();
bool IsNpcContribution_MunpaRanking_BadgeValid();
bool IsRankRewardTime_Vaild(); // places are rewarded from the end of the event until that lapses
struct HuntPeriod {
    uint32_t Start = 0, HuntEnd = 0, End = 0;
};
HuntPeriod PeriodOfHunt(); // as the server tells it; otherwise that of the table
} // namespace EventDots
