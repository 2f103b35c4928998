/*
 * Reads the table of buffs, with a row for each level of a buff, and writes the text that tells
 * what a buff does. The reading fills m_dicTextData_BuffInfo, which the text functions search
 * later. For an additional skill, the path leads from the buff's formula to the row of the skill,
 * from there to the buff that this skill causes, and back to lines of text. So that text needs the
 * table of skills as well as this one.
 */
#include "tables/combat/TextData_BuffInfo.h"

#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/CountTexts.h"
#include "protocol/Formulas.h"
#include "protocol/enums/Combat.h"
#include "tables/TableReader.h"
#include "tables/combat/EffectTexts.h"
#include "tables/combat/TextData_SKillInfo.h"

TextData_BuffInfo& TextDataHolder::GetTextData_BuffInfo() {
    return Held<TextData_BuffInfo>();
}
static const TableResource buffInfo("Harvolen_BuffInfo", TextDataHolder::GetTextData_BuffInfo,
                                    &TextData_BuffInfo::ReadTextData);

bool TextData_BuffInfo::ReadTextData(std::string_view text) {
    m_dicTextData_BuffInfo.Clear();
    return ReadTable(text, RowIds::EndBelowOne, [this](const TableRow& row) {
        enum Column { Effect = 9, Ability1 = 11, Milliseconds = 21, State = 23, Ending = 26 };
        auto* buff = NewRow<_TextData_BuffInfo>();
        row.Read(0, buff->iBuff_Index, buff->iBuff_RealIndex, buff->iBuff_Group, buff->iBuff_Level, buff->iBuff_From,
                 buff->iBuff_Type, buff->iBuff_Buff);
        row.Read(Effect, buff->strBuff_Datainfo, buff->strBuff_Icon);
        // Kind and formula take turns from column 11 to column 20, which makes five passes: 11 and
        // 12, 13 and 14, up to 19 and 20. Empty slots are added too, so that a slot has the same
        // position in both lists.
        for (int column = Ability1; column < Milliseconds; column += 2) {
            buff->iBuffAbility.Add(row[column].Int());
            buff->iBuffAbilityFormula.Add(row[column + 1].To<std::string>());
        }
        row.Read(Milliseconds, buff->iBuff_Time, buff->fBuff_Probability);
        row.Read(State, buff->_e_StateModifiers, buff->CleansLv);
        row.Read(Ending, buff->iDurationType);

        // The texts go by the number that all levels share, while the row is filed by iBuff_Index,
        // which includes the level.
        const int base = buff->iBuff_RealIndex;
        // A level can have a name of its own.
        buff->strBuff_Name = Localization::NameOfRow(fmt::format("BuffInfo.BuffName.{}.{}", base, buff->iBuff_Level),
                                                     fmt::format("BuffInfo.BuffName.{}", base));
        buff->strBuff_Explanation = Localization::Translate(fmt::format("TextData.BuffInfo.Description.{}", base));
        m_dicTextData_BuffInfo.Add(buff->iBuff_Index, buff);
    });
}

bool TextData_BuffInfo::GetTextData_BuffIndex_BaseLevel(const _TextData_BuffInfo*& row, int i32BuffIndex) const {
    row = m_dicTextData_BuffInfo.Get(i32BuffIndex);
    return row != nullptr;
}

// --- The texts of a buff's effects

static std::string AbilityText(const _TextData_BuffInfo& buff, int slot, EffectOwner owner) {
    // The slot must exist in both lists. Callers leave out slots of kind 0.
    const Skill_Option_Harvolen kind{buff.iBuffAbility[slot]};
    return EffectText(kind, ShownValue(kind, EvaluateFormula(buff.iBuffAbilityFormula[slot]), owner));
}

// The buff that a skill causes at this level; null if it causes none.
static const _TextData_BuffInfo* BuffOfSkill(int skill, int level) {
    const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, level);
    return row ? TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.Get(row->BuffInfo_Index) : nullptr;
}

// The chance that the additional skill happens; empty if that skill causes no buff.
static std::string ChanceOf(int skill, int level) {
    const _TextData_BuffInfo* buff = BuffOfSkill(skill, level);
    if (!buff) return "";
    // The translated text has %b where the chance belongs. A stored probability of 250,000,000
    // becomes 0.25 before it is written out.
    const std::string key = fmt::format("UI.Buff.Tap.Effect.{}", ToInt(EffectKind::AnotherSkill));
    return ReplaceAll(Localization::Translate(key), "%b", ChanceText(buff->Probability(), {.All = true}));
}
static List<std::string> EffectsBesides(const List<int>& skills, int level) {
    List<std::string> lines;
    for (const int skill : skills) {
        const _TextData_BuffInfo* buff = BuffOfSkill(skill, level);
        // The test of buff in the loop's condition lets a skill without a buff add no lines.
        for (int slot = 0; buff && slot < buff->iBuffAbility.Count(); ++slot)
            if (buff->iBuffAbility[slot] != 0) lines.Add(AbilityText(*buff, slot, EffectOwner::BuffBesides));
    }
    return lines;
}

// The buff's own effects come first, then those of additional skills. The table has them in this order, so behind the
// first additional skill only further ones are looked for.
std::string _TextData_BuffInfo::Get_BuffEffect() const {
    List<std::string> own;
    List<int> skillsBesides;
    for (int slot = 0; slot < iBuffAbility.Count(); slot++) {
        // For this kind, the formula gives the number of a skill and not a strength. With the
        // slots "own, additional skill, own", the third is left out, because skillsBesides is no
        // longer empty by then.
        if (iBuffAbility[slot] == ToInt(EffectKind::AnotherSkill))
            skillsBesides.Add(TruncateToInt<int>(EvaluateFormula(iBuffAbilityFormula[slot])));
        else if (iBuffAbility[slot] != 0 && skillsBesides.Empty())
            own.Add(AbilityText(*this, slot, EffectOwner::Buff));
    }

    std::string text = Join(own, "\n");
    if (skillsBesides.Empty()) return text;
    // The chance of the first additional skill stands for all of them, and the buff's level serves
    // as the level of those skills. Own lines A and B, chance C and an additional line D give A,
    // B, a blank line, C, D.
    const std::string chance = ChanceOf(skillsBesides.First(), iBuff_Level);
    if (!chance.empty()) text += (own.Empty() ? "" : "\n\n") + chance + '\n';
    return text + Join(EffectsBesides(skillsBesides, iBuff_Level), "\n");
}
