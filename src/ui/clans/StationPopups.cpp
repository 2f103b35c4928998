/*
 * Runs giving as a chain: Control_Pay picks a currency and passes it with the station to
 * Control_PayCount, which turns whole slider steps into an amount and sends it only after the
 * player confirms. Control_ManagePrepare keeps the income it was opened with, waits for a ticked
 * choice and sends both after the same kind of question. The two lists fill a given set of rows
 * and let the first row decide whether Obj_NoneList shows. Texts, amounts and limits of a currency
 * come from CurrencyOf, so the two currencies share all other code.
 */
#include "ui/clans/StationPopups.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/Clans.h"
#include "requests/NetworkMain.h"
#include "ui/castles/taxes/ShareTexts.h"
#include "ui/clans/StationRows.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/framework/widgets/Slider_Animation.h"

COMPONENT(Control_PayCount, UICon,
          FIELDS(image_Icon, Text_Name, Text_GoodsCount, Text_CurValue, Text_CurPoint, Text_1Plus, Text_10Plus,
                 _slider_Animation),
          ACTIONS(ClickPlus, ClickMax, ClickConfirm))
COMPONENT(Control_Pay, UICon, FIELDS(_Control_PayCount, Img_SelectedType, Obj_Goods), ACTIONS(ClickPayGoods, ClickPay))
COMPONENT(Control_ManagePrepare, UICon, FIELDS(Obj_checkMark, Text_MasterSum, Text_EachSum, Text_Rest),
          ACTIONS(ClickCheckBox, ClickConfirm))
COMPONENT(Control_ContributeRank, UICon, FIELDS(ListItem_Rank, Obj_NoneList), ACTIONS())
COMPONENT(Control_SeasonRevenue, UICon, FIELDS(list_SeasonRevenue, Obj_NoneList), ACTIONS())

namespace {
// One kind of money that a clan can give for a station.
struct Currency {
    int Step; // the amount of one step of the slider
    std::string Name, Holding, Gained;
    enum_CostType Type;
    // Members are initialized in the order of their declaration, so Type has its value by now.
    // CurrencyOf leaves this member out of its braces and relies on this initializer; moved above
    // Type, it would read Type too early.
    int64_t Held = HeldByClan(Type);
};
// Builds a new object at each call, so Held is the clan's amount at that moment. Any type other
// than Coin counts as diamonds.
Currency CurrencyOf(PayType type) {
    if (type == PayType::Coin)
        return {CP_STATION_OBLATION::CoinsAStep, Words("Control_PayCount.SetGoods.41.34"),
                Words("Control_PayCount.SetGoods.47.40"), Words("Control_PayCount.Event_SliderValueChanged.99.38"),
                enum_CostType::Coin};
    return {CP_STATION_OBLATION::DiamondsAStep, Words("Control_PayCount.SetGoods.52.34"),
            Words("Control_PayCount.SetGoods.58.40"), Words("Control_PayCount.Event_SliderValueChanged.104.38"),
            enum_CostType::Gold};
}
} // namespace

// --- Giving

void Control_Pay::Open(int station) {
    UICon::Open();
    stationIdx = station;
    // currentType outlives closing, so the popup reopens with the last choice, and the first time
    // with the zero value of PayType.
    ClickPayGoods(currentType);
}
void Control_Pay::Close() {
    // The amount popup belongs to this one and must not stay open without it.
    _Control_PayCount->Close();
    UICon::Close();
}
void Control_Pay::ClickPayGoods(PayType type) {
    // A type without an entry is ignored, and the earlier choice stays.
    if (!Obj_Goods.Has(ToInt(type))) return;
    currentType = type;
    // All currencies share one frame: it moves into the chosen entry as its first child and is
    // then stretched to fit that entry.
    Img_SelectedType->Object().SetParent(Obj_Goods[ToInt(type)], Keep::Local);
    Img_SelectedType->Object().SetAsFirstSibling();
    if (RectTransform* frame = Img_SelectedType->Object().Rectangle()) frame->Stretch();
}
void Control_Pay::ClickPay() {
    _Control_PayCount->Open(stationIdx, currentType);
}

