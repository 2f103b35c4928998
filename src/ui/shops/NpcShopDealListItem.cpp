#include "ui/shops/NpcShopDealListItem.h"

#include "engine/ui/Text.h"
#include "game/enums/Shops.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/shops/UICon_Store.h"
#include "ui/storage/UICon_Storage.h"

COMPONENT(NpcShopDealListItem, Component, FIELDS(ItemIcon, Text_Cnt, ListArrNum, _DealListType), ACTIONS(ClickItem))

void NpcShopDealListItem::ClickItem() {
    if (ItemIcon->index == 0 || !IsShown(ItemIcon)) return;
    UIManager& windows = *UIManager::instance;
    if (_DealListType == DealListType::Storage) {
        if (const auto storage = windows.Find<UICon_Storage>(enum_UICon::UICon_Storage))
            storage->ClickDealItem(ListArrNum);
    } else if (const auto store = windows.Find<UICon_Store>(enum_UICon::UICon_Store))
        store->ClickDealItem(ListArrNum);
}

void NpcShopDealListItem::Clear() {
    ItemIcon->SetItemIcon(nullptr, enum_ItemIcon_Type::Basic);
    Text_Cnt->SetText("");
    ListArrNum = 0;
}
