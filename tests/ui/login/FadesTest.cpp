// Covers of the whole screen: shows begin behind them, and no cover stays for ever.
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Camera.h"
#include "protocol/Login.h"
#include "ui/WindowFixture.h"
#include "ui/login/LoadingUIManager.h"
#include "ui/login/LoginBgEffects.h"
#include "world/camera/BasicCameraFollow.h"

class FadesTest : public WindowFixture {
protected:
    void SetUp() override {
        WindowFixture::SetUp();
        screen = Templates::Make<LoadingUIManager>("LoadingUIManager", canvas);
    }
    void TearDown() override {
        LoadingUIManager::instance = nullptr;
        WindowFixture::TearDown();
    }
    bool IsClear() const {
        return !IsShown(screen->FadeInOutImage) && !IsShown(screen->FadeInOutImage2) &&
               !IsShown(screen->FadeInOutImage3) && !IsShown(screen->FadeInOutImage4);
    }

    // Seconds after which a cover has darkened the screen, and after which it has cleared again.
    static constexpr float UntilCovered = 1.4f, UntilClear = 1.5f;
    static constexpr float AMoment = 0.3f;      // then it is still on the way
    static constexpr float LongestCovered = 18; // then it has cleared by itself, whatever it waited for
    Ref<LoadingUIManager> screen;
    std::string told;
};

TEST_F(FadesTest, OnlyTheFilmOfTheStartEndsWhenItIsSkipped) {
    constexpr float UntilItPlays = 1;
    LoadingUIManager::ShowsFilms = true;
    for (const int seen : {0, 1}) {
        SceneObject::Destroy(Ref<SceneObject>(&screen->Object()));
        screen = Templates::Make<LoadingUIManager>("LoadingUIManager", canvas);
        LoginBgEffects::HasIntro = true;
        screen->Start(screen->PlayOpening());
        Pass(UntilItPlays);
        EXPECT_EQ(Preferences().GetInt("OpeningVideoViewingCount"), seen + 1);
        Input::Tap(Input::ScreenSize() / 2);
        Pass(AMoment);
        EXPECT_FALSE(screen->IsVideoOver()) << "only its button skips it";
        ASSERT_TRUE(Tap(screen->OpeningVideoSkipBtn));
        Pass(AMoment);
        EXPECT_TRUE(screen->IsVideoOver());
        EXPECT_FALSE(IsShown(screen->OpeningVideoCon));
        EXPECT_TRUE(LoginBgEffects::HasIntro) << "that of the title has a button of its own";
    }
    LoadingUIManager::ShowsFilms = false;
}

TEST_F(FadesTest, WhatIsStagedBeginsAndEndsBehindOne) {
    for (const auto look : {LoadingUIManager::FadeLook::Picture, LoadingUIManager::FadeLook::White}) {
        told.clear();
        LoadingUIManager::Cover(
            *screen, [&] { told += "covered "; }, look);
        EXPECT_TRUE(LoadingUIManager::IsLoadingScreenPlaying());
        LoadingUIManager::Cover(*screen, [&] { told += "at once "; }); // a press in the meantime isn't lost
        EXPECT_EQ(told, "at once ");
        Pass(UntilCovered);
        EXPECT_EQ(told, "at once covered ");
        EXPECT_FALSE(IsClear());
        LoadingUIManager::Uncover([&] { told += "clear"; });
        Pass(UntilClear);
        EXPECT_EQ(told, "at once covered clear");
        EXPECT_TRUE(IsClear());
        LoadingUIManager::Uncover([&] { told += " already"; });
        EXPECT_EQ(told, "at once covered clear already");
    }
}

TEST_F(FadesTest, OneThatLightensGivesWayAndIsToldAsOver) {
    LoadingUIManager::Cover(*screen, [] {});
    Pass(UntilCovered);
    LoadingUIManager::Uncover([&] { told += "over "; });
    Pass(AMoment);
    LoadingUIManager::Cover(
        *screen, [&] { told += "covered"; }, LoadingUIManager::FadeLook::White);
    EXPECT_EQ(told, "over ");
    Pass(UntilCovered);
    EXPECT_EQ(told, "over covered");
    EXPECT_FALSE(IsShown(screen->FadeInOutImage4));
    EXPECT_GT(screen->FadeInOutImage3->Rectangle().Width(), 4000) << "the white one covers all";
    screen->Object().SetActive(false); // as when something hides the screen: then nothing stays covered
    EXPECT_TRUE(IsClear());
}

