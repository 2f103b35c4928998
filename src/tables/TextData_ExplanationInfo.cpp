/*
 * Reads the explanation texts into a dictionary by their key, storing each text as it stands in
 * the table.
 */
#include "tables/TextData_ExplanationInfo.h"

#include "tables/TableReader.h"

TextData_ExplanationInfo& TextDataHolder::GetTextData_ExplanationInfo() {
    return Held<TextData_ExplanationInfo>();
}
static const TableResource explanationInfo("Harvolen_ExplanationInfo", TextDataHolder::GetTextData_ExplanationInfo,
                                           &TextData_ExplanationInfo::ReadTextData);

bool TextData_ExplanationInfo::ReadTextData(std::string_view text) {
    m_dicTextData_ExplanationInfo.Clear();
    // The first column holds texts rather than numbers, so there is no negative number that could
    // end the table.
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* explanation = NewRow<_TextData_ExplanationInfo>();
        row.Read(0, explanation->_Str_Key, explanation->_Str_Msg);
        m_dicTextData_ExplanationInfo.Add(explanation->_Str_Key, explanation);
    });
}
