// Requests of the storage, and the server's answers. After moving many stacks the server sends the changes of the
// inventory separately. After taking out a single one, the answer itself contains the item.
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/storage/StorageBulk.h"
#include "ui/storage/UICon_Storage.h"

namespace {
using Item = UICon_Storage::Item;
using Use = enum_TradeListOpenType;

// How many stacks a request moves. Its list must always have this length.
constexpr int MostAtOnce = decltype(CP_STORAGE_TRADE_MANY::itemStorageSlot)::Count();
} // namespace

int UICon_Storage::TradeType(bool isLeaving) const {
    const int way = isLeaving ? StorageMove::TakesOut : StorageMove::PutsIn;
    const bool isFromAfar = OpendNpcIndex == 0;
    return isFromAfar ? way | StorageMove::FromAfar : way;
}

// --- The window of many, for one way at a time

static Use UseOf(bool isLeaving) {
    return isLeaving ? Use::Storage_Back : Use::Storage;
}
Ref<UICon_Confirm_TradeList> StorageBulk(bool isLeaving) {
    return UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(UseOf(isLeaving));
}
void CloseStorageBulk() {
    for (const bool isLeaving : {false, true})
        if (const auto window = StorageBulk(isLeaving)) window->Close();
}

// The player hasn't seen each item of a whole kind, so after his "yes" another question follows.
void UICon_Storage::ClickBulk(bool isLeaving) {
    TickIn(enum_StorageAllModeType::None);
    BeginDeal(isLeaving); // Source() and Moving() follow its direction
    const auto answered = [this](bool yes) {
        if (yes)
            ClickStorageProcess();
        else
            CloseStorageBulk();
    };
    const auto fill = [this, isLeaving, answered](UICon_Confirm_TradeList& window) {
        window.Set(Source(), UseOf(isLeaving), {this, answered}, {this, &UICon_Storage::InventoryReset});
        window.Event_Close.Add(this, &UICon_Storage::InventoryReset);
    };
    UICon_Confirm_TradeList::OpenFor(UseOf(isLeaving), {this, fill});
}

// The player has ticked each stack himself, so his "yes" in this window moves them at once.
void UICon_Storage::ClickMoveTicked() {
    if (Ticked.Empty()) return TellNothingMoves();
    const auto answered = [this](bool yes, const Dictionary<uint64_t, int>& chosen) {
        if (!yes)
            CloseStorageBulk();
        else if (chosen.Empty())
            TellNothingMoves();
        else
            Confirm_StorageProcess(true);
    };
    // The ticks in the grids follow the window.
    const auto changed = [this](bool, const Dictionary<uint64_t, int>& chosen) {
        Ticked = chosen.Keys();
        InventoryReset();
    };
    const Use use = UseOf(bStorage);
    const auto fill = [this, use, answered, changed](UICon_Confirm_TradeList& window) {
        window.Set(List<uint64_t>(Ticked), use, {this, answered}, {this, changed});
        window.Event_Close.Add(this, &UICon_Storage::InventoryReset);
    };
    UICon_Confirm_TradeList::OpenFor(use, {this, fill});
}

// --- Many stacks, however they were chosen

// The player chooses in one way at a time, since each way begins by emptying the others.
List<DealItem> UICon_Storage::Moving() const {
    const bool isTicking = _enum_StorageAllModeType != enum_StorageAllModeType::None;
    if (const auto window = StorageBulk(bStorage)) return StacksOf(window->itemList->CurCount);
    return isTicking ? WholeStacksOf(Ticked) : DealItemList;
}
List<DealItem> UICon_Storage::StacksOf(const Dictionary<uint64_t, int>& counts) const {
    List<DealItem> stacks;
    for (const auto& [unique, count] : counts)
        if (const Item item = Source().Get(unique)) stacks.Add({.Unique = unique, .Index = item->index, .Cnt = count});
    return stacks;
}
List<DealItem> UICon_Storage::WholeStacksOf(const List<uint64_t>& uniques) const {
    List<DealItem> stacks;
    for (uint64_t unique : uniques)
        if (const Item item = Source().Get(unique))
            stacks.Add({.Unique = unique, .Index = item->index, .Cnt = item->qtx});
    return stacks;
}

void UICon_Storage::TellNothingMoves() const {
    ToastWords(bStorage ? "UI.STORAGE.MESSAGE.REGISTER_STORAGE" : "UI.STORAGE.MESSAGE.REGISTER_INVEN");
}

void UICon_Storage::ClickStorageProcess() {
    if (Moving().Empty()) return TellNothingMoves();
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, &UICon_Storage::Confirm_StorageProcess},
        GameMain::GetTranslationFile(bStorage ? "UI.STORAGE.CONFIRM.STORAGE" : "UI.STORAGE.CONFIRM.INVEN"));
}

