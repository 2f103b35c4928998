/*
 * Runs the window of quick settings from one table, AllSwitches, whose places also index the lists
 * of buttons and texts. A click looks up the place of its option, Turn stores the next value
 * through OlderSettings, and SetOnOff shows what is then stored. Open fills everything from the
 * stored fields and Close sends them. The mode for emptying quick slots borrows the bar of the
 * main screen, so each way out of it must go through SetQuickSlotInitbState(false), which gives
 * the bar back.
 */
#include "ui/older/settings/QuickSettingUIContainer.h"

#include "engine/template/Optional.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "map/MapManage.h"
#include "protocol/enums/Maps.h"
#include "protocol/enums/Settings.h"
#include "requests/OpenSettings.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/OlderItems.h"
#include "ui/settings/SettingPanel.h"

COMPONENT(QuickSettingUIContainer, Component,
          FIELDS(Text_PortionCnt_Hp, Text_PortionCnt_Mp, Text_Per_Hp, Text_Per_Mp, Slider_HP, Slider_MP, Button_OnOff,
                 Text_OnOff, Image_InActive, QuickSlotUIParent_Setting, Button_QuickSlotInit, Text_OnOff_QuickSlotInit,
                 Text_ClientVersion, Switches, Text_Emptying),
          ACTIONS(Open, Close, SetPortionCnt, ClickOnOff, ClickOnOff2, SliderHpUpdate, SliderMpUpdate,
                  ClickQuickSlotInit, ComingSoon))
OPTIONAL(QuickSettingUIContainer, ComingSoon)

static const bool quickPotionsFollowItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    if (IsShown(windows.QuickSettingUIContainer_)) windows.QuickSettingUIContainer_->SetPortionCnt();
});

namespace {
using First = QuickSetting_Option;
using Second = QuickSetting_Option2;
constexpr const char *On = "SYSTEM.BASIC.ON", *Off = "SYSTEM.BASIC.OFF";

struct Switch {
    OlderSettings::AnyOption Option;
    // The number of entries is also the number of states, which Turn uses to know when to start
    // again at 0.
    std::vector<std::string> Values{Off, On}; // the key of the text for each value; empty: a time, see UntilSaving
    std::string TextOf(uint32_t value) const {
        return Values[value].empty() ? SettingPanel::UntilSaving(value) : Words(Values[value]);
    }
};
std::vector<std::string> TimesUntilSaving() {
    // One entry for each time, all left empty except the first, so that TextOf has SettingPanel
    // word them.
    std::vector<std::string> times(std::size(Settings::MinutesUntilSaving));
    times[0] = Off;
    return times;
}
// The switches, in the order of their buttons.
const std::vector<Switch>& AllSwitches() {
    // The order must match the lists in the layout: HP is place 0, BUFF place 2, RECOVERYAUTOGET
    // place 14. A switch moved here without its button would show its value on another one.
    static const std::vector<Switch> switches{
        {First::HP},
        {First::MP},
        {First::BUFF, {Off, On, "SYSTEM.AUTO_BUFF.PLAYING_CHECK"}},
        {First::SAVINGMODE, TimesUntilSaving()},
        {First::MANNERMODE},
        {First::ITEMGAIN},
        {First::USEPAD},
        {First::PKMODE},
        {Second::QUESTNPCFIRSTTARGET},
        {Second::SAVINGMODECANCEL_BYPK},
        {Second::EQUIPITEMAUTOGET,
         {"UI.Setting.Acquire.Entire", "UI.Setting.Acquire.Common", "UI.Setting.Acquire.Uncommon"}},
        {Second::CONSUMITEMAUTOGET},
        {Second::ETCITEMAUTOGET},
        {Second::BUFF_USE_TARGET},
        {Second::RECOVERYAUTOGET},
    };
    return switches;
}
} // namespace

void QuickSettingUIContainer::Open() {
    Text_ClientVersion->SetText(Client().GetVersionString());
    SetPortionCnt();
    SettingPanel::ShowPercent(Slider_HP, Text_Per_Hp, Settings::Convenience_HpPotionPercent);
    SettingPanel::ShowPercent(Slider_MP, Text_Per_Mp, Settings::Convenience_MpPotionPercent);
    for (int i = 0; i < static_cast<int>(AllSwitches().size()); ++i)
        SetOnOff(OlderSettings::ValueOf(AllSwitches()[i].Option), i);
    // Also puts the bar back if the window was left in the emptying mode.
    SetQuickSlotInitbState(false);
    OpenSettings::SaveOf(*this);
}
void QuickSettingUIContainer::Close() {
    // Settings are sent first. Then the bar returns to its own parent, as it would otherwise stay
    // under this window while that goes out of view.
    OlderSettings::Send();
    SetQuickSlotInitbState(false);
    UICon::GoOutOfView(Object());
}

