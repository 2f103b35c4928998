// A reward for the points that all missions of the guide bring.
#pragma once

#include "ui/framework/StampedReward.h"

class Image;
class ItemIcon_New;

class ListItem_GuideQuest_TotalStepReward : public StampedReward {
public:
    // The item and how many of it; bIsTotalStep_RewardCompleted: he has taken it before.
    void SetRewardItem(int rewardIdx, int rewardCnt, bool bIsTotalStep_RewardCompleted);
    // isLock: he lacks points for it. A reward that was claimed since SetRewardItem gets its stamp.
    void SetStepState(bool isLock, bool isCompleted);
    void Click_TotalStepReward() { Click_TotalStepReward(iStep); }
    void Click_TotalStepReward(int iGuideQuest_TotalStepIdx); // claims the reward with this number

    Ref<SceneObject> Obj_Lock;
    Ref<ItemIcon_New> RewardIcon;
    Ref<Image> Img_Btn;
    int iStep = 0;                            // its number, from 1
    bool IsTotalStep_RewardCompleted = false; // taken, and stamped
};
