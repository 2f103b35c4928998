/*
 * Lets the player choose with a slider how many declarations of war the clan buys, and sends the
 * order after a question. Open with its two numbers has to come first: it finds the highest
 * possible count, or refuses with a message. Each change of the slider arrives in
 * Event_SliderValueChanged, which stores the count and has GoodsCheck show the cost. The request
 * carries the castle and the total cost, not the count.
 */
#include "ui/castles/siege/UICon_Confirm_Proclamation.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/widgets/Slider_Animation.h"

using namespace CastleViews;

COMPONENT(UICon_Confirm_Proclamation, UICon,
          FIELDS(_Text_ProclamationType, _Text_CurProclamationValue, _Text_HoldProclamationType,
                 _Text_HoldCurProclamationValue, _Image_ProclamationType, _Image_HoldProclamationType, image_Icon,
                 Text_Title, Text_Name, Text_CurValue, Text_EachCost, Text_RemainProclamationCount, _slider_Animation,
                 Button_BuyTry),
          ACTIONS(ClickPlus, ClickMax, Buff_Buy_Try, Close))

static constexpr enum_CostType Paid = enum_CostType::Coin;

// New coins of the clan change the cost line and the button; the end of the slider stays where
// Open has put it.
static const bool priceFollowsClan = WindowKinds::RefreshesWith<UICon_Confirm_Proclamation>(
    Refresh::ClanCoins, enum_UICon::UICon_Confirm_Proclamation,
    [](UICon_Confirm_Proclamation& window) { window.GoodsCheck(); });

void UICon_Confirm_Proclamation::Created() {
    // The animation owns the slider; this reference is for setting its range and value directly.
    _slider = _slider_Animation->slider;
    _slider_Animation->ChooseNumber(this, &UICon_Confirm_Proclamation::Event_SliderValueChanged);
}
// A castle that isn't in the table costs 0, which Open takes as nothing to buy.
int64_t UICon_Confirm_Proclamation::Price() const {
    const auto* castle = TextDataHolder::GetTextData_CastleInfo_New().Find(_iCastleIndex);
    return castle ? castle->iCastle_LimitCost : 0;
}

// The text key of the reason why the clan can't declare war; null if it can. affordable: how many declarations it can
// pay for.
static const char* WhyNotDeclare(int affordable) {
    // Coins are checked before the level, so a clan that lacks both reads about the coins. The
    // number passed in is already limited by what the clan may still buy, so 0 left to buy ends
    // here, too.
    if (affordable < 1) return "UI.CASTLE_PROCLAMATION.COIN_ERROR";
    return Game().munpa_Level < Limits::ClanLevelToDeclare ? "UI.CASTLE_PROCLAMATION.LEVEL_ERROR" : nullptr;
}
void UICon_Confirm_Proclamation::Open(int iCastleIndex, int iCurrentCount) {
    constexpr int64_t MostPaid = std::numeric_limits<int>::max(); // the highest amount that fits into a request
    _iCastleIndex = iCastleIndex;
    _iCurrentCount = iCurrentCount;
    const int64_t price = Price();
    // With 1000 coins and a price of 300 this is 3; if the clan may still buy 2, the next line
    // makes it 2. The test for a price above 0 also prevents a division by zero.
    const int64_t affordable = price > 0 ? std::min(HeldByClan(Paid), MostPaid) / price : 0;
    iFindValue = static_cast<int>(std::min<int64_t>(affordable, iCurrentCount));
    // Refuses before anything is filled in. Both texts get the same three replacements, whichever
    // they use.
    if (const char* error = WhyNotDeclare(iFindValue)) {
        Close();
        return GameScreen::Toast(
            GameMain::GetTranslationFile(error, List<std::string>{"<COST>", "<COUNT>", "<GRADE>"},
                                         {PriceLook::CostText(price, Paid), std::to_string(iCurrentCount),
                                          ClanGradeInText(Limits::ClanLevelToDeclare)}));
    }
    UIManager& windows = *UIManager::instance;
    for (const Ref<Image>& icon : {image_Icon, _Image_ProclamationType, _Image_HoldProclamationType})
        icon->SetSprite(windows.GetSprite_Goods(Paid));
    Text_Title->SetText(Words(HasDeclared() ? "UI.CASTLE_STATE.DECLARE_ADD" : "UI.CASTLE_STATE.DECLARE_START"));
    for (const Ref<Text>& label : {Text_Name, _Text_ProclamationType})
        label->SetText(windows.GetName_Goods(Paid) + Words("UI.CASTLE_PROCLAMATION.COIN_TITLE"));
    _Text_HoldProclamationType->SetText(HeldByClanText(Paid));
    Text_EachCost->SetText(
        ReplaceAll(Words("UI.CASTLE_PROCLAMATION.EACH"), "<COST>", PriceLook::CostText(price, Paid)));
    // The value is set without a call of the handler, so the handler is called by hand below to
    // write the texts for 1. The range from 1 is valid because a count below 1 was refused above.
    _slider->SetSilently(1);
    _slider->SetRange(1, static_cast<float>(iFindValue));
    Event_SliderValueChanged(1);
    // The inherited Open, called last so that the window appears with its content complete.
    Open();
}

