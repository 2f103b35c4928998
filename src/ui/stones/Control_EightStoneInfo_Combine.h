// The list of eight stones of the shown board, and what tells of the chosen one. For joining it lists only what the
// player has more of than one.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/enums/Growth.h"

class Image;
class ListItem_EightStone;
class Text;
class UICon_EightStone;
class _TextData_EightStoneInfo;
class _TextData_SetItemInfo_New_New;

class Control_EightStoneInfo_Combine : public Component {
public:
    void Open();
    void _ClickSubTab(int tab); // by the player: nothing while the boards are filled by themselves
    void ClickSubTab(int tab);  // fills the list, in any case
    void ClickListItem(const Ref<ListItem_EightStone>& listItem);
    // While it is ticked, the first stone of the list shows its details at once.
    void ClickTick();
    void ClickMark(bool bCheck); // it is ticked now, or no longer
    void ShowFirstStone();
    void ClickEightStone(); // equips the chosen one, or releases it
    void OnClickClose();
    void DoublieClickCheck(); // forgets the chosen one
    // --- After an answer, one row anew
    void ListRefresh(int iArr, bool bEquip); // whether its stone lies on the board
    void ListRefresh_Equip(int iArr);        // of a stone that gives way to another one
    Ref<ListItem_EightStone> FindListItem_Object(int Index) const;

    // --- All places at once (Control_EightStoneInfo_Combine_Auto.cpp); nothing else works meanwhile
    void AutoEquiment();
    void AutoRelease();
    bool IsLocked() const;

    EightStoneSubUITab EightSubUITab = EightStoneSubUITab::None;
    static constexpr int AllGrades = -1;
    int iClassList = AllGrades; // the grade that is listed
    // New stones that the player has seen now, by grade.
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
    bool IsInfo() const;
    void ShowBadges();
    void CloseDetails();
    void ListAll();
    void ListSpare(); // for joining
    void ListStone(const _TextData_EightStoneInfo& stone, bool isInfo);
    ListItem_EightStone& NextRow();
    void MarkNew(ListItem_EightStone& row, bool canBeNew);
    void ShowRow(ListItem_EightStone& row, bool isDimmed, bool isPlaced);
    void PressHeld(const ListItem_EightStone& row);
    void ShowDetails(const _TextData_EightStoneInfo& stone);
    void ShowEquipButton(int stone);
    List<std::string> SetItemInfo(int index) const;
    void FindSetItem(int iSetIndex, int iType);
    int MarkPlacesOfSet(const _TextData_SetItemInfo_New_New& set, int board); // counts them
    void ShowSetSteps(const _TextData_SetItemInfo_New_New& set, int count);
    void SetLock(const std::string& notice); // empty: unlocks
    bool CanAsk() const;                     // says why not
    Routine ReleaseAll(float pause);
    Routine IE_AutoEquiment();
    Routine IE_AutoRelease();

    int Arr = 0;                               // rows that are filled
    Ref<ListItem_EightStone> ListItem_Clicked; // the chosen one
    bool bFirst = true;                        // the list was filled anew: the next press only chooses
    bool bDoubleClick = false; // the last press was another one on the chosen stone: it equips it or releases it
};
