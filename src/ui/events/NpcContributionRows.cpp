/*
 * Fills the rows of the hunt's page and answers presses on them. Set_RewardData or SetData has to
 * run first, because it stores the index and the flags that ClickListItem reads; a press is
 * therefore judged by the state of the last filling. Goals and places end in the same Claim. The
 * rows of the two rankings differ just in how the name is written, which SetData leaves to
 * ShowName.
 */
#include "ui/events/NpcContributionRows.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "ui/events/EventPages.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_NpcContribution_TotalReward, ListItem,
          FIELDS(Image_Prograss_bar, Image_PrograssMarkIcon, Text_GoalScore, ListItems_NpcContribution_EachTotalReward,
                 GameObjet_Filter, Img_Complete, itemIcon_News, Obj_CompleteBg, Text_Claim),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_NpcContribution_Rank, ListItem,
          FIELDS(Text_NpcContribution_Rank, Text_NpcContribution_Score, itemIcon_New, OwnGround, Obj_Filter,
                 Obj_Complete),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_NpcContribution_MemberRank, ListItem_NpcContribution_Rank, FIELDS(Text_NpcContribution_Name),
          ACTIONS())
COMPONENT(ListItem_NpcContribution_MunpaRank, ListItem_NpcContribution_Rank, FIELDS(Text_NpcContribution_MunpaName),
          ACTIONS())

static void Claim(int index) {
    EventPages::Claim(EventClaim::NPCContributionEvent, index, enum_EventData::NpcContribution);
}

// --- A goal and its reward

int HuntGoal::Progress(int64_t score) const {
    // A reached goal leaves here, so everything below deals with a score under iMaxScore.
    if (score >= iMaxScore) return 100;
    // With equal distances, the third goal at 3000 gives 1000. A score of 2500 is then 500 past
    // the second goal, which makes 50 percent. Number must not be 0.
    const int apart = iMaxScore / Number;
    const int64_t since = score - int64_t{apart} * (Number - 1); // since the goal before this one
    // A score that has not come to the previous goal gives a negative difference and an empty bar.
    // The distance is 0 if iMaxScore is less than Number, and must not be divided by.
    const float part = since > 0 && apart > 0 ? static_cast<float>(since) / static_cast<float>(apart) : 0;
    // The division above drops its remainder, so the part can exceed 1: for the third goal at 11
    // the distance is 3, and a score of 10 gives 4 / 3, or 133 percent before the limit.
    return std::min(RoundToInt(part * 100), 100);
}
void ListItem_NpcContribution_TotalReward::Set_RewardData(const HuntGoal& goal, int64_t iCurScore) {
    iNpcContribution_Index = goal.Index;
    bIsRewardCompleted = iCurScore >= goal.iMaxScore;
    bIsGetRewardStated = goal.IsClaimed;
    Text_GoalScore->SetText(ScoreText(goal.iMaxScore, "ListItem_DPSReward.Set_RewardData.16.55"));
    SetGrey(Image_PrograssMarkIcon, !bIsRewardCompleted);
    ShowGoalBar(Image_Prograss_bar, goal.Progress(iCurScore), 100);
    ShowPart(Obj_CompleteBg, bIsRewardCompleted);
    ShowPart(Text_Claim, bIsRewardCompleted && !bIsGetRewardStated);
    RewardThings things;
    for (const HuntGoal::Reward& reward : goal.Rewards) things.Add(reward.Item, reward.Count);
    const int shown = ShowRewardItems(itemIcon_News, things, ListItems_NpcContribution_EachTotalReward);
    for (int i = 0; i < ListItems_NpcContribution_EachTotalReward.Count(); ++i) {
        // With two rewards shown, entry 1 gets the marks; with none, no entry matches and all
        // marks are hidden.
        const bool hasMarks = i == shown - 1; // the last reward has the marks for all of them
        ShowPart(GameObjet_Filter[i], hasMarks && !bIsRewardCompleted);
        ShowPart(Img_Complete[i], hasMarks && bIsGetRewardStated);
    }
}
void ListItem_NpcContribution_TotalReward::ClickListItem() {
    if (!bIsRewardCompleted) return ToastWords("UI.Event.NpcContributionEventCon.NotReached");
    if (bIsGetRewardStated) return ToastWords("UI.Event.NpcContributionEventCon.GetRewardState");
    Claim(iNpcContribution_Index);
}

// --- A place in a ranking

void ListItem_NpcContribution_Rank::SetData(const ContributionRankData& data, bool isOwn, bool isRewardTime) {
    iNpcContribution_Index = data.iContributionIndex;
    bIsRankRewardTime_Valid = isRewardTime;
    bIsMine_Valid = isOwn;
    PlayerLists::ShowPlace(Text_NpcContribution_Rank, data.iRank);
    ShowName(data.strName);
    Text_NpcContribution_Score->SetText(ScoreText(data.iTotalScore));
    itemIcon_New->SetItemIcon(data.iRewardIndex, false, data.iRewardCount);
    PlayerLists::MarkOwn(OwnGround, {.IsPlayer = isOwn});
    ShowPart(Obj_Filter, !isRewardTime);
    bIsGetRewardStated = data.bIsRewardState;
    // The mark of a taken reward appears on the player's own place alone, whatever the data says
    // of others.
    SetComplete(isOwn && bIsGetRewardStated);
}
void ListItem_NpcContribution_MemberRank::ShowName(const std::string& name) {
    Text_NpcContribution_Name->SetText(PlayerText(name));
}
void ListItem_NpcContribution_MunpaRank::ShowName(const std::string& name) {
    Text_NpcContribution_MunpaName->SetText(ClanText(name));
}
void ListItem_NpcContribution_Rank::SetComplete(bool on) {
    ShowPart(Obj_Complete, on);
}
void ListItem_NpcContribution_Rank::ClickListItem() {
    // A press on someone else's place does nothing and gives no message. For the own place the
    // time is checked before the taken reward, so that outside the reward time the answer is
    // always about the time.
    if (!bIsMine_Valid) return;
    if (!bIsRankRewardTime_Valid) return ToastWords("UI.Event.NpcContributionEventCon.RankingReward.Get.NotTime");
    if (bIsGetRewardStated) return ToastWords("UI.Event.NpcContributionEventCon.GetRewardState");
    Claim(iNpcContribution_Index);
}
