// The older windows of settings.
#include "ui/older/OlderScreenTest.h"

#include "engine/Clock.h"
#include "engine/ui/Slider.h"
#include "game/Settings.h"
#include "protocol/Combat.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "protocol/enums/Hud.h"
#include "protocol/enums/Settings.h"
#include "ui/older/settings/OlderSettings.h"
#include "ui/older/settings/QuickSettingUIContainer.h"
#include "ui/older/settings/SettingUIContainer.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Opens the older settings windows over the main screen, presses their switches, and checks three
// things: the stored settings, the texts on the switches, and the packets that go to the server.
// Press and TextOf work on the window of quick settings, which a test must have opened with Show.
// Tests that count or expect packets clear the sent ones first, so that earlier traffic can't
// satisfy them.
class OlderSettingsTest : public OlderScreenTest {
protected:
    using Option = QuickSetting_Option;
    using Option2 = QuickSetting_Option2;
    using AnyOption = OlderSettings::AnyOption;
    // Presses a switch in the window of quick settings.
    bool Press(AnyOption option) {
        // Options come from two enums, and PlaceOf turns either kind into one index that the
        // buttons, the texts and the pictures share.
        return Tap(&root->QuickSettingUIContainer_->Button_OnOff[QuickSettingUIContainer::PlaceOf(option)]->Object());
    }
    std::string TextOf(AnyOption option) const {
        return root->QuickSettingUIContainer_->Text_OnOff[QuickSettingUIContainer::PlaceOf(option)]->GetText();
    }
};

TEST_F(OlderSettingsTest, QuickSwitchesDoWhatTheySay) {
    QuickSettingUIContainer& window = Show(root->QuickSettingUIContainer_);
    window.Slider_HP->SetValue(1);
    EXPECT_EQ(Settings::Convenience_HpPotionPercent.Read(), 100u);
    EXPECT_EQ(window.Text_Per_Hp->GetText(), "100%");
    ASSERT_TRUE(Press(Option::HP));
    EXPECT_TRUE(Settings::Convenience_HpPotionAutoUse.IsOn());
    EXPECT_FALSE(IsShown(window.Image_InActive[QuickSettingUIContainer::PlaceOf(Option::HP)]));
    // Four presses go once round the choices and end at off.
    for (const char* text : {"5분", "30분", "60분", "꺼짐"}) {
        ASSERT_TRUE(Press(Option::SAVINGMODE));
        EXPECT_EQ(TextOf(Option::SAVINGMODE), text);
    }
    ASSERT_TRUE(Press(Option2::RECOVERYAUTOGET));
    EXPECT_TRUE(Settings::DropItemGet_Potion.IsOn()) << "which hunting goes by";
    EXPECT_EQ(TextOf(Option2::RECOVERYAUTOGET), "켜짐");
    // This switch is the reverse of its setting: it reads on while buffs aren't limited to the
    // player, and pressing it turns the limit on.
    EXPECT_EQ(TextOf(Option2::BUFF_USE_TARGET), "켜짐") << "buffs go to whoever is chosen";
    ASSERT_TRUE(Press(Option2::BUFF_USE_TARGET));
    EXPECT_TRUE(Settings::Buff_OnlyMyself.IsOn());
    // Targeting is switched off beforehand, so the press has to switch it on again as well as set
    // the preference.
    Settings::Targeting_Off.Write(1);
    ASSERT_TRUE(Press(Option2::QUESTNPCFIRSTTARGET));
    EXPECT_FALSE(Settings::Targeting_Off.IsOn()) << "or the choice would do nothing";
    Sent().Clear();
    window.Close();
    EXPECT_EQ(Sent().Count(), 1);
}

TEST_F(OlderSettingsTest, AQuickSwitchLeavesAllOtherSettingsAlone) {
    QuickSettingUIContainer& window = Show(root->QuickSettingUIContainer_);
    // This is a copy of the whole list of settings, so a change to a neighbouring value shows up
    // in the comparisons below.
    const List<uint32_t> before = Game().uSettings;
    window.Slider_HP->SetValue(1);
    Settings::Convenience_HpPotionPercent.Write(0);
    EXPECT_EQ(Game().uSettings, before);
    const std::pair<AnyOption, SettingField> switches[] = {
        {Option::HP, Settings::Convenience_HpPotionAutoUse},
        {Option::SAVINGMODE, Settings::Convenience_AutoSavingMode},
        {Option2::RECOVERYAUTOGET, Settings::DropItemGet_Potion},
        {Option2::BUFF_USE_TARGET, Settings::Buff_OnlyMyself},
        {Option2::QUESTNPCFIRSTTARGET, Settings::ComesFirst(Settings::Targeting::AutoBattlePriority_QuestNpc)}};
    // Each press may change just its own field: once that field is back at 0, the whole list must
    // equal the copy. A press that also touched another setting would fail here.
    for (const auto& [option, changed] : switches) {
        ASSERT_TRUE(Press(option));
        EXPECT_TRUE(changed.IsOn());
        changed.Write(0);
        EXPECT_EQ(Game().uSettings, before);
    }
}

