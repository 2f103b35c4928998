// News of events, which go on while their window is closed.
#include "ui/ScreenTest.h"

#include "game/records/EventRecords.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"

using Event = enum_EventData;

static constexpr uint32_t Begun = 5; // a time of any kind will do: events without one don't run

// Both forms of Tell hand a packet straight to the handler in networkProcess, so a test can read
// the outcome from the fields of Game() as soon as the call returns.
class EventsTest : public ScreenTest {
protected:
    static void Tell(const SP_EventList& list) { Game().networkProcess->ReceiveEventList(list); }
    // The third argument travels as uEUnique and picks one step or one mission. News that concern
    // an event as a whole leave it at 0.
    static void Tell(int news, int value, uint32_t step = 0) {
        SP_Event_Process packet;
        packet.iType = news;
        packet.iVar = value;
        packet.uEUnique = step;
        Game().networkProcess->ReceiveEventProcess(packet);
    }
};

TEST_F(EventsTest, WhoHasComeBackIsNotNew) {
    constexpr int Gift = 1, NewDay = 0, ReturnDay = 2; // NewDay, ReturnDay: the only days that bring a gift
    const auto list = std::make_unique<SP_EventList>();
    list->m_NewUser7.uStartTime = Begun;
    list->m_NewUser7_Reward[NewDay].iVar1 = Gift;
    list->_ReturnUserInfo.uStartTime = Begun;
    list->_ReturnUserRewardItemList[ReturnDay].iVar1 = Gift;
    Tell(*list);
    // Both events have a start time and a gift, so the list alone doesn't favour either: the
    // return has to win over the new user. The single key 2 also shows that the two calendars
    // aren't mixed, as the new user's gift would stand under key 0.
    EXPECT_EQ(Game().EventAttendType, AttendType::Return);
    EXPECT_EQ(Game().dic_event_NewAttend.Keys(), (List<int>{ReturnDay}));
}

TEST_F(EventsTest, EachListBuildsAllEventsAnew) {
    constexpr int Price = 3, LeastLevel = 5;
    GameMain& game = Game();
    const auto list = std::make_unique<SP_EventList>();
    list->m_TodaysBuffList[3].uStartTime = Begun; // one of several places for such an event
    list->_RockPaperScissorsUserInfo.uStartTime = Begun;
    // Price and least level share one number. Each Of puts its value into its own bits, which is
    // why the two can be joined with |. The checks below read them back as 3 and 5.
    list->_RockPaperScissorsUserInfo.dwProgressInfo =
        MatchDetail::Price.Of(Price) | MatchDetail::LeastLevel.Of(LeastLevel);
    list->m_ExchangeProductList[1].iVar3 = 9; // a price: without one a place counts as empty
    list->_i64CharScore = 50;                 // the score of a hunt that doesn't run
    Tell(*list);
    EXPECT_EQ(game.dic_Event.Keys(), (List<Event>{Event::TodaysBuff, Event::RockPaperScissors}));
    EXPECT_EQ(MatchEvent{*game.dic_Event[Event::RockPaperScissors]}.iCurChallenge_Point(), uint32_t{Price});
    EXPECT_EQ(game.iEvent_ROCK_SCISSORS_PAPER_LevelLimit, LeastLevel);
    // Place 1 alone has a price, so the other places of the list must not turn up as products.
    EXPECT_EQ(game.dic_Event_Exchange.Count(), 1);
    // The list told a score of 50, but it gives that hunt no start time, so the score has to read
    // 0.
    EXPECT_EQ(game._Event_NpcContibution_UserScore, 0);

    // A second list, in which the test sets nothing, reaches the same game. If the handler merely
    // added what it finds, the two events and the product from above would still be there.
    Tell(*std::make_unique<SP_EventList>());
    EXPECT_TRUE(game.dic_Event.Empty());
    EXPECT_TRUE(game.dic_Event_Exchange.Empty());
    EXPECT_EQ(game.EventAttendType, AttendType::None);
}

