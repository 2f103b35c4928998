/*
 * Runs the larger window of settings, whose tabs are filled from the stored fields each time they
 * are opened. ShowTab shows one pane and hides the others, and the method of that tab then writes
 * its contents. Clicks store a value at once and redraw the rows concerned, and sound changes are
 * also applied at once through SetVolume. Close sends the settings to the server; signing out
 * sends them too, since it can happen without Close. The rows of the first tab are
 * ListItem_Setting components that look after themselves.
 */
#include "ui/older/settings/SettingUIContainer.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/ClientInfo.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/player/PlayData.h"
#include "game/rules/SignOutRules.h"
#include "game/rules/SoundChannels.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "net/DEFINE_URL.h"
#include "requests/OpenSettings.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OutsidePage.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/OlderItems.h"
#include "ui/older/settings/ListItem_Setting.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/settings/SettingCon_Account.h"
#include "ui/settings/SettingPanel.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(AutoSettingContainer, Component,
          FIELDS(Image_TabActive, TabCon, Image_Portion_HP, Image_Portion_MP, Text_PortionCnt_Hp, Text_PortionCnt_Mp),
          ACTIONS(ClickInnerTab))
COMPONENT(SettingUIContainer, Component,
          FIELDS(TabCheckmark_AutoSetting, TabCheckmark_OAndE, TabCheckmark_Info, TitleContainer, AutoSettingContainer,
                 OperationAndEnvironmentContainer, InfoContainer, Button_Type1_Operation, Text_Operation,
                 ListItem_Operation, Image_Checkmark_Order, Image_Inactive, Text_Per_Environment, Slider_Environment,
                 Image_Inactive_Vol, TabCheckmark_OnOff, Text_PlayerID, Text_CharName, Text_Version, CouponInput,
                 Button_Type1_Resources, Button_Cafe, ListItem_Coupon),
          ACTIONS(Open, Close, Tab_AutoSetting, Tab_OperationAndEnvironment, Tab_Info, ClickOperation,
                  Environment_SoundOnOff, Environment_SliderUpdateOrEnd, ClickResourcesLoad, CouponStringCheck,
                  ClickCoupon, ClickLogout, ClickCafe, SetPortionCnt, ComingSoon))
OPTIONAL(SettingUIContainer, ComingSoon)

static const bool potionsFollowItems = PlayUIManager::FollowsItems([](const PlayUIManager& windows) {
    if (IsShown(windows.SettingUIContainer_)) windows.SettingUIContainer_->SetPortionCnt();
});

// --- What the character does automatically

void AutoSettingContainer::Open() {
    // Rows can hide themselves for some classes, and the character may have changed its class since then.
    for (const auto& row : Object().GetComponentsInChildren<ListItem_Setting>(true)) row->Object().SetActive(true);
    ClickInnerTab(0);
}
void AutoSettingContainer::ClickInnerTab(int tab) {
    PaintTabs(Image_TabActive, tab);
    for (int i = 0; i < TabCon.Count(); ++i) ShowPart(TabCon[i], i == tab);
    // Only the first inner tab asks for the counts, so they are renewed on each return to it.
    if (tab == 0) SetPortionCnt();
}
void AutoSettingContainer::SetPortionCnt() {
    OlderItems::ShowPotionCounts(Text_PortionCnt_Hp, Text_PortionCnt_Mp);
}

// --- Opening and tabs

void SettingUIContainer::Open() {
    // The top bar is lent to this window until Close, which calls this again with nullptr.
    LendTopBar(TitleContainer);
    Tab_AutoSetting();
    ShowPart(ListItem_Coupon, true);
    OpenSettings::SaveOf(*this);
}
void SettingUIContainer::Close() {
    // A second Close does nothing, so the settings aren't sent twice and a top bar lent elsewhere
    // in the meantime isn't taken back.
    if (!Object().ActiveSelf()) return;
    LendTopBar(nullptr);
    OlderSettings::Send();
    // Comes after Send, in case the settings of the hit alarm were changed here.
    UIManager::instance->SetHitAlarm();
    UICon::GoOutOfView(Object());
}

