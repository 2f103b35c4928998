/*
 * Adds the market's part to the item details: usual prices, the price and remaining time of one
 * sale, and its purchase. Opening it requests the prices, which come back later through a
 * listener. A purchase passes through a confirmation, for guarded sales also a password window,
 * and then Dialogs::Pay before the request is sent. The product ID travels along through these
 * steps, while the price is kept in askedPrice.
 */
#include "ui/market/ItemDetailCon_ExchangeCon.h"

#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/MarketPrices.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/dialogs/Dialogs.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/market/MarketAnswers.h"
#include "ui/market/MarketRequest.h"
#include "ui/market/MarketTexts.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ItemDetailCon_ExchangeCon, Component,
          FIELDS(Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice, Text_NowBuyPrice, Text_LimitTime, BuyPrice,
                 PerPiece, Text_Pieces, Text_PriceOfOne),
          ACTIONS(ClickBuy))

void ItemDetailCon_ExchangeCon::Open() {
    Object().SetActive(true);
    if (const auto market = MarketWindow())
        market->GetItemMarketPrice(_itemDetailCon_Base->_Iindex(), MarketRequest::PriceForDetails);
    SetExchangeItemData(_exchangeItemData_New);
}
void ItemDetailCon_ExchangeCon::Close() {
    Object().SetActive(false);
}

// Null is allowed and means that there is nothing to buy: the price parts are hidden, the price
// text is empty and no countdown runs.
void ItemDetailCon_ExchangeCon::SetExchangeItemData(const std::shared_ptr<ExchangeItemData_New>& data) {
    _exchangeItemData_New = data;
    ShowPart(BuyPrice, data != nullptr);
    const int pieces = data && data->livedata ? data->livedata->qtx : 0;
    // For a single piece the price of one would only repeat the total, so that part is shown from
    // 2 pieces up.
    ShowPart(PerPiece, pieces > 1);
    if (pieces > 1) {
        Text_Pieces->SetText(PiecesInText(pieces));
        Text_PriceOfOne->SetText(PriceLook::PieceText(PriceOfPiece(data->m_Price, pieces)));
    }
    ShowFollowing(Text_NowBuyPrice, Refresh::Coins,
                  [data] { return data ? MarketTexts::Price(*data, MarketTexts::For::Buyer) : ""; });
    // Stopped in every case, or the countdown of the previous sale would go on writing when the
    // new data is null.
    remaining.Stop();
    if (data && Text_LimitTime)
        remaining.Start(*this, data->m_dwLimitTime, [this](int64_t left) {
            CountDown::Write(Text_LimitTime, left, TimeLeftText(left, TimeForm::InWords));
        });
}
// Registered once when the program starts, not per window, so the details are looked up at each
// answer and may not exist. Answers to other price requests are left alone.
static const int detailsHearPrice = MarketAnswers::PriceTold.Add([](const SP_TRADE_PRICE_INFO& told) {
    const auto details = UIManager::instance->Find<UICon_Item_Detail>(enum_UICon::UICon_Item_Detail);
    if (details && told._i32Type == MarketRequest::PriceForDetails)
        details->_ItemDetailCon_Base()->_ExchangeInfoCon->SetMarketPrice(told._fAverageMonth, told._fLastPrice,
                                                                         told._fLowPrice);
});
void ItemDetailCon_ExchangeCon::SetMarketPrice(float average, float last, float lowest) {
    Text_CurMinumimPrice->SetText(PriceLook::PieceText(lowest));
    Text_LastTradePrice->SetText(PriceLook::PieceText(last));
    Text_MonthPrice->SetText(PriceLook::PieceText(average));
}

// --- Buying

void ItemDetailCon_ExchangeCon::ClickBuy() {
    if (!_exchangeItemData_New) return;
    const bool isGuarded = _exchangeItemData_New->IsGuarded();
    // A guarded sale can be bought only while the market window is visible.
    if (isGuarded && !Visible<UICon_Exchange>(enum_UICon::UICon_Exchange)) return;
    // Kept for Dialogs::Pay, so that the player pays what the confirmation showed even if the
    // details have moved on to another sale.
    askedPrice = _exchangeItemData_New->m_Price;
    // An open sale goes from the confirmation straight to Buy. A guarded one goes through
    // ConfirmTradePassExchange and the password window, and reaches Buy from
    // ConfirmTradePassResult.
    const auto answer =
        isGuarded ? &ItemDetailCon_ExchangeCon::ConfirmTradePassExchange : &ItemDetailCon_ExchangeCon::ConfirmExchange;
    UIManager::instance->Confirm_Win_Exchange({this, answer}, _exchangeItemData_New->m_ProductID,
                                              {.Item = _itemDetailCon_Base->itemIcon->LiveData,
                                               .Title = Words("UI.ItemDetailCon.ExchangeCon.Confirm"),
                                               .Text = Words("UI.ItemDetailCon.ExchangeCon.Message"),
                                               .No = Words("UI.ConFirm.Cancel"),
                                               .Yes = Words("UI.ConFirm.Check")},
                                              PriceLook::CostText(askedPrice, enum_CostType::TotalDia));
}
// `sale` is the one that the player was asked about. The details may show another one by the time he answers.
void ItemDetailCon_ExchangeCon::Buy(MarketAction::What action, uint32_t sale, const std::string& password) {
    // Everything is captured by value, because this may run after Buy has returned and the
    // caller's password string is gone. For the same reason the market window is looked up inside
    // and may be missing by then.
    const auto buy = [=, this] {
        const auto market = MarketWindow();
        if (!market) return;
        MarketRequest request{action, market->ZoneTab};
        request.Sale = sale;
        // The trade type has to match the action, so it is derived from it instead of being passed
        // separately.
        request.TradeType = action == MarketRequest::BuyGuarded ? MarketTrade::Guarded : MarketTrade::WithAll;
        request.Password = password;
        request.Send();
        _itemDetailCon_Base->Close();
    };
    // Nothing has been sent so far; the request leaves only when the dialog runs buy.
    Dialogs::Pay(askedPrice, enum_CostType::TotalDia, {this, buy});
}
void ItemDetailCon_ExchangeCon::ConfirmExchange(bool bConfirm, uint32_t ProductId) {
    if (bConfirm) Buy(MarketRequest::Buy, ProductId, "");
}
void ItemDetailCon_ExchangeCon::ConfirmTradePassExchange(bool bConfirm, uint32_t ProductId) {
    if (!bConfirm) return;
    UIManager::instance->Confirm_Win_TradePass({this, &ItemDetailCon_ExchangeCon::ConfirmTradePassResult}, ProductId);
}
void ItemDetailCon_ExchangeCon::ConfirmTradePassResult(bool bConfirm, uint32_t ProductId,
                                                       const std::string& strTradePass) {
    if (bConfirm) Buy(MarketRequest::BuyGuarded, ProductId, strTradePass);
}
void ItemDetailCon_ExchangeCon::ExchangePurchaseResult(int Result) {
    // 0 leads back to the general item information. With other results the page stays as it is.
    if (Result == 0) _itemDetailCon_Base->OpenInfo(enum_InfoConType::ItemInfo);
}
