/*
 * Hands the server's answers to whichever store window is waiting for them. For an answer to a
 * bulk purchase or a sale, the older store is asked first through TakeAnswer, with the id of the
 * request, and only if it returns nothing does the newer window get the answer. If the newer
 * window doesn't exist either, that part of the answer is dropped.
 */
#include "ui/shops/StoreAnswers.h"

#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "ui/framework/OpenWindows.h"
#include "ui/older/shops/NpcShopUIContainer.h"
#include "ui/shops/UICon_Store.h"

static Ref<UICon_Store> StoreWindow() {
    return UIManager::instance->Find<UICon_Store>(enum_UICon::UICon_Store);
}

// A refused purchase skips Buy_OneItemResult but still reaches DealContainerInit, so the window is
// set up anew either way.
void StoreAnswers::BoughtOne(bool isBought) {
    const auto store = StoreWindow();
    if (!store) return;
    if (isBought) store->Buy_OneItemResult();
    store->DealContainerInit();
}
void StoreAnswers::BoughtAll() {
    if (const auto older = NpcShopUIContainer::TakeAnswer(CP_SHOPBUY_ALL::ProtocolId))
        older->BuyResult();
    else if (const auto store = StoreWindow())
        store->Buy_AllResult();
}
void StoreAnswers::Sold(bool isAnySold) {
    if (const auto older = NpcShopUIContainer::TakeAnswer(CP_ShopSell::ProtocolId))
        older->SellResult();
    else if (const auto store = StoreWindow())
        store->Process_SellOneItem(isAnySold);
    // This depends on neither window: the player is told of a sale even if no store took the
    // answer.
    if (isAnySold) ToastWords("UI.STORE.MESSAGE.Sell", true);
}
void StoreAnswers::Refuse(uint16_t request) {
    NpcShopUIContainer::TakeAnswer(request); // the older store waits no longer
}

void StoreAnswers::ShowAutoList(std::span<const int> goods, std::span<const int> counts) {
    if (const auto store = StoreWindow()) store->SetAutoShopIndex(goods, counts, true);
}
void StoreAnswers::AutoListSaved(int result) {
    if (const auto store = StoreWindow()) store->ChangeAutoShopList(result);
}
void StoreAnswers::LimitsChanged() {
    if (const auto store = Visible<UICon_Store>(enum_UICon::UICon_Store))
        store->Open(store->OpenNpcIndex, store->OpenNpcFieldUnique);
    NpcShopUIContainer::ShowTerms();
}
