// The right side of the older skill window: the chosen skill, the places of the present preset, and the passive places.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "protocol/SkillBars.h"

class ItemIcon_New;
class MugongCon_Detail_Info;
class Text;

// A place of a preset.
class SkillInfo_Single : public Component {
public:
    void Set(int iSkillIndex); // empties the place if the player hasn't learned the skill

    Ref<ItemIcon_New> skillIcon;
    Ref<Text> Text_SkillName, Text_SkillLV;

    SkillInfo_Single() : Component(Steps::None) {}
};

class MugongCon_SkillInfo : public Component {
public:
    void ClickSkillListItem(int SkillIndex); // SkillIndex: 0 for none
    void UpdateInfo();                       // skills or places have changed
    void Close();
    void MugongCon_Detail_InfoClosed(); // no skill is chosen any more

    // --- Presets
    void ClickPreSetTab(int TabNum);     // changes to that preset; TabNum: counted from 1
    void Update_QuickSlotPreSetChange(); // shows the preset in use
    // Whether the chosen skill fits on this place, counted over all presets.
    bool NeedInteract_QuickSlotSkill(int SkillSlot) const;
    void Click_PreSetSkill(int Num); // Num: a place of the preset that is shown, from 0
    bool IsChoosing() const;         // if so, a press on the skill bar of the main screen puts the chosen skill there
    // Puts the chosen skill there if it fits, or takes off the skill that lies there. If it doesn't fit, a toast says
    // so. SkillSlot: counted over all presets.
    void Click_QuickSlotSkill(int SkillSlot);

    // --- Passive places, where a skill works all the time. They lie in pairs, see SkillBars
    void Click_PassiveSkill(int Num);             // puts the chosen skill there, or takes off what lies there
    void Click_PassiveSkillBonus(int i);          // changes to that set of passive skills; i: from 0
    void Update_SelectedQuickSlot_PassiveSkill(); // marks the set in use
    void SetBottonCon();                          // shows the skills on these places, and what they give

    Ref<::MugongCon_Detail_Info> Detail_Info;
    List<Ref<Text>> Text_PreSetTab, Text_PassiveEffect, Text_PassiveBonus;
    List<Ref<SceneObject>> Image_Selelted_PreSetTab;
    List<Ref<SkillInfo_Single>> SkillInfo;
    List<Ref<ItemIcon_New>> SkillIcon_Passive;
    // frames around the two places that take the chosen skill
    Ref<SceneObject> PassiveSeletedItem1, PassiveSeletedItem2;
    int QuickSlotArrayNum = SkillBars::PlacesOnPage; // how many places a preset has
    int iSeletedPreSetTab = 1;                       // counted from 0, unlike TabNum

    MugongCon_SkillInfo() : Component(Steps::None) {}

private:
    int Chosen() const; // the skill in the panel; 0: none
    // A place of the preset that is shown, from 0, as it is counted over all presets.
    int OverAllPresets(int place) const { return place + QuickSlotArrayNum * iSeletedPreSetTab; }
};
