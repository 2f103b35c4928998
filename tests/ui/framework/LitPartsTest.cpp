// Small parts that move or light up: gauges that glide, what blinks or fades, and buttons under the mouse.
#include "ui/framework/SmallPartsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/Slider.h"
#include "engine/ui/SmoothSlider.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/widgets/SimpleWaits.h"

using LitPartsTest = SmallPartsFixture;

// A glide lasts about half a second whatever its distance, and its end is kept within the gauge's
// range: 1.7 ends at 1.
TEST_F(LitPartsTest, GaugesGlideAndEndAtTheirValue) {
    const Ref<Slider> gauge =
        Lay("  slider bar=Gauge_Red size=300,20 with=SmoothSlider\n")->GetComponentInChildren<Slider>();
    SmoothSlider::Glide(gauge, 1.7f);
    // Halfway through the time, the gauge is halfway from 0 to 1. The tolerance of 0.1 allows for
    // the length of frames.
    Pass(0.25f);
    EXPECT_NEAR(gauge->Value(), 0.5f, 0.1f);
    Pass(0.3f);
    EXPECT_EQ(gauge->Value(), 1);
    SmoothSlider::Glide(gauge, 0.9f); // a short change takes as long as a long one
    Pass(0.25f);
    // From 1 to 0.9, the middle is 0.95, which is reached after the same quarter of a second.
    EXPECT_NEAR(gauge->Value(), 0.95f, 0.02f);
    SmoothSlider::Glide(gauge, 0.2f);
    Pass(0.1f);
    // The glide to 0.2 has run for just 0.1 seconds here, so the value must jump to its end when
    // the gauge is hidden.
    gauge->Object().SetActive(false); // when it's seen again, it shows its true value
    EXPECT_EQ(gauge->Value(), 0.2f);
}

// The passes add up to 0.7, 1.5 and 2.3 seconds. The mark goes off after 0.5, while the hint waits
// until 1, fades for one second and is gone at 2.
TEST_F(LitPartsTest, SomePartsBlinkAndOthersFadeOnceAfterAWhile) {
    const Ref<SceneObject> screen = Lay("  box name=Blinks size=80,80 with=TimeOnOff fTime=0.5\n    Target fill=0\n"
                                        "  box name=Fades size=80,80 with=CanvasGroup,WaitAndFadeOut_CanvasGroup "
                                        "fWaitTime=1 fAlphaTime=1\n");
    const Ref<SceneObject> mark = screen->FindBelow("Target"), hint = screen->FindBelow("Fades");
    EXPECT_TRUE(mark->ActiveSelf());
    Pass(0.7f);
    EXPECT_FALSE(mark->ActiveSelf());
    EXPECT_EQ(hint->GetComponent<CanvasGroup>()->Alpha(), 1);
    Pass(0.8f);
    // At 1.5 seconds, half of the fade is over, so the alpha is about 0.5.
    EXPECT_NEAR(hint->GetComponent<CanvasGroup>()->Alpha(), 0.5f, 0.1f);
    Pass(0.8f);
    EXPECT_FALSE(hint->ActiveSelf());
    hint->SetActive(true); // it starts anew each time that it's shown
    // No frame passes between showing the hint and this check, so the alpha has to be reset at the
    // moment of showing.
    EXPECT_EQ(hint->GetComponent<CanvasGroup>()->Alpha(), 1);
}

// The childs of the first part come after 1 second. The image holds for 0.5 seconds and then gains
// 1 alpha in a second, so its child comes at about 1.5.
TEST_F(LitPartsTest, SomePartsComeAfterOthers) {
    const Ref<SceneObject> screen = Lay("  box size=80,80 with=SimpleWait fWait=1\n    childs x2\n"
                                        "  image size=80,80 with=SimpleImageFadeIn fadeInHold=0.5 fadeInSpeed=1\n"
                                        "    childs x1\n");
    const auto waits = screen->GetComponentInChildren<SimpleWait>();
    const auto appears = screen->GetComponentInChildren<SimpleImageFadeIn>();
    const auto shown = [&] {
        return std::tuple(waits->childs[0]->ActiveSelf(), waits->childs[1]->ActiveSelf(),
                          appears->childs[0]->ActiveSelf());
    };
    // The second round expects the same times as the first, which holds only if the childs are
    // hidden again and both the waits and the alpha start from the beginning.
    for (int time = 1; time <= 2; ++time) {
        EXPECT_EQ(shown(), std::tuple(false, false, false));
        Pass(0.9f);
        EXPECT_EQ(shown(), std::tuple(false, false, false));
        // 0.9 seconds less the hold of 0.5 leave 0.4 seconds of fading, thus an alpha of about
        // 0.4.
        EXPECT_NEAR(appears->GetComponent<Image>()->GetColor().A, 0.4f, 0.1f);
        Pass(0.3f);
        // After 1.2 seconds the wait is over but the image is still fading. The next pass leads to
        // 1.7, when both are done.
        EXPECT_EQ(shown(), std::tuple(true, true, false));
        Pass(0.5f);
        EXPECT_EQ(shown(), std::tuple(true, true, true));
        screen->SetActive(false);
        screen->SetActive(true); // it begins anew
    }
}

