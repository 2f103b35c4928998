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
};

// The course of a siege on this server.
struct CastleStateTime {
    int _iBattleJoinType = 0; // 0: the player can still join
    uint32_t _uBattleReadyTime = 0, _uTariffEndTime = 0, _uBattleStartTime = 0, _uBattleEndTime = 0,
             _uDeclareEndTime = 0;
};

// The course of the siege for which servers raise armies.
struct WorldCastleStateTime {
    int _iBattleJoinType = 0; // 0: the player can still join
    uint32_t _uBattleReadyTime = 0, _uTariffEndTime = 0, _uBattleStartTime = 0, _uBattleEndTime = 0,
             _uArmySettingStartTime = 0, _uArmySettingEndTime = 0, _uArmyListEndTime = 0;
};

// A clan's place in the ranking by points.
struct CastleRankingPoint {
    int i32Point = 0;
    uint32_t u32MunpaUnique = 0;
    std::string strClanName;
};
