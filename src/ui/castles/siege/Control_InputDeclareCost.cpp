#include "ui/castles/siege/Control_InputDeclareCost.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/Words.h"
#include "ui/castles/siege/Confirm_Declare.h"
#include "ui/castles/taxes/UICon_Confirm_CastleCost.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"

COMPONENT(Control_InputDeclareCost, Component,
          FIELDS(Text_Currency, Text_CurPrice, Image_Button, StepsOfCoins, StepsOfDiamonds),
          ACTIONS(ClickNum, ClickPlus, ClickZero, ClickMax, Request_InputCost, Close))

using Use = Control_InputDeclareCost_OpenType;

static constexpr int64_t MaxValue = Confirm_Declare::MaxValue, MostTyped = std::numeric_limits<int>::max();

void Control_InputDeclareCost::Open(Use type, int64_t iTypeMaxPrice) {
    constexpr int LeastShare = 10;
    constexpr float Width = 300; // the width of the pad
    Object().SetActive(true);
    _iTypeMaxPrice = iTypeMaxPrice;
    CastCost_MINVALUE = iTypeMaxPrice != 0 ? LeastShare : 0;
    openType = type;
    const bool isGold = type == Use::Tax_Gold;
    Text_Currency->SetText(UIManager::instance->GetName_Goods(isGold ? enum_CostType::TotalDia : enum_CostType::Coin));
    ShowPart(StepsOfCoins, !isGold);
    ShowPart(StepsOfDiamonds, isGold);
    MakeRoom(Width);
    SetPrice(0);
}
void Control_InputDeclareCost::MakeRoom(float left) {
    if (confirm_Declare) return confirm_Declare->Object().Rectangle()->SetOffsetMin({left, 0});
    if (!con_Confirm_CastleCost) return;
    const Ref<RectTransform>& dialog = con_Confirm_CastleCost->rect_CastleCost;
    dialog->SetAnchoredPosition({left, dialog->AnchoredPosition().Y});
}

void Control_InputDeclareCost::SetPrice(int64_t Price) {
    _iCurPrice = Price;
    const bool isThere = PriceLook::ShowPrice(Text_CurPrice, PriceLook::SumText(Price), Held() >= Price);
    SetLit(Image_Button, Price >= Least() && isThere);
}
bool Control_InputDeclareCost::IsForDeclaration() const {
    return openType == Use::Declare;
}
int64_t Control_InputDeclareCost::Least() const {
    return IsForDeclaration() ? Confirm_Declare::MinValue : CastCost_MINVALUE;
}
int64_t Control_InputDeclareCost::Held() const {
    return IsForDeclaration() ? Game().munpa_Coin : _iTypeMaxPrice;
}

void Control_InputDeclareCost::ClickNum(int i) {
    const int64_t price = std::min(_iCurPrice, MostTyped) * 10 + i;
    if (price > MaxValue) ToastWords(price > MostTyped ? "UI.EXCHANGE.ERROR.MSG.15" : "UI.PROCLAMATION.MAX.GOODS");
    SetPrice(std::min(price, MaxValue));
}
void Control_InputDeclareCost::ClickPlus(int i) {
    const int64_t price = _iCurPrice + i;
    if (price < 0) return;
    if (price > MostTyped) return ToastWords("UI.EXCHANGE.ERROR.MSG.15");
    if (price > MaxValue) ToastWords("UI.PROCLAMATION.MAX.GOODS");
    SetPrice(std::min(price, MaxValue));
}
void Control_InputDeclareCost::ClickZero() {
    SetPrice(0);
}
void Control_InputDeclareCost::ClickMax() {
    SetPrice(Held());
}

void Control_InputDeclareCost::Request_InputCost() {
    const bool declares = IsForDeclaration();
    if (_iCurPrice < Least()) return ToastWords(declares ? "UI.PROCLAMATION.MIN.GOODS" : "UI.DISTRIBUTION.MIN.GOODS");
    if (declares && _iCurPrice > Game().munpa_Coin)
        return GameScreen::Toast(ClanShortageText(enum_CostType::Coin, _iCurPrice));
    if (declares && confirm_Declare) confirm_Declare->InputCost_Value(_iCurPrice);
    if (!declares && con_Confirm_CastleCost) con_Confirm_CastleCost->InputCost_Value(openType, _iCurPrice);
    MakeRoom(0);
    Object().SetActive(false);
}
void Control_InputDeclareCost::Close() {
    SetPrice(0);
    MakeRoom(0);
    Object().SetActive(false);
}
