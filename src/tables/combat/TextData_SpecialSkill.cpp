/*
 * Loads the states that skills cause and works out what they mean for a character: which debuff
 * bits forbid an act, how the effect reads in words and how much it slows. The bit masks are built
 * from AllStateRules and don't depend on the loaded table. The slow factor does: it joins the
 * states applied to a character with the table's rows by their number.
 */
#include "tables/combat/TextData_SpecialSkill.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/records/BuffRecords.h"
#include "tables/TableReader.h"
#include "world/Character.h"

TextData_SpecialSkill& TextDataHolder::GetTextData_SpecialSkill() {
    return Held<TextData_SpecialSkill>();
}
static const TableResource specialSkill("Harvolen_SpecialSkillInfo", TextDataHolder::GetTextData_SpecialSkill,
                                        &TextData_SpecialSkill::ReadTextData);

bool TextData_SpecialSkill::ReadTextData(std::string_view text) {
    m_dicTextData_SpecialSkill.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { State, Kind, Name = 4, Explanation, Description, Value1 = 10 };
        auto* state = NewRow<_TextData_SpecialSkill>();
        if (std::optional<int> index = ParseNumber<int>(row[State].Text()))
            state->_i32Index = *index;
        else
            Log::Error("_TextData_SpecialSkill Error _ 인덱스 에러 : 줄번호 : {}", row.Place());
        // Checked before the other cells are read, so a row with a negative number never gets into
        // the dictionary.
        if (state->_i32Index < 0) return false;
        row.Read(Kind, state->_eSpecialSkill_Kind, state->_eSpecialSkill_Effect, state->_eSpecialSkill_Target);
        state->_strName = row[Name].Translated();
        state->_strExplain = row[Explanation].Translated();
        row.Read(Description, state->_strSkillInfo_Name, state->_strIcon_Name, state->_i32Duration,
                 state->_i32Interval);
        // The four values stand in columns 10 to 13, right behind the interval in column 9.
        for (int i = 0; i < state->_i32ArrValue.Count(); i++) state->_i32ArrValue[i] = row[Value1 + i].Int();
        m_dicTextData_SpecialSkill.Add(state->_i32Index, state);
        return true;
    });
}

uint32_t _TextData_SpecialSkill::BitsAgainst(StateRules::Acts act) {
    uint32_t bits = 0;
    // One shared bit between Forbids and the act is enough for a state to count.
    for (const StateRules& rules : AllStateRules)
        if ((rules.Forbids & act) != 0) bits |= BitOf(rules.State);
    return bits;
}
uint32_t _TextData_SpecialSkill::BitsWith(bool StateRules::*rule) {
    uint32_t bits = 0;
    // The rule is a pointer to a member, so this one loop serves any yes-or-no field of
    // StateRules.
    for (const StateRules& rules : AllStateRules)
        if (rules.*rule) bits |= BitOf(rules.State);
    return bits;
}

std::string _TextData_SpecialSkill::GetEffectExplain_At_OnePoint() const {
    // Milliseconds become seconds with their fraction: 1500 is written as 1.5.
    std::string text = ReplaceAll(_strExplain, "[Tic]", fmt::format("{}", _i32Interval / 1000.0));
    // The placeholders count from 1 and the array from 0: [Val_1] shows _i32ArrValue[0].
    for (int i = 0; i < _i32ArrValue.Count(); i++)
        text = ReplaceAll(text, fmt::format("[Val_{}]", i + 1), ToText(_i32ArrValue[i]));
    return ReplaceAll(text, "|", "\n");
}
float _TextData_SpecialSkill::GetDurateTime_For_Second() const {
    // Whole-number division drops the rest before the cast: 2900 milliseconds give 2.
    return static_cast<float>(_i32Duration / 1000);
}

float _TextData_SpecialSkill::GetSlowSpeed(Character& character) {
    float speed = 1;
    if (!character.HasDebuff(e_StateModifiers::Slow)) return speed;
    const auto& states = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill;
    // Slowing states are neither added nor multiplied: each one found replaces the factor of the
    // one before.
    for (const auto& [index, applied] : character.dicApplySpecialSkill) {
        const _TextData_SpecialSkill* state = states.Get(applied->_i32SpcialSkillIndex);
        if (!state || state->_eSpecialSkill_Effect != e_StateModifiers::Slow) continue;
        // The cast comes before the division, so 70 gives 0.7 and not 0.
        speed = static_cast<float>(state->_i32ArrValue[s_i32SLOW_VALUE_INDEX]) / 100;
    }
    return speed;
}
