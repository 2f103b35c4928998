// Tells of the dungeon where damage counts: the player's and the server's scores, what they bring, and the ranking.
#pragma once

#include "ui/dungeons/DungeonDetail.h"
#include "ui/framework/ListItem.h"

class InfinitScroll;
enum class DamageReward : int32_t;

class Control_DPSDungeonInfo : public DungeonDetail {
public:
    using UICon::Open;
    void Open(int id, int iType);
    void ClickFloor(const Ref<::DungeonSubTab>& tab) override; // one of the pages
    void ClickRewardList() override;                           // the ranking
    void Click_ReceiveReward();                                // all of the page
    void SetRewardList();                                      // of the page that is shown, or was last
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<SceneObject> Obj_InfoCon, Obj_RewardCon;
    Ref<Text> Text_MaxScore, Text_AccumulationScore, Text_GoalScore, Text_RemainCount;
    Ref<Text> Text_AccumulationScore_RewardCon;
    Ref<Image> Img_ReceiveReward;
    Ref<::InfinitScroll> infinitScroll;
    DamageReward iRewardType{};
    List<int> list_RewardID;
    int iDungeonType = 0; // a DungeonUITab

protected:
    void Enter() override;

private:
    void ShowInfo(const class _TextData_SpecialDungeonInfo& row);
    void ShowRewards(DamageReward kind);
    bool IsReceived(int place) const;
    int64_t Score() const; // that the page's rewards go by
};

// What a score brings.
class ListItem_DPSReward : public ListItem {
public:
    void ClickListItem() override; // claims it
    void Set_RewardData(int iScore, const List<std::pair<int, int>>& items);
    void SetRewardComplete(bool isComplete, int64_t totalScore);

    Ref<Text> Text_GoalScore;
    List<Ref<ItemIcon_New>> itemIcon_News;
    List<Ref<SceneObject>> Img_Complete; // over each of them
    Ref<SceneObject> _eff_Complete;      // it can be claimed
    int iType = 0;                       // a DamageReward
    int Score = 0;                       // that it takes
};
