// The dot of the event of contributions: rewards for scores of the player, the server and the clan, and after it for
// places in the rankings.
#include "ui/settings/BadgeManager_New.h"

#include "engine/DateTime.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "net/Requests.h"
#include "protocol/Events.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
// The first three serve as keys into m_dicTextData_ContributionEventInfoMapping, so their numbers
// 0, 1 and 2 must stay in step with that table. The last two just choose a ranking in
// SetRankingScore_Badge.
enum Goal { OwnScore, ServerScore, ClanScore, MemberRanking, ClanRanking };
constexpr int Received = 1;

// The two ranking goals fall through to an empty list: their rewards stand in the ranking places
// themselves.
List<stEventReward> RewardsOf(int goal) {
    const GameMain& game = Game();
    switch (goal) {
    case OwnScore: return game._List_Event_NpcContibution_User;
    case ServerScore: return game._List_Event_NpcContibution_Server;
    case ClanScore: return game._List_Event_NpcContibution_Munpa;
    default: return {};
    }
}
} // namespace

// The dot is set at once, without waiting for the first tick. Cancelling before Repeat keeps a
// second call from leaving two timers running, so both calls have to use the same string.
void BadgeManager_New::CheckDelay_NpcContribuitonEventTime() {
    CancelDelayed("CheckSendGetEventList");
    SetNpcContribution_BadgeActived();
    Repeat("CheckSendGetEventList", 60, 60);
}
void BadgeManager_New::CheckSendGetEventList() {
    // Nobody has asked for it: a press must not get lost meanwhile.
    if (!Game().IsWorldServer()) Requests::Send(CP_EventList(), "CM_EVENT_LIST : ");
}

void BadgeManager_New::SetNpcContribution_BadgeActived() {
    // One waiting reward is enough, and || stops at the first: while a score reward waits, neither
    // the rankings nor their time are looked at.
    SetNpcContributionEvent_TabValue(IsNpcContribution_TotalScore_BadgeValid() ||
                                     SetRankingScore_Badge(MemberRanking) || SetRankingScore_Badge(ClanRanking));
}
void BadgeManager_New::SetNpcContributionEvent_TabValue(bool bIsResult) {
    Button_Tab.Set(enum_EventData::NpcContribution, bIsResult);
}
bool BadgeManager_New::IsNpcContribution_TotalScore_BadgeValid() {
    const GameMain& game = Game();
    return SetTotalScore_Badge(OwnScore, game._Event_NpcContibution_UserScore) ||
           SetTotalScore_Badge(ServerScore, game._Event_NpcContibution_ServerScore) ||
           SetTotalScore_Badge(ClanScore, game._Event_NpcContibution_MunpaScore);
}
bool BadgeManager_New::IsNpcContribution_MemberRanking_BadgeValid() {
    return SetRankingScore_Badge(MemberRanking);
}
bool BadgeManager_New::IsNpcContribution_MunpaRanking_BadgeValid() {
    return SetRankingScore_Badge(ClanRanking);
}

// The highest goal that was reached decides, whatever waits at lower ones.
bool BadgeManager_New::SetTotalScore_Badge(int iContributionMainTypeIndex,
                                           int64_t iMemberContribution_TotalScoreValue) {
    // A type without goals leaves this null; the loop then starts at -1 and the answer is false.
    const auto* goals =
        TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfoMapping.Find(
            iContributionMainTypeIndex);
    List<stEventReward> rewards = RewardsOf(iContributionMainTypeIndex);
    // Stays false until a listed goal is met, so a highest goal without an entry counts as not
    // received.
    bool wasReceived = false;
    // Going from last to first needs goals that are sorted by rising score. With goals at 100, 200
    // and 300 and a score of 250, 300 is passed over and 200 decides. If the server's list lacks
    // 200, the state read for 300 is still in wasReceived and is used instead.
    for (int i = goals ? goals->Count() - 1 : -1; i >= 0; --i) {
        const _TextData_ContributionEventInfo& goal = *(*goals)[i];
        // A goal that the server doesn't list stands like the one above it.
        if (const stEventReward* reward = rewards.Find(
                [&](const stEventReward& each) { return each.i32RewardIndex == goal.iContribution_Index; }))
            wasReceived = reward->i32RewardState == Received;
        if (iMemberContribution_TotalScoreValue >= goal.iContribution_Score) return !wasReceived;
    }
    // The score is below the lowest goal.
    return false;
}

// Three things must hold: it is reward time, the own character exists, and its place in the
// ranking has a reward not yet received.
bool BadgeManager_New::SetRankingScore_Badge(int iContributionMainTypeIndex) {
    if (!IsRankRewardTime_Vaild()) return false;
    const GameMain& game = Game();
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    if (!own) return false;
    // The first place that is the player's own settles it; a ranking without one gives false.
    const auto isWaiting = [](const List<stHuntEventClient>& ranking, auto isOwn) {
        for (const stHuntEventClient& place : ranking)
            if (isOwn(place.stScore)) return place.stReward.i32RewardState != Received;
        return false;
    };
    // Clans are matched by id. The test for 0 keeps a character whose clan id is 0 from matching a
    // place whose id is 0 as well.
    if (iContributionMainTypeIndex == ClanRanking) {
        const uint32_t clan = ClanOf(own);
        return clan != 0 && isWaiting(game._List_Event_NpnContibution_MunpaHuntRank,
                                      [&](const stHuntScoreEvent& score) { return score.dwID == clan; });
    }
    // Members are matched by name, and an empty name is ruled out first, as it would equal the
    // name of an unfilled place. Score types end here with false.
    return iContributionMainTypeIndex == MemberRanking && !own->userName.empty() &&
           isWaiting(game._List_Event_NpnContibution_UserHuntRank,
                     [&](const stHuntScoreEvent& score) { return std::string(score.wcName) == own->userName; });
}

bool BadgeManager_New::IsRankRewardTime_Vaild() {
    const auto* event =
        TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType.Get(_TextData_EventInfo::NpcContribution);
    if (!event) {
        Log::Error("EventInfo 231 not found");
        return false;
    }
    // The span for ranking rewards runs from uiEnd_Time2 to uiEnd_Time, both included. With 1000
    // and 2000, a reward can show at 1000 and at 2000, but not at 999 or 2001.
    const uint32_t start = event->uiEnd_Time2, now = GameMain::GetTimestamp(DateTime::UtcNow()),
                   end = event->uiEnd_Time;
    Log::Info("[IsRankRewardTime_Valid] Start:{}, Now:{}, End:{}", start, now, end);
    return start <= now && now <= end;
}
