// The window of events: its tabs, and what its pages show, ask for and do with the answers.
#include "ui/events/EventWindowFixture.h"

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
#include "ui/shops/UICon_CashShop.h"

using EventWindowTest = EventWindowFixture;

TEST_F(EventWindowTest, ShowsTheTabsOfWhatRuns) {
    list.m_AccessSum = Running();
    list._PayBackEventInfo = Running();
    Open();
    EXPECT_TRUE(IsTabShown(Kind::LoginCheck) && IsTabShown(Kind::AccessTime) && IsTabShown(Kind::PayBack));
    EXPECT_FALSE(IsTabShown(Kind::Exchange) || IsTabShown(Kind::SevenDayMission));
    EXPECT_EQ(window->currentEvent, Kind::LoginCheck);
    EXPECT_TRUE(IsShown(window->_Img_AttendTab_Activelist[0]));

    Press(Kind::PayBack);
    EXPECT_FALSE(IsShown(window->FindEventCon(_loginCheckCon)) || IsShown(window->_Img_AttendTab_Activelist[0]));
    window->Close();
    EXPECT_FALSE(IsShown(window));
    EXPECT_EQ(window->currentEvent, Kind::Max);
}

TEST_F(EventWindowTest, PaysBackWhatIsDue) {
    list._PayBackEventInfo = Running<PayBackEvent>([](auto payBack) { payBack.Due = 1234; });
    Open();
    Press(Kind::PayBack);
    EXPECT_EQ(window->PayBackEventCon()->_Text_PayBackDia->GetText(), "1,234");
    ASSERT_TRUE(Tap(&window->PayBackEventCon()->Button_Request->Object()));
    Sent<CP_PAYBACK_REQUEST>();
    const PayBackEvent payBack{*Game().dic_Event[Kind::PayBack]};
    payBack.Due = 0;
    payBack.Paid = 10; // too little to get anything back
    window->PayBackEventCon()->ClickPayBackRequest();
    EXPECT_TRUE(HasToast("UI.EVENT.PAYBACK_NONE"));
}

TEST_F(EventWindowTest, DoesntOpenWhileTheServerHidesIt) {
    Sent().Clear();
    Game().dic_HideUI.Set(enum_UICon::UICon_Event, true);
    manager->UIOpen(enum_UICon::UICon_Event);
    App::RunFrames(4);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Event));
    EXPECT_TRUE(Sent().Empty());
    Game().dic_HideUI.Clear();
}

TEST_F(EventWindowTest, StampsEachNewDayOnce) {
    list.m_AttendInfo = Running<CalendarEvent>([](auto calendar) {
        calendar.LastDay = 5;
        calendar.DaysInRow = 3;
    });
    for (int i = 0; i <= CalendarRewards::LaterDays; ++i)
        list.m_AttendRewardInfo[i] = Reward(RewardKind::Coin, 0, 15000, i >= CalendarRewards::FirstInRow ? i : 0);
    Open();
    const auto page = window->loginCheckCon();
    const auto day = [&](int number) { return page->list_Event_Clickable[number - 1]; };
    EXPECT_EQ(page->Text_Attend_C->GetText(), "3일 연속 출석");
    EXPECT_TRUE(IsShown(day(4)->Go_AttainCheck));
    EXPECT_FALSE(IsShown(day(5)->Go_AttainCheck) || IsShown(day(6)->Go_AttainCheck));
    App::RunFrames(10, 0.1);
    EXPECT_TRUE(IsShown(day(5)->Go_AttainCheck) && IsShown(day(5)->EFF_Stamp));
    for (const auto& [number, told] : Game().dic_event_AttendReward) EXPECT_EQ(told, 1) << number;
    page->Open();
    EXPECT_TRUE(IsShown(day(5)->Go_AttainCheck));
    EXPECT_FALSE(IsShown(day(5)->EFF_Stamp) || IsShown(page->ListItem_ExtraAttend));

    // The player comes on more days than the calendar has.
    CalendarEvent{*Game().eventAttendInfo}.LastDay = 31;
    for (int i = 6; i <= 31; ++i) Game().dic_event_AttendReward.Add(i, 0);
    page->Open();
    EXPECT_TRUE(IsShown(page->ListItem_ExtraAttend));
    EXPECT_EQ(Game().dic_event_AttendReward[31], 1);

    // A new calendar begins.
    list.m_AttendInfo = Running<CalendarEvent>([](auto calendar) { calendar.LastDay = 1; });
    Arrives(list);
    EXPECT_FALSE(IsShown(page->ListItem_ExtraAttend) || IsShown(day(1)->Go_AttainCheck));
    App::RunFrames(10, 0.1);
    EXPECT_TRUE(IsShown(day(1)->Go_AttainCheck) && IsShown(day(1)->EFF_Stamp));
}

