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

using OlderSettingsTest = OlderScreenTest;

// The buttons in the window of quick settings, by their places.
enum QuickButton {
    HpPotions = 0,
    BuffsInVillages = 2,
    SavingPower = 3,
    PkMode = 7,
    BuffsForTarget = 13,
    PickPotions = 14
};

TEST_F(OlderSettingsTest, QuickSwitchesChangeOnlyTheirOwn) {
    QuickSettingUIContainer& window = Show(root->QuickSettingUIContainer_);
    const List<uint32_t> before = Game().uSettings;
    window.Slider_HP->SetValue(1);
    EXPECT_EQ(Settings::Convenience_HpPotionPercent.Read(), 100u);
    EXPECT_EQ(window.Text_Per_Hp->GetText(), "100%");
    ASSERT_TRUE(Tap(&window.Button_OnOff[HpPotions]->Object()));
    EXPECT_TRUE(Settings::Convenience_HpPotionAutoUse.IsOn());
    EXPECT_FALSE(IsShown(window.Image_InActive[HpPotions]));
    for (const char* text : {"5분", "30분", "60분", "꺼짐"}) {
        ASSERT_TRUE(Tap(&window.Button_OnOff[SavingPower]->Object()));
        EXPECT_EQ(window.Text_OnOff[SavingPower]->GetText(), text);
    }
    ASSERT_TRUE(Tap(&window.Button_OnOff[PickPotions]->Object()));
    EXPECT_TRUE(Settings::DropItemGet_Potion.IsOn()) << "which hunting goes by";
    EXPECT_EQ(window.Text_OnOff[PickPotions]->GetText(), "켜짐");
    EXPECT_EQ(window.Text_OnOff[BuffsForTarget]->GetText(), "켜짐") << "buffs go to whoever is chosen";
    ASSERT_TRUE(Tap(&window.Button_OnOff[BuffsForTarget]->Object()));
    EXPECT_TRUE(Settings::Buff_OnlyMyself.IsOn());
    Settings::Targeting_Off.Write(1);
    window.ClickOnOff2(ToInt(QuickSetting_Option2::QUESTNPCFIRSTTARGET));
    EXPECT_FALSE(Settings::Targeting_Off.IsOn()) << "or the choice would do nothing";
    window.ClickOnOff2(ToInt(QuickSetting_Option2::QUESTNPCFIRSTTARGET));
    // When these settings are switched back, no other bit may have changed.
    Settings::Convenience_HpPotionPercent.Write(0);
    Settings::Convenience_HpPotionAutoUse.Write(0);
    Settings::DropItemGet_Potion.Write(0);
    Settings::Buff_OnlyMyself.Write(0);
    EXPECT_EQ(Game().uSettings, before);
    Sent().Clear();
    window.Close();
    EXPECT_EQ(Sent().Count(), 1);
}

TEST_F(OlderSettingsTest, AllStacksOfThePotionCount) {
    constexpr int Potion = 4000;
    QuickSettingUIContainer& window = Show(root->QuickSettingUIContainer_);
    for (const int count : {20, 3}) Own(Potion, 0, count);
    Game().mainHpIndex = Potion;
    window.SetPortionCnt();
    EXPECT_EQ(window.Text_PortionCnt_Hp->GetText(), "23");
}

TEST_F(OlderSettingsTest, BuffsInVillagesAndTheModeAgainstPlayersAreThoseOfTheNewerWindows) {
    QuickSettingUIContainer& window = Show(root->QuickSettingUIContainer_);
    ASSERT_TRUE(Tap(&window.Button_OnOff[BuffsInVillages]->Object()));
    EXPECT_TRUE(Settings::Convenience_VillageBuff.IsOn() && Game().bvillagebuff);
    ASSERT_TRUE(Tap(&window.Button_OnOff[BuffsInVillages]->Object()));
    EXPECT_FALSE(Settings::Convenience_VillageBuff.IsOn() || Game().bvillagebuff);
    EXPECT_EQ(window.Text_OnOff[BuffsInVillages]->GetText(), "조작할 때만");

    Sent().Clear();
    ASSERT_TRUE(Tap(&window.Button_OnOff[PkMode]->Object()));
    EXPECT_EQ(Sent<CP_PK_MODE>().i32Mode, 1);
    EXPECT_EQ(window.Text_OnOff[PkMode]->GetText(), "꺼짐") << "the server decides";
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    own->IsPkOn = true;
    OlderSettings::ShowPkMode();
    EXPECT_EQ(window.Text_OnOff[PkMode]->GetText(), "켜짐");
}

TEST_F(OlderSettingsTest, HuntingAttacksWhomThePlayerChose) {
    constexpr int Search = 4; // attacks whoever is found
    SettingUIContainer& window = Show(root->SettingUIContainer_);
    window.Tab_OperationAndEnvironment();
    App::RunFrames(2);
    ASSERT_TRUE(Tap(window.ListItem_Operation[Search]));
    EXPECT_TRUE(IsShown(window.Image_Checkmark_Order[Search]));
    EXPECT_EQ(window.Text_Operation->GetText(), "켜짐") << "one is on";
    EXPECT_FALSE(Settings::Targeting_Off.IsOn());
    ASSERT_TRUE(Tap(&window.Button_Type1_Operation->Object()));
    EXPECT_TRUE(Settings::Targeting_Off.IsOn()) << "nobody is attacked first";
    EXPECT_TRUE(IsShown(window.Image_Checkmark_Order[Search])) << "but it is remembered";
    ASSERT_TRUE(Tap(&window.Button_Type1_Operation->Object()));
    ASSERT_TRUE(Tap(window.ListItem_Operation[Search]));
    EXPECT_EQ(window.Text_Operation->GetText(), "꺼짐") << "and it was the last";
}

TEST_F(OlderSettingsTest, ACouponIsSentOnceItIsWhole) {
    SettingUIContainer& window = Show(root->SettingUIContainer_);
    window.Tab_OperationAndEnvironment();
    App::RunFrames(2);
    Sent().Clear();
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
    Game().PKrefreshTime = Clock::GameTime() + 1;
    window.ClickLogout(false);
    EXPECT_TRUE(TakeQuestion().empty());
    Game().PKrefreshTime = Clock::GameTime();
    window.ClickLogout(false);
    EXPECT_FALSE(TakeQuestion().empty()) << "whatever the older menu shows";
}
