// The window of events: its tabs, and what its pages show, ask for and do with the answers.
#include "ui/events/EventWindowFixture.h"

#include "engine/ui/ScrollView.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "net/Requests.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/ResultCodes.h"
#include "tables/events/EventPageTables.h"
#include "tables/events/EventTables.h"
#include "ui/events/AccessTimeCon.h"
#include "ui/events/AccumulatePaymentCon.h"
#include "ui/events/AttendanceEventCon.h"
#include "ui/events/CommonUseListCon.h"
#include "ui/events/ExchangeEventCon.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/events/ListItem_Event_Clickable.h"
#include "ui/events/LoginCheckCon.h"
#include "ui/events/NewOrReturnMemberAttendCon.h"
#include "ui/events/PayBackEventCon.h"
#include "ui/events/SevenDayMissionCon.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/events/DiscountSalesCon.h"
#include "ui/shops/UICon_CashShop.h"

using EventWindowTest = EventWindowFixture;

// The calendar's tab is expected although the list holds no calendar event here; the other two
// follow from the two events set below.
TEST_F(EventWindowTest, ShowsTheTabsOfWhatRuns) {
    list.m_AccessSum = Running();
    list._PayBackEventInfo = Running();
    Open();
    EXPECT_TRUE(IsTabShown(Kind::LoginCheck) && IsTabShown(Kind::AccessTime) && IsTabShown(Kind::PayBack));
    EXPECT_FALSE(IsTabShown(Kind::Exchange) || IsTabShown(Kind::SevenDayMission));
}

TEST_F(EventWindowTest, BeginsWithTheCalendarAndForgetsItsPageWhenItCloses) {
    list._PayBackEventInfo = Running();
    Open();
    EXPECT_EQ(window->currentEvent, Kind::LoginCheck);
    EXPECT_TRUE(IsUnfolded(Kind::LoginCheck));
    Press(Kind::PayBack);
    // FindEventCon may find nothing, as the test of the first payment shows, so it suits a check
    // that must not bring up a page by itself.
    EXPECT_FALSE(IsShown(window->FindEventCon(_loginCheckCon)) || IsUnfolded(Kind::LoginCheck));
    window->Close();
    EXPECT_FALSE(IsShown(window));
    // Max stands for no page at all.
    EXPECT_EQ(window->currentEvent, Kind::Max);
    EXPECT_FALSE(IsShown(window->FindEventCon(_PayBackEventCon))) << "or it would be seen until the next list comes";
}

TEST_F(EventWindowTest, PaysBackWhatIsDue) {
    // The amount has four digits so that the check of the text also covers the comma between
    // thousands.
    list._PayBackEventInfo = Running<PayBackEvent>([](auto payBack) { payBack.Due = 1234; });
    Open();
    Press(Kind::PayBack);
    EXPECT_EQ(window->PayBackEventCon()->_Text_PayBackDia->GetText(), "1,234");
    window->PayBackEventCon()->ClickPayBackRequest();
    ExpectSent<CP_PAYBACK_REQUEST>();
}

TEST_F(EventWindowTest, HasAPageForTheFirstPaymentThatNoTabOpens) {
    Open();
    window->ClickMainTab(ToInt(Kind::FirstPayment));
    // Clicking the tab must not have made the page. The accessor in the next line does yield one,
    // so this check has to come first.
    EXPECT_FALSE(window->FindEventCon(_firstPaymentCon));
    const auto page = window->firstPaymentConTodaysBuff();
    ASSERT_TRUE(page && page->Object().FindBelow("Button_GoShop"));
    EXPECT_EQ(page->Object().Parent(), window->MainCon);
}

TEST_F(EventWindowTest, DoesntOpenWhileTheServerHidesIt) {
    // What SetUp and the opening of the game have sent is dropped, so that the check for an empty
    // list below speaks of this opening alone.
    Sent().Clear();
    Game().dic_HideUI.Set(enum_UICon::UICon_Event, true);
    // The manager is called directly because Open() of the fixture asserts that there is a window
    // and expects a CP_EventList.
    manager->UIOpen(enum_UICon::UICon_Event);
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Event));
    EXPECT_TRUE(Sent().Empty());
    // The flag lies in Game() and not in the fixture, so the test takes it back itself.
    Game().dic_HideUI.Clear();
}