TEST_F(EventWindowTest, OnePressTakesAllDaysThatWait) {
    enum : int { BeforeThem = 10, First, Second }; // the event uses the last of fourteen rows
    list._ReturnUserInfo = Running<AttendanceEvent>([](auto days) { days.Reached = 0b11; });
    for (int i = 0; i < 3; ++i) list._ReturnUserRewardItemList[i] = Potions(1);
    Open();
    Press(Kind::NewOrReturnMemberAttend);
    const auto page = window->newOrReturnMemberAttendCon();
    EXPECT_EQ(page->Text_Title->GetText(), "복귀 출석");
    EXPECT_FALSE(IsShown(page->ListItem_NewMemberDay[BeforeThem]));
    const auto second = page->ListItem_NewMemberDay[Second];
    EXPECT_EQ(second->Text_Day->GetText(), "2일차");
    ASSERT_TRUE(Tap(&second->Button_Type1_Reward->Object()));
    ExpectClaim(EventClaim::Attendance, 2, list._ReturnUserInfo.uEUnique);
    page->ListItem_NewMemberDay[First]->ClickReward();
    EXPECT_TRUE(Sent().Empty()) << "the answer wouldn't say for which of them it is";
    EXPECT_TRUE(HasToast("SYSTEM.ERROR.Awaited"));
    Answer(EventAnswer::Return, 0, ENUM_ALL_ERROR_FAILED);
    EXPECT_FALSE(IsShown(second->Obj_Complete)) << "the server has refused";
    second->ClickReward();
    ExpectClaim(EventClaim::Attendance, 2, list._ReturnUserInfo.uEUnique);
    page->ListItem_NewMemberDay[First]->ClickReward(); // too early again, as the first answer is awaited
    Answer(EventAnswer::Return);
    App::RunFrames(15);
    EXPECT_TRUE(IsShown(second->Obj_Complete));
    ExpectClaim(EventClaim::Attendance, 1, list._ReturnUserInfo.uEUnique); // the other day is claimed by itself
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
    Answer(EventAnswer::Return);
    App::RunFrames(15);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward)) << "all of it at once";
    EXPECT_EQ(AttendanceEvent{*Game().dic_Event[Kind::NewOrReturnMemberAttend]}.Taken, 0b11u);
}

TEST_F(EventWindowTest, ARefusalOnTheWayShowsWhatHasCome) {
    list._ReturnUserInfo = Running<AttendanceEvent>([](auto days) { days.Reached = 0b11; });
    for (int i = 0; i < 2; ++i) list._ReturnUserRewardItemList[i] = Potions(1);
    Open();
    Press(Kind::NewOrReturnMemberAttend);
    window->newOrReturnMemberAttendCon()->ListItem_NewMemberDay.Last()->ClickReward();
    ExpectClaim(EventClaim::Attendance, 2, list._ReturnUserInfo.uEUnique);
    Answer(EventAnswer::Return);
    App::RunFrames(15);
    ExpectClaim(EventClaim::Attendance, 1, list._ReturnUserInfo.uEUnique);
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
    Answer(EventAnswer::Return, 0, ENUM_ALL_ERROR_FAILED);
    App::RunFrames(15);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
    const AttendanceEvent days{*Game().dic_Event[Kind::NewOrReturnMemberAttend]};
    EXPECT_EQ(days.Taken, 0b10u);
    Game().networkMain->EventReward(EventClaim::Attendance, 0, list._ReturnUserInfo.uEUnique); // in the older window
    Answer(EventAnswer::Return);
    EXPECT_EQ(days.Taken, 0b11u);
}

