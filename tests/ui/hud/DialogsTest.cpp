// The dialogs that ask, inform and take numbers. Each is answered once, and only valid values can be confirmed.
#include "ui/WindowFixture.h"

#include "engine/Numbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "ui/hud/dialogs/CostDialogs.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/hud/dialogs/InputDialogs.h"
#include "ui/hud/dialogs/JobDialogs.h"
#include "ui/hud/dialogs/UICon_ConfirmWin_Type1.h"

namespace {
// Opens each dialog through the manager, takes the window with Shown, and answers it by a tap, the
// Escape key or a click method. The callback handed over with a question appends to a text or adds
// to a number, so an answer that is missing, doubled or wrong changes the result. The names of
// enum_UICon are in scope here and hide window classes of the same name, so such a class is
// written with a leading "::".
class DialogsTest : public WindowFixture {
protected:
    using enum enum_UICon;
};
} // namespace

TEST_F(DialogsTest, WideOnesFitOnAnAlmostSquareScreen) {
    // 1024 by 768 is 4:3, where a panel laid out for a wide screen would stick out on the left or
    // right.
    constexpr float Width = 1024;
    Input::SetScreenSize({Width, 768});
    manager->UIOpen(UICon_ConfirmWin_Low_3st_JobSelect);
    const auto window = Shown<UICon>(UICon_ConfirmWin_Low_3st_JobSelect);
    ASSERT_TRUE(window);
    const auto panel = window->Object().GetComponentInChildren<ConfirmSizeController>(false);
    // World corners include the scale of the objects above the panel, so this measures what is
    // really on the screen.
    for (const Vector3& corner : panel->Object().Rectangle()->WorldCorners()) {
        EXPECT_GE(corner.X, 0);
        EXPECT_LE(corner.X, Width);
    }
}

TEST_F(DialogsTest, AClassIsChosenByItsPortrait) {
    std::string answer;
    manager->UIOpen(UICon_ConfirmWin_SelectJob);
    const auto window = Shown<::UICon_ConfirmWin_SelectJob>(UICon_ConfirmWin_SelectJob);
    ASSERT_TRUE(window);
    // The letter tells whether it was confirmed, the number which portrait was chosen. Answers are
    // appended, so a second call would turn "y3" into something longer.
    window->Set([&](bool confirm, int chosen) { answer += fmt::format("{}{}", confirm ? 'y' : 'n', chosen); });
    // Red alone is enough to follow the fade: it runs between UnSeletedColor.R and 1.
    const auto brightness = [&](int place) { return window->_Image_Character[place]->GetColor().R; };
    window->ClickConfirm(true);
    EXPECT_TRUE(window->Object().ActiveSelf() && answer.empty()) << "nothing is chosen yet";

    EXPECT_TRUE(Tap(window->_TR_Target[1]));
    Pass(0.4); // the colour is changing
    // The value is kept in the middle of the fade, so the checks need a fade that takes longer
    // than 0.4 seconds.
    const float onItsWay = brightness(1);
    EXPECT_GT(onItsWay, window->UnSeletedColor.R);
    EXPECT_LT(onItsWay, 1);
    // Portrait 1 has to turn round while it is still brightening. If its fade out began at full
    // brightness, it would be above onItsWay after 0.1 seconds.
    EXPECT_TRUE(Tap(window->_TR_Target[3]));
    Pass(0.1);
    EXPECT_LE(brightness(1), onItsWay) << "it fades from where it was";
    Pass(3);
    // The comparison is exact, so a fade has to end on its target colour and not just near it.
    EXPECT_EQ(brightness(1), window->UnSeletedColor.R);
    EXPECT_EQ(brightness(3), 1);
    window->ClickConfirm(true);
    EXPECT_EQ(answer, "y3");
    EXPECT_FALSE(window->Object().ActiveSelf());
}