namespace {
// The player has come on five days, on the last three of them in a row.
class EventCalendarTest : public EventWindowFixture {
protected:
    static constexpr int Today = 5, LaterDay = 31; // LaterDay: the calendar has fewer days
    void SetUp() override {
        EventWindowFixture::SetUp();
        list.m_AttendInfo = Running<CalendarEvent>([](auto calendar) {
            calendar.LastDay = Today;
            calendar.DaysInRow = 3;
        });
        // The loop includes LaterDays itself, the entry for the reward that later days share. From
        // FirstInRow on, an entry also asks for as many days in a row as its index says; those
        // before it ask for 0.
        for (int i = 0; i <= CalendarRewards::LaterDays; ++i)
            list.m_AttendRewardInfo[i] = Reward(RewardKind::Coin, 0, 15000, i >= CalendarRewards::FirstInRow ? i : 0);
        Open();
        page = window->loginCheckCon();
    }
    // Days count from 1 and the list from 0, so day 5 is element 4. LaterDay has no element of its
    // own and must not be passed here.
    Ref<ListItem_Event_Clickable> Day(int number) const { return page->list_Event_Clickable[number - 1]; }
    void ComesUntilLaterDay() {
        // CalendarEvent is a view of the record it is given: writing through this temporary
        // changes the event that Game() holds.
        CalendarEvent{*Game().eventAttendInfo}.LastDay = LaterDay;
        // Days 6 to 31 are added with 0, which means that the player hasn't been shown their
        // stamps yet. Showing them turns the value into 1.
        for (int day = Today + 1; day <= LaterDay; ++day) Game().dic_event_AttendReward.Add(day, 0);
        // The records were changed without a message from the server, so the page has to be opened
        // again to take them in.
        page->Open();
    }
    Ref<LoginCheckCon> page;
};
} // namespace

// The stamp of the newest day comes with a delay and an effect, those of earlier days are there at
// once. Once told, a day counts as an earlier one.
TEST_F(EventCalendarTest, StampsEachNewDayOnce) {
    EXPECT_EQ(page->Text_Attend_C->GetText(), "3일 연속 출석");
    EXPECT_TRUE(IsShown(Day(Today - 1)->Go_AttainCheck));
    // Day 5 is reached but its stamp is still to come; day 6 isn't reached at all. Both look the
    // same until the frames below have run.
    EXPECT_FALSE(IsShown(Day(Today)->Go_AttainCheck) || IsShown(Day(Today + 1)->Go_AttainCheck));
    App::RunFrames(10, 0.1);
    EXPECT_TRUE(IsShown(Day(Today)->Go_AttainCheck) && IsShown(Day(Today)->EFF_Stamp));
    // Each day in the dictionary must be marked as told, the earlier ones too, or the next opening
    // would stamp them anew.
    for (const auto& [number, told] : Game().dic_event_AttendReward) EXPECT_EQ(told, 1) << number;
    // On a second opening the mark stays and the effect doesn't play again.
    page->Open();
    EXPECT_TRUE(IsShown(Day(Today)->Go_AttainCheck));
    EXPECT_FALSE(IsShown(Day(Today)->EFF_Stamp));
}

TEST_F(EventCalendarTest, AllLaterDaysShareAReward) {
    // On day 5 the shared item is hidden; it appears once the player is past the days that have
    // their own rows.
    EXPECT_FALSE(IsShown(page->ListItem_ExtraAttend));
    ComesUntilLaterDay();
    EXPECT_TRUE(IsShown(page->ListItem_ExtraAttend));
    // A day without a row of its own is marked as told as well, so its stamp isn't repeated
    // either.
    EXPECT_EQ(Game().dic_event_AttendReward[LaterDay], 1);
}

TEST_F(EventCalendarTest, ANewCalendarBeginsWithItsFirstDay) {
    ComesUntilLaterDay();
    // Running() raises lastEvent, so this calendar has another uEUnique than the one from SetUp,
    // and its LastDay falls from 31 to 1.
    list.m_AttendInfo = Running<CalendarEvent>([](auto calendar) { calendar.LastDay = 1; });
    Arrives(list);
    // Day 1 had its stamp in the old calendar. The new one must drop that and the shared item
    // before it stamps the day again.
    EXPECT_FALSE(IsShown(page->ListItem_ExtraAttend) || IsShown(Day(1)->Go_AttainCheck));
    App::RunFrames(10, 0.1);
    EXPECT_TRUE(IsShown(Day(1)->Go_AttainCheck) && IsShown(Day(1)->EFF_Stamp));
}

namespace {
// The player has come back and has been there on two of three days, whose rewards wait.
class EventReturnTest : public EventWindowFixture {
protected:
    // Three rewards fill rows 11, 12 and 13, counted from 0, so row 10 is the last one that stays
    // empty.
    enum : int { BeforeThem = 10, First, Second }; // the event uses the last of fourteen rows
    void SetUp() override {
        EventWindowFixture::SetUp();
        // Each bit is a day, the lowest one the first: 0b11 says that days one and two are reached
        // and the third isn't.
        list._ReturnUserInfo = Running<AttendanceEvent>([](auto days) { days.Reached = 0b11; });
        // The number of filled rewards gives the event its length, here three days.
        for (int i = 0; i < 3; ++i) list._ReturnUserRewardItemList[i] = Potions(1);
        Open();
        Press(Kind::NewOrReturnMemberAttend);
        page = window->newOrReturnMemberAttendCon();
    }
    Ref<ListItem_NewMemberDay> Row(int place) const { return page->ListItem_NewMemberDay[place]; }
    // The claim counts days from 1: the row Second claims day 2.
    void ExpectClaimOf(int day) { ExpectClaim(EventClaim::Attendance, day, list._ReturnUserInfo.uEUnique); }
    // The event is looked up at each call, so the result includes what the last answer has
    // changed.
    static uint32_t Taken() { return AttendanceEvent{*Game().dic_Event[Kind::NewOrReturnMemberAttend]}.Taken; }
    Ref<NewOrReturnMemberAttendCon> page;
};
} // namespace

