/*
 * Shows the settings for picture and sound and applies them to the running game. Open fills the
 * page from the stored values; a press on a button stores the new value first and then calls the
 * matching Set… method, which reads it back, shows it and in several cases applies it too. Sliders
 * store a percentage when they are let go. The sound channels share three helpers that differ only
 * in the channel, buttons and slider they are given. When the page is disabled, the network part
 * of the game is asked to save the settings.
 */
#include "ui/settings/SettingCon_Environment.h"

#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/framework/Tabs.h"
#include "ui/hud/messages/ChangedStats.h"
#include "world/Model.h"
#include "world/ModelSocket.h"
#include "world/PC.h"
#include "world/Pet.h"

COMPONENT(SettingCon_Environment, Component,
          FIELDS(Text_SubTab, Text_Shake, Text_BGM, Text_Eff, Text_EffDistinction, Text_Alarm, Text_BlockedDropDown,
                 SubTab, SubTabSelected, go_CastleEffect, BlockedDropDown, Button_Texture_Quality, Button_FPS,
                 Button_Shake, Button_BGM, Button_Eff, Button_EffDistinction, Button_Alarm, Button_CastleEffect,
                 Button_SkillEffectOff, Button_TransformOff, Button_SinsuOff, Slider_Shake, Slider_BGM, Slider_Eff,
                 Slider_EffDistinction, Slider_Alarm, Button_ScreenMode, Button_Vsync, Res_Dropdown,
                 StatMessage_Dropdown, OnlyPCOptions, Button_LowBundle),
          ACTIONS(ClickTexture_Quality, ClickCamera_FPS, ClickCamera_Shake, SliderEnd_Shake, ClickSkillEffectOff,
                  ClickTransformOff, ClickSinsuOff, ClickCastle_Effect, ClickSound_Bgm, SliderEnd_BGM,
                  ClickSound_Effect, SliderEnd_Eff, ClickSound_EffectDistinction, SliderEnd_EffDistinctionVolume,
                  ClickSound_Alarm, SliderEnd_Alarm, ChooseStatMessage, OnResDropdownChanged, SetScreenMode,
                  OnVsyncButtonClicked, ClickLowBundle))

void SettingCon_Environment::Open() {
    ShowPart(SubTabSelected, true);
    PaintTab(Text_SubTab, true);
    // Several of these calls do more than show: opening the page also sets the frame rate and the
    // camera's shaking again and goes through all characters and pets below the game object. They
    // must therefore stay harmless when repeated with unchanged values.
    SetTexture_Quality();
    SetCamera_FPS();
    SetCamera_Shake();
    SetSliderShake();
    SetSkillEffectOff();
    SetTransformOff();
    SetSinsuOff();
    SetSound_Bgm();
    SetSliderBGM();
    SetSound_Effect();
    SetSliderEff();
    SetSound_EffectDistinction();
    SetSliderEffDistinction();
    SetSound_Alarm();
    SetSliderAlarm();
    // Resolution, screen mode and vsync are filled in only where the display can be changed.
    // Elsewhere their rows are destroyed, and the list is cleared so that the next Open doesn't
    // destroy them a second time.
    if (Display().CanChange()) {
        SetResolutionDropdown();
        UpdateScreenModeButtons();
        SetVsync();
    } else {
        for (const Ref<SceneObject>& row : OnlyPCOptions) SceneObject::Destroy(row);
        OnlyPCOptions.Clear();
    }
    SetCastle_Effect();
    SetStatMessage();
    SetLowBundle();
}
void SettingCon_Environment::Disabled() {
    // The page can also be disabled while the game is shutting down, so the instance is checked
    // before Game() is used, and the network part before it is called.
    if (GameMain::Instance && Game().networkMain) Game().networkMain->SaveSetting();
}

// --- Picture

