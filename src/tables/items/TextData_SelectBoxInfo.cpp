/*
 * Gathers table rows into boxes: rows with the same index become one box, and each of them adds
 * one choice to its lists.
 */
#include "tables/items/TextData_SelectBoxInfo.h"

#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_SelectBoxInfo& TextDataHolder::GetTextData_SelectBoxInfo() {
    return Held<TextData_SelectBoxInfo>();
}
static const TableResource selectBoxInfo("Harvolen_SelectBoxInfo", TextDataHolder::GetTextData_SelectBoxInfo,
                                         &TextData_SelectBoxInfo::ReadTextData);

bool TextData_SelectBoxInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        int index, item, count, bound;
        row.Read(0, index, item, count, bound);
        // Only the first row of a box creates it, so three rows with the index 7 give one box with
        // three choices.
        if (!m_dicTextData_SelectBoxInfo.Contains(index))
            m_dicTextData_SelectBoxInfo.Add(index, NewRow<_TextData_SelectBoxInfo>())->_i32Index = index;
        _TextData_SelectBoxInfo& box = *m_dicTextData_SelectBoxInfo[index];
        box._List_i32_ItemIndex.Add(item);
        box._List_i32_ItemCount.Add(count);
        box._List_i32_ItemBounType.Add(bound != 0);
    });
}
// An item that the item table doesn't know is counted like one that isn't equipment, and a count
// of 0 is raised to 1. The place must lie within the lists.
int _TextData_SelectBoxInfo::PiecesOf(int place) const {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(_List_i32_ItemIndex[place]);
    return item && item->IsEquipment() ? 1 : std::max(_List_i32_ItemCount[place], 1);
}
