/*
 * Loads the odds and prices of raising skills into a dictionary by grade and then by level, and
 * finds the row for a given skill. A lookup passes through the skill table first: the skill's
 * number and level give its row there, and that row's type, grade and level lead to the row here.
 * Both tables have to be loaded before a lookup can find something.
 */
#include "tables/combat/TextData_SkillUpgradeInfo.h"

#include "protocol/enums/Combat.h"
#include "tables/TableReader.h"
#include "tables/combat/TextData_SKillInfo.h"

TextData_SkillUpgradeInfo& TextDataHolder::GetTextData_SkillUpgradeInfo() {
    return Held<TextData_SkillUpgradeInfo>();
}
static const TableResource skillUpgradeInfo("Harvolen_SkillUpgradeInfo", TextDataHolder::GetTextData_SkillUpgradeInfo,
                                            &TextData_SkillUpgradeInfo::ReadTextData);

bool TextData_SkillUpgradeInfo::ReadTextData(std::string_view text) {
    // The first row for a grade and level wins below, so rows of an earlier reading would keep
    // their places if they stayed.
    m_dicTextData_SKillInfo_New.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Grade = 1 };
        auto* upgrade = NewRow<_TextData_SkillUpgradeInfo>();
        row.Read(Grade, upgrade->iSkill_Rank, upgrade->_i32TargetSkillTypeBit, upgrade->iSkill_Level,
                 upgrade->iSuccessTic, upgrade->iKeepTic, upgrade->iFaildTic, upgrade->iPrice);
        auto& levels = m_dicTextData_SKillInfo_New.Ensure(upgrade->iSkill_Rank);
        if (!levels.Contains(upgrade->iSkill_Level)) levels.Add(upgrade->iSkill_Level, upgrade);
    });
}

bool _TextData_SkillUpgradeInfo::Check_TypeBit(SkillType_New eSkillType) {
    return eSkillType != SkillType_New::Berserk;
}
_TextData_SkillUpgradeInfo::Percentages _TextData_SkillUpgradeInfo::Chances() const {
    // The divisor is a floating-point number, so parts of a percent survive: 255,000 becomes 25.5.
    return {.fSuccessPer = GetPerFromTic(iSuccessTic),
            .fKeepPer = GetPerFromTic(iKeepTic),
            .fFaildPer = GetPerFromTic(iFaildTic)};
}
const _TextData_SkillUpgradeInfo* TextData_SkillUpgradeInfo::GetPerposeSkillUpgradeData(int i32skill_Index,
                                                                                        int i32SkillLevel) const {
    const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(i32skill_Index, i32SkillLevel);
    if (!skill || !_TextData_SkillUpgradeInfo::Check_TypeBit(skill->_SkillDetailType)) return nullptr;
    // Grade and level come from the skill's row, not from the argument, which may be FirstLevel
    // instead of a real level.
    const auto* levels = m_dicTextData_SKillInfo_New.Find(skill->iSkill_Grade);
    return levels ? levels->Get(skill->iSkill_Level) : nullptr;
}
