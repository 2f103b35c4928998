// The details of the damage contest: the scores of the player and of all players of the server, the rewards for them,
// and the ranking.
#pragma once

#include "ui/dungeons/DungeonDetail.h"
#include "ui/framework/ListItem.h"

class InfinitScroll;
enum class DamageReward : int32_t;

class Control_DPSDungeonInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iType);                              // iType: a value of DungeonUITab
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override; // tab: one of the pages
    void Renew() override;                                     // shows the page anew
    void ClickRewardList() override;                           // opens the ranking
    void Click_ReceiveReward();                                // claims all rewards of the page
    void SetRewardList();                                      // updates the page with rewards
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<SceneObject> Obj_InfoCon, Obj_RewardCon;
    Ref<Text> Text_MaxScore, Text_AccumulationScore, Text_GoalScore, Text_RemainCount;
    Ref<Text> Text_AccumulationScore_RewardCon;
    Ref<Image> Img_ReceiveReward;
    Ref<::InfinitScroll> infinitScroll;
    DamageReward iRewardType{};
    List<int> list_RewardID; // the shown rewards, as keys of their table
    int iDungeonType = 0;    // a value of DungeonUITab

protected:
    void Enter() override;

private:
    void ShowInfo(const class _TextData_SpecialDungeonInfo& row);
    void ShowRewards(DamageReward kind);
    bool IsReceived(int place) const; // place: in list_RewardID
    int64_t Score() const;            // the score that counts for the page's rewards
};

// The rewards for one score.
class ListItem_DPSReward : public ListItem {
public:
    void ClickListItem() override;                                           // claims the rewards
    void Set_RewardData(int iScore, const List<std::pair<int, int>>& items); // items: each with its number
    void SetRewardComplete(bool isComplete, int64_t totalScore);             // isComplete: received already

    Ref<Text> Text_GoalScore;
    List<Ref<ItemIcon_New>> itemIcon_News;
    List<Ref<SceneObject>> Img_Complete; // marks over received rewards
    Ref<SceneObject> _eff_Complete;      // shown when the rewards can be claimed
    int iType = 0;                       // a value of DamageReward
    int Score = 0;                       // the score that these rewards need
};
