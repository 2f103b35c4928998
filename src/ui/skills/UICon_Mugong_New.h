// The window of the skills.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Mugong_New : public UICon {
public:
    void UpdateCool();
    void UpdateInfo(bool NeedReSetListItem);
    void SetImage(int SlotNum, int type, int ProcessSkillIndex); // a place on a bar has changed
    // Whether it wants the press on a place, because the player is choosing one.
    bool NeedInteract_QuickSlotSkill(int SkillSlot);
    bool NeedInteract_QuickSlotItem(int SkillSlot, int& SkillIndex);
    void Click_QuickSlotSkill(int SkillSlot);
    void On_Eff_SkillLevelUp(int index);
};
