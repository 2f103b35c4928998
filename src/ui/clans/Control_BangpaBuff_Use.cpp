/*
 * Buys one buff for the clan for a chosen number of days. Open looks up the buff, works out how
 * many more days fit under the limit and sets the slider; slider changes then go through
 * Event_SliderValueChanged, which stores the day count and has GoodsCheck redraw price and button.
 * Buff_Buy_Try sends the request once the player agrees. Price and GoodsCheck read buff without a
 * check, so Open must have found one first.
 */
#include "ui/clans/Control_BangpaBuff_Use.h"

#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/BuffRecords.h"
#include "game/records/ClanBuffs.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Limits.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_BangpaBuffInfo.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/framework/widgets/Slider_Animation.h"

COMPONENT(Control_BangpaBuff_Use, UICon,
          FIELDS(image_Icon, Image_Price, Text_Price, Text_Name, Text_Expain, Text_CurValue, _slider_Animation,
                 Button_BuyTry),
          ACTIONS(ClickPlus, ClickMax, Buff_Buy_Try, Close))

namespace {
constexpr int MostDays = Limits::BuffDays;

// Rounds down to whole days, so a purchase can't push the end past the limit. With 36 hours still
// running, 1.5 days come off MostDays and the fraction is dropped, which leaves MostDays - 2. A
// buff that the clan doesn't hold counts as 0 seconds and gives the full MostDays.
int DaysLeftToBuy(int index) {
    constexpr int64_t Day = 24 * 3600;
    const auto held = Game().dicMunpaBuff.Get(index);
    const int64_t seconds = held ? CountDown::SecondsUntil(held->EndsAt) : 0;
    return static_cast<int>(std::max<int64_t>(MostDays * Day - seconds, 0) / Day);
}
} // namespace

void Control_BangpaBuff_Use::Created() {
    _slider_Animation->ChooseNumber(this, &Control_BangpaBuff_Use::Event_SliderValueChanged);
}

void Control_BangpaBuff_Use::Open(int index) {
    buff = TextDataHolder::GetTextData_BangpaBuffInfo().m_dicBangpaBuffInfo.Get(index);
    if (!buff) return;
    UICon::Open();
    iFindValue = DaysLeftToBuy(index);
    Log::Info("문파 버프 최대 개수 : {}", iFindValue);
    DrawBuffIcon(image_Icon, BuffPicture{buff->strIcon, AtlasType::BundleIconAtlas});
    Text_Name->SetText(buff->strName);
    Text_Expain->SetText(Words("SYSTEM.WHEN.BUY") + buff->strSimple);
    // The range needs at least one day even when nothing more can be bought; GoodsCheck then keeps
    // the button dead because iFindValue is 0.
    _slider_Animation->slider->SetRange(1, static_cast<float>(std::max(iFindValue, 1)));
    _slider_Animation->slider->SetSilently(1);
    // Called by hand so that iBuyDay, the texts and the price start at one day for this buff.
    Event_SliderValueChanged(1);
}
int64_t Control_BangpaBuff_Use::Price() const {
    return buff->Price(iBuyDay);
}
void Control_BangpaBuff_Use::GoodsCheck() {
    const enum_CostType currency = ClanCurrency(buff->iGoodsTypes);
    Image_Price->SetSprite(UIManager::instance->GetSprite_Goods(currency));
    const bool canPay = ShowClanPrice(Text_Price, Price(), currency);
    Button_BuyTry->SetInteractable(canPay && iFindValue != 0);
    Button_BuyTry->SetWhyDead(iFindValue == 0 ? Words("UI.MUNPA.BUFF.LONGEST") : ClanShortageText(currency, Price()));
}
void Control_BangpaBuff_Use::Event_SliderValueChanged(float Value) {
    // Without a buff there is no price to show, and GoodsCheck would read a null pointer.
    if (!buff) return;
    iBuyDay = TruncateToInt<int>(Value);
    Text_CurValue->SetText(ChosenText(iBuyDay));
    GoodsCheck();
}
void Control_BangpaBuff_Use::ClickPlus(int Num) {
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void Control_BangpaBuff_Use::ClickMax() {
    _slider_Animation->SetValue(static_cast<float>(std::max(iFindValue, 1)));
}

void Control_BangpaBuff_Use::Buff_Buy_Try() {
    AskForClanMoney(Words("Control_BangpaBuff_Use.GoodsSetting.149.48"), Price(), ClanCurrency(buff->iGoodsTypes),
                    GameMain::GetTranslationFile("UI.MUNPA.BUFF.ASK_DAYS", {"<BUFF>", "<DAYS>"},
                                                 {buff->strName, ChosenText(iBuyDay)}),
                    [index = buff->iIndex, count = iBuyDay](bool confirm) {
                        // Index and days were copied when the question was put, so the order
                        // matches the text that was agreed to.
                        if (confirm) Game().networkMain->BangPaBuff_Buy(index, count);
                    });
}
