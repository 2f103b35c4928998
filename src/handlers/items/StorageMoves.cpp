// Moves items between the inventory and the storage. After moving many stacks the server sends the changes of the
// inventory separately. After taking out a single one, the answer itself contains the item. The storage's window, which
// has asked, then shows and tells what has changed.
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "handlers/Receives.h"
#include "handlers/items/ItemPackets.h"
#include "handlers/items/Shared.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "ui/storage/UICon_Storage.h"

static void TakeFromStorage(uint64_t unique, int count) {
    if (const auto stored = Game().warehouseItems_New.Get(unique))
        Game().SetStoredCount(unique, stored->qtx - count, false);
}

template <typename Answer>
static void ShowMove(const Answer& answer) {
    if (const auto storage = UIManager::instance->Find<UICon_Storage>(enum_UICon::UICon_Storage))
        storage->WarehouseTradeResult(answer);
}

// --- Many stacks

static void MoveMany(const SP_STORAGE_TRADE_MANY& answer) {
    GameMain& game = Game();
    if ((answer.iType & StorageMove::TakesOut) != 0) {
        for (const auto& [unique, count] : std::exchange(game.networkMain->askedOut, {}))
            TakeFromStorage(unique, count);
        return;
    }
    game.warehouseItems_New.Clear();
    for (const ItemInfo_New& stored : answer.stStorageInfo)
        if (stored.i64unique != 0)
            game.warehouseItems_New.Set(stored.i64unique, std::make_shared<ItemLiveData_New>(stored));
}
void ItemPackets::ReceiveSrorageTradeMany(const SP_STORAGE_TRADE_MANY& packet) {
    if (packet.iResult == 0) MoveMany(packet);
    ShowMove(packet);
}

// --- Some of one stack

// `info` is the stack as it is now: a new one, or one that has grown.
static void Arrive(bool isInBag, const ItemInfo_New& info) {
    GameMain& game = Game();
    const auto moved = std::make_shared<ItemLiveData_New>(info);
    const bool hasGrown = isInBag ? game.SetItemCount(moved->unique, moved->qtx, false)
                                  : game.SetStoredCount(moved->unique, moved->qtx, false);
    if (!hasGrown) {
        (isInBag ? game.inventoryItems_New : game.warehouseItems_New).Add(moved->unique, moved);
        return;
    }
    const auto* row = Items().Find(moved->index);
    if (row && row->IsEquipment()) // equipment never grows, so another piece has the same id
        ReportDoubledItem(moved->index, moved->unique, PROTOCOL::SM_STORAGE_TRADE, isInBag ? "Inventory" : "Warehouse");
}
static void MoveOne(int type, const ItemInfo_New& moved) {
    GameMain& game = Game();
    if ((type & StorageMove::TakesOut) == 0) return Arrive(false, moved);
    const auto [unique, count] = std::exchange(game.networkMain->askedOutAlone, {});
    TakeFromStorage(unique, count);
    const bool isNew = !game.inventoryItems_New.Contains(moved.i64unique);
    Arrive(true, moved);
    if (isNew && !Items().Find(moved.iIndex)->IsEquipment())
        game.networkMain->QuickSlotCheck(moved.i64unique, moved.iIndex);
}
static void ReceiveStorageTrade(const SP_Storage_Trade& packet) {
    if (packet.iResult == 0) {
        const ItemInfo_New& moved = packet.ItemInfo;
        if (moved.i64unique == 0 || !Items().Find(moved.iIndex)) return;
        MoveOne(packet.iType, moved);
    }
    ShowMove(packet);
}

static const Receives<&ItemPackets::ReceiveSrorageTradeMany, &ReceiveStorageTrade> storageMoveMessages;
