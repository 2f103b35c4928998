// What a point of a meridian asks for before it can be opened, beside its price. The client tells it, and the server
// refuses.
#pragma once

#include "protocol/Stated.h"
#include "protocol/TitlesOfLevels.h"

#include <cstdint>

// As the column "condition" of Harvolen_GyeongMaekInfo says it. How windows write each of them:
// TextData_GyeongMaekInfo::Condition_Receive.
enum class MeridianCondition : int32_t { None = 0, Title = 1, Skill = 2 };

// One of them, and what it depends on. TextData_GyeongMaekInfo::ConditionCheck_Receive fills it in for the client, and
// MayOpen in server/growth/Meridians.cpp for the server; everything else asks these two.
struct MeridianTerms {
    MeridianCondition Asked{};
    int Value = 0;         // the title or the skill that is asked for
    Stated<int> Title;     // that he has
    Stated<bool> HasSkill; // he has learned that skill
};
constexpr bool AreMet(const MeridianTerms& terms) {
    switch (terms.Asked) {
    case MeridianCondition::None: return true;
    case MeridianCondition::Title: return TitlesOfLevels::Reaches(terms.Title, terms.Value);
    case MeridianCondition::Skill: return terms.HasSkill;
    }
    return true;
}
