/*
 * Shows a castle's three taxes in fields, corrects what the player types and sends the result.
 * UpdateUI is the one place where text becomes numbers, and both Setting and the order go through
 * it, so the members and the fields agree.
 */
#include "ui/castles/siege/Confirm_Defence.h"

#include "engine/TextTools.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "requests/CastleOrders.h"
#include "ui/framework/TypedNumber.h"

COMPONENT(Confirm_Defence, Component,
          FIELDS(Text_MaxTradeTax, Text_MaxRegionTax, Text_MaxTraningTax, input_TradeTax, input_RegionTax,
                 input_TraningTax),
          ACTIONS(UpdateUI, OnClick_DefenceCastleTariff, Close))

void Confirm_Defence::Setting(int iTradeTax, int iRegionTax, int iTraningTax) {
    Object().SetActive(true);
    input_TradeTax->SetText(std::to_string(iTradeTax));
    input_RegionTax->SetText(std::to_string(iRegionTax));
    input_TraningTax->SetText(std::to_string(iTraningTax));
    const auto tellMost = [](const Ref<Text>& label, const char* text, int most) {
        label->SetText(ReplaceAll(Words(text), "<NUM>", TaxInText(most)));
    };
    tellMost(Text_MaxTradeTax, "UI.SIEGE.DECLARE.MAXTRADE.TAX", i32_MaxTradeTax);
    tellMost(Text_MaxRegionTax, "UI.SIEGE.DECLARE.MAXREGION.TAX", i32_MaxRegionTax);
    tellMost(Text_MaxTraningTax, "UI.SIEGE.DECLARE.MAXTRANING.TAX", i32_MaxTraningTax);
    UpdateUI();
}
void Confirm_Defence::UpdateUI() {
    const auto read = [](const Ref<InputField>& field, int most) {
        // The lowest tax is 1, so a typed 0 becomes 1, and a number above the limit becomes the
        // limit.
        const int tax = static_cast<int>(PossibleNumber(TypedNumber(field->GetText(), 1), 1, most));
        // The corrected number goes back into the field, silently, so that this change doesn't set
        // off another update.
        field->SetSilently(std::to_string(tax));
        return tax;
    };
    i32_TradeTax = read(input_TradeTax, i32_MaxTradeTax);
    i32_RegionTax = read(input_RegionTax, i32_MaxRegionTax);
    i32_TraningTax = read(input_TraningTax, i32_MaxTraningTax);
}
void Confirm_Defence::OnClick_DefenceCastleTariff() {
    // Reads the fields once more, so that the order carries what they hold at the press.
    UpdateUI();
    CastleOrders::SetTaxes(Game().curCastleIndex, i32_TradeTax, i32_RegionTax, i32_TraningTax);
}
void Confirm_Defence::Close() {
    Object().SetActive(false);
}
