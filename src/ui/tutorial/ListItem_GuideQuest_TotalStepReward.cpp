/*
 * Shows one reward for guide points and claims it through the same window as a mission's reward.
 * SetRewardItem comes first and notes whether the reward was taken before. SetStepState compares
 * the new state with that note, to choose between the stamp's effect and the plain finished look.
 */
#include "ui/tutorial/ListItem_GuideQuest_TotalStepReward.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/tutorial/UICon_GuideQuest.h"

COMPONENT(ListItem_GuideQuest_TotalStepReward, StampedReward, FIELDS(RewardIcon, Img_Btn, Obj_Lock),
          ACTIONS(Click_TotalStepReward))

void ListItem_GuideQuest_TotalStepReward::SetRewardItem(int rewardIdx, int rewardCnt,
                                                        bool bIsTotalStep_RewardCompleted) {
    RewardIcon->SetItemIcon(rewardIdx, false, rewardCnt);
    Object().SetActive(true);
    IsTotalStep_RewardCompleted = bIsTotalStep_RewardCompleted;
}

void ListItem_GuideQuest_TotalStepReward::SetStepState(bool isLock, bool isCompleted) {
    ShowPart(Img_Btn, !isLock && !isCompleted);
    ShowPart(Obj_Lock, isLock && !isCompleted);
    // After SetRewardItem with false, the first SetStepState(false, true) plays the stamp. The
    // flag is set here, so the next such call only shows Obj_Filter and Obj_Completed.
    if (isCompleted && !IsTotalStep_RewardCompleted) {
        IsTotalStep_RewardCompleted = true;
        return StampEffect(true);
    }
    ShowPart(Obj_Filter, isCompleted);
    ShowPart(Obj_Completed, isCompleted);
}

void ListItem_GuideQuest_TotalStepReward::Click_TotalStepReward(int iGuideQuest_TotalStepIdx) {
    const auto window = UIManager::instance->Find<UICon_GuideQuest>(enum_UICon::UICon_GuideQuest);
    // ForPoints stands where a mission's reward gives its week.
    if (window) window->Click_Complete_Reward(TextData_GuideMissionInfo::ForPoints, iGuideQuest_TotalStepIdx);
}