TEST_F(OlderSettingsTest, AllStacksOfThePotionCount) {
    constexpr int Potion = 4000;
    QuickSettingUIContainer& window = Show(root->QuickSettingUIContainer_);
    // Two separate stacks of the same potion, 20 and 3, must be shown as 23.
    for (const int count : {20, 3}) OwnSome(Potion, count);
    Game().mainHpIndex = Potion;
    window.SetPortionCnt();
    EXPECT_EQ(window.Text_PortionCnt_Hp->GetText(), "23");
}

TEST_F(OlderSettingsTest, BuffsInVillagesAndTheModeAgainstPlayersAreThoseOfTheNewerWindows) {
    Show(root->QuickSettingUIContainer_);
    ASSERT_TRUE(Press(Option::BUFF));
    // The choice is kept twice, as a setting and as a flag of the game, and both must change
    // together.
    EXPECT_TRUE(Settings::Convenience_VillageBuff.IsOn() && Game().bvillagebuff);
    ASSERT_TRUE(Press(Option::BUFF));
    EXPECT_FALSE(Settings::Convenience_VillageBuff.IsOn() || Game().bvillagebuff);
    EXPECT_EQ(TextOf(Option::BUFF), "조작할 때만");

    Sent().Clear();
    ASSERT_TRUE(Press(Option::PKMODE));
    EXPECT_EQ(Sent<CP_PK_MODE>().i32Mode, 1);
    EXPECT_EQ(TextOf(Option::PKMODE), "꺼짐") << "the server decides";
    const Ref<PC> own = OwnCharacter();
    // The text follows the state of the character, not the press, so the test sets that state by
    // hand and has the text drawn again.
    own->IsPkOn = true;
    OlderSettings::ShowPkMode();
    EXPECT_EQ(TextOf(Option::PKMODE), "켜짐");
}

TEST_F(OlderSettingsTest, HuntingAttacksWhomThePlayerChose) {
    constexpr int Chosen = 4; // opponents of quests
    SettingUIContainer& window = Show(root->SettingUIContainer_);
    window.Tab_OperationAndEnvironment();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(window.ListItem_Operation[Chosen]));
    EXPECT_TRUE(IsShown(window.Image_Checkmark_Order[Chosen]));
    EXPECT_TRUE(Settings::ComesFirst(Settings::Targeting::AutoBattlePriority_QuestNpc).IsOn());
    EXPECT_EQ(window.Text_Operation->GetText(), "켜짐") << "one is on";
    EXPECT_FALSE(Settings::Targeting_Off.IsOn());
    // The main switch and the chosen opponents are kept apart. Switching off leaves the check
    // mark, and switching on again brings the choice back. Removing the last choice then turns the
    // main switch off by itself.
    ASSERT_TRUE(Tap(&window.Button_Type1_Operation->Object()));
    EXPECT_TRUE(Settings::Targeting_Off.IsOn()) << "nobody is attacked first";
    EXPECT_TRUE(IsShown(window.Image_Checkmark_Order[Chosen])) << "but it is remembered";
    ASSERT_TRUE(Tap(&window.Button_Type1_Operation->Object()));
    ASSERT_TRUE(Tap(window.ListItem_Operation[Chosen]));
    EXPECT_EQ(window.Text_Operation->GetText(), "꺼짐") << "and it was the last";
}

TEST_F(OlderSettingsTest, ACouponIsSentOnceItIsWhole) {
    SettingUIContainer& window = Show(root->SettingUIContainer_);
    window.Tab_OperationAndEnvironment();
    App::RunFrames(2);
    Sent().Clear();
    // Three groups make 12 letters, which is too short: a message appears and nothing is sent.
    // Four groups make 16, and they are sent without their dashes.
    window.CouponInput->SetText("ABCD-EFGH-IJKL");
    window.CouponStringCheck();
    window.ClickCoupon();
    EXPECT_FALSE(TakeQuestion().empty());
    EXPECT_TRUE(Sent().Empty());
    window.CouponInput->SetText("ABCD-EFGH-IJKL-MNOP");
    window.CouponStringCheck();
    window.ClickCoupon();
    EXPECT_EQ(Sent<CP_Coupon>().strCoupon.Text(), "ABCDEFGHIJKLMNOP");
}

TEST_F(OlderSettingsTest, WhoFightsPlayersSignsOutOnceThatIsOver) {
    SettingUIContainer& window = Show(root->SettingUIContainer_);
    // One second before the time is over, signing out isn't even offered. At the very second it
    // is, so the limit itself no longer blocks.
    Game().PKrefreshTime = Clock::GameTime() + 1;
    window.ClickLogout(false);
    EXPECT_TRUE(TakeQuestion().empty());
    Game().PKrefreshTime = Clock::GameTime();
    window.ClickLogout(false);
    EXPECT_FALSE(TakeQuestion().empty()) << "whatever the older menu shows";
}

TEST_F(OlderSettingsTest, WhatIsChosenLastIsKeptWhenThePlayerSignsOutAtOnce) {
    SettingUIContainer& window = Show(root->SettingUIContainer_);
    // Clearing here makes sure that the settings packet comes from signing out and not from
    // opening the window.
    Sent().Clear();
    window.ClickLogout(true);
    root->ConfirmManager_->ClickConfirm();
    ExpectSent<CP_Setting>();
}
