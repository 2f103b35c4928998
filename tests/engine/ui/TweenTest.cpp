// Tweens: values that change into others within a given time.
#include "InterfaceTest.h"

#include "engine/ui/Sequence.h"

// Runs tweens and sequences through frames of chosen lengths and checks the values they reach, how
// many KillOf and CompleteOf find, and which callbacks ran. SetUp makes one picture: Picture is
// its image and Place the rectangle of the same object, so the object stands for tweens of both.
// Callbacks made by Tell append to Told, whose text thus shows how often and in what order they
// ran. Time passes in App::RunFrame and App::RunFrames; what is expected without a frame in
// between, as after Restart, Kill(true) or From, has to hold at once.
class TweenTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        Picture = Box("picture", {0, 0, 100, 100})->GetComponent<Image>();
        Place = Picture->Object().Rectangle();
    }
    Ref<Image> Picture;
    Ref<RectTransform> Place;
    std::string Told;
    // The callback keeps the pointer, not a copy of the text, so the text must outlive the tween,
    // as a literal does.
    std::function<void()> Tell(const char* what) {
        return [this, what] { Told += what; };
    }
};

TEST_F(TweenTest, EndsExactlyAndTellsOnce) {
    Tween::Fade(Picture, 0, 0.5f).After(0.2f).With(Ease::Linear).OnEnd(Tell("a"));
    // These frames use up just the delay of 0.2 seconds, so the alpha is still 1. The next 0.25
    // are half of the fade.
    App::RunFrames(2, 0.1);
    EXPECT_FLOAT_EQ(Picture->Alpha(), 1);
    App::RunFrame(0.25);
    EXPECT_NEAR(Picture->Alpha(), 0.5, 1e-5);
    App::RunFrame(0.25);
    EXPECT_EQ(Picture->Alpha(), 0);
    App::RunFrames(3);
    EXPECT_EQ(Told, "a");
}

TEST_F(TweenTest, RunsAgainOrGoesBackToItsStart) {
    auto fade = Tween::Fade(Picture, 0, 0.5f).OnEnd(Tell("a"));
    App::RunFrames(10, 0.1);
    fade.Restart();
    EXPECT_EQ(Picture->Alpha(), 1);
    App::RunFrames(10, 0.1);
    EXPECT_EQ(Told, "aa");
    EXPECT_EQ(Picture->Alpha(), 0);
    // Unlike Restart, this leaves the tween standing at its start: another second brings neither a
    // change nor a third "a".
    fade.Rewind();
    App::RunFrames(10, 0.1);
    EXPECT_EQ(Picture->Alpha(), 1);
    EXPECT_EQ(Told, "aa");
}

TEST_F(TweenTest, AKilledOneTellsNothing) {
    Tween::Fade(Picture, 0, 1).OnEnd(Tell("fade"));
    Tween::MoveBy(Place, {100, 0}, 1).OnEnd(Tell("move"));
    App::RunFrame(0.5);
    EXPECT_EQ(Tween::KillOf(Picture), 1);
    float alpha = Picture->Alpha();
    // A move belongs to the object itself, so naming the object ends it.
    EXPECT_EQ(Tween::CompleteOf(&Picture->Object()), 1);
    EXPECT_EQ(Place->AnchoredPosition(), (Vector2{100, 0}));
    EXPECT_EQ(Told, "move");
    App::RunFrames(3, 1);
    EXPECT_EQ(Picture->Alpha(), alpha);
    EXPECT_EQ(Told, "move");
}

TEST_F(TweenTest, ARectangleStandsForItsObject) {
    Sequence(Place).Wait(0.5f).Call(Tell("again")).Loop(Tween::Endless);
    EXPECT_EQ(Tween::KillOf(Place), 1);
    App::RunFrames(5, 0.5);
    EXPECT_EQ(Told, "");
}

TEST_F(TweenTest, AnEndlessOneHasNoEndWhenItIsPlayedAgain) {
    auto glow = Tween::Fade(Picture, 0, 1).With(Ease::Linear).Loop(Tween::Endless);
    App::RunFrame(0.5);
    glow.Kill(true);
    EXPECT_EQ(Picture->Alpha(), 0);
    glow.Restart();
    // These 3.5 seconds end in the middle of a repetition, at an alpha of about 0.5. Had
    // completing it cost the tween its loop, it would stand at 0.
    App::RunFrames(10, 0.35);
    EXPECT_GT(Picture->Alpha(), 0);
}

TEST_F(TweenTest, IsForgottenWithItsTarget) {
    Tween::MoveTo(Place, {0, 0}, 2).OnEnd(Tell("gone"));
    // The setter doesn't touch the picture. It is named only as the target, and that alone ties
    // the tween to its life.
    Tween::Value(
        0, 1, 2, [](float) {}, Picture)
        .OnEnd(Tell("gone"));
    SceneObject::Destroy(&Picture->Object());
    App::RunFrames(3, 1);
    EXPECT_EQ(Told, "");
    EXPECT_EQ(Logged.Count(), 0);
}

TEST_F(TweenTest, StartsFromWhatHolds) {
    Place->SetAnchoredPosition({10, 0});
    Tween::MoveBy(Place, {255, 0}, 0.35f).With(Ease::OutCubic).After(1);
    Place->SetAnchoredPosition({20, 0}); // the move begins after a second, so it starts from here
    App::RunFrames(3, 1);
    EXPECT_EQ(Place->AnchoredPosition(), (Vector2{275, 0}));
    // From turns the move around: the place jumps to -100 at once and then goes to the 275 it held
    // before.
    Tween::MoveTo(Place, {-100, 0}, 0.5f).From();
    EXPECT_EQ(Place->AnchoredPosition(), (Vector2{-100, 0}));
    App::RunFrames(3, 1);
    EXPECT_EQ(Place->AnchoredPosition(), (Vector2{275, 0}));
}

