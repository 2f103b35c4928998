// Texts for the options of gems.
#pragma once

#include "engine/Containers.h"
#include "protocol/Growth.h"
#include "protocol/enums/Items.h"

struct GemData;
struct Sprite;

namespace GemTexts {
std::string StatOf(int stat, int value); // "체력", or the name of the skill that it raises
std::string StatOf(const stGemOption& option);
std::string ValueOf(int stat, int value);
std::string ValueOf(const stGemOption& option);
std::string Line(int stat, int value); // the stat and its value
std::string Line(const stGemOption& option);
// The gem's options without the empty ones, the main one first.
List<stGemOption> OptionsOf(const GemData& gem);
std::shared_ptr<Sprite> IconOf(const GemData& gem);

// The stat that raises a skill. Its value is the skill's id.
constexpr int SkillLevel = static_cast<int>(Item_Option::ITO_INDEX_SKILL_UP);
} // namespace GemTexts
