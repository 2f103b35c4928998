/*
 * Turns stored settings into lit buttons, slider positions and texts, and takes the player's
 * choices back. Choose writes a value and lets Show read it again, while TakePercent and
 * ShowPercent do the same work for sliders. Nothing is kept here: the state lies in the
 * SettingField that the caller passes.
 */
#include "ui/settings/SettingPanel.h"

#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TimeTexts.h"
#include "ui/framework/ButtonLook.h"

void SettingPanel::Light(const Buttons& buttons, uint32_t chosen) {
    for (int i = 0; i < buttons.Count(); ++i) SetChosen(buttons[i], static_cast<uint32_t>(i) == chosen);
}

void SettingPanel::Name(const Ref<Image>& button, const std::string& text) {
    WriteText(button->Object().GetComponentInChildren<Text>(true), text);
}
uint32_t SettingPanel::Show(const Buttons& buttons, const SettingField& setting) {
    const uint32_t value = setting.Read();
    Light(buttons, value);
    return value;
}
void SettingPanel::Choose(const Buttons& buttons, const SettingField& setting, int value) {
    setting.Write(static_cast<uint32_t>(value));
    // Lights what the field now holds, not what was pressed, so the row can't differ from the
    // stored value.
    Show(buttons, setting);
}

void SettingPanel::Dim(const Ref<Slider>& slider, bool isOff) {
    // A row may lack a slider, and a slider its fill or handle.
    if (!slider) return;
    for (const Ref<RectTransform>& part : {slider->Fill, slider->Handle})
        if (part) SetGrey(part->GetComponent<Image>(), isOff);
}

// The setting has seven bits, so more than 100 may be stored.
void SettingPanel::ShowPercent(const Ref<Slider>& slider, const Ref<Text>& label, const SettingField& setting) {
    const uint32_t percent = std::min(setting.Read(), 100u);
    WriteText(label, PercentText(percent));
    if (slider) slider->SetSilently(static_cast<float>(percent) / 100);
}
uint32_t SettingPanel::TakePercent(const Ref<Slider>& slider, const Ref<Text>& label, const SettingField& setting) {
    // Cuts off fractions: 0.379 becomes 37.
    const uint32_t percent = std::min(TruncateToInt<uint32_t>(slider->Value() * 100), 100u);
    WriteText(label, PercentText(percent));
    // The label and the returned percent follow the slider even when nothing can be stored.
    if (!Game().uSettings.Empty()) setting.Write(percent); // they are empty until the server has sent them
    return percent;
}

std::string SettingPanel::UntilSaving(uint32_t value) {
    const std::string minutes = std::to_string(Settings::MinutesUntilSaving[value]);
    bool hasText = false; // the usual times have texts of their own
    const std::string text = GameMain::GetTranslationFile("UI.Setting.Minute." + minutes, hasText);
    // MinutesText takes seconds: 5 minutes without a text of their own are passed as 300.
    return hasText ? text : MinutesText(Settings::MinutesUntilSaving[value] * 60);
}
void SettingPanel::NameTimesUntilSaving(const Buttons& buttons) {
    // Begins at 1, as button 0 is "off" and keeps its text. The row needs a button for each entry
    // of the table.
    for (uint32_t value = 1; value < std::size(Settings::MinutesUntilSaving); ++value)
        Name(buttons[static_cast<int>(value)], UntilSaving(value));
}
