// Small parts that layouts name with `with=`: what types, glides, rolls, blinks, fades or fits itself to the screen.
#include "InterfaceTest.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/template/Templates.h"
#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/PCQuitManager.h"
#include "ui/framework/widgets/AlarmTextRolling.h"
#include "ui/framework/widgets/InputFieldCheck.h"
#include "ui/framework/widgets/ListHelpers.h"
#include "ui/framework/widgets/SmoothSlider.h"
#include "ui/framework/widgets/TypeWriterEffect.h"

namespace {
// Builds small screens from lines of layout text, runs frames, and checks what the attached
// components did to them. SetUp reads the game's layouts first; a test then calls Make for its own
// objects and Pass to let time go by. As the test runs the frames itself, it can look at a glide
// or fade halfway. Tolerances leave room for the two frames that Make has already run.
class SmallEffectsTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        Templates::ReadFolder("content/layout");
    }
    // The lines go below a root box that fills its parent, so they must be indented by two spaces
    // to become its children. Two frames let new components start and sizes settle. The root box
    // is returned, and tests search below it for the part they mean.
    Ref<SceneObject> Make(const std::string& layout) {
        Templates::SetLayout("Test", "box fill=0\n" + layout);
        const Ref<SceneObject> made = Templates::Make("Test", &Screen->Object());
        App::RunFrames(2);
        return made;
    }
    // Counts 60 frames to a second and rounds to the nearest: 0.25 gives 15 frames, 0.1 gives 6.
    static void Pass(float seconds) { App::RunFrames(static_cast<int>(std::lround(seconds * 60))); }
};
} // namespace

TEST_F(SmallEffectsTest, LettersComeOneByOneAndTagsAsAWhole) {
    const Ref<Text> label = Make("  text\n")->GetComponentInChildren<Text>();
    const Ref<TypeWriterEffect> letters = TypeWriterEffect::On(label);
    letters->fDelay = 0.1f;
    letters->Write("가<color=#FF0000>나다</color>라");
    std::set<std::string> seen;
    // Four letters at 0.1 s need about 24 frames; the bound of 240 keeps a writer that doesn't
    // stop from hanging the test. Texts are collected in every frame, since a state in between
    // lasts just a few.
    for (int i = 0; i < 40 * 6 && letters->IsWriting(); ++i) {
        App::RunFrames(1);
        seen.insert(label->GetText());
        EXPECT_EQ(label->PlainText().find('<'), std::string::npos) << label->GetText();
    }
    // After two letters the colour tag is closed already, though in the full text it closes one
    // letter later. So the label has whole tags at this step too.
    EXPECT_TRUE(seen.contains("가<color=#FF0000>나</color>"));
    EXPECT_EQ(label->PlainText(), "가나다라");
    EXPECT_FALSE(letters->Complete());

    letters->Write("천천히 나타나는 긴 글");
    Pass(0.2f);
    EXPECT_LT(label->PlainText().size(), std::string("천천히 나타나는 긴 글").size());
    EXPECT_TRUE(letters->Complete());
    EXPECT_EQ(label->GetText(), "천천히 나타나는 긴 글");
}

TEST_F(SmallEffectsTest, AnEntryEndsByTheRoomItTakes) {
    const Ref<InputField> field =
        Make("  input size=600,60 with=InputFieldCheck iLimitByte=5\n")->GetComponentInChildren<InputField>();
    // A letter is taken as long as the room used before it is below 5, so the last one may pass
    // the limit. Hangul counts 2: 가나 takes 4, 다 still gets in and makes 6, 라 is dropped. The emoji
    // counts at least 4, as nothing fits after "a😀".
    static constexpr std::pair<const char*, const char*> entries[] = {
        {"abcdefg", "abcde"}, {"가나다라", "가나다"}, {"abcd가나", "abcd가"}, {"abc", "abc"}, {"a😀b😀c", "a😀"}};
    for (const auto& [typed, taken] : entries) {
        field->SetText("");
        field->SetText(typed);
        EXPECT_EQ(field->GetText(), taken);
    }
}

