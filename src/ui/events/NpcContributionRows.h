// The rows of the common hunt: a goal with its reward, and a place in one of the rankings.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/ListItem.h"

class Image;
class ItemIcon_New;
class Text;
struct ContributionRankData;

class ListItem_NpcContribution_TotalReward : public ListItem {
public:
    // A goal of that number, and what it gives: items, and how many of each.
    void Set_RewardData(int iIndex, int64_t iCurScore, int iMaxScore, const List<std::pair<int, int>>& rewards,
                        bool isClaimed);
    void ClickListItem() override;
    // How far the score has come from the goal before this one. Goals are evenly spaced.
    static float Progress(int iIndex, int64_t iCurScore, int iMaxScore);

    Ref<Image> Image_Prograss_bar, Image_PrograssMarkIcon;
    Ref<Text> Text_GoalScore;
    // For each reward
    List<Ref<SceneObject>> ListItems_NpcContribution_EachTotalReward, GameObjet_Filter, Img_Complete;
    List<Ref<ItemIcon_New>> itemIcon_News;
    Ref<SceneObject> Obj_CompleteBg;
    Ref<Text> Text_Claim; // a press takes the reward
    int iNpcContribution_Index = 0;
    bool bIsRewardCompleted = false, bIsGetRewardStated = false; // reached; claimed
};

class ListItem_NpcContribution_Rank : public ListItem {
public:
    void SetData(const ContributionRankData& data, bool isOwn, bool isRewardTime);
    void SetComplete(bool on);
    void ClickListItem() override;

    Ref<Text> Text_NpcContribution_Rank, Text_NpcContribution_Score;
    Ref<ItemIcon_New> itemIcon_New;
    Ref<SceneObject> Obj_Mine, Obj_Filter, Obj_Complete;
    int iNpcContribution_Index = 0;
    bool bIsRankRewardTime_Valid = false, bIsMine_Valid = false, bIsGetRewardStated = false;

protected:
    virtual const Ref<Text>& Name() const = 0;
};

class ListItem_NpcContribution_MemberRank : public ListItem_NpcContribution_Rank {
public:
    Ref<Text> Text_NpcContribution_Name;

protected:
    const Ref<Text>& Name() const override { return Text_NpcContribution_Name; }
};

class ListItem_NpcContribution_MunpaRank : public ListItem_NpcContribution_Rank {
public:
    Ref<Text> Text_NpcContribution_MunpaName;

protected:
    const Ref<Text>& Name() const override { return Text_NpcContribution_MunpaName; }
};