TEST_F(EventReturnTest, ListsItsDays) {
    EXPECT_EQ(page->Text_Title->GetText(), "복귀 출석");
    // Rows that the event doesn't use are hidden, not left blank.
    EXPECT_FALSE(IsShown(Row(BeforeThem)));
    EXPECT_EQ(Row(Second)->Text_Day->GetText(), "2일차");
}

// An answer names the kind of claim but not the day. That is why a second press is held back until
// the first has its answer, and why a refusal has to free the page for another try.
TEST_F(EventReturnTest, OneDayIsClaimedAtATime) {
    ASSERT_TRUE(Tap(&Row(Second)->Button_Type1_Reward->Object()));
    ExpectClaimOf(2);
    Row(First)->ClickReward();
    EXPECT_TRUE(Sent().Empty()) << "the answer wouldn't say for which of them it is";
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Awaited"));
    // The refusal must end the wait without marking the day; the press after it then sends the
    // same claim again.
    Answer(EventAnswer::Return, 0, ENUM_ALL_ERROR_FAILED);
    EXPECT_FALSE(IsShown(Row(Second)->Obj_Complete)) << "the server has refused";
    Row(Second)->ClickReward();
    ExpectClaimOf(2);
}

TEST_F(EventReturnTest, APressTakesItsOwnDay) {
    Row(Second)->ClickReward();
    ExpectClaimOf(2);
    Answer(EventAnswer::Return);
    // The reward window opens some frames after the answer, not within it.
    App::RunFrames(15);
    EXPECT_TRUE(IsShown(Row(Second)->Obj_Complete));
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
    EXPECT_TRUE(Sent().Empty()) << "the other day waits for its own press";
    // Day 2 is bit 1, so its claim alone gives 0b10. Bit 0 stays clear because day 1 hasn't been
    // claimed.
    EXPECT_EQ(Taken(), 0b10u);
}

TEST_F(EventReturnTest, AnEndOnTheWayShowsWhatHasCome) {
    Row(Second)->ClickReward();
    ExpectClaimOf(2);
    // The event goes away between the claim and its answer. What the reward window shows therefore
    // can't be read from dic_Event when the answer comes.
    Game().dic_Event.Remove(Kind::NewOrReturnMemberAttend);
    Answer(EventAnswer::Return);
    App::RunFrames(15);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
}

TEST_F(EventReturnTest, AClaimOfTheOlderWindowIsNotTakenForThisPage) {
    // This claim goes out past the page, with place 0 where the page's own places begin at 1. Its
    // answer has the same type as one for the page, so the page must know whether it has asked.
    Game().networkMain->EventReward(EventClaim::Attendance, 0, list._ReturnUserInfo.uEUnique);
    Answer(EventAnswer::Return);
    App::RunFrames(15);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
}

TEST_F(EventWindowTest, AnEventThatIsOverIsLeft) {
    list.m_AttendanceEvent = Running();
    list.m_AttendanceEvent_Reward[0] = Potions(1);
    Open();
    // The server still lists the event as running; just the client's own record says that it ended
    // ten seconds ago. The press on the tab has to notice that.
    Game().dic_Event[Kind::EventAttend]->uEndTime = now - 10;
    Press(Kind::EventAttend);
    EXPECT_FALSE(IsTabShown(Kind::EventAttend) || IsShown(window->attendanceEventCon()));
    EXPECT_EQ(window->currentEvent, Kind::LoginCheck);
    EXPECT_TRUE(IsShown(window->loginCheckCon()));
    // The message that the event is over needs a few more frames to open.
    App::RunFrames(4);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1));
}

// Times here are seconds after SetUp. The checks fall at about 61, 122 and 183, and the event's
// end is moved to 70, between the first two.
TEST_F(EventWindowTest, TheListIsAskedForAgainOnceAnEventIsOver) {
    list.m_AttendanceEvent = Running();
    Open();
    // Looks for the list's request among others, since a whole minute may bring messages that have
    // nothing to do with events.
    const auto asksInAMinute = [this] {
        Pass(61);
        return !SentAmongOthers<CP_EventList>().Empty();
    };
    EXPECT_FALSE(asksInAMinute());
    // Both copies are changed: the one in Game() lets the client see the end, and the one in the
    // list makes the server's next answer repeat an event that is already over.
    list.m_AttendanceEvent.uEndTime = now + 70;
    Game().dic_Event[Kind::EventAttend]->uEndTime = now + 70;
    EXPECT_TRUE(asksInAMinute()) << "or its dots and its tab would stay until the window is opened again";
    Arrives(list);
    // An ended event that is listed again must not count as newly ended, or each answer would lead
    // to the next request.
    EXPECT_FALSE(asksInAMinute()) << "the server lists it all the same";
}

