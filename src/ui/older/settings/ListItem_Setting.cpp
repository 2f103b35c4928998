/*
 * Ties one row of buttons, and for potions a slider, to one stored option. Showing reads the value
 * from OlderSettings and lights its button; a press stores the new value and then shows the row
 * again. The threshold takes a path of its own, through SettingPanel and the field that Recovery
 * names.
 */
#include "ui/older/settings/ListItem_Setting.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/AttackRules.h"
#include "ui/framework/ButtonLook.h"
#include "ui/settings/SettingPanel.h"

COMPONENT(ListItem_Setting, Component,
          FIELDS(Button_Type1_Option, OptionType, OptionType1, OptionType2, Recovery, Text_Per, Slider, Image_InActive),
          ACTIONS(ClickOption, SliderUpdate))
OPTIONAL(ListItem_Setting, Slider, Text_Per, Image_InActive) // most rows have only buttons

EnumMembers MembersOf(OptionList) {
    static constexpr EnumMember members[] = {{OptionList::OptionType1, "OptionType1"},
                                             {OptionList::OptionType2, "OptionType2"}};
    return members;
}

OlderSettings::AnyOption ListItem_Setting::Option() const {
    // Every other OptionType counts as the first list.
    if (OptionType == OptionList::OptionType2) return OptionType2;
    return OptionType1;
}

// The row for plain blows hides for classes that always strike them, since they have no choice.
void ListItem_Setting::Enabled() {
    // Without a game there are no settings to show yet, so the row is left as it is.
    if (!GameMain::Instance) return;
    if (Is(QuickSetting_Option2::NORMAL_ATTACK) && AttackRules::AlwaysStrikes())
        Object().SetActive(false);
    else
        SetOption();
}

void ListItem_Setting::SetOption() {
    if (Is(QuickSetting_Option::SAVINGMODE)) SettingPanel::NameTimesUntilSaving(Button_Type1_Option);
    option = OlderSettings::ValueOf(Option());
    // A value without a button lights the first one: with three buttons, 5 lights number 0. The
    // field option still keeps the 5.
    const int lit = Button_Type1_Option.Has(static_cast<int>(option)) ? static_cast<int>(option) : 0;
    for (int i = 0; i < Button_Type1_Option.Count(); ++i) SetChosen(Button_Type1_Option[i], i == lit);
    const bool isForPotions = Is(QuickSetting_Option::HP) || Is(QuickSetting_Option::MP);
    // Rows without this picture end here, so SetOption doesn't refresh their threshold.
    if (!isForPotions || !Image_InActive) return;
    ShowPart(Image_InActive, option == 0);
    SetSliderPer();
}
void ListItem_Setting::SetSliderPer() {
    SettingPanel::ShowPercent(Slider, Text_Per, OlderSettings::FieldOf(Recovery));
}
void ListItem_Setting::SliderUpdate() {
    uPer = SettingPanel::TakePercent(Slider, Text_Per, OlderSettings::FieldOf(Recovery));
}

void ListItem_Setting::ClickOption(int chosen) {
    // Before the settings have arrived there is nothing to change, and the press is ignored.
    if (Game().uSettings.Empty()) return;
    OlderSettings::Choose(Option(), static_cast<uint32_t>(chosen));
    // Reads the value back, so the row shows what is stored and not merely what was pressed.
    SetOption();
}
