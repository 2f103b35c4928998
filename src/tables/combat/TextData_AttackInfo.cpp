/*
 * Reads the effects, delays and sounds of normal attacks into a dictionary keyed by the attack's
 * index, which ReadTextData empties before each reading.
 */
#include "tables/combat/TextData_AttackInfo.h"

#include "tables/TableReader.h"

TextData_AttackInfo& TextDataHolder::GetTextData_AttackInfo() {
    return Held<TextData_AttackInfo>();
}
static const TableResource attackInfo("Harvolen_NormalAtkEffectInfo", TextDataHolder::GetTextData_AttackInfo,
                                      &TextData_AttackInfo::ReadTextData);

bool TextData_AttackInfo::ReadTextData(std::string_view text) {
    _dicTextData_AttackInfo.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        enum Column { Flies = 1, Effect };
        auto* attack = NewRow<_TextData_AttackInfo>();
        row.Read(0, attack->_iAttack_Index);
        // Only 1 means that the effect flies; 0, 2 or another number leaves it at the target.
        attack->_bAttack_Shot = row[Flies].Int() == 1;
        // Columns 2 to 11 in the table's order: a name, three delays, three sounds and three
        // effects. The delays are read as floats in spite of their prefix.
        row.Read(Effect, attack->_strAttack_EffectName, attack->_strAttack_EffectDelay,
                 attack->_strAttack_HitEffectDelay, attack->_strAttack_SoundDelay, attack->_strAttack_SoundName,
                 attack->_strAttack_CriSoundName, attack->_strAttack_HitSoundName, attack->_strAttack_HitEffect,
                 attack->_strAttack_CriHitEffect, attack->_strAttack_ShotEffect);
        _dicTextData_AttackInfo.Add(attack->_iAttack_Index, attack);
    });
}
