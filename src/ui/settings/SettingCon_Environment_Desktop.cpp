// How the desktop client uses the screen. It keeps these choices on the device.
#include "ui/settings/SettingCon_Environment.h"

#include "engine/Preferences.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/framework/ButtonLook.h"

// The order here doesn't matter to the list that the player sees, since SetResolutionDropdown
// sorts its own copy: 1920 X 1200 stands behind 1920 X 1080 here, but before it in the dropdown.
SettingCon_Environment::SettingCon_Environment()
    : resolutionInfos{{16, 9, 3840, 2160},  {16, 9, 2560, 1440}, {16, 9, 1920, 1080}, {16, 10, 1920, 1200},
                      {16, 10, 1680, 1050}, {16, 9, 1600, 900},  {16, 10, 1440, 900}, {16, 9, 1280, 720}} {}

std::string ResolutionInfo::OptionDesc() const {
    // A ratio of 0 marks a size that isn't in the table, so {0, 0, 1366, 768} becomes just "1366 X
    // 768".
    const std::string size = fmt::format("{} X {}", Width, Height);
    return RatioX == 0 ? size : fmt::format("{} ( {} : {} )", size, RatioX, RatioY);
}

// --- The size of the window

void SettingCon_Environment::SetResolutionDropdown() {
    const DisplayState& display = Display();
    curResolutionInfos.Clear();
    // Both sides must fit: a screen of 1920 X 1080 drops 1920 X 1200 for its height alone. The
    // list is built anew each time, so a size that was added below for an earlier window doesn't
    // stay.
    for (const ResolutionInfo& size : resolutionInfos)
        if (size.Width <= display.Width && size.Height <= display.Height) curResolutionInfos.Add(size);
    // No size has -1, so a choice that was never stored takes the same path as one that is too
    // large for this screen.
    int width = Preferences().GetInt(PREFS_WIDTH, -1), height = Preferences().GetInt(PREFS_HEIGHT, -1);
    // the player hasn't chosen a size that fits this screen
    if (FindResolutionInfoIdx(width, height) < 0 && display.WindowSize) {
        std::tie(width, height) = display.WindowSize();
        // A window of an unlisted size gets an entry of its own, so that the dropdown can show the
        // present size.
        if (FindResolutionInfoIdx(width, height) < 0) curResolutionInfos.Add({0, 0, width, height});
    }
    // Sorting has to come after the last Add and before the names are written, because a place in
    // the dropdown is also the index in curResolutionInfos.
    std::stable_sort(curResolutionInfos.begin(), curResolutionInfos.end());
    ApplyResDropdown(curResolutionInfos);
    Res_Dropdown->SetSilently(std::max(FindResolutionInfoIdx(width, height), 0));
}
void SettingCon_Environment::ApplyResDropdown(const List<ResolutionInfo>& resList) {
    List<std::string> names;
    for (const ResolutionInfo& size : resList) names.Add(size.OptionDesc());
    Res_Dropdown->SetOptions(names);
}
// Searches only the sizes that fit the screen, so SetResolutionDropdown must have filled them.
// Both numbers have to match exactly.
int SettingCon_Environment::FindResolutionInfoIdx(int x, int y) const {
    for (int i = 0; i < curResolutionInfos.Count(); ++i)
        if (curResolutionInfos[i].Width == x && curResolutionInfos[i].Height == y) return i;
    return -1;
}
void SettingCon_Environment::OnResDropdownChanged() {
    const ResolutionInfo& size = curResolutionInfos[Res_Dropdown->Value()];
    Preferences().SetInt(PREFS_WIDTH, size.Width);
    Preferences().SetInt(PREFS_HEIGHT, size.Height);
    Display().Set(size.Width, size.Height, Display().Mode);
}

// --- FullScreen: the game has the screen alone. FullWindow: a window as large as the screen. Windowed: a usual window

void SettingCon_Environment::UpdateScreenModeButtons() {
    const DisplayState::ScreenMode mode = Display().Mode;
    EnableResDropDown(mode != DisplayState::FullWindow);
    // The mode's number is the button's place, so the buttons must stand in the order of
    // DisplayState::ScreenMode.
    Light(Button_ScreenMode, mode);
}
void SettingCon_Environment::EnableResDropDown(bool enable) {
    ShowPart(Res_Dropdown, enable);
    ShowPart(BlockedDropDown, !enable);
    if (enable) return;
    const DisplayState& display = Display();
    // The text in place of the dropdown is the screen's size, not the stored choice. It has a
    // ratio only if the size is listed: 3440 X 1440 is written without one.
    const int own = FindResolutionInfoIdx(display.Width, display.Height);
    const ResolutionInfo size =
        own >= 0 ? curResolutionInfos[own] : ResolutionInfo{0, 0, display.Width, display.Height};
    WriteText(Text_BlockedDropDown, size.OptionDesc());
}
void SettingCon_Environment::SetTo(DisplayState::ScreenMode mode) {
    // Without an entry at the dropdown's place, such as while the list is still empty, the window
    // takes the screen's size.
    if (curResolutionInfos.Has(Res_Dropdown->Value())) {
        const ResolutionInfo& size = curResolutionInfos[Res_Dropdown->Value()];
        Display().Set(size.Width, size.Height, mode);
    } else
        Display().Set(Display().Width, Display().Height, mode);
}
void SettingCon_Environment::SetScreenMode(int buttonIdx) {
    // Comes before the choice is stored, so a press during CoFullScreen changes neither the
    // preference nor the screen.
    if (screenModeLock.IsRunning()) return;
    Preferences().SetInt(PREFS_MODE, buttonIdx);
    switch (buttonIdx) {
    case DisplayState::FullScreen: SetTo(DisplayState::FullScreen); break;
    case DisplayState::FullWindow:
        if (Display().Mode == DisplayState::FullScreen) {
            screenModeLock = Start(CoFullScreen());
            // Skips the update of the buttons below, since the mode isn't final yet; CoFullScreen
            // does it at its end.
            return;
        }
        Display().Set(Display().Width, Display().Height, DisplayState::FullWindow);
        break;
    default: SetTo(DisplayState::Windowed); break;
    }
    UpdateScreenModeButtons();
}
// The screen first returns to its own size, then the window covers it.
Routine SettingCon_Environment::CoFullScreen() {
    Display().Set(Display().Width, Display().Height, DisplayState::Windowed);
    // Puts a frame between the two changes. The lock lasts until the routine ends, so no press can
    // get in between.
    co_await NextFrame();
    Display().Set(Display().Width, Display().Height, DisplayState::FullWindow);
    UpdateScreenModeButtons();
}

// --- Waiting for the screen (vsync). Then the screen decides how many pictures there are in a second

void SettingCon_Environment::SetVsync() {
    // Waiting for the screen counts as on until the player has chosen. This method only shows the
    // stored choice; OnVsyncButtonClicked applies it.
    const bool isOn = Preferences().GetInt(PREFS_VSYNC, 1) == 1;
    Light(Button_Vsync, isOn ? OnButton : OffButton);
    for (const Ref<Image>& button : Button_FPS) {
        button->TakesTouches = !isOn;
        SetPale(button, isOn);
    }
}
void SettingCon_Environment::OnVsyncButtonClicked(int buttonIdx) {
    const bool isOn = buttonIdx == OnButton;
    // Place and stored value are opposite in this row: button 0 is "on" and stores 1. It must be
    // stored before SetVsync, which reads it back.
    Preferences().SetInt(PREFS_VSYNC, isOn ? 1 : 0);
    Display().VerticalSync = isOn;
    SetVsync();
}
