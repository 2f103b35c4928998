// What keys do while windows are open: the back key, Enter, digits, and a button that is held.
#include "ui/framework/PlainWindowsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PressTrail.h"
#include "engine/ui/Slider.h"
#include "ui/framework/CountingButtons.h"
#include "ui/framework/DigitKeys.h"
#include "ui/framework/EnterKey.h"
#include "ui/framework/widgets/Slider_Animation.h"
#include "ui/hud/dialogs/ConfirmManager_Calculator.h"

using WindowKeysTest = PlainWindowsFixture;

// Opens windows and questions, presses keys, and checks who gets them. A key should go to what
// lies on top, and a question takes an answer only after the player has had time to see it, so
// most tests let a second pass before the press that counts. EnterKey, DigitKeys and
// CountingButtons are added to the manager by the tests that need them. Digits are tried on a
// slider in a window and on a pad above it, and held buttons on a table of layouts.
TEST_F(WindowKeysTest, EnterAgreesToTheGoldenButtonOfAQuestion) {
    manager->Object().AddComponent<EnterKey>();
    int answers = 0, yes = 0;
    manager->ConfirmWin_Type1(
        enum_BtnType::TwoBtn,
        [&](bool confirm, auto&&...) {
            ++answers;
            yes += confirm;
        },
        "?");
    Pass(1);
    Press(KeyCode::Return);
    // The question has gone with the first press, so this one must not count as another answer.
    Press(KeyCode::Return);
    EXPECT_EQ(answers, 1);
    EXPECT_EQ(yes, 1);
    Pass(1);
    // No window is left to close, so the back key asks whether to leave the game.
    Back();
    ASSERT_TRUE(manager->ExitMessage->ActiveSelf());
    Pass(1);
    Press(KeyCode::Return);
    EXPECT_FALSE(manager->ExitMessage->ActiveSelf()) << "it stays in the game";
}

// Each question comes by itself while the player presses the key for something else.
TEST_F(WindowKeysTest, KeysAnswerOnlyWhatThePlayerHasSeen) {
    manager->Object().AddComponent<EnterKey>();
    std::string answered;
    // The callback copies the question, because it is called long after ask has returned.
    const auto ask = [&](const std::string& question) {
        manager->ConfirmWin_Type1(
            enum_BtnType::TwoBtn, [&, question](bool yes, auto&&...) { answered += question + (yes ? "+" : "-"); },
            question);
        // Enough frames for the window to come up, but too few for the player to have read it.
        App::RunFrames(5);
    };
    // Enter agrees and the back key refuses; both have to wait in the same way.
    for (const auto& [key, answer] : {std::pair(KeyCode::Return, "+"), std::pair(KeyCode::Escape, "-")}) {
        answered.clear();
        ask("first");
        Press(key);
        EXPECT_EQ(answered, "") << "it has just come up";
        Pass(1);
        // The first question has been up for a second, but its time must not be credited to the
        // second one. Neither of the two is ever answered: at the end, only the third is in the
        // string.
        ask("second");
        Press(key);
        EXPECT_EQ(answered, "") << "the same window asks something else";
        ask("third");
        // A single frame that lasts 3 seconds. Much time passes but the player sees nothing new,
        // so the clock alone can't decide whether he has seen the question.
        App::RunFrame(3);
        Press(key);
        EXPECT_EQ(answered, "") << "he has pressed while the screen stood still";
        Pass(1);
        Press(key);
        EXPECT_EQ(answered, std::string("third") + answer);
    }
}

TEST_F(WindowKeysTest, WhoGoesOnPressingDoesNotAnswerTheNextQuestion) {
    manager->Object().AddComponent<EnterKey>();
    std::string answered;
    const auto ask = [&](const std::string& question, std::function<void()> then) {
        // Question and follow-up are copied, since both are needed after ask has returned; only
        // the string of answers is shared.
        const auto answer = [&answered, question, then](auto&&...) {
            answered += question;
            if (then) then();
        };
        manager->ConfirmWin_Type1(enum_BtnType::TwoBtn, answer, question);
    };
    // The second question opens from within the answer to the first, so it is up while the player
    // goes on pressing.
    ask("reward ", [&] { ask("quest", nullptr); });
    Pass(1);
    // The first press answers the reward. The other three follow at steps of a quarter of a second
    // and must not reach the quest; only after a pause of more than a second does a press count
    // again.
    for (int i = 0; i < 4; ++i) {
        Press(KeyCode::Return);
        Pass(0.25);
    }
    EXPECT_EQ(answered, "reward ");
    Pass(1);
    Press(KeyCode::Return);
    EXPECT_EQ(answered, "reward quest");
}