void SettingUIContainer::ShowTab(const Ref<SceneObject>& mark) {
    // Each mark is paired with its pane, and the mark passed in selects the pair. It must be one
    // of these three, or every pane would be hidden.
    const std::pair<Ref<SceneObject>, Ref<SceneObject>> tabs[] = {
        {TabCheckmark_AutoSetting, &AutoSettingContainer->Object()},
        {TabCheckmark_OAndE, OperationAndEnvironmentContainer},
        {TabCheckmark_Info, InfoContainer}};
    for (const auto& [tab, pane] : tabs) {
        ShowPart(tab, tab == mark);
        ShowPart(pane, tab == mark);
    }
}
void SettingUIContainer::Tab_AutoSetting() {
    ShowTab(TabCheckmark_AutoSetting);
    AutoSettingContainer->Open();
}
void SettingUIContainer::Tab_OperationAndEnvironment() {
    ShowTab(TabCheckmark_OAndE);
    SetOperation();
    SetEnvironment();
}
void SettingUIContainer::Tab_Info() {
    constexpr uint32_t FirstId = 177564; // the player's number is shown with this added, as he tells it to the support
    ShowTab(TabCheckmark_Info);
    // A CharUnique of 1000 is shown as 178564.
    Text_PlayerID->SetText(std::to_string(Game()._PlayData->CharUnique + FirstId));
    Text_CharName->SetText(PlayerText(OwnCharacter()->userName));
    Text_Version->SetText(Client().GetVersionString());
    // A coupon typed earlier doesn't survive a return to this tab.
    CouponInput->SetText("");
    SetUsable(Button_Type1_Resources, false);
    // The button is lit only if there is an address to open.
    SetLit(Button_Cafe, !DEFINE_URL::cafe_url_main.empty());
}
void SettingUIContainer::SetPortionCnt() {
    AutoSettingContainer->SetPortionCnt();
}

// --- Hunting

static bool IsPriorityOn() {
    // The field stores the opposite, so this and TurnPriority are the two places that invert it.
    return !Settings::Targeting_Off.IsOn();
}
static void TurnPriority(bool on) {
    Settings::Targeting_Off.Write(on ? 0 : 1);
}
void SettingUIContainer::SetOperation() {
    const bool isOn = IsPriorityOn();
    Button_Type1_Operation->SetSpriteName(isOn ? ButtonPicture::OlderLit : ButtonPicture::OlderDark);
    Text_Operation->SetText(Words(isOn ? "SYSTEM.BASIC.ON" : "SYSTEM.BASIC.OFF"));
    for (int i = 0; i < ListItem_Operation.Count(); ++i) {
        // Rows hidden by the layout keep their marks and covers untouched.
        if (!IsShown(ListItem_Operation[i])) continue;
        const bool isChosen = OlderSettings::Operation(i).IsOn();
        ShowPart(Image_Checkmark_Order[i], isChosen);
        // A row is free of its cover only if it is ticked and the whole is on. With the whole off,
        // ticked rows are covered too but keep their tick, so the choice is still visible.
        ShowPart(Image_Inactive[i], !isChosen || !isOn);
        // what isn't ticked can still be chosen, so it is only a little darker
        if (const Ref<Image> cover = Image_Inactive[i]->GetComponent<Image>())
            cover->SetColor(Color::Black.WithAlpha(isOn ? 0.12f : 0.44f));
    }
}
void SettingUIContainer::ClickOperation(int shift) {
    constexpr int Whole = 0;
    if (Game().uSettings.Empty()) return;
    if (shift == Whole) {
        TurnPriority(!IsPriorityOn());
    } else {
        // Rows count from 1 because 0 stands for the whole: shift 3 is the target at place 2.
        const SettingField kind = OlderSettings::Operation(shift - 1);
        Settings::AttackFirst(kind, !kind.IsOn());
        bool isAnyOn = false;
        for (int i = 0; i < ListItem_Operation.Count(); ++i) isAnyOn |= OlderSettings::Operation(i).IsOn();
        // With no target left the whole goes off. The reverse doesn't happen: ticking a row leaves
        // a whole that is off as it is.
        if (!isAnyOn) TurnPriority(false);
    }
    SetOperation();
}

