// The running events as the server last told them.
#pragma once

#include "engine/Containers.h"

struct AuctionEventData;
struct EventData_1;
struct EventData_2;
struct EventData_3;
struct EventData_5;
struct EventInfo_1;
struct stEventReward;
struct stHuntEventClient;
struct YutnoriEventData;
enum class AttendType : int32_t;
enum class enum_EventData : int32_t;

struct EventState {
    // --- Event list and general event state
    Dictionary<enum_EventData, std::shared_ptr<EventData_1>> dic_Event;
    Dictionary<uint32_t, std::shared_ptr<EventData_1>> dic_EventGrowPackage;
    std::shared_ptr<AuctionEventData> AuctionData; // null while none runs
    std::shared_ptr<EventInfo_1> eventAttendInfo;
    AttendType EventAttendType{};                        // kind of the new-or-returning member attendance
    std::shared_ptr<YutnoriEventData> YutnoriEventData_; // state of the yut board-game event

    // --- Access-time events
    uint32_t accessTime = 0;             // seconds played today for the access-time events
    uint32_t accessTimeGetTimeStamp = 0; // server time when accessTime was taken
    List<std::shared_ptr<EventData_2>> list_Event_AccessTime_Reward;

    // --- Attendance events
    Dictionary<int, std::shared_ptr<EventData_2>> dic_event_Attend;     // attendance days by day number
    Dictionary<int, int> dic_event_AttendReward;                        // attendance rewards taken by day number
    Dictionary<int, std::shared_ptr<EventData_2>> dic_event_Continuity; // continuous-attendance days
    Dictionary<int, std::shared_ptr<EventData_2>> dic_event_NewAttend;
    Dictionary<int, std::shared_ptr<EventData_2>> list_Event_AttendanceEvent; // attendance-event days by day number
    Dictionary<int, std::shared_ptr<EventData_2>> list_Event_SevenDaysAttendanceEvent;

    // --- Mission, bingo, exchange, draw and mini-game events
    Dictionary<uint32_t, std::shared_ptr<EventData_3>> dic_Event_Mission;
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_Level; // level-attain event steps by id
    Dictionary<int, std::shared_ptr<EventData_3>> dic_Event_Exchange;
    Dictionary<int, int> dic_Event_Draw; // draw event: entry id to count
    Dictionary<int, std::shared_ptr<EventData_3>> dic_Event_SevenDayMission;
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_SevenDayMissionAchieve;
    std::shared_ptr<EventData_3> event_NewYearBingo;
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_NewYearBingoCell, dic_Event_NewYearBingoLine,
        dic_Event_NewYearBingoCum;
    List<std::shared_ptr<EventData_5>> list_Event_ROCK_SCISSORS_PAPER_Reward;
    int iEvent_ROCK_SCISSORS_PAPER_LevelLimit = 0;

    // --- Payment and mileage events
    std::shared_ptr<EventData_3> event_GoalMileage;
    List<std::shared_ptr<EventData_1>> list_Event_DiscountSales;
    Dictionary<uint32_t, std::shared_ptr<EventData_3>> dic_Event_Charge;
    List<std::shared_ptr<EventData_1>> list_Event_Buff;
    Dictionary<int, std::shared_ptr<EventData_2>> dic_Event_AccumulatePayment;
    int _i32_accumulatePayment_CheckBadge = 0;
    int firstPayment = 0;

    // --- NPC-contribution event
    // NPC-contribution rewards of the player.
    List<stEventReward> _List_Event_NpcContibution_User;
    List<stEventReward> _List_Event_NpcContibution_Server;
    // NPC-contribution rewards of the clan.
    List<stEventReward> _List_Event_NpcContibution_Munpa;
    int64_t _Event_NpcContibution_UserScore = 0;
    int64_t _Event_NpcContibution_ServerScore = 0;
    int64_t _Event_NpcContibution_MunpaScore = 0;
    List<stHuntEventClient> _List_Event_NpnContibution_UserHuntRank;
    List<stHuntEventClient> _List_Event_NpnContibution_MunpaHuntRank;
};
