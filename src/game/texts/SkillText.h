// The name of a skill with its level, as all windows write it: "연환각 Lv.3". The levels that items and gems add stand
// behind it in green: "연환각 Lv.3(+2)".
//
//     row.TextSkillName->SetText(SkillText(info->Skill_Name, level, HeldSkills::AddedLevels(skill)));
#pragma once

#include "engine/Standard.h"

std::string SkillText(const std::string& name, int level, int added = 0); // name: can be in the colour of its grade
