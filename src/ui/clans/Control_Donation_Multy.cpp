/*
 * Gives the same gift to the clan several times in one go. Open copies the gift's row and finds
 * the highest count that both the player's money and the day's remaining donations allow; if that
 * is none, it says why and stays closed. Slider moves pass through Event_SliderValueChanged, which
 * stores the count and redraws the remainder, the price and the button. Buff_Buy_Try asks once for
 * the whole sum and sends one order with kind and count.
 */
#include "ui/clans/Control_Donation_Multy.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/OwnClanData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanPayments.h"
#include "requests/ClanOrders.h"
#include "tables/TextDataHolder.h"
#include "ui/clans/Control_Donation.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/shops/ShopQuantity.h"

COMPONENT(Control_Donation_Multy, UICon,
          FIELDS(_Text_DonationType, _Text_CurDonationValue, _Text_HoldDonationType, _Text_HoldCurDonationValue,
                 _Image_DonationType, _Image_HoldDonationType, image_Icon, Text_Name, Text_CurValue,
                 Text_RemainDonationCount, _slider_Animation, Button_BuyTry),
          ACTIONS(ClickPlus, ClickMax, Buff_Buy_Try, Close))

static int Left() {
    return MyMunpaData().iRemainDonateCnt;
}
int64_t Control_Donation_Multy::PriceOf(int count) const {
    return PriceOfGifts(_SMunpaDonation._i32Cost, count);
}

void Control_Donation_Multy::Created() {
    _slider_Animation->ChooseNumber(this, &Control_Donation_Multy::Event_SliderValueChanged);
}

void Control_Donation_Multy::Open(int i32DonateType) {
    const ::_SMunpaDonation* donation = TextDataHolder::GetTextData_Define().m_dicMunpaDonation.Find(i32DonateType);
    if (!donation) return Close();
    _SMunpaDonation = *donation;
    // With a cost of 0 or less, money would set no bound to the count, so such a gift is taken as
    // not payable.
    const int payable = _SMunpaDonation._i32Cost > 0
                            ? MostFor(UIManager::instance->GetValueOfPriceType(_SMunpaDonation._costType),
                                      [this](int count) { return PriceOf(count); })
                            : 0;
    // The tighter bound wins: money for 7 gifts with 3 donations left gives 3.
    iFindValue = std::min(payable, Left());
    Log::Info("문파 기부 최대 개수 : {}", iFindValue);
    if (iFindValue < 1) {
        // Money is named first: a player who can't pay for even one gift hears of the shortage,
        // even if no donations are left either.
        if (payable < 1)
            ToastShortage(_SMunpaDonation._costType, PriceOf(1), "UI.CANT.BANGPA.DONATION");
        else
            ToastWords("UI.CANT.BANGPA.DONATION");
        return Close();
    }
    UICon::Open();
    const std::string goods = UIManager::instance->GetName_Goods(_SMunpaDonation._costType);
    const auto icon = UIManager::instance->GetSprite_Goods(_SMunpaDonation._costType);
    image_Icon->SetSprite(icon);
    _Image_DonationType->SetSprite(icon);
    _Image_HoldDonationType->SetSprite(icon);
    Text_Name->SetText(goods + Words("SYSTEM.DONATION"));
    _Text_DonationType->SetText(goods + Words("SYSTEM.DONATION"));
    _Text_HoldDonationType->SetText(UIManager::instance->GetName_Held(_SMunpaDonation._costType));
    _slider_Animation->slider->SetRange(1, static_cast<float>(iFindValue));
    _slider_Animation->slider->SetSilently(1);
    // Called by hand so that count, texts and button belong to this gift even if the slider
    // already stood at 1.
    Event_SliderValueChanged(1);
}

void Control_Donation_Multy::Event_SliderValueChanged(float Value) {
    _i32DonationCount = TruncateToInt<int>(Value);
    Text_CurValue->SetText(ChosenText(_i32DonationCount));
    // With 3 donations left and 2 chosen this shows 1. The bound at 0 covers a remainder that has
    // shrunk since the range was set.
    Text_RemainDonationCount->SetText(
        ReplaceAll(Words("UI.Bangpa.Limit.Donation"), "#", TimesLeftText(std::max(Left() - _i32DonationCount, 0))));
    GoodsCheck();
}
void Control_Donation_Multy::GoodsCheck() {
    const int64_t holding = UIManager::instance->GetValueOfPriceType(_SMunpaDonation._costType);
    _Text_CurDonationValue->SetText(PriceLook::CostText(Price(), _SMunpaDonation._costType));
    PriceLook::ShowHeld(_Text_HoldCurDonationValue, _SMunpaDonation._costType);
    const bool isMoney =
        _SMunpaDonation._costType == enum_CostType::Gold || _SMunpaDonation._costType == enum_CostType::Coin;
    // Only gold and coins can be given, the same rule by which Buff_Buy_Try turns back.
    Button_BuyTry->SetInteractable(isMoney && holding >= Price());
    Button_BuyTry->SetWhyDead(ShortageText(_SMunpaDonation._costType, Price()));
}
void Control_Donation_Multy::ClickPlus(int Num) {
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void Control_Donation_Multy::ClickMax() {
    // Goes to the bound found in Open, which isn't reckoned anew while the dialog is shown.
    _slider_Animation->SetValue(static_cast<float>(iFindValue));
}

void Control_Donation_Multy::Buff_Buy_Try() {
    const bool isGold = _SMunpaDonation._costType == enum_CostType::Gold;
    if (!isGold && _SMunpaDonation._costType != enum_CostType::Coin) return;
    // Kind and count are copied, so the order matches the price in the question even if the slider
    // moves meanwhile.
    const auto answer = [this, kind = _SMunpaDonation._i32Type, count = _i32DonationCount] {
        ClanOrders::DonateMany(kind, count);
        Close();
    };
    AskForDonation(_SMunpaDonation._costType, Price(),
                   isGold ? "UI.BANGPA.GOLD.DONATION.CONFIRM" : "UI.BANGPA.COIN.DONATION.CONFIRM",
                   {this, OnYes(answer)});
}
