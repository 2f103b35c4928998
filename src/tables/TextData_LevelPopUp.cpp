/*
 * Reads the level notices and files each under its own number and in the list of its level, with
 * both places pointing to one object.
 */
#include "tables/TextData_LevelPopUp.h"

#include "tables/TableReader.h"

TextData_LevelPopUp& TextDataHolder::GetTextData_LevelPopUp() {
    return Held<TextData_LevelPopUp>();
}
static const TableResource levelPopUp("Harvolen_LevelPopUp", TextDataHolder::GetTextData_LevelPopUp,
                                      &TextData_LevelPopUp::ReadTextData);

bool TextData_LevelPopUp::ReadTextData(std::string_view text) {
    *this = {};
    return ReadWholeTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* notice = NewRow<_TextData_LevelPopUp>();
        row.Read(0, notice->iIndex, notice->iLevel, notice->strContent_Name, notice->iType, notice->strMessage,
                 notice->strImage_Name, notice->iOpenUI_Index, notice->strButton_Name);
        m_dicTextData_LevelPopUp.Add(notice->iIndex, notice);
        // Several notices can share a level: if 4 and 9 are both for level 30, the first creates
        // that list and the second joins it.
        m_dicTextData_LevelList.Ensure(notice->iLevel).Add(notice);
    });
}
