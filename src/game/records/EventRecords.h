// The progress of events, as the client keeps it. The first three records are those that the server sends;
// EventValues.h names their numbered values. Whether things in them are bound to the player is the same for all events,
// so it stands here: none is.
#pragma once

#include "engine/Containers.h"
#include "protocol/Events.h"

struct EventData_1 : EventInfo_1 {
    static constexpr bool bVar3 = false;
    static bool IsBound() { return bVar3; } // what the player pays with
};
struct EventData_2 : EventInfo_2 {
    static constexpr bool bVar4 = false;
    static bool IsBound() { return bVar4; } // the reward
};
struct EventData_3 : EventInfo_3 {
    static constexpr bool bVar5 = false, bBoundType = false;
    static bool IsBound() { return bVar5; }            // what the player can exchange for
    static bool IsRewardBound() { return bBoundType; } // the reward of a mission
};

// The auction of the event "king of luck".
struct AuctionBuyerInfo {     // a winner
    uint32_t dwPrizeTime = 0; // when he won; 0: this place is still empty
    std::string wcName;
};
struct AuctionEventData {
    uint32_t uEUnique = 0;
    int iCurrentBuyer = 0; // how many players take part
    uint32_t dwEndTimestamp = 0;
    int iParticipate = 0; // 1: the player takes part
    Array<AuctionBuyerInfo, 6> stBuyerInfo;
    int iCurrentState = 0; // a value of LuckyAuction
};

// What a row of wins brings in rock, paper, scissors.
struct EventData_5 {
    int i32RewardIndex = 0; // the item
    int i32RewardValue = 0; // how many of it, or how much money
};

// The board game.
struct YutnoriEventData {
    uint32_t _ui32StartTime = 0, _ui32EndTime = 0;
    int _i32Progress = 0; // the station, numbered as in YutBoard.h
    // The reward chosen for this lap (-1: none yet), and how many laps are complete.
    int _i32SelectReward = 0, _i32Completed = 0;
    int iCompletedValue() const { return _i32Completed + 1; } // the lap that the player is on, from 1
    int _i32BasicChallenge = 0, _i32AddChallenge = 0; // how many throws are left: usual ones and additional ones
};

// The rankings of the forsaken land, where several servers hunt. Ranks count from 1.
struct stForsakenLandRankInfo {
    int i32Rank = 0, i32Score = 0;
    std::string strNickName;
    int16_t i16Server = 0; // a row of the table of servers
};
struct stForsakenLandServerRankInfo {
    int i32Rank = 0, i32Score = 0;
    int i32Server = 0;   // see GameNames::GetForsakenWorld()
    int i32BossKill = 0; // 1: this server has killed the boss
};
