/*
 * Reads how much experience each level needs, notes the highest level, and works out how far a
 * character is within a level.
 */
#include "tables/combat/TextData_ExpInfo.h"

#include "tables/TableReader.h"

TextData_ExpInfo& TextDataHolder::GetTextData_ExpInfo() {
    return Held<TextData_ExpInfo>();
}
static const TableResource expInfo("Harvolen_ExpInfo", TextDataHolder::GetTextData_ExpInfo,
                                   &TextData_ExpInfo::ReadTextData);

bool TextData_ExpInfo::ReadTextData(std::string_view text) {
    m_dicTextData_ExpInfo.Clear();
    // Follows the rows as they are read, so the last row has to be that of the highest level.
    int last = MaxLevel;
    bool isWhole = ReadTable(text, RowIds::EndAtNegative, [&](const TableRow& row) {
        auto* level = NewRow<_TextData_ExpInfo>();
        row.Read(0, level->iExp_Level, level->iExp_NeedExp);
        m_dicTextData_ExpInfo.Add(level->iExp_Level, level);
        last = level->iExp_Level;
    });
    if (isWhole) MaxLevel = last; // if the table was cut short, the highest level stays unknown
    return isWhole;
}

double TextData_ExpInfo::PartOfLevel(int level, double exp) const {
    const _TextData_ExpInfo* row = m_dicTextData_ExpInfo.Get(level);
    // 250 of 1000 needed gives 0.25. A need of 0 gives 0 instead of a division by zero.
    return row && row->iExp_NeedExp != 0 ? exp / static_cast<double>(row->iExp_NeedExp) : 0;
}
