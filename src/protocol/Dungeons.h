// Packet records of dungeons, raids and towers.
#pragma once

#include "protocol/Limits.h"
#include "protocol/Login.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t CM_DUNGEON_START = 242;
constexpr uint16_t SM_DUNGEON_START = 243;
constexpr uint16_t SM_DUNGEON_PROC = 244;
constexpr uint16_t CM_DUNGEON_OUT = 245;
constexpr uint16_t CM_DUNGEON_INFO = 261;
constexpr uint16_t SM_DUNGEON_INFO = 262;
constexpr uint16_t CM_PARTYDUNGEON = 464;
constexpr uint16_t SM_PARTYDUNGEON = 465;
constexpr uint16_t SM_PARTYDUNGEON_UPDATE = 466;
constexpr uint16_t CM_PARTYREWARD = 467;
constexpr uint16_t SM_PARTYREWARD = 468;
constexpr uint16_t CM_DAILY_DUNGEON_INFO = 600;
constexpr uint16_t SM_DAILY_DUNGEON_INFO = 601;
constexpr uint16_t CM_DAILY_DUNGEON_START = 602;
constexpr uint16_t SM_DAILY_DUNGEON_START = 603;
constexpr uint16_t CM_DAILY_NPC_CLICK = 604;
constexpr uint16_t SM_DAILY_NPC_CLICK = 605;
constexpr uint16_t SM_DAILY_CLEAR = 606;
constexpr uint16_t CM_DAILY_DUNGEON_OUT = 607;
constexpr uint16_t SM_DAILY_DUNGEON_OUT = 608;
constexpr uint16_t CM_DAILY_DUNGEON_REWARD = 609;
constexpr uint16_t SM_DAILY_DUNGEON_REWARD = 610;
constexpr uint16_t CM_PARTY_DUNGEON_SETTING = 613;
constexpr uint16_t SM_PARTY_DUNGEON_SETTING = 614;
constexpr uint16_t SM_PARTY_DUNGEON_CONFIRM = 615;
constexpr uint16_t CM_PARTY_DUNGEON_CONFIRM_RESULT = 616;
constexpr uint16_t SM_PARTY_DUNGEON_CONFIRM_RESULT = 617;
constexpr uint16_t CM_PARTY_DUNGEON_START = 618;
constexpr uint16_t SM_PARTY_DUNGEON_START = 619;
constexpr uint16_t CM_PARTY_DUNGEON_CANCLE = 620;
constexpr uint16_t SM_PARTY_DUNGEON_CANCLE = 621;
constexpr uint16_t SM_PARTY_DUNGEON_TALK = 622;
constexpr uint16_t SM_PARTY_DUNGEON_TIME_START = 623;
constexpr uint16_t SM_PARTY_DUNGEON_TIME_STOP = 624;
constexpr uint16_t SM_PARTY_DUNGEON_CLEAR = 625;
constexpr uint16_t SM_PARTY_DUNGEON_FAIL = 626;
constexpr uint16_t SM_PARTY_DUNGEON_TARGET = 627;
constexpr uint16_t SM_PARTY_DUNGEON_BOSS_INFO = 628;
constexpr uint16_t CM_PARTY_DUNGEON_REWARD = 629;
constexpr uint16_t SM_PARTY_DUNGEON_REWARD = 630;
constexpr uint16_t CM_PARTY_DUNGEON_OUT = 631;
constexpr uint16_t SM_PARTY_DUNGEON_OUT = 632;
constexpr uint16_t CM_PARTY_DUNGEON_RESSURCETION = 633;
constexpr uint16_t SM_PARTY_DUNGEON_RESSURCETION = 634;
constexpr uint16_t CM_INFINITYTOWER_INFO = 655;
constexpr uint16_t SM_INFINITYTOWER_INFO = 656;
constexpr uint16_t CM_INFINITYTOWER_ENTER = 657;
constexpr uint16_t SM_INFINITYTOWER_ENTER = 658;
constexpr uint16_t SM_INFINITYTOWER_NPC_COUNT = 659;
constexpr uint16_t SM_INFINITYTOWER_RESULT = 660;
constexpr uint16_t SM_INFINITYTOWER_TIME_START = 661;
constexpr uint16_t CM_INFINITYTOWER_SKIP = 662;
constexpr uint16_t SM_INFINITYTOWER_SKIP = 663;
constexpr uint16_t SM_INSTANCEMAP_TIME_DEL = 664;
constexpr uint16_t CM_BOSSAREA_REQUEST = 822;
constexpr uint16_t SM_BOSSAREA_REQUEST = 823;
constexpr uint16_t SM_BOSSAREA_BOSSDATA = 824;
constexpr uint16_t SM_COOP_DUNGEON_SCORE = 1044;
constexpr uint16_t SM_ANARCHY_SCORE = 1046;
constexpr uint16_t CM_ANARCHY_RANKING = 1047;
constexpr uint16_t SM_ANARCHY_RANKING = 1048;
constexpr uint16_t CM_ENTER_BOSS_RAID = 1061;
constexpr uint16_t SM_ENTER_BOSS_RAID = 1062;
constexpr uint16_t CM_EXIT_BOSS_RAID = 1063;
constexpr uint16_t SM_EXIT_BOSS_RAID = 1064;
constexpr uint16_t SM_BOSS_RAID_PROCESS = 1065;
constexpr uint16_t CM_BOSS_RAID_INFO = 1066;
constexpr uint16_t SM_BOSS_RAID_INFO = 1067;
constexpr uint16_t SM_BOSS_RAID_CLEAR = 1078;
constexpr uint16_t SM_DPS_DUNGEON_PROCESS = 1082;
constexpr uint16_t SM_DPS_DUNGEON_RESULT = 1083;
constexpr uint16_t SM_BOSS_RAID_ALERT = 1084;
constexpr uint16_t SM_WAVE_DUNGEON_CARD_INFO = 1121;
constexpr uint16_t CM_WAVE_DUNGEON_CARD_SELECT = 1122;
constexpr uint16_t SM_WAVE_DUNGEON_CARD_SELECT = 1123;
constexpr uint16_t SM_WAVE_DUNGEON_READY = 1124;
constexpr uint16_t SM_WAVE_DUNGEON_PROCESS = 1125;
constexpr uint16_t SM_WAVE_DUNGEON_START = 1126;
constexpr uint16_t CM_DPS_DUNGEON_START = 1127;
constexpr uint16_t SM_DPS_DUNGEON_START = 1128;
constexpr uint16_t CM_DPS_DUNGEON_REWARD = 1129;
constexpr uint16_t SM_DPS_DUNGEON_REWARD = 1130;
constexpr uint16_t SM_WORLD_DUNGEON_COST = 1133;
constexpr uint16_t CM_WORLD_DUNGEON_COST_INFO = 1134;
constexpr uint16_t SM_WORLD_DUNGEON_COST_INFO = 1135;
constexpr uint16_t SM_COOP_BOSS_RANK_LIST = 1161;
constexpr uint16_t SM_UNION_DUNGEON_TIME = 1191;
constexpr uint16_t CM_UNION_DUNGEON_RANKING = 1226;
constexpr uint16_t SM_UNION_DUNGEON_RANKING = 1227;
constexpr uint16_t CM_UNION_DUNGEON_MOVE_FLOOR = 1228;
constexpr uint16_t SM_UNION_DUNGEON_MOVE_FLOOR = 1229;
constexpr uint16_t SM_UNION_SCORE = 1230;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct BossAreaInfo {
    int i32GroupIndex = 0;     // the area
    int i32LocalIndex = 0;     // a place in the area, where several bosses appear in turn
    int i32State_ArrayNum = 0; // which of these bosses is there, or was there last
    int i32Next_ArrayNum = 0;  // which one comes next; -1: not known yet
    uint32_t i32RegenTime = 0; // milliseconds until the next boss comes; 0 while one is there
    WText<21> charName;        // who has felled the last boss
    WireGap<2> gap62;

    bool _bIsDead() const { return i32RegenTime != 0; }
    // Only for the client, which has the tables (tables/RecordTables.cpp): the bosses' numbers in the boss-area table;
    // 0 when it doesn't have this place.
    int i32StateIndex() const;
    int i32NextIndex() const;
    void ToNextBoss();
    static uint32_t TimeTickToSecond(uint32_t ui32Tick) { return ui32Tick / 1000; }
};

