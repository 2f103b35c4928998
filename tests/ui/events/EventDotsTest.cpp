// An event shows a red dot while the player can claim something from it.
#include "ui/hud/BadgesFixture.h"

#include "engine/Clock.h"
#include "game/Notices.h"
#include "game/records/EventRecords.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/enums/EventActions.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/events/CommonHunt.h"
#include "ui/events/EventDots.h"

// Writes event records straight into the shared game state and the text tables, then asks the
// badge logic whether something is waiting to be claimed. The Begin helpers hand back the stored
// record or a thin view of it, so a test can change one field later and ask again. Lit asks anew
// for each kind and gathers the answers in a set, which also catches a tab that is lit by mistake.
class EventDotsTest : public BadgesFixture {
protected:
    static EventData_1& Begin(enum_EventData kind) {
        return *(Game().dic_Event.Ensure(kind) = std::make_shared<EventData_1>());
    }
    // An event that gives something for playing so many seconds in a day.
    static void BeginPlayedTime(int asked, int played) {
        PlayedTimeEvent{Begin(enum_EventData::AccessTime)}.Seconds = static_cast<uint32_t>(played);
        auto& gifts = Game().list_Event_AccessTime_Reward;
        for (int i = 0; i < 2; ++i) gifts.Add(std::make_shared<EventData_2>()); // an empty one ends the list
        gifts[0]->iVar3 = asked;
    }
    // The player has claimed his rewards for the two days on which he came. The eighth day has none.
    static AttendanceEvent BeginAttendance() {
        // Days are bits counted from zero, so Reached is 0b10000011 and Taken 0b00000011. What
        // remains is bit 7, but the loop below stores rewards under keys 0 to 6 only, so a reached
        // day without a reward must not light the tab.
        constexpr uint32_t FirstTwo = 0b11, Eighth = 1 << 7;
        const AttendanceEvent days{Begin(enum_EventData::NewOrReturnMemberAttend)};
        days.Reached = FirstTwo | Eighth;
        days.Taken = FirstTwo;
        for (int day = 0; day < 7; ++day) Game().dic_event_NewAttend.Set(day, std::make_shared<EventData_2>());
        return days;
    }
    static EventData_2& RewardLevel(int level) {
        Begin(enum_EventData::LevelUp);
        EventData_2& reward = *(Game().dic_Event_Level.Ensure(1) = std::make_shared<EventData_2>());
        reward.uEUnique = 1;
        reward.iVar3 = level;
        return reward;
    }
    // The player holds enough for an exchange, but has already made as many as he may.
    static ExchangeProduct BeginExchange() {
        constexpr int Price = 5, Most = 2;
        ExchangeEvent{Begin(enum_EventData::Exchange)}.Held = Price;
        const ExchangeProduct product{*(Game().dic_Event_Exchange.Ensure(1) = std::make_shared<EventData_3>())};
        product.Price = Price;
        product.Exchanged = product.Most = Most;
        return product;
    }
    static BonusOfToday BeginBonus() {
        Game().list_Event_Buff.Add(std::make_shared<EventData_1>());
        EventData_1& bonus = *Game().list_Event_Buff[0];
        bonus.uEndTime = UINT32_MAX;
        return BonusOfToday{bonus};
    }
    static std::set<enum_EventData> Lit() {
        std::set<enum_EventData> tabs;
        for (int tab = 0; tab < ToInt(enum_EventData::Max); ++tab)
            if (EventDots::NeedEvent_Badge(enum_EventData{tab})) tabs.insert(enum_EventData{tab});
        return tabs;
    }
};

