// The list of all events. Each new list replaces everything that was known.
#include "handlers/events/EventPackets.h"

#include "game/News.h"
#include "game/records/EventRecords.h"
#include "handlers/Receives.h"
#include "handlers/growth/Shared.h"
#include "net/Requests.h"
#include "protocol/EventValues.h"
#include "protocol/Events.h"
#include "protocol/PackedDetails.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"

namespace {
using Kind = enum_EventData;
using Step = std::shared_ptr<EventData_2>;

// A start time of 0 means that the server has sent no such event. The end isn't looked at, so an
// event that is already over still counts here.
bool IsRunning(const EventInfo_1& event) {
    return event.uStartTime != 0;
}
std::shared_ptr<EventData_1> CopyOf(const EventInfo_1& event) {
    return std::make_shared<EventData_1>(EventData_1{event});
}
Step CopyOf(const EventInfo_2& step) {
    return std::make_shared<EventData_2>(EventData_2{step});
}
std::shared_ptr<EventData_3> CopyOf(const EventInfo_3& event) {
    return std::make_shared<EventData_3>(EventData_3{event});
}

// An event without a start gets no entry, so a missing key in dic_Event stands for an event that
// isn't running. CheckDelay_AccessLoginTime relies on that.
void KeepEvent(Kind kind, const EventInfo_1& event) {
    if (IsRunning(event)) Game().dic_Event.Set(kind, CopyOf(event));
}
// The key is the position in the packet, from 0: three steps get 0, 1 and 2. Nothing is left out,
// because a gap would move the later steps to other numbers, and rewards are marked as taken by
// these.
Dictionary<int, Step> StepsOf(std::span<const EventInfo_2> sent) {
    Dictionary<int, Step> steps;
    for (const EventInfo_2& step : sent) steps.Add(steps.Count(), CopyOf(step));
    return steps;
}
// Works with whatever has begin() and end(), and keeps the order of the rewards.
template <typename Rewards>
List<stEventReward> RewardsOf(const Rewards& sent) {
    return {sent.begin(), sent.end()};
}

void ForgetAll() {
    // Through this reference only the EventsOfList part of the game is reset; its other fields
    // keep their values.
    EventsOfList& events = Game();
    events = {};
    events.EventAttendType = AttendType::None;
    // HasAnyEnded reads the bingo and the board game without a test for null, and a list may bring
    // no bingo. Empty objects take their place until then.
    events.event_NewYearBingo = std::make_shared<EventData_3>();
    events.YutnoriEventData_ = std::make_shared<YutnoriEventData>();
}

// Keeps the event for returning or for new players; a player gets only one of them.
void KeepWelcome(AttendType type, const EventInfo_1& event, std::span<const EventInfo_2> steps) {
    GameMain& game = Game();
    game.EventAttendType = type;
    KeepEvent(Kind::NewOrReturnMemberAttend, event);
    int place = 0;
    // The place also counts the steps without an item, which aren't stored. Items 5, 0 and 7 get
    // the keys 0 and 2, so a key still tells the day and not how many were kept.
    for (const EventInfo_2& step : steps) {
        if (step.Item() != 0) game.dic_event_NewAttend.Add(place, CopyOf(step));
        ++place;
    }
}

void KeepCalendar(const SP_EventList& packet) {
    constexpr int LongestCalendar = 366;
    GameMain& game = Game();
    game.eventAttendInfo = CopyOf(packet.m_AttendInfo);
    const CalendarEvent calendar{*game.eventAttendInfo};
    // The last day comes from the server and sets the length of the loop below. The limit turns
    // 100000 into 366, and with 0 no day is added.
    const int days = std::min(calendar.LastDay, LongestCalendar);
    // More days than the calendar has can't belong to it: with 31 days known and 30 sent, they are
    // cleared and filled again from 1 to 30.
    if (game.dic_event_AttendReward.Count() > days) game.dic_event_AttendReward.Clear(); // a new calendar has begun
    // Days count from 1 here, unlike the steps, which count from 0. A day that is already known
    // keeps its state, and just the missing ones get that of the calendar.
    for (int day = 1; day <= days; ++day)
        if (!game.dic_event_AttendReward.Contains(day)) game.dic_event_AttendReward.Add(day, calendar.State);
    game.dic_event_Attend = StepsOf(packet.m_AttendRewardInfo);
    // These places, with LaterDays itself excluded, are also entered under the same key in
    // dic_event_Continuity. Both dictionaries share the step, so a change through one shows in the
    // other.
    for (const auto& [place, step] : game.dic_event_Attend)
        if (place >= CalendarRewards::FirstInRow && place < CalendarRewards::LaterDays)
            game.dic_event_Continuity.Add(place, step);
}

void KeepSevenDays(const SP_EventList& packet) {
    if (!IsRunning(packet.m_SevenDayMissionInfo)) return;
    GameMain& game = Game();
    KeepEvent(Kind::SevenDayMission, packet.m_SevenDayMissionInfo);
    // Count() is read before the mission is added, which gives the keys 0, 1, 2 and so on.
    // ReceiveEvent and CompleteMission find the mission by this key.
    for (const EventInfo_3& mission : packet.m_SevenDayMission_Reward)
        game.dic_Event_SevenDayMission.Add(game.dic_Event_SevenDayMission.Count(), CopyOf(mission));
    game.dic_Event_SevenDayMissionAchieve = StepsOf(packet.m_SevenDayMission_AchieveReward);
}

void KeepBingo(const SP_EventList& packet) {
    // Leaves the empty event from ForgetAll in place, so the pointer isn't null even without a
    // bingo.
    if (packet.m_NewYearBingoInfo.uStartTime == 0) return;
    GameMain& game = Game();
    game.event_NewYearBingo = CopyOf(packet.m_NewYearBingoInfo);
    game.dic_Event_NewYearBingoCell = StepsOf(packet.m_NewYearBingoCellInfo);
    game.dic_Event_NewYearBingoLine = StepsOf(packet.m_NewYearBingoLineInfo);
    game.dic_Event_NewYearBingoCum = StepsOf(packet.m_NewYearBingoCumuInfo);
}

void KeepExchange(const EventInfo_1& event, std::span<const EventInfo_3> products) {
    GameMain& game = Game();
    KeepEvent(Kind::Exchange, event);
    // Products are found by their own number, not by position. One with iVar3 0 is left out, and
    // of two with the same number the first stays.
    for (const EventInfo_3& product : products)
        if (product.iVar3 != 0 && !game.dic_Event_Exchange.Contains(product.m_byEventType))
            game.dic_Event_Exchange.Add(product.m_byEventType, CopyOf(product));
}

// Replaces the board without looking at its start time. The values are given by position, so their
// order has to match the fields of YutnoriEventData.
void KeepBoardGame(const stPlayYutEventInfo& event) {
    Game().YutnoriEventData_ = std::make_shared<YutnoriEventData>(
        YutnoriEventData{event._ui32StartTime, event._ui32EndTime, event._i32Progress, event._i32SelectReward,
                         event._i32CompletedCount, event._i32BasicChallenge, event._i32AddChallenge});
}

void KeepRockPaperScissors(const EventInfo_1& event, std::span<const EventInfo_4> rewards) {
    if (!IsRunning(event)) return;
    GameMain& game = Game();
    KeepEvent(Kind::RockPaperScissors, event);
    // The entry is there for certain, since KeepEvent stores it under the same condition that was
    // tested above. Without the early return this would read an event that was not stored.
    const MatchEvent match{*game.dic_Event[Kind::RockPaperScissors]};
    game.iEvent_ROCK_SCISSORS_PAPER_LevelLimit = MatchDetail::LeastLevel.In(match.Rules);
    for (const EventInfo_4& reward : rewards)
        game.list_Event_ROCK_SCISSORS_PAPER_Reward.Add(
            std::make_shared<EventData_5>(EventData_5{reward.i32RewardIndex, reward.i32RewardValue}));
}

// Rewards and scores are taken over together with the event, so without a running hunt none of
// them is touched.
void KeepHunt(const SP_EventList& packet) {
    if (!IsRunning(packet._ContributionEventData)) return;
    GameMain& game = Game();
    KeepEvent(Kind::NpcContribution, packet._ContributionEventData);
    game._List_Event_NpcContibution_User = RewardsOf(packet._HuntUserReward);
    game._List_Event_NpcContibution_Server = RewardsOf(packet._HuntServerReward);
    game._List_Event_NpcContibution_Munpa = RewardsOf(packet._HuntMunpaReward);
    game._Event_NpcContibution_UserScore = packet._i64CharScore;
    game._Event_NpcContibution_ServerScore = packet._i64ServerScore;
    game._Event_NpcContibution_MunpaScore = packet._i64MunpaScore;
}

void CheckSendGetEventList() {
    // Sent without a lock, because the player hasn't asked for it and may press something meanwhile.
    if (!Game().IsWorldServer()) Requests::Send(CP_EventList(), Requests::NoLock, "CM_EVENT_LIST : ");
}
// Whether an event has ended since the list came, at `told`. Its tab, its dots and what else shows that it runs, also
// in the older windows, stay until the next list.
bool HasAnyEnded(uint32_t told) {
    const GameMain& game = Game();
    // An event that was over before the list came must not count, or the client would ask again
    // each minute. With told 1000, an end of 900 is ignored, while 1030 counts once it has passed.
    // The answer to that request brings a later told, and 1030 is ignored in turn.
    const auto isOver = [told](uint32_t end) { return end >= told && EventPages::HasEnded(end); };
    return isOver(game.event_NewYearBingo->uEndTime) || isOver(game.YutnoriEventData_->_ui32EndTime) ||
           std::ranges::any_of(game.dic_Event.Values(), [&](const auto& event) { return isOver(event->uEndTime); });
}
// The server sends neither the time that the player has played nor the scores of the hunting event on its own. So the
// client counts the minutes, and asks for the list while the hunting event is running, and when an event has ended.
void CheckDelay_AccessLoginTime() {
    constexpr uint32_t Minute = 60;
    // Each list comes through here, so the repetition of the list before is ended first. The new
    // one holds its own told, the time at which this list arrived.
    Game().CancelDelayed("a minute of events");
    Game().Repeat("a minute of events", Minute, Minute, [told = Game().GetTImestampNowRealTime()] {
        if (const auto event = Game().dic_Event.Get(Kind::AccessTime)) {
            const PlayedTimeEvent played{*event};
            // Written through to the kept event, as `played` itself is gone after this block. Five
            // rounds add 300 seconds, until the next list brings the count of the server.
            played.Seconds += Minute;
        }
        if (Game().dic_Event.Contains(Kind::NpcContribution) || HasAnyEnded(told)) CheckSendGetEventList();
        News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
    });
}
} // namespace