struct PartyDungeonMemberInfo {
    uint32_t dwCharunique = 0;
    WText<21> charName;
    WText<21> munpaName;
    int imunpaIconIDX = 0; // the clan's mark as one number, see ClanMarks.h
};

struct stDungeonMemberInfo {
    uint32_t dwCharunique = 0;
    uint32_t dwFieldunique = 0;
    int iReady = 0; // 1: he has agreed to come
    int iState = 0; // 0: he can come along; 1: he can't
    int iLevel = 0;

    bool IsReady() const { return iReady == 1; }
    bool CanCome() const { return iState == 0; }
};

struct stCoopBossRank {
    WText<21> _strNic; // the player; below, his clan
    WireGap<2> gap42;
    int _i32MunpaUnique = 0;
    uint64_t _ui64Damage = 0;
    stMunpaSymbolInfo _stMunpaSimbol;
};

struct stAnarchyDungeonRankInfo {
    int i32Rank = 0; // 0 marks the end of the list
    int i32Score = 0;
    WText<21> wcName;
    WireGap<2> gap50;
};

struct stBossRaidRankInfo {
    WText<21> strName;
    int16_t _i32Padding = 0;
    int _i32Rank = 0;
    int64_t i64Damage = 0;
};

struct stMyBossRaidRankInfo {
    int _i32Rank = 0;
    int _i32Padding = 0;
    int64_t i64Damage = 0;
};