TEST_F(EventWindowTest, OnePressTakesWhatWaitsOnOtherPages) {
    const auto firstDay = [](auto days) { days.Reached = 1; };
    list.m_AttendanceEvent = Running<AttendanceEvent>(firstDay);
    list.m_AttendanceEvent_Reward[0] = Potions(1);
    list._ReturnUserInfo = Running<AttendanceEvent>(firstDay);
    list._ReturnUserRewardItemList[0] = Potions(1);
    Open();
    Press(Kind::EventAttend);
    window->attendanceEventCon()->ListItem_NewMemberDay[0]->ClickReward();
    ExpectClaim(EventClaim::Attendance, 1, list.m_AttendanceEvent.uEUnique);
    Answer(EventAnswer::Fortnight);
    App::RunFrames(15);
    ExpectClaim(EventClaim::Attendance, 1, list._ReturnUserInfo.uEUnique);
    EXPECT_TRUE(IsShown(window->attendanceEventCon())) << "he stays where he is";
    Answer(EventAnswer::Return);
    App::RunFrames(15);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Reward));
}

TEST_F(EventWindowTest, AnEventThatIsOverIsLeft) {
    list.m_AttendanceEvent = Running();
    list.m_AttendanceEvent_Reward[0] = Potions(1);
    Open();
    Game().dic_Event[Kind::EventAttend]->uEndTime = now - 10;
    Press(Kind::EventAttend);
    EXPECT_FALSE(IsTabShown(Kind::EventAttend) || IsShown(window->attendanceEventCon()));
    EXPECT_EQ(window->currentEvent, Kind::LoginCheck);
    EXPECT_TRUE(IsShown(window->loginCheckCon()));
    App::RunFrames(4);
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_Confirm_Type1));
}

TEST_F(EventWindowTest, TheListIsAskedForAgainOnceAnEventIsOver) {
    list.m_AttendanceEvent = Running();
    Open();
    const auto asksInAMinute = [this] {
        Pass(61);
        return !SentAmongOthers<CP_EventList>().Empty();
    };
    EXPECT_FALSE(asksInAMinute());
    list.m_AttendanceEvent.uEndTime = now + 70;
    Game().dic_Event[Kind::EventAttend]->uEndTime = now + 70;
    EXPECT_TRUE(asksInAMinute()) << "or its dots and its tab would stay until the window is opened again";
    Arrives(list);
    EXPECT_FALSE(asksInAMinute()) << "the server lists it all the same";
}

TEST_F(EventWindowTest, LaterListsOnlyEndWhatIsOver) {
    list.m_AttendanceEvent = Running();
    list.m_AttendanceEvent_Reward[0] = Potions(1);
    Open();
    Press(Kind::EventAttend);
    Arrives(list);
    EXPECT_EQ(window->currentEvent, Kind::EventAttend);
    EXPECT_TRUE(IsShown(window->_Img_AttendTab_Activelist[2]) && IsShown(window->AttendLine)) << "they stay unfolded";
    list.m_AttendanceEvent = {};
    Arrives(list);
    EXPECT_EQ(window->currentEvent, Kind::LoginCheck);
    EXPECT_TRUE(IsShown(window->loginCheckCon()) && !IsShown(window->attendanceEventCon()));
}

TEST_F(EventWindowTest, TimeIsRewardedWhenItIsReached) {
    list.m_AccessSum = Running<PlayedTimeEvent>([](auto played) { played.Seconds = 119; });
    list.m_AccessSumRewardItemList[0] = Potions(1, 90);
    list.m_AccessSumRewardItemList[1] = Reward(RewardKind::Coin, 0, 500, 120);
    Open();
    Press(Kind::AccessTime);
    const auto page = window->accessTimeCon();
    EXPECT_TRUE(page->Text_SumTimeExplain->GetText().starts_with("오늘 접속 시간 1분")) << "whole minutes";
    ASSERT_EQ(page->ListItem_AccessTime_Step.Count(), 2);
    EXPECT_EQ(page->ListItem_AccessTime_Step[1]->Img_Bg->SpriteName(), "UI_AccessTimeCon_slot_2");
    page->ListItem_AccessTime_Step[1]->ClickReward();
    EXPECT_TRUE(Sent().Empty());
    ASSERT_TRUE(Tap(&page->ListItem_AccessTime_Step[0]->Button_Try->Object()));
    ExpectClaim(EventClaim::PlayedTime, 1, list.m_AccessSum.uEUnique);
    page->ListItem_AccessTime_Step[0]->ClickReward();
    EXPECT_TRUE(Sent().Empty() && HasToast("UI.EVENT.ACCESSTIME.RECEIVECOOL"));
    Answer(EventAnswer::PlayedTime);
    EXPECT_TRUE(IsShown(page->ListItem_AccessTime_Step[0]->Text_Complete));
}

