/*
 * Reads the lines of the stat window and files each one twice, by its number and by its page.
 */
#include "tables/combat/TextData_CharacterStatInfo.h"

#include "tables/TableReader.h"

TextData_CharacterStatInfo& TextDataHolder::GetTextData_CharacterStatInfo() {
    return Held<TextData_CharacterStatInfo>();
}
static const TableResource characterStatInfo("Harvolen_CharacterStatInfo",
                                             TextDataHolder::GetTextData_CharacterStatInfo,
                                             &TextData_CharacterStatInfo::ReadTextData);

bool TextData_CharacterStatInfo::ReadTextData(std::string_view text) {
    // Both are emptied together, since the lists by page are appended to and would otherwise keep
    // the lines of an earlier reading.
    m_dicTextData_CharacterStat.Clear();
    m_dicStatMapping.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* line = NewRow<_TextData_CharacterStatInfo>();
        row.Read(0, line->_iIndex, line->_iGroup, line->_strName, line->_iType1, line->_iValue1, line->_iType2,
                 line->_iValue2);
        // The lines of a page keep the order of the table.
        m_dicStatMapping.Ensure(line->_iGroup).Add(line);
        m_dicTextData_CharacterStat.Add(line->_iIndex, line);
    });
}
