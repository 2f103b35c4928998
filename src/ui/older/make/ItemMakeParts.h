// Two panels over the older window for making items. One shows the results one after the other, the other one shows a
// material beside the item that is worn in its place.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class InnerDetailUIContainer;
class ItemIcon;
class ScrollView;
class Text;

class ListItem_ItemMakeResult : public Component {
public:
    Ref<::ItemIcon> ItemIcon;
    Ref<Text> Text_Name, Text_Result;
    Ref<SceneObject> effCover;

    ListItem_ItemMakeResult() : Component(Steps::None) {}
};

class ItemMakeResultContainer : public Component {
public:
    void Open(int idx, int cnt, int sucCnt); // idx: the item; cnt: how many tries; sucCnt: how many succeeded
    void ClickConfirm(); // the first press shows all other results at once, the next one closes the panel
    void Close();

    List<Ref<ListItem_ItemMakeResult>> _ListItem;
    Ref<Text> Text_Confirm, Text_Suc, Text_Fail;
    Ref<SceneObject> Button_Type1_Confirm;
    Ref<ScrollView> ScrollRect_Result;
    int CurSucCnt = 0, CurFailCnt = 0; // successes and failures that were shown so far

    ItemMakeResultContainer() : Component(Steps::None) {}

private:
    Routine Reveal();
    void ResultOne();
    bool IsHurried() const { return fTime == 0; } // the player wants the rest at once

    int MakeIDX = 0;             // the item that was made
    int MakeCnt = 0, CurArr = 0; // how many rows to show; the next row
    int piecesOfRow = 1;         // how many items each row stands for
    float fTime = 1;             // seconds from row to row; 0 once the player wants to see the rest at once
    bool bSkip = false;          // there are more rows to show
    List<int> list_Fail;         // the rows that show a failure
    RunningRoutine corRoutine;
};

class ItemMakeDetailView : public Component {
public:
    void Open(int idx);
    void Compare(); // shows the worn item beside the material, both as the table has them
    void Close();

    Ref<InnerDetailUIContainer> MakeItemDetailUIContainer, EquipItemDetailUIContainer;
    Ref<SceneObject> Button_Type1_Compare;
    uint64_t compareUid = 0; // the item that is worn in its place; 0: none

    ItemMakeDetailView() : Component(Steps::None) {}
};