TEST_F(EventWindowTest, LaterListsOnlyEndWhatIsOver) {
    list.m_AttendanceEvent = Running();
    list.m_AttendanceEvent_Reward[0] = Potions(1);
    Open();
    Press(Kind::EventAttend);
    // The same list once more must not throw the player back to the calendar or fold the
    // attendances away.
    Arrives(list);
    EXPECT_EQ(window->currentEvent, Kind::EventAttend);
    EXPECT_TRUE(IsUnfolded(Kind::EventAttend) && IsShown(window->AttendLine)) << "they stay unfolded";
    // An empty record is how the list says that there is no such event. The open page then gives
    // way to the calendar.
    list.m_AttendanceEvent = {};
    Arrives(list);
    EXPECT_EQ(window->currentEvent, Kind::LoginCheck);
    EXPECT_TRUE(IsShown(window->loginCheckCon()) && !IsShown(window->attendanceEventCon()));
}

TEST_F(EventWindowTest, TimeIsRewardedWhenItIsReached) {
    enum : int { Reached, NotYet };
    // 119 seconds lie between the two steps: enough for the 90 of the first and one short of the
    // 120 of the second. They are also one whole minute, so rounding up would show 2.
    list.m_AccessSum = Running<PlayedTimeEvent>([](auto played) { played.Seconds = 119; });
    list.m_AccessSumRewardItemList[Reached] = Potions(1, 90);
    list.m_AccessSumRewardItemList[NotYet] = Reward(RewardKind::Coin, 0, 500, 120);
    Open();
    Press(Kind::AccessTime);
    const auto page = window->accessTimeCon();
    EXPECT_TRUE(page->Text_SumTimeExplain->GetText().starts_with("오늘 접속 시간 1분")) << "whole minutes";
    const auto& steps = page->ListItem_AccessTime_Step;
    // Just the two filled rewards get rows; the rest of the list's array is left out.
    ASSERT_EQ(steps.Count(), 2);
    EXPECT_EQ(steps[NotYet]->Img_Bg->SpriteName(), "UI_AccessTimeCon_slot_2");
    // ClickReward is called directly, so the step itself has to refuse and can't rely on a button
    // that takes no touches.
    steps[NotYet]->ClickReward();
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(Tap(&steps[Reached]->Button_Try->Object()));
    // Steps of played time are claimed by places from 1, so element 0 asks for 1.
    ExpectClaim(EventClaim::PlayedTime, 1, list.m_AccessSum.uEUnique);
    // The first claim has no answer yet, so this press brings a toast and no second claim.
    steps[Reached]->ClickReward();
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.EVENT.ACCESSTIME.RECEIVECOOL"));
    Answer(EventAnswer::PlayedTime);
    EXPECT_TRUE(IsShown(steps[Reached]->Text_Complete));
}

namespace {
// There are rewards for the player's level and for the next one.
class EventLevelsTest : public EventWindowFixture {
protected:
    enum : int { Reached, Next };
    void SetUp() override {
        EventWindowFixture::SetUp();
        list.m_LevelUpEventData = Running();
        // The levels asked for are taken from the player, so the tests hold whatever level the
        // base fixture gives him.
        list.m_LevelUpEventData_Reward[Reached] = Potions(1, me->level);
        list.m_LevelUpEventData_Reward[Next] = Potions(1, me->level + 1);
        Open();
        Press(Kind::LevelUp);
        page = window->levelAttainCon();
    }
    Ref<ListItem_LevelAttain> Row(int place) const { return page->_List_LevelAttain[place]; }
    // The result is a view of the record in Game(), not a copy of its values: a test can also
    // write through it.
    static LevelEvent Event() { return {*Game().dic_Event[Kind::LevelUp]}; }
    Ref<LevelAttainCon> page;
};
} // namespace

TEST_F(EventLevelsTest, OneCharacterGetsTheRewards) {
    ASSERT_TRUE(Tap(&Row(Reached)->_Button_Confirm->Object()));
    EXPECT_TRUE(Sent().Empty()) << "the player is asked first";
    // Stands for the player's yes. The claim is sent from here and not from the press on the row.
    page->ConfirmReward(true);
    // Levels are claimed by places from 0, unlike the steps of played time.
    ExpectClaim(EventClaim::Level, Reached, list.m_LevelUpEventData.uEUnique);
    Answer(EventAnswer::Level);
    // The answer ties the event to this character; the same field set to Another locks the page
    // for him.
    EXPECT_EQ(Event().WhoseLevels, LevelsOf::This);
    EXPECT_TRUE(IsShown(Row(Reached)->_Obj_Complete));
}

