// The short messages that appear over the screen.
#include "ui/framework/WidgetFixture.h"

#include "engine/world/AnimationTable.h"
#include "game/GameScreen.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/WindowRules.h"

using ToastsTest = WidgetFixture;

TEST_F(ToastsTest, AMessageOfAHiddenScreenDoesntStayThere) {
    auto messages = Make<SimpleAlarmManager>();
    canvas->SetActive(false);
    messages->SetAllowedAlarm("늦은 소식");
    canvas->SetActive(true);
    for (int i = 0; i < messages->RectTransform->ChildCount(); ++i)
        EXPECT_FALSE(messages->RectTransform->Child(i)->ActiveSelf());
}

TEST_F(ToastsTest, ToastsRepeatOnlyAfterAWhile) {
    AnimationTable::Read(R"({"clips": {"SimpleAlarm": {"length": 4.5}}})");
    auto toasts = Make<SimpleAlarmManager>();
    manager->SimpleAlarmManager_ = toasts;
    auto shown = [&] { return ShownTexts(&toasts->Object()); };
    for (const char* text : {"a", "a", "b"}) GameScreen::Toast(text);
    EXPECT_EQ(shown(), std::vector<std::string>{"a"});
    App::RunFrames(70);
    EXPECT_EQ(shown(), std::vector<std::string>{"b"});
    App::RunFrames(60 * 5);
    EXPECT_TRUE(shown().empty());
    GameScreen::Toast("a");
    EXPECT_EQ(shown(), std::vector<std::string>{"a"});
    App::RunFrames(60 * 5);
    toasts->SetBigAlarm("!", true);
    EXPECT_EQ(shown(), std::vector<std::string>{"!"}) << "the big one";
    toasts->BigAlarmOff();
    App::RunFrames(2);
    EXPECT_TRUE(shown().empty());
}

TEST_F(ToastsTest, WhoPressesAWindowThatTheServerHidesIsTold) {
    auto toasts = manager->SimpleAlarmManager_ = Make<SimpleAlarmManager>();
    Game().dic_HideUI.Add(enum_UICon::UICon_WorldMap, true);
    EXPECT_TRUE(IsHiddenByServer(enum_UICon::UICon_WorldMap));
    EXPECT_FALSE(IsHiddenByServer(enum_UICon::UICon_Inven));
    EXPECT_EQ(ShownTexts(&toasts->Object()).size(), 1u);
}
