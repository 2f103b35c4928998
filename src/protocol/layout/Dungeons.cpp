// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Dungeons.h"

static_assert(sizeof(BossAreaInfo) == 64 && offsetof(BossAreaInfo, i32GroupIndex) == 0 &&
              offsetof(BossAreaInfo, i32LocalIndex) == 4 && offsetof(BossAreaInfo, i32State_ArrayNum) == 8 &&
              offsetof(BossAreaInfo, i32Next_ArrayNum) == 12 && offsetof(BossAreaInfo, i32RegenTime) == 16 &&
              offsetof(BossAreaInfo, charName) == 20);
static_assert(sizeof(PartyDungeonMemberInfo) == 92 && offsetof(PartyDungeonMemberInfo, dwCharunique) == 0 &&
              offsetof(PartyDungeonMemberInfo, charName) == 4 && offsetof(PartyDungeonMemberInfo, munpaName) == 46 &&
              offsetof(PartyDungeonMemberInfo, imunpaIconIDX) == 88);
static_assert(sizeof(stDungeonMemberInfo) == 20 && offsetof(stDungeonMemberInfo, dwCharunique) == 0 &&
              offsetof(stDungeonMemberInfo, dwFieldunique) == 4 && offsetof(stDungeonMemberInfo, iReady) == 8 &&
              offsetof(stDungeonMemberInfo, iState) == 12 && offsetof(stDungeonMemberInfo, iLevel) == 16);
static_assert(sizeof(stCoopBossRank) == 120 && offsetof(stCoopBossRank, _strNic) == 0 &&
              offsetof(stCoopBossRank, _i32MunpaUnique) == 44 && offsetof(stCoopBossRank, _ui64Damage) == 48 &&
              offsetof(stCoopBossRank, _stMunpaSimbol) == 56);
static_assert(sizeof(stAnarchyDungeonRankInfo) == 52 && offsetof(stAnarchyDungeonRankInfo, i32Rank) == 0 &&
              offsetof(stAnarchyDungeonRankInfo, i32Score) == 4 && offsetof(stAnarchyDungeonRankInfo, wcName) == 8);
static_assert(sizeof(stBossRaidRankInfo) == 56 && offsetof(stBossRaidRankInfo, strName) == 0 &&
              offsetof(stBossRaidRankInfo, _i32Padding) == 42 && offsetof(stBossRaidRankInfo, _i32Rank) == 44 &&
              offsetof(stBossRaidRankInfo, i64Damage) == 48);
static_assert(sizeof(stMyBossRaidRankInfo) == 16 && offsetof(stMyBossRaidRankInfo, _i32Rank) == 0 &&
              offsetof(stMyBossRaidRankInfo, _i32Padding) == 4 && offsetof(stMyBossRaidRankInfo, i64Damage) == 8);
static_assert(sizeof(stUnionDungeonRankInfo) == 52 && offsetof(stUnionDungeonRankInfo, i32Rank) == 0 &&
              offsetof(stUnionDungeonRankInfo, i32Score) == 4 && offsetof(stUnionDungeonRankInfo, strNickName) == 8 &&
              offsetof(stUnionDungeonRankInfo, i16Server) == 50);
static_assert(sizeof(stUnionDungeonServerRankInfo) == 16 && offsetof(stUnionDungeonServerRankInfo, i32Rank) == 0 &&
              offsetof(stUnionDungeonServerRankInfo, i32Score) == 4 &&
              offsetof(stUnionDungeonServerRankInfo, i32Server) == 8 &&
              offsetof(stUnionDungeonServerRankInfo, i32BossKill) == 12);
static_assert(sizeof(stDungeonTimeInfo) == 12 && offsetof(stDungeonTimeInfo, i32DungeonIndex) == 0 &&
              offsetof(stDungeonTimeInfo, ui32RemainTime) == 4 &&
              offsetof(stDungeonTimeInfo, ui32RemainTime_plus) == 8);
