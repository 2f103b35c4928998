// A double press does what one press does.
#include "engine/ui/DoublePress.h"

#include "InterfaceTest.h"

#include "engine/ui/BriefCover.h"
#include "engine/ui/Button.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Toggle.h"

// Checks which presses count when one follows quickly on another. SetUp makes a button whose
// OnClick adds to Pressed and then runs Then, by which a test decides what the first press
// changes: another button appears, the old one goes behind, or DoublePress is told something.
// Press and CountQuickPresses drive input and clock, so the outcome hangs on the time between taps
// and on what has come meanwhile. Tests set Then before they press, and usually let a pause go by
// between cases, so that one doesn't disturb the next.
class DoublePressTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        button = Make<Button>("button", {100, 100, 200, 60});
        button->OnClick.Add([this] {
            ++Pressed;
            // Some tests leave Then empty, and calling an empty std::function throws.
            if (Then) Then();
        });
        App::RunFrames(1);
    }
    // Waits first, then taps and runs two frames, so from one tap to the next it takes two frames
    // longer than later says.
    static void Press(Vector2 point, double later, int pointer = Input::Mouse) {
        Pass(later, 0.01);
        Input::Tap(point, pointer);
        App::RunFrames(2);
    }
    // Five presses on the button, one each tenth of a second.
    int CountQuickPresses() {
        Pass(1);
        Pressed = 0;
        // The two frames in Press take 2/60 s, so a wait of about 0.067 s makes up the tenth. The
        // taps come at about 0, 0.1, 0.2, 0.3 and 0.4 s.
        for (int i = 0; i < 5; ++i) Press(Middle, 0.1 - 2 / 60.0);
        return Pressed;
    }

    const Vector2 Middle{200, 130};
    Ref<Button> button;
    int Pressed = 0;
    std::function<void()> Then;
};

// The new button reaches from 150 to 550 across, while the first one ends at 300. A tap at 450 is
// too far off for a double press and counts even after 0.1 s; a slip of 20 by 5 still passes for
// the same spot.
TEST_F(DoublePressTest, TheSecondPressDoesNothingOnWhatHasComeToLieThere) {
    int hits = 0;
    const Ref<Button> next = Make<Button>("next", {150, 90, 400, 100});
    next->OnClick.Add([&] { ++hits; });
    const auto hide = [&](bool on) { next->Object().SetActive(!on); };
    struct Case {
        const char* Name;
        Vector2 Second;
        double Later;
        int Pointer, Hits;
    };
    for (const Case& now :
         {Case{"a double press", Middle, 0.1, Input::Mouse, 0}, Case{"of a finger", Middle, 0.1, 3, 0},
          Case{"that slips", Middle + Vector2{20, 5}, 0.2, Input::Mouse, 0},
          Case{"another press", Middle, 0.5, Input::Mouse, 1},
          Case{"a quick one elsewhere", Middle + Vector2{250, 0}, 0.1, Input::Mouse, 1}}) {
        SCOPED_TRACE(now.Name);
        // It is hidden for the first tap, which would otherwise land on it and leave Pressed at 0.
        hide(true);
        Then = [&] { hide(false); };
        Pass(2);
        Pressed = hits = 0;
        Press(Middle, 0, now.Pointer);
        Press(now.Second, now.Later, now.Pointer);
        EXPECT_EQ(Pressed, 1);
        EXPECT_EQ(hits, now.Hits);
    }
}

TEST_F(DoublePressTest, NobodySeesThePressThatIsNotMeantForThem) {
    Then = [&] { button->Object().SetActive(false); }; // the field lies behind it
    Press(Middle, 0);
    for (const int pointer : {Input::Mouse, 4}) {
        Input::Press(Middle, pointer);
        for (int frame = 0; frame < 4; ++frame) {
            // Two frames held and two after the release: neither end of the press may show, or
            // whoever asks Input would see half a press.
            if (frame == 2) Input::Release(pointer);
            App::RunFrames(1);
            EXPECT_TRUE(Input::Presses().Empty() && Input::Touches().Empty()) << frame;
            EXPECT_FALSE(Input::WentButtonDown(PointerButton::Left) || Input::WentButtonUp(PointerButton::Left));
        }
    }
    Pass(0.5);
    Input::Press(Middle);
    App::RunFrames(1);
    EXPECT_TRUE(Input::WentButtonDown(PointerButton::Left)) << "the next one counts";
    EXPECT_EQ(Input::Presses().Count(), 1);
}