struct stUnionDungeonRankInfo {
    int i32Rank = 0; // 0 marks the end of the list
    int i32Score = 0;
    WText<21> strNickName;
    int16_t i16Server = 0; // the number of his server
};

struct stUnionDungeonServerRankInfo {
    int i32Rank = 0;
    int i32Score = 0;
    int i32Server = 0;   // 0 marks the end of the list
    int i32BossKill = 0; // 1: this server has felled the boss
};

struct stDungeonTimeInfo {
    int i32DungeonIndex = 0; // 0 marks the end of the list
    // Seconds that the player has left today: here the free ones, below those that he has added with items.
    uint32_t ui32RemainTime = 0;
    uint32_t ui32RemainTime_plus = 0;
};

struct CP_Dungeon_Info : PacketRecord<PROTOCOL::CM_DUNGEON_INFO, PROTOCOL::SM_DUNGEON_INFO> {};

struct SP_Dungeon_Info : PacketRecord<PROTOCOL::SM_DUNGEON_INFO> {
    int _i32WaveDungeonExtraCount = 0; // entries that the player has added with items; the free ones are below
    WireArray<::stDungeonTimeInfo, 20> stDungeonTimeInfo;
    int _i32DPSDungeonRemainCount = 0;  // entries to the damage contest that are left today
    int _i32WaveDungeonRemainCount = 0; // free entries to the waves that are left today
    static constexpr int BitsOfWaves = 4;
    int _i32WaveDungeonRewardProgress = 0;    // how many rewards were taken: so many bits for each difficulty
    int _i32DpsDungeonServerScorePercent = 0; // how much of the server's goal is reached
    // A bit for each reward taken: here for the player's own score, below for the server's.
    int _i32DpsDungeonPersonalReward = 0;
    int _i32DpsDungeonServerReward = 0;
    // place: among the rewards of its kind, in the order of the table. There is room for 32: a further one would count
    // as taken with the first.
    static constexpr int BitOfReward(int place) { return static_cast<int>(1u << (place % 32)); }
    int64_t _i64DpsDungeonHighScore = 0;        // the player's best score
    int64_t _i64DpsDungeonMyTotalScore = 0;     // the sum of all his scores
    int64_t _i64DpsDungeonServerTotalScore = 0; // the sum of all players' scores
    int _i32CastleRank = 0;                     // 1: the player's clan holds the castle; below, the castle of servers
    int _i32WorldCastleRank = 0;
};

struct CP_Dungeon_Start : PacketRecord<PROTOCOL::CM_DUNGEON_START, PROTOCOL::SM_DUNGEON_START> {
    int iDungeonID = 0;
    int iDungeonFloor = 0;
};

struct SP_Dungeon_Start : PacketRecord<PROTOCOL::SM_DUNGEON_START> {
    int iResult = 0;
    uint32_t uRemainSec = 0;    // seconds that the player has left
    uint32_t uRemainSecAdd = 0; // further seconds, which he has added with items
};

struct SP_Dungeon_Proc : PacketRecord<PROTOCOL::SM_DUNGEON_PROC> {
    enum : int { IsOver = 0, Runs = 1 };
    int iResult = 0;      // how the visit goes, or a result code
    int iDungeonType = 0; // an Enum_DungeonType
    int iDungeonID = 0;
    uint32_t uVar = 0; // seconds left
};

struct CP_Dungeon_Out : PacketRecord<PROTOCOL::CM_DUNGEON_OUT, PROTOCOL::SM_DUNGEON_PROC, PROTOCOL::SM_MAPLOAD> {};

struct CP_PARTYDUNGEON : PacketRecord<PROTOCOL::CM_PARTYDUNGEON, PROTOCOL::SM_PARTYDUNGEON> {
    int iType = 0; // a DungeonCall
    int iPartyDungeonIndex = 0;
};