static_assert(sizeof(CP_Dungeon_Info) == 12);
static_assert(sizeof(SP_Dungeon_Info) == 312 && offsetof(SP_Dungeon_Info, _i32WaveDungeonExtraCount) == 12 &&
              offsetof(SP_Dungeon_Info, stDungeonTimeInfo) == 16 &&
              offsetof(SP_Dungeon_Info, _i32DPSDungeonRemainCount) == 256 &&
              offsetof(SP_Dungeon_Info, _i32WaveDungeonRemainCount) == 260 &&
              offsetof(SP_Dungeon_Info, _i32WaveDungeonRewardProgress) == 264 &&
              offsetof(SP_Dungeon_Info, _i32DpsDungeonServerScorePercent) == 268 &&
              offsetof(SP_Dungeon_Info, _i32DpsDungeonPersonalReward) == 272 &&
              offsetof(SP_Dungeon_Info, _i32DpsDungeonServerReward) == 276 &&
              offsetof(SP_Dungeon_Info, _i64DpsDungeonHighScore) == 280 &&
              offsetof(SP_Dungeon_Info, _i64DpsDungeonMyTotalScore) == 288 &&
              offsetof(SP_Dungeon_Info, _i64DpsDungeonServerTotalScore) == 296 &&
              offsetof(SP_Dungeon_Info, _i32CastleRank) == 304 &&
              offsetof(SP_Dungeon_Info, _i32WorldCastleRank) == 308);
static_assert(sizeof(CP_Dungeon_Start) == 20 && offsetof(CP_Dungeon_Start, iDungeonID) == 12 &&
              offsetof(CP_Dungeon_Start, iDungeonFloor) == 16);
static_assert(sizeof(SP_Dungeon_Start) == 24 && offsetof(SP_Dungeon_Start, iResult) == 12 &&
              offsetof(SP_Dungeon_Start, uRemainSec) == 16 && offsetof(SP_Dungeon_Start, uRemainSecAdd) == 20);
static_assert(sizeof(SP_Dungeon_Proc) == 28 && offsetof(SP_Dungeon_Proc, iResult) == 12 &&
              offsetof(SP_Dungeon_Proc, iDungeonType) == 16 && offsetof(SP_Dungeon_Proc, iDungeonID) == 20 &&
              offsetof(SP_Dungeon_Proc, uVar) == 24);
static_assert(sizeof(CP_Dungeon_Out) == 12);
static_assert(sizeof(CP_PARTYDUNGEON) == 20 && offsetof(CP_PARTYDUNGEON, iType) == 12 &&
              offsetof(CP_PARTYDUNGEON, iPartyDungeonIndex) == 16);
static_assert(sizeof(SP_PARTYDUNGEON) == 104 && offsetof(SP_PARTYDUNGEON, iType) == 12 &&
              offsetof(SP_PARTYDUNGEON, iResult) == 16 && offsetof(SP_PARTYDUNGEON, iPartyDungeonIndex) == 20 &&
              offsetof(SP_PARTYDUNGEON, stMemberInfo) == 24);
static_assert(sizeof(SP_PARTYDUNGEON_UPDATE) == 28 && offsetof(SP_PARTYDUNGEON_UPDATE, iType) == 12 &&
              offsetof(SP_PARTYDUNGEON_UPDATE, iIndex) == 16 && offsetof(SP_PARTYDUNGEON_UPDATE, iValue) == 20 &&
              offsetof(SP_PARTYDUNGEON_UPDATE, dwLimitTimeStamp) == 24);
static_assert(sizeof(CP_PARTYREWARD) == 16 && offsetof(CP_PARTYREWARD, iPick) == 12);
static_assert(sizeof(SP_PARTYREWARD) == 36 && offsetof(SP_PARTYREWARD, iType) == 12 &&
              offsetof(SP_PARTYREWARD, iResult) == 16 && offsetof(SP_PARTYREWARD, iRwardItemIndex) == 20);
static_assert(sizeof(CP_DAILY_DUNGEON_INFO) == 12);
static_assert(sizeof(SP_DAILY_DUNGEON_INFO) == 52 && offsetof(SP_DAILY_DUNGEON_INFO, i32Index) == 12 &&
              offsetof(SP_DAILY_DUNGEON_INFO, i32Count) == 32);
