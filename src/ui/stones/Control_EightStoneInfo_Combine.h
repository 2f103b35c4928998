// The list of eight stones for the shown board, and the details of the chosen one. For joining it only lists stones
// that the player has at least two of.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ListItem_EightStone;
class Text;
class UICon_EightStone;
class _TextData_EightStoneInfo;
class _TextData_SetItemInfo_New_New;

// The tabs for grades.
enum class EightStoneSubUITab : int32_t { None = -1, All = 0, Legend = 1, Hero = 2, Rare = 3, High = 4, Normal = 5 };

class Control_EightStoneInfo_Combine : public Component {
public:
    void Open();
    // tab: an EightStoneSubUITab. The first is for the player's press: it also closes the details, and is ignored while
    // a board is filled automatically. The second only changes the tab.
    void _ClickSubTab(int tab);
    void ClickSubTab(int tab);
    void ListAnew(); // after a change, in the same tab
    void ClickListItem(const Ref<ListItem_EightStone>& listItem);
    void ClickTick();       // ticking the box shows the list's first stone
    void ClickEightStone(); // puts the chosen stone on the board, or takes it off
    void OnClickClose();
    void DoublieClickCheck();    // no stone is chosen any more; called whenever the details close
    void ListRefresh(int stone); // updates its row, if the list has one
    Ref<ListItem_EightStone> FindListItem_Object(int Index) const;

    static constexpr int AllGrades = -1;
    int iClassList() const; // the grade that the open tab lists, or AllGrades

    // --- All places at once (Control_EightStoneInfo_Combine_Auto.cpp); the window is locked meanwhile
    void AutoEquiment();
    void AutoRelease();
    bool IsLocked() const;

    EightStoneSubUITab EightSubUITab = EightStoneSubUITab::None;
    // New stones that the list has shown, by grade; they lose their dots when the window closes.
    Dictionary<int, List<int>> _dic_Check_EightStoneIndex;

    List<Ref<ListItem_EightStone>> Rows; // the first one is copied for more
    List<Ref<Text>> Text_SubTab;
    List<Ref<SceneObject>> Obj_SubTab, Obj_SubTabSelected, Obj_SubTabBadge;
    Ref<SceneObject> Obj_Mark, Obj_MarkCheck;
    Ref<SceneObject> Obj_NoneList, AllOption, Obj_Lock;
    Ref<Text> Text_Lock;
    // --- The chosen stone
    Ref<Image> Image_Stone, Image_Equip, Button_TakeAll;
    List<Ref<SceneObject>> Obj_GradeEffects; // for the grades 2 to 5
    Ref<Text> Text_Name, Text_Equip, Text_EightStoneSetEff;
    List<Ref<Text>> Text_EightStoneEffs, Text_SetNum, Text_EightStoneDetailEff;
    List<Ref<SceneObject>> EightStone_Sets;

    Control_EightStoneInfo_Combine() : Component(Steps::None) {}

protected:
    void Disabled() override;

private:
    Ref<UICon_EightStone> Window() const;
    bool IsInfo() const; // the page of the boards is open, not that for joining
    void ShowBadges();
    void CloseDetails();
    void ListStone(const _TextData_EightStoneInfo& stone);
    ListItem_EightStone& NextRow();
    void MarkNew(ListItem_EightStone& row, int grade);
    void ShowRow(ListItem_EightStone& row); // whether the player has the stone and uses it, and how many are spare

    // --- Only on the page for joining
    void ListSpare();
    void TakeForJoining(const Ref<ListItem_EightStone>& listItem);

    // --- Only on the page of the boards
    void ListAll();
    void Choose(int stone, bool isSecondPress); // shows its details; a second press places it or takes it off
    void MarkPlaceOf(const _TextData_EightStoneInfo& stone);
    void ShowDetails(const _TextData_EightStoneInfo& stone);
    void ShowEquipButton(int stone);
    List<std::string> SetItemInfo(int index) const; // the lines with the stone's stats
    // Shows this set and how much of it the board has; iSetIndex: 0 for a stone without a set.
    void FindSetItem(int iSetIndex, int iType);
    // Marks the board's places that hold stones of the set, and returns how many they are.
    int CountAndMarkPlaces(const _TextData_SetItemInfo_New_New& set, int board);
    void ShowSetSteps(const _TextData_SetItemInfo_New_New& set, int placed);
    void SetLock(const std::string& notice); // locks the window under this notice; an empty one unlocks it
    bool CanAsk() const;                     // whether a request may be sent; if not, tells the player why
    // Runs IE_AutoEquiment or IE_AutoRelease under this notice, and unlocks the window however that ends.
    Routine Locked(std::string notice, Routine (Control_EightStoneInfo_Combine::*task)());
    Routine ReleaseAll(float pause);
    Routine IE_AutoEquiment();
    Routine IE_AutoRelease();

    int Arr = 0; // how many rows are filled
    // The chosen stone, whose details are shown, and its row or its place on the board, where it was pressed. A second
    // press there places the stone or takes it off, unless another stone is there by then.
    int chosen = 0;
    Ref<ListItem_EightStone> ListItem_Clicked;
    bool isLocked = false; // a board is being filled or emptied
};
