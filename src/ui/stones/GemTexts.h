// What the options of gems say, one by one and all together.
#pragma once

#include "engine/Containers.h"
#include "protocol/Growth.h"
#include "protocol/enums/Items.h"

struct GemData;
struct Sprite;

namespace GemTexts {
std::string StatOf(int stat, int value); // "체력"; the name of a skill that is raised
std::string StatOf(const stGemOption& option);
std::string ValueOf(const stGemOption& option);
std::string Line(const stGemOption& option); // both
std::string Line(int stat, int value);
// Its options with something in them, the main one first.
List<stGemOption> OptionsOf(const GemData& gem);
std::shared_ptr<Sprite> IconOf(const GemData& gem);

// The stat that raises the skill named by its value.
constexpr int SkillLevel = static_cast<int>(Item_Option::ITO_INDEX_SKILL_UP);
} // namespace GemTexts
