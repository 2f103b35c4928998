// A line about a skill: a label such as "cool-down" and, beside or below it, the skill's value. Lines without a value
// are hidden.
#pragma once

#include "engine/Component.h"

class Text;
class _TextData_SKillInfo_New;
class _TextData_SkillproficiencyInfo;
enum class enum_MugongDetail_Text : int32_t;

// How much more harm a trained skill does at this stage, such as "피해 +3%". training: null for skills without training
std::string HarmOfStage(const _TextData_SkillproficiencyInfo* training, int stage);

class Mugong_Detail_TextSet : public Component {
public:
    // plusStat: levels that the player is about to buy; the line shows the value before and after them. If the table
    // lacks the level, the line stays as it is.
    void Set(int SkillIndex, int SkillLevel, int plusStat);

    enum_MugongDetail_Text _enum_MugongDetail_Text{};
    Ref<Text> Text_Key, TextValue;

    Mugong_Detail_TextSet() : Component(Steps::None) {}

private:
    std::string GetKey() const; // the label
    std::string GetKeyValue(const _TextData_SKillInfo_New& now, int plus) const;
};
