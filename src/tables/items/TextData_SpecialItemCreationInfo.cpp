/*
 * Reads the unique effects of equipment and finds them by a key made of the kind, the rank and the
 * number of the effect. Loading and lookup build this key with the same GetKey, which is why they
 * agree. GetData_WithFromServerUnique makes the key from an item, while GetItem_StatDiff_New is
 * given a finished one. A second dictionary notes which kinds occur at all, so that items of other
 * kinds are turned down first.
 */
#include "tables/items/TextData_SpecialItemCreationInfo.h"

#include "engine/Log.h"
#include "game/texts/StatFuntion.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemCreationInfo.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_SpecialItemCreationInfo& TextDataHolder::GetTextData_SpecialItemCreationInfo() {
    return Held<TextData_SpecialItemCreationInfo>();
}
static const TableResource specialItemCreationInfo("Harvolen_SpecialItemCreationInfo",
                                                   TextDataHolder::GetTextData_SpecialItemCreationInfo,
                                                   &TextData_SpecialItemCreationInfo::ReadTextData);

bool TextData_SpecialItemCreationInfo::ReadTextData(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::EndAtNegative, [this](const TableRow& row) {
        enum Column { At0 = 5 };
        constexpr int LastStep = 10;
        auto* effect = NewRow<Row>();
        row.Read(0, effect->_i32Index, effect->_i32DetailType, effect->_i32Grade, effect->_i32TypeIndex,
                 effect->_i32ItemOption);
        // Columns 5 to 15 hold the values for the enhancements 0 to 10. The last positive one is
        // remembered: if the row has 5, 8, 12 and then zeros, it is 12.
        for (int step = 0; step <= LastStep; ++step) {
            int value = row[At0 + step].Int();
            effect->_Dic_EachUpgrade_Stat.Add(step, value);
            if (value > 0) effect->_i32LastValue = value;
        }
        effect->_i32FirstValue = effect->_Dic_EachUpgrade_Stat[0];
        // A missing first value is only logged; the row is still added.
        if (effect->_i32FirstValue == 0)
            Log::Error("_TextData_SpecialItemCreationInfo 0강효과가 없음{}", effect->_i32Index);
        effect->_i32TransKey =
            GetKey(effect->_i32DetailType, effect->_i32Grade, static_cast<uint32_t>(effect->_i32TypeIndex));
        // The first row with a key wins. A later one is logged and left before it reaches either
        // dictionary.
        if (m_dic_textData_SpecialItemCreationInfo.Contains(effect->_i32TransKey)) {
            Log::Error("m_dic_textData_SpecialItemCreationInfo Error {}", effect->_i32Index);
            return;
        }
        m_dic_textData_SpecialItemCreationInfo.Add(effect->_i32TransKey, effect);
        _m_dic_DetailTypeCheck.Set(effect->_i32DetailType, true);
    });
}

// Uses the scheme of TextData_ItemCreationInfo, so a change there changes the keys of this table,
// too.
int TextData_SpecialItemCreationInfo::GetKey(int iType, int iRank, uint32_t TypeIndex) {
    return TextData_ItemCreationInfo::GetKey(iType, iRank, TypeIndex);
}
// Kind and rank come from the item's own row, so the caller needs only the number of the effect.
auto TextData_SpecialItemCreationInfo::GetData_WithFromServerUnique(int iItemIndex, uint32_t TypeIndex) const
    -> const Row* {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(iItemIndex);
    return item ? m_dic_textData_SpecialItemCreationInfo.Get(
                      GetKey(item->iItem_DetailType, item->iItem_ItemRank, TypeIndex))
                : nullptr;
}
bool TextData_SpecialItemCreationInfo::bHasData_WithItemIndex(int itemIndex) const {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(itemIndex);
    return item && _m_dic_DetailTypeCheck.Contains(item->iItem_DetailType);
}

std::optional<Item_GetStr_Diff> TextData_SpecialItemCreationInfo::GetItem_StatDiff_New(int i32ItemIndex,
                                                                                       int i32Reinforcement,
                                                                                       int i32TransIndex) const {
    // The kind of the item is checked before the key is looked up. The rank isn't compared, so the
    // key has to be one made for this item.
    const Row* row =
        bHasData_WithItemIndex(i32ItemIndex) ? m_dic_textData_SpecialItemCreationInfo.Get(i32TransIndex) : nullptr;
    if (!row) return std::nullopt;
    // Used only where the row has no value for the enhancement: 12 gets the last positive value,
    // and a negative number gets 0.
    int beyond = i32Reinforcement > 0 ? row->_i32LastValue : 0;
    return Item_GetStr_Diff(row->_i32ItemOption, row->_Dic_EachUpgrade_Stat.Get(i32Reinforcement, beyond), 0);
}
