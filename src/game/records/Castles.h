// What the server tells of the castles. All times are those of its clock.
#pragma once

#include "protocol/Castles.h"

// One castle, and what its taxes bring.
struct CastleInfoData {
    uint32_t ui32BattleStartTimeStmap = 0;
    int64_t i64CastleDiaBalance = 0, i64CastleYepjeonBalance = 0;
    int i32CastleDiaTariff = 0, i32CastleYepjeonTariff = 0;         // per cent
    int i32TempCastleDiaTariff = 0, i32TempCastleYepjeonTariff = 0; // from the next period on
    int64_t i64UseDiaBalance = 0, i64UseYepjeonBalance = 0;         // of the owner's clan
    stCastleSaveInfo stSaveData;

    // Of a packet or another record. Only the owner's clan is told what it can use and set for the next period.
    template <typename Source>
    void CopyData(const Source& data) {
        ui32BattleStartTimeStmap = data.ui32BattleStartTimeStmap;
        i64CastleDiaBalance = data.i64CastleDiaBalance;
        i64CastleYepjeonBalance = data.i64CastleYepjeonBalance;
        i32TempCastleDiaTariff = i32CastleDiaTariff = data.i32CastleDiaTariff;
        i32TempCastleYepjeonTariff = i32CastleYepjeonTariff = data.i32CastleYepjeonTariff;
        i64UseDiaBalance = i64UseYepjeonBalance = 0;
        if constexpr (requires { data.i64UseDiaBalance; }) {
            i32TempCastleDiaTariff = data.i32TempCastleDiaTariff;
            i32TempCastleYepjeonTariff = data.i32TempCastleYepjeonTariff;
            i64UseDiaBalance = data.i64UseDiaBalance;
            i64UseYepjeonBalance = data.i64UseYepjeonBalance;
        }
        stSaveData = data.stSaveData;
    }
};

// When a castle is fought for.
struct CastleBattleTime {
    int _iBattleJoinType = 0; // 0: the player can still join
    uint32_t _uBattleReadyTime = 0, _uBattleStartTime = 0, _uBattleEndTime = 0;
};
// The course of a siege on this server.
struct CastleStateTime : CastleBattleTime {
    uint32_t _uDeclareEndTime = 0;
};
// The course of the siege for which servers raise armies.
struct WorldCastleStateTime : CastleBattleTime {
    uint32_t _uArmySettingEndTime = 0, _uArmyListEndTime = 0;
};

// A clan's place in the ranking by points.
struct CastleRankingPoint {
    int i32Point = 0;
    uint32_t u32MunpaUnique = 0;
    std::string strClanName;
};

// A dungeon under a castle, for the clan that holds it.
struct CastleDungeonData {
    enum Button { Nothing, CanOpen, IsOpen };
    uint32_t uDungeonTime = 0; // when it closes
    int iDungeon_ButtonType = Nothing;
    int iDungeon_OpenCount = 0; // how often it can still be opened today
    int iDungeon_Lock = 0;      // 1: the castle isn't the clan's
};

// Who fights in a server's army, or wants to.
struct MercenaryUserData {
    int iUser_Job = 0, iUser_Power = 0, iUser_Unique = 0;
    std::string strUser_Name, strUser_MunpaName;
};
// What somebody did in an army.
struct MercenaryRecord {
    int iRank = 0, iPK_Kill = 0;
    int iPoint = 0, iReward = 0; // per cent of the battle, and gold
    uint16_t ui16Year = 0, ui16Month = 0, ui16Day = 0;
    std::string strUser_Name, strUserMunpa_Name;
};

// A server in the battle of servers, and the beast that fights for whoever wins it.
struct WorldTeamData {
    int iServer_Index = 0;
    std::string strTeam_Name;
    int iMunpa_Member = 0, iMercenary_Member = 0;
    int iHp = 0; // of its tower, per cent
};
struct WorldBossData {
    int iNPC_Index = 0, iHp = 0;
    uint32_t uiSummon_Time = 0;
};