TEST_F(DialogsTest, AQuestionIsAnsweredOnce) {
    std::string answers;
    auto ask = [&] {
        // The callback closes the windows itself, so the answer has been noted before the dialog
        // goes.
        manager->ConfirmWin_Type1(
            enum_BtnType::TwoBtn,
            [&](bool yes, auto&&...) {
                answers += yes ? "y" : "n";
                manager->AllUIClose(false);
            },
            "첫째|둘째");
        return Shown<UICon_ConfirmWin_Type1>(UICon_Confirm_Type1);
    };
    auto dialog = ask();
    // ask() gives no title, so this is the one the dialog uses by itself. The bar in the content
    // becomes a line break.
    EXPECT_EQ(dialog->Text_Title->GetText(), "알림");
    EXPECT_EQ(dialog->Text_Content1->GetText(), "첫째\n둘째");
    // A question without notes hides its second label and VarCon.
    EXPECT_FALSE(dialog->Text_Content2->Object().ActiveSelf() || dialog->VarCon->ActiveSelf());
    EXPECT_EQ(dialog->Text_RightBtn->GetText(), "확인"); // the button for yes
    EXPECT_TRUE(Tap(dialog->RightBtn));
    EXPECT_FALSE(manager->IsUIConActive(UICon_Confirm_Type1));
    ask();
    // dialog was taken at the first question but is tapped for the second one, so one window
    // object has to serve them all.
    EXPECT_TRUE(Tap(dialog->LeftBtn));
    ask();
    Pass(1);
    // Escape counts as no: it adds the second "n" of "ynn".
    Input::Key(Input::KeyNamed("Escape"));
    App::RunFrames(3);
    EXPECT_FALSE(manager->IsUIConActive(UICon_Confirm_Type1));
    EXPECT_EQ(answers, "ynn");
}

// The second question shows where the first one was.
TEST_F(DialogsTest, ADoublePressAnswersOnlyTheFirstQuestion) {
    std::string answers;
    const auto ask = [&](const char* name, std::function<void()> then) {
        // The callback runs after ask() has returned, so it holds its own copies of name and then.
        // Only answers, which outlives the dialog, is held by reference.
        manager->ConfirmWin_Type1(
            enum_BtnType::TwoBtn,
            [&answers, name, then](auto&&...) {
                answers += name;
                if (then) then();
            },
            name);
    };
    // The first answer opens the second question from inside its own callback, so that question is
    // already there when the second press of the double tap comes.
    ask("first ", [&] { ask("second", nullptr); });
    const auto dialog = Shown<UICon_ConfirmWin_Type1>(UICon_Confirm_Type1);
    EXPECT_TRUE(TapTwice(dialog->RightBtn));
    // If the second press counted, this would be "first second".
    EXPECT_EQ(answers, "first ");
    // A separate tap does answer the second question, so the dialog mustn't stay deaf after a
    // double press.
    EXPECT_TRUE(Tap(dialog->RightBtn));
    EXPECT_EQ(answers, "first second");
}

TEST_F(DialogsTest, EveryLineHasItsRoom) {
    // Three lines of content and two of notes: the labels need different heights, and both must
    // follow their text.
    manager->ConfirmWin_Type1(enum_BtnType::OneBtn, nullptr,
                              QuestionTexts{.Content = "하나|둘|셋", .Notes = "넷|다섯"});
    const auto dialog = Shown<UICon_ConfirmWin_Type1>(UICon_Confirm_Type1);
    for (const Ref<Text>& label : {dialog->Text_Content1, dialog->Text_Content2})
        EXPECT_GE(label->Object().Rectangle()->Height(), label->PreferredHeight());
}

TEST_F(DialogsTest, AnExplanationBeginsAtItsTop) {
    std::string text;
    // Fifty lines, to give the view something to scroll.
    for (int i = 0; i < 50; ++i) text += "설명\n";
    // Each call asks anew and returns the scroll view of the window.
    const auto explain = [&] {
        manager->ConfirmWin_Explain(text, UsualWords, nullptr);
        return Shown<UICon>(enum_UICon::UICon_ConfirmWin_Explain)->Object().GetComponentInChildren<ScrollView>(false);
    };
    // The first call leaves the text at its end, position 0. The second one has to bring it back
    // to the top, position 1.
    explain()->SetVerticalPosition(0);
    EXPECT_FLOAT_EQ(explain()->VerticalPosition(), 1);
}

TEST_F(DialogsTest, ANoticeForNobodyCloses) {
    // There is no callback that could close the windows, so the dialog has to manage without one
    // and close by itself.
    manager->ConfirmWin_Type1(enum_BtnType::OneBtn, nullptr, "알려 드립니다");
    EXPECT_TRUE(Tap(Shown<UICon_ConfirmWin_Type1>(UICon_Confirm_Type1)->RightBtn));
    EXPECT_FALSE(manager->IsUIConActive(UICon_Confirm_Type1));
}

