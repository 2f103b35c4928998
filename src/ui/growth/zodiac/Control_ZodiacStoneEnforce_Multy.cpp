/*
 * Lets the player choose how far a zodiac stone slot is to be raised, then hands the chosen level
 * to the caller, which does the rest. Open must come first, as it sets the slot, the upper limit
 * and the callback that the other methods use. The slider and the buttons all go through
 * OnSliderChanged, which keeps the choice within its limits before ShowTarget draws it.
 */
#include "ui/growth/zodiac/Control_ZodiacStoneEnforce_Multy.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

COMPONENT(Control_ZodiacStoneEnforce_Multy, Component,
          FIELDS(selectZodiacStoneSIot_EnchantVIew, Text_SelectEnchant_ZodiacStoneNameText, Text_Terms,
                 Button_SelecteEnchant_Confirm_ZodiacStoneAutoEnchant, _slider),
          ACTIONS(Close, ClickPlus, ClickMax, OnSliderChanged, OnClick_ZodiacStoneEnforce_Multy_Confirm))

void Control_ZodiacStoneEnforce_Multy::Open(int slot, Callback<void(int)> action_StartAutoEnchant) {
    // Set first, because iCurSlotLevel reads the slot from this field.
    iCurClickSlotIndex = slot;
    Action_StartAutoEnchant = std::move(action_StartAutoEnchant);
    iSliderMaxValue = TextDataHolder::GetTextData_ZodiacStoneSlotInfo().HighestLevel(slot);
    _slider->SetRange(0, static_cast<float>(iSliderMaxValue));
    // At the highest level there is no next row, and the terms stay blank.
    const auto* next = Zodiac::SlotRow(slot, iCurSlotLevel() + 1);
    Text_Terms->SetText(
        next ? GameMain::GetTranslationFile("UI.ZodiacStone.SlotEnchant.AutoTerms", "<COUNT>",
                                            PriceLook::CostText(next->iMaterialValue, enum_CostType::Null))
             : "");
    // Starts from the level the slot has now, so the confirm button is off until the player asks
    // for more.
    OnSliderChanged(static_cast<float>(iCurSlotLevel()));
    ShowPart(Ref<SceneObject>(&Object()), true);
}
void Control_ZodiacStoneEnforce_Multy::Close() {
    ShowPart(Ref<SceneObject>(&Object()), false);
}
int Control_ZodiacStoneEnforce_Multy::iCurSlotLevel() const {
    return Zodiac::SlotLevel(iCurClickSlotIndex);
}

void Control_ZodiacStoneEnforce_Multy::OnSliderChanged(float value) {
    const int wanted = std::min(static_cast<int>(value), iSliderMaxValue);
    // The present level is applied last, so the choice never falls below it. With a slot at 3 and
    // a highest level of 10, a value of 12 becomes 10 and a value of 1 becomes 3.
    iSelectEnchantLevel = std::max(wanted, iCurSlotLevel());
    // Puts the handle back where the limited choice is. Reporting this as a change would call the
    // method again.
    _slider->SetSilently(static_cast<float>(iSelectEnchantLevel));
    ShowTarget();
}
void Control_ZodiacStoneEnforce_Multy::ClickPlus(int Num) {
    // The sum may overshoot, as OnSliderChanged limits it.
    OnSliderChanged(static_cast<float>(iSelectEnchantLevel + Num));
}
void Control_ZodiacStoneEnforce_Multy::ClickMax() {
    OnSliderChanged(static_cast<float>(iSliderMaxValue));
}
void Control_ZodiacStoneEnforce_Multy::ShowTarget() {
    const int level = iSelectEnchantLevel;
    // Level 0 has no row of its own. The row of level 1 has the same name.
    const auto* row = Zodiac::SlotRow(iCurClickSlotIndex, std::max(level, 1));
    // At level 0 the borrowed row gives only its name; its step and icon would show a level that
    // the slot hasn't reached.
    const int step = row && level > 0 ? row->iEnchantStep : 0;
    selectZodiacStoneSIot_EnchantVIew->SetSlotIcon(level > 0 ? row : nullptr);
    Text_SelectEnchant_ZodiacStoneNameText->SetText(PlusText(step, row ? row->strZodiacName : "", AtZero::Plus0));
    const int iTargetEnchantLevel = level - iCurSlotLevel(); // how many more levels the player wants
    Button_SelecteEnchant_Confirm_ZodiacStoneAutoEnchant->SetInteractable(iTargetEnchantLevel > 0);
}

void Control_ZodiacStoneEnforce_Multy::OnClick_ZodiacStoneEnforce_Multy_Confirm() {
    // Passes the level to reach, not the number of levels to add: going from 3 to 7 passes 7.
    Action_StartAutoEnchant(iSelectEnchantLevel);
}
