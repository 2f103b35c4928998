/*
 * Builds up an amount from presses and hands it to the dialog that opened the pad. That dialog
 * describes its needs in Wanted, which Open stores and the other methods read. Changes of the
 * amount go through SetPrice, which keeps the text and the look of the button in step with it.
 */
#include "ui/castles/siege/Control_InputDeclareCost.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

COMPONENT(Control_InputDeclareCost, Component,
          FIELDS(Text_Currency, Text_CurPrice, Image_Button, StepsOfCoins, StepsOfDiamonds),
          ACTIONS(ClickNum, ClickPlus, ClickZero, ClickMax, Request_InputCost, Close))

// One request takes MaxValue, and most of what is typed is cut to it. A step to more than MostTyped changes nothing.
static constexpr int64_t MaxValue = CastleAction::MostAtOnce, MostTyped = std::numeric_limits<int>::max();

void Control_InputDeclareCost::Open(const Wanted& asked) {
    constexpr float Width = 300; // the width of the pad
    wanted = asked;
    Object().SetActive(true);
    const bool isCoins = wanted.Currency == enum_CostType::Coin;
    Text_Currency->SetText(UIManager::instance->GetName_Goods(wanted.Currency));
    ShowPart(StepsOfCoins, isCoins);
    ShowPart(StepsOfDiamonds, !isCoins);
    // Called without a test, so whoever opens the pad must supply MakeRoom. Close does test it, as
    // it can run before the first Open.
    wanted.MakeRoom(Width);
    SetPrice(0);
}
void Control_InputDeclareCost::Close() {
    SetPrice(0);
    if (wanted.MakeRoom) wanted.MakeRoom(0);
    Object().SetActive(false);
}
void Control_InputDeclareCost::SetPrice(int64_t Price) {
    _iCurPrice = Price;
    const bool isThere = PriceLook::ShowPrice(Text_CurPrice, Price, wanted.Currency, wanted._iTypeMaxPrice >= Price);
    // The button is lit only for an amount that reaches the least and doesn't exceed what there
    // is.
    SetLit(Image_Button, Price >= wanted.CastCost_MINVALUE && isThere);
}

void Control_InputDeclareCost::ClickNum(int i) {
    // Adds a digit at the end: 12 and key 5 give 125. ClickMax can enter more than MostTyped, so
    // the amount is cut before it is multiplied, which keeps the product within 64 bits.
    const int64_t price = std::min(_iCurPrice, MostTyped) * 10 + i;
    if (price > MaxValue) ToastWords(price > MostTyped ? "UI.EXCHANGE.ERROR.MSG.15" : "UI.PROCLAMATION.MAX.GOODS");
    SetPrice(std::min(price, MaxValue));
}
void Control_InputDeclareCost::ClickPlus(int i) {
    const int64_t price = _iCurPrice + i;
    // A negative step can't take the amount below 0; it is then ignored.
    if (price < 0) return;
    if (price > MostTyped) return ToastWords("UI.EXCHANGE.ERROR.MSG.15");
    if (price > MaxValue) ToastWords("UI.PROCLAMATION.MAX.GOODS");
    SetPrice(std::min(price, MaxValue));
}
void Control_InputDeclareCost::ClickZero() {
    SetPrice(0);
}
void Control_InputDeclareCost::ClickMax() {
    SetPrice(wanted._iTypeMaxPrice);
}
void Control_InputDeclareCost::Request_InputCost() {
    if (_iCurPrice < wanted.CastCost_MINVALUE) return ToastWords(wanted.TooLittle);
    if (!wanted.Take(_iCurPrice)) return;
    // ClickMax may enter more than can be sent at once; the dialog then takes the most that can.
    if (_iCurPrice > MaxValue) ToastWords("UI.PROCLAMATION.MAX.GOODS");
    // Comes last, because it sets the amount back to 0.
    Close();
}
