// The right side of the older skill window: the chosen skill, the places of the present preset, and the passive ones.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

class ItemIcon_New;
class MugongCon_Detail_Info;
class Text;

// A place of a preset.
class SkillInfo_Single : public Component {
public:
    void Set(int iSkillIndex); // empty for a skill that isn't learned

    Ref<ItemIcon_New> skillIcon;
    Ref<Text> Text_SkillName, Text_SkillLV;

    SkillInfo_Single() : Component(Steps::None) {}
};

class MugongCon_SkillInfo : public Component {
public:
    void ClickSkillListItem(int SkillIndex); // 0 for none
    void UpdateInfo();
    void Close();
    void MugongCon_Detail_InfoClosed();

    // --- Presets
    void ClickPreSetTab(int TabNum); // from 1
    void Update_QuickSlotPreSetChange();
    // Whether the place takes the chosen skill; else it tells why.
    bool NeedInteract_QuickSlotSkill(int SkillSlot) const;
    void Click_QuickSlotSkill(int SkillSlot); // lays the chosen skill there, whatever its type
    void Click_PreSetSkill(int Num);          // a place of the shown preset, as PutOnPlace has it
    bool IsChoosing() const;                  // a press on the main screen's bar for skills lays the chosen one there
    void PutOnPlace(int place);               // the chosen skill, if it fits; or takes off what lies there

    // --- Skills that are always on: two places for each of three kinds
    void Click_PassiveSkill(int Num);
    void Click_PassiveSkillBonus(int i);
    void Update_SelectedQuickSlot_PassiveSkill();
    void SetBottonCon();

    Ref<::MugongCon_Detail_Info> Detail_Info;
    List<Ref<Text>> Text_PreSetTab, Text_PassiveEffect, Text_PassiveBonus;
    List<Ref<SceneObject>> Image_Selelted_PreSetTab;
    List<Ref<SkillInfo_Single>> SkillInfo;
    List<Ref<ItemIcon_New>> SkillIcon_Passive;
    Ref<SceneObject> PassiveSeletedItem1, PassiveSeletedItem2; // frames of the places that take the chosen skill
    int QuickSlotArrayNum = 3;                                 // places of a preset
    int iSeletedPreSetTab = 1;                                 // from 0, unlike the numbers of the tabs

    MugongCon_SkillInfo() : Component(Steps::None) {}

private:
    int Chosen() const; // 0 while none is shown
};
