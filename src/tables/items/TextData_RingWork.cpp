/*
 * Keeps each option row under its own index and also lists the row indices by option group, so
 * that the options of a material are found without a search. Both dictionaries are filled from the
 * same row and emptied together when the table is read again.
 */
#include "tables/items/TextData_RingWork.h"

#include "tables/TableReader.h"

TextData_RingWork& TextDataHolder::GetTextData_RingWork() {
    return Held<TextData_RingWork>();
}
static const TableResource ringWork("Harvolen_RingWork", TextDataHolder::GetTextData_RingWork,
                                    &TextData_RingWork::ReadTextData);

bool TextData_RingWork::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* work = NewRow<_TextData_RingWork>();
        row.Read(0, work->_iIndex, work->_iOptionGroup, work->_iOption, work->_Lst_Value, work->_iCost,
                 work->_iItem_Index);
        m_dicTextData_RingWork.Add(work->_iIndex, work);
        m_dicTextData_OptionGroup_DataIndex.Ensure(work->_iOptionGroup).Add(work->_iIndex);
    });
}
