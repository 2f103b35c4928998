// The window of the settings.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Setting : public UICon {
public:
    static uint32_t GetSetting_Simplify_SkillEffect(); // 0 no, 1 on castle maps, 2 and 3 everywhere
    // Whether the skills of that character look plainer. Those of the own one never do.
    static bool bUse_Simplify_SkillEffect(uint32_t ui32who, int i32SkillIndex);
};
