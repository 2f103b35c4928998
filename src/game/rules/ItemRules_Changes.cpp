// How the items follow the server. The windows list them in the order in which they came.
#include "game/rules/ItemRules.h"

#include "engine/Clock.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/Items.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"

// The server must give each item a number of its own. A second one of the same number is left out.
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

void ItemRules::UpdateItem() {
    if (_i32_UseUpdateItemProcessUse == -1)
        _i32_UseUpdateItemProcessUse = TextDataHolder::GetTextData_Define().Number("Use_UpdateItem_Delay", 0);
    if (_i32_UseUpdateItemProcessUse < 1) return UpdateItemProcess();
    // A burst of changes ends in one pass, a frame after the last of them.
    Game().CancelDelayed("UpdateItemProcess");
    Game().After("UpdateItemProcess", Clock::FrameTime(), [this] { UpdateItemProcess(); });
}
void ItemRules::UpdateItemProcess() {
    News::Tell(Refresh::Items);
    ItemsUpdated.Fire();
}

void ItemRules::InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData) {
    for (const ItemInfo_New& wire : ItemLiveData) {
        auto held = Game().inventoryItems_New.Get(wire.i64unique);
        if (wire.i64unique != 0 && (!held || held->qtx < wire._ui32Count)) ItemComes.Fire(wire.i64unique);
    }
    Game().inventoryItems_New.Clear();
    const TextData_ItemInfo& table = TextDataHolder::GetTextData_ItemInfo();
    for (const ItemInfo_New& wire : ItemLiveData) {
        if (wire.i64unique == 0) continue;
        auto item = std::make_shared<ItemLiveData_New>(wire);
        if (!IsNewNumber(*item, Game().inventoryItems_New, Game().warehouseItems_New)) continue;
        Game().inventoryItems_New.Add(item->unique, item);
        const auto* row = table.Find(item->index);
        if (row && !row->IsEquipment()) Game().networkMain->QuickSlotCheck(item->unique, item->index);
    }
    UpdateItem();
    InventoryCame.Fire();
}

// The stores keep their order by themselves when something is removed.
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

void ItemRules::ItemDelete_Wherehouse(uint64_t itemUid) {
    Game().warehouseItems_New.Remove(itemUid);
}