// The order matters: ForgetAll comes first, because the functions after it add to what is there
// and skip events that aren't running. The news comes last, when the whole list is stored.
void EventPackets::ReceiveEventList(const SP_EventList& packet) {
    GameMain& game = Game();
    ForgetAll();
    if (IsRunning(packet._ReturnUserInfo))
        KeepWelcome(AttendType::Return, packet._ReturnUserInfo, packet._ReturnUserRewardItemList);
    else if (IsRunning(packet.m_NewUser7))
        KeepWelcome(AttendType::New, packet.m_NewUser7, packet.m_NewUser7_Reward);

    for (const EventInfo_1& buff : packet.m_TodaysBuffList)
        if (IsRunning(buff)) game.list_Event_Buff.Add(CopyOf(buff));
    // The first bonus is the same object in both places. HasAnyEnded looks at dic_Event, so the
    // end of this one stands for the others.
    if (!game.list_Event_Buff.Empty()) game.dic_Event.Set(Kind::TodaysBuff, game.list_Event_Buff.First());

    KeepCalendar(packet);
    KeepSevenDays(packet);
    KeepBingo(packet);
    KeepExchange(packet.m_ExchangeEvent, packet.m_ExchangeProductList);
    KeepEvent(Kind::Draw, packet.m_DrawEvent);
    // The key is the place of the lot and the value is its content, as OpenLot writes it later.
    for (int lot : packet.m_DrawEventList) game.dic_Event_Draw.Add(game.dic_Event_Draw.Count(), lot);
    KeepEvent(Kind::AccumulatePayment, packet.m_AccumulatePaymentEvent);
    game.dic_Event_AccumulatePayment = StepsOf(packet.m_AccumulatePayment_RewardList);
    KeepEvent(Kind::AccessTime, packet.m_AccessSum);
    // The steps are kept as a plain list here, and ReceiveEvent picks one by its index instead of
    // a key.
    game.list_Event_AccessTime_Reward = StepsOf(packet.m_AccessSumRewardItemList).Values();
    KeepEvent(Kind::EventAttend, packet.m_AttendanceEvent);
    game.list_Event_AttendanceEvent = StepsOf(packet.m_AttendanceEvent_Reward);
    // The name is taken only with a running event, whereas the steps below are stored in either
    // case.
    if (IsRunning(packet.m_LevelUpEventData)) game.LevelupCharName = packet._wcLevelUpCharName;
    KeepEvent(Kind::LevelUp, packet.m_LevelUpEventData);
    game.dic_Event_Level = StepsOf(packet.m_LevelUpEventData_Reward);
    KeepBoardGame(packet.stPlayYutEvent);
    KeepEvent(Kind::SevenDaysAttend, packet._SpecialAtt7DaysUserInfo);
    game.list_Event_SevenDaysAttendanceEvent = StepsOf(packet._SpecialAtt7DaysUserRewardItemList);
    KeepRockPaperScissors(packet._RockPaperScissorsUserInfo, packet._RockPaperScissorsRewardList);
    KeepEvent(Kind::Roulette, packet.m_RouletteEventData);
    KeepHunt(packet);
    KeepEvent(Kind::PayBack, packet._PayBackEventInfo);

    CheckDelay_AccessLoginTime();
    News::Tell(Refresh::Badges, enum_UICon::UICon_Event);
    News::Tell(Refresh::Events);
}

static const Receives<&EventPackets::ReceiveEventList> eventListMessages;
