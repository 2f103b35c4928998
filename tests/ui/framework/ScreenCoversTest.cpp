// What covers the whole screen for a while: a flash, and the cover that shows while the input is locked.
#include "net/ConnectedTest.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "protocol/Login.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/widgets/UILoadingControler.h"
#include "ui/hud/FadeInOutManager.h"

using ScreenCoversTest = ConnectedTest;

// Builds the least that a flash needs: the component, a cover below it and an image on the cover.
// A frame runs before it is handed out.
static Ref<FadeInOutManager> MakeFlash() {
    auto fade = SceneObject::Create("fade")->AddComponent<FadeInOutManager>();
    fade->Canvas_UICover_Screen = SceneObject::Create("cover", &fade->Object());
    fade->FadeInOutImage = RectTransform::Create("image", fade->Canvas_UICover_Screen)->Object().AddComponent<Image>();
    App::RunFrame(0.1);
    return fade;
}

TEST_F(ScreenCoversTest, AFlashUncoversTheScreenOnce) {
    const auto fade = MakeFlash();
    std::string calls;
    fade->StartFadeIn(1, Color::White, [&] { calls += "done"; });
    // Comes while the first flash is still running, so it is dropped together with its callback.
    fade->StartFadeIn(1, Color::White, [&] { calls += "never"; });
    App::RunFrames(3);
    EXPECT_TRUE(fade->Canvas_UICover_Screen->ActiveSelf());
    App::RunFrames(200);
    EXPECT_EQ(calls, "done");
    EXPECT_FALSE(fade->Canvas_UICover_Screen->ActiveSelf());
}

TEST_F(ScreenCoversTest, AFlashThatFollowsAnotherIsSeen) {
    const auto fade = MakeFlash();
    constexpr float Short = 1, Long = 100;
    // The second flash starts from within the callback of the first. The end of the first must not
    // hide the cover or clear isPlaying after that.
    fade->StartFadeIn(Short, Color::White, [fade] { fade->StartFadeIn(Long, Color::White); });
    App::RunFrames(200);
    EXPECT_TRUE(fade->isPlaying && fade->Canvas_UICover_Screen->ActiveSelf());
}

TEST_F(ScreenCoversTest, TheScreenIsBlackWhileTheMapChanges) {
    const auto fade = Game().FadeInOutManager_ = MakeFlash();
    // Counts as 0 while the cover is switched off, whatever alpha the image still has.
    const auto covered = [&] { return fade->Canvas_UICover_Screen->ActiveSelf() ? fade->FadeInOutImage->Alpha() : 0; };
    net->currentOrder = ProcessOrder::mapLoad;
    Game().MapLoadProcess();
    Pass(1);
    // Half dark after one second, so darkening takes about two. The server is told only when the
    // screen is black, which the check after 2.5 seconds finds.
    EXPECT_NEAR(covered(), 0.5f, 0.1f);
    EXPECT_TRUE(Sent().Empty());
    Pass(1.5);
    EXPECT_EQ(SentAmongOthers<CP_MapLoad_End>().Count(), 1);
    Game().MapLoadProcess(); // the screen is still waiting for the first one
    Pass(5);
    EXPECT_EQ(covered(), 1);
    EXPECT_TRUE(Sent().Empty());
    EXPECT_FALSE(Game().bInit);
    // This order is what the black screen waits for. A second later the game has begun and half of
    // the cover is gone.
    net->currentOrder = ProcessOrder::regen;
    Pass(1);
    EXPECT_TRUE(Game().bInit) << "the game has begun on the new map";
    EXPECT_NEAR(covered(), 0.5f, 0.1f);
    Pass(1.5);
    EXPECT_EQ(covered(), 0);
    EXPECT_FALSE(fade->isPlaying);

    EXPECT_EQ(Game().ZonePlayTime, 1);
    // Once bGameLoop is off, ZonePlayTime is back at 0 within a second.
    Game().bGameLoop = false;
    Pass(1);
    EXPECT_EQ(Game().ZonePlayTime, 0);
}

TEST_F(ScreenCoversTest, ACoverLiesOverTheScreenWhileTheInputIsLocked) {
    const SceneObject& cover = UIManager::instance->UILoadingControler_->Object();
    InputLock lock(UILock::Gem, *UIManager::instance);
    EXPECT_TRUE(cover.ActiveSelf());
    // Released by hand, so that the cover can be looked at while the lock object still exists.
    lock.Release();
    EXPECT_FALSE(cover.ActiveSelf());
}