void SettingCon_Environment::ClickTexture_Quality(int setting) {
    Choose(Button_Texture_Quality, Settings::Texture_Quality, setting);
    // The game gets no argument and has to find the new quality in the setting, so this must come
    // after Choose.
    Game().SetTexture_Quality();
}
void SettingCon_Environment::SetCamera_FPS() {
    Show(Button_FPS, Settings::Camera_FPS);
    // Showing and applying are kept together, so the frame rate is set both when the page is
    // opened and after a press.
    Game().SetFrameRate();
}
void SettingCon_Environment::ClickCamera_FPS(int setting) {
    Settings::Camera_FPS.Write(static_cast<uint32_t>(setting));
    SetCamera_FPS();
}
void SettingCon_Environment::SetCamera_Shake() {
    const uint32_t shakes = Show(Button_Shake, Settings::Camera_Shake);
    Dim(Slider_Shake, shakes == 0);
    // The camera's shaking is taken from the play data, so the setting is copied there. A stored 0
    // dims the slider for the strength, a stored 1 turns the shaking on.
    Game()._PlayData->_IsCameraShake = shakes == 1;
}
void SettingCon_Environment::ClickCamera_Shake(int setting) {
    Settings::Camera_Shake.Write(static_cast<uint32_t>(setting));
    SetCamera_Shake();
}
void SettingCon_Environment::SliderEnd_Shake() {
    const uint32_t percent = TakePercent(Slider_Shake, Text_Shake, Settings::Camera_ShakeValue);
    // The slider's 35 becomes a strength of 0.35. The cast has to come before the division, since
    // 35 / 100 in whole numbers would be 0.
    Game()._PlayData->_CameraShakeValue = static_cast<float>(percent) / 100;
}
void SettingCon_Environment::SetTransformOff() {
    Show(Button_TransformOff, Settings::Transform_Off);
    // The argument true includes inactive characters, so those that appear later have the right
    // model too. Setting all models again takes time with many characters, and it happens each
    // time the page is opened.
    for (const Ref<PC>& player : Game().Object().GetComponentsInChildren<PC>(true))
        if (player->_ModelSocket && player->_ModelSocket->_Model) player->SetModel(); // pooled characters lack one
}
void SettingCon_Environment::ClickTransformOff(int setting) {
    // SetModel isn't told the new choice, so it must be stored before the characters are gone
    // through.
    Settings::Transform_Off.Write(static_cast<uint32_t>(setting));
    SetTransformOff();
}
void SettingCon_Environment::SetSinsuOff() {
    Show(Button_SinsuOff, Settings::Sinsu_Off);
    // Inactive pets are included here as well, so a pet that is hidden at the moment doesn't keep
    // the old animation.
    for (const Ref<Pet>& pet : Game().Object().GetComponentsInChildren<Pet>(true)) pet->SetPetAnimAsSetting();
}
void SettingCon_Environment::ClickSinsuOff(int setting) {
    Settings::Sinsu_Off.Write(static_cast<uint32_t>(setting));
    SetSinsuOff();
}

void SettingCon_Environment::SetLowBundle() {
    // This choice is kept by the client's own data, not in Settings. The flag serves as the
    // button's number: false lights button 0 and true button 1, which matches the test for 1 in
    // ClickLowBundle.
    Light(Button_LowBundle, Client().bLowBundle);
}
void SettingCon_Environment::ClickLowBundle(int setting) {
    Client().ChooseLowBundle(setting == 1);
    SetLowBundle();
}
// In the order of the list: the way that includes the others comes last.
static constexpr std::pair<ChangedStats::Way, const char*> shownWays[] = {{ChangedStats::InList, "List"},
                                                                          {ChangedStats::InRows, "Rows"},
                                                                          {ChangedStats::Shaking, "Shaking"},
                                                                          {ChangedStats::OverHead, "OverHead"},
                                                                          {ChangedStats::Everywhere, "Everywhere"}};