TEST_F(EventDotsTest, EventsShowWhatCanBeTaken) {
    using enum enum_EventData;
    constexpr int AskedSeconds = 600, Missing = 30;
    Arrives(SP_EventList());
    me->level = 10;
    BeginPlayedTime(AskedSeconds, AskedSeconds - Missing);
    const AttendanceEvent days = BeginAttendance();
    EventData_2& reward = RewardLevel(me->level);
    const ExchangeProduct product = BeginExchange();
    const BonusOfToday bonus = BeginBonus();
    // The level equals the one asked for, which is enough, and today's gift is untaken. The others
    // each fail by one condition: 570 of 600 seconds played, no reward for the open day, and 2 of
    // 2 exchanges made.
    EXPECT_EQ(Lit(), (std::set{LevelUp, TodaysBuff}));
    News::Tell(Refresh::Badges, Kind::UICon_Event);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Event));

    // The frame lasts 60 seconds, so 570 played seconds become 630 and pass the 600 asked for.
    App::RunFrame(2 * Missing);
    EXPECT_TRUE(Lit().contains(AccessTime)) << "time passes without news of the server";
    reward.bReward = true;
    bonus.GiftTaken = true;
    product.Exchanged = 1;
    EXPECT_EQ(Lit(), (std::set{AccessTime, Exchange}));

    // Had the earlier 630 seconds been kept, the tab would still be lit after this frame. Counted
    // from zero, the 60 seconds stay below 600.
    Notices::BadgeSync(BadgeNews::AccessTimeOver);
    App::RunFrame(2 * Missing);
    EXPECT_EQ(Lit(), std::set{Exchange}) << "the time counts from the beginning";

    days.Taken = 0b01;
    EXPECT_EQ(Lit(), (std::set{NewOrReturnMemberAttend, Exchange}));
}

// Whoever has taken its reward has seen those of the lower goals in the same list.
TEST_F(EventDotsTest, TheHighestReachedGoalDecides) {
    constexpr int Highest = 2'000'000'000;
    using HuntReward::Open, HuntReward::Claimed;
    _TextData_ContributionEventInfo low, high;
    low.iContribution_Index = 1;
    low.iContribution_Score = 100;
    high.iContribution_Index = 2;
    high.iContribution_Score = Highest;
    TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfoMapping = {
        {0, {&low, &high}}};
    // In the third case the low goal is claimed and the high one is still out of reach; in the
    // fourth the claimed high goal silences the open low one. The last score needs 64 bits: cut to
    // 32 it would be 705,032,704, which reaches just the low, claimed goal.
    const struct {
        int64_t Score;
        int Low, High;
        bool IsWaiting;
    } cases[] = {{99, Open, Open, false},
                 {100, Open, Open, true},
                 {100, Claimed, Open, false},
                 {Highest, Open, Claimed, false},
                 {5'000'000'000, Claimed, Open, true}};
    for (const auto& each : cases) {
        Game()._List_Event_NpcContibution_User = {{1, 0, 0, each.Low}, {2, 0, 0, each.High}};
        Game()._Event_NpcContibution_UserScore = each.Score;
        EXPECT_EQ(CommonHunt::IsNpcContribution_TotalScore_BadgeValid(), each.IsWaiting)
            << "with " << each.Score << " points, rewards " << each.Low << " and " << each.High;
    }
    // The table holds the addresses of low and high, which end with this test, so it is emptied
    // before they go.
    TextDataHolder::GetTextData_ContributionEventInfo() = {};
}

TEST_F(EventDotsTest, RewardsOfARankingWaitFromTheEndOfTheEventUntilTheyLapse) {
    constexpr int64_t End = 1000, Lapse = 2000;
    _TextData_EventInfo event;
    event.uiEnd_Time2 = End;
    event.uiEnd_Time = Lapse;
    auto& events = TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType;
    events.Set(_TextData_EventInfo::NPCContributionEvent, &event);
    stHuntEventClient place;
    place.stScore.wcName = me->userName;
    // An empty place stands first, so the player's own has to be found by name and not by
    // position.
    Game()._List_Event_NpnContibution_UserHuntRank = {{}, place};
    // Both ends belong to the span: 999 and 2001 are outside, 1000 and 2000 inside.
    for (int64_t now : {End - 1, End, Lapse, Lapse + 1}) {
        Clock::SetUtcSeconds(static_cast<double>(now));
        EXPECT_EQ(CommonHunt::IsNpcContribution_MemberRanking_BadgeValid(), now >= End && now <= Lapse) << now;
    }
    events.Clear();
}
