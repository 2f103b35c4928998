// A skill in full: what it does, how far it is trained, and buttons to spend skill points on it. While one is shown, a
// press on a place of the main screen's bar puts it there. It stands in the skill window, and in others that show
// skills.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Mugong_Detail_TextSet;
class RectTransform;
class Text;
class _TextData_SKillInfo_New;
enum class SkillBaseType : int32_t;
enum class enum_OpenType : int32_t;

class MugongCon_SkillInfo_New : public UICon {
public:
    // --- Showing
    void ClickSkillListItem(int SkillIndex); // closes for a skill that the table lacks, such as 0
    void UpdateInfo();                       // the same skill after a change
    void Close() override;
    SkillBaseType GetCurrentSkillType() const;
    void ShowBonusPoints() const; // those left beside the ones thought of; a label of the skill window

    // --- Raising it by skill points. They are only thought of until the player confirms.
    void ClickPlus();
    void Click_SkillUpgrade(bool isUpgrade); // buys them; false takes them back
    static bool CheckCanGrowUpSkill(int SkillIndex);
    void ClickTeacher(); // to whom it is learned from
    void ClickWays();    // to those that points can still choose between
    void ClickChoose();  // goes the shown one, with a first point

    // --- Places on the bars (MugongCon_SkillInfo_New_Places.cpp)
    // Whether the shown skill can go to that place of the main screen's bar. Sets SkillIndex to it, or to 0.
    bool NeedInteract_QuickSlotItem(int SlotNum, int& SkillIndex) const;
    void Click_QuickSlotSkill(int SkillSlot);
    // Requests, also for the older window
    static void RegistPreSetSkill(int place, int skill);
    static void RemovePreSetSkill(int place);
    static void Regist_PassiveSkill(int SlotNum, int SkillIndex);
    static void Remove_PassiveSkill(int SlotNum);
    static void SelectPassiveSkillBonus(int i); // a set of 0 to 4

    enum_OpenType _e_OpenType{};
    int _iSelectedSkillIndex = 0, _iSelectedSkillLevel = 0; // 0 for none
    int iGrownSkillPoint = 0;                               // thought of
    const _TextData_SKillInfo_New* textdata = nullptr;

    Ref<ItemIcon_New> _SkillIcon;
    Ref<Text> _Text_Name, _Text_Grade, _Text_SkillLevel, _Text_SkillUpgrade;
    List<Ref<Mugong_Detail_TextSet>> mugong_Detail_TextSets;
    Ref<SceneObject> _LineObject;
    Ref<Button> _Button_Upgrade, _Button_GrowUp, _Button_Teacher, _Button_Ways, _Button_Choose;
    Ref<SceneObject> _Button_Plus;
    Ref<RectTransform> rect_Content;

private:
    struct {
        int Skill = 0, Points = 0;
    } laidOut;        // before a look at the ways
    bool ReadSkill(); // its level and row; false when the table lacks it
    // What the player can do about the skill. The ways are those that points can still choose between.
    enum class Offer { Nothing, Teacher, Choice, Training, TrainingOrWays };
    Offer OfferFor(bool canGrow) const;
    void SetBottonCon(bool canGrow);
    void SetDetailText();    // with what the points thought of would change
    bool IsShownOff() const; // an awakening whose looks are chosen: nothing is trained there
    void ShowUsable();       // which of its buttons can do something
    void ShowTraining();
};