TEST_F(DialogsTest, ConnectionNoticesStayAndAreSeenWhileTheWindowsAreHidden) {
    manager->ReConnectLoading->SetParent(manager->Object().Parent(), Keep::Local); // so the scenes arrange them
    // Whatever lies below the manager's object is hidden by this, and the notice must be seen all
    // the same.
    manager->Object().SetActive(false);
    // A yes adds 1 and a no adds 10, so the sum tells both kind and number: 1 is a single yes, 2
    // would be two, 11 one of each.
    int answers = 0;
    manager->ConfirmWin_ConnectType(
        enum_BtnType::OneBtn, [&](bool yes, auto&&...) { answers += yes ? 1 : 10; }, "끊김");
    auto dialog = Shown<UICon_ConfirmWin_ConnectType>(UICon_Confirm_ConnectType);
    // Neither closing all windows nor Escape may close this notice or answer it. An answer given
    // here would show in the sum below.
    manager->AllUIClose(true);
    manager->EscapeController();
    EXPECT_FALSE(dialog->LeftBtn->ActiveSelf());
    EXPECT_TRUE(Tap(dialog->RightBtn));
    EXPECT_EQ(answers, 1);
}

TEST_F(DialogsTest, WhatCantBePaidCantBeConfirmed) {
    std::string answers;
    auto ask = [&](int64_t cost, int64_t hold) {
        manager->ConfirmWin_CostAndCheckBox(
            {.Label = "가격", .Cost = cost, .HeldLabel = "보유", .Held = hold, .Currency = enum_CostType::Coin},
            [&](bool yes, bool ticked) { answers += fmt::format("{}{} ", yes ? "y" : "n", ticked ? "+" : "-"); }, "",
            true, UsualWords);
        return Shown<UICon_ConfirmWin_Cost>(UICon_Confirm_Cost);
    };
    // The price is beyond 32 signed bits, which end at 2,147,483,647, and only 1 above the
    // balance. A float couldn't tell the two apart, as its steps are 256 wide at this size.
    auto dialog = ask(3'000'000'000, 2'999'999'999);
    EXPECT_EQ(dialog->Text_Cost->GetText(), "3,000,000,000");
    EXPECT_EQ(dialog->Text_Cost->GetColor(), Color::Red);
    Tap(&dialog->Button_Confirm->Object()); // the button only tells why it does nothing
    EXPECT_EQ(answers, "");
    // The box is ticked when the dialog opens, and a no hands on the tick as well: "n+".
    EXPECT_TRUE(Tap(&dialog->Button_Cancle->Object()));
    // A balance equal to the price is enough. The box is ticked again for this question, so the
    // tap below clears it and the answer is "y-".
    ask(500, 500);
    EXPECT_EQ(dialog->Text_Cost->GetText(), "500");
    EXPECT_TRUE(Tap(dialog->obj_CheckBoxBtn));
    EXPECT_TRUE(Tap(&dialog->Button_Confirm->Object()));
    EXPECT_EQ(answers, "n+ y- ");
    EXPECT_FALSE(manager->IsUIConActive(UICon_Confirm_Cost));
    // After a price that was too high, the next question can be confirmed again.
    ask(2, 1);
    // This question takes the place of the one for 2, which was never answered: no "n" is added
    // for it. The capital letter shows that the new callback was called.
    manager->ConfirmWin_CostUserType(UserCost::CostType, {.Cost = 1}, [&](bool yes) { answers += yes ? "Y" : "N"; });
    Shown<UICon_ConfirmWin_Cost>(UICon_Confirm_Cost);
    Pass(1);
    EXPECT_TRUE(Tap(&dialog->Button_Confirm->Object()));
    EXPECT_EQ(answers, "n+ y- Y");
}

TEST_F(DialogsTest, APriceFollowsThePurse) {
    const auto tell = [](int coins) {
        // The purse changes before the news is told, because whoever hears the news reads the
        // purse then.
        Game().money = coins;
        News::Tell(Refresh::Coins);
    };
    tell(99);
    // No Held is given, so the dialog takes the balance from the purse and has to follow it.
    manager->ConfirmWin_Cost(
        {.Cost = 100, .Currency = enum_CostType::Coin}, [](bool) {}, "");
    const auto dialog = Shown<UICon_ConfirmWin_Cost>(UICon_Confirm_Cost);
    const Ref<Image> yes = dialog->Button_Confirm->GetComponent<Image>();
    // With 99 coins for a price of 100 the button's picture lets touches through.
    EXPECT_FALSE(yes->TakesTouches);
    // The dialog stays open and isn't asked again. The news alone has to renew the balance, the
    // colour and the button.
    tell(100);
    EXPECT_EQ(dialog->Text_Hold->GetText(), "100");
    EXPECT_EQ(dialog->Text_Cost->GetColor(), Color::White);
    EXPECT_TRUE(yes->TakesTouches);
}

