// Learned skills, quick slots and automatic use.
#pragma once

#include "engine/Standard.h"

// The ends of its cool-downs are in real time since the start.
struct SkillData {
    int iSkillIndex = 0, iSkillLevel = 0, iSkillProficiencyLevel = 0;
    uint32_t iSkillExp = 0;
    float fEndTime_OwnCool = 0, fEndTime_TypeCool = 0, fEndTime_WholeCool = 0;
    int iSkillAddLevel = 0; // what items add to the learned level
};

struct QuickSlot_Info {
    int iType = 0; // a SlotContent
    int iIndex = 0;
    uint64_t dwItem_Unique = 0;
    int iAutoUse = 0;

    void ToNone() { *this = {}; }
    // False, and the slot stays as it was, for an unknown item or a skill that the player doesn't hold.
    bool RegistItem(uint64_t dwItem_Unique, int iAutoUse, int iIndex);
    bool RegistSkill(int SkillIndex, int iAutoUse);
};
