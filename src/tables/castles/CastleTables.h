// The NPCs, rewards, buffs and warps of the castles.
#pragma once

#include "engine/Containers.h"

class _TextData_CastleNpcInfo {
public:
    enum : int { Top = 3, Wall = 7 }; // values of iCastleNpc_Type; Top: the NPC that holds the top of the castle

    int iCastleNpc_Index = 0, iCaslteNpc_CastleType = 0;
    std::string strCastleNpc_Name;
    int iCastleNpc_Type = 0, iCastleNpc_NpcIndex = 0;
    int iCastleNpc_BuffIndex = 0;
    int iCastleNpc_RegenTime = 0; // milliseconds
};
class TextData_CastleNpcInfo {
public:
    using Row = _TextData_CastleNpcInfo;

    bool ReadTextData(std::string_view text);
    int GetCastleTopRegenTime(int iCastleIndex) const; // seconds
    int GetWorldCastleBuffNPCIndex() const;

    // The second dictionary finds a row by the number of its NPC.
    Dictionary<int, Row*> m_dicTextData_CastleNpcInfo, m_dicTextData_CastleNpcIndexKeyInfo;
};

struct CastleReward {
    int iCastleReward_Type = 0, iCastleReward_Index = 0, iCastleReward_Value = 0;
};
class _TextData_CastleRewardInfo {
public:
    int iCastleReward_Index = 0, iCastleReward_Type = 0, iCastleReward_Rank = 0, iCastleReward_BuffIndex = 0;
    Dictionary<int, CastleReward> Dic_RawrdValue; // four rewards, numbered from 0
    int iCastleReward_DungeonAvailable = 0;       // the dungeon in which these rewards can be won
};
class TextData_CastleRewardInfo {
public:
    using Row = _TextData_CastleRewardInfo;

    bool ReadTextData(std::string_view text);
    int GetRewardDungeonMinRank(int iDungeonIndex) const;
    int GetRewardDungeonCastleType(int iDungeonIndex) const;

    Dictionary<int, Row*> m_dicTextData_CastleRewardInfo;
    Dictionary<int, Dictionary<int, Row*>> m_dicTextData_CastleRewardRank; // by type, then by rank
private:
    const Row* FirstOf(int dungeon) const;
};

// The buff that a clan gets for winning a castle several times in a row.
class _TextData_CastleSuccessiveReward {
public:
    int iCastle_Index = 0, iCastle_Type = 0, iDeffence_Count = 0, iBuff_Index = 0;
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
    int iCastleWarp_Type = 0; // the castle to which the warp leads
    int iCastleWarp_MapIndex = 0, iCastleWarp_Team = 0;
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