// The two kinds of the player's own diamonds are named. A clan may have the same number of diamonds, and then they
// aren't.
TEST_F(DialogsTest, OwnDiamondsOfOneKindNameTheOthers) {
    Game().rubies = 500;
    Game().freeDia = 300;
    const auto noteOf = [&](bool isOwn) {
        AskedPrice price{.Cost = 100, .Currency = enum_CostType::Gold};
        // This is the same number as the player's own 500. The dialog has to go by whether Held
        // was given, not by its value.
        if (!isOwn) price.Held = 500;
        manager->ConfirmWin_Cost(
            price, [](bool) {}, "");
        const Ref<Text> note = Shown<UICon_ConfirmWin_Cost>(UICon_Confirm_Cost)->Text_HeldNote;
        // A hidden note counts as empty, whatever text is left in it from the question before.
        return IsShown(note) ? note->GetText() : "";
    };
    EXPECT_EQ(noteOf(true), "(무료 다이아 300)");
    EXPECT_EQ(noteOf(false), "");
}

TEST_F(DialogsTest, GoldCanPayAPriceInBlackPoints) {
    // One less than the price. The balance shown below is this one, that of SubCostType.
    Game().rubies = 99;
    bool isPaid = false;
    manager->ConfirmWin_Cost(
        {.Cost = 100, .Currency = enum_CostType::Heughyeolgong, .SubCostType = enum_CostType::Gold},
        [&](bool yes) { isPaid = yes; }, "");
    auto dialog = Shown<UICon_ConfirmWin_Cost>(UICon_Confirm_Cost);
    EXPECT_EQ(dialog->Text_Hold->GetText(), "99");
    EXPECT_EQ(dialog->Text_Cost->GetColor(), Color::White) << "it isn't the price that is too high for the balance";
    Tap(&dialog->Button_Confirm->Object());
    // This would also hold after a no. What it rules out is a yes that can't be paid.
    EXPECT_FALSE(isPaid);
}

TEST_F(DialogsTest, AmountsAreCheckedBeforeTheyAreHandedOn) {
    std::string answers;
    manager->ConfirmWin_CostInput({.Currency = enum_CostType::Coin},
                                  [&](int64_t amount) { answers += ToText(amount); });
    auto dialog = Shown<UICon_ConfirmWin_CostInput>(UICon_Confirm_CostInput);
    // Nothing, something that isn't a number, and 2 to the power of 63, which is one more than an
    // int64_t can hold. Each has to leave the dialog open and unanswered.
    for (const char* typed : {"", "12a", "9223372036854775808"}) {
        dialog->InputField_Input->SetText(typed);
        dialog->Click_RightBtn();
        EXPECT_TRUE(manager->IsUIConActive(UICon_Confirm_CostInput)) << typed;
    }
    EXPECT_EQ(answers, "");
    // Leading zeros are allowed: the text is read as a number, so 12 is handed on.
    dialog->InputField_Input->SetText("0012");
    dialog->Click_RightBtn();
    EXPECT_EQ(answers, "12");
    EXPECT_FALSE(manager->IsUIConActive(UICon_Confirm_CostInput));
}

TEST_F(DialogsTest, ATypedWordUnlocksTheButton) {
    int answers = 0;
    manager->ConfirmWin_CheckTyping("포기", [&](bool yes) { answers += yes ? 1 : 10; }, {});
    auto dialog = Shown<::UICon_ConfirmWin_CheckTyping>(enum_UICon::UICon_ConfirmWin_CheckTyping);
    EXPECT_EQ(dialog->inputField->Placeholder->GetText(), "'포기' 입력");
    // One text is too short, the other has a space too many: the word has to match exactly.
    for (const char* typed : {"포", "포기 "}) {
        dialog->inputField->SetText(typed);
        Tap(&dialog->Button_Confirm->Object());
        EXPECT_EQ(answers, 0) << typed;
    }
    dialog->inputField->SetText("포기");
    Pass(1);
    EXPECT_TRUE(Tap(&dialog->Button_Confirm->Object()));
    EXPECT_EQ(answers, 1);
}
