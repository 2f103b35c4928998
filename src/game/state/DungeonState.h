// Dungeons, towers, raids, training and rankings. Time stamps are server time in seconds.
#pragma once

#include "engine/Containers.h"

struct stAnarchyDungeonRankInfo;
struct stForsakenLandRankInfo;
struct stForsakenLandServerRankInfo;

struct DungeonState {
    // --- Current dungeon and special dungeons
    bool bCurDungeon = false;
    int dungeonCurID = 0, dungeonCurLv = 0, dungeonCurFloor = 0;
    uint32_t dungeonEndTimeStamp = 0, dungeonEndTimeStamp_Charge = 0;
    bool bpartyDungeon_Clear = false;
    int askedDungeon = 0, askedDifficulty = 0; // the party dungeon that its leader asks the player to
    std::pair<int, int> dungeonBefore; // where the player was when he agreed, and still is if nothing comes of it
    uint32_t uDungeon_Limit_TimeStamp = 0, uDungeon_Resurrcetion_Time = 0;
    bool _bDungeonOutAutoPlay = false;                  // restart auto-hunting after leaving the dungeon
    Dictionary<int, uint32_t> dic_SD_BasicRemainT_Sec;  // special dungeons: basic time left in seconds, by dungeon id
    Dictionary<int, uint32_t> dic_SD_ChargeRemainT_Sec; // special dungeons: charged time left in seconds, by dungeon id
    Dictionary<int, uint32_t> dic_SD_ChargeEnterance_Count; // special dungeons: charged entries, by dungeon id

    // --- Boss raid
    Dictionary<int, Dictionary<int, int>> dic_bossRaidEnterableFloor;
    uint32_t bossraidEndTimeStamp = 0;
    uint32_t bossraidEnteranceTimeStamp = 0; // time the boss raid opens, from the raid alert
    bool _bBossRaidDungeon_Clear = false;
    int bossRaidDungeonPlayerCount = 0, bossRaidDungeonState = 0;
    uint32_t bossRaidDungeonExitTimeStamp = 0;

    // --- Wave (ranking) dungeon
    int rankingDungeonNPCCount = 0;        // monsters left in the wave (ranking) dungeon
    int rankingDungeonCurRound = 0;        // current wave
    int rankingDungeonMaxRound = 0;        // number of waves
    uint32_t rankingDungeonIdleTime = 0;   // wait before the next wave
    int rankingDungeonRemainEnterance = 0; // wave dungeon entries left
    Dictionary<int, int> dic_rankingDungeonRewardProgress;

    // --- Damage (DPS) dungeon
    int DPSDungeonEnterCnt = 0; // damage dungeon entries left
    int DPSDungeonCurScore = 0; // damage score of the current run
    uint32_t DPSDungeonEndTimeStamp = 0, DPSDungeonQuitTimeStamp = 0;
    int DPSDungeonState = 0;         // state of the run
    int _prevDpsState = -1;          // the one that its panel shows
    int64_t DPSDungeonHighScore = 0; // best damage score
    int64_t DPSDungeonMyTotalScore = 0, DPSDungeonServerTotalScore = 0;
    int DPSDungeonPersonalReward = 0, DPSDungeonServerReward = 0;
    int64_t DPSDungeonServerScorePercent = 0;

    // --- Stage goals and infinity tower
    int curGoal_Count = 0, maxGoal_Count = 0, curTarget_ID = 0, icur_Stage_Claer_Type = 0;
    int icurrent_Count = 0;   // infinity tower: current count
    int imax_Floor = 0;       // infinity tower: highest floor
    int icur_Floor = 0;       // infinity tower: current floor
    int icur_TargetCount = 0; // infinity tower: targets done
    int imax_TargetCount = 0; // infinity tower: targets needed
    uint32_t utower_EndTimeStamp = 0;
    bool bclear_MaxFloor = false; // infinity tower: the top floor is cleared

    // --- Forsaken land and anarchy ranking
    int iForsakenLand_CurFloor = 0, iForsakenLandRankInfo_MyRank = 0, iForsakenLandRankInfo_MyScore = 0;
    List<stForsakenLandRankInfo> _ForsakenLand_RankInfoList;
    List<stForsakenLandServerRankInfo> _ForsakenLandServer_RankInfoList;
    bool bForsakenLandResult = false; // the next ranking is for who has come out, not for who looks at the list
    Dictionary<int, stAnarchyDungeonRankInfo> dic_AnarchyRanking;

    // --- Castles and hunting grounds of several servers
    int _iCastleRank = 0, _iWorldCastleRank = 0; // of the own clan in the last battles; some dungeons ask for one
    int _iWorldHuntIndex = 0;                    // the hunting ground that was told of last

    // --- Training centre
    uint32_t trainingEndTempStamp = 0;
    int trainingMapIndex = 0;
};
