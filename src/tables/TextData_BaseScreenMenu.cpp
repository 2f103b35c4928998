/*
 * Fills the dictionary of menu buttons from the table's text: each row becomes an object of its
 * own, stored under the number in its first column.
 */
#include "tables/TextData_BaseScreenMenu.h"

#include "tables/TableReader.h"

TextData_BaseScreenMenu& TextDataHolder::GetTextData_BaseScreenMenu() {
    return Held<TextData_BaseScreenMenu>();
}
static const TableResource baseScreenMenu("Harvolen_BaseScreenMenu", TextDataHolder::GetTextData_BaseScreenMenu,
                                          &TextData_BaseScreenMenu::ReadTextData);

bool TextData_BaseScreenMenu::ReadTextData(std::string_view text) {
    // Emptied first, so that a second reading doesn't mix its rows with those of the first.
    m_dicTextData_BaseScreenMenu.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* button = NewRow<_TextData_BaseScreenMenu>();
        row.Read(0, button->iIndex, button->strMenu_Name);
        m_dicTextData_BaseScreenMenu.Add(button->iIndex, button);
    });
}