TEST_F(EventLevelsTest, ARewardWaitsOnceItsLevelIsReached) {
    Row(Next)->ClickReward();
    EXPECT_TRUE(HasToast("UI.LEVELUP_EVENT.ERROR.LACK_LEVEL"));
    // A pale button still answers a press, here with the toast that tells why nothing is given.
    EXPECT_TRUE(Row(Next)->_Button_Confirm->IsPale());
    me->level++;
    // Changing the level by itself tells nobody. The page redraws its buttons on this news.
    News::Tell(Refresh::Level);
    EXPECT_FALSE(Row(Next)->_Button_Confirm->IsPale());
}

TEST_F(EventLevelsTest, TheListScrollsToTheNextReward) {
    // With each reward asking for the present level no next one is left, so the list has to stop
    // at its end, position 1.
    for (EventInfo_2& reward : list.m_LevelUpEventData_Reward) reward = Potions(1, me->level);
    Arrives(list);
    page->SetLevelUp(true);
    EXPECT_NEAR(page->ScrollRect_Progress->HorizontalPosition(), 1, 0.01f) << "all levels are reached";
}

TEST_F(EventLevelsTest, OtherCharactersGetNothing) {
    Event().WhoseLevels = LevelsOf::Another;
    // The record was changed directly, so the page is set up again before its lock is checked.
    page->SetLevelUp(false);
    EXPECT_TRUE(IsShown(page->_Image_Lock));
    // The level is high enough for this row, so it is the lock alone that keeps the claim back.
    Row(Reached)->ClickReward();
    EXPECT_TRUE(Sent().Empty());
}

namespace {
// The player can exchange potions for three things. He has enough potions for the first one.
class ExchangeTest : public EventWindowFixture {
protected:
    // Held is also the price of the usual thing, so a single exchange uses up all potions.
    static constexpr int Held = 1000, Usual = 0, TooDear = 1, SoldOut = 2;
    void SetUp() override {
        EventWindowFixture::SetUp();
        list.m_ExchangeEvent = Running<ExchangeEvent>([](auto exchange) {
            exchange.Thing = Potion;
            exchange.Held = Held;
        });
        for (int i : {Usual, TooDear, SoldOut})
            list.m_ExchangeProductList[i] = Listed<ExchangeProduct>([i](auto product) {
                // Products are numbered from 1, and this number goes into the claim: element 0 is
                // claimed as 1.
                product.Number = static_cast<uint8_t>(i + 1);
                product.Item = GuardingCharm;
                product.Count = 1;
                // One potion more than the player has, 1001 against 1000, so the smallest gain
                // makes it affordable.
                product.Price = i == TooDear ? Held + 1 : Held;
                product.Most = 5;
                // The sold out thing has an affordable price and has reached its limit of 5, so
                // the two reasons for refusing are tested apart.
                product.Exchanged = i == SoldOut ? 5 : 0;
            });
        Open();
        Press(Kind::Exchange);
        page = window->exchangeEventCon();
    }
    Ref<ExchangeEventCon> page;
};
} // namespace

TEST_F(ExchangeTest, TellsWhatCantBeExchanged) {
    const auto& rows = page->list_ListItem_Event_Exchange;
    EXPECT_FALSE(rows[TooDear]->Button_Type1_Buy->TakesTouches);
    EXPECT_EQ(rows[SoldOut]->Text_Limit->GetText(), "[5 / 5]");
    EXPECT_TRUE(IsShown(rows[SoldOut]->Obj_Complete));
}

TEST_F(ExchangeTest, HoldsTheWindowUntilItsAnswer) {
    const auto row = page->list_ListItem_Event_Exchange[Usual];
    // The refusal comes first because it leaves the potions untouched, so the second round can
    // press the same button again.
    for (const int result : {ENUM_ALL_ERROR_FAILED, SUCCESS}) {
        ASSERT_TRUE(Tap(&row->Button_Type1_Buy->Object()));
        ExpectClaim(EventClaim::Exchange, 1, list.m_ExchangeEvent.uEUnique);
        // While the request is pending, neither another tab nor Close may take the player away
        // from the page.
        window->ClickMainTab(ToInt(Kind::LoginCheck));
        window->Close();
        EXPECT_TRUE(IsShown(window) && window->currentEvent == Kind::Exchange);
        Answer(EventAnswer::Exchange, 0, result);
        // A refusal must clear this as well, or the window could no longer be left.
        EXPECT_FALSE(page->isRequestPending);
    }
    // The value of the answer is what the player has left: 1000 less the price of 1000. The count
    // of exchanges is 1 after two claims because the refused one doesn't count.
    EXPECT_EQ(page->Text_GoodsCnt->GetText(), "0");
    EXPECT_EQ(row->Text_Limit->GetText(), "[1 / 5]");
}