// Who presses a talk away where the stick lies, and steers at once. But a slow double press still does nothing.
TEST_F(DoublePressTest, AFingerThatStaysOrSlidesIsMeant) {
    const Ref<Joystick> stick = Make<Joystick>("stick", {100, 100, 200, 60});
    const Ref<Button> next = Make<Button>("next", {100, 100, 200, 60});
    int answers = 0;
    next->OnClick.Add([&] { ++answers; });
    // This is 40 to the right of the stick's centre, so that a finger held still pushes it too. At
    // Middle, a stick that has the finger could also stand at 0.
    const Vector2 aside = Middle + Vector2{40, 0};
    for (const int pointer : {Input::Mouse, 2}) {
        for (const bool slides : {false, true}) {
            SCOPED_TRACE(slides);
            Pass(1);
            button->Object().SetAsLastSibling();
            next->Object().SetActive(false);
            Then = [&] { button->Object().SetAsFirstSibling(); };
            Press(aside, 0, pointer);
            Input::Press(aside, pointer);
            App::RunFrames(2);
            EXPECT_EQ(stick->Horizontal(), 0) << "it may still be a double press";
            // A slide settles it within two frames, while a finger that rests has to stay for a
            // while first.
            if (slides) Input::Move(aside + Vector2{30, 0}, pointer);
            if (slides) App::RunFrames(2);
            if (!slides) Pass(0.3);
            EXPECT_GT(stick->Horizontal(), 0);
            Input::Release(pointer);
            App::RunFrames(2);
            EXPECT_EQ(stick->Horizontal(), 0);
        }
        // Now a button comes instead of the stick. Holding for the same 0.3 s mustn't end in a
        // click when the finger goes up.
        Pass(1);
        button->Object().SetAsLastSibling();
        Then = [&] { next->Object().SetActive(true); };
        next->Object().SetAsLastSibling();
        Press(Middle, 0, pointer);
        Input::Press(Middle, pointer);
        Pass(0.3);
        Input::Release(pointer);
        App::RunFrames(2);
        EXPECT_EQ(answers, 0);
    }
}

// The next press often comes while the server still answers the last one. But nobody pays for what he can't know yet.
TEST_F(DoublePressTest, APressOnABriefCoverBeginsWhenItIsGone) {
    const Ref<Joystick> stick = Make<Joystick>("stick", {400, 100, 200, 60});
    const Ref<Button> quick = Make<Button>("quick", {700, 100, 200, 60});
    quick->Object().AddComponent<EachPressCounts>();
    int counted = 0;
    quick->OnClick.Add([&] { ++counted; });
    const Ref<SceneObject> cover = Box("cover", {0, 0, 1920, 1080});
    cover->AddComponent<BriefCover>();
    // The finger comes down on the cover and is still down when that goes; held is how long it
    // then rests on what lay beneath.
    const auto press = [&](Vector2 point, double held) {
        Pass(1);
        cover->SetActive(true);
        Input::Press(point, 1);
        Pass(0.05);
        cover->SetActive(false);
        Pass(held);
    };
    const auto letGo = [] {
        Input::Release(1);
        App::RunFrames(2);
    };
    press({580, 130}, 0.25);
    EXPECT_GT(stick->Horizontal(), 0);
    letGo();
    EXPECT_EQ(stick->Horizontal(), 0);
    // Held short or long, the press counts on quick, which has EachPressCounts: once for each
    // length, so 2. The plain button gets none.
    for (const double held : {0.05, 0.3}) {
        press({800, 130}, held);
        letGo();
        press(Middle, held);
        letGo();
    }
    EXPECT_EQ(counted, 2);
    EXPECT_EQ(Pressed, 0);

    // A potion is drunk once, too, however quickly the answer comes.
    Pass(1);
    quick->OnClick.Add([&] { cover->SetActive(true); });
    Press({800, 130}, 0, 1);
    Input::Press({800, 130}, 1);
    Pass(0.05);
    cover->SetActive(false);
    Pass(0.05);
    letGo();
    // Two from above and the first tap here. The press that began on the cover raised by that tap
    // adds nothing, in spite of EachPressCounts.
    EXPECT_EQ(counted, 3);
}

