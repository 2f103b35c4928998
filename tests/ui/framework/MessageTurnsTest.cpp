// Messages take turns: none is lost, none waits for long, and none hides what the player is doing.
#include "InterfaceTest.h"

#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "ui/framework/MessageTurns.h"

using enum MessageTurns::Kind;

// News and answers share one plate, while a standing notice has its own. Both start hidden, and a
// message turns its plate on when its turn comes.
class MessageTurnsTest : public InterfaceTest {
protected:
    void SetUp() override {
        InterfaceTest::SetUp();
        plate = Box("plate", {0, 0, 620, 50});
        notice = Box("notice", {0, 0, 620, 50});
        for (const Ref<SceneObject>& each : {plate, notice}) {
            Make<Text>("text", {10, 5, 600, 40}, each);
            each->SetActive(false);
        }
    }
    bool Tell(const std::string& text, MessageTurns::Kind kind, Ref<SceneObject> on = nullptr,
              bool isRepeated = false) {
        if (!on) on = plate;
        // This may run long after Tell has returned, so it holds copies of the plate and the text
        // rather than references.
        const auto show = [on, text] {
            on->SetActive(true);
            on->GetComponentInChildren<Text>(true)->SetText(text);
        };
        return MessageTurns::Tell({on, text, kind, show, isRepeated});
    }
    // Gives an empty text if no plate is shown, so that tests can compare it directly.
    static std::string Shown() {
        const Ref<SceneObject> shown = MessageTurns::ShownPlate();
        return shown ? shown->GetComponentInChildren<Text>()->GetText() : "";
    }
    Ref<SceneObject> plate, notice;
};

TEST_F(MessageTurnsTest, OneComesAfterTheOther) {
    // The same text twice in a row counts as one message. Otherwise the second "a" would still
    // have its turn after 1.2 seconds, when "b" is expected.
    for (const char* text : {"a", "a", "b", "b"}) Tell(text, News);
    EXPECT_EQ(Shown(), "a");
    Pass(1.2);
    EXPECT_EQ(Shown(), "b");
    Pass(9);
    EXPECT_EQ(Shown(), "b") << "nobody waits";
    Tell("거절", Answer);
    EXPECT_EQ(Shown(), "거절") << "what the player has pressed is answered at once";
    plate->SetActive(false);
    Pass(0.2);
    // Neither "a" nor "b" may return once the answer is closed.
    EXPECT_EQ(Shown(), "") << "the others have been read";
}

TEST_F(MessageTurnsTest, AFloodIsOverInSeconds) {
    // At one second each, these would take over a minute and a half. Turns have to become much
    // shorter when many wait, yet the last message must still be the one that stays.
    for (int i = 0; i < 100; ++i) Tell(std::to_string(i), News);
    Pass(6);
    EXPECT_EQ(Shown(), "99");
    EXPECT_TRUE(MessageTurns::Waiting().Empty());
}

TEST_F(MessageTurnsTest, ANoticeStaysForItsTimeBetweenTheOthers) {
    // The notice gives way to "a" after about a second and returns when the plate of "a" is
    // closed.
    Tell("공성", Standing, notice);
    Tell("a", News);
    Pass(1.1);
    EXPECT_EQ(Shown(), "a");
    plate->SetActive(false);
    Pass(0.2);
    EXPECT_EQ(Shown(), "공성");
    Tell("b", Answer);
    // The notice is waiting behind "b" when it's taken back, so nothing may follow when "b" is
    // closed.
    MessageTurns::TakeBack(notice);
    plate->SetActive(false);
    Pass(0.2);
    EXPECT_EQ(Shown(), "");
}

TEST_F(MessageTurnsTest, ANoticeThatMadeWayWaitsForLaterNews) {
    Tell("공성", Standing, notice);
    Tell("a", News);
    Pass(1.1);
    // By now the notice is waiting again. The newer "b" still goes before it, as news would
    // otherwise be held up by something that stands for long.
    Tell("b", News);
    Pass(1.1);
    EXPECT_EQ(Shown(), "b");
}

TEST_F(MessageTurnsTest, ItMakesRoomForAWindow) {
    Tell("a", News);
    const float before = MiddleOf(*plate).Y;
    EXPECT_GT(before, 1000);
    for (int i = 0; i < 12; ++i) // a row of buttons
        Make<Button>("button", {160.f * static_cast<float>(i), 1000, 150, 70})
            ->GetComponent<Image>()
            ->SetSpriteName("UI_Btn1");
    // The plate was already on the screen when the buttons came, so its place must be looked for
    // again while it's shown.
    Pass(0.3);
    EXPECT_LT(MiddleOf(*plate).Y, 1000);
}

TEST_F(MessageTurnsTest, ItStandsBelowAPanelOfTheFieldEvenIfThatIsEmptyThere) {
    Make<Image>("panel", {500, 900, 920, 170})->SetSpriteName("Panel_Hud");
    Tell("a", News);
    Pass(0.3);
    EXPECT_LT(MiddleOf(*plate).Y, 900);
}

TEST_F(MessageTurnsTest, ARefusalIsOverWithTheNextPressThatIsntRefusedTheSame) {
    const Ref<Button> refused = Make<Button>("refused", {100, 300, 200, 80}),
                      other = Make<Button>("other", {500, 300, 200, 80});
    // Shown is asked at each press: the first refusal finds no message and counts as new, the
    // later ones find it still there and count as repeated.
    refused->OnClick.Add([this] { Tell("거절", Answer, plate, !Shown().empty()); });
    for (int i = 0; i < 3; ++i) {
        ASSERT_TRUE(Tap(&refused->Object()));
        Pass(0.1);
        EXPECT_EQ(Shown(), "거절");
    }
    // This button tells nothing itself. The press alone must end the refusal.
    ASSERT_TRUE(Tap(&other->Object()));
    Pass(0.1);
    EXPECT_EQ(Shown(), "");
    // The refusal has just ended, so even a repeated one is shown and gives true. The next call
    // finds it on the screen and gives false.
    EXPECT_TRUE(Tell("거절", Answer, plate, true)) << "it can come again at once";
    EXPECT_FALSE(Tell("거절", Answer, plate, true));
}
