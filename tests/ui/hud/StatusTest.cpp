// What the main screen shows of the player: money, life, experience and the connection.
#include "ui/ScreenTest.h"

#include "GivenStats.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Slider.h"
#include "engine/world/Animation.h"
#include "game/player/PlayData.h"
#include "game/rules/RideRules.h"
#include "protocol/World.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/hud/SimpleStatInfo.h"
#include "ui/hud/SliderMoveEff.h"

using StatusTest = ScreenTest;

// Each place of the main screen accepts certain currencies and shows a substitute for others.
TEST_F(StatusTest, MoneyPlacesTakeOnlyTheirCurrencies) {
    using enum enum_CostType;
    // The amounts all differ, so a text tells which currency was taken. The total of diamonds is
    // 40 + 2 = 42, while rubies alone give 40.
    Game().money = 1234567;
    Game().rubies = 40;
    Game().freeDia = 2;
    Game().mileage = 77;
    Game().skillExp = 9;
    const struct {
        enum_CostType Right, Left;
        const char *RightText, *LeftText;
    } cases[] = {
        {Coin, TotalDia, "1,234,567", "42"},
        {Silver, Coin, "1,234,567", "1,234,567"}, // the right place can't show silver, so it shows coins
        {Coin, Mileage, "1,234,567", "40"},       // the left place can't show mileage, so it shows rubies
        {SkillExp, Mileage, "9", "77"}, // a window that shows skill experience may show any currency on the left
    };
    for (const auto& one : cases) {
        screen->SetShowCoin(one.Right, one.Left);
        EXPECT_EQ(screen->Text_RightCoin->GetText(), one.RightText);
        EXPECT_EQ(screen->Text_LeftCoin->GetText(), one.LeftText);
        // The asked currency is remembered even where another is shown in its place, as in the row
        // with silver.
        EXPECT_EQ(screen->CurrentRightCoinType(), one.Right);
    }
}

// Gains that follow each other closely are added up: 5 + 6 + 7 = 18.
TEST_F(StatusTest, GainsOfNeighbouringFramesAreToldAsOne) {
    screen->SetShowCoin(enum_CostType::Coin, enum_CostType::TotalDia);
    for (int gain : {5, 6, 7}) {
        App::RunFrame(0.02);
        screen->MoneyChanged(gain);
    }
    EXPECT_EQ(screen->Text_MoneyPlus_Anim->GetText(), "+18");
    // Four frames without a gain, 0.08 seconds in all, end the sum. The next gain counts from
    // zero, otherwise it would read +21.
    App::RunFrames(4, 0.02);
    screen->MoneyChanged(3);
    EXPECT_EQ(screen->Text_MoneyPlus_Anim->GetText(), "+3");
}

// The bar's full length stands for the greater of the maximum life and life plus shield. With 800
// + 400 = 1200 over a maximum of 1000, life takes 800 / 1200 and the shield ends at 1. With 500 +
// 200 the maximum stays the measure, which gives 0.5 and 0.7.
TEST_F(StatusTest, AShieldNeverOverflowsTheBarOfLife) {
    GivenStats::MaxHp() = 1000;
    me->Fill_Hp = SceneObject::Create("Hp")->AddComponent<Image>(); // the bars over the character's head
    me->Fill_Shield = SceneObject::Create("Shield")->AddComponent<Image>();
    me->_Rect_Shield = RectTransform::Create("Shield");
    const struct {
        int64_t Hp, Shield;
        float Bar, End;
    } cases[] = {{800, 400, 0.8f / 1.2f, 1}, {500, 200, 0.5f, 0.7f}, {290, 0, 0.29f, 0.29f}};
    for (const auto& one : cases) {
        me->currentHP = one.Hp;
        me->currentShield = one.Shield;
        screen->simpleStatInfo->SetHp();
        EXPECT_NEAR(screen->simpleStatInfo->Hp_Fill->Value(), one.Bar, 1e-5);
        // The shield begins where life ends, so its right edge is the sum of both. Without a
        // shield it falls together with the end of life, at 0.29.
        EXPECT_NEAR(screen->simpleStatInfo->_Rect_Shield->AnchorMax().X, one.End, 1e-5);
        EXPECT_EQ(screen->simpleStatInfo->Shield_Fill->Object().ActiveSelf(), one.Shield > 0);
    }
}

TEST_F(StatusTest, AGainThatIsRefusedIsTold) {
    const Ref<SliderMoveEff_Stat> gauge = screen->sliderMoveEff_Stats[0];
    // A value to recognize: the refused gain has to leave the gauge exactly here and only play its
    // animation.
    gauge->sliderMoveEff->targetSliderFill->SetFillAmount(0.4f);
    screen->SetExp(StatType2914K::Level, true);
    EXPECT_TRUE(IsShown(gauge->Animaion_StatLimit));
    EXPECT_EQ(gauge->sliderMoveEff->targetSliderFill->FillAmount(), 0.4f);
    Pass(2);
    EXPECT_FALSE(IsShown(gauge->Animaion_StatLimit));
}

// Also where he couldn't ride now, such as without the tablet.
TEST_F(StatusTest, TheRideButtonShowsThatItRests) {
    constexpr int Tablet = 5;
    _TextData_MapaeInfo tablet;
    // In milliseconds, so the button rests for 3 seconds.
    tablet.iRide_CoolTime = 3000;
    TextDataHolder::GetTextData_MapaeInfo().m_dicTextData_MapaeInfo_Each.Set(Tablet, &tablet);
    Game().listMapae_RegistData = {Tablet};
    Arrives(SP_MyRide());
    // After 0.1 of 3 seconds about 0.97 of the cover is left, as it shrinks from full to nothing.
    App::RunFrame(0.1);
    EXPECT_TRUE(IsMountResting());
    EXPECT_GT(screen->_HorseButtonCool->_CoolImage->FillAmount(), 0.5f);
    // Now 3.1 seconds have passed in all, just over the resting time.
    Pass(3);
    EXPECT_FALSE(IsMountResting());
    EXPECT_EQ(screen->_HorseButtonCool->_CoolImage->FillAmount(), 0);
}

TEST_F(StatusTest, TheMainScreenShowsTheLastPings) {
    ASSERT_TRUE(screen->SystemInfoManager_);
    // (60 + 80 + 100) / 3 = 80. If the first ping still counted, the average would be 70.
    for (int time : {40, 60, 80, 100}) Game().networkMain->on_ping(time);
    EXPECT_EQ(Game().networkMain->dAveragePing, 80) << "of the last three";
}
