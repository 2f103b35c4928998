// Learned skills, quick slots and automatic use.
#pragma once

#include "engine/Standard.h"

// A learned skill. Its cool-downs end at a real time since the client's start.
struct SkillData {
    int iSkillIndex = 0, iSkillLevel = 0, iSkillProficiencyLevel = 0;
    uint32_t iSkillExp = 0;
    float fEndTime_OwnCool = 0, fEndTime_TypeCool = 0, fEndTime_WholeCool = 0;
    int iSkillAddLevel = 0; // levels that items add to the learned level

    static constexpr float WholeCool = 1; // seconds that all skills wait after any of them
};

struct QuickSlot_Info {
    int iType = 0; // a value of SlotContent
    int iIndex = 0;
    uint64_t dwItem_Unique = 0;
    int iAutoUse = 0;

    void ToNone() { *this = {}; }
    // False if the item is unknown or the player hasn't learned the skill; the slot then stays as it was.
    bool RegistItem(uint64_t dwItem_Unique, int iAutoUse, int iIndex);
    bool RegistSkill(int SkillIndex, int iAutoUse);
};