TEST_F(WindowKeysTest, EnterBelongsToTheFieldInWhichThePlayerTypes) {
    manager->Object().AddComponent<EnterKey>();
    // The notice lies beside the chat and covers nothing.
    Templates::SetLayout("UICon_Buff", "PlainWindow WinType=Small SLayer=UIHighOver size=400,300 anchor=center bare\n"
                                       "  button sprite=UI_Btn2 size=200,80 anchor=bottom click=Close");
    Templates::SetLayout("Typed", "InputField size=200,40 anchor=top");
    // Puts a field into the given window, taps it so that the typing goes there, and presses
    // Enter. A failed ASSERT leaves only this lambda, not the test.
    const auto typeIn = [&](enum_UICon kind) {
        const Ref<UICon> window = manager->Find<UICon>(kind);
        const Ref<InputField> field = Templates::Make("Typed", &window->Object())->GetComponent<InputField>();
        App::RunFrames(2);
        ASSERT_TRUE(Tap(&field->Object()));
        Press(KeyCode::Return);
    };
    Open(UICon_Chat);
    Open(UICon_Buff);
    Pass(1);
    // The notice would close on Enter, but the typing is in the chat, so it has to stay.
    typeIn(UICon_Chat);
    EXPECT_TRUE(Shows(UICon_Buff));
    Pass(1);
    typeIn(UICon_Buff);
    EXPECT_FALSE(Shows(UICon_Buff)) << "it accepts what was typed there";
}

TEST_F(WindowKeysTest, KeysMeanWhatLiesOnTop) {
    manager->Object().AddComponent<EnterKey>();
    Templates::SetLayout("UICon_Buff", "PlainWindow WinType=Small SLayer=UIHighOver bare");
    Open(UICon_Buff);
    Open(UICon_Chat); // it opens later, but in a lower layer
    Pass(1);
    Back();
    EXPECT_FALSE(Shows(UICon_Buff));
    EXPECT_TRUE(Shows(UICon_Chat));

    // Enter also closes a window that is only read, but not a window beside the field.
    Open(UICon_Buff);
    // The first round closes the notice. In the second only the chat is left, and Enter must not
    // close that.
    for (int i = 0; i < 2; ++i) {
        Pass(1);
        Press(KeyCode::Return);
        EXPECT_FALSE(Shows(UICon_Buff));
        EXPECT_TRUE(Shows(UICon_Chat));
    }
}

// In whatever layer it is: some dialogs belong to a window, and are in the same layer.
TEST_F(WindowKeysTest, WhatDarkensAllBelowIsADialog) {
    manager->Object().AddComponent<EnterKey>();
    Templates::SetLayout("UICon_Friend", "PlainWindow WinType=Small SLayer=UIMiddle frame=dialog shade title=\"?\" "
                                         "size=600,400 anchor=center\n  button sprite=UI_Btn2 size=200,80 click=Close");
    Open(UICon_Friend);
    Pass(1);
    Press(KeyCode::Return);
    EXPECT_FALSE(Shows(UICon_Friend));

    Open(UICon_Friend);
    // The layout is the same as before, shade included, so only this flag keeps Enter from closing
    // the window.
    manager->Find<UICon>(UICon_Friend)->AsksNothing = true;
    Pass(1);
    Press(KeyCode::Return);
    EXPECT_TRUE(Shows(UICon_Friend)) << "it says that it is none";
}

// A window with a slider, such as that of a volume. Once it chooses a number, that can be typed.
class DigitsTest : public PlainWindowsFixture {
protected:
    void SetUp() override {
        PlainWindowsFixture::SetUp();
        manager->Object().AddComponent<DigitKeys>();
        // Checked before the mail window opens, so that the tests start from a state in which
        // digits belong to nobody.
        EXPECT_FALSE(DigitKeys::AreWanted()) << "no window is open";
        Open(UICon_Mail);
        window = manager->Find<PlainWindow>(UICon_Mail);
        Templates::SetLayout("Number", "Slider_Animation anchor=center size=400,56\n  slider fill=0");
        number = Templates::Make("Number", &window->Object())->GetComponent<Slider_Animation>();
        // Both ends matter below: larger numbers are cut to 250, and a later test raises the lower
        // end.
        number->slider->SetRange(1, 250);
        Pass(1);
    }
    // Until this is called, the window has a slider but takes no digits. The chosen number goes to
    // the window's Choose.
    void ChooseNumber() { number->ChooseNumber(window.Get(), &PlainWindow::Choose); }
    static void Type(std::initializer_list<KeyCode> keys) {
        for (const KeyCode key : keys) Press(key);
    }
    static void Rest() { Pass(4); } // after it, digits begin another number

    Ref<PlainWindow> window;
    Ref<Slider_Animation> number;
};

