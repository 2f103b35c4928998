// The running events, as the server has last sent them.
#pragma once

#include "engine/Containers.h"

struct AuctionEventData;
struct EventData_1;
struct EventData_2;
struct EventData_3;
struct EventData_5;
struct stEventReward;
struct stHuntEventClient;
struct YutnoriEventData;
enum class AttendType : int32_t;
enum class enum_EventData : int32_t;

// What the list of events tells (SP_EventList). Each new one replaces all of it, see EventList.cpp.
struct EventsOfList {
    Dictionary<enum_EventData, std::shared_ptr<EventData_1>> dic_Event; // those that run

    // --- Rewards for coming each day. The keys count from 0
    std::shared_ptr<EventData_1> eventAttendInfo; // the calendar; null until the server has sent the events
    Dictionary<int, std::shared_ptr<EventData_2>> dic_event_Attend; // the calendar's, by their place (CalendarRewards)
    Dictionary<int, std::shared_ptr<EventData_2>> dic_event_Continuity; // of these, those for days in a row
    AttendType EventAttendType{}; // whether the player gets the rewards for new or for returning players
    Dictionary<int, std::shared_ptr<EventData_2>> dic_event_NewAttend; // these rewards
    // Those of two events with a page each, AttendanceEventCon and SevenDaysAttendanceEventCon, by their place, too.
    Dictionary<int, std::shared_ptr<EventData_2>> list_Event_AttendanceEvent, list_Event_SevenDaysAttendanceEvent;

    // --- Missions, levels, bingo, exchange, draw and games
    List<std::shared_ptr<EventData_2>> list_Event_AccessTime_Reward; // for the time that was played today
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_Level;   // for reaching a level
    Dictionary<int, std::shared_ptr<EventData_3>> dic_Event_Exchange;
    Dictionary<int, int> dic_Event_Draw; // for each place on the board: the reward that was drawn there
    Dictionary<int, std::shared_ptr<EventData_3>> dic_Event_SevenDayMission;
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_SevenDayMissionAchieve;
    std::shared_ptr<EventData_3> event_NewYearBingo; // never null
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_NewYearBingoCell, dic_Event_NewYearBingoLine,
        dic_Event_NewYearBingoCum;
    std::shared_ptr<YutnoriEventData> YutnoriEventData_; // the board game; never null
    List<std::shared_ptr<EventData_5>> list_Event_ROCK_SCISSORS_PAPER_Reward;
    int iEvent_ROCK_SCISSORS_PAPER_LevelLimit = 0;

    // --- Payments and buffs
    List<std::shared_ptr<EventData_1>> list_Event_Buff; // today's buffs
    // The steps of AccumulatePaymentCon, from 0: rewards for the sum of all payments.
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_AccumulatePayment;

    // --- The hunting event: rewards and scores of the player, of all players and of the clan
    List<stEventReward> _List_Event_NpcContibution_User, _List_Event_NpcContibution_Server,
        _List_Event_NpcContibution_Munpa;
    int64_t _Event_NpcContibution_UserScore = 0, _Event_NpcContibution_ServerScore = 0,
            _Event_NpcContibution_MunpaScore = 0;

    // --- Always empty: events that the server's list no longer has, by their number. They were missions, goals for
    // payments, and points for them. A server that still tells of their progress changes nothing.
    Dictionary<uint32_t, std::shared_ptr<EventData_3>> dic_Event_Mission, dic_Event_Charge;
    std::shared_ptr<EventData_3> event_GoalMileage;
    std::shared_ptr<EventData_1> event_BonusMileage;
};

// What other messages tell of events.
struct EventState : EventsOfList {
    Dictionary<uint32_t, std::shared_ptr<EventData_1>> dic_EventGrowPackage; // packages of the older event window
    std::shared_ptr<AuctionEventData> AuctionData;                           // null if there is no auction
    // Seconds played today, and the server time when they were counted.
    uint32_t accessTime = 0, accessTimeGetTimeStamp = 0;
    // The calendar, by day from 1: 0 until the player has seen the stamp. It grows with each list.
    Dictionary<int, int> dic_event_AttendReward;
    List<std::shared_ptr<EventData_1>> list_Event_DiscountSales; // sales of the cash shop that end
    int _i32_accumulatePayment_CheckBadge = 0;                   // a value of PaymentReward
    int firstPayment = 0;                                        // 1: the player has already paid for something
    // The hunting event: the best players and clans.
    List<stHuntEventClient> _List_Event_NpnContibution_UserHuntRank, _List_Event_NpnContibution_MunpaHuntRank;
};
