// The page of a draw: floors of hidden lots, and a reward for each floor that the player chooses first.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class Image;
class ItemIcon_New;
class Text;
class _TextData_ItemInfo_New;

class ListItem_Event_Draw : public Component {
public:
    void ClickListItem();

    Ref<::ItemIcon_New> ItemIcon;
    Ref<SceneObject> Image_InActive; // covers a closed lot
    Ref<SceneObject> pick_Effect;    // frames the lot that was opened last
    int Arr = 0, ID = 0;             // its place, and what was found; 0 while it is closed

    ListItem_Event_Draw() : Component(Steps::None) {}
};

class ListItem_Event_DrawReward : public Component {
public:
    void ClickSelect();

    Ref<::ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name;
    Ref<SceneObject> Button_Select;
    int ID = 0;

    ListItem_Event_DrawReward() : Component(Steps::None) {}
};

// What the lots of a floor can hold, or which rewards it offers.
class DrawRewardCon : public UICon {
public:
    void SetRewardList();
    void SetSelectRewardList();
    void Close() override;

    List<Ref<::ListItem_Event_DrawReward>> ListItem_Event_DrawReward;

private:
    void Show(int tab); // of the table of lots
};

class DrawEventCon : public Component {
public:
    void Open();
    void UpadateUI();
    void SetSelectReward();
    void SetListItem(ListItem_Event_Draw& listItem, int arr, int id);

    // --- Presses
    void ClickDraw(const Ref<ListItem_Event_Draw>& listItem);
    void ClickDrawAll(); // lot after lot, until one has the prize
    void ClickDrawList();
    void ClickSelectReward();
    void DrawRewardSelect(const Ref<ListItem_Event_DrawReward>& listItem);
    void ClickReward(); // takes the floor's reward, or goes to the next floor
    void ClickExplain();
    void ClickExplainButton();
    std::string GetExplain();
    void Reward_ConfirmRecive(bool confirm);
    void Next_ConfirmRecive(bool confirm);

    // --- What the server says to: the choice of the floor's reward, a lot, that reward, the next floor.
    void DrawRewardSelectResult();
    void DrawResult(int did);
    void RewardResult();
    void NextResult();

    Ref<Text> Text_EventPeriod, Text_GoodsName, Text_GoodsCnt;
    Ref<ItemIcon_New> Item_Goods, _ItemIcon; // what a lot costs; the floor's reward
    Ref<Image> Image_Filter, Image_Eff, Button_Type1_Reward, Button_DrawAll;
    Ref<SceneObject> Button_Explain, Obj_Badge, Image_Change, Image_NotSet, Obj_CompleteAllReward;
    Ref<Text> Text_Floor, Text_RewardItemExplain, Text_Reward, Text_Change;
    List<Ref<ListItem_Event_Draw>> list_ListItem_Event_Draw;
    Ref<::DrawRewardCon> DrawRewardCon;
    const _TextData_ItemInfo_New* goodItemInfo = nullptr;
    Ref<ListItem_Event_Draw> tempListItem;              // the lot that was asked for
    Ref<ListItem_Event_DrawReward> tempListItem_Reward; // the reward that was
    bool bPicking = false; // DrawResult is at work: whoever hears of the lot from it can't ask for another one yet

    DrawEventCon() : Component(Steps::None) {}

private:
    bool Ask(const Ref<ListItem_Event_Draw>& lot); // false when nothing was asked
    void DrawNext();
    bool ShowChosenReward(int id);                      // 0 while there is none; false for one that isn't known
    void ShowRewardButton(int state, bool isLastFloor); // DrawFloor

    bool drawsAll = false;
};
