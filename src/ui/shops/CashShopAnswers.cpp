#include "ui/shops/CashShopAnswers.h"

#include "engine/ui/ShowPart.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/UICon_CashShop.h"

static constexpr enum_UICon ShopKind = enum_UICon::UICon_CashShop;

static void ListAnew(UICon_CashShop& shop) {
    if (IsShown(&shop.Object())) shop.ClickSubTab(shop.subtab);
    if (const auto older = OlderCashShop(); IsShown(older)) older->ListAnew();
}
void CashShopAnswers::AskOnNewDay() {
    if (IsShown(CashShopWindow()) || IsShown(OlderCashShop()))
        Game().networkMain->GetCashShopInfo(ShopRequests::SalesFor::OpenShops);
}
void CashShopAnswers::ShowInfo(const SP_CashShopInfo& packet) {
    using enum ShopRequests::SalesFor;
    const ShopRequests::SalesFor asker = Game().networkMain->salesFor;
    const int tab = Game().networkMain->iCashShopTab;
    Inform<UICon_CashShop>(ShopKind, [packet, asker, tab](UICon_CashShop& shop) {
        if (asker == Shop) return shop.Open(packet.CashShopInfo_Sale, packet.CashShopInfo_Limit, packet.iMileage);
        // The rows of the older windows buy by way of this window, so it has to be there for them, too.
        shop.TakeInfo(packet.CashShopInfo_Sale, packet.CashShopInfo_Limit, packet.iMileage);
        if (asker == OpenShops) return ListAnew(shop);
        const Ref<PlayUIManager>& older = Game().PlayUIManager_;
        if (!older) return;
        if (asker == OlderShop)
            older->OpenCashShopUI(tab);
        else if (IsShown(older->EventUIContainer_))
            older->EventUIContainer_->GetEventListResult();
    });
}
void CashShopAnswers::ShowGoods(const SP_Cash_Confirm& packet) {
    if (const auto shop = CashShopWindow()) shop->CashConfirm(packet);
}

// --- Buying

void CashShopAnswers::ShowBought() {
    const auto older = OlderCashShop();
    if (older && older->Asked.TakeAnswer(CP_BuyCashShop::ProtocolId)) return older->BuyCashShopResult();
    const auto shop = CashShopWindow();
    if (!shop) return;
    // If the player has closed the shop before the answer came, it stays closed, unless it has to show a draw.
    const auto* goods = shop->_SaveLimit_CashShop;
    const bool isOver = !IsShown(shop) && goods && !IsDraw(*goods);
    if (isOver) return Dialogs::TellBought("UI.CASHSHOP.SUCCESS.MSG.1");
    shop->Object().SetActive(true);
    shop->GetStorageData(); // what he has bought may now be in the locker
    shop->Control_GoodsDetail->BuyCashShopResult();
}
void CashShopAnswers::Refuse() {
    if (const auto older = OlderCashShop()) older->Asked.TakeAnswer(CP_BuyCashShop::ProtocolId); // it waits no longer
    UIManager::instance->EndDraws();
    if (const auto shop = CashShopWindow()) shop->Control_GoodsDetail->Close();
}
void CashShopAnswers::EndFailedPayment() {
    if (!UIManager::instance->IsUIConActive(ShopKind)) return;
    const auto shop = CashShopWindow();
    shop->Control_GoodsDetail->Close();
    shop->GetStorageData();
}

// --- The locker

void CashShopAnswers::ShowLocker(const SP_CashShopLockerList& packet) {
    if (const auto shop = CashShopWindow()) shop->SetStorageData(packet.cashShopLocker);
    if (const auto older = OlderCashShop(); IsShown(older)) older->ShowLocker();
}
// Both shops show the same locker, so it doesn't matter which of them has asked.
void CashShopAnswers::TookOut() {
    Control_Storage::ItemGainResult();
    if (const auto shop = CashShopWindow()) {
        if (IsShown(shop->Control_Storage)) shop->Control_Storage->SetLockerList();
        shop->Storage_BadgeUpdate();
    }
    if (const auto older = OlderCashShop(); IsShown(older)) older->ShowLocker();
}

void CashShopAnswers::OfferServers(bool isPossible) {
    if (const auto older = OlderCashShop(); IsShown(older)) older->SetServerTab(isPossible);
}
