// The part of an item's details that shows its prices on the market. If the item is for sale, the player can buy it
// here.
#pragma once

#include "engine/Component.h"
#include "protocol/enums/MarketActions.h"
#include "ui/framework/CountDown.h"
#include "ui/market/ExchangeItemData_New.h"

class ItemDetailCon_Base;
class Text;

class ItemDetailCon_ExchangeCon : public Component {
public:
    void Open(); // asks the server for the prices of the shown item
    void Close();
    // Null: the item isn't for sale.
    void SetExchangeItemData(const std::shared_ptr<ExchangeItemData_New>& exchangeItemData_New);
    // The prices of one piece: the month's average, that of the last sale, and the lowest now; 0 where there is none.
    void SetMarketPrice(float average, float last, float lowest);
    void ExchangePurchaseResult(int Result); // 0: the player has bought it, so the item itself is shown again

    // --- Buying: a question, and for some sales a password
    void ClickBuy();
    void ConfirmExchange(bool bConfirm, uint32_t ProductId); // ProductId: the sale that the question was about
    void ConfirmTradePassExchange(bool bConfirm, uint32_t ProductId);
    void ConfirmTradePassResult(bool bConfirm, uint32_t ProductId, const std::string& strTradePass);

    Ref<ItemDetailCon_Base> _itemDetailCon_Base;                 // the panel that this one is a part of
    std::shared_ptr<ExchangeItemData_New> _exchangeItemData_New; // null if the item isn't for sale
    // The lowest present price, the last one, and the month's average.
    Ref<Text> Text_CurMinumimPrice, Text_LastTradePrice, Text_MonthPrice;
    Ref<Text> Text_NowBuyPrice, Text_LimitTime, Text_Pieces, Text_PriceOfOne;
    Ref<SceneObject> BuyPrice, PerPiece; // PerPiece is shown only if the sale has several pieces

    ItemDetailCon_ExchangeCon() : Component(Steps::None) {}

private:
    void Buy(MarketAction::What action, uint32_t sale, const std::string& password);
    uint32_t askedPrice = 0; // of the sale that the player was asked about last
    CountDown remaining;
};
