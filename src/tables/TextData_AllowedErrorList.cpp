/*
 * Keeps parts of messages in a list, one from the first cell of each row, and searches a given
 * message for them. Reading replaces the old list.
 */
#include "tables/TextData_AllowedErrorList.h"

#include "engine/TextTools.h"
#include "tables/TableReader.h"

TextData_AllowedErrorList& TextDataHolder::GetTextData_AllowedErrorList() {
    return Held<TextData_AllowedErrorList>();
}
static const TableResource allowedErrorList("Harvolen_AllowedErrorList", TextDataHolder::GetTextData_AllowedErrorList,
                                            &TextData_AllowedErrorList::ReadTextData);

bool TextData_AllowedErrorList::ReadTextData(std::string_view text) {
    m_listTextData_AllowedError.Clear();
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        std::string_view part = row[0].Text();
        // Blanks at the end would prevent matches. "abc  " is cut to 3 characters; with nothing
        // but blanks, npos + 1 wraps to 0 and the part becomes empty.
        part = part.substr(0, part.find_last_not_of(" \t\v\f") + 1);
        if (!m_listTextData_AllowedError.Contains(std::string(part)))
            m_listTextData_AllowedError.Add(std::string(part));
    });
}

bool TextData_AllowedErrorList::AllowedErrorCheck(const std::string& condition) const {
    for (const std::string& part : m_listTextData_AllowedError)
        if (Contains(condition, part)) return true;
    return false;
}
