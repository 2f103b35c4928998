// Changes of the inventory and the storage that the server sends. Windows show the items in the order in which they
// came.
#include "game/rules/ItemRules.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Skills.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

// Whether no other item has the same unique id. If one has, the new item is reported and left out.
template <typename Item, typename Held, typename Stored>
static bool IsNewNumber(const Item& item, const Held& inventory, const Stored& storage) {
    const bool isInBag = inventory.Contains(item.unique);
    if (!isInBag && !storage.Contains(item.unique)) return true;
    ReportDoubledItem(item.index, item.unique, PROTOCOL::SM_ITEM_INVEN, isInBag ? "Inventory" : "Warehouse");
    return false;
}

constinit Handlers<> ItemRules::ItemsUpdated;
constinit Handlers<uint64_t> ItemRules::ItemComes;
constinit Handlers<> ItemRules::InventoryCame;
constinit Handlers<uint64_t> ItemRules::ItemGone;
constinit Handlers<int> ItemRules::ItemUsed;
constinit Handlers<int> ItemRules::ShortcutIsEmptied;

void ItemRules::UpdateItem() {
    if (TextDataHolder::GetTextData_Define().Number("Use_UpdateItem_Delay", 0) < 1) return UpdateItemProcess();
    // Many changes at once are announced together, a frame after the last one.
    Game().CancelDelayed("UpdateItemProcess");
    Game().After("UpdateItemProcess", Clock::FrameTime(), [this] { UpdateItemProcess(); });
}
void ItemRules::UpdateItemProcess() {
    News::Tell(Refresh::Items);
    ItemsUpdated.Fire();
}

bool ItemRules::SetItemCount(uint64_t itemUid, int count, bool NeedUpdate) {
    const auto held = Game().inventoryItems_New.Get(itemUid);
    if (!held) return false;
    held->qtx = std::max(count, 0);
    if (count < 1)
        RemoveItem(itemUid, NeedUpdate);
    else if (NeedUpdate)
        UpdateItem();
    return true;
}
bool ItemRules::SetStoredCount(uint64_t itemUid, int count, bool NeedUpdate) {
    const auto stored = Game().warehouseItems_New.Get(itemUid);
    if (!stored) return false;
    stored->qtx = std::max(count, 0);
    if (count < 1) ItemDelete_Wherehouse(itemUid);
    if (NeedUpdate) UpdateItem();
    return true;
}

void ItemRules::InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData) {
    for (const ItemInfo_New& wire : ItemLiveData) {
        auto held = Game().inventoryItems_New.Get(wire.i64unique);
        if (wire.i64unique != 0 && (!held || held->qtx < wire._ui32Count)) ItemComes.Fire(wire.i64unique);
    }
    Game().inventoryItems_New.Clear();
    for (const ItemInfo_New& wire : ItemLiveData) {
        if (wire.i64unique == 0) continue;
        auto item = std::make_shared<ItemLiveData_New>(wire);
        if (IsNewNumber(*item, Game().inventoryItems_New, Game().warehouseItems_New))
            Game().inventoryItems_New.Add(item->unique, item);
    }
    UpdateItem();
    InventoryCame.Fire();
}

// The dictionary keeps its order when something is removed, so only an entry without an id has to go.
void ItemRules::InventoryOrganize() {
    Game().inventoryItems_New.Remove(0);
}

void ItemRules::RemoveItem(uint64_t itemUid, bool NeedUpdate) {
    if (!Game().inventoryItems_New.Remove(itemUid)) return;
    Game().equipedItem.Remove(itemUid);
    for (auto& [preset, worn] : Game().equipedSet_New) worn.Remove(itemUid);
    ItemGone.Fire(itemUid);
    if (NeedUpdate) ItemDelete_Update();
}
void ItemRules::ItemDelete_Update() {
    InventoryOrganize();
    UpdateItem();
}

void ItemRules::QuickSlotDelete(uint64_t unique) {
    for (const auto& [place, info] : Game().quickSlotItem) {
        if (!info || info->dwItem_Unique != unique || info->iType != SlotContent::Item) continue;
        info->ToNone();
        ShortcutIsEmptied.Fire(place);
    }
}

void ItemRules::ItemDelete_Wherehouse(uint64_t itemUid) {
    Game().warehouseItems_New.Remove(itemUid);
}
