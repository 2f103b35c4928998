// The widgets that count time down: cool-downs, and the time limits of quests and dungeons with their buttons.
#include "ChangedForNow.h"
#include "ui/framework/WidgetFixture.h"

#include "engine/ui/Image.h"
#include "game/records/QuestRecords.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestHelp.h"
#include "ui/HeldServerClock.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/widgets/CoolTimeCon.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/framework/widgets/Quest_TimeLimit.h"
#include "ui/framework/widgets/SimpleTimeLimit.h"

using TimeLimitsTest = WidgetFixture;

// Starts each widget, lets frames run at 60 to the second, and then reads the texts, fill amounts
// and active flags that result. Only the first test holds the server's clock and moves it by hand;
// in the others, time passes with the frames. The panel for quests is also tried as the owner of a
// button shared by several listeners, and as the place where help for a quest is offered from a
// table.
static constexpr uint32_t HourAndHalf = 90 * 60 * 1000; // in milliseconds, as the server tells limits

TEST_F(TimeLimitsTest, CountDownsFollowTheServersClock) {
    HeldServerClock clock(1000);
    auto window = Make<SimpleAlarmManager>();
    CountDown count;
    std::vector<int64_t> told;
    // The 3 has to be told by Start itself, because the clock moves on before the first frame
    // runs. The rounds then tell 2, 1 and 0, and the last three add nothing.
    count.Start(*window, 1003, [&](int64_t left) { told.push_back(left); });
    for (int i = 0; i < 6; ++i) {
        ++clock.Now;
        // One frame more than a second, so that a count that looks once a second gets its turn in
        // every round.
        App::RunFrames(61);
    }
    EXPECT_EQ(told, (std::vector<int64_t>{3, 2, 1, 0}));
    EXPECT_FALSE(count.IsRunning());
    // The clock stands at 1006 by now, so the plain difference would be -1001.
    EXPECT_EQ(CountDown::SecondsUntil(5), 0); // the end is long past
}

TEST_F(TimeLimitsTest, CoolDownsRunOutAndGoOnAfterHiding) {
    auto image = Make<CoolTimeImage>();
    image->SetCoolTime(Clock::RealTime() + 10, 10);
    App::RunFrames(60 * 4);
    // The time while the image is hidden has to count as well: 4 seconds shown and 4 hidden leave
    // 2 of 10, which is a fill of 0.2.
    image->Object().SetActive(false);
    App::RunFrames(60 * 4);
    image->Object().SetActive(true);
    App::RunFrames(1);
    EXPECT_NEAR(image->_CoolImage->FillAmount(), 0.2f, 0.01f);
    EXPECT_EQ(image->_Text_Cool->GetText(), "2");
    App::RunFrames(60 * 3);
    EXPECT_EQ(image->_Text_Cool->GetText(), "");
    EXPECT_EQ(image->_CoolImage->FillAmount(), 0);

    auto potion = Make<CoolTimeCon>();
    potion->SetCool(4);
    App::RunFrames(60);
    potion->SetCool(4); // replaces the first cool-down; if both went on, time would pass twice as fast
    App::RunFrames(60 * 2);
    // Only the second cool-down counts: 2 of its 4 seconds are over.
    EXPECT_NEAR(potion->Image_Cool->FillAmount(), 0.5f, 0.02f);
    App::RunFrames(60 * 2 + 5);
    EXPECT_FALSE(potion->Image_Cool->Object().ActiveSelf());
    // Unlike SetCool, which takes seconds, this takes milliseconds.
    potion->SetPkCool(HourAndHalf);
    EXPECT_EQ(potion->_Text_Cool->GetText(), "01:30:00");
}

TEST_F(TimeLimitsTest, TheTimeLimitHidesItself) {
    auto limit = Make<Quest_TimeLimit>();
    limit->TimeLimit(HourAndHalf, "산적을 물리치세요");
    EXPECT_EQ(limit->Text_TimeLimit->GetText(), "01:30:00");
    // The short limit replaces the long one, which would still be shown after 3 seconds.
    limit->TimeLimit(2000, "");
    App::RunFrames(60 * 3);
    EXPECT_FALSE(limit->_Obj_TimeLimit->ActiveSelf());
}

TEST_F(TimeLimitsTest, AButtonStaysWhileSomebodyListens) {
    const auto panel = Make<Quest_TimeLimit>();
    int presses = 0;
    EXPECT_TRUE(panel->AddButtonLisner("map", [&] { presses++; }));
    // A name can be taken only once. The refused listener isn't called either, so one press gives
    // 1 + 100 and not 111.
    EXPECT_FALSE(panel->AddButtonLisner("map", [&] { presses += 10; }));
    EXPECT_TRUE(panel->AddButtonLisner("quest", [&] { presses += 100; }));
    panel->SetButton("던전 포기", "");
    panel->OnClick();
    EXPECT_EQ(presses, 101);
    // "map" still listens, so the button has to stay.
    EXPECT_TRUE(panel->RemoveLisner("quest"));
    EXPECT_TRUE(panel->_Obj_Button->ActiveSelf());
    panel->Clear_On_MapLoad();
    panel->OnClick();
    EXPECT_EQ(presses, 101);
    EXPECT_FALSE(panel->_Obj_Button->ActiveSelf());
}

TEST_F(TimeLimitsTest, TheMessageUnderAButtonIsSeen) {
    const auto panel = Make<Quest_TimeLimit>();
    const SceneObject& message = panel->Text_EscapeMsg->Object();
    panel->SetButton("던전 포기", "지금 나가면 보상이 없습니다.");
    EXPECT_TRUE(message.ActiveSelf());
    panel->Clear_On_MapLoad();
    EXPECT_FALSE(message.ActiveSelf());
}

TEST_F(TimeLimitsTest, TheSecondTimeLimitKeepsTheUnitsThatItBeganWith) {
    const auto limit = Make<SimpleTimeLimit>();
    // Parts of a second are dropped, not rounded: 59'500 gives 59 seconds and not a minute.
    for (const auto& [milliseconds, text] :
         {std::pair(HourAndHalf, "1시간 30분"), {61'500u, "1분 1초"}, {59'500u, "59초"}}) {
        limit->TimeLimit(milliseconds, "");
        EXPECT_EQ(limit->Text_TimeLimit->GetText(), text);
    }
    limit->OffTimeLimit();
    EXPECT_FALSE(limit->_Obj_TimeLimit->ActiveSelf());
}

TEST_F(TimeLimitsTest, HelpForAQuestIsOfferedOnItsMap) {
    constexpr int Map = 101, OtherMap = 102, Quest = 3;
    // Declared before offers, and so destroyed after it: the table points to this row.
    _TextData_QuestHelp help;
    const ChangedForNow offers(TextDataHolder::GetTextData_QuestHelp().Dic_QuestHelp,
                               {{TextData_QuestHelp::MakeKey(Map, 0, Quest), &help}});
    const auto panel = Make<Quest_TimeLimit>();
    // The map has to be set first, since no frame runs between the call and the look at the
    // result.
    const auto isOffered = [&](int map) {
        game->MyMapIndex = map;
        panel->ActiveQuestHelp();
        return panel->_Obj_Help->ActiveSelf();
    };
    for (const bool isAccepted : {false, true}) {
        game->mainQuest->QuestStart(Quest, isAccepted);
        EXPECT_TRUE(isOffered(Map));
        EXPECT_FALSE(isOffered(OtherMap));
    }
    // The quest is still the same and so is the map; being done is enough to end the offer.
    game->mainQuest->IsClear = true;
    EXPECT_FALSE(isOffered(Map));
}