struct SP_PARTYDUNGEON : PacketRecord<PROTOCOL::SM_PARTYDUNGEON> {
    int iType = 0;   // a DungeonCall
    int iResult = 0; // result code (0 success)
    int iPartyDungeonIndex = 0;
    WireArray<stDungeonMemberInfo, 4> stMemberInfo;
    static_assert(Limits::PartyMembers <= decltype(stMemberInfo)::Count(), "members would be missing in this list");
};

// No server sends this message.
struct SP_PARTYDUNGEON_UPDATE : PacketRecord<PROTOCOL::SM_PARTYDUNGEON_UPDATE> {
    int iType = 0;
    int iIndex = 0;
    int iValue = 0;
    uint32_t dwLimitTimeStamp = 0;
};

// Clients never send this message.
struct CP_PARTYREWARD : PacketRecord<PROTOCOL::CM_PARTYREWARD> {
    int iPick = 0;
};

// No server sends this message.
struct SP_PARTYREWARD : PacketRecord<PROTOCOL::SM_PARTYREWARD> {
    int iType = 0;
    int iResult = 0;
    WireArray<int, 4> iRwardItemIndex;
};

struct CP_DAILY_DUNGEON_INFO : PacketRecord<PROTOCOL::CM_DAILY_DUNGEON_INFO, PROTOCOL::SM_DAILY_DUNGEON_INFO> {};

struct SP_DAILY_DUNGEON_INFO : PacketRecord<PROTOCOL::SM_DAILY_DUNGEON_INFO> {
    WireArray<int, 5> i32Index; // the dungeons
    WireArray<int, 5> i32Count; // how often the player can still enter today
};

struct CP_DAILY_DUNGEON_START : PacketRecord<PROTOCOL::CM_DAILY_DUNGEON_START, PROTOCOL::SM_DAILY_DUNGEON_START> {
    int i32DailyDungeonIndex = 0;
    int i32DailyDungeonFloor = 0;
};

struct SP_DAILY_DUNGEON_START : PacketRecord<PROTOCOL::SM_DAILY_DUNGEON_START> {
    int Result = 0; // result code (0 success)
};

struct CP_DAILY_NPC_CLICK : PacketRecord<PROTOCOL::CM_DAILY_NPC_CLICK, PROTOCOL::SM_DAILY_NPC_CLICK> {
    int i32fieldunique = 0; // the clicked NPC's field id
};

struct SP_DAILY_NPC_CLICK : PacketRecord<PROTOCOL::SM_DAILY_NPC_CLICK> {
    int i32Result = 0; // result code (0 success)
};

struct SP_DAILY_CLEAR : PacketRecord<PROTOCOL::SM_DAILY_CLEAR> {
    enum : int { Talks = 0, Leaves = 1 }; // first the people there talk, or the player leaves at once
    int i32Result = 0;                    // one of these values
};

struct CP_DAILY_DUNGEON_OUT : PacketRecord<PROTOCOL::CM_DAILY_DUNGEON_OUT, PROTOCOL::SM_DAILY_DUNGEON_OUT> {};

struct SP_DAILY_DUNGEON_OUT : PacketRecord<PROTOCOL::SM_DAILY_DUNGEON_OUT> {
    int i32Result = 0; // result code; after a success the client can ask for the reward
};

struct CP_DAILY_DUNGEON_REWARD : PacketRecord<PROTOCOL::CM_DAILY_DUNGEON_REWARD, PROTOCOL::SM_DAILY_DUNGEON_REWARD> {};

struct SP_DAILY_DUNGEON_REWARD : PacketRecord<PROTOCOL::SM_DAILY_DUNGEON_REWARD> {
    int i32Result = 0;              // result code
    WireArray<int, 3> i32ItemIndex; // reward item indexes
    WireArray<int, 3> i32Itemcount; // their counts
};

struct CP_PARTY_DUNGEON_SETTING : PacketRecord<PROTOCOL::CM_PARTY_DUNGEON_SETTING, PROTOCOL::SM_PARTY_DUNGEON_SETTING> {
    int i32PartyDungeonIndex = 0;
    int i32PartyDungeonDifficulty = 0;
};

struct SP_PARTY_DUNGEON_SETTING : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_SETTING> {
    int result = 0; // result code
    int i32PartyDungeonIndex = 0;
    int i32PartyDungeonDifficulty = 0;
    WireArray<PartyDungeonMemberInfo, 4> sPartyDungeonMemberInfo;
    static_assert(Limits::PartyMembers <= decltype(sPartyDungeonMemberInfo)::Count(),
                  "members would be missing in this list");
};

struct SP_PARTY_DUNGEON_CONFIRM : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_CONFIRM> {
    int i32PartyDungeonIndex = 0;
    int i32PartyDungeonDifficulty = 0;
    WText<21> dwCharName; // the leader who calls the party
    WireGap<2> gap62;
};

