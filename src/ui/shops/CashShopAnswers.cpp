#include "ui/shops/CashShopAnswers.h"

#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/Launch.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/shops/UICon_ServerChange.h"

static constexpr enum_UICon ShopKind = enum_UICon::UICon_CashShop;

// Both shops list their goods anew, also while power-saving mode hides them.
static void ListGoods() {
    if (const auto shop = CashShopWindow(); IsShown(shop)) shop->ClickSubTab(shop->subtab);
    if (const auto older = OlderCashShop(); IsShown(older)) older->ListAnew();
}
static const bool listsGoods[] = {
    News::Hears(Refresh::CashGoods, ListGoods),
    News::Hears(Refresh::Level, ListGoods), // some are only for certain levels
};

void CashShopAnswers::AskOnNewDay() {
    if (IsShown(CashShopWindow()) || IsShown(OlderCashShop())) Game().networkMain->GetCashShopInfo();
}
void CashShopAnswers::OpenAsked() {
    const NetworkMain& asked = *Game().networkMain;
    const Ref<PlayUIManager>& older = Game().PlayUIManager_;
    if (asked.shopToOpen == ShopRequests::ShopToOpen::Newer)
        Inform<UICon_CashShop>(ShopKind, [](UICon_CashShop& shop) { shop.Open(); });
    else if (asked.shopToOpen == ShopRequests::ShopToOpen::Older && older)
        older->OpenCashShopUI(asked.iCashShopTab);
}

// --- Buying

void CashShopAnswers::ShowBought() {
    const auto older = OlderCashShop();
    const bool isForOlder = older && older->Asked.TakeAnswer(CP_BuyCashShop::ProtocolId);
    if (isForOlder || (older && UIManager::instance->AreOfOlderShop())) return older->BuyCashShopResult();
    const auto shop = CashShopWindow();
    if (!shop) return;
    // If the player has closed the shop before the answer came, it stays closed, unless it has to show a draw.
    const auto* goods = shop->_SaveLimit_CashShop;
    const bool isOver = !IsShown(shop) && goods && !IsDraw(*goods);
    if (isOver) return ToastWords("UI.CASHSHOP.SUCCESS.MSG.1", true);
    shop->Object().SetActive(true);
    shop->GetStorageData(); // what he has bought may now be in the locker
    shop->Control_GoodsDetail->BuyCashShopResult();
}
void CashShopAnswers::Refuse() {
    if (const auto older = OlderCashShop()) older->Asked.TakeAnswer(CP_BuyCashShop::ProtocolId); // it waits no longer
    UIManager::instance->EndDraws();
    if (const auto shop = CashShopWindow()) shop->Control_GoodsDetail->Close();
}
bool CashShopAnswers::ShowDraw(std::span<const int> drawn, int goods) {
    const auto shop = Opened<UICon_CashShop>(ShopKind);
    if (!shop) return false;
    shop->RandomResult(drawn, goods);
    return true;
}
void CashShopAnswers::EndFailedPayment() {
    if (!UIManager::instance->IsUIConActive(ShopKind)) return;
    const auto shop = CashShopWindow();
    shop->Control_GoodsDetail->Close();
    shop->GetStorageData();
}

// --- The locker

// Both shops show the same locker, so it doesn't matter which of them has asked.
void CashShopAnswers::ShowLocker() {
    if (const auto shop = CashShopWindow()) shop->Storage_BadgeUpdate();
    if (const auto older = OlderCashShop(); IsShown(older)) older->ShowLocker();
}

void CashShopAnswers::ListServers(const SP_ServerMoveInfo& servers) {
    if (const auto window = Visible<UICon_ServerChange>(enum_UICon::UICon_ServerChange))
        window->SetServerChangeData(servers);
    else if (const auto older = OlderCashShop(); IsShown(older))
        older->SetServerList(servers);
}
void CashShopAnswers::OfferServers(bool isPossible) {
    if (const auto older = OlderCashShop(); IsShown(older)) older->SetServerTab(isPossible);
}
