// The older window of skills.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Mugong : public UICon {
public:
    void BadGeUpdate(int type, int SkillIndex);
};