struct CP_PARTY_DUNGEON_CONFIRM_RESULT
    : PacketRecord<PROTOCOL::CM_PARTY_DUNGEON_CONFIRM_RESULT, PROTOCOL::SM_PARTY_DUNGEON_CONFIRM_RESULT> {
    int i32PartyDungeonIndex = 0;
    int i32PartyDungeonDifficulty = 0;
    int result = 0; // a ReadyAnswer
};

struct SP_PARTY_DUNGEON_CONFIRM_RESULT : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_CONFIRM_RESULT> {
    uint32_t i32Charunique = 0;
    int result = 0; // a ReadyAnswer
};

struct CP_PARTY_DUNGEON_START : PacketRecord<PROTOCOL::CM_PARTY_DUNGEON_START, PROTOCOL::SM_PARTY_DUNGEON_START> {};

struct SP_PARTY_DUNGEON_START : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_START> {
    int result = 0; // result code
};

struct CP_PARTY_DUNGEON_CANCLE : PacketRecord<PROTOCOL::CM_PARTY_DUNGEON_CANCLE, PROTOCOL::SM_PARTY_DUNGEON_CANCLE> {};
struct SP_PARTY_DUNGEON_CANCLE : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_CANCLE> {};

struct SP_PARTY_DUNGEON_TALK : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_TALK> {
    enum Stage : int { Begins = 1, BossComes = 2, BossIsDead = 6 };

    int i32PartyDungeonIndex = 0;
    int i32PartyDungeonDifficulty = 0;
    int type = 0; // the Stage that the party has reached; people talk there
};

struct SP_PARTY_DUNGEON_TIME_START : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_TIME_START> {
    uint32_t ui32DungeonStartTime = 0; // clients ignore this value and the last one
    uint32_t ui32DungeonLimitTime = 0; // how many seconds the party has
    int type = 0;
};

// Clients ignore this message.
struct SP_PARTY_DUNGEON_TIME_STOP : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_TIME_STOP> {};

struct SP_PARTY_DUNGEON_CLEAR : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_CLEAR> {
    static constexpr int WithoutNotice = 1; // other values show again that the stage is won
    int type = 0;
};

// Clients ignore this message.
struct SP_PARTY_DUNGEON_FAIL : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_FAIL> {
    int type = 0;
};

struct SP_PARTY_DUNGEON_TARGET : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_TARGET> {
    int i32type = 0;        // clients ignore this value
    int i32TargetIndex = 0; // the kind of monster that must be killed
    int i32TargetCount = 0; // how many of them must be killed
    int i32CurCount = 0;    // how many were killed so far
};

// Clients ignore this message.
struct SP_PARTY_DUNGEON_BOSS_INFO : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_BOSS_INFO> {
    int i32BossID = 0;
    int i32BossMaxHP = 0;
    int i32BossCurHP = 0;
};

struct CP_PARTY_DUNGEON_REWARD : PacketRecord<PROTOCOL::CM_PARTY_DUNGEON_REWARD, PROTOCOL::SM_PARTY_DUNGEON_REWARD> {
    int i32Count = 0; // how often the player takes the reward at once; 0 after a defeat
};

struct SP_PARTY_DUNGEON_REWARD : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_REWARD> {
    int i32Result = 0;
    WireArray<int, 4> i32RewardIndex; // reward item indexes
    WireArray<int, 4> i32RewardCount; // their counts
};

struct CP_PARTY_DUNGEON_OUT : PacketRecord<PROTOCOL::CM_PARTY_DUNGEON_OUT, PROTOCOL::SM_PARTY_DUNGEON_OUT> {};

struct SP_PARTY_DUNGEON_OUT : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_OUT> {
    int i32Result = 0;
};

struct CP_PARTY_DUNGEON_RESSURCETION
    : PacketRecord<PROTOCOL::CM_PARTY_DUNGEON_RESSURCETION, PROTOCOL::SM_PARTY_DUNGEON_RESSURCETION> {
    static constexpr uint32_t Wait = 30; // for how many seconds the fallen lie there before they can ask
};

struct SP_PARTY_DUNGEON_RESSURCETION : PacketRecord<PROTOCOL::SM_PARTY_DUNGEON_RESSURCETION> {
    uint32_t uiRemainResurrcetionTime = 0; // seconds until the dead can come back to life
};

struct CP_INFINITYTOWER_INFO : PacketRecord<PROTOCOL::CM_INFINITYTOWER_INFO, PROTOCOL::SM_INFINITYTOWER_INFO> {};

