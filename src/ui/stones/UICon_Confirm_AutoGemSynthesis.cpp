/*
 * Keeps the switches for joining gems automatically and shows them to the player. They live in the
 * settings, so the static methods work without an open window. The window holds no copy: a click
 * writes one switch, and RefreshUI then paints everything from the settings again.
 */
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Settings.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(UICon_Confirm_AutoGemSynthesis, UICon,
          FIELDS(Button_On, Button_Off, _CanvasGroup, Objs_AutoSettingGrade, Text_Note, Text_NoGrade),
          ACTIONS(OnClickAutoSettingButton, OnClickAutoActive))

// The switch of each rank has a bit of its own, and these follow that of the switch for everything.
static SettingField FieldOf(int rank) {
    const SettingField& master = Settings::ETC_AutoGemSynthesis;
    // Rank 0 gives the bit of the master switch itself. If that were bit 10, rank 3 would have bit
    // 13.
    return {master.Word, master.First + rank, 1};
}
bool UICon_Confirm_AutoGemSynthesis::GetActive(int rank) {
    return rank <= MAX_RANK && FieldOf(rank).IsOn();
}
void UICon_Confirm_AutoGemSynthesis::SetActive(int rank, bool active) {
    FieldOf(rank).Write(active);
}

void UICon_Confirm_AutoGemSynthesis::Open() {
    UICon::Open();
    RefreshUI();
}
void UICon_Confirm_AutoGemSynthesis::RefreshUI() {
    const bool isOn = GetOptionActive();
    SetChosen(Button_On, isOn);
    SetChosen(Button_Off, !isOn);
    if (_CanvasGroup) {
        _CanvasGroup->Interactable = isOn;
        _CanvasGroup->SetAlpha(isOn ? 1 : 0.5f);
    }
    bool hasGrade = false;
    // Tick 0 belongs to rank 1, since rank 0 is the master switch.
    for (int i = 0; i < Objs_AutoSettingGrade.Count(); ++i) {
        ShowPart(Objs_AutoSettingGrade[i], GetActive(i + 1));
        hasGrade |= GetActive(i + 1);
    }
    // The two conditions are opposites, so exactly one of these texts is shown.
    ShowPart(Text_Note, !isOn || hasGrade);
    ShowPart(Text_NoGrade, isOn && !hasGrade);
}
void UICon_Confirm_AutoGemSynthesis::OnClickAutoSettingButton(int rank) {
    SetActive(rank, !GetActive(rank));
    RefreshUI();
}
void UICon_Confirm_AutoGemSynthesis::OnClickAutoActive(bool value) {
    SetActive(Master, value);
    RefreshUI();
}
