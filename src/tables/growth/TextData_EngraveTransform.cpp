/*
 * Reads the stats that engraving can bring, and derives the range of each stat within a group.
 * AfterReadTextdata then links groups to the engraving materials of the item table, through each
 * item's iSpecialIndex. It has to run after ReadTextData and after the item table is read; until
 * then no group has materials, and the questions about guardians are answered with false.
 */
#include "tables/growth/TextData_EngraveTransform.h"

#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_EngraveTransform& TextDataHolder::GetTextData_EngraveTransform() {
    return Held<TextData_EngraveTransform>();
}
static const TableResource engraveTransform("Harvolen_TransformEngrave", TextDataHolder::GetTextData_EngraveTransform,
                                            &TextData_EngraveTransform::ReadTextData);

bool TextData_EngraveTransform::ReadTextData(std::string_view text) {
    *this = {};
    bool isWhole = ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        auto* result = NewRow<_TextData_EngraveTransform>();
        row.Read(0, result->_i32EngraveIndex, result->_i32Engave_OptionIndex, result->_i32ItemDetailOption,
                 result->_i32Value_ItemOption);
        // The first row with an index wins. A repeated one is logged and skipped, and doesn't
        // enter the ranges below.
        if (m_dicTextData_EngraveTransformInfo.Contains(row.Id())) {
            Log::Error("_TextData_EngraveTransform - Read TextData Error : SameKey EngraveIndex : {}", row.Id());
            return;
        }
        m_dicTextData_EngraveTransformInfo.Add(row.Id(), result);
    });
    // A table that wasn't read properly gets no ranges, so AfterReadTextdata finds no groups to
    // link either.
    if (!isWhole) return false;
    for (const auto& [index, result] : m_dicTextData_EngraveTransformInfo) {
        auto& stats = m_dicTextData_EachGroup_EngraveTransform_MinMaxValue.Ensure(result->_i32Engave_OptionIndex);
        int stat = result->_i32ItemDetailOption, value = result->_i32Value_ItemOption;
        // The first value of a stat is both its minimum and its maximum, and later ones widen the
        // range: 5, 9, 3 give 5 to 5, then 5 to 9, then 3 to 9.
        if (Data_EngraveTransform* range = stats.Find(stat))
            *range = {stat, std::min(range->_i32Min, value), std::max(range->_i32Max, value)};
        else
            stats.Add(stat, {stat, value, value});
    }
    return true;
}

void TextData_EngraveTransform::AfterReadTextdata() {
    // Both lists are built anew, so a repeated call doesn't add the materials twice.
    m_dicTextData_Each_EngraveMaterial_Index_GroupIndex.Clear();
    m_dicTextData_EachGroup_List_Material.Clear();
    const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
    for (const auto& [index, item] : items.m_dicTextData_ItemInfo_New) {
        const auto kind = static_cast<ItemDetailType>(item->iItem_DetailType);
        if (kind != ItemDetailType::Transform_EngraveMaterial && kind != ItemDetailType::Sinsu_EngraveMaterial)
            continue;
        // A material whose group has no engravings is left out of both lists. This is why the
        // ranges must exist before this loop.
        if (!m_dicTextData_EachGroup_EngraveTransform_MinMaxValue.Contains(item->iSpecialIndex)) continue;
        m_dicTextData_Each_EngraveMaterial_Index_GroupIndex.Add(index, item->iSpecialIndex);
        m_dicTextData_EachGroup_List_Material.Ensure(item->iSpecialIndex).Add(index);
    }
    // What may be done with an item. Whether it can be traded counts most, then storing, selling and deleting.
    const auto freedom = [&](int item) {
        // Tuples compare from left to right, and false comes before true. An item that can't be
        // traded but can be stored thus precedes one that can be traded but not stored.
        return std::tuple(items.IsCanTradeItem(item, false), items.IsCanStorageItem(item),
                          items.IsCanSellItem(item, false), items.IsCanDeleteItem(item));
    };
    for (auto&& [group, materials] : m_dicTextData_EachGroup_List_Material)
        std::sort(materials.begin(), materials.end(), [&](int a, int b) {
            // Item indexes are unique keys, so the last comparison leaves no ties. The order is
            // then the same on each run, although std::sort doesn't keep equal elements in place.
            const auto ofA = freedom(a), ofB = freedom(b);
            // Of two items with equal rights the one with the higher index comes first.
            return ofA != ofB ? ofA < ofB : a > b;
        });
}

// Judges the group by its first material, so a group must not mix materials for guardians with
// those for transforms. An unknown group gives false.
bool TextData_EngraveTransform::IsGroupOfGuardians(int group) const {
    const List<int>* materials = m_dicTextData_EachGroup_List_Material.Find(group);
    const auto* item =
        materials && !materials->Empty() ? TextDataHolder::GetTextData_ItemInfo().Find((*materials)[0]) : nullptr;
    return item && item->iItem_DetailType == ToInt(ItemDetailType::Sinsu_EngraveMaterial);
}
// Goes from the engraving to its group, then to that group's material. False can mean a
// transform's engraving or an unknown one.
bool TextData_EngraveTransform::IsOfGuardians(int engraving) const {
    const auto* row = m_dicTextData_EngraveTransformInfo.Get(engraving);
    return row && IsGroupOfGuardians(row->_i32Engave_OptionIndex);
}