struct SP_INFINITYTOWER_INFO : PacketRecord<PROTOCOL::SM_INFINITYTOWER_INFO> {
    int i32CurrentFloor = 0; // the floor that comes next
    int i32MaxFloor = 0;     // the highest floor of the tower
    int i32EnterCount = 0;   // how often the player can still enter
    Bool32 bMaxClear;        // the player has won the highest floor
};

struct CP_INFINITYTOWER_ENTER : PacketRecord<PROTOCOL::CM_INFINITYTOWER_ENTER, PROTOCOL::SM_INFINITYTOWER_ENTER> {
    int i32SelectFloor = 0;
    int iType = 0; // a TowerAction
};

struct SP_INFINITYTOWER_ENTER : PacketRecord<PROTOCOL::SM_INFINITYTOWER_ENTER> {
    int iResult = 0;
    int iType = 0; // as in the request
};

struct SP_INFINITYTOWER_NPC_COUNT : PacketRecord<PROTOCOL::SM_INFINITYTOWER_NPC_COUNT> {
    int i32CurCount = 0; // how many monsters were killed
    int i32MaxCount = 0; // how many monsters must be killed
};

struct SP_INFINITYTOWER_RESULT : PacketRecord<PROTOCOL::SM_INFINITYTOWER_RESULT> {
    int iType = 0;             // a result code; ENUM_ALL_ERROR_INFINITYTOWER_SKIP for a floor that was skipped
    WireArray<int, 4> iItemID; // the reward: items, how many of each, and experience
    WireArray<int, 4> iItemCount;
    int64_t iRewardEXP = 0;
    int iFloor = 0; // the floor that was won or skipped; it replaces "!$" in the reward text
    WireGap<4> gap60;
};

struct SP_INFINITYTOWER_TIME_START : PacketRecord<PROTOCOL::SM_INFINITYTOWER_TIME_START> {
    uint32_t ui32Tower_EndTimeStamp = 0; // until when the player can fight on the floor
};

struct CP_INFINITYTOWER_SKIP : PacketRecord<PROTOCOL::CM_INFINITYTOWER_SKIP, PROTOCOL::SM_INFINITYTOWER_SKIP> {
    int i32SelectFloor = 0;
    int i32Count = 0; // how often he takes its reward at once
};

struct SP_INFINITYTOWER_SKIP : PacketRecord<PROTOCOL::SM_INFINITYTOWER_SKIP> {
    int iResult = 0; // result code (0 success)
};

// The time limit in the training cave doesn't count any more, and clients hide it.
struct SP_INSTANCEMAP_TIME_DEL : PacketRecord<PROTOCOL::SM_INSTANCEMAP_TIME_DEL> {};

struct CP_BossArea : PacketRecord<PROTOCOL::CM_BOSSAREA_REQUEST, PROTOCOL::SM_BOSSAREA_REQUEST,
                                  PROTOCOL::SM_BOSSAREA_BOSSDATA, PROTOCOL::SM_MAPLOAD> {
    int _i32Type = 0; // an enum_BossAreaType
    int _i32Data = 0; // the boss area, if the type needs one
};

struct SP_BossArea : PacketRecord<PROTOCOL::SM_BOSSAREA_REQUEST> {
    int _i32Result = 0;
    int _i32Type = 0;             // as in the request
    uint32_t _i32Data1 = 0;       // other than 0: the player holds a ticket
    uint32_t _ui32Remaintime = 0; // milliseconds until the player can enter again
};

struct SP_BOSSAREA_BOSSDATA : PacketRecord<PROTOCOL::SM_BOSSAREA_BOSSDATA> {
    int _i32Result = 0;
    BossAreaInfo bossAreaInfo;
};

struct SP_COOP_DUNGEON_SCORE : PacketRecord<PROTOCOL::SM_COOP_DUNGEON_SCORE> {
    int _i32MaxScore = 0; // the points that call the boss; below, those that all players have
    int _i32CurrentScore = 0;
    int _i32MaxBossCount = 0; // how many bosses come; below, how many have fallen
    int _i32CurrentBossCount = 0;
    enum : int { NoNews, BossAppears, BossIsDown };
    int _i32Result = 0; // one of these values
};

struct SP_ANARCHY_SCORE : PacketRecord<PROTOCOL::SM_ANARCHY_SCORE> {
    int _i32Rank = 0; // the player's place and points
    int _i3Score = 0;
};

struct CP_ANARCHY_RANKING : PacketRecord<PROTOCOL::CM_ANARCHY_RANKING, PROTOCOL::SM_ANARCHY_RANKING> {};

