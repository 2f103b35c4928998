// The panel that describes one skill: what it does, how far it is trained, and buttons to spend skill points on it.
// While it shows a skill, a press on a place of the main screen's bar puts the skill there. The skill window has such a
// panel, and so have other windows that show skills.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class ItemIcon_New;
class Mugong_Detail_TextSet;
class RectTransform;
class Text;
class UICon_Mugong_New;
class _TextData_SKillInfo_New;
enum class SkillBaseType : int32_t;
enum class enum_OpenType : int32_t;

class MugongCon_SkillInfo_New : public UICon {
public:
    // --- Showing
    void ClickSkillListItem(int SkillIndex); // shows this skill; closes if the table lacks it, as for 0
    void UpdateInfo();                       // shows the same skill anew after a change
    void Close() override;
    SkillBaseType GetCurrentSkillType() const;

    // --- Raising the skill by skill points. They are only planned until the player confirms.
    void ClickPlus();
    void Click_SkillUpgrade(bool isUpgrade); // true spends the planned points, false drops them
    static bool CheckCanGrowUpSkill(int SkillIndex);

    // --- Raising it with a stone or a book (MugongCon_SkillInfo_New_Materials.cpp)
    enum class Check_CanUprageSkill_Result : int32_t {
        CanUpgrade = 0,
        CanUpgrade_GyenugMackSkill = 1, // a skill of the meridians takes no item
        CanNotUpgrade_MaxLevel = 3,
        CanNotUpgrade_Not_Enough_Level = 4,
        CanNotUpgrade_Not_Enough_Item = 5,
        Error_TextData = 7,
        Error_TextData_UpgradeInfo = 8,
        Error_HoldSkill = 9
    };
    struct MaterialCheck {
        Check_CanUprageSkill_Result Result{};
        uint64_t Item = 0; // the unique id of the first item that would do
    };
    static MaterialCheck Check_CanUprageSkill(int SkillIndex, bool NeedMsg); // NeedMsg: also tells the player why not
    void Click_Upgrade();                                                    // does nothing without Test
    void Confirm_Click_Upgrade(bool bConfirm, uint64_t ItemUnique);          // the player has agreed to use that item

    // --- Places on the bars (MugongCon_SkillInfo_New_Places.cpp), numbered as GameMain::quickSlotItem has them
    // Whether the shown skill can go to that place of the main screen's bar. Sets SkillIndex to the skill, or to 0.
    bool NeedInteract_QuickSlotItem(int serversPlace, int& SkillIndex) const;
    void Click_QuickSlotSkill(int serversPlace); // puts the shown skill there, or takes off what lies there
    static void PlayPlacing(bool isTakenOff);    // the sound of either
    static void SelectPassiveSkillBonus(int i);  // switches to this set of passive skills, 0 to 4

    enum_OpenType _e_OpenType{};
    bool Test = false;                                 // for developers: the request is sent without any check
    int _iSelectedSkillIndex = 0;                      // 0 for none
    int _iSelectedSkillLevel = 0;                      // as it is learned; the first one before that
    int iGrownSkillPoint = 0;                          // planned, not yet spent
    const _TextData_SKillInfo_New* textdata = nullptr; // the row of that level

    Ref<ItemIcon_New> _SkillIcon;
    Ref<Text> _Text_Name, _Text_Grade, _Text_SkillLevel, _Text_SkillUpgrade;
    List<Ref<Mugong_Detail_TextSet>> mugong_Detail_TextSets;
    Ref<SceneObject> _LineObject;
    Ref<Button> _Button_GrowUp, _Button_Upgrade; // the first spends the planned points, the second drops them
    Ref<SceneObject> _Button_Plus;
    Ref<RectTransform> rect_Content;

private:
    bool ReadSkill();                          // reads the skill's level and row; false if the table lacks it
    Ref<UICon_Mugong_New> SkillWindow() const; // the window around the panel; null in other windows
    void TellPoints() const;                   // the skill window shows how many remain besides the planned ones
    void ShowSkill();                          // with its buttons, after any change
    void SetBottonCon();                       // shows the buttons that raise the skill, if it can still rise
    void ShowUsable();                         // lights those that can do something now
    void SetDetailText();                      // also what the planned points would change
    bool IsShownOff() const; // an awakening in the window of looks, where nothing is raised or trained
    void ShowTraining();     // how far experience has brought the skill
    void SpendPoints();
};
