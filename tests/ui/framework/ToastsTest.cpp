// The short messages that appear over the screen.
#include "ui/framework/WidgetFixture.h"

#include "engine/world/AnimationTable.h"
#include "game/GameScreen.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/WindowRules.h"

using ToastsTest = WidgetFixture;

// Sends messages to a SimpleAlarmManager and compares the texts that are visible afterwards. Rows
// that have run out or were hidden drop out of that list, so it shows both what came up and what
// has gone.
TEST_F(ToastsTest, AMessageOfAHiddenScreenDoesntStayThere) {
    auto messages = Make<SimpleAlarmManager>();
    canvas->SetActive(false);
    messages->SetAllowedAlarm("늦은 소식");
    canvas->SetActive(true);
    for (int i = 0; i < messages->RectTransform->ChildCount(); ++i)
        EXPECT_FALSE(messages->RectTransform->Child(i)->ActiveSelf());
}

TEST_F(ToastsTest, EachIsShownAtOnceForTenSeconds) {
    // The times below count on this length.
    AnimationTable::Read(R"({"clips": {"SimpleAlarm": {"length": 10}}})");
    auto toasts = Make<SimpleAlarmManager>();
    manager->SimpleAlarmManager_ = toasts;
    const auto isShown = [&](std::vector<std::string> texts) { return ShownTexts(&toasts->Object()) == texts; };
    const auto pass = [](int seconds) { App::RunFrames(60 * seconds); };
    GameScreen::Toast("a");
    GameScreen::Toast("a"); // told a moment ago
    // The flag lets a repeated text through, so two rows are shown and not three.
    GameScreen::Toast("a", true);
    EXPECT_TRUE(isShown({"a", "a"}));
    pass(4);
    for (const char* text : {"a", "b"}) GameScreen::Toast(text);
    EXPECT_TRUE(isShown({"a", "a", "b"})) << "the newest one takes the row of the oldest";
    // 11 seconds after the start, the first rows are over, while those told at 4 seconds are 7
    // seconds old. After 4 more they are gone, too.
    pass(7);
    EXPECT_TRUE(isShown({"a", "b"}));
    pass(4);
    EXPECT_TRUE(isShown({}));
    toasts->SetBigAlarm("!", true);
    EXPECT_TRUE(isShown({"!"}));
    toasts->BigAlarmOff();
    EXPECT_TRUE(isShown({}));
}

TEST_F(ToastsTest, WhoPressesAWindowThatTheServerHidesIsTold) {
    auto toasts = manager->SimpleAlarmManager_ = Make<SimpleAlarmManager>();
    Game().dic_HideUI.Add(enum_UICon::UICon_WorldMap, true);
    EXPECT_TRUE(IsHiddenByServer(enum_UICon::UICon_WorldMap));
    EXPECT_FALSE(IsHiddenByServer(enum_UICon::UICon_Inven));
    // Two windows were asked about, but only the hidden one leaves a message.
    EXPECT_EQ(ShownTexts(&toasts->Object()).size(), 1u);
}