static_assert(sizeof(CP_DAILY_DUNGEON_START) == 20 && offsetof(CP_DAILY_DUNGEON_START, i32DailyDungeonIndex) == 12 &&
              offsetof(CP_DAILY_DUNGEON_START, i32DailyDungeonFloor) == 16);
static_assert(sizeof(SP_DAILY_DUNGEON_START) == 16 && offsetof(SP_DAILY_DUNGEON_START, Result) == 12);
static_assert(sizeof(CP_DAILY_NPC_CLICK) == 16 && offsetof(CP_DAILY_NPC_CLICK, i32fieldunique) == 12);
static_assert(sizeof(SP_DAILY_NPC_CLICK) == 16 && offsetof(SP_DAILY_NPC_CLICK, i32Result) == 12);
static_assert(sizeof(SP_DAILY_CLEAR) == 16 && offsetof(SP_DAILY_CLEAR, i32Result) == 12);
static_assert(sizeof(CP_DAILY_DUNGEON_OUT) == 12);
static_assert(sizeof(SP_DAILY_DUNGEON_OUT) == 16 && offsetof(SP_DAILY_DUNGEON_OUT, i32Result) == 12);
static_assert(sizeof(CP_DAILY_DUNGEON_REWARD) == 12);
static_assert(sizeof(SP_DAILY_DUNGEON_REWARD) == 40 && offsetof(SP_DAILY_DUNGEON_REWARD, i32Result) == 12 &&
              offsetof(SP_DAILY_DUNGEON_REWARD, i32ItemIndex) == 16 &&
              offsetof(SP_DAILY_DUNGEON_REWARD, i32Itemcount) == 28);
static_assert(sizeof(CP_PARTY_DUNGEON_SETTING) == 20 &&
              offsetof(CP_PARTY_DUNGEON_SETTING, i32PartyDungeonIndex) == 12 &&
              offsetof(CP_PARTY_DUNGEON_SETTING, i32PartyDungeonDifficulty) == 16);
static_assert(sizeof(SP_PARTY_DUNGEON_SETTING) == 392 && offsetof(SP_PARTY_DUNGEON_SETTING, result) == 12 &&
              offsetof(SP_PARTY_DUNGEON_SETTING, i32PartyDungeonIndex) == 16 &&
              offsetof(SP_PARTY_DUNGEON_SETTING, i32PartyDungeonDifficulty) == 20 &&
              offsetof(SP_PARTY_DUNGEON_SETTING, sPartyDungeonMemberInfo) == 24);
static_assert(sizeof(SP_PARTY_DUNGEON_CONFIRM) == 64 &&
              offsetof(SP_PARTY_DUNGEON_CONFIRM, i32PartyDungeonIndex) == 12 &&
              offsetof(SP_PARTY_DUNGEON_CONFIRM, i32PartyDungeonDifficulty) == 16 &&
              offsetof(SP_PARTY_DUNGEON_CONFIRM, dwCharName) == 20);
static_assert(sizeof(CP_PARTY_DUNGEON_CONFIRM_RESULT) == 24 &&
              offsetof(CP_PARTY_DUNGEON_CONFIRM_RESULT, i32PartyDungeonIndex) == 12 &&
              offsetof(CP_PARTY_DUNGEON_CONFIRM_RESULT, i32PartyDungeonDifficulty) == 16 &&
              offsetof(CP_PARTY_DUNGEON_CONFIRM_RESULT, result) == 20);
static_assert(sizeof(SP_PARTY_DUNGEON_CONFIRM_RESULT) == 20 &&
              offsetof(SP_PARTY_DUNGEON_CONFIRM_RESULT, i32Charunique) == 12 &&
              offsetof(SP_PARTY_DUNGEON_CONFIRM_RESULT, result) == 16);
