// The page of the dungeon window with the tower: its floors, the details of one floor, and winning floors without a
// fight.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UICon.h"

class Image;
class InfinitScroll;
class ItemIcon_New;
class Slider;
class Text;
class _TextData_InfinityTower;

// A monster on the chosen floor.
class ListItem_InfinityTower_NPCInfo : public Component {
public:
    void SetListItem(const std::string& strImg, const std::string& strName, int iGrade); // iGrade: a value of NpcType

    int i32NPC_ID = 0;
    Ref<Image> Image_NPC, Image_Kind;
    Ref<Text> Text_NPC, Text_Kind;

    ListItem_InfinityTower_NPCInfo() : Component(Steps::None) {}
};

// The details of the chosen floor.
class Control_TowerInfo : public UICon {
public:
    // Shows that floor. curFloor, bMaxClear: i32CurFloor and bMaxClear of Control_Dungeon_InfinityTower.
    void SetInfo(const _TextData_InfinityTower& row, int curFloor, bool bMaxClear);
    void UpdateCount(int iEnterCount); // how many entries are left today
    enum Tab { About, Rewards };
    void ClickTab(Tab tab);
    void ClickGo(); // asks whether to enter the floor
    void ClickConfirm(bool confirm);
    void ClickSubdue(); // offers to win the floor again without a fight

    const _TextData_InfinityTower* textData_TowerInfo = nullptr;
    List<Ref<ItemIcon_New>> _Arr_First_Reward, _Arr_Again_Reward;
    Ref<SceneObject> Con_Info, Con_Reward;
    Ref<Image> Btn_Move, Btn_Subdue;
    List<Ref<Text>> Text_Tab, _TextExp; // _TextExp: the experience for the first victory and for later ones
    List<Ref<SceneObject>> _SelectTab;
    Ref<Text> Text_NoPotions, Text_Count_Go, Text_Count_Subdue, _Text_Level;
    List<Ref<ListItem_InfinityTower_NPCInfo>> _Arr_NPCInfo;

private:
    void ShowMonsters(const _TextData_InfinityTower& floor);
};

// Wins a floor several times at once. Its source is UICon_InfinityTower_Skip.cpp.
class UICon_InfinityTower_Skip : public UICon {
public:
    void OpenUI(const _TextData_InfinityTower& row); // row: the floor
    void SetInfo(const SP_INFINITYTOWER_INFO& info); // takes over how many entries are left
    void SliderChange();
    void ConfirmButton();
    void CloseButton();
    void ClickPlus();
    void ClickMinus();
    void SkipReward() { CloseButton(); } // called when the player has seen the rewards

    Ref<Slider> _CountSlider;
    List<Ref<ItemIcon_New>> _Arr_ItemIcon;
    Ref<Text> _Text_Exp, _Text_Count, Text_Entries;
    const _TextData_InfinityTower* _TextData_TowerInfo = nullptr;
    int iChallengeCount = 0; // how many entries are left
    int iCurrentCount = 0;   // how many of them the player has chosen
};

class Control_Dungeon_InfinityTower : public UICon {
public:
    static Ref<Control_Dungeon_InfinityTower> Loaded(); // null until the dungeon window has been opened
    void Open() override;
    void OpenSound() override {}
    void SetTowerInfo(const SP_INFINITYTOWER_INFO& info);
    void SetScrollList(); // lists the floors and scrolls to the next one
    void SelectFloor(int floor);
    void UpdateUI(); // shows the floors and the chosen one anew
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;

    Ref<InfinitScroll> infinitScroll;
    Ref<Control_TowerInfo> control_TowerInfo;
    Ref<UICon_InfinityTower_Skip> uICon_InfinityTower_Skip;
    int i32CurFloor = 0;                                      // the floor that the player has to win next
    bool bMaxClear = false;                                   // the player has won the highest floor
    const _TextData_InfinityTower* selectItem_Info = nullptr; // the chosen floor
};

class ListItem_InfinityTower : public ListItem {
public:
    void ClickListItem() override;
    // _curFloor: the floor that the player has to win next.
    void SetData(int _curFloor, const _TextData_InfinityTower& _info, bool isSelected);

    Ref<Text> text_Floor, _Text_State;
    Ref<Image> image_Floor;
    Ref<SceneObject> _NextLine, _LockObject, _SelectObject, _ClearObject;
};