// --- Sound

void SettingUIContainer::ShowSwitch(int row, bool isOn) {
    ShowPart(Image_Inactive_Vol[row], !isOn);
    ShowPart(TabCheckmark_OnOff[row], isOn);
}
void SettingUIContainer::SetEnvironment() {
    // The sliders decide how many channels are shown. Slider, percent text, cover and tick of a
    // channel share its number, so the lists must have the same order.
    for (int i = 0; i < Slider_Environment.Count(); ++i) {
        SettingPanel::ShowPercent(Slider_Environment[i], Text_Per_Environment[i], SoundChannels::VolumeOf(i));
        ShowSwitch(i, SoundChannels::IsOnHere(i));
    }
}
void SettingUIContainer::Environment_SoundOnOff(int arr) {
    const bool isOn = !SoundChannels::IsOnHere(arr);
    SoundChannels::TurnHere(arr, isOn);
    // The switch works for the running game even with empty settings; then it just isn't stored.
    if (!Game().uSettings.Empty()) SoundChannels::SwitchOf(arr).Write(isOn ? 1 : 0);
    ShowSwitch(arr, isOn);
    // Must follow TurnHere so that the new state is heard at once.
    Game().SetVolume();
}
void SettingUIContainer::Environment_SliderUpdateOrEnd(int arr) {
    SettingPanel::TakePercent(Slider_Environment[arr], Text_Per_Environment[arr], SoundChannels::VolumeOf(arr));
    Game().SetVolume();
}

// --- The account

void SettingUIContainer::CouponStringCheck() {
    SettingCon_Account::RemoveHyphens(*CouponInput);
}
void SettingUIContainer::ClickCoupon() {
    // SendCoupon returns false if it doesn't take the text, and the player is told so.
    if (!SettingCon_Account::SendCoupon(CouponInput->GetText()))
        OlderNotice(Words("UI.SettingCon.Account.Coupon.None"));
}
void SettingUIContainer::ClickLogout(bool bCharSelect) {
    // An empty reason means that signing out is allowed; otherwise the reason is shown and no
    // question is asked.
    if (const std::string why = WhyNotSignOut("SYSTEM.PK.COOL_TIME.LOG_OUT"); !why.empty())
        return GameScreen::Toast(why);
    const Ref<PlayUIManager> root = Game().PlayUIManager_;
    // The answer comes later, so the function keeps its own reference to the root and doesn't use
    // this window.
    OlderQuestion(Words(bCharSelect ? "UI.SettingCon.Account.Select.Character" : "UI.SettingCon.Account.Logout"),
                  [root, bCharSelect](bool confirm) {
                      if (!root) return;
                      // Settings are sent before the character or account is left, and only on a
                      // yes. A no is passed on as well, since both receivers take the answer
                      // itself.
                      if (confirm) OlderSettings::Send(); // this window may still be open
                      if (bCharSelect)
                          root->GoCharSelect_ConfirmRecive(confirm);
                      else
                          root->Logout_ConfirmRecive(confirm);
                  });
}
void SettingUIContainer::ClickCafe() {
    // The page gets the button's own label as its title, so the button needs a Text below it.
    OpenOutsidePage(DEFINE_URL::cafe_url_main, Button_Cafe->Object().GetComponentInChildren<Text>(true)->GetText());
}
void SettingUIContainer::ComingSoon() {
    OlderNotice(Words("SYSTEM.ERROR.Ready"));
}
