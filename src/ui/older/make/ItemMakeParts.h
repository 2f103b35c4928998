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
    Ref<SceneObject> effCover; // shines over a success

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

    ItemMakeResultContainer() : Component(Steps::None) {}

private:
    struct Results {
        int MakeIDX, MakeCnt; // the item; how many rows
        int PiecesOfRow;      // how many items each row stands for
        List<int> list_Fail;  // the rows that show a failure
    };
    Routine Reveal(Results results);
    void ShowRow(const Results& results, int CurArr);

    enum class Pace { OneASecond, AtOnce, IsDone };
    Pace pace = Pace::IsDone;
    RunningRoutine corRoutine;
};

class ItemMakeDetailView : public Component {
public:
    void Open(int idx); // idx: the material
    void Compare();     // shows the worn item beside the material, both as the table has them
    void Close();

    Ref<InnerDetailUIContainer> MakeItemDetailUIContainer, EquipItemDetailUIContainer;
    Ref<SceneObject> Button_Type1_Compare;
    uint64_t compareUid = 0; // the item that is worn in its place; 0: none

    ItemMakeDetailView() : Component(Steps::None) {}
};
