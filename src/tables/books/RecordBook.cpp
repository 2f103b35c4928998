/*
 * Loads the record book in three tables: the records, the pieces that belong to them, and the
 * options that a piece can carry. Each reader fills one dictionary by row number and others that
 * group the same objects for lookups. PieceAbilitys joins the player's registered records with the
 * options table and adds up their effects for each record, so the options have to be loaded before
 * it runs.
 */
#include "game/GameMain.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/Words.h"
#include "tables/TableReader.h"
#include "tables/books/TextData_RecordBook.h"
#include "tables/books/TextData_RecordPiece.h"

// --- Records

TextData_RecordBook& TextDataHolder::GetTextData_RecordBookInfo() {
    return Held<TextData_RecordBook>();
}
static const TableResource recordBookInfo("Harvolen_RecordBook", TextDataHolder::GetTextData_RecordBookInfo,
                                          &TextData_RecordBook::ReadTextData);

bool TextData_RecordBook::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* record = NewRow<Row>();
        row.Read(0, record->iIndex, record->iTabIndex, record->iSubTabIndex, record->strCompleteImg,
                 record->iRewardType, record->iRewardIndex, record->iRewardValue, record->iStartTime, record->iEndTime,
                 record->strLineImg);
        m_dicTextData_RecordBookInfo.Ensure(row.Id()) = record;
        // A tab and sub-tab lead to one record; a later row with the same pair takes the place of
        // the earlier one.
        m_dicTextData_RecordBook_TabSub.Ensure(record->iTabIndex).Ensure(record->iSubTabIndex) = record;
        const auto addTo = [&](auto& records) {
            // Here the first row with a number stays, whereas the assignments above let the last
            // one win.
            if (!records.Contains(row.Id())) records.Add(row.Id(), record);
        };
        if (record->iTabIndex == Row::Record) addTo(m_dicTextData_RecordBook_RecordInfo);
        if (record->iTabIndex == Row::Tale) addTo(m_dicTextData_RecordBook_TaleInfo);
    });
}
std::string TextData_RecordBook::GetSubTabName(int mainTabIdx, int subTabIdx) {
    // Tab 1 and sub-tab 2 ask for the text UI.RECORD_BOOK.SUBTAB.1.2.
    return Words(fmt::format("UI.RECORD_BOOK.SUBTAB.{}.{}", mainTabIdx, subTabIdx));
}
const _TextData_RecordBook* TextData_RecordBook::GetRecordBookByTabSub(int tabIndex, int subTabIndex) const {
    const auto* tabs = m_dicTextData_RecordBook_TabSub.Find(tabIndex);
    // Null both for an unknown tab and for a sub-tab that the tab doesn't have. Find is used so
    // that a question never adds an empty tab.
    return tabs ? tabs->Get(subTabIndex) : nullptr;
}

// --- Pieces

TextData_RecordPiece& TextDataHolder::GetTextData_RecordPieceInfo() {
    return Held<TextData_RecordPiece>();
}
static const TableResource recordPieceInfo("Harvolen_RecordPiece", TextDataHolder::GetTextData_RecordPieceInfo,
                                           &TextData_RecordPiece::ReadTextData);

bool TextData_RecordPiece::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { Kind = 5, Currency = 11 };
        auto* piece = NewRow<Row>();
        row.Read(0, piece->iIndex, piece->iRecord_Index, piece->iPiece_Index, piece->strHiddenPiece,
                 piece->strCompletPiece);
        // Runs twice: the materials start at columns 5 and 8, and the next column, 11, is Currency
        // and ends the loop. Place 0 of the list is thus the cost of the piece, and place 1 that
        // of another draw.
        for (int column = Kind; column < Currency;) { // for the piece, and for drawing its option again
            RecordPieceMaterial material;
            column = row.Read(column, material.iMaterialType, material.iMaterialID, material.iValue);
            piece->list_RecordPieceMaterials.Add(material);
        }
        row.Read(Currency, piece->iCostType, piece->iCostValue, piece->iRewardOption, piece->iOptionGroup);
        m_dicTextData_RecordPieceInfo.Ensure(row.Id()) = piece;
        // Finds a piece by its record and then by its number within the record, without knowing
        // the row.
        m_dicTextData_RecordPieceInfo_EachRecord.Ensure(piece->iRecord_Index).Ensure(piece->iPiece_Index) = piece;
    });
}
// Builds the sums anew from all registered records, so calling it again doesn't count anything
// twice. It has to follow a change of the records or their options, since nothing here updates the
// sums in between.
void TextData_RecordPiece::PieceAbilitys() {
    dic_RecordAbilitys.Clear();
    const auto& options = TextDataHolder::GetTextData_RecordOptionInfo().m_dicTextData_RecordOptionInfo;
    for (const auto& [record, state] : Game().dic_RegistRecordList)
        for (uint32_t option : state->List_PieceOptionIndex)
            if (const _TextData_RecordOption* row = option ? options.Get(static_cast<int>(option)) : nullptr)
                dic_RecordAbilitys.Ensure(record).Ensure(row->iAbilityType) += row->iAbilityValue;
}

// --- Options

TextData_RecordOption& TextDataHolder::GetTextData_RecordOptionInfo() {
    return Held<TextData_RecordOption>();
}
static const TableResource recordOptionInfo("Harvolen_RecordOption", TextDataHolder::GetTextData_RecordOptionInfo,
                                            &TextData_RecordOption::ReadTextData);

bool TextData_RecordOption::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* option = NewRow<_TextData_RecordOption>();
        row.Read(0, option->iIndex, option->iOptionGroup, option->iAbilityType, option->iAbilityValue, option->iPercent,
                 option->strEffName);
        m_dicTextData_RecordOptionInfo.Ensure(row.Id()) = option;
        // Collects the options of a group in the order of the rows; a piece names its group in
        // iOptionGroup.
        m_dicTextData_RecordOption_For_OptionGroup.Ensure(option->iOptionGroup).Add(option);
    });
}