TEST_F(DoublePressTest, WhatComesLateIsNotMeantEither) {
    const Ref<Button> answer = Make<Button>("answer", {100, 100, 200, 60});
    answer->Object().SetActive(false);
    int answers = 0;
    answer->OnClick.Add([&] { ++answers; });
    Press(Middle, 0);
    Pass(0.6);
    answer->Object().SetActive(true); // the server has taken its time, and the player presses again
    // More than 0.7 s lie between the taps, though 0.5 s is enough in the first test. What holds
    // this one back is that answer came only 0.1 s ago; the next tap comes over 0.5 s after it.
    Press(Middle, 0.1);
    EXPECT_EQ(answers, 0);
    Press(Middle, 0.4);
    EXPECT_EQ(answers, 1);
}

// He stops a list that he has set moving, or chooses from it.
TEST_F(DoublePressTest, WhatThePlayerHasMovedThereIsMeant) {
    const Ref<Button> row = Make<Button>("row", {100, 100, 200, 60});
    int choices = 0;
    row->OnClick.Add([&] { ++choices; });
    // The point lies in the list's box, 600 to 900 by 400 to 700. Frames run between the steps so
    // that the list sees a drag; the release is left to the frame after move().
    const auto drag = [&] {
        const Vector2 from{700, 500};
        Input::Press(from);
        App::RunFrames(1);
        Input::Move(from + Vector2{0, 100});
        App::RunFrames(1);
        Input::Release();
    };
    const std::function<void()> ways[] = {drag, [] { Input::Scroll({0, 1}, {700, 500}); }};
    Make<Slider>("list", {600, 400, 300, 300});
    for (const auto& move : ways) {
        row->Object().SetActive(false);
        choices = 0;
        Press(Middle, 1);
        move();
        App::RunFrames(1);
        row->Object().SetActive(true);
        Press(Middle, 0.1);
        EXPECT_EQ(choices, 1);
    }
}

// It may say how many pieces are bought.
TEST_F(DoublePressTest, AFingerThatStaysLeavesASliderThatHasJustCome) {
    const Ref<Slider> slider = Make<Slider>("slider", {100, 100, 200, 60});
    slider->Object().SetActive(false);
    Then = [&] { slider->Object().SetActive(true); };
    Press(Middle, 1);
    // Such a rest is enough for a stick to take the finger, but a slider would jump to where the
    // finger is, a value nobody chose.
    Input::Press(Middle);
    Pass(0.4);
    Input::Release();
    App::RunFrames(2);
    EXPECT_EQ(slider->Value(), 0);
    EXPECT_TRUE(Tap(&slider->Object()));
    EXPECT_GT(slider->Value(), 0);
}

// Both fingers are down before either goes up, so the second release ends a press that began
// before the first click. It still mustn't click again.
TEST_F(DoublePressTest, TwoFingersAtOncePressOnce) {
    Then = [] { DoublePress::HappensOnce(); };
    for (const int finger : {0, 1}) Input::Press(Middle, finger);
    App::RunFrames(2);
    for (const int finger : {0, 1}) {
        Input::Release(finger);
        App::RunFrames(2);
    }
    EXPECT_EQ(Pressed, 1);
}