void UICon_Confirm_Proclamation::Event_SliderValueChanged(float Value) {
    // Cuts off the fraction: 2.9 on the slider counts as 2.
    _i32ProclamationCount = std::max(TruncateToInt<int>(Value), 0);
    const std::string count = ChosenText(_i32ProclamationCount);
    Text_CurValue->SetText(count);
    Text_RemainProclamationCount->SetText(GameMain::GetTranslationFile(
        "UI.CASTLE.LIMIT.PROCLAMATION", {"<MIN>", "<MAX>"}, {count, std::to_string(_iCurrentCount)}));
    GoodsCheck();
}
void UICon_Confirm_Proclamation::GoodsCheck() {
    // Price returns 64 bits, so the product is calculated in 64 bits, too.
    const int64_t cost = _i32ProclamationCount * Price();
    _Text_CurProclamationValue->SetText(PriceLook::CostText(cost, Paid));
    _Text_HoldCurProclamationValue->SetText(PriceLook::HeldText(HeldByClan(Paid), Paid));
    // The coins may have become fewer since Open, so the button is judged again each time, and the
    // reason for a dead button goes with it.
    SetUsable(Button_BuyTry, HeldByClan(Paid) >= cost);
    SetWhyDead(Button_BuyTry, ClanShortageText(Paid, cost));
}

void UICon_Confirm_Proclamation::ClickPlus(int Num) {
    // Moves the slider, not the count; the count follows through Event_SliderValueChanged.
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void UICon_Confirm_Proclamation::ClickMax() {
    _slider_Animation->SetValue(static_cast<float>(iFindValue));
}
void UICon_Confirm_Proclamation::Buff_Buy_Try() {
    const int64_t cost = _i32ProclamationCount * Price();
    // Castle and cost are copied into the answer, so the order carries the price that the player
    // has agreed to, even if the window changes while the question is open.
    const auto answer = [this, castle = _iCastleIndex, cost](bool confirm) {
        if (!confirm) return;
        // The cost fits into an int, since Open allows at most as many declarations as the highest
        // amount pays for.
        Game().networkMain->SendCastleDeclare(castle, static_cast<int>(cost), CastleDeclaration::Pay);
        Close();
    };
    UIManager::instance->ConfirmWin_Cost({.Label = Words("UI.CASTLE_PROCLAMATION.COIN_TITLE"),
                                          .Cost = cost,
                                          .HeldLabel = HeldByClanText(Paid),
                                          .Held = HeldByClan(Paid),
                                          .Currency = Paid},
                                         {this, answer}, Words("UI.CASTLE_PROCLAMATION.CONFIRM_TITLE"));
}
