// Tables of single pages of the event window: steps of payment, the floors of the draw, who is summoned when, and the
// rewards of the board game.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Interface.h"

class _TextData_AccumulatePayment {
public:
    struct StrData {
        enum Kind { None, Coins, Gold, Item, Mileage, Silver };
        int i32Type = None;           // a Kind
        int i32Index = 0, i32Cnt = 0; // the item, if it is one, and how much
        bool RoundType = false;       // always false: the table has no column for bound items

        // The same kind by the number that all other events have for it.
        enum_CoinType GivenAs() const {
            switch (i32Type) {
            case Coins: return enum_CoinType::Coin;
            case Gold: return enum_CoinType::Pay_Dia;
            case Silver: return enum_CoinType::Free_Dia;
            case Mileage: return enum_CoinType::Mileage;
            default: return enum_CoinType::Item;
            }
        }
    };

    int _i32_Index = 0, _i32_Step = 0; // both are the number of the step
    std::string _str_IconSprite;
    int _i32_AccumulatePayment = 0; // the sum of payments that reaches the step
    List<StrData> _List_strData;    // always four rewards
};
class TextData_AccumulatePayment {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_AccumulatePayment*> dic_AccumulatePayment;
};

class _TextData_DrawEventInfo {
public:
    int iDrawEvent_Index = 0;
    int iDrawEvent_Level = 0; // the floor
    enum Tab { Lots, Choices };
    int iDrawEvent_Tab = Lots; // Lots: a thing that a lot can hold; Choices: a reward that can be chosen for the floor
    int iDrawEvent_ItemIndex = 0, iDrawEvent_ItemQuantity = 0;
    int iDrawEvent_RewardType = 0, iDrawEvent_PrizeProbability = 0; // not used: it is always an item
    int iDrawEvent_Prize = 0;                                       // 1: the lot that wins the chosen reward
    bool iDrawEvent_ItemBoundType = false;                          // always false: the table has no column for it

    bool IsPrize() const { return iDrawEvent_Prize == 1; }
};
class TextData_DrawEventInfo {
public:
    bool ReadTextData(std::string_view text);
    const _TextData_DrawEventInfo* Find(int index) const { return m_dicTextData_DrawEventInfo.Get(index); }

    Dictionary<int, _TextData_DrawEventInfo*> m_dicTextData_DrawEventInfo;
    int iLastFloor = 0; // the floor of the last row
};

// An NPC that comes every day.
class _TextData_NpcSummonEventInfo {
public:
    int iIndex = 0, iNpcIndex = 0;
    int iHour = 0, iMinute = 0; // when it comes
    std::string NpcName, NpcPortrait;
    int iDropList = 0, iWarpInfo = 0; // its list in TextData_DropListInfo, and the way to it (TextData_WarpInfo)
};
class TextData_NpcSummonEventInfo {
public:
    using Row = _TextData_NpcSummonEventInfo;

    bool ReadTextData(std::string_view text);

    Dictionary<int, Row*> NpcSummonDict;
    Dictionary<int, List<Row*>> TimeSummonDict; // by the minute of the day
};

class _TextData_YutnoriEventInfo {
public:
    int iIndex = 0;
    int iEvent_Key = 0;                           // the number of the reward in requests to the server
    int iAchieve_Step = 0;                        // 1: a reward for a whole lap of the board; 0: for a station
    int iReward_Step = 0;                         // the lap, if it is a reward for one
    int iReward_Type = 0;                         // enum_CoinType
    int iReward_itemIndex = 0, iReward_Value = 0; // the item, if it is one, and how much
    bool bReward_boundType = false;               // always false: the table has no column for it
    // Not used.
    int iDetail_Step = 0, iRandom_Probability = 0, iReward_Count = 0, iRepeat_Reward = 0;
    int iPurpose_Target = 0, iPurpose_Value = 0, iPurpose_Day = 0, iPurpose_Grade = 0, iPurpose_Type = 0;
    bool bReward_itemBoundType = false;
};
// The table begins with the rewards of the stations, one row each in their order. The rewards from which the player
// chooses after each lap follow.
class TextData_YutnoriEventInfo {
public:
    using Row = _TextData_YutnoriEventInfo;

    bool ReadTextData(std::string_view text);
    // The given lap, or the last one in the table, whose rewards also serve all later laps.
    int GetCheckLastClearCount(int iClearCount) const;
    const Row* RewardOf(int lap, int choice) const; // null when it isn't listed

    Dictionary<int, Row*> m_dicTextData_YutnoriEventInfo;
    Dictionary<int, List<Row*>> m_dicTextData_CompletedReward; // by lap
    int _iLastClearCount = 0;                                  // the last lap in the table
};