static_assert(sizeof(CP_PARTY_DUNGEON_START) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_START) == 16 && offsetof(SP_PARTY_DUNGEON_START, result) == 12);
static_assert(sizeof(CP_PARTY_DUNGEON_CANCLE) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_CANCLE) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_TALK) == 24 && offsetof(SP_PARTY_DUNGEON_TALK, i32PartyDungeonIndex) == 12 &&
              offsetof(SP_PARTY_DUNGEON_TALK, i32PartyDungeonDifficulty) == 16 &&
              offsetof(SP_PARTY_DUNGEON_TALK, type) == 20);
static_assert(sizeof(SP_PARTY_DUNGEON_TIME_START) == 24 &&
              offsetof(SP_PARTY_DUNGEON_TIME_START, ui32DungeonStartTime) == 12 &&
              offsetof(SP_PARTY_DUNGEON_TIME_START, ui32DungeonLimitTime) == 16 &&
              offsetof(SP_PARTY_DUNGEON_TIME_START, type) == 20);
static_assert(sizeof(SP_PARTY_DUNGEON_TIME_STOP) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_CLEAR) == 16 && offsetof(SP_PARTY_DUNGEON_CLEAR, type) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_FAIL) == 16 && offsetof(SP_PARTY_DUNGEON_FAIL, type) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_TARGET) == 28 && offsetof(SP_PARTY_DUNGEON_TARGET, i32type) == 12 &&
              offsetof(SP_PARTY_DUNGEON_TARGET, i32TargetIndex) == 16 &&
              offsetof(SP_PARTY_DUNGEON_TARGET, i32TargetCount) == 20 &&
              offsetof(SP_PARTY_DUNGEON_TARGET, i32CurCount) == 24);
static_assert(sizeof(SP_PARTY_DUNGEON_BOSS_INFO) == 24 && offsetof(SP_PARTY_DUNGEON_BOSS_INFO, i32BossID) == 12 &&
              offsetof(SP_PARTY_DUNGEON_BOSS_INFO, i32BossMaxHP) == 16 &&
              offsetof(SP_PARTY_DUNGEON_BOSS_INFO, i32BossCurHP) == 20);
static_assert(sizeof(CP_PARTY_DUNGEON_REWARD) == 16 && offsetof(CP_PARTY_DUNGEON_REWARD, i32Count) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_REWARD) == 48 && offsetof(SP_PARTY_DUNGEON_REWARD, i32Result) == 12 &&
              offsetof(SP_PARTY_DUNGEON_REWARD, i32RewardIndex) == 16 &&
              offsetof(SP_PARTY_DUNGEON_REWARD, i32RewardCount) == 32);
static_assert(sizeof(CP_PARTY_DUNGEON_OUT) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_OUT) == 16 && offsetof(SP_PARTY_DUNGEON_OUT, i32Result) == 12);
static_assert(sizeof(CP_PARTY_DUNGEON_RESSURCETION) == 12);
static_assert(sizeof(SP_PARTY_DUNGEON_RESSURCETION) == 16 &&
              offsetof(SP_PARTY_DUNGEON_RESSURCETION, uiRemainResurrcetionTime) == 12);
static_assert(sizeof(CP_INFINITYTOWER_INFO) == 12);
static_assert(sizeof(SP_INFINITYTOWER_INFO) == 28 && offsetof(SP_INFINITYTOWER_INFO, i32CurrentFloor) == 12 &&
              offsetof(SP_INFINITYTOWER_INFO, i32MaxFloor) == 16 &&
              offsetof(SP_INFINITYTOWER_INFO, i32EnterCount) == 20 && offsetof(SP_INFINITYTOWER_INFO, bMaxClear) == 24);
static_assert(sizeof(CP_INFINITYTOWER_ENTER) == 20 && offsetof(CP_INFINITYTOWER_ENTER, i32SelectFloor) == 12 &&
              offsetof(CP_INFINITYTOWER_ENTER, iType) == 16);
static_assert(sizeof(SP_INFINITYTOWER_ENTER) == 20 && offsetof(SP_INFINITYTOWER_ENTER, iResult) == 12 &&
              offsetof(SP_INFINITYTOWER_ENTER, iType) == 16);
static_assert(sizeof(SP_INFINITYTOWER_NPC_COUNT) == 20 && offsetof(SP_INFINITYTOWER_NPC_COUNT, i32CurCount) == 12 &&
              offsetof(SP_INFINITYTOWER_NPC_COUNT, i32MaxCount) == 16);