// A press is judged by what it did. After HappensOnce, or when a part is left opened or closed,
// two of the five taps count, which fits those at 0 and 0.3 s. The swallowed ones don't start the
// wait anew, or just one would count. A part switched twice ends as it was and holds nothing back.
TEST_F(DoublePressTest, WhatAPressDoesOnceNeedsAPressOfItsOwn) {
    const Ref<SceneObject> part = Box("part", {600, 100, 200, 200});
    const auto shows = [&] { part->SetActive(!part->ActiveSelf()); };
    const auto showsAgain = [&] {
        shows();
        shows();
    };
    const struct {
        const char* What;
        std::function<void()> Press;
        int Counted, CountedIfPressedAgain;
    } cases[] = {
        {"a digit", {}, 5, 5},
        {"it asks the server", [] { DoublePress::HappensOnce(); }, 2, 2}, // whoever goes on pressing gets on
        {"it opens and closes a part", shows, 2, 5},
        {"it makes a list anew", showsAgain, 5, 5},
    };
    for (const auto& each : cases) {
        SCOPED_TRACE(each.What);
        Then = each.Press;
        EXPECT_EQ(CountQuickPresses(), each.Counted);
    }
    const Ref<PressedAgain> again = button->Object().AddComponent<PressedAgain>();
    for (const auto& each : cases) {
        Then = each.Press;
        EXPECT_EQ(CountQuickPresses(), each.CountedIfPressedAgain) << each.What;
    }
    // PressedAgain is still there, and EachPressCounts goes beyond it by lifting the wait after
    // HappensOnce too. The loops need this order, as the components aren't taken off again.
    button->Object().AddComponent<EachPressCounts>();
    for (const auto& each : cases) {
        Then = each.Press;
        EXPECT_EQ(CountQuickPresses(), 5) << each.What;
    }
}

// "강화 성공" is read in a moment, and then the next step may begin; a question takes longer.
TEST_F(DoublePressTest, OnWhatHeKnowsThePlayerPressesAgainSooner) {
    // With the two frames in Press, the taps are about 0.3 s apart: enough on a button that stays,
    // too little on a question that has just come.
    constexpr double Pause = 0.27;
    Then = [] { DoublePress::HappensOnce(); };
    for (const double pause : {0.0, Pause, Pause}) Press(Middle, pause);
    EXPECT_EQ(Pressed, 3);
    Pass(1);
    const Ref<Button> question = Make<Button>("question", {100, 100, 200, 60});
    int answers = 0;
    question->OnClick.Add([&] { ++answers; });
    question->Object().SetActive(false);
    Then = [&] { question->Object().SetActive(true); };
    for (const double pause : {0.0, Pause}) Press(Middle, pause);
    EXPECT_EQ(answers, 0);
}

// Quick thumbs slip, and small buttons stand close together. But who slides off a button doesn't want it.
TEST_F(DoublePressTest, ATapThatSlipsOverTheEdgeCountsOnce) {
    const Ref<Button> above = Make<Button>("above", {100, 160, 200, 60});
    int others = 0;
    above->OnClick.Add([&] { ++others; });
    Then = [] { DoublePress::HappensOnce(); };
    // This is 2 below the upper edge at 160, where above begins. A slip of 15 ends at 173, 13 past
    // the edge, and still belongs to the button; one of 40 ends at 198 and is given up. Neither
    // presses above.
    const Vector2 edge{200, 158};
    for (const auto& [slip, presses] : {std::pair(15.f, 1), std::pair(40.f, 0)}) {
        Pass(1);
        Pressed = 0;
        for (int press = 0; press < 2; ++press) {
            Input::Press(edge);
            Input::Move(edge + Vector2{0, slip});
            Input::Release();
            App::RunFrames(4);
        }
        EXPECT_EQ(Pressed, presses) << slip;
        EXPECT_EQ(others, 0);
    }
}

// A window is made over several frames, and some come with the server's answer.
TEST_F(DoublePressTest, TheSecondPressDoesNotCloseWhatHasJustCome) {
    // It lies beside the button and doesn't cover it, so it is HasCome that makes the next tap
    // wait, long after the last one.
    const Ref<SceneObject> window = Box("window", {600, 100, 200, 200});
    Press(Middle, 0);
    Pass(0.5);
    DoublePress::HasCome(*window);
    Press(Middle, 0.1);
    EXPECT_EQ(Pressed, 1);
    Press(Middle, 0.4);
    EXPECT_EQ(Pressed, 2);
}

