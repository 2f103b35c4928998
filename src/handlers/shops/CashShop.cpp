// The cash shop, its locker, and payments through the device's own store.
#include "engine/Log.h"
#include "game/News.h"
#include "game/texts/Words.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/Refusals.h"
#include "handlers/shops/ShopPackets.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/UIManager.h"
#include "ui/shops/CashShopAnswers.h"
#include "ui/shops/UICon_ServerChange.h"

void ShopPackets::ReceiveCashShopInfo(const SP_CashShopInfo& packet) {
    CashShopAnswers::ShowInfo(packet);
}

void ShopPackets::ReceiveCashConfirm(const SP_Cash_Confirm& packet) {
    CashShopAnswers::ShowGoods(packet);
}

// --- Buying

void ShopPackets::ReceiveBuyCashShop(const SP_BuyCashShop& packet) {
    BuyCashShopResult(packet.iResult);
    const auto* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(packet.iCSIDX);
    if (packet.iResult == 0 && goods && goods->iCashShop_GoodsType == ToInt(GachaType::SERVER))
        UIManager::instance->ConfirmWin_Type1(enum_BtnType::OneBtn, WhateverAnswered([] { Game().GoServerSelect(); }),
                                              GameMain::GetTranslationFile("SYSTEM.SERVER_CHANGE.SUCCESS"));
}

void ShopPackets::BuyCashShopResult(int result) {
    Log::Info("Result : {}", result);
    if (TellIfRefused(result)) return CashShopAnswers::Refuse();
    News::Tell(Refresh::Coins);
    CashShopAnswers::ShowBought();
}

// Answers of a device's own store. This client runs on none that has one.
void ShopPackets::PayResult(const std::string& strMessage) {
    Log::Info("PayResult Call !! : {}", strMessage);
    if (strMessage == "Success") return BuyCashShopResult(0);
    CashShopAnswers::EndFailedPayment();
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
    if (!TellIfRefused(packet.iResult)) CashShopAnswers::ShowLocker(packet);
}

void ShopPackets::ReceiveCashShopLockerOut(const SP_CashShopLockerOut& packet) {
    if (TellIfRefused(packet.iResult)) return;
    ToastWords("UI.GET.LOCKER.ITEM.ERROR.MSG.1", true);
    CashShopAnswers::TookOut();
}

// --- Moving to another server

void ShopPackets::ReceiveServerMoveInfo(const SP_ServerMoveInfo& packet) {
    constexpr enum_UICon window = enum_UICon::UICon_ServerChange;
    if (UIManager::instance->IsUIConActive(window))
        UIManager::instance->Find<UICon_ServerChange>(window)->SetServerChangeData(packet);
}

void ShopPackets::ReceiveReplyStoreInfo(const SP_Reply_StoreInfo& packet) {
    CashShopAnswers::OfferServers(packet.iReplyStoreInfo != 0);
}

static const Receives<&ShopPackets::ReceiveCashShopInfo, &ShopPackets::ReceiveCashConfirm,
                      &ShopPackets::ReceiveBuyCashShop, &ShopPackets::ReceiveCashShopLockerList,
                      &ShopPackets::ReceiveCashShopLockerOut, &ShopPackets::ReceiveServerMoveInfo,
                      &ShopPackets::ReceiveReplyStoreInfo>
    cashShopMessages;