TEST_F(ExchangeTest, AYesRepeatsTheLastOne) {
    page->ClickConfirmExchangeEvent(true);
    EXPECT_TRUE(Sent().Empty()) << "there was none";
    page->list_ListItem_Event_Exchange[Usual]->ClickBuy();
    ExpectClaim(EventClaim::Exchange, 1, list.m_ExchangeEvent.uEUnique);
    // The answer leaves the player with as many potions as before, so that he can afford the
    // repetition.
    Answer(EventAnswer::Exchange, Held);
    page->ClickConfirmExchangeEvent(false);
    EXPECT_TRUE(Sent().Empty());
    page->ClickConfirmExchangeEvent(true);
    ExpectClaim(EventClaim::Exchange, 1, list.m_ExchangeEvent.uEUnique);
}

TEST_F(ExchangeTest, FollowsWhatThePlayerHas) {
    // With 1001 potions the dear thing, whose price is 1001, can be bought without opening the
    // page again.
    Tell(EventNumber::HeldForExchange, Held + 1);
    EXPECT_EQ(page->Text_GoodsCnt->GetText(), "1,001");
    EXPECT_TRUE(page->list_ListItem_Event_Exchange[TooDear]->Button_Type1_Buy->TakesTouches);
}

TEST_F(ExchangeTest, ALateAnswerFindsThePlayerElsewhere) {
    page->list_ListItem_Event_Exchange[Usual]->ClickBuy();
    ExpectClaim(EventClaim::Exchange, 1, list.m_ExchangeEvent.uEUnique);
    // The time running out ends the wait, so the tab in the next line works although no answer has
    // come.
    Requests::EndAll(RequestEnd::TimedOut);
    window->ClickMainTab(ToInt(Kind::LoginCheck));
    Answer(EventAnswer::Exchange, 0);
    EXPECT_TRUE(IsShown(window->loginCheckCon()) && !IsShown(page));
    // The late answer still has to reach the record: the potions are gone even though the page
    // isn't shown and must not come back.
    EXPECT_EQ(ExchangeEvent{*Game().dic_Event[Kind::Exchange]}.Held, 0);
    window->Close();
    EXPECT_FALSE(IsShown(window));
}

