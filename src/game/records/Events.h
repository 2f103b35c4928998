// The progress of events; times are server time. What m_byType, the progress, the reward and numbered values such as
// iVar1 mean depends on the event: EventValues.h gives them names.
#pragma once

#include "engine/Containers.h"

// An event and how far the player is in it.
struct EventData_1 {
    uint32_t uEUnique = 0, uStartTime = 0, uEndTime = 0;
    uint8_t m_byType = 0;
    uint32_t dwProgressInfo = 0, dwRewardInfo = 0;
    int iVar1 = 0, iVar2 = 0;
    bool bVar3 = false;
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

// A step of an event, with its reward.
struct EventData_2 {
    uint32_t uEUnique = 0;
    int m_byType = 0;                    // the kind of reward: a value of enum_CoinType
    int iVar1 = 0, iVar2 = 0, iVar3 = 0; // see Item(), Count() and Needs()
    bool bVar4 = false;                  // the item is bound
    bool bReward = false;                // the player has received the reward
    int Item() const { return iVar1; }   // the item's number; 0 for money
    int Count() const { return iVar2; }  // how many items, or how much money
    bool IsBound() const { return bVar4; }
    // What the step requires: seconds, a level, days in a row or lines; 0 for nothing.
    int Needs() const { return iVar3; }
};

// An event or a part of one, such as a mission, that needs more values.
struct EventData_3 {
    uint32_t uEUnique = 0, uStartTime = 0, uEndTime = 0;
    uint8_t m_byEventType = 0;
    int iVar1 = 0, iVar2 = 0, iVar3 = 0, iVar4 = 0;
    bool bVar5 = false;
    uint8_t m_byRewardType = 0;
    int iRewardVar1 = 0, iRewardVar2 = 0;
    bool bBoundType = false, bReward = false;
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
