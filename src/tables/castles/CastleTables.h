// The NPCs, rewards, buffs and warps of the castles. A "castle" is HomeCastle or CastleOfServers in all these tables.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/CastleNumbers.h"

class _TextData_CastleNpcInfo {
public:
    // What an NPC is. The numbers mean something else in each castle; Keep is the one in the middle of the home castle.
    enum OfHomeCastle : int { SideTower = 1, Keep = 3, Beast = 4 };
    enum OfCastleOfServers : int { FirstTower = 1, LastTower = 3, Guardian = 4, Gatekeeper = 5, Wall = 7 };

    int iCastleNpc_Index = 0, iCaslteNpc_CastleType = 0; // the row, and the castle
    std::string strCastleNpc_Name;                       // not used
    int iCastleNpc_Type = 0;                             // one of the numbers above
    int iCastleNpc_NpcIndex = 0;
    int iCastleNpc_BuffIndex = 0; // the buff for those who defeat it; 0: none
    int iCastleNpc_RegenTime = 0; // milliseconds until it comes again

    // In the castle of servers each team has a tower. This is the team's place in CastleState::_List_WorldTeamData; -1
    // for all other NPCs.
    int TeamOfTower() const {
        const bool isTower =
            iCaslteNpc_CastleType == CastleOfServers && iCastleNpc_Type >= FirstTower && iCastleNpc_Type <= LastTower;
        return isTower ? iCastleNpc_Type - FirstTower : -1;
    }
};
class TextData_CastleNpcInfo {
public:
    using Row = _TextData_CastleNpcInfo;

    bool ReadTextData(std::string_view text);
    int GetCastleTopRegenTime(int iCastleIndex) const; // seconds until the keep stands again
    // The tower of the home castle to which a row of TextData_CastleWarpInfo leads; null if there is none. Both tables
    // give it the same number.
    const Row* TowerAt(int warp) const { return m_dicTextData_CastleNpcInfo.Get(warp); }
    int GetWorldCastleBuffNPCIndex() const; // the NPC that gives the buff of the castle of servers; 0: none

    // The second dictionary finds a row by the number of its NPC.
    Dictionary<int, Row*> m_dicTextData_CastleNpcInfo, m_dicTextData_CastleNpcIndexKeyInfo;
};

// What a clan gets for its rank in the battle for a castle. The server hands it out; the client only needs to know
// which dungeon opens.
struct CastleReward {
    int iCastleReward_Type = 0; // an enum_CoinType
    int iCastleReward_Index = 0, iCastleReward_Value = 0;
};
class _TextData_CastleRewardInfo {
public:
    int iCastleReward_Index = 0, iCastleReward_Type = 0; // the row, and the castle
    int iCastleReward_Rank = 0;                          // from 1, the winner
    int iCastleReward_BuffIndex = 0;                     // not used
    Dictionary<int, CastleReward> Dic_RawrdValue;        // not used: four rewards, numbered from 0
    int iCastleReward_DungeonAvailable = 0;              // the dungeon that opens for this rank; 0: none
};
class TextData_CastleRewardInfo {
public:
    using Row = _TextData_CastleRewardInfo;

    bool ReadTextData(std::string_view text);
    // The rank that opens a dungeon, and the castle in whose battle it is reached; 0: it needs none.
    int GetRewardDungeonMinRank(int iDungeonIndex) const;
    int GetRewardDungeonCastleType(int iDungeonIndex) const;

    Dictionary<int, Row*> m_dicTextData_CastleRewardInfo;
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_CastleRewardRank; // by castle, then by rank; not used
private:
    const Row* FirstOf(int dungeon) const;
};

// The buff that a clan gets for winning a castle several times in a row.
class _TextData_CastleSuccessiveReward {
public:
    int iCastle_Index = 0, iCastle_Type = 0;  // the row, and the castle
    int iDeffence_Count = 0, iBuff_Index = 0; // the number of victories, and the buff
};
class TextData_CastleSuccessiveReward {
public:
    using Row = _TextData_CastleSuccessiveReward;

    bool ReadTextData(std::string_view text);

    Dictionary<int, Row*> m_dicTextData_CastleSuccessiveReward;
    // By the kind of castle, then by the number of victories in a row.
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_CastleSuccessiveType;
};

class _TextData_CastleWarpInfo {
public:
    int iCastleWarp_Index = 0;
    int iCastleWarp_Type = 0;                           // the castle to which the warp leads
    int iCastleWarp_MapIndex = 0, iCastleWarp_Team = 0; // not used
    std::string strCastleWarp_Icon, strCastleWarp_Name;
    int iCastleWarp_WarpOnOff = 0; // 0: the warp is switched off
};
class TextData_CastleWarpInfo {
public:
    using Row = _TextData_CastleWarpInfo;

    bool ReadTextData(std::string_view text);
    int GetWarpPosCount() const; // how many warps the castle has for which the player fights

    Dictionary<int, Row*> m_dicTextData_CastleWarpInfo;
};
