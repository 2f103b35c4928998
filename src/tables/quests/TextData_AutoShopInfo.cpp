/*
 * Reads the goods for automatic buying into a dictionary keyed by their row number, through a
 * reader that a static TableResource ties to the table's name.
 */
#include "tables/quests/TextData_AutoShopInfo.h"

#include "tables/TableReader.h"

TextData_AutoShopInfo& TextDataHolder::GetTextData_AutoShopInfo() {
    return Held<TextData_AutoShopInfo>();
}
static const TableResource autoShopInfo("Harvolen_AutoShop", TextDataHolder::GetTextData_AutoShopInfo,
                                        &TextData_AutoShopInfo::ReadTextData);

bool TextData_AutoShopInfo::ReadTextData(std::string_view text) {
    // Empties the dictionary first, so that reading again replaces the old rows.
    m_dicTextData_AutoShopInfo.Clear();
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* goods = NewRow<_TextData_AutoShopInfo>();
        row.Read(0, goods->iAutoIndex, goods->iAutoShop_ItemIndex, goods->iAutoShop_AutoBuyMaxCnt);
        m_dicTextData_AutoShopInfo.Add(goods->iAutoIndex, goods);
    });
}
