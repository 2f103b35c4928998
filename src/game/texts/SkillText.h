// How all windows write what they say of a skill: its name with its level, such as "연환각 Lv.3", the stage of its
// training, its cool-down, the energy that it takes and how far it reaches. The levels that items and gems add stand
// behind the name in green: "연환각 Lv.3(+2)".
//
//     row.TextSkillName->SetText(SkillText(info->Skill_Name, level, HeldSkills::AddedLevels(skill)));
#pragma once

#include "engine/Standard.h"

class _TextData_SKillInfo_New;

std::string SkillText(const std::string& name, int level, int added = 0); // name: can be in the colour of its grade
std::string SkillLevelText(int level); // "3": the level alone, within words that say what it is
// "3단계": the stage of its training. words: the key of what stands behind the number, or of a text with a place for it
std::string SkillStageText(int stage, const std::string& words);
std::string CoolTimeText(int milliseconds); // how long it can't be used again, such as "3.5초"
std::string EnergyText(int energy);         // "12": how much energy it takes
// How far it reaches by the table, such as "5칸". Its Reach is that with what the player's stats add.
std::string RangeText(const _TextData_SKillInfo_New& skill);
