/*
 * Shows and changes two stored settings: a switch for the sound and a slider for the pause in
 * seconds. Enabled fills both from the stored fields, once a GameMain exists. A click writes the
 * field first and then redraws the switch from it, while a slider move goes through uPer, which is
 * shown and then written.
 */
#include "ui/older/settings/ListItem_Setting_HitAlarm.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/texts/Words.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(ListItem_Setting_HitAlarm, Component, FIELDS(Slider_Term, Text_Term, Button_Type1_Hit_Sound, Text_Hit_Sound),
          ACTIONS(Click_Hit_Sound, HitAlarm_SliderUpdateOrEnd))

namespace {
constexpr uint32_t Shortest = Settings::ShortestHitAlarmPause,
                   Range = Settings::LongestHitAlarmPause - Shortest; // seconds

// Rounds to the nearest ten seconds, but never below Shortest.
uint32_t NearestStep(uint32_t seconds) {
    // A half goes down because of the - 1: 35 gives 39 / 10 * 10 = 30, while 36 gives 40.
    constexpr uint32_t Step = 10;
    return std::max((seconds + Step / 2 - 1) / Step * Step, Shortest);
}

void ShowSwitch(const SettingField& off, const Ref<Image>& button, const Ref<Text>& label, const char* text) {
    const bool isOff = off.IsOn();
    SetChosen(button, !isOff);
    WriteText(label, ReplaceAll(Words(text), "<TYPE>", isOff ? "OFF" : "ON"));
}
} // namespace

void ListItem_Setting_HitAlarm::Enabled() {
    if (!GameMain::Instance) return;
    SetOption_Sound();
    SetHitAlarmSlider();
}

void ListItem_Setting_HitAlarm::SetOption_Sound() {
    ShowSwitch(Settings::ETC_HitAlarmSoundOff, Button_Type1_Hit_Sound, Text_Hit_Sound, "UI.SETTING.HITALARM.SOUND");
}
void ListItem_Setting_HitAlarm::Click_Hit_Sound() {
    Settings::ETC_HitAlarmSoundOff.Write(!Settings::ETC_HitAlarmSoundOff.IsOn());
    SetOption_Sound();
}

void ListItem_Setting_HitAlarm::SetHitAlarmSlider() {
    // A stored value below Shortest, such as 0, is raised first. Otherwise the unsigned
    // subtraction in the next line would wrap to a huge number.
    uPer = std::max(Settings::ETC_HitAlarmRepeatTime.Read(), Shortest);
    if (Slider_Term) Slider_Term->SetSilently(static_cast<float>(uPer - Shortest) / Range);
    ShowTerm();
}
void ListItem_Setting_HitAlarm::HitAlarm_SliderUpdateOrEnd() {
    uPer = NearestStep(Shortest + TruncateToInt<uint32_t>(Slider_Term->Value() * Range));
    ShowTerm();
    Settings::ETC_HitAlarmRepeatTime.Write(uPer);
}
void ListItem_Setting_HitAlarm::ShowTerm() {
    WriteText(Text_Term, ReplaceAll(Words("UI.SETTING.HITALARM.TIMING"), "<TIME>", ToText(uPer)));
}