void UICon_Storage::Confirm_StorageProcess(bool confirm) {
    // The server's answer doesn't say what was moved, so only one request may be under way.
    if (!confirm || MustWaitFor(CP_STORAGE_TRADE_MANY::ProtocolId)) return;
    auto moved = List<ItemStorageSlot>::Sized(MostAtOnce);
    int place = 0;
    asked = Moving();
    for (const DealItem& deal : asked) moved[place++] = {deal.Index, deal.Cnt, deal.Unique};
    Game().networkMain->WarehouseTrade(TradeType(bStorage), moved);
}

static void TakeFromStorage(const DealItem& taken) {
    if (const Item stored = Game().warehouseItems_New.Get(taken.Unique))
        Game().SetStoredCount(taken.Unique, stored->qtx - taken.Cnt, false);
}
void UICon_Storage::WarehouseTradeResult(int iResult, int iType, std::span<const ItemInfo_New> ItemInfo) {
    if (iResult != 0) {
        TextDataHolder::GetTextData_ErrorMsg().UseMsg(iResult);
        return;
    }
    CloseStorageBulk();
    GameMain& game = Game();
    if ((iType & StorageMove::TakesOut) == 0) {
        game.warehouseItems_New.Clear();
        for (const ItemInfo_New& stored : ItemInfo)
            if (stored.i64unique != 0)
                game.warehouseItems_New.Set(stored.i64unique, std::make_shared<ItemLiveData_New>(stored));
        ClickAllInvenMode(false);
    } else {
        for (const DealItem& deal : std::exchange(asked, {})) TakeFromStorage(deal);
        ClickAllStorageMode(false);
    }
    game.UpdateItem();
    SlotNumUpdate();
    ItemDataReset();
    DealContainerInit();
    UIManager::instance->Select_ListItem(nullptr);
}

// --- Some of one stack

void UICon_Storage::Storage_Single(const Item& item, int qtx, int type) {
    const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (!row || qtx < 1) return;
    if (type == StorageMove::TakesOut && BagWith(ItemRules::WeightOf(row, qtx)) > 1)
        return ToastWords("UI.STORAGE.ERROR_MSG.1");
    if (MustWaitFor(CP_Storage_Trade::ProtocolId)) return; // the answer doesn't say how many were moved
    askedAlone = {.Unique = item->unique, .Index = item->index, .Cnt = qtx};
    Game().networkMain->WarehouseTrade(type, ItemStorageSlot{item->index, qtx, item->unique});
}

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
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(moved->index);
    if (row && row->IsEquipment()) // equipment never grows, so another piece has the same id
        ReportDoubledItem(moved->index, moved->unique, PROTOCOL::SM_STORAGE_TRADE, isInBag ? "Inventory" : "Warehouse");
}
void UICon_Storage::WarehouseTradeResult(int iResult, int iType, const ItemInfo_New& ItemInfo) {
    if (iResult != 0) { // the window stays open, so that he can try another number
        TextDataHolder::GetTextData_ErrorMsg().UseMsg(iResult);
        return;
    }
    GameMain& game = Game();
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(ItemInfo.iIndex);
    if (!row || ItemInfo.i64unique == 0) return;
    if ((iType & StorageMove::TakesOut) != 0) {
        TakeFromStorage(std::exchange(askedAlone, {}));
        const bool isNew = !game.inventoryItems_New.Contains(ItemInfo.i64unique);
        Arrive(true, ItemInfo);
        if (isNew && !row->IsEquipment()) game.networkMain->QuickSlotCheck(ItemInfo.i64unique, ItemInfo.iIndex);
    } else
        Arrive(false, ItemInfo);
    UIManager::instance->UIClose(enum_UICon::UICon_Confirm_ItemQtx);
    game.UpdateItem();
}

// --- Everything of which the storage has some

void UICon_Storage::ClickAutoInput() {
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &UICon_Storage::ClickConfirmAutoInput},
                                          {.Content = GameMain::GetTranslationFile("UI.STORAGE.INPUT.AUTO_CONTENT"),
                                           .Title = GameMain::GetTranslationFile("UI.STORAGE.INPUT.AUTO")});
}

void UICon_Storage::ClickConfirmAutoInput(bool confirm) {
    if (!confirm) return;
    GameMain& game = Game();
    auto moved = List<ItemStorageSlot>::Sized(MostAtOnce);
    int place = 0;
    std::set<uint64_t> taken;
    for (const auto& [_, stored] : game.warehouseItems_New) {
        const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(stored->index);
        if (row && row->IsEquipment()) continue;
        for (uint64_t unique : game.CheckAllInvenItemUniuqe(stored->index)) {
            const Item owned = game.inventoryItems_New.Get(unique);
            if (owned && !owned->IsLocked() && taken.insert(unique).second)
                moved[place++] = {stored->index, owned->qtx, unique};
        }
    }
    game.networkMain->WarehouseTrade(TradeType(false), moved);
}

void UICon_Storage::Click_StorageSort() {
    Game().networkMain->SendStorageSort();
}
