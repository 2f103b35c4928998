// Learned skills, quick slots and automatic use.
#pragma once

#include "engine/Standard.h"

// A learned skill.
struct SkillData {
    int iSkillIndex = 0, iSkillLevel = 0;
    int iSkillProficiencyLevel = 0; // the stage of its training, from 0
    uint32_t iSkillExp = 0;         // the experience towards the next stage
    // When its cool-downs end, in real time since the client's start: its own one, that of skills of its kind, and that
    // of all skills. Its own one really ends earlier, by HeldSkills::SavedCoolTime; HeldSkills::CoolDownsOf tells when.
    float fEndTime_OwnCool = 0, fEndTime_TypeCool = 0, fEndTime_WholeCool = 0;
    int iSkillAddLevel = 0; // levels that items add to the learned level

    static constexpr float WholeCool = 1; // seconds that all skills wait after any of them
};

struct QuickSlot_Info {
    int iType = 0;              // a value of SlotContent
    int iIndex = 0;             // the row of the item or the skill
    uint64_t dwItem_Unique = 0; // 0 for a skill
    int iAutoUse = 0;           // 1: it is used by itself, see SP_QuickSlot_Auto_Type

    void ToNone() { *this = {}; }
    // False if the item is unknown or the player hasn't learned the skill; the slot then stays as it was.
    bool RegistItem(uint64_t dwItem_Unique, int iAutoUse, int iIndex);
    bool RegistSkill(int SkillIndex, int iAutoUse);
};