void SettingCon_Environment::SetStatMessage() {
    List<std::string> ways;
    int chosen = 0;
    for (const auto& [way, word] : shownWays) {
        // The count is taken before the option is added, so it is the place the option is about to
        // get: for Shaking two options are already there, and chosen becomes 2. Taken after the
        // Add it would be one too high. If no way matches, the first option stays chosen.
        if (way == ChangedStats::Chosen()) chosen = ways.Count();
        ways.Add(Words(std::string("UI.Setting.StatMessage.") + word));
    }
    StatMessage_Dropdown->SetOptions(ways);
    StatMessage_Dropdown->SetSilently(chosen);
}
void SettingCon_Environment::ChooseStatMessage() {
    // The dropdown's value is used directly as a place in shownWays, so the options must be
    // exactly that table in its order. Since the way itself is passed on, not its place, the table
    // can be reordered without changing a choice already made.
    ChangedStats::Choose(shownWays[StatMessage_Dropdown->Value()].first);
}

// --- Sound

void SettingCon_Environment::ShowSound(SoundChannels::Channel channel, const Buttons& buttons,
                                       const Ref<Slider>& volume) {
    // Show lights the button of the stored value and returns that value, so one call serves both
    // the buttons and the slider, which is dimmed while the channel is off.
    Dim(volume, Show(buttons, SoundChannels::SwitchOf(channel)) == 0);
}
void SettingCon_Environment::ChooseSound(SoundChannels::Channel channel, int value, const Buttons& buttons,
                                         const Ref<Slider>& volume) {
    SoundChannels::SwitchOf(channel).Write(static_cast<uint32_t>(value));
    ShowSound(channel, buttons, volume);
    // The volume is worked out anew for the game as a whole, without being told which channel
    // changed, so the switch has to be written before this.
    Game().SetVolume();
}
void SettingCon_Environment::TakeVolume(SoundChannels::Channel channel, const Ref<Slider>& slider,
                                        const Ref<Text>& label) {
    // Unlike the strength of the shaking, the percentage returned here isn't needed: it is already
    // stored when SetVolume runs.
    TakePercent(slider, label, SoundChannels::VolumeOf(channel));
    Game().SetVolume();
}
void SettingCon_Environment::ClickSound_Bgm(int setting) {
    // Channel, buttons and slider have to belong together in these calls. A mismatch would
    // compile, but would store one channel and show the result on the controls of another.
    ChooseSound(SoundChannels::Music, setting, Button_BGM, Slider_BGM);
}
void SettingCon_Environment::SliderEnd_BGM() {
    TakeVolume(SoundChannels::Music, Slider_BGM, Text_BGM);
}
void SettingCon_Environment::ClickSound_Effect(int setting) {
    ChooseSound(SoundChannels::Effects, setting, Button_Eff, Slider_Eff);
}
void SettingCon_Environment::SliderEnd_Eff() {
    TakeVolume(SoundChannels::Effects, Slider_Eff, Text_Eff);
}
void SettingCon_Environment::ClickSound_EffectDistinction(int setting) {
    ChooseSound(SoundChannels::Others, setting, Button_EffDistinction, Slider_EffDistinction);
}
void SettingCon_Environment::SetSliderEffDistinction() {
    // This only shows the stored volume. The game's volume is set when the slider is let go, in
    // TakeVolume.
    ShowPercent(Slider_EffDistinction, Text_EffDistinction, SoundChannels::VolumeOf(SoundChannels::Others));
}
void SettingCon_Environment::SliderEnd_EffDistinctionVolume() {
    TakeVolume(SoundChannels::Others, Slider_EffDistinction, Text_EffDistinction);
}
void SettingCon_Environment::ClickSound_Alarm(int setting) {
    ChooseSound(SoundChannels::Alarms, setting, Button_Alarm, Slider_Alarm);
}
void SettingCon_Environment::SliderEnd_Alarm() {
    TakeVolume(SoundChannels::Alarms, Slider_Alarm, Text_Alarm);
}