TEST_F(FadesTest, NothingLeavesTheScreenDark) {
    const auto look = LoadingUIManager::FadeLook::White;
    const Ref<SceneObject> window = SceneObject::Create("Window");
    LoadingUIManager::Cover(
        *window->AddComponent<RectTransform>(), [&] { told += "gone "; }, look);
    SceneObject::Destroy(window);
    Pass(UntilCovered + UntilClear);
    EXPECT_TRUE(IsClear()) << "whoever covered it has gone";

    LoadingUIManager::Cover(
        *screen, [] { throw std::runtime_error("it can't be shown"); }, look);
    Pass(UntilCovered);
    EXPECT_FALSE(IsClear());
    Pass(LongestCovered);
    EXPECT_TRUE(IsClear()) << "nobody uncovers it";
    Logged.Clear();

    LoadingUIManager::Cover(
        *screen, [&] { told += "covered "; }, look);
    Pass(AMoment);
    screen->GiveWay(); // as when another map has to be loaded
    EXPECT_EQ(told, "covered ");
    EXPECT_TRUE(IsClear());
    EXPECT_FALSE(screen->bisPlaying());

    net->currentOrder = ProcessOrder::mapLoad; // the character never arrives on the map
    screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::Slide);
    Pass(LongestCovered);
    EXPECT_TRUE(IsClear());
}

TEST_F(FadesTest, AWayWithinTheMapLosesNeitherAShowNorTheServer) {
    LoadingUIManager::Cover(
        *screen, [] {}, LoadingUIManager::FadeLook::White);
    Pass(UntilCovered);
    net->currentOrder = ProcessOrder::mapLoad;
    screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
    LoadingUIManager::Uncover([&] { told += "over"; }); // the answer about the show has come in the meantime
    EXPECT_EQ(told, "over");
    EXPECT_TRUE(screen->bisPlaying());
    Sent().Clear();
    screen->Object().SetActive(false); // before the screen was dark
    EXPECT_EQ(Sent().Count(), 2) << "the server waits for the map";
    EXPECT_TRUE(IsClear());
}

TEST_F(FadesTest, AnotherPlaceOfTheMapShowsWhenTheCharacterStandsThere) {
    net->currentOrder = ProcessOrder::mapLoad;
    screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::Slide);
    Sent().Clear();
    Pass(UntilCovered);
    ASSERT_EQ(Sent().Count(), 2); // a message about the time, and one that the map is ready
    Pass(UntilClear);             // but the character isn't there yet
    EXPECT_EQ(screen->FadeInOutImage2->Alpha(), 1);
    EXPECT_TRUE(screen->bisPlaying());
    // The server has lost these messages, and orders the map again.
    screen->StartFadeOut_On_Warp(LoadingUIManager::enum_FadeOut::DropDown);
    EXPECT_EQ(Sent().Count(), 4);
    net->currentOrder = ProcessOrder::regen;
    Pass(UntilClear);
    EXPECT_TRUE(IsClear());
    EXPECT_FALSE(screen->bisPlaying());
}

TEST_F(FadesTest, TheCameraDrawsBackIntoTheWorld) {
    const Ref<BasicCameraFollow> rig = BasicCameraFollow::Make("Rig");
    const float usual = rig->_Camera->FieldOfView;
    screen->StartFadeIn(1);
    EXPECT_LT(rig->_Camera->FieldOfView, usual);
    rig->_Camera->FieldOfView = usual * 2; // as when a map is to be seen from further away
    Pass(UntilClear);
    EXPECT_FLOAT_EQ(rig->_Camera->FieldOfView, usual * 2);
    EXPECT_TRUE(IsClear());
}
