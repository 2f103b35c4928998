// Events have a red dot while something can be taken.
#include "ui/hud/BadgesFixture.h"

#include "engine/Clock.h"
#include "game/Notices.h"
#include "game/records/EventValues.h"
#include "protocol/Events.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventTables.h"
#include "ui/events/EventDots.h"

using EventDotsTest = BadgesFixture;

TEST_F(EventDotsTest, EventsShowWhatCanBeTaken) {
    using enum enum_EventData;
    Arrives(SP_EventList());
    GameMain& game = Game();
    me->level = 10;
    const auto begin = [&](enum_EventData kind) {
        return game.dic_Event.Ensure(kind) = std::make_shared<EventData_1>();
    };
    const auto add = [](auto& rows) { return rows.Ensure(1) = std::make_shared<std::decay_t<decltype(*rows[1])>>(); };
    constexpr int AskedSeconds = 600, Missing = 30;
    PlayedTimeEvent{*begin(AccessTime)}.Seconds = AskedSeconds - Missing;
    game.list_Event_AccessTime_Reward.Add(std::make_shared<EventData_2>());
    game.list_Event_AccessTime_Reward[0]->iVar3 = AskedSeconds;
    game.list_Event_AccessTime_Reward.Add(std::make_shared<EventData_2>()); // an empty one ends the list
    const AttendanceEvent days{*begin(NewOrReturnMemberAttend)};
    constexpr uint32_t FirstTwo = 0b11, Eighth = 1 << 7; // it has seven days
    days.Reached = FirstTwo | Eighth;
    days.Taken = FirstTwo;
    begin(LevelUp);
    const auto level = add(game.dic_Event_Level);
    level->uEUnique = 1;
    level->iVar3 = me->level; // which it asks for
    ExchangeEvent{*begin(Exchange)}.Held = 5;
    const ExchangeProduct product{*add(game.dic_Event_Exchange)};
    product.Price = 5;
    product.Exchanged = product.Most = 2;
    game.list_Event_Buff.Add(std::make_shared<EventData_1>());
    game.list_Event_Buff[0]->uEndTime = UINT32_MAX;
    const auto lit = [] {
        std::set<enum_EventData> tabs;
        for (int tab = 0; tab < ToInt(Max); ++tab)
            if (EventDots::NeedEvent_Badge(enum_EventData{tab})) tabs.insert(enum_EventData{tab});
        return tabs;
    };
    EXPECT_EQ(lit(), (std::set{LevelUp, TodaysBuff}));
    News::Tell(Refresh::Badges, Kind::UICon_Event);
    EXPECT_TRUE(IsLit(&Dots::_obj_Badge_Event));

    App::RunFrame(2 * Missing);
    EXPECT_TRUE(lit().contains(AccessTime)) << "time passes without news of the server";
    level->bReward = true;
    BonusOfToday{*game.list_Event_Buff[0]}.GiftTaken = true;
    product.Exchanged = 1;
    EXPECT_EQ(lit(), (std::set{AccessTime, Exchange}));

    Notices::BadgeSync(BadgeNews::AccessTimeOver);
    App::RunFrame(2 * Missing);
    EXPECT_EQ(lit(), std::set{Exchange}) << "the time counts from the beginning";
}

TEST_F(EventDotsTest, TheHighestReachedGoalDecides) {
    constexpr int Highest = 2'000'000'000;
    constexpr int Open = 0, Taken = 1; // rewards
    _TextData_ContributionEventInfo low, high;
    low.iContribution_Index = 1;
    low.iContribution_Score = 100;
    high.iContribution_Index = 2;
    high.iContribution_Score = Highest;
    TextDataHolder::GetTextData_ContributionEventInfo().m_dicTextData_ContributionEventInfoMapping = {
        {0, {&low, &high}}};
    const struct {
        int64_t Score;
        int Low, High;
        bool IsWaiting;
    } cases[] = {{99, Open, Open, false},
                 {100, Open, Open, true},
                 {100, Taken, Open, false},
                 {Highest, Open, Taken, false},
                 {5'000'000'000, Taken, Open, true}};
    for (const auto& each : cases) {
        Game()._List_Event_NpcContibution_User = {{1, 0, 0, each.Low}, {2, 0, 0, each.High}};
        Game()._Event_NpcContibution_UserScore = each.Score;
        EXPECT_EQ(EventDots::IsNpcContribution_TotalScore_BadgeValid(), each.IsWaiting) << &each - cases;
    }
    TextDataHolder::GetTextData_ContributionEventInfo() = {};
}

TEST_F(EventDotsTest, RewardsOfARankingWaitFromTheEndOfTheEventUntilTheyLapse) {
    constexpr int64_t End = 1000, Lapse = 2000;
    _TextData_EventInfo event;
    event.uiEnd_Time2 = End;
    event.uiEnd_Time = Lapse;
    auto& events = TextDataHolder::GetTextData_EventInfo().m_dicTextData_EventInfoByType;
    events.Set(_TextData_EventInfo::NpcContribution, &event);
    stHuntEventClient place;
    place.stScore.wcName = me->userName;
    Game()._List_Event_NpnContibution_UserHuntRank = {{}, place};
    for (int64_t now : {End - 1, End, Lapse, Lapse + 1}) {
        Clock::SetUtcSeconds(static_cast<double>(now));
        EXPECT_EQ(EventDots::IsNpcContribution_MemberRanking_BadgeValid(), now >= End && now <= Lapse) << now;
    }
    events.Clear();
}
