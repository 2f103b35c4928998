#include "ui/events/NpcContributionRows.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/Events.h"
#include "ui/events/EventPages.h"
#include "ui/events/NpcContributionEventCon.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_NpcContribution_TotalReward, ListItem,
          FIELDS(Image_Prograss_bar, Image_PrograssMarkIcon, Text_GoalScore, ListItems_NpcContribution_EachTotalReward,
                 GameObjet_Filter, Img_Complete, itemIcon_News, Obj_CompleteBg, Text_Claim),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_NpcContribution_Rank, ListItem,
          FIELDS(Text_NpcContribution_Rank, Text_NpcContribution_Score, itemIcon_New, Obj_Mine, Obj_Filter,
                 Obj_Complete),
          ACTIONS(ClickListItem))
COMPONENT(ListItem_NpcContribution_MemberRank, ListItem_NpcContribution_Rank, FIELDS(Text_NpcContribution_Name),
          ACTIONS())
COMPONENT(ListItem_NpcContribution_MunpaRank, ListItem_NpcContribution_Rank, FIELDS(Text_NpcContribution_MunpaName),
          ACTIONS())

static void Claim(int index) {
    EventPages::Claim(ToInt(enum_EventType::NPCContributionEvent), index, enum_EventData::NpcContribution);
}

// --- A goal and its reward

float ListItem_NpcContribution_TotalReward::Progress(int iIndex, int64_t iCurScore, int iMaxScore) {
    if (iCurScore >= iMaxScore) return 1;
    // The table numbers the player's goals from 1, the server's from 101, and the clan's from 201.
    constexpr int KindsApart = 100, LastKind = ToInt(NPCContributionType::Munpa_Total);
    const int kind = std::min((iIndex - 1) / KindsApart, LastKind);
    const int place = std::max(iIndex - kind * KindsApart, 1); // the goal's position among those of its kind, from 1
    const int step = iMaxScore / place;
    const int64_t since = iCurScore - int64_t{step} * (place - 1);
    const float part = since > 0 && step > 0 ? static_cast<float>(since) / static_cast<float>(step) : 0;
    return Clamp01(RoundHalfEven(part * 100) / 100);
}
void ListItem_NpcContribution_TotalReward::Set_RewardData(int iIndex, int64_t iCurScore, int iMaxScore,
                                                          const List<std::pair<int, int>>& rewards, bool isClaimed) {
    iNpcContribution_Index = iIndex;
    Text_GoalScore->SetText(Amount(iMaxScore) + Words("ListItem_DPSReward.Set_RewardData.16.55"));
    const int shown = std::min(rewards.Count(), ListItems_NpcContribution_EachTotalReward.Count());
    for (int i = 0; i < ListItems_NpcContribution_EachTotalReward.Count(); ++i) {
        ShowPart(ListItems_NpcContribution_EachTotalReward[i], i < shown);
        ShowPart(itemIcon_News[i], i < shown);
        ShowPart(GameObjet_Filter[i], false);
        ShowPart(Img_Complete[i], false);
        if (i < shown) itemIcon_News[i]->SetItemIcon(rewards[i].first, false, rewards[i].second);
    }
    bIsRewardCompleted = iCurScore >= iMaxScore;
    bIsGetRewardStated = isClaimed;
    Image_PrograssMarkIcon->SetColor(bIsRewardCompleted ? Color::White : Color::Gray);
    Image_Prograss_bar->SetFillAmount(Progress(iIndex, iCurScore, iMaxScore));
    ShowPart(Obj_CompleteBg, bIsRewardCompleted);
    ShowPart(Text_Claim, bIsRewardCompleted && !bIsGetRewardStated);
    if (shown == 0) return;
    // The marks for all rewards are shown on the last one.
    ShowPart(GameObjet_Filter[shown - 1], !bIsRewardCompleted);
    ShowPart(Img_Complete[shown - 1], bIsGetRewardStated);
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
    Text_NpcContribution_Rank->SetText(Amount(data.iRank));
    Name()->SetText(PlayerText(data.strName));
    Text_NpcContribution_Score->SetText(Amount(data.iTotalScore));
    itemIcon_New->SetItemIcon(data.iRewardIndex, false, data.iRewardCount);
    ShowPart(Obj_Mine, isOwn);
    ShowPart(Obj_Filter, !isRewardTime);
    bIsGetRewardStated = data.bIsRewardState;
    SetComplete(isOwn && bIsGetRewardStated);
}
void ListItem_NpcContribution_Rank::SetComplete(bool on) {
    ShowPart(Obj_Complete, on);
}
void ListItem_NpcContribution_Rank::ClickListItem() {
    if (!bIsMine_Valid) return;
    if (!bIsRankRewardTime_Valid) return ToastWords("UI.Event.NpcContributionEventCon.RankingReward.Get.NotTime");
    if (bIsGetRewardStated) return ToastWords("UI.Event.NpcContributionEventCon.GetRewardState");
    Claim(iNpcContribution_Index);
}
