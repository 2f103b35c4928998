// The rows of the page for the common hunt: a goal with its reward, and a place in a ranking.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;
struct ContributionRankData;

struct HuntGoal {
    struct Reward {
        int Item = 0, Count = 0;
    };
    int Index = 0;     // the number with which its reward is claimed
    int Number = 1;    // its place among the goals, from the lowest one, which is 1
    int iMaxScore = 0; // the score that has to be reached
    List<Reward> Rewards;
    bool IsClaimed = false;

    // How far that score has come from the previous goal to this one, in percent. All goals are equally far apart.
    int Progress(int64_t score) const;
};

class ListItem_NpcContribution_TotalReward : public ListItem {
public:
    void Set_RewardData(const HuntGoal& goal, int64_t iCurScore);
    void ClickListItem() override;

    Ref<Image> Image_Prograss_bar, Image_PrograssMarkIcon;
    Ref<Text> Text_GoalScore;
    // An entry for each reward.
    List<Ref<SceneObject>> ListItems_NpcContribution_EachTotalReward, GameObjet_Filter, Img_Complete;
    List<Ref<ItemIcon_New>> itemIcon_News;
    Ref<SceneObject> Obj_CompleteBg;
    Ref<Text> Text_Claim; // shown while a press would claim the reward
    int iNpcContribution_Index = 0;
    // Whether the goal is reached, and whether its reward was taken.
    bool bIsRewardCompleted = false, bIsGetRewardStated = false;
};

class ListItem_NpcContribution_Rank : public ListItem {
public:
    void SetData(const ContributionRankData& data, bool isOwn, bool isRewardTime);
    void SetComplete(bool on);
    void ClickListItem() override;

    Ref<Text> Text_NpcContribution_Rank, Text_NpcContribution_Score;
    Ref<ItemIcon_New> itemIcon_New;
    Ref<SceneObject> OwnGround, Obj_Filter, Obj_Complete;
    int iNpcContribution_Index = 0;
    bool bIsRankRewardTime_Valid = false, bIsMine_Valid = false, bIsGetRewardStated = false;

protected:
    virtual void ShowName(const std::string& name) = 0;
};

class ListItem_NpcContribution_MemberRank : public ListItem_NpcContribution_Rank {
public:
    Ref<Text> Text_NpcContribution_Name;

protected:
    void ShowName(const std::string& name) override;
};

class ListItem_NpcContribution_MunpaRank : public ListItem_NpcContribution_Rank {
public:
    Ref<Text> Text_NpcContribution_MunpaName;

protected:
    void ShowName(const std::string& name) override;
};