// --- Potions

void QuickSettingUIContainer::SetPortionCnt() {
    OlderItems::ShowPotionCounts(Text_PortionCnt_Hp, Text_PortionCnt_Mp);
}
void QuickSettingUIContainer::SliderHpUpdate() {
    SettingPanel::TakePercent(Slider_HP, Text_Per_Hp, Settings::Convenience_HpPotionPercent);
}
void QuickSettingUIContainer::SliderMpUpdate() {
    SettingPanel::TakePercent(Slider_MP, Text_Per_Mp, Settings::Convenience_MpPotionPercent);
}

// --- Switches

int QuickSettingUIContainer::PlaceOf(OlderSettings::AnyOption option) {
    // An option without a switch here, such as NORMAL_ATTACK, gives the size of the table, and
    // at() in SetOnOff or Turn then throws.
    return static_cast<int>(std::ranges::find(AllSwitches(), option, &Switch::Option) - AllSwitches().begin());
}
void QuickSettingUIContainer::SetOnOff(uint32_t onoff, int arr) {
    const Switch& row = AllSwitches().at(arr);
    // The grades of equipment have no "off": their 0 means the first grade text, so that button
    // stays lit at every value.
    const bool canBeOff = row.Values[0] == Off;
    SetChosen(Button_OnOff[arr], onoff != 0 || !canBeOff);
    // A value beyond the known texts leaves the old text standing.
    if (onoff < row.Values.size()) Text_OnOff[arr]->SetText(row.TextOf(onoff));
    // This list may be shorter than the others, so places without a cover are skipped.
    if (Image_InActive.Has(arr)) ShowPart(Image_InActive[arr], onoff == 0);
}
void QuickSettingUIContainer::ShowRow(QuickSetting_Option option) {
    SetOnOff(OlderSettings::ValueOf(option), PlaceOf(option));
}

void QuickSettingUIContainer::Turn(int place) {
    DoublePress::Switches(); // most have two states
    const Switch& row = AllSwitches().at(place);
    const uint32_t next = OlderSettings::ValueOf(row.Option) + 1;
    // With the three values of BUFF this goes 0, 1, 2 and, as 3 is past the end, back to 0.
    OlderSettings::Choose(row.Option, next < row.Values.size() ? next : 0);
    // The value is read again because Choose can refuse; the switch must show what holds, not what
    // was asked for.
    SetOnOff(OlderSettings::ValueOf(row.Option), place);
}
void QuickSettingUIContainer::ClickOnOff(int option) {
    if (Game().uSettings.Empty()) return;
    const auto chosen = static_cast<First>(option);
    // Refused before Turn, so on a castle map the mode is neither changed nor redrawn.
    if (chosen == First::PKMODE && IsOnCastleMap()) return ToastWords("SYSTEM.CASTLE_WAR.USER_ERROR_AREA");
    Turn(PlaceOf(chosen));
}
void QuickSettingUIContainer::ClickOnOff2(int option) {
    if (!Game().uSettings.Empty()) Turn(PlaceOf(static_cast<Second>(option)));
}

// --- Emptying quick slots

void QuickSettingUIContainer::ClickQuickSlotInit() {
    SetQuickSlotInitbState(!bQuickSlotRelease);
}
void QuickSettingUIContainer::SetQuickSlotInitbState(bool bState) {
    bQuickSlotRelease = bState;
    ShowPart(Switches, !bState); // meanwhile the bar of quick slots lies in their place
    ShowPart(Text_Emptying, bState);
    SetChosen(Button_QuickSlotInit, bState);
    Text_OnOff_QuickSlotInit->SetText(Words(bState ? On : Off));
    const auto& screen = UIManager::instance->BaseScreenUI_;
    const Ref<QuickSlotUIContainer> bar = screen ? screen->QuickSlotUIContainer_ : nullptr;
    // Without the main screen or its bar, the window itself still changes its state; only the
    // moving is left out.
    if (!bar) return;
    bar->SetSlotStatus_Release(bState);
    SceneObject& object = bar->Object();
    // barParent is set only while the bar is lent out. This makes repeated calls harmless: a
    // second start would otherwise record this window as the bar's home.
    if (bState && !barParent) {
        barParent = object.Parent();
        barPlace = object.SiblingIndex();
        object.SetParent(QuickSlotUIParent_Setting, Keep::Local);
    } else if (!bState && barParent) {
        object.SetParent(barParent, Keep::Local);
        // The place counts among the children of the current parent, so it can be restored only
        // after the parent.
        object.SetSiblingIndex(barPlace);
        barParent = nullptr;
    }
}

void QuickSettingUIContainer::ComingSoon() {
    OlderNotice(Words("SYSTEM.ERROR.Wait.2"));
}
