// The stores of NPCs. What was bought or sold changes the bag, and then the window that has asked.
#include "game/GameScreen.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/items/Shared.h"
#include "handlers/shops/ShopPackets.h"
#include "handlers/world/Shared.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/shops/UICon_Store.h"

namespace {
constexpr enum_UICon StoreKind = enum_UICon::UICon_Store;

Ref<UICon_Store> Window() {
    return UIManager::instance->Find<UICon_Store>(StoreKind);
}
// The older store, when it has asked.
Ref<NpcShopUIContainer> OlderStore(uint16_t request) {
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    const Ref<NpcShopUIContainer> store = root ? root->NpcShopUIContainer_ : nullptr;
    return store && store->Asked.TakeAnswer(request) ? store : nullptr;
}
void ShowItems() {
    UIManager::instance->UpdateItem();
    const auto screen = MainScreen();
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlot();
}
} // namespace

// --- What an answer does to the bag, whichever window has asked

static bool IsBought(int result) {
    if (!IsRefused(result)) ToastWords("UI.STORE.MESSAGE.Buy", true);
    return result == 0;
}
static void TakeIn(const ItemInfo_New& bought) { // as it is now: a new thing, or a stack that has grown
    const auto item = std::make_shared<ItemLiveData_New>(bought);
    if (item->unique == 0) return;
    GameMain& game = Game();
    if (const auto owned = game.inventoryItems_New.Get(item->unique)) {
        owned->qtx = item->qtx;
        return;
    }
    game.inventoryItems_New.Add(item->unique, item);
    const _TextData_ItemInfo_New* row = Items().Find(item->index);
    if (row && !row->IsEquipment()) game.networkProcess->QuickSlotCheck(item->unique, item->index);
}
static void TakeSold(const List<ItemShopSell>& sold) {
    std::vector<int> indexes;
    std::vector<uint64_t> uniques;
    for (const ItemShopSell& thing : sold) {
        if (thing.iItemCnt == 0 || thing.u64ItemUnique == 0) continue;
        const auto owned = Game().inventoryItems_New.Get(thing.u64ItemUnique);
        if (!owned) {
            GameScreen::Toast(fmt::format("{} : {}", Words("UI.STORE.MESSAGE.SellFaild"), thing.u64ItemUnique));
            continue;
        }
        owned->qtx -= thing.iItemCnt;
        if (owned->qtx > 0) continue;
        uniques.push_back(thing.u64ItemUnique);
        indexes.push_back(thing.iItemIndex);
    }
    Game().networkProcess->ItemDelete_New_Many(0, indexes, uniques, std::vector<int>(uniques.size()));
}

void ShopPackets::ReceiveShopBuy(const SP_ShopBuy& packet) {
    const auto store = Window();
    if (IsBought(packet.iResult) && packet.ItemInfo.i64unique != 0) {
        TakeIn(packet.ItemInfo);
        if (store) store->Buy_OneItemResult();
    }
    ShowItems();
    if (store) store->DealContainerInit();
}

void ShopPackets::ReceiveShopBuyAll(const SP_SHOPBUY_ALL& packet) {
    const auto older = OlderStore(CP_SHOPBUY_ALL::ProtocolId);
    if (!IsBought(packet.iResult)) return; // what was gathered stays
    for (const ItemInfo_New& bought : packet.itemInfo) TakeIn(bought);
    for (const ItemShopBuy& limited : packet.ItemShopBuyLimit)
        if (int* bought = Game().dic_NpcShopInfo_Limit.Find(limited.iProductID)) *bought = limited.iProductCnt;
    if (older)
        older->BuyResult();
    else if (const auto store = Window())
        store->Buy_ItemsResult();
    ShowItems();
}

void ShopPackets::ReceiveShopSell(const SP_ShopSell& packet) {
    const auto older = OlderStore(CP_ShopSell::ProtocolId);
    if (IsRefused(packet.iResult)) return;
    const auto store = older ? nullptr : Window();
    if (store) store->DealItemList.Clear(); // before the bag changes: it would gather the rest of a stack
    TakeSold(std::exchange(Game().Selling, {}));
    if (older) older->SellResult();
    if (store) store->Process_SellOneItem();
    ShowItems();
}

// --- What is always bought

void ShopPackets::ReceiveRequestShopAutoList(const SP_RequestShopAutoList& packet) {
    if (const auto store = Window())
        store->SetAutoShopIndex(ListOf(packet.iProductID), ListOf(packet.iProductCnt), true);
}

void ShopPackets::ReceiveSetShopAutoList(const SP_SET_SHOPAUTOLIST& packet) {
    if (const auto store = Window()) store->ChangeAutoShopList(packet.iResult);
}

// A new day or week begins, or something was bought elsewhere: an open store shows its goods anew.
void ShopPackets::ReceiveNPCShopLimit(const SP_PURCHASE_LIST& packet) {
    TextDataHolder::GetTextData_NPCShopInfo().SetPurchases(ListOf(packet._stNPCShopLimitList));
    if (!UIManager::instance->IsUIConActive(StoreKind)) return;
    const auto store = Window();
    store->Open(store->OpenNpcIndex, store->OpenNpcFieldUnique);
}
