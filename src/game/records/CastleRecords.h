// What the server has told about the castles. All times are server time.
#pragma once

#include "protocol/Castles.h"

// One castle, and what its taxes bring.
struct CastleInfoData {
    uint32_t ui32BattleStartTimeStmap = 0;
    int64_t i64CastleDiaBalance = 0, i64CastleYepjeonBalance = 0;
    int i32CastleDiaTariff = 0, i32CastleYepjeonTariff = 0;         // in per cent
    int i32TempCastleDiaTariff = 0, i32TempCastleYepjeonTariff = 0; // the rates from the next period on
    int64_t i64UseDiaBalance = 0, i64UseYepjeonBalance = 0;         // what the owner's clan can use
    stCastleSaveInfo stSaveData;

    // Copies from a packet or from another record. The next rates and the usable balance come only to the owner's clan;
    // without them, the next rates are the current ones and the usable balance is 0.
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

// The times of the battle for a castle.
struct CastleBattleTime {
    int _iBattleJoinType = 0; // a BattleJoining
    uint32_t _uBattleReadyTime = 0, _uBattleStartTime = 0, _uBattleEndTime = 0;
};
// The times of a siege on this server.
struct CastleStateTime : CastleBattleTime {
    uint32_t _uDeclareEndTime = 0;
};
// The times of the siege that several servers fight with armies.
struct WorldCastleStateTime : CastleBattleTime {
    uint32_t _uArmySettingEndTime = 0, _uArmyListEndTime = 0;
};

// A clan's declaration of a siege.
struct Declare_2914k {
    int _i32SymbolIndex = 0;     // the number of its mark (NumberOfMark())
    int64_t _i64DeclareCost = 0; // the coins that it has paid
    std::string _stMasterName, _stGuildName;
};

// A clan that can help in a siege.
struct Alliance_2914k {
    uint32_t _ui32GuildUnique = 0;
    std::string _stGuildName, _stMasterName;
    int _i32Simbol = 0;         // the number of its mark (NumberOfMark())
    int _i32AllianceAleady = 0; // a value of Alliance_RequestType
};

// A clan's place in the ranking by points.
struct CastleRankingPoint {
    int i32Point = 0;
    uint32_t u32MunpaUnique = 0;
    std::string strClanName;
};

// A dungeon under a castle, for the clan that holds it.
struct CastleDungeonData {
    using Button = SP_MUNPA_CASTLE_RAID_DUNGEON_INFO;
    uint32_t uDungeonTime = 0;                 // when the dungeon closes
    int iDungeon_ButtonType = Button::Nothing; // or CanOpen, or IsOpen
    int iDungeon_OpenCount = 0;                // how often it can still be opened today
    int iDungeon_Lock = 0;                     // 1: the castle doesn't belong to the own clan
};

// A player who fights in the army of his server, or who has applied for it.
struct MercenaryUserData {
    int iUser_Job = 0, iUser_Power = 0, iUser_Unique = 0;
    std::string strUser_Name, strUser_MunpaName;
};
// A player's record from a battle of armies.
struct MercenaryRecord {
    int iRank = 0, iPK_Kill = 0;
    int iPoint = 0, iReward = 0; // his share in the battle in per cent, and his reward in gold
    uint16_t ui16Year = 0, ui16Month = 0, ui16Day = 0;
    std::string strUser_Name, strUserMunpa_Name;
};

// A server in the battle of servers. WorldBossData is the beast that fights for the winner.
struct WorldTeamData {
    int iServer_Index = 0;
    std::string strTeam_Name; // that of the clan that leads it
    int iMunpa_Member = 0, iMercenary_Member = 0;
    int iHp = 0; // what its tower has left of its life, in hundredths of a percent
};
struct WorldBossData {
    int iNPC_Index = 0, iHp = 0; // iHp: as above
    uint32_t uiSummon_Time = 0;
};