TEST_F(SmallEffectsTest, GaugesGlideAndEndAtTheirValue) {
    const Ref<Slider> gauge =
        Make("  slider bar=Gauge_Red size=300,20 with=SmoothSlider\n")->GetComponentInChildren<Slider>();
    // The target is cut to 1, the slider's upper end. Halfway through, the gauge is near 0.5; on
    // its way to 1.7 it would be near 0.85.
    SmoothSlider::Glide(gauge, 1.7f);
    Pass(0.25f);
    EXPECT_NEAR(gauge->Value(), 0.5f, 0.1f);
    Pass(0.3f);
    EXPECT_EQ(gauge->Value(), 1);
    SmoothSlider::Glide(gauge, 0.9f); // a short way takes as long
    Pass(0.25f);
    EXPECT_NEAR(gauge->Value(), 0.95f, 0.02f);
    SmoothSlider::Glide(gauge, 0.2f);
    // The glide is broken off early, when the gauge is still well above 0.2. Hiding it has to set
    // the final value at once, with no further frame.
    Pass(0.1f);
    gauge->Object().SetActive(false); // whoever looks again finds the true value
    EXPECT_EQ(gauge->Value(), 0.2f);
}

TEST_F(SmallEffectsTest, OnlyLinesThatAreTooLongRun) {
    const Ref<SceneObject> place = &Make("  box size=300,40 with=Mask,AlarmTextRolling\n    text fill=0 font=24\n")
                                        ->GetComponentInChildren<AlarmTextRolling>()
                                        ->Object();
    const Ref<AlarmTextRolling> rolling = place->GetComponent<AlarmTextRolling>();
    const Ref<Text> label = place->GetComponentInChildren<Text>();
    label->SetText("짧은 소식");
    Pass(3);
    EXPECT_FALSE(rolling->IsRolling());
    label->SetText("오늘 저녁 달내골 장터에서 잔치가 열리니 모두 와서 먹고 마시고 즐기시기 바랍니다");
    Pass(0.5f);
    EXPECT_TRUE(rolling->IsRolling());
    // Measured once the line rolls, as the way from here on counts: in 2 s it moves more than 40
    // units to the left, which is too little for the whole line to have been read.
    const float start = label->Rectangle().AnchoredPosition().X;
    Pass(2);
    EXPECT_LT(label->Rectangle().AnchoredPosition().X, start - 40);
    EXPECT_FALSE(rolling->WasRead());
    Pass(20);
    EXPECT_TRUE(rolling->WasRead());
    // At any time something of it can be read, and its two copies never lie over each other.
    for (int i = 0; i < 60; ++i) {
        Pass(0.5f);
        const List<Ref<Text>> both = place->GetComponentsInChildren<Text>();
        // Ends the test if the copy is missing, because both[1] would then reach past the end of
        // the list.
        ASSERT_EQ(both.Count(), 2);
        const float first = both[0]->Rectangle().AnchoredPosition().X,
                    second = both[1]->Rectangle().AnchoredPosition().X;
        EXPECT_GE(std::abs(first - second), label->PreferredWidth());
        EXPECT_LT(std::min(first, second), 200);
    }
    label->SetText("끝");
    Pass(0.1f);
    EXPECT_FALSE(rolling->IsRolling());
    EXPECT_EQ(place->GetComponentsInChildren<Text>().Count(), 1);
}

TEST_F(SmallEffectsTest, WhatBlinksAndWhatFades) {
    // The mark starts visible and switches after 0.5 s, so it is hidden at 0.7. The hint waits
    // until 1 and fades until 2: it is whole at 0.7, half gone at 1.5 and switched off by 2.3.
    const Ref<SceneObject> screen = Make("  box name=Blinks size=80,80 with=TimeOnOff fTime=0.5\n    Target fill=0\n"
                                         "  box name=Fades size=80,80 with=CanvasGroup,WaitAndFadeOut_CanvasGroup "
                                         "fWaitTime=1 fAlphaTime=1\n");
    const Ref<SceneObject> mark = screen->FindBelow("Target"), hint = screen->FindBelow("Fades");
    EXPECT_TRUE(mark->ActiveSelf());
    Pass(0.7f);
    EXPECT_FALSE(mark->ActiveSelf());
    EXPECT_EQ(hint->GetComponent<CanvasGroup>()->Alpha(), 1);
    Pass(0.8f);
    EXPECT_NEAR(hint->GetComponent<CanvasGroup>()->Alpha(), 0.5f, 0.1f);
    Pass(0.8f);
    EXPECT_FALSE(hint->ActiveSelf());
    hint->SetActive(true); // each time
    EXPECT_EQ(hint->GetComponent<CanvasGroup>()->Alpha(), 1);
}

