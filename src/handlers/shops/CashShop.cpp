// The cash shop, its locker, and payments through the device's own store.
#include "engine/Log.h"
#include "game/News.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/shops/ShopPackets.h"
#include "protocol/EventValues.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/UIManager.h"
#include "ui/shops/CashShopAnswers.h"
#include "ui/shops/Control_Storage.h"
#include "ui/shops/PressedGoods.h"

// Sales that end are also shown as events.
static void ListSalesThatEnd(const SP_CashShopInfo& packet) {
    // The value goes into m_byType of each event made below, so sales from the cash shop carry the
    // same type.
    constexpr int IsShownAsEvent = 1;
    auto& events = Game().list_Event_DiscountSales;
    // The list is rebuilt from each packet, so a sale that the server no longer names disappears
    // and a repeated packet adds no duplicates.
    events.Clear();
    for (const CashShopInfo& sale : packet.CashShopInfo_Sale) {
        // Both numbers are needed: a sale with goods 501 but an end time of 0 has no end to show,
        // so it adds no event.
        if (sale.CSIDX == 0 || sale.uSaleEndTimestamp == 0) continue;
        const auto event = std::make_shared<EventData_1>();
        event->uEndTime = sale.uSaleEndTimestamp;
        event->m_byType = IsShownAsEvent;
        const SaleEvent offer{*event}; // names for the event's numbers, which are written through it
        offer.Goods = sale.CSIDX;
        offer.PercentOff = sale.byVar;
        events.Add(event);
    }
}

// Stores the goods and the mileage before News::Tell, so that whatever reacts to the news already
// reads the new values.
void ShopPackets::ReceiveCashShopInfo(const SP_CashShopInfo& packet) {
    TextDataHolder::GetTextData_CashShop().SetInfo(packet);
    ListSalesThatEnd(packet);
    Game().mileage = packet.iMileage;
    // The contents of the locker don't come with this packet; they are asked for here and arrive
    // in ReceiveCashShopLockerList.
    Game().networkMain->GetCashShopLockerList();
    News::Tell(Refresh::CashGoods);
    News::Tell(Refresh::Coins);
    // Stays last, because the goods, the sales and the mileage must be in place before a window
    // opens on them.
    CashShopAnswers::OpenAsked();
}

void ShopPackets::ReceiveCashConfirm(const SP_Cash_Confirm& packet) {
    PressedGoods::CashConfirm(packet);
}

// --- Buying

void ShopPackets::ReceiveBuyCashShop(const SP_BuyCashShop& packet) {
    // Runs first and for both outcomes, so a refusal has already been told when the goods are
    // looked up.
    BuyCashShopResult(packet.iResult);
    const auto* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(packet.iCSIDX);
    // The table may not have the goods, so the pointer is checked before the kind is read. Only a
    // successful purchase of the SERVER kind leads on to the choice of a server.
    if (packet.iResult == 0 && goods && goods->iCashShop_GoodsType == ToInt(GachaType::SERVER))
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, WhateverAnswered([] { Game().GoServerSelect(); }),
                                              Words("SYSTEM.SERVER_CHANGE.SUCCESS"));
}

// Both ways of paying end here: ReceiveBuyCashShop passes the server's result, and PayResult
// passes 0 for a payment that succeeded.
void ShopPackets::BuyCashShopResult(int result) {
    Log::Info("Result : {}", result);
    // A refusal ends the method here, so the coins are refreshed only after a purchase.
    if (TellIfRefused(result)) return CashShopAnswers::Refuse();
    News::Tell(Refresh::Coins);
    CashShopAnswers::ShowBought();
}

// Answers of a device's own store. This client runs on none that has one.
void ShopPackets::PayResult(const std::string& strMessage) {
    Log::Info("PayResult Call !! : {}", strMessage);
    // The comparison is exact: any other text, even "success" in small letters, counts as a failed
    // payment.
    if (strMessage == "Success") return BuyCashShopResult(0);
    CashShopAnswers::EndFailedPayment();
}
void ShopPackets::PayResultCancelNetwork(const std::string& strMessage) {
    // A cancelled payment is only logged; no window is told.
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
    // A refused list leaves the stored locker as it was.
    if (TellIfRefused(packet.iResult)) return;
    // The table is filled before ShowLocker, which follows it for that reason.
    TextDataHolder::GetTextData_CashShop().SetStorageData(packet.cashShopLocker);
    CashShopAnswers::ShowLocker();
}

void ShopPackets::ReceiveCashShopLockerOut(const SP_CashShopLockerOut& packet) {
    if (TellIfRefused(packet.iResult)) return;
    ToastWords("UI.GET.LOCKER.ITEM.ERROR.MSG.1", true);
    Control_Storage::ItemGainResult();
    CashShopAnswers::ShowLocker();
}

// --- Moving to another server

void ShopPackets::ReceiveServerMoveInfo(const SP_ServerMoveInfo& packet) {
    CashShopAnswers::ListServers(packet);
}

void ShopPackets::ReceiveReplyStoreInfo(const SP_Reply_StoreInfo& packet) {
    // Any number except 0 counts as yes.
    CashShopAnswers::OfferServers(packet.iReplyStoreInfo != 0);
}

// Lists the methods that take a packet. BuyCashShopResult and the PayResult methods are called
// directly and so don't belong here.
static const Receives<&ShopPackets::ReceiveCashShopInfo, &ShopPackets::ReceiveCashConfirm,
                      &ShopPackets::ReceiveBuyCashShop, &ShopPackets::ReceiveCashShopLockerList,
                      &ShopPackets::ReceiveCashShopLockerOut, &ShopPackets::ReceiveServerMoveInfo,
                      &ShopPackets::ReceiveReplyStoreInfo>
    cashShopMessages;