namespace {
// The player has paid enough for the first two steps.
class EventPaymentsTest : public EventWindowFixture {
protected:
    // Places count from 0, so Reached is the second step and NotYet the third.
    enum : int { Reached = 1, NotYet }; // steps by their places in the list
    void SetUp() override {
        EventWindowFixture::SetUp();
        list.m_AccumulatePaymentEvent = Running<PaymentEvent>([](auto payment) { payment.Paid = 10'000; });
        Open();
        Press(Kind::AccumulatePayment);
        page = window->accumulatePaymentCon();
    }
    Ref<ListItem_AccumulatePayment> Row(int step) const { return page->_List_AccumulatePayment_Reward[step]; }
    Ref<AccumulatePaymentCon> page;
};
} // namespace

TEST_F(EventPaymentsTest, ReachSteps) {
    // The steps come from the client's table, and the event itself brings just the sum that was
    // paid.
    EXPECT_EQ(page->_List_AccumulatePayment_Reward.Count(),
              TextDataHolder::GetTextData_AccumulatePayment().dic_AccumulatePayment.Count());
    EXPECT_TRUE(IsShown(Row(Reached)->_obj_Badge));
    EXPECT_FALSE(IsShown(Row(NotYet)->_obj_Badge) || Row(NotYet)->_Btn_Recieve->TakesTouches);
    ASSERT_TRUE(Tap(&Row(Reached)->_Btn_Recieve->Object()));
    // The claim counts steps from 1, while the message below counts the same step from 0.
    ExpectClaim(EventClaim::Payment, Reached + 1, list.m_AccumulatePaymentEvent.uEUnique);
    SP_Event_Process taken;
    taken.iType = EventNumber::PaymentTaken;
    // For this kind of message uEUnique holds the step and not the number of an event.
    taken.uEUnique = Reached;
    Arrives(taken);
    EXPECT_TRUE(IsShown(Row(Reached)->_Text_Complete));
    EXPECT_FALSE(IsShown(Row(Reached)->_Btn_Recieve) || IsShown(Row(Reached)->_obj_Badge));
}

TEST_F(EventPaymentsTest, CanStandInPairs) {
    // Three groups of two halves give six places, more than the steps that are left below, so that
    // unused places can be checked too.
    Templates::SetLayout("PaymentPairs", "AccumulatePaymentCon bare\n  _List_AccumulatePayment_Reward x1\n"
                                         "  _ListItem_RewardGroup x3\n    _Arr_Item_AccumulatePayment x2\n");
    const auto paired = Templates::Make<AccumulatePaymentCon>("PaymentPairs", canvas);
    // A reference, so the loop shortens the dictionary in Game() itself, which SetList then reads.
    // The page from SetUp keeps the rows it has already made.
    auto& steps = Game().dic_Event_AccumulatePayment;
    while (steps.Count() > 3) steps.Remove(steps.Count() - 1);
    paired->SetList();
    const auto half = [&](int group, int place) {
        return paired->_ListItem_RewardGroup[group]->_Arr_Item_AccumulatePayment[place];
    };
    // Step n stands in group n / 2 at place n % 2: step 1 is the second half of group 0, and step
    // 2 the first half of group 1.
    EXPECT_EQ(half(0, 1)->_Arr, Row(1)->_Arr);
    EXPECT_EQ(half(1, 0)->_Arr, Row(2)->_Arr);
    EXPECT_TRUE(IsShown(half(0, 0)) && IsShown(half(0, 1)) && IsShown(half(1, 0)));
    // Three steps leave the second half of group 1 empty, and group 2 is hidden as a whole.
    EXPECT_FALSE(IsShown(half(1, 1)) || IsShown(paired->_ListItem_RewardGroup[2]));
}

TEST_F(EventPaymentsTest, APressOnAStepListsItsRewards) {
    constexpr int Rewards = 2;
    Row(Reached)->ClickProduct();
    const auto& listed = page->_DetailsCon->_ListItem_Detail;
    // The last reward is at index 1 and shown; the row after it exists but stays hidden.
    EXPECT_TRUE(IsShown(listed[Rewards - 1]));
    EXPECT_FALSE(IsShown(listed[Rewards]));
}

TEST_F(EventPaymentsTest, StayInViewUntilTheShopOpens) {
    BringMainScreen();
    App::RunFrames(2);
    // A reference to the shop's own lock, so the loop can close and open it for the player.
    bool& isLocked = Game()._PlayData->_UILock[ToInt(enum_UICon::UICon_CashShop)];
    for (const bool locked : {true, false}) {
        isLocked = locked;
        page->ClickShop();
        Requests::EndAll(RequestEnd::Refused); // the server doesn't open it, either
        EXPECT_TRUE(IsShown(page)) << locked;
    }
    // Opening the shop isn't enough to hide the page: that waits until the goods have arrived, or
    // the player would see neither.
    const auto shop = WindowFixture::Open<UICon_CashShop>(enum_UICon::UICon_CashShop);
    EXPECT_TRUE(IsShown(page)) << "the shop waits for its goods";
    Arrives(SP_CashShopInfo());
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(shop));
    EXPECT_FALSE(page->Object().ActiveSelf());
}

namespace {
// Three days are open. The player has done one mission, on the second of them, and has points for two rewards.
class EventMissionsTest : public EventWindowFixture {
protected:
    static constexpr int SecondDay = 1, LastDay = 2; // from 0, as their tabs
    static constexpr int Done = 1;                   // the mission's place on its day
    // A mission's place in the week is its day times the missions of a day, plus its place on that
    // day.
    static constexpr int DoneInWeek = SecondDay * Limits::WeekMissions + Done;
    static constexpr int Reached = 1, NotYet = 2; // rewards for points
    void SetUp() override {
        EventWindowFixture::SetUp();
        list.m_SevenDayMissionInfo = Running<SevenDaysEvent>([](auto week) {
            week.LastDay = LastDay;
            week.Goal = Limits::WeekDays * Limits::WeekMissions;
            // Enough for the rewards 0 and 1, with 4 points over. The remainder must not open
            // reward 2.
            week.Points = NotYet * Limits::WeekPoints + 4;
        });
        for (int i = 0; i < Limits::WeekDays * Limits::WeekMissions; ++i)
            list.m_SevenDayMission_Reward[i] = Listed<DayMission>([i](auto mission) {
                mission.Kind = ToInt(enum_Achievement_Goal::Kill_Monster);
                mission.Goal = 3;
                // A single mission stands at 3 of 3, the others at 1 of 3, so a dot on any day can
                // be traced to this one.
                mission.Reached = i == DoneInWeek ? 3 : 1;
                mission.Item = Potion;
            });
        for (int i = 0; i < Limits::WeekDays; ++i)
            list.m_SevenDayMission_AchieveReward[i] = Reward(RewardKind::Free_Dia, 0, 100);
        Open();
        Press(Kind::SevenDayMission);
        page = window->sevenDayMissionCon();
    }
    Ref<SevenDayMissionCon> page;
};
} // namespace

TEST_F(EventMissionsTest, OpenDayByDay) {
    EXPECT_EQ(page->Text_DayTab[SecondDay]->GetText(), "2일차");
    // LastDay is 2, so the third tab is the last that can be pressed and the fourth is still
    // closed.
    EXPECT_TRUE(page->MainTab_0[LastDay]->TakesTouches && !page->MainTab_0[LastDay + 1]->TakesTouches);
}

TEST_F(EventMissionsTest, AreCountedWhileThePlayerLooksAtThem) {
    ASSERT_TRUE(Tap(&page->MainTab_0[SecondDay]->Object()));
    SP_Event_Process count;
    count.iType = EventNumber::MissionCount;
    // Here uEUnique is the mission's place in the week, counted from 0.
    count.uEUnique = SecondDay * Limits::WeekMissions; // the first one of that day
    count.iVar = 2;
    Arrives(count);
    // The count goes from 1 to 2 in the row that is already on view, without another press on the
    // tab.
    EXPECT_EQ(page->ListItem_SevenDayMission[0]->Text_Achieve->GetText(), "(2/3)");
}

TEST_F(EventMissionsTest, PayOnceTheyAreDone) {
    const auto dot = page->ObjArr_SevenDayMissionBadge[SecondDay];
    EXPECT_TRUE(IsShown(dot));
    ASSERT_TRUE(Tap(&page->MainTab_0[SecondDay]->Object()));
    const auto row = page->ListItem_SevenDayMission[Done];
    ASSERT_TRUE(Tap(&row->Button_Type1_Reward->Object()));
    // The row's place on its day is 1, but the claim has to name its place in the whole week.
    ExpectClaim(EventClaim::Mission, DoneInWeek, list.m_SevenDayMissionInfo.uEUnique);
    Answer(EventAnswer::Mission);
    EXPECT_TRUE(IsShown(row->Text_Complete));
    // The day had just this one reward waiting, so taking it clears the dot of the day's tab.
    EXPECT_FALSE(IsShown(dot));
}

TEST_F(EventMissionsTest, TheirPointsPay) {
    const auto& rewards = page->ListItem_SevenDayMissionAchieve;
    // A filter covers the rewards for which the points don't suffice yet.
    EXPECT_TRUE(IsShown(rewards[NotYet]->Image_Filter));
    ASSERT_TRUE(Tap(&rewards[Reached]->Button_Achieve->Object()));
    ExpectClaim(EventClaim::MissionPoints, Reached, list.m_SevenDayMissionInfo.uEUnique);
    Answer(EventAnswer::MissionPoints);
    EXPECT_TRUE(IsShown(rewards[Reached]->EFF_Stamp_Loop));
}

TEST_F(EventWindowTest, TodaysBonusesEnd) {
    enum : int { Over, Runs };
    for (const int bonus : {Over, Runs})
        list.m_TodaysBuffList[bonus] = Running<BonusOfToday>([](auto values) {
            values.Kind = TodaysBonus::Exp;
            // Hour 24 lets the bonus hold until the end of the day, so the test doesn't depend on
            // the hour at which it runs.
            values.ToHour = 24;
        });
    Open();
    // The bonus ends after the list has come. Opening the page has to check the time and not rely
    // on the list.
    Game().list_Event_Buff[Over]->uEndTime = now - 5;
    Press(Kind::TodaysBuff);
    const auto page = window->commonUseListCon();
    EXPECT_FALSE(IsShown(page->ListItem_Event_Common[Over]));
    // The row has the same index as its bonus: the ended one leaves its row hidden and the other
    // doesn't move up.
    const auto& row = *page->ListItem_Event_Common[Runs];
    EXPECT_EQ(row.Text_EventName->GetText(), "경험치");
    EXPECT_TRUE(IsShown(row.Text_Holds));
    BonusOfToday{*Game().list_Event_Buff[Runs]}.ToHour = 0; // the bonus has no hours left
    // The hours were changed in the record alone; opening the page again makes it compare them
    // anew.
    page->Open();
    EXPECT_FALSE(IsShown(row.Text_Holds));
}

TEST_F(EventWindowTest, AnAnswerForAnotherPageDoesntBringBonuses) {
    list.m_TodaysBuffList[0] = Running<BonusOfToday>([](auto bonus) { bonus.Kind = TodaysBonus::Exp; });
    Open();
    Answer(EventAnswer::TakePart);
    // Looked up with FindEventCon, since commonUseListCon() might itself bring the page that
    // mustn't be there.
    EXPECT_FALSE(window->FindEventCon(_commonUseListCon));
}

TEST_F(EventWindowTest, EachBonusGivesItsGift) {
    static constexpr uint8_t Unlisted = 205; // a kind for which the client has no texts
    list.m_TodaysBuffList[0] = Running<BonusOfToday>([](auto bonus) { bonus.Kind = Unlisted; });
    Open();
    Press(Kind::TodaysBuff);
    const auto& row = *window->commonUseListCon()->ListItem_Event_Common[0];
    ASSERT_TRUE(Tap(row.Button_Reward));
    // A bonus is claimed with its kind as the type, so a kind unknown to the client must pass
    // through unchanged. The answer comes back under the same number.
    ExpectClaim(Unlisted, 0, list.m_TodaysBuffList[0].uEUnique);
    Answer(Unlisted, Potion);
    EXPECT_TRUE(IsShown(row.Obj_Complete));
}
