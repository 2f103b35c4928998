/*
 * Works out from the scores, rewards and rankings in the game object which hunt rewards still wait
 * for the player. GoalsOf ties a kind of goal to its score and rewards, and OwnPlace finds the
 * entry of the player or his clan in a ranking; OwnReward and the badge checks build on these two.
 * No result is stored here, and the reward pointers lead into the game's own lists, so don't keep
 * them across an update of those lists.
 */
#include "ui/events/CommonHunt.h"

#include "engine/DateTime.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/rules/ClanStanding.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Events.h"
#include "protocol/enums/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/events/EventPages.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static const _TextData_EventInfo* ContributionRow() {
    return TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType.Get(
        _TextData_EventInfo::NPCContributionEvent);
}

// --- Rewards

std::optional<CommonHunt::Goals> CommonHunt::GoalsOf(NPCContributionType kind) {
    GameMain& game = Game();
    switch (kind) {
    case NPCContributionType::Member_Total:
        return Goals{game._Event_NpcContibution_UserScore, game._List_Event_NpcContibution_User};
    case NPCContributionType::Server_Total:
        return Goals{game._Event_NpcContibution_ServerScore, game._List_Event_NpcContibution_Server};
    case NPCContributionType::Munpa_Total:
        return Goals{game._Event_NpcContibution_MunpaScore, game._List_Event_NpcContibution_Munpa};
    default: return std::nullopt;
    }
}

// The place of the player or his clan; null if they have none.
static stHuntEventClient* OwnPlace(NPCContributionType ranking) {
    // Every kind but Member_Ranking is looked up among the clans, so callers must rule out the
    // goals first, as OwnReward does through GoalsOf.
    if (ranking == NPCContributionType::Member_Ranking)
        return Game()._List_Event_NpnContibution_UserHuntRank.Find(
            [](const stHuntEventClient& place) { return IsOwnName(place.stScore.wcName); });
    return Game()._List_Event_NpnContibution_MunpaHuntRank.Find(
        [](const stHuntEventClient& place) { return IsOwnClan(place.stScore.dwID); });
}
// Compares the reward's own number, not its position in the list.
static stEventReward* RewardOf(List<stEventReward>& rewards, int index) {
    return rewards.Find([=](const stEventReward& each) { return each.i32RewardIndex == index; });
}
stEventReward* CommonHunt::OwnReward(NPCContributionType kind, int index) {
    if (const std::optional<Goals> goals = GoalsOf(kind)) return RewardOf(goals->Rewards, index);
    stHuntEventClient* own = OwnPlace(kind);
    // A place has a single reward, so another index gives null even if the player is ranked.
    return own && own->stReward.i32RewardIndex == index ? &own->stReward : nullptr;
}

// --- What waits

// These two set nothing. The dot of the goals calls the player to the newest one that was reached. Whoever has taken
// its reward has seen those of the lower goals beside it, so these alone don't call him again.
static bool SetTotalScore_Badge(NPCContributionType kind) {
    const auto table =
        TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfoMapping.Get(ToInt(kind));
    // kind must be one of the three totals, as GoalsOf is empty for the others.
    const CommonHunt::Goals goals = *CommonHunt::GoalsOf(kind);
    const _TextData_ContributionEventInfo* highest = nullptr;
    // The last goal that was reached wins, so the table must list them by rising score. With goals
    // at 100, 200 and 300, a score of 250 ends at 200; a score of 50 leaves null and no badge.
    for (const auto* goal : table)
        if (goals.Score >= goal->iContribution_Score) highest = goal;
    const stEventReward* reward = highest ? RewardOf(goals.Rewards, highest->iContribution_Index) : nullptr;
    return reward && reward->i32RewardState != HuntReward::Claimed;
}
static bool SetRankingScore_Badge(NPCContributionType ranking) {
    const stHuntEventClient* own = OwnPlace(ranking);
    // The time is checked last, so its log line is written only when an unclaimed reward exists.
    return own && own->stReward.i32RewardState != HuntReward::Claimed && CommonHunt::IsRankRewardTime_Vaild();
}

bool CommonHunt::IsNpcContribution_TotalScore_BadgeValid() {
    return SetTotalScore_Badge(NPCContributionType::Member_Total) ||
           SetTotalScore_Badge(NPCContributionType::Server_Total) ||
           SetTotalScore_Badge(NPCContributionType::Munpa_Total);
}
bool CommonHunt::IsNpcContribution_MemberRanking_BadgeValid() {
    return SetRankingScore_Badge(NPCContributionType::Member_Ranking);
}
bool CommonHunt::IsNpcContribution_MunpaRanking_BadgeValid() {
    return SetRankingScore_Badge(NPCContributionType::Munpa_Ranking);
}
bool CommonHunt::IsAnyWaiting() {
    // Without the table's row the answer is false at once, and IsRankRewardTime_Vaild doesn't log
    // its error from here.
    return ContributionRow() &&
           (IsNpcContribution_TotalScore_BadgeValid() || IsNpcContribution_MemberRanking_BadgeValid() ||
            IsNpcContribution_MunpaRanking_BadgeValid());
}

// --- Times

CommonHunt::Period CommonHunt::PeriodOfHunt() {
    if (const auto event = EventPages::Running(enum_EventData::NpcContribution)) {
        const auto huntEnd = static_cast<uint32_t>(HuntEvent{*event}.HuntEnd);
        // The server's times count only if the hunt ends strictly between start and end. A HuntEnd
        // of 0, for example, fails this, and the table's times are used.
        if (event->uStartTime < huntEnd && huntEnd < event->uEndTime)
            return {event->uStartTime, huntEnd, event->uEndTime};
    }
    const _TextData_EventInfo* event = ContributionRow();
    return event ? Period{event->uiStart_Time, event->uiEnd_Time2, event->uiEnd_Time} : Period();
}
bool CommonHunt::IsRankRewardTime_Vaild() {
    if (!ContributionRow()) {
        Log::Error("EventInfo 231 not found");
        return false;
    }
    const auto [start, huntEnd, end] = PeriodOfHunt();
    const uint32_t now = GameMain::GetTimestamp(DateTime::UtcNow());
    // Start in this line is the end of the hunt, when claiming begins.
    Log::Info("[IsRankRewardTime_Valid] Start:{}, Now:{}, End:{}", huntEnd, now, end);
    // Both ends are included: with a hunt end of 1000 and an event end of 2000, the times 1000 and
    // 2000 pass, while 999 and 2001 don't.
    return huntEnd <= now && now <= end;
}
