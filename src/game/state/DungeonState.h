// Dungeons, towers, raids, training and rankings. Time stamps are server time in seconds.
#pragma once

#include "engine/Containers.h"

struct stAnarchyDungeonRankInfo;
struct stForsakenLandRankInfo;
struct stForsakenLandServerRankInfo;

struct DungeonState {
    // --- The dungeon where the player is. What a kind keeps for itself follows below; when a place ends, whichever
    // field has it, EndOfPlace knows (game/rules/PlaceRules.h)
    bool bCurDungeon = false; // it is one of Harvolen_SpecialDungeonInfo; until he leaves, most warps are refused
    // Its row, in another table for each kind of map: Harvolen_SpecialDungeonInfo, DailyDungeonInfo, PartyDungeonInfo
    // or MunpaDungeonInfo; in a clan's raid the boss, of Bangpa_Raid. 0: none, also in the tower and in boss raids.
    int dungeonCurID = 0;
    int dungeonCurFloor = 0; // its floor or difficulty, from 1; not in what belongs to clans
    int dungeonCurLv = 0;    // only of a clan's raid: its difficulty. It stays when the player has left
    // When the time in the dungeon is over. In a boss raid: until when the players gather; in the damage contest: until
    // when they have to begin.
    uint32_t dungeonEndTimeStamp = 0;
    uint32_t dungeonEndTimeStamp_Charge = 0; // when the additional time from items is over
    bool bpartyDungeon_Clear = false;        // the last boss of the party dungeon is dead
    // Party dungeon. Despite its name the first one is no time stamp, but how many seconds the dungeon lasts.
    uint32_t uDungeon_Limit_TimeStamp = 0;
    uint32_t partyDungeonEnd = 0;            // when they are over; 0: not known yet
    uint32_t uDungeon_Resurrcetion_Time = 0; // for how many seconds the dead player still has to wait
    bool _bDungeonOutAutoPlay = false;       // restart auto-hunting after leaving the dungeon
    // What is left today for each dungeon: seconds, seconds added by items, and entries added by items.
    Dictionary<int, uint32_t> dic_SD_BasicRemainT_Sec, dic_SD_ChargeRemainT_Sec, dic_SD_ChargeEnterance_Count;

    // --- Boss raid
    // The floor of each announced raid: by raid, then by its type.
    Dictionary<int, Dictionary<int, int>> dic_bossRaidEnterableFloor;
    uint32_t bossraidEnteranceTimeStamp = 0; // until when players can enter
    int bossRaidDungeonState = 0;            // a value of BossRaidState
    // When the fight is over, and when the players have to leave.
    uint32_t bossraidEndTimeStamp = 0, bossRaidDungeonExitTimeStamp = 0;
    int bossRaidDungeonPlayerCount = 0;
    bool _bBossRaidDungeon_Clear = false; // the last raid is over, even if it was lost

    // --- Wave dungeon
    int rankingDungeonNPCCount = 0;                             // how many monsters of this wave are left
    int rankingDungeonCurRound = 0, rankingDungeonMaxRound = 0; // the present wave, and how many there are
    uint32_t rankingDungeonIdleTime = 0;                        // when the next wave comes; 0 during a wave
    int rankingDungeonRemainEnterance = 0;                      // how many entries are left
    // By floor, from 1: how many of its waves have paid their reward.
    Dictionary<int, int> dic_rankingDungeonRewardProgress;

    // --- Damage dungeon: the score is the damage done
    int DPSDungeonEnterCnt = 0; // how many entries are left
    int DPSDungeonCurScore = 0; // the score of this visit
    // When the fight is over, and when the players have to leave.
    uint32_t DPSDungeonEndTimeStamp = 0, DPSDungeonQuitTimeStamp = 0;
    int DPSDungeonState = 0;         // a value of DamageContest
    int64_t DPSDungeonHighScore = 0; // the player's best score
    int64_t DPSDungeonMyTotalScore = 0, DPSDungeonServerTotalScore = 0;
    int DPSDungeonPersonalReward = 0, DPSDungeonServerReward = 0; // a bit for each reward taken
    int64_t DPSDungeonServerScorePercent = 0; // how far all players together have come towards their common goal

    // --- What the party has to do in this stage of the party dungeon
    int icur_Stage_Claer_Type = 0;            // the stage, from 1
    int curTarget_ID = 0;                     // the NPC to defeat; 0: none, 1: any
    int curGoal_Count = 0, maxGoal_Count = 0; // how many are defeated, and how many have to be

    // --- The tower
    int icurrent_Count = 0; // how many entries are left
    // The next floor to win, and the last floor. Inside the tower the first one is where the player is, also after his
    // victory.
    int icur_Floor = 0, imax_Floor = 0;
    int icur_TargetCount = 0, imax_TargetCount = 0; // defeated monsters on this floor, and all of them
    uint32_t utower_EndTimeStamp = 0;
    bool bclear_MaxFloor = false; // the player has won the last floor

    // --- Forsaken land and anarchy ranking
    int iForsakenLand_CurFloor = 0, iForsakenLandRankInfo_MyRank = 0, iForsakenLandRankInfo_MyScore = 0;
    List<stForsakenLandRankInfo> _ForsakenLand_RankInfoList;
    List<stForsakenLandServerRankInfo> _ForsakenLandServer_RankInfoList;
    // The next ranking is shown as the result for a player who has just left, not as a list.
    bool bForsakenLandResult = false;
    Dictionary<int, stAnarchyDungeonRankInfo> dic_AnarchyRanking;
    int anarchyScore = 0, anarchyRank = 0; // the player's own

    // --- The cooperative dungeon: all players fill one gauge, which calls the bosses
    int coopPoints = 0, coopMaxPoints = 0;
    int coopBosses = 0, coopMaxBosses = 0; // how many have fallen, and how many come

    // --- Castles and hunting grounds of several servers
    // The own clan's rank in the last battles; some dungeons require a rank.
    int _iCastleRank = 0, _iWorldCastleRank = 0;
    int _iWorldHuntIndex = 0; // the hunting ground that the server has last sent news of
    int groundTokensLeft = 0; // what it still holds of its tokens, in percent

    // --- Training centre
    uint32_t trainingEndTempStamp = 0;
    int trainingMapIndex = 0;
};