// As the next thing on the ground does. But who presses a talk away hasn't read the reward behind it.
TEST_F(DoublePressTest, TheNextOneOfSeveralMayBePressedQuickly) {
    const Ref<SceneObject> several = Box("several", {0, 0, 600, 400});
    for (const bool areTogether : {true, false}) {
        const Ref<Button> first = Make<Button>("first", {100, 100, 200, 60}, several);
        const Ref<Button> next = Make<Button>("next", {100, 100, 200, 60}, several);
        int presses = 0;
        next->Object().SetActive(false);
        next->OnClick.Add([&] { ++presses; });
        first->OnClick.Add([&] {
            first->Object().SetActive(false);
            next->Object().SetActive(true);
        });
        // The component on several stays for the second round, where the buttons have their own as
        // well. That round expects 0, so a button's own one goes before its parent's.
        if (areTogether)
            several->AddComponent<EachPressCounts>();
        else
            for (const auto& one : {first, next}) one->Object().AddComponent<EachPressCounts>();
        Press(Middle, 1);
        Press(Middle, 0.1);
        EXPECT_EQ(presses, areTogether);
        next->Object().SetActive(false);
    }
}

// "+" may go on refusing, but who has given out all at once isn't refused.
TEST_F(DoublePressTest, TheSecondPressIsNotToldThatAllIsDone) {
    // It is static so that a lambda without captures can use it, and is set to 0 in case the test
    // runs again in the same process.
    static int refusals;
    refusals = 0;
    const auto tellsBefore = std::exchange(Control::PressedDead, [](const std::string&) { ++refusals; });
    button->SetWhyDead("no points are left");
    Then = [&] { button->SetInteractable(false); };
    EXPECT_EQ(CountQuickPresses(), 1);
    EXPECT_EQ(refusals, 1) << "for who goes on pressing";
    Control::PressedDead = tellsBefore;
}

// A question follows another one, by the same buttons.
TEST_F(DoublePressTest, TheSecondPressDoesNotAnswerTheNextQuestion) {
    Then = [&] { DoublePress::HasCome(*Screen->Object().Child(0)); };
    EXPECT_EQ(CountQuickPresses(), 2);
    button->Object().AddComponent<EachPressCounts>(); // the lines of a talk
    EXPECT_EQ(CountQuickPresses(), 5);
}

TEST_F(DoublePressTest, ALongFrameBetweenThemChangesNothing) {
    Then = [] { DoublePress::HappensOnce(); };
    constexpr float Longest = 0.25f; // frame that the game is told of
    // Both rounds make 0.9 s: one frame of that length, or 0.65 s told through LeftOut and a frame
    // of 0.25. That is longer than a double press lasts, but the second tap was already waiting
    // when the frame began.
    for (const float leftOut : {0.f, 0.9f - Longest}) {
        Pressed = 0;
        Press(Middle, 1);
        Input::Tap(Middle);
        Clock::Advance(leftOut);
        DoublePress::LeftOut = leftOut;
        App::RunFrame(0.9f - leftOut); // a window is made, while the second press waits
        DoublePress::LeftOut = 0;
        App::RunFrames(2);
        EXPECT_EQ(Pressed, 1);
    }
}

TEST_F(DoublePressTest, ASwitchThatIsPressedTwiceIsOn) {
    const Ref<Toggle> toggle = Make<Toggle>("toggle", {100, 300, 60, 60});
    App::RunFrames(1);
    // If both taps counted, the switch would be off again.
    EXPECT_TRUE(TapTwice(&toggle->Object()));
    EXPECT_TRUE(toggle->IsOn());
    EXPECT_TRUE(Tap(&toggle->Object()));
    EXPECT_FALSE(toggle->IsOn());
}
