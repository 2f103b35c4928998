// How the items follow the server. The windows list them in the order in which they came.
#include "game/GameMain.h"

#include "game/items/ItemLiveData.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/NetworkProcess.h"
#include "net/NetworkMain.h"
#include "protocol/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/settings/BadgeManager_New.h"

// The server must give each item a number of its own. A second one of the same number is left out.
template <typename Item, typename Held, typename Stored>
static bool IsNewNumber(GameMain& game, const Item& item, const Held& inventory, const Stored& storage) {
    // A null here means that the number is new. The inventory is asked first, so it is the place
    // named if both hold the number.
    const char* where = inventory.Contains(item.unique) ? ", Position - Inventory"
                        : storage.Contains(item.unique) ? ", Position - Warehouse"
                                                        : nullptr;
    // Only the report depends on the connection; the duplicate is refused either way.
    if (where && game.networkMain)
        game.networkMain->ServerLog(
            "Item Unique duplicates",
            fmt::format("Item Index - {}, Item Unique - {}, Packet - 150{}", item.index, item.unique, where),
            LogKind::Error);
    return !where;
}

// Replaces the whole inventory with the given list, so anything absent from the list is gone
// afterwards.
void GameMain::InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData) {
    Ref<BadgeManager_New> badges = UIManager_ ? UIManager_->BadgeManager() : nullptr;
    bool changed = false;
    // Has to run before the Clear below, since it compares the new counts with the old ones.
    for (const ItemInfo_New& wire : ItemLiveData) {
        auto held = inventoryItems_New.Get(wire.i64unique);
        // Only new items and grown stacks get a badge. Holding 5, an incoming 8 is marked, but an
        // incoming 5 or 3 is not.
        if (held && held->qtx >= wire._ui32Count) continue;
        changed = true;
        if (badges) badges->Change_InventoryItem(wire.i64unique, false, false);
    }
    inventoryItems_New.Clear();
    const TextData_ItemInfo& table = TextDataHolder::GetTextData_ItemInfo();
    for (const ItemInfo_New& wire : ItemLiveData) {
        if (wire.i64unique == 0) continue;
        auto item = std::make_shared<ItemLiveData_New>(wire);
        // The inventory is being refilled at this point, so this also catches a number repeated
        // within the list: the first entry stays.
        if (!IsNewNumber(*this, *item, inventoryItems_New, warehouseItems_New)) continue;
        inventoryItems_New.Add(item->unique, item);
        const auto* row = table.Find(item->index);
        if (row && row->iItem_EquipType != 0) networkProcess->QuickSlotCheck(item->unique, item->index);
    }
    // Runs even when no badge changed, because stacks may have shrunk or items vanished.
    if (UIManager_) UIManager_->UpdateItem();
    if (!changed) return;
    if (badges) badges->Change_InventoryItem_All();
    networkProcess->SetDogamBadgeInfo(false);
}

// The stores keep their order by themselves when something is removed.
void GameMain::InventoryOrganize() {
    inventoryItems_New.Remove(0);
}

void GameMain::ItemDelete_New(uint64_t itemUid) {
    // For a number that is not held, nothing else is touched and no window is refreshed.
    if (!inventoryItems_New.Remove(itemUid)) return;
    for (int preset = 0; preset < 3; ++preset)
        if (auto* worn = equipedSet_New.Find(preset)) worn->Remove(itemUid);
    equipedItem.Remove(itemUid);
    ItemDelete_Update();
}
// Pass false for NeedUpdate when deleting several items, then call ItemDelete_Update once, so that
// the windows are refreshed a single time.
void GameMain::ItemDelete_New(uint64_t itemUid, bool NeedUpdate) {
    if (!inventoryItems_New.Remove(itemUid)) return;
    equipedItem.Remove(itemUid);
    // Removes from the inner sets only, so the loop over the presets stays valid.
    for (auto& [preset, worn] : equipedSet_New) worn.Remove(itemUid);
    if (UIManager_) {
        if (Ref<BadgeManager_New> badges = UIManager_->BadgeManager())
            badges->Change_InventoryItem(itemUid, true, NeedUpdate);
        auto detail = UIManager_->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
        // An item window that is open may still be showing the deleted item.
        if (detail && detail->Object().ActiveInHierarchy()) detail->UpdateItemForDelete(itemUid);
    }
    if (NeedUpdate) ItemDelete_Update();
}
void GameMain::ItemDelete_Update() {
    InventoryOrganize();
    if (UIManager_) UIManager_->UpdateItem();
}

void GameMain::ItemDelete_Wherehouse(uint64_t itemUid, bool NeedUpdate) {
    // The removal stands first in the condition, so it happens whatever NeedUpdate says.
    if (warehouseItems_New.Remove(itemUid) && NeedUpdate) ItemDelete_Wherehouse_Update();
}
void GameMain::ItemDelete_Wherehouse_Update() {}
