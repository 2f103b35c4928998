// The part of an item's details that tells its prices on the market, and buys it when it is a sale.
#pragma once

#include "engine/Component.h"
#include "ui/framework/CountDown.h"
#include "ui/market/ExchangeItemData_New.h"

class ItemDetailCon_Base;
class Text;

class ItemDetailCon_ExchangeCon : public Component {
public:
    void Open(); // asks for the prices of the shown item
    void Close();
    void SetExchangeItemData(const std::shared_ptr<ExchangeItemData_New>& exchangeItemData_New); // null: no sale
    void SetMarketPrice(float average, float last, float lowest);
    void ExchangePurchaseResult(int Result);

    // --- Buying: a question, and for a guarded sale its password
    void ClickBuy();
    void ConfirmExchange(bool bConfirm, uint32_t ProductId);
    void ConfirmTradePassExchange(bool bConfirm, uint32_t ProductId);
    void ConfirmTradePassResult(bool bConfirm, uint32_t ProductId, const std::string& strTradePass);

    Ref<ItemDetailCon_Base> _itemDetailCon_Base;                          // the panel that it belongs to
    std::shared_ptr<ExchangeItemData_New> _exchangeItemData_New;          // null for an item that isn't for sale
    Ref<Text> Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice; // lowest, last, average of the month
    Ref<Text> Text_NowBuyPrice, Text_LimitTime, Text_Pieces, Text_PriceOfOne;
    Ref<SceneObject> BuyPrice, PerPiece; // the second for several pieces

    ItemDetailCon_ExchangeCon() : Component(Steps::None) {}

private:
    void Buy(int type, uint32_t sale, const std::string& password);
    CountDown remaining;
};
