// The older panel about a skill ("Mugong"), with a line for each of its properties. From the tenth level on a skill
// rises with a stone, which can fail.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class Image;
class ItemIcon_New;
class Text;

// Whether a skill can be raised, or why not.
enum class MugongCon_Detail_Info_Check_CanUprageSkill_Result : int32_t {
    CanUpgrade = 0,
    CanNotUpgrade_Skill = 1,
    CanNotUpgrade_MaxLevel = 2,
    CanNotUpgrade_Not_Enough_Level = 3,
    CanNotUpgrade_Not_Enough_Item = 4,
    CanNotUpgrade_EXP = 5,
    Error_TextData = 6,
    Error_TextData_UpgradeInfo = 7,
    Error_HoldSkill = 8,
    Null = 9
};

// A line of the panel; it is hidden when it has no value.
class SkillInfoText_Set : public Component {
public:
    void Show(const std::string& value);
    void Hide() { Object().SetActive(false); }

    Ref<Text> Kind, Value;

    SkillInfoText_Set() : Component(Steps::None) {}
};

class MugongCon_Detail_Info : public Component {
public:
    void Open(int iSkillIndex); // closes the panel if the player hasn't learned the skill
    void Close();               // also tells the window around it, where no skill is chosen any more
    int Selected_SkillID() const { return iSelected_SkillID; } // 0: none

    using Check_CanUprageSkill_Result = MugongCon_Detail_Info_Check_CanUprageSkill_Result;
    struct Check {
        Check_CanUprageSkill_Result Result{}; // CanUpgrade, or why the skill can't rise
        uint64_t Stone = 0;                   // the unique id of the stone that this would use up
    };
    Check Check_CanUprageSkill(int SkillIndex) const;
    void Click_Upgrade();                                           // asks with which stone to raise the skill
    void Confirm_Click_Upgrade(bool bConfirm, uint64_t ItemUnique); // ItemUnique: the stone that the player has chosen

    Ref<ItemIcon_New> ItemIcon_NewSkill;
    Ref<Image> Image_UpgradeButton;
    Ref<Text> Text_UpgradeButton, TextSkillName;
    Ref<SceneObject> skillInfoText_Set_Atk_Parent, skillInfoText_Set_Def_Parent;
    Ref<SkillInfoText_Set> skillInfoText_Set_Type, skillInfoText_Set_Atk_Job, skillInfoText_Set_Atk_Mana,
        skillInfoText_Set_Atk_CoolTime, skillInfoText_Set_Atk_Value, skillInfoText_Set_Atk_Range, skillInfoText_Set_Def;
    List<Ref<SkillInfoText_Set>> skillInfoText_Set_Effect;
    // For developers: the request is sent without check and question; what the skill does is indented by the length of
    // its name.
    bool Test = false, NeedTest = false;

    MugongCon_Detail_Info() : Component(Steps::None) {}

private:
    void ShowLines(); // by one of the next four; for other kinds of skills the lines stay as they are
    void SetSkillInfo_AttackPreSet();
    void SetSkillInfo_DeffensePreSet();
    void SetSkillInfo_ETCPreSet();
    void SetSkillInfo_PassivePreSet();
    void ShowKind(const Ref<SceneObject>& itsLines); // itsLines: those that only skills of this kind have
    void SetText_AblityExplain();                    // what the skill does, and in the next line the numbers
    void ShowButton();

    int iSelected_SkillID = 0;
};
