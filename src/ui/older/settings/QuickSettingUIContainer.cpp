#include "ui/older/settings/QuickSettingUIContainer.h"

#include "engine/Numbers.h"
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
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/screen/MainUIContainer.h"
#include "ui/older/settings/OlderSettings.h"

COMPONENT(QuickSettingUIContainer, Component,
          FIELDS(Text_PortionCnt_Hp, Text_PortionCnt_Mp, Text_Per_Hp, Text_Per_Mp, Slider_HP, Slider_MP, Button_OnOff,
                 Text_OnOff, Image_InActive, QuickSlotUIParent_Setting, Button_QuickSlotInit, Text_OnOff_QuickSlotInit,
                 Text_ClientVersion, Switches, Text_Emptying),
          ACTIONS(Open, Close, SetPortionCnt, ClickOnOff, ClickOnOff2, SliderHpUpdate, SliderMpUpdate,
                  ClickQuickSlotInit))

namespace {
using First = QuickSetting_Option;
using Second = QuickSetting_Option2;
constexpr const char *On = "SYSTEM.BASIC.ON", *Off = "SYSTEM.BASIC.OFF";
enum SettingRow { Buff = 2, SavingMode = 3, FirstOfSecond = 8, Equipment = 10, Recovery = 14, Rows = 15 };
constexpr int OptionBits = 4; // an option is named by its first one

// What each value of a row is called.
std::vector<const char*> ValuesOf(int row) {
    switch (row) {
    case Buff: return {Off, On, "SYSTEM.AUTO_BUFF.PLAYING_CHECK"};
    case SavingMode: return {Off, "UI.Setting.Minute.5", "UI.Setting.Minute.30", "UI.Setting.Minute.60"};
    case Equipment: return {"UI.Setting.Acquire.Entire", "UI.Setting.Acquire.Common", "UI.Setting.Acquire.Uncommon"};
    default: return {Off, On};
    }
}
// The options of both lists, one row for each.
First FirstOfRow(int row) {
    return static_cast<First>(row * OptionBits);
}
Second SecondOfRow(int row) {
    return row == Recovery ? Second::RECOVERYAUTOGET : static_cast<Second>((row - FirstOfSecond) * OptionBits);
}
uint32_t ValueOfRow(int row) {
    return row < FirstOfSecond ? OlderSettings::ValueOf(FirstOfRow(row)) : OlderSettings::ValueOf(SecondOfRow(row));
}
} // namespace

void QuickSettingUIContainer::Open() {
    Text_ClientVersion->SetText(Client().GetVersionString());
    SetPortionCnt();
    ShowThreshold(Slider_HP, Text_Per_Hp, QuickSetting_Recovery::HP);
    ShowThreshold(Slider_MP, Text_Per_Mp, QuickSetting_Recovery::MP);
    for (int row = 0; row < Rows; ++row) SetOnOff(ValueOfRow(row), row);
    SetQuickSlotInitbState(false);
}
void QuickSettingUIContainer::Close() {
    OlderSettings::Send();
    SetQuickSlotInitbState(false);
    Object().SetActive(false);
}

// --- Potions

void QuickSettingUIContainer::SetPortionCnt() {
    Text_PortionCnt_Hp->SetText(std::to_string(OlderSettings::Held(Game().mainHpIndex)));
    Text_PortionCnt_Mp->SetText(std::to_string(OlderSettings::Held(Game().mainMpIndex)));
}
void QuickSettingUIContainer::ShowThreshold(const Ref<Slider>& slider, const Ref<Text>& label,
                                            QuickSetting_Recovery threshold) {
    const uint32_t percent = std::min(OlderSettings::FieldOf(threshold).Read(), 100u);
    label->SetText(std::to_string(percent) + "%");
    slider->SetSilently(static_cast<float>(percent) / 100);
}
void QuickSettingUIContainer::TakeThreshold(const Ref<Slider>& slider, const Ref<Text>& label,
                                            QuickSetting_Recovery threshold) {
    const uint32_t percent = std::min(TruncateToInt<uint32_t>(slider->Value() * 100), 100u);
    label->SetText(std::to_string(percent) + "%");
    if (!Game().uSettings.Empty()) OlderSettings::FieldOf(threshold).Write(percent);
}
void QuickSettingUIContainer::SliderHpUpdate() {
    TakeThreshold(Slider_HP, Text_Per_Hp, QuickSetting_Recovery::HP);
}
void QuickSettingUIContainer::SliderMpUpdate() {
    TakeThreshold(Slider_MP, Text_Per_Mp, QuickSetting_Recovery::MP);
}

