// How the items follow the server. The windows list them in the order in which they came.
#include "game/rules/ItemRules.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/settings/BadgeManager_New.h"

// The server must give each item a number of its own. A second one of the same number is left out.
template <typename Item, typename Held, typename Stored>
static bool IsNewNumber(GameMain& game, const Item& item, const Held& inventory, const Stored& storage) {
    const char* where = inventory.Contains(item.unique) ? ", Position - Inventory"
                        : storage.Contains(item.unique) ? ", Position - Warehouse"
                                                        : nullptr;
    if (where && game.networkMain)
        game.networkMain->ServerLog(
            "Item Unique duplicates",
            fmt::format("Item Index - {}, Item Unique - {}, Packet - 150{}", item.index, item.unique, where),
            LogKind::Error);
    return !where;
}

void ItemRules::InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData) {
    Ref<BadgeManager_New> badges = Game().UIManager_ ? Game().UIManager_->BadgeManager() : nullptr;
    for (const ItemInfo_New& wire : ItemLiveData) {
        auto held = Game().inventoryItems_New.Get(wire.i64unique);
        const bool isMore = wire.i64unique != 0 && (!held || held->qtx < wire._ui32Count);
        if (isMore && badges) badges->Change_InventoryItem(wire.i64unique, false, false);
    }
    Game().inventoryItems_New.Clear();
    const TextData_ItemInfo& table = TextDataHolder::GetTextData_ItemInfo();
    for (const ItemInfo_New& wire : ItemLiveData) {
        if (wire.i64unique == 0) continue;
        auto item = std::make_shared<ItemLiveData_New>(wire);
        if (!IsNewNumber(Game(), *item, Game().inventoryItems_New, Game().warehouseItems_New)) continue;
        Game().inventoryItems_New.Add(item->unique, item);
        const auto* row = table.Find(item->index);
        if (row && !row->IsEquipment()) Game().networkProcess->QuickSlotCheck(item->unique, item->index);
    }
    if (Game().UIManager_) Game().UIManager_->UpdateItem();
    if (!badges) return;
    badges->Change_InventoryItem_All(); // something may be gone, too
    badges->SetDogamBadge();
}

// The stores keep their order by themselves when something is removed.
void ItemRules::InventoryOrganize() {
    Game().inventoryItems_New.Remove(0);
}

void ItemRules::ItemDelete_New(uint64_t itemUid) {
    if (!Game().inventoryItems_New.Remove(itemUid)) return;
    for (int preset = 0; preset < 3; ++preset)
        if (auto* worn = Game().equipedSet_New.Find(preset)) worn->Remove(itemUid);
    Game().equipedItem.Remove(itemUid);
    ItemDelete_Update();
}
void ItemRules::ItemDelete_New(uint64_t itemUid, bool NeedUpdate) {
    if (!Game().inventoryItems_New.Remove(itemUid)) return;
    Game().equipedItem.Remove(itemUid);
    for (auto& [preset, worn] : Game().equipedSet_New) worn.Remove(itemUid);
    if (Game().UIManager_) {
        if (Ref<BadgeManager_New> badges = Game().UIManager_->BadgeManager())
            badges->Change_InventoryItem(itemUid, true, NeedUpdate);
        if (const auto detail = Visible<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail))
            detail->UpdateItemForDelete(itemUid);
    }
    if (NeedUpdate) ItemDelete_Update();
}
void ItemRules::ItemDelete_Update() {
    InventoryOrganize();
    if (Game().UIManager_) Game().UIManager_->UpdateItem();
}

void ItemRules::ItemDelete_Wherehouse(uint64_t itemUid) {
    Game().warehouseItems_New.Remove(itemUid);
}