TEST_F(EventWindowTest, OneCharacterGetsTheRewardsForLevels) {
    list.m_LevelUpEventData = Running();
    list.m_LevelUpEventData_Reward[0] = Potions(1, 5);
    list.m_LevelUpEventData_Reward[1] = Potions(1, 6);
    Open();
    Press(Kind::LevelUp);
    const auto page = window->levelAttainCon();
    page->_List_LevelAttain[1]->ClickReward();
    EXPECT_TRUE(HasToast("UI.LEVELUP_EVENT.ERROR.LACK_LEVEL"));
    ASSERT_TRUE(Tap(&page->_List_LevelAttain[0]->_Button_Confirm->Object()));
    EXPECT_TRUE(Sent().Empty()) << "the player is asked first";
    page->ConfirmReward(true);
    ExpectClaim(EventClaim::Level, 0, list.m_LevelUpEventData.uEUnique);
    Answer(EventAnswer::Level);
    EXPECT_EQ(LevelEvent{*Game().dic_Event[Kind::LevelUp]}.WhoseLevels, LevelsOf::This);
    EXPECT_TRUE(IsShown(page->_List_LevelAttain[0]->_Obj_Complete));

    const auto second = page->_List_LevelAttain[1]->_Button_Confirm;
    EXPECT_TRUE(second->IsPale());
    me->level = 6;
    News::Tell(Refresh::Level);
    EXPECT_FALSE(second->IsPale()) << "its reward waits now";
    LevelEvent{*Game().dic_Event[Kind::LevelUp]}.WhoseLevels = LevelsOf::Another;
    page->SetLevelUp(false);
    EXPECT_TRUE(IsShown(page->_Image_Lock));
    page->_List_LevelAttain[1]->ClickReward();
    EXPECT_TRUE(Sent().Empty());
}

namespace {
// The player can exchange potions for three things. He has enough potions for the first one.
class ExchangeTest : public EventWindowFixture {
protected:
    static constexpr int Held = 1000, Usual = 0, TooDear = 1, SoldOut = 2;
    void SetUp() override {
        EventWindowFixture::SetUp();
        list.m_ExchangeEvent = Running<ExchangeEvent>([](auto exchange) {
            exchange.Thing = Potion;
            exchange.Held = Held;
        });
        for (int i : {Usual, TooDear, SoldOut})
            list.m_ExchangeProductList[i] = Listed<ExchangeProduct>([i](auto product) {
                product.Number = static_cast<uint8_t>(i + 1);
                product.Item = GuardingCharm;
                product.Count = 1;
                product.Price = i == TooDear ? Held + 1 : Held;
                product.Most = 5;
                product.Exchanged = i == SoldOut ? 5 : 0;
            });
        Open();
        Press(Kind::Exchange);
        page = window->exchangeEventCon();
    }
    Ref<ExchangeEventCon> page;
};
} // namespace

TEST_F(ExchangeTest, HoldsTheWindowUntilItsAnswer) {
    const auto& rows = page->list_ListItem_Event_Exchange;
    EXPECT_FALSE(rows[TooDear]->Button_Type1_Buy->TakesTouches);
    EXPECT_EQ(rows[SoldOut]->Text_Limit->GetText(), "[5 / 5]");
    EXPECT_TRUE(IsShown(rows[SoldOut]->Obj_Complete));
    for (const int result : {ENUM_ALL_ERROR_FAILED, SUCCESS}) {
        ASSERT_TRUE(Tap(&rows[Usual]->Button_Type1_Buy->Object()));
        ExpectClaim(EventClaim::Exchange, 1, list.m_ExchangeEvent.uEUnique);
        window->ClickMainTab(ToInt(Kind::LoginCheck));
        window->Close();
        EXPECT_TRUE(IsShown(window) && window->currentEvent == Kind::Exchange);
        Answer(EventAnswer::Exchange, 0, result);
        EXPECT_FALSE(page->isRequestPending);
    }
    EXPECT_EQ(page->Text_GoodsCnt->GetText(), "0");
    EXPECT_EQ(rows[Usual]->Text_Limit->GetText(), "[1 / 5]");
}