// --- Switches

void QuickSettingUIContainer::SetOnOff(uint32_t onoff, int arr) {
    Button_OnOff[arr]->SetSpriteName(onoff != 0 || arr == Equipment ? "Button_00" : "Button_04");
    const std::vector<const char*> values = ValuesOf(arr);
    if (onoff < values.size()) Text_OnOff[arr]->SetText(GameMain::GetTranslationFile(values[onoff]));
    if (Image_InActive.Has(arr)) ShowPart(Image_InActive[arr], onoff == 0);
}

// To the next value, and from the last to the first.
static void Turn(int row) {
    const uint32_t last = ValueOfRow(row);
    const uint32_t next = last + 1 < ValuesOf(row).size() ? last + 1 : 0;
    if (row < FirstOfSecond)
        OlderSettings::Choose(FirstOfRow(row), next);
    else
        OlderSettings::Choose(SecondOfRow(row), next);
}
void QuickSettingUIContainer::ShowRow(QuickSetting_Option option) {
    SetOnOff(OlderSettings::ValueOf(option), ToInt(option) / OptionBits);
}

void QuickSettingUIContainer::ClickOnOff(int option) {
    if (Game().uSettings.Empty()) return;
    const int row = option / OptionBits;
    if (static_cast<First>(option) == First::PKMODE) {
        if (IsOnCastleMap()) return ToastWords("SYSTEM.CASTLE_WAR.USER_ERROR_AREA");
        const auto& screen = Game().PlayUIManager_->MainUIContainer_;
        if (Game().bPkMode() && screen && !screen->CheckPkCool()) return;
    }
    Turn(row);
    SetOnOff(ValueOfRow(row), row);
}
void QuickSettingUIContainer::ClickOnOff2(int option) {
    if (Game().uSettings.Empty()) return;
    const int row =
        static_cast<Second>(option) == Second::RECOVERYAUTOGET ? +Recovery : option / OptionBits + FirstOfSecond;
    Turn(row);
    SetOnOff(ValueOfRow(row), row);
}

// --- Emptying quick slots

void QuickSettingUIContainer::ClickQuickSlotInit() {
    SetQuickSlotInitbState(!bQuickSlotRelease);
}
void QuickSettingUIContainer::SetQuickSlotInitbState(bool bState) {
    bQuickSlotRelease = bState;
    ShowPart(Switches, !bState); // the slots lie there meanwhile
    ShowPart(Text_Emptying, bState);
    Button_QuickSlotInit->SetSpriteName(bState ? "Button_00" : "Button_04");
    Text_OnOff_QuickSlotInit->SetText(GameMain::GetTranslationFile(bState ? On : Off));
    const auto& screen = UIManager::instance->BaseScreenUI_;
    const Ref<QuickSlotUIContainer> bar = screen ? screen->QuickSlotUIContainer_ : nullptr;
    if (!bar) return;
    bar->SetSlotStatus_Release(bState);
    SceneObject& object = bar->Object();
    if (bState && !barParent) {
        barParent = object.Parent();
        barPlace = object.SiblingIndex();
        object.SetParent(QuickSlotUIParent_Setting, Keep::Local);
    } else if (!bState && barParent) {
        object.SetParent(barParent, Keep::Local);
        object.SetSiblingIndex(barPlace);
        barParent = nullptr;
    }
}