TEST_F(SmallEffectsTest, ButtonsLightUpUnderTheMouseOnly) {
    const Ref<SceneObject> screen = Make("  button name=A anchor=topleft at=0,0 size=100,100 sprite=Slot\n"
                                         "  button name=Dead anchor=topleft at=200,0 size=100,100 sprite=Slot\n"
                                         "  box anchor=topleft at=400,0 size=100,100\n"
                                         "    image name=Below fill=0 sprite=Slot touch=false\n"
                                         "    button name=Unseen fill=0 alpha=0 sprite=WhiteBox\n"
                                         "  button name=Ground anchor=bottom size=1800,800 sprite=Slot\n");
    // Moves the pointer to the button's middle, halfway between two opposite corners, and gives
    // the colour two frames to follow. A lit image is shown brighter than white, so a red above 1
    // tells it from its normal colour.
    const auto isLit = [&](const char* name, int pointer) {
        const Ref<SceneObject> button = screen->FindBelow(name);
        const auto corners = button->Rectangle()->WorldCorners();
        Input::Move(((corners[0] + corners[2]) / 2).XY(), pointer);
        App::RunFrames(2);
        return button->GetComponent<Image>()->ShownColor().R > 1;
    };
    screen->FindBelow("Dead")->GetComponent<Button>()->SetInteractable(false);
    EXPECT_TRUE(isLit("A", Input::Mouse));
    EXPECT_FALSE(isLit("Dead", Input::Mouse));
    EXPECT_EQ(screen->FindBelow("A")->GetComponent<Image>()->ShownColor(), Color::White);
    // Called to move the pointer; the result isn't needed. Unseen has alpha 0, so the light must
    // go to Below, the image behind it, which takes no touches itself.
    isLit("Unseen", Input::Mouse);
    EXPECT_GT(screen->FindBelow("Below")->GetComponent<Image>()->ShownColor().R, 1);
    // Ground can be pressed, but a button of 1800 by 800 stays unlit. Going there also takes the
    // light off Below.
    EXPECT_FALSE(isLit("Ground", Input::Mouse));
    EXPECT_EQ(screen->FindBelow("Below")->GetComponent<Image>()->ShownColor(), Color::White);
    Input::Press({50, Input::ScreenSize().Y - 50}, 0);
    App::RunFrames(1);
    Input::Release(0);
    App::RunFrames(2);
    EXPECT_EQ(screen->FindBelow("A")->GetComponent<Image>()->ShownColor(), Color::White);
}

TEST_F(SmallEffectsTest, WhoClosesTheWindowIsAskedFirst) {
    const Ref<PCQuitManager> quitting = Templates::Make<PCQuitManager>("PCQuitManager", &Screen->Object());
    const auto isOpen = [&] { return quitting->Confirm->Object().ActiveInHierarchy(); };
    App::CloseWindow();
    App::RunFrames(2);
    EXPECT_TRUE(isOpen());
    EXPECT_FALSE(App::IsQuitting());
    ASSERT_TRUE(Tap(quitting->Confirm->LeftBtn)); // stays
    EXPECT_FALSE(isOpen());
    App::CloseWindow();
    App::RunFrames(2);
    Input::Key(KeyCode::Escape);
    App::RunFrames(3);
    EXPECT_FALSE(isOpen());
    EXPECT_FALSE(App::IsQuitting());
    // No frame runs between the two calls, so the second must count at once. The earlier closes
    // were each answered with staying and don't add up to a quit.
    App::CloseWindow();
    App::CloseWindow(); // insists
    EXPECT_TRUE(App::IsQuitting());
}

TEST_F(SmallEffectsTest, APanelIsAsHighAsItsRowsAndKeepsItsUpperEdgeWhileItIsUsed) {
    // The scroll leaves 50 free above and below, so the panel needs 100 plus 100 for each row
    // shown. Nine rows would need 1000 and stop at the layout's 600; three need 400.
    const Ref<SceneObject> made = Make("  box name=Panel anchor=center size=300,600 with=AsHighAsRows Least=100\n"
                                       "    scroll fill=0,50,0,50 gap=0\n      box x9 name=Row height=100\n");
    const RectTransform& panel = *made->FindBelow("Panel")->Rectangle();
    const auto top = [&] { return panel.AnchoredPosition().Y + panel.Height() / 2; };
    const Ref<SceneObject> rows = made->FindBelow("Row")->Parent();
    const auto show = [&](int count) {
        for (int i = 0; i < rows->ChildCount(); ++i) rows->Child(i)->SetActive(i < count);
        App::RunFrames(3);
    };
    EXPECT_EQ(panel.Height(), 600); // as the layout says; the rest scrolls
    show(3);
    EXPECT_EQ(panel.Height(), 400);
    EXPECT_EQ(top(), 200); // it has just opened
    Pass(1);
    show(1);
    // Shrinking from 400 to 200 after a second of use keeps the upper edge at 200, so the panel's
    // middle moves up from 0 to 100.
    EXPECT_EQ(panel.Height(), 200);
    EXPECT_EQ(top(), 200);
    show(0);
    EXPECT_EQ(panel.Height(), 200); // others may be on their way
    Pass(1);
    EXPECT_EQ(panel.Height(), 100);
    show(9);
    // With the upper edge kept at 200, a height of 600 would put the lower edge at -400. Instead
    // the panel returns to where the layout had it, from 300 down to -300.
    EXPECT_EQ(panel.Height(), 600);
    EXPECT_EQ(top(), 300); // there was no more room below
}

