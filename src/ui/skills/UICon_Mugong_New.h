// The window of the skills: those that the character has learned and, behind them, those that its class can still
// learn, one tab for each kind. The chosen one stands beside the list in full.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/RowSelection.h"
#include "ui/framework/UICon.h"

class EffectEndEvent;
class InfinitScroll;
class ItemIcon_New;
class ListItem_Skill;
class MugongCon_SkillInfo_New;
class Text;
class _TextData_SKillInfo_New;
enum class SkillNews : int32_t;
enum class enum_SkillTypeOrderTap : int32_t;

class UICon_Mugong_New : public UICon {
public:
    // --- Its life. Opening it a second time closes it.
    void Open() override;
    void OpenSound() override;
    void Close() override;

    // --- The list (UICon_Mugong_New_List.cpp)
    void ClickMainTap(int _Maintap); // of enum_SkillTypeOrderTap
    void ShowTabOf(int skill);       // the one that lists it
    void ShowSkill(int skill);       // there, in full
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void Select_ListItem(const Ref<SceneObject>& listItem); // marks that row; none takes the mark away
    void BadGeUpdate(SkillNews what, int SkillIndex);       // the dots of its tab and its row

    // --- What has changed
    void UpdateInfo(bool NeedReSetListItem); // with true also which skills there are
    void UpdateCool();
    void On_Eff_SkillLevelUp(int listKey);

    // --- Buttons
    void ClickUpgradeBtn();   // to the training
    void ClickBreakthrough(); // to the older window, where stones raise a skill

    // --- Places on the bars (UICon_Mugong_New_Places.cpp)
    void ClickPresetListItem(int place); // puts the shown skill there; while none is shown, it takes off what is there
    void Click_PassiveSkillBonus(int i); // another set of skills that are always on
    void SetImage(int SlotNum, int type, int ProcessSkillIndex); // the server has changed a place; type of CP_QuickSlot
    // Whether it wants the press on a place of the main screen, because the player is choosing one.
    bool NeedInteract_QuickSlotSkill(int SkillSlot) const; // of the bar that only takes skills
    bool NeedInteract_QuickSlotItem(int SkillSlot, int& SkillIndex);
    void Click_QuickSlotSkill(int SkillSlot);

    Ref<::InfinitScroll> InfinitScroll;
    Ref<MugongCon_SkillInfo_New> _MugongCon_SkillInfo;
    Ref<Text> Text_Title, Text_NoneList, text_BonusStat, text_AddSkillPoint, _Text_SkillUpgrade;
    Ref<SceneObject> _Obj_NoneSkill, Obj_UpgradeBtn, Obj_Line;
    List<Ref<ItemIcon_New>> Icon_Passive;    // on the places of skills that are always on
    List<Ref<SceneObject>> _obj_PassiveMark; // there, while the chosen skill can go to them
    List<Ref<Text>> Text_PassiveBonus;       // the sets of such places
    List<Ref<SceneObject>> _obj_PassiveBonus_Select;
    List<Ref<Text>> Text_MainTap;
    List<Ref<SceneObject>> Text_MainTap_Badge, Img_MainTap_Selected;

    enum_SkillTypeOrderTap enum_MainTap; // Null: none yet
    List<int> List_SkillIndex;           // as the tab lists them
    List<int> List_CheckedSkill;         // seen since it was opened
    int Selected_SkillID = 0;

    UICon_Mugong_New();

private:
    // The tab that lists a skill; none for some. Awakenings stand beside light-footedness, whatever else they are.
    static std::optional<enum_SkillTypeOrderTap> TabOf(const _TextData_SKillInfo_New& row);
    void Init();
    void ShowTabBadges();
    void ListSkills(); // of the tab
    void TakeSpentPoints();
    void ShowAddedPoints();
    void ShowPassivePlaces();
    void MarkPassivePlaces(int skill); // when it could lie there; 0 for none
    void PlaceFrame(const Ref<SceneObject>& row);
    void SetListItem_MySkill(int skill, ListItem_Skill& row);
    void SetListItem_NoneRegistSkill(ListItem_Skill& row);
    void SetListItem_Common(int skill, int level, ListItem_Skill& row);
    List<Ref<ListItem_Skill>> Rows() const;

    bool _bIsInit = false;
    RowSelection<int> selection;
    Ref<EffectEndEvent> _Eff_SkillLevelUp;
};