TEST_F(DigitsTest, ChooseTheNumberThatIsAskedFor) {
    using enum KeyCode;
    EXPECT_FALSE(DigitKeys::AreWanted());
    ChooseNumber();
    // Digits of the upper row and of the keypad mix: 1, 12, 123.
    Type({Alpha1, Keypad2, Alpha3});
    EXPECT_EQ(window->Chosen, 123);
    Type({Backspace});
    // Backspace has left 12. If the repeat counted, the slider would stand at 125.
    Input::KeyDown({.Key = Alpha5, .IsRepeat = true}); // the player holds it since before
    App::RunFrames(2);
    EXPECT_EQ(number->slider->Value(), 12);
    // Without the rest, the nines would be added to the 12.
    Rest();
    Type({Alpha9, Alpha9, Alpha9});
    EXPECT_EQ(number->slider->Value(), 250) << "no more than there are";
    number->slider->SetRange(100, 250);
    Rest();
    // What is typed has to be kept apart from the slider's value. If 1 were raised to 100 and the
    // next digits added to that, the result would be 250.
    Type({Alpha1, Alpha2, Alpha0});
    EXPECT_EQ(number->slider->Value(), 120) << "though 1 and 12 are too few";
}

TEST_F(DigitsTest, GoToThePadThatLiesOverTheWindow) {
    using enum KeyCode;
    ChooseNumber();
    // Leaves 9 on the slider, so that any digit that slips through to it later can be noticed.
    Type({Alpha9});
    int sold = 0;
    manager->UIOpen(UICon_Confirm_Calculator);
    App::RunFrames(5);
    const auto pad = manager->Find<ConfirmManager_Calculator>(UICon_Confirm_Calculator);
    pad->Open([&](int count, int, uint64_t) { sold = count; }, 0, 1, 500);
    App::RunFrames(5);
    // The pad came up by itself a few frames ago, so this digit is dropped; otherwise it would
    // stand before the 42.
    Type({Alpha8}); // he means a shortcut
    Pass(1);
    // 4, 42, 427, and back to 42.
    Type({Alpha4, Alpha2, Alpha7, Backspace});
    EXPECT_EQ(number->slider->Value(), 9) << "it lies below";
    pad->ClickConfirm();
    EXPECT_EQ(sold, 42);

    // Who has opened it by a press doesn't wait. Without the first digit he would sell 5.
    Pass(1);
    const auto openByPress = [&] {
        // Lives until the end of the lambda, so the pad opens as part of a press.
        const PressTrail::Part press(PressTrail::Begin());
        pad->Open([&](int count, int, uint64_t) { sold = count; }, 0, 1, 500);
    };
    openByPress();
    // No time passes after the opening, yet both digits have to count.
    Type({Alpha2, Alpha5});
    pad->ClickConfirm();
    EXPECT_EQ(sold, 25);
    openByPress();
    // The back key doesn't have to wait either after such an opening.
    Back();
    EXPECT_FALSE(pad->Object().ActiveSelf());
}

TEST_F(WindowKeysTest, OnlyButtonsThatCountGoOnWhileTheyAreHeld) {
    manager->Object().AddComponent<CountingButtons>();
    Open(UICon_Mail);
    // A plus counts as the button's own text or as an icon on it beside a text. An icon alone
    // counts only with a slider beside it, and a separate text such as "+5" doesn't count at all.
    const struct {
        const char* What;
        const char* Layout;
        bool GoesOn;
    } cases[] = {
        {"it says how many more", "  button text=\"+10\" fill=0", true},
        {"it sells", "  button text=\"사기\" fill=0", false},
        {"a plus beside a level",
         "  button text=\"레벨\" fill=0\n"
         "    image at=0,0 size=9,9 sprite=Icon_Plus touch=false",
         true},
        {"a red dot on a plus",
         "  button text=\"+\" fill=0\n"
         "    image at=0,0 size=9,9 sprite=WhiteCircle touch=false",
         true},
        {"the step of a stone",
         "  button fill=0 sprite=Slot\n"
         "    text text=\"+5\" at=0,0 size=9,9 touch=false",
         false},
        {"a plus that opens a window", "  button fill=0 sprite=Icon_Plus", false},
        {"a plus beside a slider", "  slider at=0,0 size=10,10\n  button fill=0 sprite=Icon_Plus", true},
    };
    for (const auto& each : cases) {
        Templates::SetLayout("Held", std::string("box anchor=center size=80,60\n") + each.Layout);
        const Ref<SceneObject> box = Templates::Make("Held", &manager->Find<UICon>(UICon_Mail)->Object());
        int presses = 0;
        box->GetComponentInChildren<Button>()->OnClick.Add([&] { ++presses; });
        App::RunFrames(2);
        // The box is anchored in the center, so the middle of the screen hits its button.
        Input::Press(Input::ScreenSize() / 2);
        Pass(2);
        Input::Release();
        Pass(2); // the next button is no answer to this press
        if (each.GoesOn)
            EXPECT_GT(presses, 10) << each.What;
        else
            EXPECT_EQ(presses, 1) << each.What;
        // The next box comes to the same place, so this one has to go first.
        SceneObject::Destroy(box);
    }
}
