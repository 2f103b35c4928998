/*
 * Reads the unique effects of equipment and finds the one that belongs to an item. Each row
 * becomes one object that is reachable in up to three ways: by the packed key, by type, rank and
 * number, and by its own index. GetData takes the kind and the rank from the item's row, packs
 * them with the number into the same key as the reader did, and looks that up.
 */
#include "tables/items/TextData_ItemCreationInfo.h"

#include "engine/Log.h"
#include "protocol/OptionKind.h"
#include "tables/TableReader.h"
#include "tables/items/TextData_ItemInfo.h"

TextData_ItemCreationInfo& TextDataHolder::GetTextData_ItemCreationInfo() {
    return Held<TextData_ItemCreationInfo>();
}
static const TableResource itemCreationInfo("Harvolen_ItemCreationInfo", TextDataHolder::GetTextData_ItemCreationInfo,
                                            &TextData_ItemCreationInfo::ReadTextData_New);

bool TextData_ItemCreationInfo::ReadTextData_New(std::string_view text) {
    *this = {};
    return ReadTable(text, RowIds::Any, [this](const TableRow& row) {
        auto* effect = NewRow<Row>();
        row.Read(0, effect->iIndex, effect->iType, effect->iRank, effect->iTypeIndex, effect->iOption, effect->iValue,
                 effect->iPerCent, effect->strOptionRank_Effect);
        // Type 2, rank 3 and number 15 give 203015. Keys stay distinct as long as the rank is
        // below 100 and the number below 1000.
        effect->iTransIndex = GetKey(effect->iType, effect->iRank, effect->iTypeIndex);
        // Of two rows with the same key, this dictionary keeps the first, while the nested one
        // below is set to the last.
        if (dicTextData_ItemCreationInfo.Contains(effect->iTransIndex))
            Log::Info("The effect {} stands twice in its table", effect->iTransIndex);
        else
            dicTextData_ItemCreationInfo.Add(effect->iTransIndex, effect);
        dicTextData_ItemCreationInfo_New.Ensure(effect->iType).Ensure(effect->iRank).Set(effect->iTypeIndex, effect);
        dicTextData_indexKey_ItemCreationInfo.Add(effect->iIndex, effect);
    });
}

int TextData_ItemCreationInfo::TypeOf(const _TextData_ItemInfo_New& item) {
    return KindForOptions(item.iItem_DetailType, item.iItem_Job);
}

auto TextData_ItemCreationInfo::GetData(int iItemIndex, uint32_t TypeIndex) const -> const Row* {
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(iItemIndex);
    if (!item) return nullptr;
    return dicTextData_ItemCreationInfo.Get(GetKey(TypeOf(*item), item->iItem_ItemRank, TypeIndex));
}