TEST_F(LitPartsTest, ButtonsLightUpUnderTheMouseOnly) {
    const Ref<SceneObject> screen = Lay("  button name=A anchor=topleft at=0,0 size=100,100 sprite=Slot\n"
                                        "  button name=Dead anchor=topleft at=200,0 size=100,100 sprite=Slot\n"
                                        "  box anchor=topleft at=400,0 size=100,100\n"
                                        "    image name=Below fill=0 sprite=Slot touch=false\n"
                                        "    button name=Unseen fill=0 alpha=0 sprite=WhiteBox\n"
                                        "  button name=Ground anchor=bottom size=1800,800 sprite=Slot\n");
    // Two frames pass after the move, so that the button can notice the mouse and its picture can
    // change before anything is compared.
    const auto pointAt = [&](const char* name) {
        Input::Move(MiddleOf(*screen->FindBelow(name)), Input::Mouse);
        App::RunFrames(2);
    };
    const auto lightsUp = [&](const char* name) {
        pointAt(name);
        // An unlit picture is shown in white, whose red is 1. More than 1 therefore means that
        // it's lit.
        return screen->FindBelow(name)->GetComponent<Image>()->ShownColor().R > 1;
    };
    screen->FindBelow("Dead")->GetComponent<Button>()->SetInteractable(false);
    EXPECT_TRUE(lightsUp("A"));
    EXPECT_FALSE(lightsUp("Dead"));
    // The mouse has gone on to Dead, so A must have its usual colour again.
    EXPECT_EQ(screen->FindBelow("A")->GetComponent<Image>()->ShownColor(), Color::White);
    // The invisible button lies over a picture that takes no touches itself. Pointing at the
    // button has to light the picture below it, as that is what the player sees.
    pointAt("Unseen");
    EXPECT_GT(screen->FindBelow("Below")->GetComponent<Image>()->ShownColor().R, 1);
    // A button that covers much of the screen stays as it is, and the move to it also ends the
    // light of Below.
    EXPECT_FALSE(lightsUp("Ground"));
    EXPECT_EQ(screen->FindBelow("Below")->GetComponent<Image>()->ShownColor(), Color::White);
    constexpr int Finger = 0;
    // Heights count from the bottom of the screen, so 50 less than its height is the middle of A,
    // which is 100 high at the top. A finger doesn't hover, so no light may remain after the
    // release.
    Input::Press({50, Input::ScreenSize().Y - 50}, Finger); // a press on A
    App::RunFrames(1);
    Input::Release(Finger);
    App::RunFrames(2);
    EXPECT_EQ(screen->FindBelow("A")->GetComponent<Image>()->ShownColor(), Color::White);
}

// The button that destroys something must not become the golden one, which the Enter key presses.
TEST_F(LitPartsTest, AButtonThatCanBePressedAgainHasThePictureOfItsLayout) {
    const Ref<SceneObject> screen = Lay("  button name=Agrees size=100,50\n"
                                        "  button name=Destroys size=100,50 sprite=UI_Btn3\n"
                                        "  button name=Older size=100,50 sprite=Button_02\n");
    // Lit is the picture of a usable button, Dark that of one that can't be pressed. Two of the
    // buttons share UI_Btn1 as their dark picture, so the lit one can't be worked out from it.
    const struct {
        const char *Name, *Lit, *Dark;
    } cases[] = {
        {"Agrees", "UI_Btn2", "UI_Btn1"}, {"Destroys", "UI_Btn3", "UI_Btn1"}, {"Older", "Button_02", "Button_04"}};
    for (const auto& one : cases) {
        const Ref<Image> button = screen->FindBelow(one.Name)->GetComponent<Image>();
        SetUsable(button, false);
        EXPECT_EQ(button->SpriteName(), one.Dark);
        EXPECT_FALSE(button->TakesTouches);
        // The copy is made while the button is dark. Its lit picture has to come along with the
        // copy, because the sprite shown at this moment no longer tells it.
        const Ref<Image> copy = SceneObject::Copy(&button->Object())->GetComponent<Image>(); // as in rows of lists
        SetUsable(copy, true);
        EXPECT_EQ(copy->SpriteName(), one.Lit);
    }
}

TEST_F(LitPartsTest, LayoutsColourTexts) {
    const Ref<SceneObject> screen =
        Lay("  toggle size=80,80 with=ToggleTextColorSetter change=OnValueChanged _onColor=#FFFFFF _offColor=#808080\n"
            "    _target text=ON\n"
            "  box name=Group with=ColorChange_UIElement_Graphicss\n"
            "    text text=A color=#00FF00\n"
            "    button anchor=topleft size=50,50 click=Color_Change(#FF0000)\n"
            "    button anchor=topright size=50,50 click=Restore\n");
    const auto toggle = screen->GetComponentInChildren<Toggle>();
    // Finds a label by its exact text and gives its present colour, or a default Color if there's
    // no such label.
    const auto of = [&](const char* text) {
        for (const auto& label : screen->GetComponentsInChildren<Text>())
            if (label->GetText() == text) return label->GetColor();
        return Color();
    };
    // Setting the toggle fires its change event, through which the layout calls the setter of the
    // colour.
    toggle->Set(true);
    EXPECT_EQ(of("ON"), Color::Parse("#FFFFFF"));
    toggle->Set(false);
    EXPECT_EQ(of("ON"), Color::Parse("#808080"));
    // The buttons come in the order of the layout: the first one colours the group, the second one
    // restores it.
    const auto buttons = screen->FindBelow("Group")->GetComponentsInChildren<Button>();
    buttons[0]->OnClick.Fire();
    EXPECT_EQ(of("A"), Color::Parse("#FF0000"));
    buttons[1]->OnClick.Fire();
    // The colour from the layout, not a general default, must come back, so it has to be
    // remembered before the change.
    EXPECT_EQ(of("A"), Color::Parse("#00FF00"));
}