struct SP_ANARCHY_RANKING : PacketRecord<PROTOCOL::SM_ANARCHY_RANKING> {
    WireArray<stAnarchyDungeonRankInfo, 10> stRankInfo;
};

struct SP_COOP_BOSS_RANK_LIST : PacketRecord<PROTOCOL::SM_COOP_BOSS_RANK_LIST> {
    int _i32NpcIndex = 0; // the boss
    stCoopBossRank _stMyRank;
    WireArray<stCoopBossRank, 100> _stRankLIst;
};

struct CP_ENTER_BOSS_RAID : PacketRecord<PROTOCOL::CM_ENTER_BOSS_RAID, PROTOCOL::SM_ENTER_BOSS_RAID> {
    int i32BossIndex = 0; // the raid: its row in the table
    int i32Floor = 0;
};

struct SP_ENTER_BOSS_RAID : PacketRecord<PROTOCOL::SM_ENTER_BOSS_RAID> {
    int i32Result = 0;
};

struct CP_EXIT_BOSS_RAID : PacketRecord<PROTOCOL::CM_EXIT_BOSS_RAID, PROTOCOL::SM_EXIT_BOSS_RAID> {};

// This answer only ends the request.
struct SP_EXIT_BOSS_RAID : PacketRecord<PROTOCOL::SM_EXIT_BOSS_RAID> {
    int i32Result = 0;
};

struct SP_BOSS_RAID_PROCESS : PacketRecord<PROTOCOL::SM_BOSS_RAID_PROCESS> {
    int _i32CurrentState = 0;    // a BossRaidState
    uint32_t _dwRemainTime = 0;  // seconds until this state ends
    int _i32UseCnt = 0;          // how many players fight there
    int64_t i32TotalDamamge = 0; // the damage that all players have done together
    stMyBossRaidRankInfo stMyRank;
    WireArray<stBossRaidRankInfo, 3> stRank;
    int _MonsterIndex = 0; // who the boss is in the field
    int _Padding = 0;
};

struct CP_BOSS_RAID_INFO : PacketRecord<PROTOCOL::CM_BOSS_RAID_INFO, PROTOCOL::SM_BOSS_RAID_INFO> {};

struct SP_BOSS_RAID_INFO : PacketRecord<PROTOCOL::SM_BOSS_RAID_INFO> {
    int i32RemainEnterCount = 0; // how often the player can still enter today; below, how often as a whole
    int i32DefaultEnterCount = 0;
};

struct SP_BOSS_RAID_CLEAR : PacketRecord<PROTOCOL::SM_BOSS_RAID_CLEAR> {
    int _i32Index = 0;
    int _i32Floor = 0;
    int _i32Rank = 0;
    int _i32Contribution = 0; // the player's share of the damage, in tenths of a percent
    enum : int { IsWon = 0, IsLost = 1 };
    int _i32Type = 0; // one of these values
};

struct SP_BOSS_RAID_ALERT : PacketRecord<PROTOCOL::SM_BOSS_RAID_ALERT> {
    enum : int { IsOver = 0, IsOpen = 1 };
    int _i32Type = 0; // whether players can enter: one of these values
    int _i32DungeonIndex = 0;
    int _i32EnterableFloor = 0;
    uint32_t _dwRemainTime = 0; // seconds left
};

struct SP_DPS_DUNGEON_PROCESS : PacketRecord<PROTOCOL::SM_DPS_DUNGEON_PROCESS> {
    int _i32TotalDamage = 0;    // what the player has done so far, which is his score
    uint32_t _dwRemainTime = 0; // seconds that are left; 0: there is no time limit
    int _i32State = 0;          // a DamageContest
};

struct SP_DPS_DUNGEON_RESULT : PacketRecord<PROTOCOL::SM_DPS_DUNGEON_RESULT> {
    int _i32Score = 0;
    int _i32DungeonIndex = 0;
};

struct CP_DPS_DUNGEON_START : PacketRecord<PROTOCOL::CM_DPS_DUNGEON_START, PROTOCOL::SM_DPS_DUNGEON_START> {};

struct SP_DPS_DUNGEON_START : PacketRecord<PROTOCOL::SM_DPS_DUNGEON_START> {
    int _i32Result = 0;
};

struct CP_DPS_DUNGEON_REWARD : PacketRecord<PROTOCOL::CM_DPS_DUNGEON_REWARD, PROTOCOL::SM_DPS_DUNGEON_REWARD> {
    int _i32Type = 0;        // a DamageReward
    int _i32Index = 0;       // for a DamageClaim::One: the reward, a row of the table
    int _i32ReceiveType = 0; // a DamageClaim
};