TEST_F(TweenTest, WhatIsShakenComesBackToItsPlace) {
    constexpr Vector2 Rest{275, 0};
    Place->SetAnchoredPosition(Rest);
    Tween::Shake(&Place->Object(), 0.5f, {10, 10});
    App::RunFrame(0.13);
    EXPECT_NE(Place->AnchoredPosition(), Rest);
    App::RunFrames(3, 1);
    EXPECT_EQ(Place->AnchoredPosition(), Rest);
}

TEST_F(TweenTest, StandingGameTimeHoldsAllButThoseInRealTime) {
    Clock::TimeScale = 0;
    Tween::Fade(Picture, 0, 0.1f).OnEnd(Tell("game"));
    Tween::Wait(0.1f).InRealTime().OnEnd(Tell("real"));
    App::RunFrames(3, 1);
    Clock::TimeScale = 1;
    EXPECT_EQ(Told, "real");
}

TEST_F(TweenTest, SequencesRunInOrder) {
    Sequence flow;
    flow.Add(Tween::MoveTo(Place, {100, 0}, 0.6f).OnEnd(Tell("1")))
        .Call(Tell("call"))
        .Wait(0.4f)
        .Add(Tween::MoveTo(Place, {100, 50}, 0.6f).OnEnd(Tell("2")));
    flow.OnEnd(Tell("end"));
    App::RunFrame(0.3);
    EXPECT_EQ(Told, "");
    // Now at 0.7 seconds: the move ended at 0.6, the call followed in the same frame, and the wait
    // lasts until 1.0.
    App::RunFrame(0.4);
    EXPECT_EQ(Told, "1call");
    App::RunFrame(0.2);
    EXPECT_EQ(Place->AnchoredPosition(), (Vector2{100, 0}));
    App::RunFrames(5, 0.2);
    EXPECT_EQ(Told, "1call2end");
    EXPECT_EQ(Place->AnchoredPosition(), (Vector2{100, 50}));
    Told.clear();
    flow.Restart();
    EXPECT_EQ(Place->AnchoredPosition(), Vector2());
    App::RunFrame(10); // one long frame goes through all steps, in their order
    EXPECT_EQ(Told, "1call2end");
}

TEST_F(TweenTest, ACallCanBeginItsSequenceAnew) {
    int rounds = 0;
    Sequence flow(Place);
    flow.Wait(0.1f).Call([&] {
        if (++rounds < 3) flow.Restart();
    });
    // Ten seconds have room for all three rounds of 0.1, but a restart from within a call must not
    // run another round in the same frame.
    App::RunFrame(10);
    EXPECT_LE(rounds, 1);
    App::RunFrames(10, 0.2);
    EXPECT_EQ(rounds, 3);
}

TEST_F(TweenTest, ACallCanCompleteItsSequence) {
    Sequence flow(Place);
    flow.Wait(0.1f).Call([&] {
        Told += "a";
        flow.Kill(true);
    });
    flow.Call(Tell("b")).Wait(1).Call(Tell("c"));
    // Three frames make 0.6 seconds, less than the wait, so "c" can only come from Kill(true),
    // which runs the steps that are left. The call under way isn't among them, or there would be a
    // second "a".
    App::RunFrames(3, 0.2);
    EXPECT_EQ(Told, "abc");
}

TEST_F(TweenTest, AnEndlessSequenceIsCompletedWithTheRepetitionUnderWay) {
    Sequence flow(Place);
    flow.Add(Tween::MoveTo(Place, {100, 0}, 1)).Call(Tell("a")).Loop(Tween::Endless);
    App::RunFrame(2.3);
    EXPECT_EQ(Told, "aa");
    // Two rounds are over after 2.3 seconds. Completing adds the "a" of the third and stops there,
    // since an endless sequence has no last round to go to.
    flow.Kill(true);
    EXPECT_EQ(Told, "aaa");
    EXPECT_EQ(Place->AnchoredPosition(), (Vector2{100, 0}));
}

TEST_F(TweenTest, AnEndlessPartLetsItsSequenceGoOn) {
    Sequence().Add(Tween::Fade(Picture, 0, 1).Loop(Tween::Endless)).Call(Tell("call"));
    App::RunFrames(3, 0.5);
    EXPECT_EQ(Told, "call");
}

TEST_F(TweenTest, AnEmptyTweenIsNoPartOfASequence) {
    Sequence().Add(Tween()).Call(Tell("call"));
    App::RunFrames(2);
    EXPECT_EQ(Told, "call");
    EXPECT_FALSE(HasLogged("tween"));
}

TEST_F(TweenTest, APartThatFailsEndsOnlyItsSequence) {
    Sequence broken;
    // The exception must not leave RunFrames: it is logged, and the other tween still ends at 0.5
    // seconds.
    broken.Add(Tween::Wait(0.1f)).Call([] { throw std::runtime_error("broken"); });
    Tween::Wait(0.5f).OnEnd(Tell("another"));
    App::RunFrames(10, 0.1);
    EXPECT_TRUE(HasLogged("broken"));
    EXPECT_EQ(Told, "another");
}
