// The stores of NPCs. The window does what an answer means for it; here are the order and what else follows.
#include "handlers/Receives.h"
#include "handlers/items/Shared.h"
#include "handlers/shops/ShopPackets.h"
#include "handlers/world/Shared.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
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
    Game().UpdateItem();
    const auto screen = MainScreen();
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlot();
}
} // namespace

void ShopPackets::ReceiveShopBuy(const SP_ShopBuy& packet) {
    if (const auto store = Window()) store->Buy_OneItemResult(packet);
    ShowItems();
    if (const auto store = Window()) store->DealContainerInit();
}

void ShopPackets::ReceiveShopBuyAll(const SP_SHOPBUY_ALL& packet) {
    if (const auto older = OlderStore(CP_SHOPBUY_ALL::ProtocolId))
        older->BuyResult(packet);
    else if (const auto store = Window())
        store->Buy_OneItemResult(packet);
    if (packet.iResult == 0) ShowItems(); // otherwise what was gathered stays
}

void ShopPackets::ReceiveShopSell(const SP_ShopSell& packet) {
    const auto older = OlderStore(CP_ShopSell::ProtocolId);
    if (IsRefused(packet.iResult)) return;
    if (older)
        older->SellResult();
    else if (const auto store = Window())
        store->Process_SellOneItem(0);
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

static const Receives<&ShopPackets::ReceiveShopBuy, &ShopPackets::ReceiveShopBuyAll, &ShopPackets::ReceiveShopSell,
                      &ShopPackets::ReceiveRequestShopAutoList, &ShopPackets::ReceiveSetShopAutoList,
                      &ShopPackets::ReceiveNPCShopLimit>
    storeMessages;
