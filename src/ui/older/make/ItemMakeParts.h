// What lies over the older window for making things: the results, told one by one, and a material beside what is worn
// in its place.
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
    void Open(int idx, int cnt, int sucCnt); // the thing, how many tries, and how many went well
    void ClickConfirm();                     // first shows the rest at once
    void Close();

    List<Ref<ListItem_ItemMakeResult>> _ListItem;
    Ref<Text> Text_Confirm, Text_Suc, Text_Fail;
    Ref<SceneObject> Button_Type1_Confirm;
    Ref<ScrollView> ScrollRect_Result;
    int CurSucCnt = 0, CurFailCnt = 0; // told so far

    ItemMakeResultContainer() : Component(Steps::None) {}

private:
    Routine Reveal();
    void ResultOne();
    bool IsHurried() const { return fTime == 0; } // the player wants the rest at once

    int MakeIDX = 0;             // the item
    int MakeCnt = 0, CurArr = 0; // rows to tell; the next one
    int piecesOfRow = 1;         // how many things each tells of
    float fTime = 1;             // seconds from row to row; 0 once the player has pressed
    bool bSkip = false;          // there are more to come
    List<int> list_Fail;         // the rows that tell of a failure
    RunningRoutine corRoutine;
};

class ItemMakeDetailView : public Component {
public:
    void Open(int idx);
    void Compare(); // with what is worn; of both it tells what the table has
    void Close();

    Ref<InnerDetailUIContainer> MakeItemDetailUIContainer, EquipItemDetailUIContainer;
    Ref<SceneObject> Button_Type1_Compare;
    uint64_t compareUid = 0; // what is worn in its place; 0 none

    ItemMakeDetailView() : Component(Steps::None) {}
};
