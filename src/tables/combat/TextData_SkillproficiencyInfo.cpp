/*
 * Reads what a skill's levels of proficiency need and give into three parallel lists, and keeps
 * the rows by the skill's number. The same position in the three lists means the same level.
 */
#include "tables/combat/TextData_SkillproficiencyInfo.h"

#include "engine/Log.h"
#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_SkillproficiencyInfo& TextDataHolder::GetTextData_SkillProficiencyInfo() {
    return Held<TextData_SkillproficiencyInfo>();
}
static const TableResource skillProficiencyInfo("Harvolen_SkillproficiencyInfo",
                                                TextDataHolder::GetTextData_SkillProficiencyInfo,
                                                &TextData_SkillproficiencyInfo::ReadTextData);

bool TextData_SkillproficiencyInfo::ReadTextData(std::string_view text) {
    m_dicTextData_SkillProficiencyInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Experience = 3 };
        auto* skill = NewRow<_TextData_SkillproficiencyInfo>();
        row.Read(0, skill->iIndex, skill->iBuff_Index);
        // The number must be read before this, since both text keys are built from it.
        skill->strSkillName = Localization::NameOfRow(fmt::format("SkillproficiencyInfo.SkillName.{}", skill->iIndex),
                                                      fmt::format("SkillInfo.SkillName.{}", skill->iIndex));
        // A level takes three neighbouring columns and Read returns the one after them: level 1 is
        // in columns 3 to 5, level 2 in 6 to 8, level 30 in 90 to 92.
        for (int level = 0, column = Experience; level < skill->iEachSkill_NeedExp.Count(); level++)
            column = row.Read(column, skill->iEachSkill_NeedExp[level], skill->iEachSkill_Damage[level],
                              skill->iEachSkill_ResetReward[level]);
        // The first row of a skill is kept; a repeated one is logged and dropped.
        if (m_dicTextData_SkillProficiencyInfo.Contains(skill->iIndex))
            Log::Info("스킬 키 겹침 :{}", skill->iIndex);
        else
            m_dicTextData_SkillProficiencyInfo.Add(skill->iIndex, skill);
    });
}
