// A line about a skill: a name and, beside or below it, what the skill has there. Lines without a value fold away.
#pragma once

#include "engine/Component.h"

class Text;
enum class enum_MugongDetail_Text : int32_t;

std::string WithoutEmptyDecimals(std::string text); // "+25.00" reads "+25"
std::string CoolTimeText(int milliseconds);         // of a skill, in every window that lists it: "3.5초"

class Mugong_Detail_TextSet : public Component {
public:
    // With levels that the player thinks of buying it shows what they change. For a level that the table lacks the
    // line stays as it is.
    void Set(int SkillIndex, int SkillLevel, int plusStat);

    enum_MugongDetail_Text _enum_MugongDetail_Text{};
    Ref<Text> Text_Key, TextValue;

    Mugong_Detail_TextSet() : Component(Steps::None) {}

private:
    std::string GetKey(int skill) const;
    std::string GetKeyValue(int skill, int level, int plus) const;
};