static_assert(sizeof(SP_INFINITYTOWER_RESULT) == 64 && offsetof(SP_INFINITYTOWER_RESULT, iType) == 12 &&
              offsetof(SP_INFINITYTOWER_RESULT, iItemID) == 16 && offsetof(SP_INFINITYTOWER_RESULT, iItemCount) == 32 &&
              offsetof(SP_INFINITYTOWER_RESULT, iRewardEXP) == 48 && offsetof(SP_INFINITYTOWER_RESULT, iFloor) == 56);
static_assert(sizeof(SP_INFINITYTOWER_TIME_START) == 16 &&
              offsetof(SP_INFINITYTOWER_TIME_START, ui32Tower_EndTimeStamp) == 12);
static_assert(sizeof(CP_INFINITYTOWER_SKIP) == 20 && offsetof(CP_INFINITYTOWER_SKIP, i32SelectFloor) == 12 &&
              offsetof(CP_INFINITYTOWER_SKIP, i32Count) == 16);
static_assert(sizeof(SP_INFINITYTOWER_SKIP) == 16 && offsetof(SP_INFINITYTOWER_SKIP, iResult) == 12);
static_assert(sizeof(SP_INSTANCEMAP_TIME_DEL) == 12);
static_assert(sizeof(CP_BossArea) == 20 && offsetof(CP_BossArea, _i32Type) == 12 &&
              offsetof(CP_BossArea, _i32Data) == 16);
static_assert(sizeof(SP_BossArea) == 28 && offsetof(SP_BossArea, _i32Result) == 12 &&
              offsetof(SP_BossArea, _i32Type) == 16 && offsetof(SP_BossArea, _i32Data1) == 20 &&
              offsetof(SP_BossArea, _ui32Remaintime) == 24);
static_assert(sizeof(SP_BOSSAREA_BOSSDATA) == 80 && offsetof(SP_BOSSAREA_BOSSDATA, _i32Result) == 12 &&
              offsetof(SP_BOSSAREA_BOSSDATA, bossAreaInfo) == 16);
static_assert(sizeof(SP_COOP_DUNGEON_SCORE) == 32 && offsetof(SP_COOP_DUNGEON_SCORE, _i32MaxScore) == 12 &&
              offsetof(SP_COOP_DUNGEON_SCORE, _i32CurrentScore) == 16 &&
              offsetof(SP_COOP_DUNGEON_SCORE, _i32MaxBossCount) == 20 &&
              offsetof(SP_COOP_DUNGEON_SCORE, _i32CurrentBossCount) == 24 &&
              offsetof(SP_COOP_DUNGEON_SCORE, _i32Result) == 28);
static_assert(sizeof(SP_ANARCHY_SCORE) == 20 && offsetof(SP_ANARCHY_SCORE, _i32Rank) == 12 &&
              offsetof(SP_ANARCHY_SCORE, _i3Score) == 16);
static_assert(sizeof(CP_ANARCHY_RANKING) == 12);
static_assert(sizeof(SP_ANARCHY_RANKING) == 532 && offsetof(SP_ANARCHY_RANKING, stRankInfo) == 12);
static_assert(sizeof(SP_COOP_BOSS_RANK_LIST) == 12136 && offsetof(SP_COOP_BOSS_RANK_LIST, _i32NpcIndex) == 12 &&
              offsetof(SP_COOP_BOSS_RANK_LIST, _stMyRank) == 16 &&
              offsetof(SP_COOP_BOSS_RANK_LIST, _stRankLIst) == 136);
static_assert(sizeof(CP_ENTER_BOSS_RAID) == 20 && offsetof(CP_ENTER_BOSS_RAID, i32BossIndex) == 12 &&
              offsetof(CP_ENTER_BOSS_RAID, i32Floor) == 16);
