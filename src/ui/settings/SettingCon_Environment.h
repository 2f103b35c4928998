// Sound and picture in the settings. Choices take effect at once, and go to the server when the player leaves this
// panel.
#pragma once

#include "engine/Display.h"
#include "game/rules/SoundChannels.h"
#include "ui/settings/SettingPanel.h"

class Dropdown;

// A size of the window that the player can choose.
struct ResolutionInfo {
    int RatioX = 0, RatioY = 0; // only for the text of OptionDesc
    int Width = 0, Height = 0;
    std::string OptionDesc() const; // such as "1920 X 1080 ( 16 : 9 )"
    // Larger sizes come first.
    bool operator<(const ResolutionInfo& other) const {
        return Width != other.Width ? Width > other.Width : Height > other.Height;
    }
};

class SettingCon_Environment : public SettingPanel {
public:
    void Open();

    // Set… shows the stored value, Click… stores a new one and shows it. One of the two also applies it, unless it is
    // read whenever it is needed. A new setting that is only stored is a row of the layout, see SettingChoice.h.

    // --- Picture
    void SetTexture_Quality() { Show(Button_Texture_Quality, Settings::Texture_Quality); }
    void ClickTexture_Quality(int setting);
    void SetCamera_FPS();
    void ClickCamera_FPS(int setting);
    void SetCamera_Shake();
    void ClickCamera_Shake(int setting);
    void SetSliderShake() { ShowPercent(Slider_Shake, Text_Shake, Settings::Camera_ShakeValue); }
    void SliderEnd_Shake();
    // Effects of skills, the looks of transforms, and guardians. Each of these three settings is 1 when it hides them.
    void SetSkillEffectOff() { Show(Button_SkillEffectOff, Settings::SkillEffect_Off); }
    void ClickSkillEffectOff(int setting) { Choose(Button_SkillEffectOff, Settings::SkillEffect_Off, setting); }
    void SetTransformOff();
    void ClickTransformOff(int setting);
    void SetSinsuOff();
    void ClickSinsuOff(int setting);
    void SetCastle_Effect() { Show(Button_CastleEffect, Settings::CastleEffect); }
    void ClickCastle_Effect(int setting) { Choose(Button_CastleEffect, Settings::CastleEffect, setting); }

    void SetLowBundle(); // the lighter content; the choice is stored on the device
    void ClickLowBundle(int setting);
    void SetStatMessage(); // how the player is told that his stats have changed; stored on the device
    void ChooseStatMessage();

    // --- Sound
    void SetSound_Bgm() { ShowSound(SoundChannels::Music, Button_BGM, Slider_BGM); }
    void ClickSound_Bgm(int setting);
    void SetSliderBGM() { ShowPercent(Slider_BGM, Text_BGM, SoundChannels::VolumeOf(SoundChannels::Music)); }
    void SliderEnd_BGM();
    void SetSound_Effect() { ShowSound(SoundChannels::Effects, Button_Eff, Slider_Eff); }
    void ClickSound_Effect(int setting);
    void SetSliderEff() { ShowPercent(Slider_Eff, Text_Eff, SoundChannels::VolumeOf(SoundChannels::Effects)); }
    void SliderEnd_Eff();
    void SetSound_EffectDistinction() {
        ShowSound(SoundChannels::Others, Button_EffDistinction, Slider_EffDistinction);
    }
    void ClickSound_EffectDistinction(int setting);
    void SetSliderEffDistinction();
    void SliderEnd_EffDistinctionVolume();
    void SetSound_Alarm() { ShowSound(SoundChannels::Alarms, Button_Alarm, Slider_Alarm); }
    void ClickSound_Alarm(int setting);
    void SetSliderAlarm() { ShowPercent(Slider_Alarm, Text_Alarm, SoundChannels::VolumeOf(SoundChannels::Alarms)); }
    void SliderEnd_Alarm();

    // --- The window on a desktop, stored on the device (SettingCon_Environment_Desktop.cpp)
    static constexpr const char *PREFS_WIDTH = "ResolutionWidth", *PREFS_HEIGHT = "ResolutionHeight",
                                *PREFS_VSYNC = "PC_Vsync", *PREFS_MODE = "ScreenMode";
    void SetResolutionDropdown(); // lists the sizes that fit the screen
    void ApplyResDropdown(const List<ResolutionInfo>& resList);
    int FindResolutionInfoIdx(int x, int y) const; // -1: there is no such size
    void OnResDropdownChanged();
    void UpdateScreenModeButtons();
    void EnableResDropDown(bool enable);      // a window as large as the screen has no other sizes
    void SetScreenMode(int buttonIdx);        // buttonIdx: a DisplayState::ScreenMode
    void SetVsync();                          // while the screen sets the pace, the player can't choose one
    void OnVsyncButtonClicked(int buttonIdx); // buttonIdx: an OnOffButton

    Ref<Text> Text_SubTab, Text_Shake, Text_BGM, Text_Eff, Text_EffDistinction, Text_Alarm, Text_BlockedDropDown;
    Ref<SceneObject> SubTab, SubTabSelected, go_CastleEffect, BlockedDropDown;
    Buttons Button_Texture_Quality, Button_FPS, Button_Shake, Button_BGM, Button_Eff, Button_EffDistinction,
        Button_Alarm, Button_CastleEffect, Button_SkillEffectOff, Button_TransformOff, Button_SinsuOff,
        Button_LowBundle;
    Ref<Slider> Slider_Shake, Slider_BGM, Slider_Eff, Slider_EffDistinction, Slider_Alarm;
    Buttons Button_ScreenMode, Button_Vsync;
    Ref<Dropdown> Res_Dropdown, StatMessage_Dropdown;
    List<Ref<SceneObject>> OnlyPCOptions; // rows that are shown only on a desktop

    List<ResolutionInfo> resolutionInfos, curResolutionInfos; // all sizes; those that fit the screen

    SettingCon_Environment();

protected:
    void Disabled() override;

private:
    void ShowSound(SoundChannels::Channel channel, const Buttons& buttons, const Ref<Slider>& volume);
    void ChooseSound(SoundChannels::Channel channel, int value, const Buttons& buttons, const Ref<Slider>& volume);
    void TakeVolume(SoundChannels::Channel channel, const Ref<Slider>& slider, const Ref<Text>& label);
    Routine CoFullScreen();
    void SetTo(DisplayState::ScreenMode mode); // with the chosen size of the window

    RunningRoutine screenModeLock; // CoFullScreen; the player can't choose another mode while it runs
};
