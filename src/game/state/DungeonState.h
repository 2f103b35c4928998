// Dungeons, towers, raids, training and rankings. Time stamps are server time in seconds.
#pragma once

#include "engine/Containers.h"

struct stAnarchyDungeonRankInfo;
struct stForsakenLandRankInfo;
struct stForsakenLandServerRankInfo;

struct DungeonState {
    // --- Current dungeon and special dungeons
    bool bCurDungeon = false; // the player is in one whose time runs
    int dungeonCurID = 0, dungeonCurLv = 0, dungeonCurFloor = 0;
    uint32_t dungeonEndTimeStamp = 0;          // when the time there is over, or the wait before a fight
    uint32_t dungeonEndTimeStamp_Charge = 0;   // when that is over which items have added
    bool bpartyDungeon_Clear = false;          // its last boss is dead
    int askedDungeon = 0, askedDifficulty = 0; // the party dungeon that its leader asks the player to
    // When he agrees, dungeonCurID and dungeonCurFloor name that one. They get these back if nobody goes.
    std::pair<int, int> dungeonBefore;
    // Of the party dungeon, in seconds: what the party has for it, and until a dead player can rise.
    uint32_t uDungeon_Limit_TimeStamp = 0, uDungeon_Resurrcetion_Time = 0;
    bool _bDungeonOutAutoPlay = false; // restart auto-hunting after leaving the dungeon
    // What is left today, by dungeon: seconds, those that were added by items, and entries that were.
    Dictionary<int, uint32_t> dic_SD_BasicRemainT_Sec, dic_SD_ChargeRemainT_Sec, dic_SD_ChargeEnterance_Count;

    // --- Boss raid
    Dictionary<int, Dictionary<int, int>> dic_bossRaidEnterableFloor;    // of those announced: by raid and its type
    uint32_t bossraidEnteranceTimeStamp = 0;                             // until then players can go there
    int bossRaidDungeonState = 0;                                        // a BossRaidState
    uint32_t bossraidEndTimeStamp = 0, bossRaidDungeonExitTimeStamp = 0; // of the fight, and of the stay after it
    int bossRaidDungeonPlayerCount = 0;
    bool _bBossRaidDungeon_Clear = false;

    // --- The dungeon of waves
    int rankingDungeonNPCCount = 0;                             // monsters that are left of this one
    int rankingDungeonCurRound = 0, rankingDungeonMaxRound = 0; // this wave, and how many there are
    uint32_t rankingDungeonIdleTime = 0;                        // when the next one comes; 0 during a wave
    int rankingDungeonRemainEnterance = 0;                      // entries that are left
    Dictionary<int, int> dic_rankingDungeonRewardProgress;      // by step, from 1

    // --- The dungeon in which damage counts
    int DPSDungeonEnterCnt = 0;                                       // entries that are left
    int DPSDungeonCurScore = 0;                                       // of this visit
    uint32_t DPSDungeonEndTimeStamp = 0, DPSDungeonQuitTimeStamp = 0; // of the fight, and of the stay after it
    int DPSDungeonState = 0;                                          // a DamageContest
    int _prevDpsState = -1;                                           // the one that its panel shows
    int64_t DPSDungeonHighScore = 0;                                  // the player's best
    int64_t DPSDungeonMyTotalScore = 0, DPSDungeonServerTotalScore = 0;
    int DPSDungeonPersonalReward = 0, DPSDungeonServerReward = 0; // steps of these that were rewarded
    int64_t DPSDungeonServerScorePercent = 0;                     // of what all players are to reach together

    // --- What a party has to do on this stage of its dungeon
    int icur_Stage_Claer_Type = 0;            // the stage, from 1
    int curTarget_ID = 0;                     // the NPC to defeat; 0: none, 1: any
    int curGoal_Count = 0, maxGoal_Count = 0; // how many are, and have to be

    // --- The tower
    int icurrent_Count = 0;                         // entries that are left
    int icur_Floor = 0, imax_Floor = 0;             // the next to win, and the last one
    int icur_TargetCount = 0, imax_TargetCount = 0; // monsters of this floor: slain, and all
    uint32_t utower_EndTimeStamp = 0;
    bool bclear_MaxFloor = false; // the last one is won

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
