// Marks items in the bag that are better than what the character wears.
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

void UICon_Inven::ShowBadges() {
    for (const Ref<ListItem_Item_S>& cell : list_itemList)
        if (const auto* row = cell->itemIcon ? cell->itemIcon->itemInfo : nullptr; row && row->IsEquipment())
            SetBadge(cell);
}

void UICon_Inven::SetBadge(const Ref<ListItem_Item_S>& _listitem) {
    const _TextData_ItemInfo_New* own = _listitem && _listitem->itemIcon ? _listitem->itemIcon->itemInfo : nullptr;
    if (!own || !_listitem->_image_Badge) return;
    if (!Game().CheckJobBit_New(own->iItem_Job) || own->IsAboveOwnLevel())
        return ShowPart(_listitem->_image_Badge, false);
    if (const uint64_t worn = Game().CheckEquipItem(ItemEquipPos_New{own->iItem_EquipLoc})) {
        _listitem->_image_Badge->SetSpriteName("Icon_Wearable");
        const Item now = Game().inventoryItems_New.Get(worn), other = _listitem->itemIcon->LiveData;
        return ShowPart(_listitem->_image_Badge, now && other && IsBetterToWear(*other, *now));
    }
    MarkBestLike(*own);
}

// If nothing is worn at that place, marks the best item for it in the grid.
void UICon_Inven::MarkBestLike(const _TextData_ItemInfo_New& own) {
    using Worth = std::pair<int, int>; // the rank, then the index in the item table
    const auto worthOf = [&](const ListItem_Item_S& cell) -> std::optional<Worth> {
        const bool hasItem = cell.Object().ActiveSelf() && cell.itemIcon && cell.itemIcon->LiveData;
        const auto* row = hasItem ? cell.itemIcon->itemInfo : nullptr;
        // IsEquipment is asked, too, since items that can't be worn also name a place: that of the hat.
        const bool isRival = row && row->IsEquipment() && !row->IsAboveOwnLevel() && row->iItem_Job == own.iItem_Job &&
                             row->iItem_EquipLoc == own.iItem_EquipLoc;
        return isRival ? std::optional(Worth(row->iItem_ItemRank, row->iItem_Index)) : std::nullopt;
    };
    std::optional<Worth> best; // an empty one is less than any other
    for (const Ref<ListItem_Item_S>& cell : list_itemList) best = std::max(best, worthOf(*cell));
    for (const Ref<ListItem_Item_S>& cell : list_itemList) {
        const std::optional<Worth> worth = worthOf(*cell);
        if (!worth) continue;
        cell->_image_Badge->SetSpriteName("Icon_Wearable"); // in place of the mark for new items
        ShowPart(cell->_image_Badge, worth == best);
    }
}
