// Why nothing asks for these two tables, the header tells.
#include "tables/items/TextData_ItemElementInfo.h"

#include "engine/TextTools.h"
#include "game/Localization.h"
#include "tables/TableReader.h"

TextData_ItemElementEnchantInfo& TextDataHolder::GetTextData_ItemElementEnchantInfo() {
    return Held<TextData_ItemElementEnchantInfo>();
}
static const TableResource itemElementEnchantInfo("Harvolen_ItemElementEnchantInfo",
                                                  TextDataHolder::GetTextData_ItemElementEnchantInfo,
                                                  &TextData_ItemElementEnchantInfo::ReadTextData);

TextData_ItemElementOption& TextDataHolder::GetTextData_ItemElementOption() {
    return Held<TextData_ItemElementOption>();
}
static const TableResource itemElementOption("Harvolen_ItemElementOption",
                                             TextDataHolder::GetTextData_ItemElementOption,
                                             &TextData_ItemElementOption::ReadTextData);

bool TextData_ItemElementEnchantInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        // Columns 0 to 2 hold index, rank and step; 3 to 5 are passed over.
        enum Column { Materials = 6, Text = 9 };
        auto* step = NewRow<_TextData_ItemElementEnchantInfo>();
        row.Read(0, step->_iIndex, step->_iItem_ItemRank, step->_iEnchant_Upgrade);
        row.Read(Materials, step->_iNeedMaterial, step->_iCost, step->_iBroadcast);
        // The cell holds the key of a text, not the text itself. If there is no such text, the
        // message stays empty. A "|" in it marks a line break.
        if (const std::string* words = Localization::Find(row[Text].Text()))
            step->StrUpgradeMsg = ReplaceAll(*words, "|", "\n");
        // Steps are numbered within a rank, so the same step can occur under several ranks without
        // a clash.
        m_dicTextData_ItemElementEnchantInfo.Ensure(step->_iItem_ItemRank).Add(step->_iEnchant_Upgrade, step);
    });
}

bool TextData_ItemElementOption::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* option = NewRow<_TextData_ItemElementOption>();
        row.Read(0, option->_iIndex, option->_iDetailType, option->_iItem_ItemRank, option->_iElementType,
                 option->_iOption, option->_Lst_iValue);
        // Type 12, rank 5 and element 3 give 120503. Rank and element must stay below 100, or two
        // different combinations could share a key.
        option->_iTransIndex = Makekey(option->_iDetailType, option->_iItem_ItemRank, option->_iElementType);
        // The first row with a key wins; a later one is dropped without a message. Lookups
        // therefore depend on the order of rows in the table.
        if (!dicTextData_ItemElementOption.Contains(option->_iTransIndex))
            dicTextData_ItemElementOption.Add(option->_iTransIndex, option);
    });
}
