/*
 * Passes the server's answers on to whichever market window is open and tells the player why a
 * request was refused. The newer market is looked for first; the older one gets results and lists
 * only when that isn't open, and some answers are dropped there. A refusal reaches TellWhy, for
 * the newer market by way of Refuse, which looks up the action and the result in one list and
 * falls back to the table of errors. Windows are looked up anew for each answer instead of being
 * kept.
 */
#include "ui/market/MarketAnswers.h"

#include "game/GameScreen.h"
#include "game/texts/BanText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/MarketActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ErrorMsg.h"
#include "ui/framework/OpenWindows.h"
#include "ui/market/ExchangeCon_Register.h"
#include "ui/market/UICon_Exchange.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/market/ExchangeUIContainer.h"

using Kind = enum_UICon;

namespace {
Ref<UICon_Exchange> OpenMarket() {
    return Opened<UICon_Exchange>(Kind::UICon_Exchange);
}
Ref<ExchangeUIContainer> OpenOlderMarket() {
    return OpenedOlder(&PlayUIManager::ExchangeUIContainer_);
}

// --- How the player is told of a refusal

// The older market tells everything by a toast.
enum class Telling {
    Toast,
    Dialog,
    AndClose,       // the same dialog, while the market closes
    AndAskOwnSales, // the same dialog, while the player's own sales are asked for again
    AndRefresh      // the same dialog; when the player has closed it, the market searches again
};
struct Refusal {
    int Action, Result;
    Telling How;
    const char* Text;
};

// Null if the refusal isn't in the list. Then the table of errors has a text for it.
const Refusal* FindRefusal(int action, int result) {
    using enum MarketAction::What;
    using enum Telling;
    // The search takes the first match, so a wildcard placed earlier would hide the entries after
    // it. Register and Collect end with one and therefore always find something; Buy and TakeBack
    // don't, so their unlisted results go to the table of errors.
    constexpr int AnyOther = -1; // has to be the last one of its action
    // Static, because FindRefusal returns a pointer into this list that is used after it has
    // returned.
    static constexpr Refusal refusals[]{
        {Register, ENUM_ALL_ERROR_TRADE_ALL_FAILD, Toast, "UI.EXCAHNGE.PROCESS.MSG.5"},
        {Register, ENUM_ALL_ERROR_TRADE_USE_ERROR, AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
        {Register, ENUM_ALL_ERROR_TRADE_REG_NOT_COST, AndAskOwnSales, "SYSTEM.ERROR.Coin.Use.1"},
        {Register, ENUM_ALL_ERROR_TRADE_REG_NOT_ITEM, AndAskOwnSales, "SYSTEM.ERROR.Coin.Use.1"},
        {Register, ENUM_ALL_ERROR_TRADE_REG_ITEM_EQUIP, Toast, "UI.EXCAHNGE.PROCESS.MSG.6"},
        {Register, ENUM_ALL_ERROR_TRADE_REG_WORLD_RANK, Dialog, "UI.EXCAHNGE.PROCESS.MSG.8"},
        {Register, ENUM_ALL_ERROR_TRADE_REG_TAXCOIN_COUNT, Dialog, "UI.EXCAHNGE.PROCESS.MSG.9"},
        {Register, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY_MASS, Dialog, "UI.EXCAHNGE.PROCESS.MSG.7"},
        {Register, AnyOther, Dialog, "UI.EXCAHNGE.PROCESS.MSG.11"},
        {TakeBack, ENUM_ALL_ERROR_TRADE_USE_ERROR, AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
        {TakeBack, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY, Dialog, "SYSTEM.INVENTORY.ERROR.MSG.1"},
        {TakeBack, ENUM_ALL_ERROR_TRADE_BUY_MONEY, Dialog, "SYSTEM.INVENTORY.ERROR.MSG.1"},
        {TakeBack, ENUM_ALL_ERROR_TRADE_ITEM_NOW_TRAD, Dialog, "UI.EXCAHNGE.PROCESS.MSG.12"},
        {TakeBack, ENUM_ALL_ERROR_TRADE_ITEM_TRADE_COM, AndAskOwnSales, "UI.EXCAHNGE.PROCESS.MSG.13"},
        {Buy, ENUM_ALL_ERROR_FAILED, AndRefresh, "UI.EXCAHNGE.PROCESS.MSG.15"},
        {Buy, ENUM_ALL_ERROR_TRADE_USE_ERROR, AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
        {Buy, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY, Toast, "SYSTEM.INVENTORY.ERROR.MSG.1"},
        {Buy, ENUM_ALL_ERROR_TRADE_BUY_INVENTORY_MASS, Toast, "SYSTEM.INVENTORY.ERROR.MSG.1"},
        {Buy, ENUM_ALL_ERROR_TRADE_ITEM_NOW_TRAD, Dialog, "UI.EXCAHNGE.PROCESS.MSG.16"},
        {Buy, ENUM_ALL_ERROR_TRADE_BUY_MINE, Toast, "UI.EXCAHNGE.PROCESS.MSG.17"},
        {Buy, ENUM_ALL_ERROR_TRADE_BUY_MONEY, Toast, "SYSTEM.ERROR.NotEnoughGoods"},
        {Buy, ENUM_ALL_ERROR_TRADE_BUY_TIME, Dialog, "UI.EXCAHNGE.PROCESS.MSG.18"},
        {Collect, ENUM_ALL_ERROR_TRADE_USE_ERROR, AndClose, "UI.EXCAHNGE.PROCESS.MSG.10"},
        {Collect, AnyOther, Dialog, "UI.EXCAHNGE.PROCESS.MSG.20"},
    };
    const Refusal* found = std::ranges::find_if(refusals, [&](const Refusal& known) {
        return known.Action == action && (known.Result == result || known.Result == AnyOther);
    });
    return found == std::end(refusals) ? nullptr : found;
}
void TellFromTable(int action, int result) {
    // Only Buy has a text of its own for a result that the table lacks; for other actions a null
    // text is passed on.
    const bool hasText = TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.Contains(result);
    TellRefusal(result, !hasText && action == MarketAction::Buy ? "UI.EXCAHNGE.PROCESS.MSG.19" : nullptr);
}

// Looks the market up again, since it may be gone by the time the player answers the dialog.
void ExchangeClose_ConfirmRecive() {
    if (const auto market = OpenMarket()) market->Close();
}
void TradeUpdate_ConfirmRecive() {
    if (const auto market = OpenMarket()) market->ClickRefresh();
}

void TellWhy(UICon_Exchange& market, int action, int result) {
    const Refusal* refusal = FindRefusal(action, result);
    if (!refusal) return TellFromTable(action, result);
    const std::string text = TextDataHolder::GetTextData_ErrorMsg().TextOfRefusal(result, refusal->Text);
    switch (refusal->How) {
    case Telling::Toast: return TellRefusal(result, refusal->Text);
    case Telling::Dialog: return GameScreen::Refuse(text);
    // Doesn't wait for an answer: the market closes behind the dialog, unlike after a lock, where
    // closing waits until the player has answered.
    case Telling::AndClose: GameScreen::Refuse(text); return market.Close();
    case Telling::AndAskOwnSales: GameScreen::Refuse(text); return market.AskOwnSales();
    case Telling::AndRefresh: return GameScreen::Refuse(text, WhateverAnswered(TradeUpdate_ConfirmRecive));
    }
}
// For the older market the list gives only the text and the wish to search again. AndClose and
// AndAskOwnSales are mere toasts here, and AndRefresh searches at once, as there is no dialog to
// wait for.
void TellWhy(ExchangeUIContainer& market, int action, int result) {
    const Refusal* refusal = FindRefusal(action, result);
    if (!refusal) return TellFromTable(action, result);
    TellRefusal(result, refusal->Text);
    if (refusal->How == Telling::AndRefresh) market.ClickRefresh();
}

std::string LockedUntil(const SP_Trade_Process& packet) {
    return GameMain::GetAutoTranslate("NetworkProcess.ReceiveTradeProcess.274.99") +
           BanText(packet._strTradeLockMsg, DateTimeText(packet._ui32TradeLockTime));
}

// The order matters: the automatic work of the own-sales panel ends first, whatever the refused
// action was. Then a lock returns early, so neither the purchase panel nor TellWhy is called for
// it. Only then does a refused purchase reach the market's panel, followed by the reason.
void Refuse(UICon_Exchange& market, const SP_Trade_Process& packet) {
    ExchangeCon_Register& own = *market._exchangeCon_Register;
    const int action = packet.m_iType, result = packet.m_iResult;
    if (own.GetReBuy.IsRunning()) {
        if (result == ENUM_ALL_ERROR_TRADE_USER_NOW_TRADE)
            TellRefusal(result, "SYSTEM.ERROR.EXCHANGE_REGIST.AUTO_REBUY_ERROR_USER_NOW_TRADE");
        own.StopAutoRegist();
    }
    // Has to stand before the lock checks, which return; otherwise the panel wouldn't hear of a
    // refusal by a lock.
    own.MyListItemProcessResult(action, result); // ends "collect all"
    if (result == ENUM_ALL_ERROR_TRADE_LOCK_TIME)
        return GameScreen::Refuse(LockedUntil(packet), WhateverAnswered(ExchangeClose_ConfirmRecive));
    if (result == ENUM_ALL_ERROR_TRADE_LOCK)
        return GameScreen::Refuse(Words("UI.EXCAHNGE.PROCESS.MSG.4") + packet._strTradeLockMsg.Text(),
                                  WhateverAnswered(ExchangeClose_ConfirmRecive));
    if (action == MarketAction::Buy) market.ExchangePurchaseResult(result);
    TellWhy(market, action, result);
}
} // namespace

// A result of 0 is success. One of the four calls runs if a market is open, and none otherwise,
// because older stays null while the newer market is open.
void MarketAnswers::TradeEnded(const SP_Trade_Process& packet) {
    const int action = packet.m_iType, result = packet.m_iResult;
    const auto market = OpenMarket();
    const auto older = market ? nullptr : OpenOlderMarket();
    if (market && result == 0) market->TradeDone(action);
    if (market && result != 0) Refuse(*market, packet);
    if (older && result == 0) older->TradeDone(action);
    if (older && result != 0) TellWhy(*older, action, result);
}
void MarketAnswers::ChangeFavorite() {
    if (const auto market = OpenMarket()) market->ChangeFavorite();
}
void MarketAnswers::CloseMarket() {
    if (!UIManager::instance) return; // the server may also say so to somebody who is still signing in
    ExchangeClose_ConfirmRecive();
    if (const auto older = OpenOlderMarket()) older->Close();
}

// --- Lists

void MarketAnswers::ShowSales(const SP_Trade_ProductList& packet) {
    if (const auto market = OpenMarket())
        market->ExchangeListResult(packet.m_ProductList, packet.m_iCurPage, packet.m_iLastPage,
                                   packet.m_iWorld >= OtherMarketList);
    else if (const auto older = OpenOlderMarket())
        older->ExchangeListResult(packet.m_ProductList, packet.m_iCurPage, packet.m_iLastPage);
}
void MarketAnswers::ShowOwnSales(const SP_Trade_My_ProductList& packet) {
    if (const auto market = OpenMarket()) {
        market->_exchangeCon_Register->AutoRegistNetworkResult();
        market->_exchangeCon_Register->ExchangeMyListResult(packet.m_MyItemList, packet._i32MaxTradeCount);
        // A request for a list may be replaced by a newer one before it goes out, see
        // MarketRequest::Send, so this answer and the one in ShowPrice are moments to ask for such
        // a page again.
        market->AskForDroppedPage();
    } else if (const auto older = OpenOlderMarket())
        older->ExchangeMyListResult(packet.m_MyItemList, packet._i32MaxTradeCount);
}
void MarketAnswers::ShowOwnTrades(const SP_Trade_Sell_List& packet) {
    if (const auto market = OpenMarket())
        market->ExchangeListResult(packet.m_iCurPage, packet.m_iLastPage, packet.m_ProductList);
}
void MarketAnswers::ShowPastSales(const SP_Trade_Index_Log_List& packet) {
    if (const auto market = OpenMarket())
        market->PastSalesResult(packet.m_ProductList, packet.m_iCurPage, packet.m_iLastPage);
}
void MarketAnswers::ShowKind(const SP_TRADE_PRODUCT_ITEMINDEX& packet) {
    if (const auto market = OpenMarket()) market->ExchangeListResult(packet.m_ProductList, packet.m_iType);
}
void MarketAnswers::ShowRecommended(const SP_TRADE_Recommandation_ItemIndex& packet) {
    // One number carries two facts: for a zone z, m_iWorld is z for one kind of list and
    // OtherMarketList + z for the other. The remainder gives back z in both cases, and the
    // comparison tells the kind.
    if (const auto market = OpenMarket())
        market->ReQuest_Recent_RegistItem_Result(ZoneTab{packet.m_iWorld % OtherMarketList},
                                                 packet.m_iWorld >= OtherMarketList, packet.m_ProductList);
}

// Constant initialisation makes it ready before any constructor of a global object runs, so
// handlers can be added that early.
constinit Handlers<const SP_TRADE_PRICE_INFO&> MarketAnswers::PriceTold;

void MarketAnswers::ShowPrice(const SP_TRADE_PRICE_INFO& packet) {
    // Comes first and needs no open market, because others than the market window may have asked.
    PriceTold.Fire(packet);
    if (const auto market = OpenMarket()) market->AskForDroppedPage();
}
