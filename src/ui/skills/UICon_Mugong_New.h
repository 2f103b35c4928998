// The window of the skills.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Mugong_New : public UICon {
public:
    void UpdateCool();
    void On_Eff_SkillLevelUp(int index);
};
