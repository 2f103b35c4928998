/*
 * Joins the texts of a floor's boss skills, skipping skills without a table row; a line break is
 * added only once there is text before it.
 */
#include "game/state/RaidRules.h"

#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"

std::string RaidRules::On(Step step) const {
    std::string lines;
    if (const auto found = Rules.find(step); found != Rules.end())
        for (const int skill : found->second)
            if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill))
                lines += (lines.empty() ? "" : "\n") + row->Skill_Explain;
    return lines;
}
