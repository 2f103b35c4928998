#include "ui/growth/zodiac/Control_ZodiacStoneEnforce_Multy.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "ui/growth/zodiac/ZodiacStoneIcon.h"
#include "ui/growth/zodiac/ZodiacStones.h"

COMPONENT(Control_ZodiacStoneEnforce_Multy, Component,
          FIELDS(selectZodiacStoneSIot_EnchantVIew, Text_SelectEnchant_ZodiacStoneNameText, Text_Terms,
                 Button_SelecteEnchant_Confirm_ZodiacStoneAutoEnchant, _slider),
          ACTIONS(Close, ClickPlus, ClickMax, OnSliderChanged, OnClick_ZodiacStoneEnforce_Multy_Confirm))

void Control_ZodiacStoneEnforce_Multy::Open(bool bIsSkipCheck, Callback<void()> action_SkipCheckA,
                                            Callback<void()> action_StartAutoEnchant, int iCurClick_SlotIndex) {
    bSkipCheck = bIsSkipCheck;
    Action_SkipCheck = std::move(action_SkipCheckA);
    Action_StartAutoEnchant = std::move(action_StartAutoEnchant);
    iCurClickSlotIndex = iCurClick_SlotIndex;
    iTargetEnchantLevel = 0;
    const auto* levels =
        TextDataHolder::GetTextData_ZodiacStoneSlotInfo().m_dicTextData_ZodiacStoneSlotInfoMapping.Find(
            iCurClickSlotIndex + 1);
    if (levels) iSliderMaxValue = levels->Count();
    iCurSlotLevel = Zodiac::SlotLevel(iCurClickSlotIndex);
    _slider->SetRange(0, static_cast<float>(iSliderMaxValue));
    _slider->SetSilently(static_cast<float>(iCurSlotLevel));
    const auto* next = Zodiac::SlotRow(iCurClickSlotIndex, iCurSlotLevel + 1);
    Text_Terms->SetText(next ? GameMain::GetTranslationFile("UI.ZodiacStone.SlotEnchant.AutoTerms", "<COUNT>",
                                                            Amount(next->iMaterialValue))
                             : "");
    iSelectEnchantLevel = 0;
    ShowTarget();
    ShowPart(Ref<SceneObject>(&Object()), true);
}
void Control_ZodiacStoneEnforce_Multy::Close() {
    ShowPart(Ref<SceneObject>(&Object()), false);
}

void Control_ZodiacStoneEnforce_Multy::OnSliderChanged(float value) {
    const int wanted = std::min(static_cast<int>(value), iSliderMaxValue);
    iTargetEnchantLevel = std::max(wanted - iCurSlotLevel, 0);
    _slider->SetSilently(static_cast<float>(TargetLevel()));
    ShowTarget();
}
void Control_ZodiacStoneEnforce_Multy::ClickPlus(int Num) {
    OnSliderChanged(static_cast<float>(iCurSlotLevel + std::max(iTargetEnchantLevel + Num, 0)));
}
void Control_ZodiacStoneEnforce_Multy::ClickMax() {
    OnSliderChanged(static_cast<float>(iSliderMaxValue));
}
void Control_ZodiacStoneEnforce_Multy::ShowTarget() {
    const int level = TargetLevel();
    // Level 0 has no row of its own. The row of level 1 has the same name.
    const auto* row = Zodiac::SlotRow(iCurClickSlotIndex, std::max(level, 1));
    const int step = row && level > 0 ? row->iEnchantStep : 0;
    selectZodiacStoneSIot_EnchantVIew->SetSlotIcon(level > 0 ? row : nullptr);
    Text_SelectEnchant_ZodiacStoneNameText->SetText(fmt::format("+{} {}", step, row ? row->strZodiacName : ""));
    Button_SelecteEnchant_Confirm_ZodiacStoneAutoEnchant->SetInteractable(iTargetEnchantLevel > 0);
}

void Control_ZodiacStoneEnforce_Multy::OnClick_ZodiacStoneEnforce_Multy_Confirm() {
    iSelectEnchantLevel = TargetLevel();
    if (!bSkipCheck) return Action_SkipCheck();
    Action_StartAutoEnchant();
    Close();
}