static_assert(sizeof(SP_ENTER_BOSS_RAID) == 16 && offsetof(SP_ENTER_BOSS_RAID, i32Result) == 12);
static_assert(sizeof(CP_EXIT_BOSS_RAID) == 12);
static_assert(sizeof(SP_EXIT_BOSS_RAID) == 16 && offsetof(SP_EXIT_BOSS_RAID, i32Result) == 12);
static_assert(sizeof(SP_BOSS_RAID_PROCESS) == 224 && offsetof(SP_BOSS_RAID_PROCESS, _i32CurrentState) == 12 &&
              offsetof(SP_BOSS_RAID_PROCESS, _dwRemainTime) == 16 && offsetof(SP_BOSS_RAID_PROCESS, _i32UseCnt) == 20 &&
              offsetof(SP_BOSS_RAID_PROCESS, i32TotalDamamge) == 24 && offsetof(SP_BOSS_RAID_PROCESS, stMyRank) == 32 &&
              offsetof(SP_BOSS_RAID_PROCESS, stRank) == 48 && offsetof(SP_BOSS_RAID_PROCESS, _MonsterIndex) == 216 &&
              offsetof(SP_BOSS_RAID_PROCESS, _Padding) == 220);
static_assert(sizeof(CP_BOSS_RAID_INFO) == 12);
static_assert(sizeof(SP_BOSS_RAID_INFO) == 20 && offsetof(SP_BOSS_RAID_INFO, i32RemainEnterCount) == 12 &&
              offsetof(SP_BOSS_RAID_INFO, i32DefaultEnterCount) == 16);
static_assert(sizeof(SP_BOSS_RAID_CLEAR) == 32 && offsetof(SP_BOSS_RAID_CLEAR, _i32Index) == 12 &&
              offsetof(SP_BOSS_RAID_CLEAR, _i32Floor) == 16 && offsetof(SP_BOSS_RAID_CLEAR, _i32Rank) == 20 &&
              offsetof(SP_BOSS_RAID_CLEAR, _i32Contribution) == 24 && offsetof(SP_BOSS_RAID_CLEAR, _i32Type) == 28);
static_assert(sizeof(SP_BOSS_RAID_ALERT) == 28 && offsetof(SP_BOSS_RAID_ALERT, _i32Type) == 12 &&
              offsetof(SP_BOSS_RAID_ALERT, _i32DungeonIndex) == 16 &&
              offsetof(SP_BOSS_RAID_ALERT, _i32EnterableFloor) == 20 &&
              offsetof(SP_BOSS_RAID_ALERT, _dwRemainTime) == 24);
static_assert(sizeof(SP_DPS_DUNGEON_PROCESS) == 24 && offsetof(SP_DPS_DUNGEON_PROCESS, _i32TotalDamage) == 12 &&
              offsetof(SP_DPS_DUNGEON_PROCESS, _dwRemainTime) == 16 &&
              offsetof(SP_DPS_DUNGEON_PROCESS, _i32State) == 20);
static_assert(sizeof(SP_DPS_DUNGEON_RESULT) == 20 && offsetof(SP_DPS_DUNGEON_RESULT, _i32Score) == 12 &&
              offsetof(SP_DPS_DUNGEON_RESULT, _i32DungeonIndex) == 16);
static_assert(sizeof(CP_DPS_DUNGEON_START) == 12);
static_assert(sizeof(SP_DPS_DUNGEON_START) == 16 && offsetof(SP_DPS_DUNGEON_START, _i32Result) == 12);
static_assert(sizeof(CP_DPS_DUNGEON_REWARD) == 24 && offsetof(CP_DPS_DUNGEON_REWARD, _i32Type) == 12 &&
              offsetof(CP_DPS_DUNGEON_REWARD, _i32Index) == 16 &&
              offsetof(CP_DPS_DUNGEON_REWARD, _i32ReceiveType) == 20);
static_assert(sizeof(SP_DPS_DUNGEON_REWARD) == 28 && offsetof(SP_DPS_DUNGEON_REWARD, _i32Result) == 12 &&
              offsetof(SP_DPS_DUNGEON_REWARD, _i32Type) == 16 &&
              offsetof(SP_DPS_DUNGEON_REWARD, _i32PersonalReward) == 20 &&
              offsetof(SP_DPS_DUNGEON_REWARD, _i32ServerReward) == 24);
