/*
 * Lets the player choose a castle's tax with a slider and sends it to the server. Open notes the
 * castle and starts with the gold tax. ChangeType then gives the slider the limits and the noted
 * value of that tax. Every change of the number ends in Event_SliderValueChanged, which keeps it
 * in _i32TariffCount for Buff_Buy_Try to send.
 */
#include "ui/castles/taxes/UICon_Confirm_Tariff.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/Slider_Animation.h"

using namespace CastleViews;

COMPONENT(UICon_Confirm_Tariff, UICon,
          FIELDS(_BuyTab, _Text_Title, _Text_TariffValue, Text_CurValue, _Text_Type, _Image_TariffType,
                 _slider_Animation),
          ACTIONS(ChangeType, ClickPlus, ClickMax, Buff_Buy_Try, Close))

namespace {
// What can be taxed at a castle: always gold, and at the castle of this server also coins.
struct Taxed {
    std::shared_ptr<CastleInfoData> Castle; // null until the server has sent it
    int Kinds = 0;                          // how many currencies are taxed
};
// An unknown castle gets no data and 0 kinds, so Open hides each tab. Kinds doesn't depend on the
// data, so the tabs are right even before the server has sent the castle.
Taxed TaxedAt(int castle) {
    switch (castle) {
    case HomeCastle: return {Told()._MunpaCastleData, 2};
    case CastleOfServers: return {Told()._MunpaWorldCastleData, 1};
    default: return {};
    }
}
} // namespace

void UICon_Confirm_Tariff::Created() {
    _slider = _slider_Animation->slider;
    _slider_Animation->ChooseNumber(this, &UICon_Confirm_Tariff::Event_SliderValueChanged);
}

void UICon_Confirm_Tariff::Open(int iCastleIndex) {
    _iCastleIndex = iCastleIndex;
    _Text_Title->SetText(Words("UI.MUNPA_CASTLE.TARIFF_TITLE"));
    if (_Text_Type.Has(0)) _Text_Type[0]->SetText(Words("SYSTEM.COIN_TYPE.Total_Dia"));
    if (_Text_Type.Has(1)) _Text_Type[1]->SetText(Words("SYSTEM.Money_Coin"));
    ChangeType(ToInt(enum_CostType::Gold));
    Open();
    const int kinds = TaxedAt(iCastleIndex).Kinds;
    // With 2 kinds tabs 0 and 1 are shown, with 1 kind only tab 0.
    for (int i = 0; i < _BuyTab.Count(); ++i) ShowPart(_BuyTab[i], i < kinds);
}

void UICon_Confirm_Tariff::ChangeType(int iType) {
    const bool isGold = enum_CostType{iType} == enum_CostType::Gold;
    _iTariffType = enum_CostType{iType};
    PaintTabs(_Text_Type, List<Ref<SceneObject>>(), isGold ? 0 : 1);
    const auto [least, most] = TariffLimitsOf(_iCastleIndex, isGold);
    // The range comes before the value, so that the value is set within the limits of the new tax
    // and not those of the last one.
    _slider->SetRange(static_cast<float>(least), static_cast<float>(most));
    if (const auto castle = TaxedAt(_iCastleIndex).Castle)
        _slider->SetSilently(
            static_cast<float>(isGold ? castle->i32TempCastleDiaTariff : castle->i32TempCastleYepjeonTariff));
    // SetSilently doesn't report the change, so the texts and _i32TariffCount are brought up to
    // date by hand. It reads the slider, so this also works while the castle's data is null.
    Event_SliderValueChanged(_slider->Value());
}

void UICon_Confirm_Tariff::Event_SliderValueChanged(float Value) {
    // Fractions are cut off and negative values become 0: 7.9 counts as 7.
    _i32TariffCount = std::max(TruncateToInt<int>(Value), 0);
    Text_CurValue->SetText(ChosenText(_i32TariffCount));
    _Image_TariffType->SetSprite(UIManager::instance->GetSprite_Goods(_iTariffType));
    _Text_TariffValue->SetText(TaxText(_i32TariffCount));
}
void UICon_Confirm_Tariff::ClickPlus(int Num) {
    _slider_Animation->AddValue(static_cast<float>(Num));
}
void UICon_Confirm_Tariff::ClickMax() {
    _slider_Animation->SetValue(_slider->Max());
}
void UICon_Confirm_Tariff::Buff_Buy_Try() {
    const int kind = _iTariffType == enum_CostType::Coin ? TariffMoney::Coins : TariffMoney::Gold;
    // If the request isn't sent, the window stays open with the choice intact.
    if (Game().networkMain->SendMunpaSettingCastleTariff(_iCastleIndex, kind, _i32TariffCount)) Close();
}
