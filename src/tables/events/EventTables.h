// The tables of events and their rewards, and of the season passes.
#pragma once

#include "engine/Containers.h"

struct PassSeason;

class _TextData_EventInfo {
public:
    static constexpr int NPCSummonEvent = 224, NPCContributionEvent = 231;

    int iIndex = 0;
    int iBoosting_Server = 0; // 1: only on a boosting server
    int iType = 0;            // the constants above are the types that the client knows
    std::string str_EventName;
    uint32_t uiStart_Time = 0, uiEnd_Time = 0; // the server times of its beginning and end
    uint32_t uiEnd_Time2 = 0;   // the end of the common hunt, whose rewards can be taken until uiEnd_Time
    uint32_t uiStart_Time2 = 0; // not used
};
class TextData_EventInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_EventInfo*> m_dicTextData_EventInfo;
    Dictionary<int, _TextData_EventInfo*> m_dicTextData_EventInfoByType; // by type: the first event of each
};

// Rewards for seven days. No window asks for them.
class _TextData_EventNewSeven {
public:
    int iEventIndex = 0; // the day
    int iEventCoin = 0, iEventSilver = 0, iEventGold = 0;
    List<int> list_RewardItemIDX; // by class, from 0
    int iEventReward_Var = 0;     // how many of the item
};
class TextData_EventNewSeven {
public:
    bool ReadTextData(std::string_view text);

    uint32_t uTimestemp_Start = 0, uTimestemp_End = 0;
    Dictionary<int, _TextData_EventNewSeven*> m_dicTextData_EventInfo;
};

// The rewards for attending in the older window: for single days, and for several days in a row.
class _TextData_AttendInfo {
public:
    int iAttend_Index = 0;
    int iAttend_Type = 0; // 1: for days in a row; 0: for a single day
    bool IsInARow() const { return iAttend_Type != 0; }
    int iAttend_Day = 0; // the day, or how many days in a row
    enum class Reward { Diamonds, Coins, Item };
    int iAttend_RewardType = 0;   // a value of Reward
    List<int> list_RewardItemIDX; // by class, from 0
    int iAttend_Var = 0;          // how much the player gets
};
class TextData_AttendInfo {
public:
    bool ReadTextData(std::string_view text);

    uint32_t uTimestemp_Start = 0, uTimestemp_End = 0; // server times
    int iRepeat = 0;                                   // 1: after the last day it begins anew
    Dictionary<int, _TextData_AttendInfo*> m_dicTextData_AttendInfo;
};

// What can be won in the auction for the king of luck, and what taking part costs.
class _TextData_AuctionEventInfo {
public:
    int iItem_Index = 0, iItem_Count = 0;
    int iTicket_Count = 0; // how many tickets it costs to take part
    int iMinimum = 0;      // how many players must take part
};
class TextData_AuctionEventInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_AuctionEventInfo*> m_dicTextData_AuctionEventInfo;
};

// The grades on which players can stake in the roulette.
class _TextData_RouletteEventInfo {
public:
    int iIndex = 0;                  // the grade, from 1
    int iRank = 0;                   // not used
    int iProbability = 0, iOdds = 0; // both in parts of 10,000: the chance, and what a stake is multiplied by
};
class TextData_RouletteEventInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_RouletteEventInfo*> m_dicTextData_RouletteEventInfo;
};

// What the event of contributions to an NPC asks for.
class _TextData_ContributionEventInfo {
public:
    int iContribution_Index = 0;
    int iContribution_Type = 0;  // an NPCContributionType
    int iContribution_Score = 0; // the score that earns the reward
    // Not used, since the server sends the rewards: the ranks that earn it, the item, and its count.
    int iContribution_RankStart = 0, iContribution_RankEnd = 0;
    int iContribution_Reward1 = 0, iContribution_Value1 = 0;
};
class TextData_ContributionEventInfo {
public:
    using Row = _TextData_ContributionEventInfo;

    bool ReadTextData(std::string_view text);

    Dictionary<int, Row*> m_dicTextData_ContributionEventInfo;
    Dictionary<int, List<Row*>> m_dicTextData_ContributionEventInfoMapping; // by type
};

class _TextData_SeasonPass {
public:
    PassSeason Season() const; // the present one

    int _i32PassIdx = 0;      // the season of the pass
    int _i32PassCategory = 0; // the pass itself; the other tables and the server name it by this number
    std::string _strTitleKey; // the title, already translated
    uint32_t _ui32StartTimeStamp = 0, _ui32EndTimeStamp = 0; // server times; an end of 0: the pass doesn't end
    Array<int, 3> _iCashShopId; // the goods of the cash shop that unlock each grade of rewards; 0: none does
};
class TextData_SeasonPass {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SeasonPass*> dic_SeasonPass; // by category
};

class _TextData_SeasonPass_Mission {
public:
    int _i32Index = 0, _i32PassCategory = 0; // the mission, and its pass
    int _i32MissionCategory = 0;             // the tab of the list
    std::string _strMissionTitle;
    int _i32TargetMaxVal = 0;                 // the amount that completes it
    int _i32GainEXP = 0;                      // the points that it gives to its pass
    int _i32TargetType = 0;                   // what is counted: an enum_Achievement_Goal
    int _i32MissionType = 0, _i32PassIdx = 0; // not used
};
class TextData_SeasonPass_Mission {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SeasonPass_Mission*> dic_SeasonPassMissionInfo;
};

class _TextData_SeasonPass_Reward {
public:
    int _i32Index = 0, _i32PassCategory = 0;   // the row, and the pass
    int _i32LV = 0, _i32NeedEXP = 0;           // the level, and the experience that reaches it
    Array<int, 3> _i32Rewards, _i32RewardsCnt; // an item and its count for each grade of the pass
    Array<bool, 3> _bBoundType;                // always false: the table has no column for it
};
class TextData_SeasonPass_Reward {
public:
    using Row = _TextData_SeasonPass_Reward;

    bool ReadTextData(std::string_view text);
    void AddKey(int iFirstKey, int iSecondKey, Row* row);          // puts the row into dic_SeasonPassRewardInfo
    Dictionary<int, Row*> GetPassCategoryDic(int iCategory) const; // the rewards of a pass, by level

    Dictionary<int, Row*> dic_SeasonPassReward;
    Dictionary<int, Dictionary<int, Row*>> dic_SeasonPassRewardInfo; // by category and level
};
