// The page of the event window for the lottery. Each floor has covered lots, one with the prize. The player first
// chooses the reward that the prize of the floor brings.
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
    Ref<SceneObject> Image_InActive; // covers a lot that isn't drawn yet
    Ref<SceneObject> pick_Effect;    // frames the lot that was drawn last
    Ref<SceneObject> Obj_Prize;      // marks the lot with the prize
    int Arr = 0, ID = 0;             // its position from 0; the row of its item in the table, or 0 while it is covered

    ListItem_Event_Draw() : Component(Steps::None) {}
};

class ListItem_Event_DrawReward : public Component {
public:
    void ClickSelect();

    Ref<::ItemIcon_New> ItemIcon;
    Ref<Text> Text_Name;
    Ref<SceneObject> Button_Select;
    Ref<SceneObject> Obj_Prize; // marks what the winning lot contains
    int ID = 0;

    ListItem_Event_DrawReward() : Component(Steps::None) {}
};

// Lists what the lots of a floor can contain, or the rewards that the player can choose for the floor.
class DrawRewardCon : public UICon {
public:
    void SetRewardList();       // what the lots can contain
    void SetSelectRewardList(); // the rewards to choose from
    void Close() override;

    List<Ref<::ListItem_Event_DrawReward>> ListItem_Event_DrawReward;
    Ref<Text> Text_Title;
    Ref<Text> Text_PrizeNote; // says how many lots win

private:
    void Show(int tab); // tab: _TextData_DrawEventInfo::Lots or Choices
};

class DrawEventCon : public Component {
public:
    void Open();
    void UpadateUI();       // shows how many lots the player can still pay
    void SetSelectReward(); // shows the floor, its chosen reward and what the buttons do now
    // Shows a lot; arr: its position from 0. id: the row of its item in the table, or 0 while it is covered.
    void SetListItem(ListItem_Event_Draw& listItem, int arr, int id);

    // --- Presses
    void ClickDraw(const Ref<ListItem_Event_Draw>& lot);
    void ClickDrawList();     // lists what the lots can contain
    void ClickSelectReward(); // lists the rewards to choose from
    void DrawRewardSelect(const Ref<ListItem_Event_DrawReward>& listItem);
    void ClickReward();                    // takes the floor's reward, or leads to the next floor
    void ClickExplain();                   // shows what the operator has written about this event
    void ClickExplainButton();             // the window's button for explanations
    std::string GetExplain();              // how the lottery goes
    void Draw_ConfirmRecive(bool confirm); // the answer to a question before a draw: yes opens tempListItem
    void Reward_ConfirmRecive(bool confirm);
    void Next_ConfirmRecive(bool confirm);

    // --- The server's answers: the reward is chosen, a lot is drawn, the reward is taken, the next floor has begun
    void DrawRewardSelectResult();
    void DrawResult(int did); // did: the row of the drawn item in the table
    void RewardResult();
    void NextResult();

    Ref<Text> Text_EventPeriod, Text_GoodsName, Text_GoodsCnt;
    Ref<ItemIcon_New> Item_Goods, _ItemIcon; // the item that a lot costs; the chosen reward of the floor
    Ref<Image> Image_Filter, Image_Eff, Button_Type1_Reward;
    Ref<SceneObject> Button_Explain, Obj_Badge, Image_Change, Image_NotSet, Obj_CompleteAllReward;
    Ref<Text> Text_Floor, Text_RewardItemExplain, Text_Reward, Text_Change;
    List<Ref<ListItem_Event_Draw>> list_ListItem_Event_Draw;
    Ref<::DrawRewardCon> DrawRewardCon;
    const _TextData_ItemInfo_New* goodItemInfo = nullptr;
    Ref<ListItem_Event_Draw> tempListItem;              // the lot that is being drawn
    Ref<ListItem_Event_DrawReward> tempListItem_Reward; // the reward that the player has chosen, until the answer comes

    DrawEventCon() : Component(Steps::None) {}

private:
    bool ShowChosenReward(int id); // id: 0 if none is chosen yet. False if the table doesn't have it.
    void ShowRewardButton(int state, bool isLastFloor); // state: a value of DrawFloor
};