TEST_F(EventsTest, DaysOfTheCalendarKeepTheirGifts) {
    constexpr int Gift = 40, LaterGift = 41;
    const auto list = std::make_unique<SP_EventList>();
    list->m_AttendInfo.iVar1 = 2; // on so many days the player has come
    list->m_AttendInfo.iVar2 = Gift;
    Tell(*list);
    list->m_AttendInfo.iVar1 = 3;
    list->m_AttendInfo.iVar2 = LaterGift;
    Tell(*list);
    // The first list tells of 2 days with gift 40, which fills days 1 and 2. The second tells of 3
    // days with gift 41, and this goes to the third day alone. Filling all days anew would give 41
    // three times.
    EXPECT_EQ(Game().dic_event_AttendReward.Values(), (List<int>{Gift, Gift, LaterGift}));
    EXPECT_EQ(Game().dic_event_Continuity.Keys(), (List<int>{28, 29, 30, 31, 32})) << "for coming day after day";
}

TEST_F(EventsTest, ProgressChangesWhatIsThere) {
    constexpr int Step = 2, UnknownStep = 3, Mission = 4, Paid = 900, Points = 8, Resets = 6;
    GameMain& game = Game();
    // The records are put in by hand, without a list, because the news below change records that
    // exist already. Step and Mission are the keys under which the handler has to find them.
    game.dic_Event.Add(Event::AccumulatePayment, std::make_shared<EventData_1>());
    game.dic_Event_AccumulatePayment.Add(Step, std::make_shared<EventData_2>());
    game.dic_Event_Mission.Add(Mission, std::make_shared<EventData_3>());
    Tell(EventNumber::Paid, Paid);
    EXPECT_EQ(PaymentEvent{*game.dic_Event[Event::AccumulatePayment]}.Paid, Paid);
    Tell(EventNumber::PaymentTaken, 0, Step);
    // This step has no record. The news has to pass without an exception, and the step before it
    // stays taken.
    Tell(EventNumber::PaymentTaken, 0, UnknownStep);
    EXPECT_TRUE(game.dic_Event_AccumulatePayment[Step]->bReward);
    Tell(OlderEventNumber::LastMission, Points, Mission);
    EXPECT_EQ(DayMission{*game.dic_Event_Mission[Mission]}.Reached, Points);
    // Nothing in this test creates event_NewYearBingo, yet the next line dereferences it, so it
    // has to exist once the news has been handled.
    Tell(EventNumber::BingoResets, Resets);
    EXPECT_EQ(BingoEvent{*game.event_NewYearBingo}.i32Bingo_Reset_Count, Resets);
}

TEST_F(EventsTest, WhatWasTakenCountsThoughNoWindowShowsIt) {
    constexpr int Day = 2, Unknown = 40;
    GameMain& game = Game();
    // The test keeps its own pointer to the record that goes into the dictionary, so it sees what
    // the handler writes there.
    const auto event = std::make_shared<EventData_1>();
    game.dic_Event.Set(Event::EventAttend, event);
    game.list_Event_AttendanceEvent.Set(Day, std::make_shared<EventData_2>());
    SP_Event taken;
    taken.iType = EventAnswer::Fortnight;
    for (const int day : {Day, Unknown}) {
        // The answer is given nothing but its type. Which day it belongs to is noted in
        // iEventRewardOrder, so this has to be set before the answer arrives.
        game.networkMain->iEventRewardOrder = day;
        game.networkProcess->ReceiveEvent(taken);
        // The first pass sets bit 2, so Taken is 4. Day 40 has no record and no bit in a 32-bit
        // number, so after the second pass Taken still has to be 4.
        EXPECT_EQ(AttendanceEvent{*event}.Taken, 1u << Day);
    }
}

TEST_F(EventsTest, NewsOfEventsThatDontRunChangeNothing) {
    SP_Event reward;
    reward.iType = EventAnswer::Fortnight;
    EXPECT_NO_THROW(Game().networkProcess->ReceiveEvent(reward));
    EXPECT_NO_THROW(Game().networkProcess->ReceiveEventRandomPick({}));
    EXPECT_NO_THROW(Tell(EventNumber::MissionPoints, 8, 4));
    EXPECT_NO_THROW(Tell(EventNumber::HeldForDraw, 8));
    // Passing without an exception isn't enough: a handler that creates the event it was looking
    // for would fail here.
    EXPECT_TRUE(Game().dic_Event.Empty());
}