TEST_F(SmallEffectsTest, AFullWindowReachesTheEdgesOfEveryScreen) {
    const Ref<SceneObject> made = Make("  box name=Window fill=0 with=FillsScreen\n"
                                       "    box name=Inside fill=32,116,32,24\n"
                                       "      panel name=Page at=0,66 size=1856,874\n"
                                       "        text name=Heading at=20,20 size=400,50\n"
                                       "        scroll name=Rows at=20,90 size=1816,684\n"
                                       "        button name=Buy at=20,780 size=200,74\n"
                                       "  box name=OlderWindow fill=0 with=FillsScreen\n"
                                       "    image name=Ground fill=0 sprite=BG_Window\n"
                                       "    panel name=OlderPage at=32,182 size=1856,874\n");
    const auto box = [&](const char* name) {
        const Rect onScreen = made->FindBelow(name)->Rectangle()->ScreenBox();
        const float scale = Screen->ScaleFactor();
        return Rect{onScreen.X / scale, onScreen.Y / scale, onScreen.Width / scale, onScreen.Height / scale};
    };
    struct Case {
        Vector2 Pixels, Units;
    };
    // Units are pixels divided by the scale. 1024 pixels matched to a width of 1920 give 768 /
    // 0.5333 = 1440 units of height; 720 matched to a height of 1080 give 1600 / 0.6667 = 2400 of
    // width. The first size comes again at the end to show that the window also finds its way
    // back.
    for (const auto& [pixels, units] : {Case{{1280, 720}, {1920, 1080}}, Case{{1024, 768}, {1920, 1440}},
                                        Case{{1600, 720}, {2400, 1080}}, Case{{1280, 720}, {1920, 1080}}}) {
        Input::SetScreenSize(pixels);
        Screen->SetMatch(units.X > 1920 ? 1 : 0);
        App::RunFrames(2);
        EXPECT_NEAR(box("Page").Y, 24, 0.1);
        EXPECT_NEAR(box("Page").X, (units.X - 1856) / 2, 0.1);
        // The page starts 116 + 66 = 182 below the upper edge and ends 24 above the lower one, 206
        // in all. At 1080 that leaves the 874 of the layout, at 1440 it grows to 1234.
        EXPECT_NEAR(box("Page").Height, units.Y - 206, 0.1);
        EXPECT_EQ(box("OlderPage"), box("Page"));
        EXPECT_NEAR(box("Ground").Width, units.X, 0.1);
        // Y is the lower edge counted from the bottom. The heading keeps its distance to the top:
        // 182 + 20 + 50 = 252. The button keeps its distance to the bottom: 24 + (874 - 780 - 74)
        // = 44. The rows end at 24 + (874 - 90 - 684) = 124 and take up the added height.
        EXPECT_NEAR(box("Heading").Y, units.Y - 252, 0.1);
        EXPECT_NEAR(box("Buy").Y, 44, 0.1);
        EXPECT_NEAR(box("Rows").Y, 124, 0.1);
    }
}

TEST_F(SmallEffectsTest, AnEmptyListSaysSo) {
    const Ref<SceneObject> made = Make("  scroll size=300,200\n    box name=Row height=40\n"
                                       "  text with=EmptyNote text=\"없습니다\"\n");
    const Ref<CanvasGroup> note = made->GetComponentInChildren<EmptyNote>()->GetComponent<CanvasGroup>();
    Pass(1);
    EXPECT_EQ(note->Alpha(), 0);
    // Hiding the row is enough; the note counts a list without visible rows as empty.
    made->FindBelow("Row")->SetActive(false);
    Pass(1);
    EXPECT_EQ(note->Alpha(), 1);
}
