// How all windows write what they say of a skill: its name with its level, such as "연환각 Lv.3", what it costs and how
// far it reaches. The levels that items and gems add stand behind the name in green: "연환각 Lv.3(+2)".
//
//     row.TextSkillName->SetText(SkillText(info->Skill_Name, level, HeldSkills::AddedLevels(skill)));
#pragma once

#include "engine/Standard.h"

class _TextData_SKillInfo_New;

std::string SkillText(const std::string& name, int level, int added = 0); // name: can be in the colour of its grade
// The level alone: "Lv.3", "Lv. 3" beside the older bars, or "3레벨" in questions.
enum class LevelOfSkill { Alone, AtOlderBars, InQuestion };
std::string LevelOfSkillText(int level, LevelOfSkill stands = LevelOfSkill::Alone);
std::string CoolTimeText(int milliseconds); // how long it can't be used again, such as "3.5초"
std::string EnergyText(int energy);         // what it takes from whoever uses it
// How far it reaches by the table, such as "5칸". Its Reach is that with what the player's stats add.
std::string RangeText(const _TextData_SKillInfo_New& skill);