void Control_PayCount::Created() {
    _slider_Animation->ChooseNumber(this, &Control_PayCount::Event_SliderValueChanged);
}
void Control_PayCount::Open(int stationidx, PayType payType) {
    UICon::Open();
    // Both values must be stored before SetGoods, which reads costType to choose texts and limits.
    stationIdx = stationidx;
    costType = payType;
    SetGoods();
}
void Control_PayCount::SetGoods() {
    constexpr int64_t Most = std::numeric_limits<int32_t>::max(); // the most that one request can hold
    const Currency goods = CurrencyOf(costType);
    Text_Name->SetText(goods.Name);
    image_Icon->SetSprite(UIManager::instance->GetSprite_Goods(goods.Type));
    Text_GoodsCount->SetText(goods.Holding + PriceLook::HeldText(goods.Held, goods.Type));
    Text_1Plus->SetText(SignedAmount(goods.Step));
    // Multiplied as 64-bit numbers, so ten steps can't overflow an int.
    Text_10Plus->SetText(SignedAmount(int64_t{10} * goods.Step));
    // If the clan has less than one step, the slider stays at 0.
    const auto steps = static_cast<float>(std::clamp<int64_t>(goods.Held, 0, Most) / goods.Step);
    Slider& bar = *_slider_Animation->slider;
    // The slider counts steps, not money, and the integer division above drops a partial step. If
    // a step were 100, a clan with 250 would get the range 1 to 2, and one with 50 the range 0 to
    // 0.
    bar.SetRange(std::min(steps, 1.f), steps);
    bar.SetSilently(bar.Min());
    // Called by hand after the range is set, so that the amount and its texts belong to this
    // currency even if the bar stands where it stood before.
    Event_SliderValueChanged(bar.Value());
}
void Control_PayCount::Event_SliderValueChanged(float value) {
    const Currency goods = CurrencyOf(costType);
    // A value of 3 with a step of 100 would give 300. This member is what ClickConfirm shows and
    // Comfirm_Pay sends.
    _i32DonationCount = TruncateToInt<int>(value) * goods.Step;
    Text_CurValue->SetText(MoneyText(_i32DonationCount, goods.Type));
    Text_CurPoint->SetText(
        goods.Gained + std::to_string(CP_STATION_OBLATION::PointsFor(_i32DonationCount, costType == PayType::Coin)));
}
void Control_PayCount::ClickPlus(int Num) {
    // Leaves _i32DonationCount alone; the amount follows when the slider reports its new value to
    // Event_SliderValueChanged.
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void Control_PayCount::ClickMax() {
    _slider_Animation->ClickMax();
}

void Control_PayCount::ClickConfirm() {
    const Currency goods = CurrencyOf(costType);
    // The range starts at 1 as soon as the clan can pay one step, so an amount of 0 means that it
    // can't.
    if (_i32DonationCount == 0) return GameScreen::Toast(ShortageText(goods.Name, goods.Step, goods.Held));
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &Control_PayCount::Comfirm_Pay},
                                          {.Content = MoneyText(_i32DonationCount, goods.Type) + goods.Name +
                                                      Words("Control_PayCount.ClickConfirm.112.134") +
                                                      Words("Control_PayCount.ClickConfirm.Back"),
                                           .Title = Words("UI.STATION.PAY_TITLE")});
}
void Control_PayCount::Comfirm_Pay(bool confirm) {
    // Declining closes this popup as well. Confirming sends the station, currency and amount as
    // the members hold them at that moment, and doesn't close it here.
    if (!confirm) return Close();
    Game().networkMain->Station_RequestOblation(stationIdx, ToInt(costType), _i32DonationCount);
}

// --- Sharing a station's income

void Control_ManagePrepare::Open(int64_t coin, int diamond) {
    UICon::Open();
    // Kept so that ConfirmPrepare sends the same amounts that the texts show. currentSet isn't
    // reset, so an earlier tick stays valid.
    stationCoin = coin;
    stationDiamond = diamond;
    const std::string each = ShareTexts::ForEach(coin, diamond);
    Text_MasterSum->SetText(ShareTexts::Sum(coin, diamond));
    Text_EachSum->SetText(each);
    // Without a share for each member there is no rest to explain, so the line stays empty.
    Text_Rest->SetText(each.empty() ? "" : ShareTexts::AboutRest(ShareTexts::Members()));
}
void Control_ManagePrepare::ClickCheckBox(PrepareSet type) {
    currentSet = type;
    // The position in the list is the value of PrepareSet, so exactly the mark of the chosen value
    // is lit and the others go out.
    for (int i = 0; i < Obj_checkMark.Count(); ++i) ShowPart(Obj_checkMark[i], i == ToInt(type));
}
void Control_ManagePrepare::ClickConfirm() {
    if (currentSet == PrepareSet::None) return ToastWords("Control_ManagePrepare.ClickConfirm.48.60");
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, {this, &Control_ManagePrepare::ConfirmPrepare},
                                          Words("Control_ManagePrepare.ClickConfirm.52.82"));
}
void Control_ManagePrepare::ConfirmPrepare(bool confirm) {
    // One currency is enough: 0 coins and 5 diamonds are sent. With 0 of both, the player gets a
    // message and the popup closes; after declining it closes without one.
    if (confirm && (stationCoin > 0 || stationDiamond > 0))
        return Game().networkMain->Station_Requestprepare(ToInt(currentSet), stationCoin, stationDiamond);
    if (confirm) ToastWords("Control_ManagePrepare.ConfirmPrepare.61.64");
    Close();
}

// --- Lists

void Control_ContributeRank::Open(const SP_STATION_OBLATION_RANK& ranking) {
    // Places count from 1, entries from 0. The smaller count is the limit, so neither the rows nor
    // the ranking is read past its end.
    for (int i = 0; i < std::min(ListItem_Rank.Count(), ranking._stStationBidRank.Count()); ++i)
        ListItem_Rank[i]->SetInfo(i + 1, ranking._stStationBidRank[i]);
    UICon::Open();
    // SetInfo hides a row without points, so a hidden first row stands for an empty ranking. This
    // needs the entries in order of rank and at least one row in the list.
    ShowPart(Obj_NoneList, !IsShown(ListItem_Rank[0]));
}

void Control_SeasonRevenue::Open() {
    UICon::Open();
    // Judges the rows as the last SetRevenue left them; the revenue has to be set before opening
    // for the list and Obj_NoneList to agree.
    ShowPart(Obj_NoneList, !IsShown(list_SeasonRevenue[0]));
}
void Control_SeasonRevenue::SetRevenue(const SP_STATION_INFO& info) {
    // SetData hides a row whose entry is unused, which is what Open looks at.
    for (int i = 0; i < std::min(list_SeasonRevenue.Count(), info._stStationHistory.Count()); ++i)
        list_SeasonRevenue[i]->SetData(info._stStationHistory[i]);
}
