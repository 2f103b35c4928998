// The cash shop, its locker, and payments through the device's own store.
#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/items/Shared.h"
#include "handlers/shops/ShopPackets.h"
#include "protocol/Castles.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/Launch.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventUIContainer.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/shops/Control_GoodsDetail.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/GoodsKinds.h"
#include "ui/shops/UICon_CashShop.h"
#include "ui/shops/UICon_ServerChange.h"

namespace {
constexpr enum_UICon ShopKind = enum_UICon::UICon_CashShop;

Ref<UICon_CashShop> Shop() {
    return UIManager::instance->Find<UICon_CashShop>(ShopKind);
}
} // namespace

// The answer doesn't tell which window has asked for it, so the request has kept that in NetworkMain::iCashShopTab.
enum class SalesFor { Shop, OlderShop, OlderEvents };
static SalesFor WhoAskedFor(int tab) {
    if (tab == ShopRequests::OnlySales) return SalesFor::OlderEvents;
    const bool isOlderTab = tab > 0; // tab: a value of OlderShopTab
    return isOlderTab && OlderCashShop() ? SalesFor::OlderShop : SalesFor::Shop;
}

void ShopPackets::ReceiveCashShopInfo(const SP_CashShopInfo& packet) {
    const int tab = Game().networkMain->iCashShopTab;
    Inform<UICon_CashShop>(ShopKind, [packet, tab](UICon_CashShop& shop) {
        const auto sales = ListOf(packet.CashShopInfo_Sale);
        const auto bought = ListOf(packet.CashShopInfo_Limit);
        const SalesFor asker = WhoAskedFor(tab);
        if (asker == SalesFor::Shop) return shop.Open(sales, bought, packet.iMileage);
        shop.TakeInfo(sales, bought, packet.iMileage); // the shop keeps the data for the other windows, too
        if (asker == SalesFor::OlderShop) return Game().PlayUIManager_->OpenCashShopUI(tab);
        const auto events = Game().PlayUIManager_ ? Game().PlayUIManager_->EventUIContainer_ : nullptr;
        if (IsShown(events)) events->GetEventListResult();
    });
}

void ShopPackets::ReceiveCashConfirm(const SP_Cash_Confirm& packet) {
    if (const auto shop = Shop()) shop->CashConfirm(packet);
}

// --- Buying

void ShopPackets::ReceiveBuyCashShop(const SP_BuyCashShop& packet) {
    BuyCashShopResult(packet.iResult);
    const auto* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(packet.iCSIDX);
    if (packet.iResult == 0 && goods && goods->iCashShop_GoodsType == ToInt(GachaType::SERVER))
        UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::OneBtn, [](auto&&...) { Game().GoServerSelect(); },
            GameMain::GetTranslationFile("SYSTEM.SERVER_CHANGE.SUCCESS"));
}

static void RefusePurchase(int why) {
    TellRefusal(why);
    UIManager::instance->needGachaSkip = false; // ends a series of draws
    if (const auto shop = Shop()) shop->Control_GoodsDetail->Close();
}
// If the player has closed the shop before the answer came, it stays closed, unless it has to show a draw.
static void ShowBought(const Ref<UICon_CashShop>& shop) {
    const auto* goods = TextDataHolder::GetTextData_CashShop()._SaveLimit_CashShop;
    const bool isOver = !IsShown(shop) && goods && !IsDraw(*goods);
    if (isOver) return ToastWords("UI.CASHSHOP.SUCCESS.MSG.1", true);
    shop->Object().SetActive(true);
    shop->GetStorageData(); // what he has bought may now be in the locker
    shop->Control_GoodsDetail->BuyCashShopResult();
}
void ShopPackets::BuyCashShopResult(int result) {
    Log::Info("Result : {}", result);
    const auto older = OlderCashShop();
    const bool hasOlderAsked = older && older->Asked.TakeAnswer(CP_BuyCashShop::ProtocolId);
    if (result != 0) return RefusePurchase(result);
    News::Tell(Refresh::Coins);
    if (hasOlderAsked) return older->BuyCashShopResult();
    if (const auto shop = Shop()) ShowBought(shop);
}

void ShopPackets::PayResult(const std::string& strMessage) {
    if (strMessage == "Success") BuyCashShopResult(0);
    if (UIManager::instance->IsUIConActive(ShopKind)) {
        const auto shop = Shop();
        if (shop->Control_GoodsDetail->Object().ActiveInHierarchy()) shop->Control_GoodsDetail->Close();
        shop->GetStorageData();
    }
    Log::Info("PayResult Call !! : {}", strMessage);
}
void ShopPackets::PayResultCancelNetwork(const std::string& strMessage) {
    Log::Info("PayResult Cancel !! : {}", strMessage);
}
void GameMain::PayResultCall(const std::string& strMessage) {
    networkProcess->PayResult(strMessage);
}
void GameMain::PayResultCancel(const std::string& strMessage) {
    networkProcess->PayResultCancelNetwork(strMessage);
}

// --- The locker

void ShopPackets::ReceiveCashShopLockerList(const SP_CashShopLockerList& packet) {
    if (packet.iResult != 0)
        TellRefusal(packet.iResult);
    else if (const auto shop = Shop())
        shop->SetStorageData(ListOf(packet.cashShopLocker));
    if (const auto older = OlderCashShop(); IsShown(older)) older->ShowLocker();
}

void ShopPackets::ReceiveCashShopLockerOut(const SP_CashShopLockerOut& packet) {
    if (TellIfRefused(packet.iResult)) return;
    ToastWords("UI.GET.LOCKER.ITEM.ERROR.MSG.1", true);
    if (const auto older = OlderCashShop(); IsShown(older)) {
        older->Locker->ItemGainResult();
        older->ShowLocker();
    } else if (const auto shop = Shop()) {
        shop->Control_Storage->ItemGainResult();
    }
}

// --- Moving to another server

void ShopPackets::ReceiveServerMoveInfo(const SP_ServerMoveInfo& packet) {
    constexpr enum_UICon window = enum_UICon::UICon_ServerChange;
    if (UIManager::instance->IsUIConActive(window))
        UIManager::instance->Find<UICon_ServerChange>(window)->SetServerChangeData(packet);
}

void ShopPackets::ReceiveReplyStoreInfo(const SP_Reply_StoreInfo& packet) {
    if (const auto older = OlderCashShop(); IsShown(older)) older->SetServerTab(packet.iReplyStoreInfo != 0);
}

static const Receives<&ShopPackets::ReceiveCashShopInfo, &ShopPackets::ReceiveCashConfirm,
                      &ShopPackets::ReceiveBuyCashShop, &ShopPackets::ReceiveCashShopLockerList,
                      &ShopPackets::ReceiveCashShopLockerOut, &ShopPackets::ReceiveServerMoveInfo,
                      &ShopPackets::ReceiveReplyStoreInfo>
    cashShopMessages;