TEST_F(ExchangeTest, FollowsWhatThePlayerHas) {
    Tell(EventNumber::HeldForExchange, Held + 1);
    EXPECT_EQ(page->Text_GoodsCnt->GetText(), "1,001");
    EXPECT_TRUE(page->list_ListItem_Event_Exchange[TooDear]->Button_Type1_Buy->TakesTouches);
}

TEST_F(ExchangeTest, ALateAnswerFindsThePlayerElsewhere) {
    page->list_ListItem_Event_Exchange[Usual]->ClickBuy();
    ExpectClaim(EventClaim::Exchange, 1, list.m_ExchangeEvent.uEUnique);
    Requests::EndAll(RequestEnd::TimedOut);
    window->ClickMainTab(ToInt(Kind::LoginCheck));
    Answer(EventAnswer::Exchange, 0);
    EXPECT_TRUE(IsShown(window->loginCheckCon()) && !IsShown(page));
    EXPECT_EQ(ExchangeEvent{*Game().dic_Event[Kind::Exchange]}.Held, 0);
    window->Close();
    EXPECT_FALSE(IsShown(window));
}

TEST_F(EventWindowTest, PaymentsReachSteps) {
    list.m_AccumulatePaymentEvent = Running<PaymentEvent>([](auto payment) { payment.Paid = 10'000; });
    Open();
    Press(Kind::AccumulatePayment);
    const auto page = window->accumulatePaymentCon();
    const auto& rows = page->_List_AccumulatePayment_Reward;
    EXPECT_EQ(rows.Count(), TextDataHolder::GetTextData_AccumulatePayment().dic_AccumulatePayment.Count());
    EXPECT_TRUE(IsShown(rows[1]->_obj_Badge));
    EXPECT_FALSE(IsShown(rows[2]->_obj_Badge) || rows[2]->_Btn_Recieve->TakesTouches);
    ASSERT_TRUE(Tap(&rows[1]->_Btn_Recieve->Object()));
    constexpr int Step = 1; // its place in the list, from 0 on
    ExpectClaim(EventClaim::Payment, Step + 1, list.m_AccumulatePaymentEvent.uEUnique);
    SP_Event_Process taken;
    taken.iType = EventNumber::PaymentTaken;
    taken.uEUnique = Step;
    Arrives(taken);
    EXPECT_TRUE(IsShown(rows[1]->_Text_Complete));
    EXPECT_FALSE(IsShown(rows[1]->_Btn_Recieve) || IsShown(rows[1]->_obj_Badge));
    rows[1]->ClickProduct();
    EXPECT_TRUE(IsShown(page->_DetailsCon->_ListItem_Detail[1]));
    EXPECT_FALSE(IsShown(page->_DetailsCon->_ListItem_Detail[2]));
}

TEST_F(EventWindowTest, PaymentsStayInViewUntilTheShopOpens) {
    list.m_AccumulatePaymentEvent = Running<PaymentEvent>([](auto payment) { payment.Paid = 10'000; });
    Open();
    Press(Kind::AccumulatePayment);
    BringMainScreen();
    App::RunFrames(2);
    const auto page = window->accumulatePaymentCon();
    bool& isLocked = Game()._PlayData->_UILock[ToInt(enum_UICon::UICon_CashShop)];
    for (const bool locked : {true, false}) {
        isLocked = locked;
        page->ClickShop();
        Requests::EndAll(RequestEnd::Refused); // the server doesn't open it, either
        EXPECT_TRUE(IsShown(page)) << locked;
    }
    const auto shop = WindowFixture::Open<UICon_CashShop>(enum_UICon::UICon_CashShop);
    EXPECT_TRUE(IsShown(page)) << "the shop waits for its goods";
    Arrives(SP_CashShopInfo());
    Requests::EndAll(RequestEnd::Answered);
    App::RunFrames(2);
    EXPECT_TRUE(IsShown(shop));
    EXPECT_FALSE(page->Object().ActiveSelf());
}

TEST_F(EventWindowTest, MissionsOfTheWeekPayByDayAndByPoints) {
    constexpr int Done = Limits::WeekMissions + 1; // the second mission of the second day
    list.m_SevenDayMissionInfo = Running<SevenDaysEvent>([](auto week) {
        week.LastDay = 2;
        week.Goal = Limits::WeekDays * Limits::WeekMissions;
        week.Points = 14;
    });
    for (int i = 0; i < Limits::WeekDays * Limits::WeekMissions; ++i)
        list.m_SevenDayMission_Reward[i] = Listed<DayMission>([i](auto mission) {
            mission.Kind = ToInt(enum_Achievement_Goal::Kill_Monster);
            mission.Goal = 3;
            mission.Reached = i == Done ? 3 : 1;
            mission.Item = Potion;
        });
    for (int i = 0; i < 7; ++i) list.m_SevenDayMission_AchieveReward[i] = Reward(RewardKind::Free_Dia, 0, 100);
    Open();
    Press(Kind::SevenDayMission);
    const auto page = window->sevenDayMissionCon();
    EXPECT_TRUE(page->MainTab_0[2]->TakesTouches && !page->MainTab_0[3]->TakesTouches);
    EXPECT_TRUE(IsShown(page->ObjArr_SevenDayMissionBadge[1]));
    EXPECT_TRUE(IsShown(page->ListItem_SevenDayMissionAchieve[2]->Image_Filter));
    ASSERT_TRUE(Tap(&page->MainTab_0[1]->Object()));
    SP_Event_Process count; // he hunts while he looks at it
    count.iType = EventNumber::MissionCount;
    count.uEUnique = Limits::WeekMissions;
    count.iVar = 2;
    Arrives(count);
    EXPECT_EQ(page->ListItem_SevenDayMission[0]->Text_Achieve->GetText(), "(2/3)");
    ASSERT_TRUE(Tap(&page->ListItem_SevenDayMission[1]->Button_Type1_Reward->Object()));
    ExpectClaim(EventClaim::Mission, Done, list.m_SevenDayMissionInfo.uEUnique);
    Answer(EventAnswer::Mission);
    EXPECT_TRUE(IsShown(page->ListItem_SevenDayMission[1]->Text_Complete));
    EXPECT_FALSE(IsShown(page->ObjArr_SevenDayMissionBadge[1]));
    ASSERT_TRUE(Tap(&page->ListItem_SevenDayMissionAchieve[1]->Button_Achieve->Object()));
    ExpectClaim(EventClaim::MissionPoints, 1, list.m_SevenDayMissionInfo.uEUnique);
    Answer(EventAnswer::MissionPoints);
    EXPECT_TRUE(IsShown(page->ListItem_SevenDayMissionAchieve[1]->EFF_Stamp_Loop));
}

TEST_F(EventWindowTest, TodaysBonusesEnd) {
    for (int i = 0; i < 2; ++i)
        list.m_TodaysBuffList[i] = Running<BonusOfToday>([](auto bonus) {
            bonus.Kind = TodaysBonus::Exp;
            bonus.ToHour = 24;
        });
    Open();
    Answer(EventAnswer::TakePart);
    EXPECT_FALSE(window->FindEventCon(_commonUseListCon)) << "an answer for another page";
    Game().list_Event_Buff[0]->uEndTime = now - 5;
    Press(Kind::TodaysBuff);
    const auto page = window->commonUseListCon();
    EXPECT_FALSE(IsShown(page->ListItem_Event_Common[0]));
    const auto& row = *page->ListItem_Event_Common[1];
    EXPECT_EQ(row.Text_EventName->GetText(), "경험치");
    EXPECT_TRUE(IsShown(row.Text_Holds));
    BonusOfToday{*Game().list_Event_Buff[1]}.ToHour = 0; // the bonus has no hours left
    page->Open();
    EXPECT_FALSE(IsShown(row.Text_Holds));
}

TEST_F(EventWindowTest, EachBonusGivesItsGift) {
    static constexpr uint8_t Unlisted = 205; // a kind for which the client has no texts
    list.m_TodaysBuffList[0] = Running<BonusOfToday>([](auto bonus) { bonus.Kind = Unlisted; });
    Open();
    Press(Kind::TodaysBuff);
    const auto& row = *window->commonUseListCon()->ListItem_Event_Common[0];
    ASSERT_TRUE(Tap(row.Button_Reward));
    ExpectClaim(Unlisted, 0, list.m_TodaysBuffList[0].uEUnique);
    Answer(Unlisted, Potion);
    EXPECT_TRUE(IsShown(row.Obj_Complete));
}
