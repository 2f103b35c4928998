/*
 * Loads the subjects of the help window and makes each findable both by its place in the list and
 * by its own number.
 */
#include "tables/TextData_UIToolTip.h"

#include "tables/TableReader.h"

TextData_UIToolTip& TextDataHolder::GetTextData_UIToolTip() {
    return Held<TextData_UIToolTip>();
}
static const TableResource uiToolTip("Harvolen_Guide", TextDataHolder::GetTextData_UIToolTip,
                                     &TextData_UIToolTip::ReadTextData);

bool TextData_UIToolTip::ReadTextData(std::string_view text) {
    *this = {};
    return ReadWholeTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* subject = NewRow<_TextData_UIToolTip>();
        row.Read(0, subject->iIndex, subject->iUIIndex, subject->iPageCount, subject->strImageName, subject->strLink,
                 subject->iDescriptionKey);
        // Both dictionaries point to the same row, so a change made through one shows in the
        // other.
        m_dicTextData_UIToolTipInfo_To_uiIndex.Add(subject->iUIIndex, subject);
        m_dicTextData_UIToolTipInfo.Add(subject->iIndex, subject);
    });
}
