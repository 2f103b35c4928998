/*
 * Edits three settings of an army and sends them together. Open feeds the present values through
 * the same click methods that the boxes use, so marks and stored places always change as a pair.
 * Only ClickMercenarySetting sends anything, and it reads the typed limit at that moment.
 */
#include "ui/castles/armies/UICon_Confirm_Mercenary.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Tabs.h"

COMPONENT(UICon_Confirm_Mercenary, UICon,
          FIELDS(_Text_Title, _Text_TariffTitle, _Text_PowerTitle, _Text_AccessionTitle, _Tariff_Check,
                 _Accession_Check, _Text_Tariff, _Text_Accession, _InputField_Power),
          ACTIONS(ClickTariff, ClickAccession, ClickPower, ClickMercenarySetting, Close))

static int TariffOf(int choice) {
    // Box 0 stands for one step, not for nothing. If Step were 5, boxes 0, 1 and 2 would mean 5,
    // 10 and 15 percent.
    return (choice + 1) * ArmyShare::Step;
}

void UICon_Confirm_Mercenary::Created() {
    _Text_Title->SetText(Words("UI.CONFIRM.MERCENARY.TITLE"));
    _Text_TariffTitle->SetText(Words("UI.CONFIRM.MERCENARY.TARIFF_TITLE"));
    _Text_PowerTitle->SetText(Words("UI.CONFIRM.MERCENARY.POWER_TITLE"));
    _Text_AccessionTitle->SetText(Words("UI.CONFIRM.MERCENARY.ACCESS_TITLE"));
    for (int i = 0; i < _Text_Tariff.Count(); ++i) _Text_Tariff[i]->SetText(PercentText(TariffOf(i)));
    for (int i = 0; i < _Text_Accession.Count(); ++i)
        _Text_Accession[i]->SetText(Words("UI.CONFIRM.MERCENARY.ACCESS_TYPE_" + std::to_string(i)));
}

void UICon_Confirm_Mercenary::Open(int iTariff, int iPower, int iAccess) {
    Open();
    // The reverse of TariffOf. With a Step of 5, a share of 15 gives 15 / 5 - 1 = 2. A share of 0
    // is raised to one step first, so it picks box 0 instead of -1.
    ClickTariff(std::max(iTariff / ArmyShare::Step, 1) - 1);
    ClickAccession(iAccess);
    _InputField_Power->SetText(iPower > 0 ? Amount(iPower) : "");
    if (_InputField_Power->Placeholder)
        _InputField_Power->Placeholder->SetText(Words("UI.CONFIRM.MERCENARY.POWER_LIMITE"));
}

void UICon_Confirm_Mercenary::ClickTariff(int iType) {
    PaintTabs(_Text_Tariff, _Tariff_Check, iType);
    _iTariffType = iType;
}
void UICon_Confirm_Mercenary::ClickAccession(int iType) {
    PaintTabs(_Text_Accession, _Accession_Check, iType);
    _iAccession = iType;
}

// The least power that the player has typed. Separators between digits are allowed.
std::optional<int> UICon_Confirm_Mercenary::TypedPower() const {
    const std::optional<int> power = ParseNumber<int>(ReplaceAll(_InputField_Power->GetText(), ",", ""));
    // An empty optional compares as less than 0, so this refuses both a text that isn't a number
    // and a negative one. "1,500" gives 1500.
    return power >= 0 ? power : std::nullopt;
}
void UICon_Confirm_Mercenary::ClickPower() {
    if (TypedPower()) ToastWords("SYSTEM.MERCENARY.POWER.SETTING", true);
}
void UICon_Confirm_Mercenary::ClickMercenarySetting() {
    const std::optional<int> _iPower = TypedPower();
    // An empty field means that there is no limit. A text that isn't a number is an error.
    if (!_iPower && !_InputField_Power->GetText().empty()) return ToastWords("UI.CONFIRM.MERCENARY.POWER_LIMITE");
    Game().networkMain->SendWorldCastleArmySetChange(TariffOf(_iTariffType), _iPower.value_or(0), _iAccession);
}
