// The window of the skills, with one tab for each kind. A tab lists the skills that the character has learned and,
// after them, those that its class can still learn. A panel beside the list describes the chosen one.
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

// The tabs of the newer window of skills, UICon_Mugong_New.
enum class enum_SkillTypeOrderTap : int32_t {
    Acive = 0,
    Special = 1,
    lightness_Skill = 2,
    Passive = 3,
    Test_GradePassive = 4,
    Null = 5
};

class UICon_Mugong_New : public UICon {
public:
    // --- Its life. Opening it a second time closes it.
    void Open() override;
    void OpenSound() override;
    void Close() override;

    // --- The list (UICon_Mugong_New_List.cpp)
    void ClickMainTap(int _Maintap); // _Maintap: a value of enum_SkillTypeOrderTap
    void ShowTabOf(int skill);       // opens the tab that lists this skill
    void SetListItem(int listArr, const Ref<ListItem>& listItem, bool bData, int type) override;
    void ClickListItem(const Ref<SceneObject>& listItem) override;
    void Select_ListItem(const Ref<SceneObject>& listItem); // marks this row; null removes the mark
    void BadGeUpdate(SkillNews what, int SkillIndex);       // updates the dots of the skill's tab and row

    // --- What has changed
    void UpdateInfo(bool NeedReSetListItem); // true: also which skills there are
    void UpdateCool();
    void ShowBonusPoints(); // how many points remain besides those that the player has planned in the panel
    void On_Eff_SkillLevelUp(int listKey);

    // --- Buttons
    void ClickUpgradeBtn();   // opens the window that trains skills
    void ClickBreakthrough(); // opens the older window, where stones raise a skill

    // --- Places on the bars (UICon_Mugong_New_Places.cpp). place: in the one row that windows make of both bars, see
    // HeldSkills::OnPlace; serversPlace: as the server and GameMain::quickSlotItem number them.
    void ClickPresetListItem(int place); // puts the shown skill there; without one, empties the place
    void Click_PassiveSkillBonus(int i); // switches to another set of passive skills
    // Shows that the server has changed a place, whether or not this window is there. isOther: another active skill was
    // put there.
    static void SetImage(int serversPlace, bool isOther);
    // Whether the window takes a press on the main screen's bars, since the player is choosing a place for a skill.
    bool NeedInteract_QuickSlotSkill(int place) const; // on the bar that only takes skills
    bool NeedInteract_QuickSlotItem(int serversPlace, int& SkillIndex);
    void Click_QuickSlotSkill(int serversPlace);

    Ref<::InfinitScroll> InfinitScroll;
    Ref<MugongCon_SkillInfo_New> _MugongCon_SkillInfo;
    Ref<Text> Text_Title, Text_NoneList, text_BonusStat, text_AddSkillPoint, _Text_SkillUpgrade;
    Ref<SceneObject> _Obj_NoneSkill, Obj_UpgradeBtn, Obj_Line;
    List<Ref<ItemIcon_New>> Icon_Passive;    // the places for passive skills
    List<Ref<SceneObject>> _obj_PassiveMark; // marks on those places, while they can take the chosen skill
    List<Ref<Text>> Text_PassiveBonus;       // the buttons that choose a set of passive skills
    List<Ref<SceneObject>> _obj_PassiveBonus_Select;
    List<Ref<Text>> Text_MainTap;
    List<Ref<SceneObject>> Text_MainTap_Badge, Img_MainTap_Selected;

    enum_SkillTypeOrderTap enum_MainTap; // Null until a tab is opened
    List<int> List_SkillIndex;           // in the order of the open tab
    List<int> List_CheckedSkill;         // those that the player has seen since the window opened
    int Selected_SkillID = 0;

    UICon_Mugong_New();

private:
    // The tab that lists a skill; some skills have none. Awakenings always share the tab of the light-footed skills.
    static std::optional<enum_SkillTypeOrderTap> TabOf(const _TextData_SKillInfo_New& row);
    void Init();
    void ShowTabBadges();
    void ListSkills(); // fills List_SkillIndex for the open tab
    void ShowAddedPoints();
    void ShowPassivePlaces();
    void MarkPassivePlaces(int skill); // marks them if they can take this skill; 0 marks none
    void SetListItem_MySkill(int skill, ListItem_Skill& row);
    void SetListItem_NoneRegistSkill(ListItem_Skill& row);
    void SetListItem_Common(int skill, int level, ListItem_Skill& row);
    List<Ref<ListItem_Skill>> Rows() const;

    bool _bIsInit = false;
    RowSelection<int> selection;
    Ref<EffectEndEvent> _Eff_SkillLevelUp;
};