struct SP_DPS_DUNGEON_REWARD : PacketRecord<PROTOCOL::SM_DPS_DUNGEON_REWARD> {
    int _i32Result = 0;
    int _i32Type = 0;           // as in the request
    int _i32PersonalReward = 0; // which rewards were taken, here and below: as in SP_Dungeon_Info
    int _i32ServerReward = 0;
};

struct SP_WAVE_DUNGEON_CARD_INFO : PacketRecord<PROTOCOL::SM_WAVE_DUNGEON_CARD_INFO> {
    WireArray<int, 3> _i32Index; // the cards of which the player may choose one; 0: no further one
};

struct CP_WAVE_DUNGEON_CARD_SELECT
    : PacketRecord<PROTOCOL::CM_WAVE_DUNGEON_CARD_SELECT, PROTOCOL::SM_WAVE_DUNGEON_CARD_SELECT> {
    int _i32Index = 0; // the chosen card
};

struct SP_WAVE_DUNGEON_CARD_SELECT : PacketRecord<PROTOCOL::SM_WAVE_DUNGEON_CARD_SELECT> {
    int _i32Index = 0;
    enum : int { Refused = 0, Taken = 1 };
    int _i32Result = 0; // one of these values
};

struct SP_WAVE_DUNGEON_READY : PacketRecord<PROTOCOL::SM_WAVE_DUNGEON_READY> {
    uint32_t _dwTimestamp = 0; // seconds until the start
};

struct SP_WAVE_DUNGEON_PROCESS : PacketRecord<PROTOCOL::SM_WAVE_DUNGEON_PROCESS> {
    int _i32RemainNpc = 0; // how many monsters of the wave are left
};

struct SP_WAVE_DUNGEON_START : PacketRecord<PROTOCOL::SM_WAVE_DUNGEON_START> {
    int _i32CurrentRound = 0; // the number of the wave; below, that of the last one
    int _i32MaxRound = 0;
    int _i32RemainNpc = 0; // how many monsters it has
};

struct SP_WORLD_DUNGEON_COST : PacketRecord<PROTOCOL::SM_WORLD_DUNGEON_COST> {
    int i32MapIndex = 0;
    int i3WorldHuntCostPercent = 0; // how much of this ground's stock of tokens is left, in percent
};

struct CP_WORLD_DUNGEON_COST_INFO
    : PacketRecord<PROTOCOL::CM_WORLD_DUNGEON_COST_INFO, PROTOCOL::SM_WORLD_DUNGEON_COST_INFO> {};

struct SP_WORLD_DUNGEON_COST_INFO : PacketRecord<PROTOCOL::SM_WORLD_DUNGEON_COST_INFO> {
    int i32GoodsType = 0;           // which tokens: an enum_CoinType
    int i32WorldDailyCostLimit = 0; // how many tokens the player has earned today; not the limit, in spite of the name
    int i32UserWorldCost = 0;       // how many of them the player has
};

struct SP_UNION_DUNGEON_TIME : PacketRecord<PROTOCOL::SM_UNION_DUNGEON_TIME> {
    int i32Type = 0; // the number of the hunting ground, counted from 1
    uint32_t _ui32UnionStartTimestamp = 0;
    uint32_t _ui32UnionEndTimestamp = 0;
};

struct CP_UNION_DUNGEON_RANKING : PacketRecord<PROTOCOL::CM_UNION_DUNGEON_RANKING, PROTOCOL::SM_UNION_DUNGEON_RANKING> {
    int i32Type = 0; // a LandRanking
};

struct SP_UNION_DUNGEON_RANKING : PacketRecord<PROTOCOL::SM_UNION_DUNGEON_RANKING> {
    int i32Type = 0; // as in the request
    WireArray<stUnionDungeonRankInfo, 30> stRankInfo;
    WireArray<stUnionDungeonServerRankInfo, 15> stServerRankInfo;
};

struct CP_UNION_DUNGEON_MOVE_FLOOR : PacketRecord<PROTOCOL::CM_UNION_DUNGEON_MOVE_FLOOR> {
    int i32MoveFloor = 0; // target floor
};

struct SP_UNION_DUNGEON_MOVE_FLOOR : PacketRecord<PROTOCOL::SM_UNION_DUNGEON_MOVE_FLOOR> {
    int i32Reuslt = 0;
    int i32Floor = 0;
};

struct SP_UNION_SCORE : PacketRecord<PROTOCOL::SM_UNION_SCORE> {
    uint32_t i32Rank = 0; // the player's place
    uint32_t i32Score = 0;
    int _i32MyFloor = 0; // the floor on which he is; clients ignore this value
};

#pragma pack(pop)