static_assert(sizeof(SP_WAVE_DUNGEON_CARD_INFO) == 24 && offsetof(SP_WAVE_DUNGEON_CARD_INFO, _i32Index) == 12);
static_assert(sizeof(CP_WAVE_DUNGEON_CARD_SELECT) == 16 && offsetof(CP_WAVE_DUNGEON_CARD_SELECT, _i32Index) == 12);
static_assert(sizeof(SP_WAVE_DUNGEON_CARD_SELECT) == 20 && offsetof(SP_WAVE_DUNGEON_CARD_SELECT, _i32Index) == 12 &&
              offsetof(SP_WAVE_DUNGEON_CARD_SELECT, _i32Result) == 16);
static_assert(sizeof(SP_WAVE_DUNGEON_READY) == 16 && offsetof(SP_WAVE_DUNGEON_READY, _dwTimestamp) == 12);
static_assert(sizeof(SP_WAVE_DUNGEON_PROCESS) == 16 && offsetof(SP_WAVE_DUNGEON_PROCESS, _i32RemainNpc) == 12);
static_assert(sizeof(SP_WAVE_DUNGEON_START) == 24 && offsetof(SP_WAVE_DUNGEON_START, _i32CurrentRound) == 12 &&
              offsetof(SP_WAVE_DUNGEON_START, _i32MaxRound) == 16 &&
              offsetof(SP_WAVE_DUNGEON_START, _i32RemainNpc) == 20);
static_assert(sizeof(SP_WORLD_DUNGEON_COST) == 20 && offsetof(SP_WORLD_DUNGEON_COST, i32MapIndex) == 12 &&
              offsetof(SP_WORLD_DUNGEON_COST, i3WorldHuntCostPercent) == 16);
static_assert(sizeof(CP_WORLD_DUNGEON_COST_INFO) == 12);
static_assert(sizeof(SP_WORLD_DUNGEON_COST_INFO) == 24 && offsetof(SP_WORLD_DUNGEON_COST_INFO, i32GoodsType) == 12 &&
              offsetof(SP_WORLD_DUNGEON_COST_INFO, i32WorldDailyCostLimit) == 16 &&
              offsetof(SP_WORLD_DUNGEON_COST_INFO, i32UserWorldCost) == 20);
static_assert(sizeof(SP_UNION_DUNGEON_TIME) == 24 && offsetof(SP_UNION_DUNGEON_TIME, i32Type) == 12 &&
              offsetof(SP_UNION_DUNGEON_TIME, _ui32UnionStartTimestamp) == 16 &&
              offsetof(SP_UNION_DUNGEON_TIME, _ui32UnionEndTimestamp) == 20);
static_assert(sizeof(CP_UNION_DUNGEON_RANKING) == 16 && offsetof(CP_UNION_DUNGEON_RANKING, i32Type) == 12);
static_assert(sizeof(SP_UNION_DUNGEON_RANKING) == 1816 && offsetof(SP_UNION_DUNGEON_RANKING, i32Type) == 12 &&
              offsetof(SP_UNION_DUNGEON_RANKING, stRankInfo) == 16 &&
              offsetof(SP_UNION_DUNGEON_RANKING, stServerRankInfo) == 1576);
static_assert(sizeof(CP_UNION_DUNGEON_MOVE_FLOOR) == 16 && offsetof(CP_UNION_DUNGEON_MOVE_FLOOR, i32MoveFloor) == 12);
static_assert(sizeof(SP_UNION_DUNGEON_MOVE_FLOOR) == 20 && offsetof(SP_UNION_DUNGEON_MOVE_FLOOR, i32Reuslt) == 12 &&
              offsetof(SP_UNION_DUNGEON_MOVE_FLOOR, i32Floor) == 16);
static_assert(sizeof(SP_UNION_SCORE) == 24 && offsetof(SP_UNION_SCORE, i32Rank) == 12 &&
              offsetof(SP_UNION_SCORE, i32Score) == 16 && offsetof(SP_UNION_SCORE, _i32MyFloor) == 20);
