// Requests of the storage, and the server's answers. After moving many stacks the server sends the changes of the
// inventory separately. After taking out a single one, the answer itself contains the item.
#include "game/items/DoubledItems.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/enums/BagActions.h"
#include "protocol/enums/Items.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/storage/UICon_Storage.h"

using Side = UICon_Storage::Side;

namespace {
using Item = UICon_Storage::Item;
using Use = enum_TradeListOpenType;

// How many stacks a request moves. Its list must always have this length.
constexpr int MostAtOnce = decltype(CP_STORAGE_TRADE_MANY::itemStorageSlot)::Count();
} // namespace

// What the server calls it when items leave a side, in bits of StorageMove, and what the window of many does.
static int MoveFrom(Side from) {
    return from == Side::Storage ? StorageMove::TakesOut : StorageMove::PutsIn;
}
static Side SideOf(int move) {
    return (move & StorageMove::TakesOut) != 0 ? Side::Storage : Side::Inven;
}
int UICon_Storage::TradeType(Side from) const {
    const bool isFromAfar = OpendNpcIndex == 0;
    return isFromAfar ? MoveFrom(from) | StorageMove::FromAfar : MoveFrom(from);
}
static Use UseOf(Side from) {
    return from == Side::Storage ? Use::Storage_Back : Use::Storage;
}

// Whatever is put in or taken out, the server is asked here: for many stacks, or for some of one.
template <typename Moved>
static void AskServerToMove(int type, const Moved& moved) {
    Game().networkMain->WarehouseTrade(type, moved);
}

// --- The window of many, for one side at a time

Ref<UICon_Confirm_TradeList> UICon_Storage::WindowOfMany(Side from) {
    return UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(UseOf(from));
}
void UICon_Storage::CloseWindowOfMany() {
    for (const Side side : {Side::Inven, Side::Storage})
        if (const auto window = WindowOfMany(side)) window->Close();
}

void UICon_Storage::ClickBulk(Side from) {
    TickIn(Side::None);
    BeginDeal(from);
    const auto answered = [this](bool yes, const Stacks& chosen) {
        if (yes)
            AskToMove(chosen);
        else
            CloseWindowOfMany();
    };
    const auto fill = [this, from, answered](UICon_Confirm_TradeList& window) {
        window.Set(List<uint64_t>(), UseOf(from), {this, answered}, {this, [this](bool) { InventoryReset(); }});
        window.Event_Close.Add(this, &UICon_Storage::InventoryReset);
    };
    UICon_Confirm_TradeList::OpenFor(UseOf(from), {this, fill});
}

// --- Many stacks, however they were chosen

void UICon_Storage::TellNothingMoves() const {
    ToastWords(dealsFrom == Side::Storage ? "UI.STORAGE.MESSAGE.REGISTER_STORAGE"
                                          : "UI.STORAGE.MESSAGE.REGISTER_INVEN");
}

void UICon_Storage::ClickStorageProcess() {
    Stacks chosen; // in the deal, or else ticked: whoever begins to tick has an empty deal
    for (const DealItem& deal : DealItemList) chosen.Add(deal.Unique, deal.Cnt);
    for (uint64_t unique : Ticked)
        if (const Item item = Source().Get(unique)) chosen.Add(unique, item->qtx);
    AskToMove(chosen);
}
void UICon_Storage::AskToMove(const Stacks& chosen) {
    if (chosen.Empty()) return TellNothingMoves();
    const char* question = dealsFrom == Side::Storage ? "UI.STORAGE.CONFIRM.STORAGE" : "UI.STORAGE.CONFIRM.INVEN";
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes([this, chosen] { Confirm_StorageProcess(chosen); })}, Words(question));
}

void UICon_Storage::Confirm_StorageProcess(const Stacks& chosen) {
    if (MustWaitFor(CP_STORAGE_TRADE_MANY::ProtocolId)) return; // the answer doesn't say what was moved
    auto moved = List<ItemStorageSlot>::Sized(MostAtOnce);
    int place = 0;
    asked.Clear();
    for (const auto& [unique, count] : chosen) {
        const Item item = Source().Get(unique);
        if (!item) continue; // used up since the question was asked
        const int left = std::min(count, item->qtx);
        asked.Add(unique, left);
        moved[place++] = {item->index, left, unique};
    }
    AskServerToMove(TradeType(dealsFrom), moved);
}

static void TakeFromStorage(uint64_t unique, int count) {
    if (const Item stored = Game().warehouseItems_New.Get(unique))
        Game().SetStoredCount(unique, stored->qtx - count, false);
}
void UICon_Storage::WarehouseTradeResult(int iResult, int iType, std::span<const ItemInfo_New> ItemInfo) {
    if (iResult != 0) return TellRefusal(iResult);
    CloseWindowOfMany();
    GameMain& game = Game();
    const Side from = SideOf(iType);
    if (from == Side::Storage) {
        for (const auto& [unique, count] : std::exchange(asked, {})) TakeFromStorage(unique, count);
    } else {
        game.warehouseItems_New.Clear();
        for (const ItemInfo_New& stored : ItemInfo)
            if (stored.i64unique != 0)
                game.warehouseItems_New.Set(stored.i64unique, std::make_shared<ItemLiveData_New>(stored));
    }
    TickIn(Side::None);
    BeginDeal(from);
    game.UpdateItem();
    SlotNumUpdate();
    ItemDataReset();
    DealContainerInit();
    UIManager::instance->Select_ListItem(nullptr);
}

// --- Some of one stack

void UICon_Storage::Storage_Single(const Item& item, int qtx, Side from) {
    const auto* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (!row || qtx < 1) return;
    if (from == Side::Storage && Game().BagWith(ItemRules::WeightOf(row, qtx)) > 1)
        return ToastWords("UI.STORAGE.ERROR_MSG.1");
    if (MustWaitFor(CP_Storage_Trade::ProtocolId)) return; // the answer doesn't say how many were moved
    askedAlone = {item->unique, qtx};
    AskServerToMove(MoveFrom(from), ItemStorageSlot{item->index, qtx, item->unique});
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
    if (iResult != 0) return TellRefusal(iResult); // the window stays open, so that he can try another number
    GameMain& game = Game();
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(ItemInfo.iIndex);
    if (!row || ItemInfo.i64unique == 0) return;
    if (SideOf(iType) == Side::Storage) {
        const auto [unique, count] = std::exchange(askedAlone, {}); // the first answer counts for all its pieces
        TakeFromStorage(unique, count);
        Arrive(true, ItemInfo);
    } else
        Arrive(false, ItemInfo);
    UIManager::instance->UIClose(enum_UICon::UICon_Confirm_ItemQtx);
    game.UpdateItem();
}

// --- Everything of which the storage has some

void UICon_Storage::ClickAutoInput() {
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, &UICon_Storage::ClickConfirmAutoInput},
        {.Content = Words("UI.STORAGE.INPUT.AUTO_CONTENT"), .Title = Words("UI.STORAGE.INPUT.AUTO")});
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
    if (place == 0) ToastWords("UI.STORAGE.INPUT.NONE_ALIKE");
    AskServerToMove(TradeType(Side::Inven), moved); // also brings the storage up to date
}

void UICon_Storage::Click_StorageSort() {
    Game().networkMain->SendStorageSort();
}
