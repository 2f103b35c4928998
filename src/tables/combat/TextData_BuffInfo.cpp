#include "tables/combat/TextData_BuffInfo.h"

#include "engine/TextTools.h"
#include "game/Localization.h"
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
        for (int column = Ability1; column < Milliseconds; column += 2) {
            buff->iBuffAbility.Add(row[column].Int());
            buff->iBuffAbilityFormula.Add(row[column + 1].To<std::string>());
        }
        row.Read(Milliseconds, buff->iBuff_Time, buff->fBuff_Probability);
        row.Read(State, buff->_e_StateModifiers, buff->CleansLv);
        row.Read(Ending, buff->iDurationType);

        int base = buff->iBuff_RealIndex;
        std::string name = fmt::format("TextData.BuffInfo.BuffName.{}", base);
        if (base == 106 || base == 107 || base == 110) name += fmt::format(".{}", buff->iBuff_Level); // one a level
        buff->strBuff_Name = Localization::Translate(name);
        buff->strBuff_Explanation = Localization::Translate(fmt::format("TextData.BuffInfo.Description.{}", base));
        m_dicTextData_BuffInfo.Add(buff->iBuff_Index, buff);
    });
}

bool TextData_BuffInfo::GetTextData_BuffIndex_BaseLevel(const _TextData_BuffInfo*& row, int i32BuffIndex) const {
    row = m_dicTextData_BuffInfo.Get(i32BuffIndex);
    return row != nullptr;
}

static double Scaled(int ability, double value, bool isLinked) {
    constexpr int Blows = 42, DropChance = 107; // buffs have their own units for these
    if (ability == Blows && isLinked) return value;
    return ability == DropChance ? value / 100 : ShownValue(ability, value);
}

static std::string AbilityText(const _TextData_BuffInfo& buff, int slot, bool isLinked) {
    int ability = buff.iBuffAbility[slot];
    return EffectText(ability, Scaled(ability, EvaluateFormula(buff.iBuffAbilityFormula[slot]), isLinked));
}

std::string _TextData_BuffInfo::Get_BuffEffect() const {
    std::string text;
    List<int> linked;
    for (int slot = 0; slot < iBuffAbility.Count(); slot++) {
        if (iBuffAbility[slot] == AnotherSkillEffect) {
            linked.Add(TruncateToInt<int>(EvaluateFormula(iBuffAbilityFormula[slot])));
        } else if (iBuffAbility[slot] != 0 && linked.Empty()) {
            if (!text.empty()) text += '\n';
            text += AbilityText(*this, slot, false);
        }
    }

    std::string linkedText;
    bool isFirstLine = true;
    for (int i = 0; i < linked.Count(); i++) {
        const auto* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(linked[i], iBuff_Level);
        const auto& buffs = TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo;
        const _TextData_BuffInfo* buff = skill ? buffs.Get(skill->BuffInfo_Index) : nullptr;
        if (!buff) continue;
        if (i == 0) {
            if (!text.empty()) linkedText += "\n\n";
            linkedText += ReplaceAll(Localization::Translate("UI.Buff.Tap.Effect.95"), "%b",
                                     FormatNumber(buff->Probability(), "P2")) +
                          '\n';
        }
        for (int slot = 0; slot < buff->iBuffAbility.Count(); slot++) {
            if (buff->iBuffAbility[slot] == 0) continue;
            if (!isFirstLine) linkedText += '\n';
            isFirstLine = false;
            linkedText += AbilityText(*buff, slot, true);
        }
    }
    return text + linkedText;
}
