/*
 * Fills the list of forbidden words from the first cell of each row, in the table's order and
 * without repeats.
 */
#include "tables/TextData_ProhibitedWordsList.h"

#include "tables/TableReader.h"

#include <unordered_set>

TextData_ProhibitedWordsList& TextDataHolder::GetTextData_ProhibitedWordsList() {
    return Held<TextData_ProhibitedWordsList>();
}
static const TableResource prohibitedWordsList("Harvolen_ProhibitedWordsList",
                                               TextDataHolder::GetTextData_ProhibitedWordsList,
                                               &TextData_ProhibitedWordsList::ReadTextData);

bool TextData_ProhibitedWordsList::ReadTextData(std::string_view text) {
    m_listTextData_ProhibitedWords.Clear();
    // The set holds views rather than copies, so the characters behind a cell must stay in place
    // until the reading ends; the list gets strings of its own.
    std::unordered_set<std::string_view> known; // for speed, since the list has thousands of words
    return ReadTable(text, RowIds::Any, [&](const TableRow& row) {
        if (known.insert(row[0].Text()).second) m_listTextData_ProhibitedWords.Add(std::string(row[0].Text()));
    });
}
