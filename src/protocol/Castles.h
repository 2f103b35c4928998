// Packet records of castles, sieges, mercenaries and factions. Names with "Tavrin" belong to the newer sieges, for the
// server's castle and for the castle of servers; these messages, and those about TARIFF, number castles in another way
// than all others, see enums/CastleNumbers.h. In names, munpa, bangpa and guild mean a clan, sinmul a sacred object,
// yepjeon coins, and disposition and camp a faction.
#pragma once

#include "protocol/Login.h"
#include "protocol/PackedNumber.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"

namespace PROTOCOL {
constexpr uint16_t CM_CASTLE_INFO = 277;
constexpr uint16_t SM_CASTLE_INFO = 278;
constexpr uint16_t CM_CASTLE_CHALLENGE_LIST = 279;
constexpr uint16_t SM_CASTLE_CHALLENGE_LIST = 280;
constexpr uint16_t CM_CASTLE_PROCESS = 281;
constexpr uint16_t SM_CASTLE_PROCESS = 282;
constexpr uint16_t CM_CASTLE_MANAGE_INFO = 283;
constexpr uint16_t SM_CASTLE_MANAGE_INFO = 284;
constexpr uint16_t CM_CASTLE_MERCENARY_LIST = 285;
constexpr uint16_t SM_CASTLE_MERCENARY_LIST = 286;
constexpr uint16_t CM_CASTLE_MERCENARY_RECRUIT_LIST = 287;
constexpr uint16_t SM_CASTLE_MERCENARY_RECRUIT_LIST = 288;
constexpr uint16_t CM_CASTLE_MERCENARY_REWARD_LIST = 289;
constexpr uint16_t SM_CASTLE_MERCENARY_REWARD_LIST = 290;
constexpr uint16_t SM_CASTLE_SCHEDULES = 291;
constexpr uint16_t SM_SPECIAL_NPC_HPBAR_UI = 292;
constexpr uint16_t CM_REQUEST_CASTLE_INFO = 305;
constexpr uint16_t SM_REPLY_CASTLE_TAX = 306;
constexpr uint16_t SM_WORLDCASTLE_SCHEDULES = 307;
constexpr uint16_t SM_WORLDCASTLE_INFO = 309;
constexpr uint16_t SM_WORLDTOWER_INFO = 310;
constexpr uint16_t CM_MERCENARY_REQUESTLIST = 311;
constexpr uint16_t SM_MERCENARY_REQUESTLIST = 312;
constexpr uint16_t CM_TAX = 431;
constexpr uint16_t SM_TAX = 432;
constexpr uint16_t CM_CAMP_IFNO = 539;
constexpr uint16_t SM_CAMP_IFNO = 540;
constexpr uint16_t CM_CAMP_LAST_INFO = 541;
constexpr uint16_t SM_CAMP_LAST_INFO = 542;
constexpr uint16_t SM_CAMP_NOTICE_INFO = 543;
constexpr uint16_t SM_CAMP_INFO_CHANGE = 544;
constexpr uint16_t CM_CAMP = 545;
constexpr uint16_t SM_CAMP = 546;
constexpr uint16_t SM_DISPOSITION_APPEAR = 582;
constexpr uint16_t CM_DISPOSITION_CHANGE = 583;
constexpr uint16_t SM_DISPOSITION_CHANGE = 584;
constexpr uint16_t CM_CASTLE_TAX_UI = 595;
constexpr uint16_t SM_CASTLE_TAX_UI = 596;
constexpr uint16_t SM_CASTLE_UICON = 800;
constexpr uint16_t SM_CASTLE_LIVE = 801;
constexpr uint16_t SM_CASTLE_ALLIANCE_LIST = 802;
constexpr uint16_t SM_CASTLE_DECLARE_INFO = 803;
constexpr uint16_t CM_CASTLE_DECLARE_INFO = 804;
constexpr uint16_t SM_CASTLE_ALLIANCE_DETAIL = 806;
constexpr uint16_t SM_CASTLE_SINMUL_BROADCAST = 807;
constexpr uint16_t CM_CASTLE_WORLDMAPINFO = 808;
constexpr uint16_t SM_CASTLE_WORLDMAPINFO = 809;
constexpr uint16_t SM_CASTLE_WORLDMAP_POS = 810;
constexpr uint16_t CM_CASTLE_WORLDMAP_POS = 811;
constexpr uint16_t SM_CASTLE_TIMER = 812;
constexpr uint16_t CM_CASTLE_ENTER = 814;
constexpr uint16_t SM_CASTLE_ENTER = 815;
constexpr uint16_t CM_CASTLE_BOSS_INFO = 816;
constexpr uint16_t SM_CASTLE_BOSS_INFO = 817;
constexpr uint16_t CM_WORLDBANGPA_OPEN = 860;
constexpr uint16_t SM_WORLDBANGPA_OPEN = 861;
constexpr uint16_t CM_WORLDBANGPA_RANKING = 862;
constexpr uint16_t SM_WORLDBANGPA_RANKING = 863;
constexpr uint16_t CM_WORLDBANGPA_ENTER = 864;
constexpr uint16_t SM_WORLDBANGPA_ENTER = 865;
constexpr uint16_t CM_WORLDBANGPA_OUT = 866;
constexpr uint16_t SM_WORLDBANGPA_OUT = 867;
constexpr uint16_t SM_WORLDBANGPA_BOSS_INFO = 868;
constexpr uint16_t SM_WORLDBANGPA_KILL_PLAYER = 869;
constexpr uint16_t SM_WORLDBANGPA_TIMEPROCESS = 870;
constexpr uint16_t SM_WORLDBANGPA_NOTICE_BOSSKILL = 871;
constexpr uint16_t SM_WORLDBANGPA_RANK_BUFF = 872;
constexpr uint16_t SM_WORLDBANGPA_RANK_TITLE = 873;
constexpr uint16_t CM_TAVRIN_CASTLE_INFO = 1087;
constexpr uint16_t SM_TAVRIN_CASTLE_INFO = 1088;
constexpr uint16_t CM_TAVRIN_CASTLE_DECLARE_LIST = 1089;
constexpr uint16_t SM_TAVRIN_CASTLE_DECLARE_LIST = 1090;
constexpr uint16_t CM_TAVRIN_CASTLE_DECLARE_UI = 1091;
constexpr uint16_t SM_TAVRIN_CASTLE_DECLARE_UI = 1092;
constexpr uint16_t CM_TAVRIN_CASTLE_DECLARE = 1093;
constexpr uint16_t SM_TAVRIN_CASTLE_DECLARE = 1094;
constexpr uint16_t CM_TAVRIN_CASTLE_BATTLEMAP = 1095;
constexpr uint16_t SM_TAVRIN_CASTLE_BATTLEMAP = 1096;
constexpr uint16_t SM_TAVRIN_MESSAGE_BROADCAST = 1097;
constexpr uint16_t CM_MUNPA_CASTLE_INFO = 1098;
constexpr uint16_t SM_MUNPA_CASTLE_INFO = 1099;
constexpr uint16_t CM_MUNPA_SETTING_CASTLE_TARIFF = 1100;
constexpr uint16_t SM_MUNPA_SETTING_CASTLE_TARIFF = 1101;
constexpr uint16_t CM_MUNPA_CASTLE_TARIFF_DISTRIBUTION = 1102;
constexpr uint16_t SM_MUNPA_CASTLE_TARIFF_DISTRIBUTION = 1103;
constexpr uint16_t SM_TAVRIN_CASTLE_NPC_HP_BROADCAST = 1104;
constexpr uint16_t SM_TAVRIN_CASTLE_BATTLE_END = 1105;
constexpr uint16_t CM_MUNPA_CASTLE_RAID_DUNGEON_START = 1106;
constexpr uint16_t SM_MUNPA_CASTLE_RAID_DUNGEON_START = 1107;
constexpr uint16_t CM_MUNPA_CASTLE_RAID_DUNGEON_ENTER = 1108;
constexpr uint16_t SM_MUNPA_CASTLE_RAID_DUNGEON_ENTER = 1109;
constexpr uint16_t CM_MUNPA_CASTLE_RAID_DUNGEON_INFO = 1110;
constexpr uint16_t SM_MUNPA_CASTLE_RAID_DUNGEON_INFO = 1111;
constexpr uint16_t SM_MUNPA_CASTLERAID_DUNGEON_TIME = 1112;
constexpr uint16_t SM_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST = 1113;
constexpr uint16_t SM_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST = 1118;
constexpr uint16_t CM_WORLD_TAVRIN_ARMY_SETTING_CLICK = 1137;
constexpr uint16_t SM_WORLD_TAVRIN_ARMY_SETTING_CLICK = 1138;
constexpr uint16_t CM_WORLD_TAVRIN_ARMY_SETTING_CHANGE = 1139;
constexpr uint16_t SM_WORLD_TAVRIN_ARMY_SETTING_CHANGE = 1140;
constexpr uint16_t CM_WORLD_TAVRIN_ARMY_LIST_JOIN = 1141;
constexpr uint16_t SM_WORLD_TAVRIN_ARMY_LIST_JOIN = 1142;
constexpr uint16_t CM_WORLD_TAVRIN_MASTER_ARMY_PROCESS = 1143;
constexpr uint16_t SM_WORLD_TAVRIN_MASTER_ARMY_PROCESS = 1144;
constexpr uint16_t CM_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK = 1145;
constexpr uint16_t SM_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK = 1146;
constexpr uint16_t CM_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK = 1147;
constexpr uint16_t SM_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK = 1148;
constexpr uint16_t CM_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK = 1149;
constexpr uint16_t SM_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK = 1150;
constexpr uint16_t CM_MUNPA_WORLD_CASTLE_INFO = 1151;
constexpr uint16_t SM_MUNPA_WORLD_CASTLE_INFO = 1152;
constexpr uint16_t CM_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST = 1153;
constexpr uint16_t SM_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST = 1154;
constexpr uint16_t SM_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST = 1155;
constexpr uint16_t SM_WORLD_TAVRIN_CASTLE_BATTLE_END = 1156;
constexpr uint16_t SM_WORLD_TAVRIN_CASTLE_INFO = 1157;
constexpr uint16_t SM_WORLD_SERVER_ARMY_SETTING_LIST_INFO = 1158;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct MunpaSimpleInfo {
    uint32_t uMUnique = 0;
    WText<21> strName;
    WText<21> strMasterName;
    int iMarkIDX = 0; // the clan's mark as one number, see ClanMarks.h
};

// Only SP_WorldCastleInfo has it, which no server sends.
struct CastleInfo {
    int iCastleID = 0;
    int iDefenseSucCnt = 0;
    int iTaxRate = 0;
    int iTaxRate_Tribute = 0;
    int iDistributableTax_Dia = 0;
    int iAccumTax_Dia = 0;
    int iDistributableTax_Coin = 0;
    int iAccumTax_Coin = 0;
    int iMyMercenary = 0;
    MunpaSimpleInfo m_MunpaSimpleInfo;
    MunpaSimpleInfo m_MunpaSimpleInfo_Challenge;
    uint32_t uState = 0;
};

struct DateTime_2914kM {
    int16_t sYear = 0;
    int16_t sMonth = 0;
    int16_t sDay = 0;
    int16_t sHour = 0;
    int16_t sMinute = 0;
    int16_t sSecond = 0;
};

struct CastleInfo_2914kM {
    int _iCastleIndex = 0;
    int _iCastleType = 0; // clients ignore this value
    int _iTradeTax = 0;   // clients ignore this value and the next one
    int _iRegionTax = 0;
    int _iTrainingCenterTax = 0; // in percent
    int _iWinRewardGold = 0;     // what the owner can pay out; below, the coins
    int64_t _iWinRewardMoney = 0;
    int _iContinueConquer = 0; // how often in a row the owner has defended the castle
    uint32_t _ui32GuildUnique = 0;
    int _iGuildDisposition = 0; // clients ignore this value
    stMunpaSymbolInfo _iGuildSymbolindex;
    WText<21> _strGuildName;
    WText<21> _strOwnerCharName;
    uint32_t _ui32OwnerCharUnique = 0;            // clients ignore this value
    uint32_t _ui32RemainBattleSecond = 0;         // until the next war begins
    int _i32DeclareCount = 0;                     // how many clans have declared war
    static constexpr PackedNumber Standing{0, 3}; // what the player's clan can do about the castle: a DeclaerState
    // If this is the whole word, the castle is marked as an ally's.
    static constexpr auto IsAllied = static_cast<uint32_t>(DeclaerState::Cancel);
    uint32_t _ui32DeclareInfo = 0; // holds a Standing
    int _i32DefenceTradeTax = 0;   // the taxes in force now, in percent
    int _i32DefenceRegionTax = 0;
    DateTime_2914kM _stServerTime; // when the next war begins
};

struct CastleChallengeInfo {
    int iRank = 0; // 0 marks the end of the list
    MunpaSimpleInfo m_MunpaSimpleInfo;
    int iMunpaMemberCnt = 0;
    int iMunpaExp = 0;             // the clan's experience; ChallengePoints tells what all these values are worth
    int iChallengeDeposit_Dia = 0; // what the clan has paid; below, the coins
    int iChallengeDeposit_Coin = 0;
    int iOccupiedTerritoryCnt = 0; // how many castles it holds
};

struct CastleAllianceInfo {
    uint32_t _ui32GuildUnique = 0;
    WText<21> _stGuildName;
    WText<21> _stMasterName;
    int _i32SYMBOL = 0;         // the clan's mark as one number, see ClanMarks.h
    int _i32AliianceAleady = 0; // an Alliance_RequestType: whether it can be asked for support
};

struct CastleAllianceMember {
    uint32_t _ui32CharUnique = 0;
    WText<21> _strCharName;
    WireGap<2> gap46;
    static constexpr PackedNumber Job{4, 4}, Body{10, 8};
    uint32_t _ui32MemberInfo = 0;   // Job and Body
    int _i32Myungho = 0;            // his title: its row in the table; 0 where the list has no member
    uint32_t _ui32Contribution = 0; // what he has done in sieges
};

struct BangpaCastleBossInfo {
    uint32_t _ui32FiledUnique = 0;
    int _i32BossLife = 0;   // 1 while the boss is alive
    int _i32HP = 0;         // in percent
    int _i32RegenTime = 0;  // the server time at which the boss comes back
    WText<21> _strCharName; // who has felled it
    WireGap<2> gap58;
};

struct SinmulBuffInfo {
    uint32_t charunique = 0; // who carries the power of the sacred object
    WText<21> name;
    WireGap<2> gap46;
    int SinmulBuffNumber = 0; // clients ignore this value
};

struct stCastleSaveInfo {
    int _i32CastleIndex = 0;
    uint32_t _ui32OwnerClanunique = 0;
    stMunpaSymbolInfo stClanSimbol;
    WText<21> _wcOwnerClanName;
    WText<21> _wcOwnerCharName;
    int _i32RelayCount = 0;                // how often in a row the owner has won the castle
    int _i32ServerGroup = 0;               // clients ignore this value
    uint32_t _dateLastBattleTimeStamp = 0; // clients ignore this value
    int _eState = 0;             // a CASTLE_TIME_STATE, or for the castle of servers a WORLD_CASTLE_TIME_STATE
    int i32BeforeClanUnique = 0; // clients ignore this value
};

struct stDeclareInfo {
    uint32_t _ui32Clanunique = 0;
    int _i32Padding = 0;
    stMunpaSymbolInfo _stSimbolIndex; // clients ignore this value
    int64_t _i64DeclareCost = 0;      // the coins that the clan has paid
    WText<21> _wcMasterName;
    WText<3> _wcPaddingMaster;
    WText<21> _wcClanName;
    WText<3> _wcPaddingClan;
};

struct stCastleRankInfo {
    int _i32CastleBattlePoiont = 0; // the clan's points in the battle
    int _i32MunpaUnique = 0;
    WText<21> _wcClanName;
    WireGap<2> gap50;
};

// A volunteer who fights in an army, and what he gets for it.
struct MercenaryList {
    uint32_t uUnique = 0;
    int iLevel = 0;
    int Job = 0;
    WText<21> strName;
    WireGap<2> gap54;
    int iContribution = 0;
    int iRewardDia = 0;
    int iRewardCoin = 0;
};

// An army that takes volunteers.
struct MercenaryRecruitList {
    int iCastleID = 0;
    uint32_t uMunpaUnique = 0;
    int iMercenaryCnt = 0; // how many volunteers it has
    int iBounty_Dia = 0;   // what all of them get together; below, the coins
    int iBounty_Coin = 0;
    int iRequestMercenary = 0; // an ArmyPart
};

// Somebody who wants to join an army.
struct MercenaryRequest {
    WText<21> name;
    WireGap<2> gap42;
    uint32_t charUnique = 0;
    int job = 0;
    int level = 0;
    Munpa_Info _Munpa_Info;
};

struct stCampRankInfoRealTime {
    int iRank = 0;
    int iChangeValue = 0; // how many places the player has gained since the last ranking
    int iJob = 0;
    WText<21> strName;
    WireGap<2> gap54;
    int iDisPosition = 0; // a PCPartisan_2914K
    WText<21> strBangpaName;
    WireGap<2> gap102;
    int iCampGrade = 0; // a PCCampGrade_2914K
    int iContribution = 0;
};

struct stCampRankerInfo {
    int iPcIndex = 0;    // the number of the character's body; 0: nobody has this place
    int iGrade = 0;      // a PCCampGrade_2914K
    int iTitleIndex = 0; // his title: its row in the table
    WText<21> strName;
    WireGap<2> gap54;
    int iContribution = 0;
};

struct stCampRankerBangpaInfo {
    WText<21> strName;
    WText<21> strMasterName;
    int iContribution = 0;
    uint32_t ui32_GuildUnique = 0;
};

struct stMyCampInfo {
    WText<21> strLordName;
    WireGap<2> gap42;
    int iMyGrade = 0; // a PCCampGrade_2914K
    int iMyRank = 0;
    int iMyContribution = 0;
    int iDisPosition = 0; // a PCPartisan_2914K
};

struct stWorldBattleDateTime {
    uint16_t wYear = 0;
    uint16_t wMonth = 0;
    uint16_t wDay = 0;
};

struct stWorldCastleArmyUserInfo {
    int _i32Job = 0;
    int _i32CombatPower = 0;
    int _i32CharUnique = 0; // 0 marks the end of the list
    WText<21> _wCharName;
    WText<21> _wCharMunpaName;
};

struct stWorldCastleArmySettingInfo {
    int _i32CombatPower = 0;     // the combat power that a volunteer needs at least
    int _i32DistributionTax = 0; // the volunteers' part of the reward, in percent
    int _i32MunpaCnt = 0;        // how many members of the clan fight
    int _i32ArmyCnt = 0;         // how many volunteers fight
    WText<21> _wCharName;        // the master of the army, and his clan
    WText<21> _wCharMunpaName;
};

struct stWorldCastleArmyHistroyInfo {
    int i32RankNum = 0;       // 0 marks the end of the list
    int i32PkKill = 0;        // how many players he has felled
    int i32BattlePercnet = 0; // the player's part in the battle, in percent
    int i32GetDia = 0;
    stWorldBattleDateTime st_WorldCastleBattleTime;
    WText<21> wCharName;
    WText<21> wCharMunpaName;
    WText<21> wJoinCarMunpaName; // the clan in whose army the player fought
};

struct WorldBangPa_CurStatus {
    WText<21> _strBossKill_ServerName;
    WText<21> _strBossKill_BangpaName;
    WText<21> _strBossKill_MasterName;
    WireGap<2> gap126;
    int _i32BossKill_BangpaIcon_ID = 0; // that clan's mark as one number, see ClanMarks.h
    WText<21> _strRankPlayer_ServerName;
    WText<21> _strRankPlayer_Name;
};

struct WorldBangPa_Ranking {
    int _i32Rank = 0;
    WText<21> _strPlayerName;
    WText<21> _strServerName;
    WText<21> _strBangPaName;
    WireGap<2> gap130;
    int _i32Score = 0;
};

struct CP_CastleInfo : PacketRecord<PROTOCOL::CM_CASTLE_INFO, PROTOCOL::SM_CASTLE_INFO> {};

struct SP_CastleInfo : PacketRecord<PROTOCOL::SM_CASTLE_INFO> {
    int iResult = 0;
    CastleInfo_2914kM _CastleInfo;
    int _i32Padding = 0;
    int _i32GuildGold = 0; // clients ignore this value and the coins below
    WireGap<4> gap252;
    int64_t _i64GuildMoney = 0;
    static constexpr int AreaIsOpen = 1; // the player's clan may enter the castle's own area
    int _i32CastleEnterType = 0;         // AreaIsOpen; with any other value the area is shut
    WireGap<4> gap268;
};

struct CP_CastleChallengeInfo : PacketRecord<PROTOCOL::CM_CASTLE_CHALLENGE_LIST, PROTOCOL::SM_CASTLE_CHALLENGE_LIST> {
    int iCastleID = 0;
};

struct SP_CastleChallengeInfo : PacketRecord<PROTOCOL::SM_CASTLE_CHALLENGE_LIST> {
    int iResult = 0;
    int iCastleID = 0;
    WireArray<CastleChallengeInfo, 10> m_CastleChallengeInfoList;
    CastleChallengeInfo myCastleChallengeInfoList;
};

struct CP_CastleProcess
    : PacketRecord<PROTOCOL::CM_CASTLE_PROCESS, PROTOCOL::SM_CASTLE_PROCESS, PROTOCOL::SM_CASTLE_ALLIANCE_LIST,
                   PROTOCOL::SM_CASTLE_ALLIANCE_DETAIL, PROTOCOL::SM_MAPLOAD> {
    int _i32Type = 0; // a CastleAction
    int _i32CastleIndex = 0;
    WireGap<4> gap20;
    // CastleAction tells which of these values an action takes.
    int64_t _i64Value1 = 0;
    int _i32Value2 = 0;
    uint32_t _i32Value3 = 0;
};

struct SP_CastleProcess : PacketRecord<PROTOCOL::SM_CASTLE_PROCESS> {
    int _i32Type = 0;   // a CastleAction, as asked
    int _i32Result = 0; // 0: done; otherwise a refusal (CastleActions.h), or another result code
    int _i32CastleIndex = 0;
    // Most actions leave these values at 0.
    int64_t _i64Value1 = 0; // for buildings: the material that is left; for refused taxes: when they can change again
    // For buildings: their levels, four bits each; for a defender: his number; for volunteers: whether any wait.
    int _i32Value2 = 0;
    int _i32Value3 = 0; // for a defender: his level
    int _i32Value4 = 0; // clients ignore this value and the next
    int _i32Value5 = 0;
};

struct CP_CastleUpgradeInfo : PacketRecord<PROTOCOL::CM_CASTLE_MANAGE_INFO, PROTOCOL::SM_CASTLE_MANAGE_INFO> {
    int iCastleID = 0;
};

struct SP_CastleUpgradeInfo : PacketRecord<PROTOCOL::SM_CASTLE_MANAGE_INFO> {
    int iResult = 0;
    int iCastleID = 0;
    WireArray<int, 10> iCastleUpgrade; // the levels of the castle's defenders
};

struct SP_CastleSchedules : PacketRecord<PROTOCOL::SM_CASTLE_SCHEDULES> {
    uint32_t uVar = 0;  // a ScheduleDetail: which castle enters which state; or, for news, a SiegeNews::About
    uint32_t uVarT = 0; // when the battle ends, see SiegeSchedule.h; or a SiegeNews::What
    bool IsNews() const {
        return uVar == SiegeNews::OfStrongPoints || uVar == SiegeNews::OfCastle || uVar == SiegeNews::OfServersCastle;
    }
};

struct SP_Special_Npc_HpBar_UI : PacketRecord<PROTOCOL::SM_SPECIAL_NPC_HPBAR_UI> {
    int iPer = 0; // HP percent (0 to 100) of the castle's special NPC
};

// Clients never send this message.
struct CP_Request_CastleInfo : PacketRecord<PROTOCOL::CM_REQUEST_CASTLE_INFO> {
    int iCastleIndex = 0;
    int iType = 0;
};

// No server sends this message.
struct SP_Reply_CastleTax : PacketRecord<PROTOCOL::SM_REPLY_CASTLE_TAX> {
    WireArray<int, 4> iDia;
    WireArray<int, 4> iGold;
    WireArray<int, 4> iCumulativeDia;
    WireArray<int, 4> iCumulativeGold;
};

// No server sends this message.
struct SP_WorldCastle_Schedule : PacketRecord<PROTOCOL::SM_WORLDCASTLE_SCHEDULES> {
    int iCastleNum = 0;
    int iStep = 0;
    uint32_t uDetail = 0;
    uint32_t uVarTEnd = 0;
};

// No server sends this message.
struct SP_WorldCastleInfo : PacketRecord<PROTOCOL::SM_WORLDCASTLE_INFO> {
    CastleInfo worldCastleInfo;
};

struct SP_WorldTower_Info : PacketRecord<PROTOCOL::SM_WORLDTOWER_INFO> {
    static constexpr PackedNumber Holder{0, 4}; // the number of the team that holds the tower, Defenders, or 0: nobody
    static constexpr PackedNumber Life{4, 28};  // the life that is left, from 0 to FullLife
    static constexpr int Defenders = 10, FullLife = 10'000;

    WireArray<uint32_t, 3> uInfo; // Holder and Life of each tower: in the west, the centre and the east
};

struct CP_MercenaryList : PacketRecord<PROTOCOL::CM_CASTLE_MERCENARY_LIST, PROTOCOL::SM_CASTLE_MERCENARY_LIST> {
    int iCastleID = 0;
};

struct SP_MercenaryList : PacketRecord<PROTOCOL::SM_CASTLE_MERCENARY_LIST> {
    static constexpr int NoArmy = 1;
    int iResult = 0; // 0, or NoArmy
    int iCastleID = 0;
    int iBounty_Dia = 0; // what all volunteers get together; below, the coins
    int iBounty_Coin = 0;
    WireArray<MercenaryList, 150> m_MercenaryList;
};

struct CP_MercenaryRecruitList
    : PacketRecord<PROTOCOL::CM_CASTLE_MERCENARY_RECRUIT_LIST, PROTOCOL::SM_CASTLE_MERCENARY_RECRUIT_LIST> {};

struct SP_MercenaryRecruitList : PacketRecord<PROTOCOL::SM_CASTLE_MERCENARY_RECRUIT_LIST> {
    int iResult = 0;
    WireArray<MercenaryRecruitList, 4> m_MercenaryRecruitList;
};

struct CP_MercenaryRewardList
    : PacketRecord<PROTOCOL::CM_CASTLE_MERCENARY_REWARD_LIST, PROTOCOL::SM_CASTLE_MERCENARY_REWARD_LIST> {
    int iCastleID = 0;
};

struct SP_MercenaryRewardList : PacketRecord<PROTOCOL::SM_CASTLE_MERCENARY_REWARD_LIST> {
    int iResult = 0;
    int iCastleID = 0;
    WireArray<MercenaryList, 150> m_MercenaryRewardList;
    int iBounty_Dia = 0; // the same as in SP_MercenaryList
    int iBounty_Coin = 0;
    int iMyReard = 0; // 1 while a reward waits for the player
};

struct CP_Mercenary_RequestList : PacketRecord<PROTOCOL::CM_MERCENARY_REQUESTLIST, PROTOCOL::SM_MERCENARY_REQUESTLIST> {
    int iCastleID = 0;
};

struct SP_Mercenary_RequestList : PacketRecord<PROTOCOL::SM_MERCENARY_REQUESTLIST> {
    int iCastleID = 0;
    WireArray<MercenaryRequest, 50> m_MercenaryRequestList;
};

struct CP_Tax : PacketRecord<PROTOCOL::CM_TAX, PROTOCOL::SM_TAX> {};

struct SP_Tax : PacketRecord<PROTOCOL::SM_TAX> {
    // Taxes on sales in the server's own market, on purchases from NPCs, on training, and on sales in the market of all
    // servers.
    static constexpr PackedNumber Trade{0, 5}, Region{8, 5}, Training{16, 5}, WorldTrade{24, 5};

    uint32_t uiTax = 0; // the four taxes, in percent
};

struct CP_CAMP_IFNO : PacketRecord<PROTOCOL::CM_CAMP_IFNO, PROTOCOL::SM_CAMP_IFNO> {
    int iPageType = 0; // a CampRankType
};

struct SP_CAMP_INFO : PacketRecord<PROTOCOL::SM_CAMP_IFNO> {
    int iType = 0; // a CampRankType
    WireArray<stCampRankInfoRealTime, 100> _stRanking;
    stCampRankInfoRealTime _stMyRanking;
};

struct CP_CAMP_LAST_INFO : PacketRecord<PROTOCOL::CM_CAMP_LAST_INFO, PROTOCOL::SM_CAMP_LAST_INFO> {
    enum : int { Anew = 0, Again = 1 }; // Again: the player has already seen the ranking since the window was made
    int iType = 0;                      // one of these values
};

struct SP_CAMP_LAST_INFO : PacketRecord<PROTOCOL::SM_CAMP_LAST_INFO> {
    stMyCampInfo _stCampInfo;
    WireArray<stCampRankerInfo, 10> _stRankers; // the best of all players; below, the best clans of each faction
    WireArray<stCampRankerBangpaInfo, 9> _stJeongpaRankerBangpas;
    WireArray<stCampRankerBangpaInfo, 9> _stSapaRankerBangpas;
    uint32_t _ui32InitTimestamp = 0; // when the next ranking begins
};

struct SP_CAMP_NOTICE_INFO : PacketRecord<PROTOCOL::SM_CAMP_NOTICE_INFO> {
    WText<100> strNotice;
};

struct SP_CAMP_INFO_CHANGE : PacketRecord<PROTOCOL::SM_CAMP_INFO_CHANGE> {
    static constexpr int AskAgain = 2; // the client asks again for what the faction's window shows
    int iType = 0;                     // clients ignore all other values
};

struct CP_CAMP : PacketRecord<PROTOCOL::CM_CAMP, PROTOCOL::SM_CAMP> {
    static constexpr int Notice = 1; // the faction's lord has written a notice
    int iType = 0;                   // always Notice
    WText<100> strNotice;
};

struct SP_CAMP : PacketRecord<PROTOCOL::SM_CAMP> {
    enum : int { Taken = 0, Refused = 1 };
    int iType = 0;   // as in the request
    int iResult = 0; // one of these values
};

// Tells those who see a player that he has joined a faction.
struct SP_DISPOSITION_APPEAR : PacketRecord<PROTOCOL::SM_DISPOSITION_APPEAR> {
    uint32_t _ui32Fieldunique = 0;
    int _i32Disposition = 0;
};

struct CP_DISPOSITION_CHANGE : PacketRecord<PROTOCOL::CM_DISPOSITION_CHANGE, PROTOCOL::SM_DISPOSITION_CHANGE> {
    uint32_t _ui32TargetNpcFieldUnique = 0;
    int _i32Disposition = 0; // a CP_DISPOSITION_CHANGE_enum_Type
};

struct SP_DISPOSITION_CHANGE : PacketRecord<PROTOCOL::SM_DISPOSITION_CHANGE> {
    int _i32Result = 0;
    int _i32Disposition = 0;
};

struct CP_Castle_Tax_UI : PacketRecord<PROTOCOL::CM_CASTLE_TAX_UI, PROTOCOL::SM_CASTLE_TAX_UI> {};

struct SP_Castle_Tax_UI : PacketRecord<PROTOCOL::SM_CASTLE_TAX_UI> {
    // 1: the player is master of the clan that holds the castle, and can change the taxes or pay them out
    int _i32Owner = 0;
    int _i32TradingTax = 0; // in percent, like the next one
    int _i32RegionTax = 0;
    int64_t _i32UsableGoldTax = 0; // what the taxes have brought and the owner can pay out; below, the coins
    int64_t _i32UsableMoneyTax = 0;
    int64_t _i64DefenceRewardGold = 0; // what a defended castle brings; below, the coins
    int64_t _i64DefenceRewardMoney = 0;
    int _i32GuildMembers = 0; // how many members the player's clan has
    WireGap<4> gap60;
};

struct SP_CASTLE_UICON : PacketRecord<PROTOCOL::SM_CASTLE_UICON> {
    int iCastleType = 0; // a Siege_State: the stage of the siege, or a message
    // Seconds until the next stage; during the siege, until everybody fights everybody.
    uint32_t ui32_StateRemainInSec = 0;
    WText<21> _strGuildName; // the clan that the message names
    WireGap<2> gap62;
};

// Several gates or sacred objects share one number, which has a byte for what each has left of its life, in percent.
// The first one has the lowest byte.
constexpr int LifeIn(uint32_t lives, int place) {
    constexpr int Bits = 8;
    return PackedNumber{place * Bits, Bits}.In(lives);
}

struct SP_CASTLE_LIVE : PacketRecord<PROTOCOL::SM_CASTLE_LIVE> {
    int _i32RemainSec = 0; // seconds to the start of the siege, then to its end
    // The next two are lives as LifeIn reads them.
    uint32_t _ui32GateAndTowerHpPer = 0; // the gates in the south, the east and the north
    uint32_t _ui32SinmulHpPer = 0;       // the sacred objects 1 to 4
    WText<21> _wcSinmulCharacterName_1;  // who holds sacred object 1; below, those of the objects 2 to 4
    WText<21> _wcSinmulCharacterName_2;
    WText<21> _wcSinmulCharacterName_3;
    WText<21> _wcSinmulCharacterName_4;
};

struct SP_CASTLE_ALLIANCE_LIST : PacketRecord<PROTOCOL::SM_CASTLE_ALLIANCE_LIST> {
    WireArray<CastleAllianceInfo, 20> _stCastleAllanceInfo;
};

struct SP_CASTLE_DECLARE_INFO : PacketRecord<PROTOCOL::SM_CASTLE_DECLARE_INFO> {
    uint32_t _ui32BangPaUnique = 0;
    stMunpaSymbolInfo _i32SymbolsIndex;
    int _ipadding = 0;
    int _i32TradeTax = 0; // the taxes that the clan promises, in percent
    int _i32RegionTax = 0;
    int _i32TraningTax = 0;
    int _i32Disposition = 0;
    WireGap<4> gap100;
    int64_t _i64DeclareCost = 0; // the coins that it has paid
    WText<21> _stMasterName;
    WText<21> _stGuildName;
    WireGap<4> gap196;
};

struct CP_CastleInfo_Declare_Info : PacketRecord<PROTOCOL::CM_CASTLE_DECLARE_INFO, PROTOCOL::SM_CASTLE_DECLARE_INFO> {
    int _i32CastleIndex = 0;
};

struct SP_CASTLE_ALLIANCE_DETAIL : PacketRecord<PROTOCOL::SM_CASTLE_ALLIANCE_DETAIL> {
    uint32_t _ui32GuildUnique = 0;
    WireArray<CastleAllianceMember, 50> MunpaMemberList;
};

struct SP_CASTLE_SINMUL_BROADCAST : PacketRecord<PROTOCOL::SM_CASTLE_SINMUL_BROADCAST> {
    static constexpr PackedNumber News{0, 16};    // what has happened: an ObjectNews
    static constexpr PackedNumber Object{16, 16}; // 1 to 4: that sacred object; 5: the signboard

    uint32_t _ui32Type = 0;   // News and Object
    WText<21> _strCharName_1; // first character named in the message
    WText<21> _strCharName_2; // second character named in the message
};

struct CP_CASTLE_WORLDMAPINFO : PacketRecord<PROTOCOL::CM_CASTLE_WORLDMAPINFO, PROTOCOL::SM_CASTLE_WORLDMAPINFO> {};

struct SP_CASTLE_WORLDMAPINFO : PacketRecord<PROTOCOL::SM_CASTLE_WORLDMAPINFO> {
    enum : int { Defends = 0, Attacks = 1, LooksOn = 2 };
    static constexpr PackedNumber Side{0, 2}; // which side the player is on: one of these values
    static constexpr int FirstGate = 2;       // the lives of the gates begin with this bit: see LifeIn

    int iMapIndex = 0;
    uint32_t ui32CastleGate = 0;     // the player's side and the life of the gates
    uint32_t ui32CastleSinmul = 0;   // the life of the sacred objects: see LifeIn
    uint32_t _ui32WarpLimitTick = 0; // seconds until the player can warp again
    WireArray<SinmulBuffInfo, 4> SinmulBuffInfos;
};

struct SP_CASTLE_WORLDMAP_POS : PacketRecord<PROTOCOL::SM_CASTLE_WORLDMAP_POS> {
    uint32_t Unique = 0;   // the sacred object, from 0
    uint32_t _poition = 0; // its tile, packed as NarrowTile says
    uint32_t _mapIndex = 0;
};

struct CP_CASTLE_WORLDMAPINFO_POS : PacketRecord<PROTOCOL::CM_CASTLE_WORLDMAP_POS, PROTOCOL::SM_CASTLE_WORLDMAP_POS> {
    int i32_Unique = 0; // the sacred object, from 0
};

struct SP_CASTLE_TIMER : PacketRecord<PROTOCOL::SM_CASTLE_TIMER> {
    // Seconds until the occupation is complete. The main screen counts them down. 0 ends the display; 4294967295 says
    // that they aren't known, and the usual minute is counted.
    uint32_t ui32_EndTime = 0;
    WText<21> strGuildName; // the occupying clan
    WireGap<2> gap58;
    stMunpaSymbolInfo i32Symbols; // the occupying clan's mark
    uint32_t ui32_MaxEndTime = 0; // full length of the occupation in seconds
};

// The player goes into the yard of the castle that his clan holds.
struct CP_CASTLE_ENTER : PacketRecord<PROTOCOL::CM_CASTLE_ENTER, PROTOCOL::SM_CASTLE_ENTER> {};

struct SP_CASTLE_ENTER : PacketRecord<PROTOCOL::SM_CASTLE_ENTER> {
    int _i32Result = 0; // result code
};

struct CP_CASTLE_BOSS_INFO : PacketRecord<PROTOCOL::CM_CASTLE_BOSS_INFO, PROTOCOL::SM_CASTLE_BOSS_INFO> {};

struct SP_CASTLE_BOSS_INFO : PacketRecord<PROTOCOL::SM_CASTLE_BOSS_INFO> {
    WireArray<BangpaCastleBossInfo, 4> bangpaCastleBossInfos;
};

struct CP_WORLDBANGPA_OPEN : PacketRecord<PROTOCOL::CM_WORLDBANGPA_OPEN, PROTOCOL::SM_WORLDBANGPA_OPEN> {};

struct SP_WORLDBANGPA_OPEN : PacketRecord<PROTOCOL::SM_WORLDBANGPA_OPEN> {
    int _i32Score = 0;
    int _i32Ranking = 0;
    int _i32AllRank_Player = 0;             // how many players take part
    int _i32GradeID = 0;                    // the grade that the score has brought; 0: none
    uint32_t _ui32BossAppear_TimeStamp = 0; // seconds until the boss appears; 0 while it is there
    // Seconds that the player may still spend there: here the free ones, below those that he has added.
    uint32_t _ui32Basic_TimeStamp = 0;
    uint32_t _ui32Charge_TimeStamp = 0;
    WorldBangPa_CurStatus _WorldBangPa_CurStateinfo;
};

struct CP_WORLDBANGPA_RANKING : PacketRecord<PROTOCOL::CM_WORLDBANGPA_RANKING, PROTOCOL::SM_WORLDBANGPA_RANKING> {
    enum : int { ThisTime = 0, LastTime = 1 };
    int _i32Type = 0; // which contest's ranking: one of these values
};

struct SP_WORLDBANGPA_RANKING : PacketRecord<PROTOCOL::SM_WORLDBANGPA_RANKING> {
    WireArray<WorldBangPa_Ranking, 10> _Info_Ranking;
};

struct CP_WORLDBANGPA_ENTER : PacketRecord<PROTOCOL::CM_WORLDBANGPA_ENTER, PROTOCOL::SM_WORLDBANGPA_ENTER> {};
// This answer only ends the request.
struct SP_WORLDBANGPA_ENTER : PacketRecord<PROTOCOL::SM_WORLDBANGPA_ENTER> {};
struct CP_WORLDBANGPA_OUT : PacketRecord<PROTOCOL::CM_WORLDBANGPA_OUT, PROTOCOL::SM_WORLDBANGPA_OUT> {};
// This answer only ends the request.
struct SP_WORLDBANGPA_OUT : PacketRecord<PROTOCOL::SM_WORLDBANGPA_OUT> {};

struct SP_WORLDBANGPA_BOSS_INFO : PacketRecord<PROTOCOL::SM_WORLDBANGPA_BOSS_INFO> {
    int _i32_BossIndex = 0;
    int _i32_CurHP = 0; // the life that it has left, in points
    int _i32_MaxHP = 0;
};

// Clients ignore this message.
struct SP_WORLDBANGPA_KILL_PLAYER : PacketRecord<PROTOCOL::SM_WORLDBANGPA_KILL_PLAYER> {
    int _i32Result = 0;
    int _i32Point = 0;
};

struct SP_WORLDBANGPA_TIMEPROCESS : PacketRecord<PROTOCOL::SM_WORLDBANGPA_TIMEPROCESS> {
    uint32_t _ui32BasicTime_EndStamp = 0;  // when the free time ends
    uint32_t _ui32ChargeTime_EndStamp = 0; // when the added time ends
};

struct SP_WORLDBANGPA_NOTICE_BOSSKILL : PacketRecord<PROTOCOL::SM_WORLDBANGPA_NOTICE_BOSSKILL> {
    enum : int { Appears = 1, Falls = 2 };
    int _i32Type = 0; // one of these values
    int _i32BossIndex = 0;
    int _i32MapIndex = 0;
    int _i32RegionIndex = 0; // the region of the contest, counted from 1
    WText<21> _strBossKill_PlayerName;
    WText<21> _strBossKill_ServerName;
    WText<21> _strBossKill_BangpaName;
    WireGap<2> gap154;
};

struct SP_WORLDBANGPA_RANK_BUFF : PacketRecord<PROTOCOL::SM_WORLDBANGPA_RANK_BUFF> {
    int _i32BuffRank = 0; // the place of the player's clan, which decides its buff; 0: none
};

struct SP_WORLDBANGPA_RANK_TITLE : PacketRecord<PROTOCOL::SM_WORLDBANGPA_RANK_TITLE> {
    uint32_t _ui32FieldUnique = 0; // field id of the character that gets the rank title
    int _i32BuffRank = 0;          // as above
};

struct CP_TAVRIN_CASTLE_INFO : PacketRecord<PROTOCOL::CM_TAVRIN_CASTLE_INFO, PROTOCOL::SM_TAVRIN_CASTLE_INFO> {
    int i32CastleIndex = 0;
};

struct SP_TAVRIN_CASTLE_INFO : PacketRecord<PROTOCOL::SM_TAVRIN_CASTLE_INFO> {
    int i32Result = 0;
    uint32_t ui32BattleStartTimeStmap = 0;
    uint32_t ui32BattleEndTimeStmap = 0;
    uint32_t ui32DeclareEndTimeStmap = 0;  // until when clans can declare war
    uint32_t ui32BattleReadyTimeStmap = 0; // from when players can go there
    uint32_t ui32TariffEndTimeStmap = 0;   // clients ignore this value
    int i32CastleDiaTariff = 0;            // the tax on what costs diamonds, in percent; below, on what costs coins
    int i32CastleYepjeonTariff = 0;
    int i32CastleBattleType = 0;     // a BattleJoining
    int64_t i64CastleDiaBalance = 0; // what the taxes have brought; below, the coins
    int64_t i64CastleYepjeonBalance = 0;
    stCastleSaveInfo stSaveData;
};

struct CP_TAVRIN_CASTLE_DECLARE_LIST
    : PacketRecord<PROTOCOL::CM_TAVRIN_CASTLE_DECLARE_LIST, PROTOCOL::SM_TAVRIN_CASTLE_DECLARE_LIST> {
    int i32CastleIndex = 0;
    int I32UIType = 0; // a DeclareList
};

struct SP_TAVRIN_CASTLE_DECLARE_LIST : PacketRecord<PROTOCOL::SM_TAVRIN_CASTLE_DECLARE_LIST> {
    Bool32 bEnd; // clients ignore this value
    WireArray<::stDeclareInfo, 10> stDeclareInfo;
};

struct CP_TAVRIN_CASTLE_DECLARE_UI
    : PacketRecord<PROTOCOL::CM_TAVRIN_CASTLE_DECLARE_UI, PROTOCOL::SM_TAVRIN_CASTLE_DECLARE_UI> {
    int i32CastleIndex = 0;
};

struct SP_TAVRIN_CASTLE_DECLARE_UI : PacketRecord<PROTOCOL::SM_TAVRIN_CASTLE_DECLARE_UI> {
    int i32CurretDeclareCnt = 0; // how often the clan can still pay for its declaration
    int i32MaxDeclareCnt = 0;    // clients ignore this value
    int i32Result = 0;
};

struct CP_TAVRIN_CASTLE_DECLARE : PacketRecord<PROTOCOL::CM_TAVRIN_CASTLE_DECLARE, PROTOCOL::SM_TAVRIN_CASTLE_DECLARE> {
    int i32CastleIndex = 0;
    int i32DeclareCost = 0; // the coins that the clan pays
    int i32Type = 0;        // a CastleDeclaration; to take one back, the cost is 0
};

struct SP_TAVRIN_CASTLE_DECLARE : PacketRecord<PROTOCOL::SM_TAVRIN_CASTLE_DECLARE> {
    int i32Result = 0;
    int64_t i64MunpaCoin = 0; // what the clan has left
};

struct CP_TAVRIN_CASTLE_BATTLEMAP
    : PacketRecord<PROTOCOL::CM_TAVRIN_CASTLE_BATTLEMAP, PROTOCOL::SM_TAVRIN_CASTLE_BATTLEMAP> {
    int i32CastleIndex = 0;
    int i32Type = 0;      // a BattleMove
    int i32WarpIndex = 0; // for BattleMove::ToTower: the place inside to which the player warps, counted from 1
};

struct SP_TAVRIN_CASTLE_BATTLEMAP : PacketRecord<PROTOCOL::SM_TAVRIN_CASTLE_BATTLEMAP> {
    int i32Result = 0;
    int i32Type = 0;        // as in the request
    int i32CastleIndex = 0; // CastleOfServers, or the castle of the clans
    uint32_t ui32BattleStartTimeStmap = 0;
    uint32_t ui32BattleEndTimeStmap = 0;
    int i32CastWarpCoolTime = 0; // milliseconds until the player can warp inside again
    // For CastleOfServers: when the beast behind the towers fell. For the other castle: when it comes back. 0: it is
    // there.
    uint32_t ui32CastleTopDestroyTime = 0;
    // The life of the three towers, and of the beast behind them, in hundredths of a percent.
    WireArray<int, 4> byDoorNpcHPpercent;
};

struct SP_TAVRIN_MESSAGE_BROADCAST : PacketRecord<PROTOCOL::SM_TAVRIN_MESSAGE_BROADCAST> {
    int i32CastleIndex = 0;
    int i32Type = 0; // a BattleCall; clients show nothing for other values
    uint32_t ui32BattleEndTimeStmap = 0;
    WText<21> _wcOwnerClanName;
    WireGap<2> gap66;
};

struct SP_TAVRIN_CASTLE_NPC_HP_BROADCAST : PacketRecord<PROTOCOL::SM_TAVRIN_CASTLE_NPC_HP_BROADCAST> {
    WireArray<int, 4> byDoorNpcHPpercent; // as in SP_TAVRIN_CASTLE_BATTLEMAP
};

struct SP_TAVRIN_CASTLE_BATTLE_END : PacketRecord<PROTOCOL::SM_TAVRIN_CASTLE_BATTLE_END> {
    int i32CastleBattleRanking = 0; // the place of the player's clan
    int i32CastleIndex = 0;
    WText<21> _wcOwnerClanName;
    WText<21> _wcOwnerCharName;
};

struct SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST : PacketRecord<PROTOCOL::SM_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST> {
    int i32Type = 0;            // a CastleNpcNews; clients show nothing for other values
    int i32NpcIndex = 0;        // the tower or the beast
    WText<21> _wcOwnerClanName; // the clan that has felled it
    WireGap<2> gap62;
};

struct SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST : PacketRecord<PROTOCOL::SM_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST> {
    int i32CurrentMasterMunpa = 0; // the clan that holds the castle now
    WireArray<stCastleRankInfo, 8> CastleRankInfo;
};

struct CP_MUNPA_CASTLE_INFO : PacketRecord<PROTOCOL::CM_MUNPA_CASTLE_INFO, PROTOCOL::SM_MUNPA_CASTLE_INFO> {};

// The castle of the player's clan. Values come in pairs: of diamonds, and of coins.
struct SP_MUNPA_CASTLE_INFO : PacketRecord<PROTOCOL::SM_MUNPA_CASTLE_INFO> {
    uint32_t ui32BattleStartTimeStmap = 0;
    int64_t i64CastleDiaBalance = 0; // what the taxes have brought
    int64_t i64CastleYepjeonBalance = 0;
    int i32CastleDiaTariff = 0; // the taxes in force now, in percent
    int i32CastleYepjeonTariff = 0;
    int i32TempCastleDiaTariff = 0; // the taxes from the next period on
    int i32TempCastleYepjeonTariff = 0;
    int64_t i64UseDiaBalance = 0; // what the clan can pay out
    int64_t i64UseYepjeonBalance = 0;
    stCastleSaveInfo stSaveData;
};

struct CP_MUNPA_SETTING_CASTLE_TARIFF
    : PacketRecord<PROTOCOL::CM_MUNPA_SETTING_CASTLE_TARIFF, PROTOCOL::SM_MUNPA_SETTING_CASTLE_TARIFF> {
    int i32CastleIndex = 0;
    int i32Type = 0;  // a TariffMoney
    int i32Value = 0; // in percent, see TariffLimits
};

struct SP_MUNPA_SETTING_CASTLE_TARIFF : PacketRecord<PROTOCOL::SM_MUNPA_SETTING_CASTLE_TARIFF> {
    int i32Reuslt = 0;
};

struct CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION
    : PacketRecord<PROTOCOL::CM_MUNPA_CASTLE_TARIFF_DISTRIBUTION, PROTOCOL::SM_MUNPA_CASTLE_TARIFF_DISTRIBUTION> {
    int i32CastleIndex = 0;
    // The taxes go to the master alone, or each member gets a part.
    enum : int { ToMaster = 0, Equally = 1, ByContribution = 2 };
    int i32Type = 0; // one of these values
};

struct SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION : PacketRecord<PROTOCOL::SM_MUNPA_CASTLE_TARIFF_DISTRIBUTION> {
    int i32Reuslt = 0;
};

struct CP_MUNPA_CASTLE_RAID_DUNGEON_START
    : PacketRecord<PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_START, PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_START> {
    int i32DungeonIndex = 0;
};

struct SP_MUNPA_CASTLE_RAID_DUNGEON_START : PacketRecord<PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_START> {
    int i32Reuslt = 0;
    int i32DungeonIndex = 0;
};

struct CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER
    : PacketRecord<PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_ENTER, PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_ENTER> {
    int i32DungeonIndex = 0;
    int i32DungeonFloor = 0;
    enum : int { Enters = 0, Leaves = 1 }; // a request to leave names no dungeon
    int i32Type = 0;
};

struct SP_MUNPA_CASTLE_RAID_DUNGEON_ENTER : PacketRecord<PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_ENTER> {
    int i32Reuslt = 0;
    int i32DungeonIndex = 0;
    int i32DungeonFloor = 0;
    int i32Type = 0; // as in the request
};

struct CP_MUNPA_CASTLE_RAID_DUNGEON_INFO
    : PacketRecord<PROTOCOL::CM_MUNPA_CASTLE_RAID_DUNGEON_INFO, PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_INFO> {
    int i32DungeonIndex = 0;
};

struct SP_MUNPA_CASTLE_RAID_DUNGEON_INFO : PacketRecord<PROTOCOL::SM_MUNPA_CASTLE_RAID_DUNGEON_INFO> {
    int i32Reuslt = 0;
    int i32DungeonIndex = 0;
    int _i32OpenCount = 0; // how often the dungeon can still be opened today
    enum : int { Nothing, CanOpen, IsOpen };
    int _i32ButtonType = 0;           // one of these values
    uint32_t _ui32DungeonTimeSec = 0; // seconds until it closes; 0: it isn't open
    int _i32OpenType = 0;             // other than 0: another clan holds the castle
};

struct SP_MUNPA_CASTLERAID_DUNGEON_TIME : PacketRecord<PROTOCOL::SM_MUNPA_CASTLERAID_DUNGEON_TIME> {
    uint32_t _ui32DungeonTimeSec = 0; // seconds left
};

struct CP_WORLD_TAVRIN_ARMY_SETTING_CLICK
    : PacketRecord<PROTOCOL::CM_WORLD_TAVRIN_ARMY_SETTING_CLICK, PROTOCOL::SM_WORLD_TAVRIN_ARMY_SETTING_CLICK> {};

struct SP_WORLD_TAVRIN_ARMY_SETTING_CLICK : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_ARMY_SETTING_CLICK> {
    int i32RewardPercent = 0; // the volunteers' part of the reward
    int i32CombatPower = 0;   // the combat power that a volunteer needs at least
    int i32JoinType = 0;      // an ArmyJoining
};

struct CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE
    : PacketRecord<PROTOCOL::CM_WORLD_TAVRIN_ARMY_SETTING_CHANGE, PROTOCOL::SM_WORLD_TAVRIN_ARMY_SETTING_CHANGE> {
    int i32RewardPercent = 0; // see ArmyShare
    int i32CombatPower = 0;   // as in SP_WORLD_TAVRIN_ARMY_SETTING_CLICK
    int i32JoinType = 0;      // an ArmyJoining
};

struct SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_ARMY_SETTING_CHANGE> {
    int i32Result = 0;
    int i32NextSettingTimeStamp = 0; // from when the next change is allowed
};

struct SP_WORLD_SERVER_ARMY_SETTING_LIST_INFO : PacketRecord<PROTOCOL::SM_WORLD_SERVER_ARMY_SETTING_LIST_INFO> {
    WireArray<stWorldCastleArmySettingInfo, 3> stWorldSettingInfoList;
    int i32UserType = 0;  // an ArmyStanding
    int i32ServerNum = 0; // which entry of the list belongs to the player's server, counted from 0
};

struct CP_WORLD_TAVRIN_ARMY_LIST_JOIN
    : PacketRecord<PROTOCOL::CM_WORLD_TAVRIN_ARMY_LIST_JOIN, PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_JOIN> {
    int i32Type = 0; // an ArmyApplication
};

struct SP_WORLD_TAVRIN_ARMY_LIST_JOIN : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_JOIN> {
    int _i32Type = 0; // as in the request
    int _i32Result = 0;
};

struct CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS
    : PacketRecord<PROTOCOL::CM_WORLD_TAVRIN_MASTER_ARMY_PROCESS, PROTOCOL::SM_WORLD_TAVRIN_MASTER_ARMY_PROCESS> {
    int i32Type = 0;       // an ArmyDecision
    int i32CharUnique = 0; // the volunteer; 0: all of them
};

struct SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_MASTER_ARMY_PROCESS> {
    int i32Result = 0;
    int i32Type = 0; // as in the request
    WireArray<stWorldCastleArmyUserInfo, 100> stWorldArmyList;
};

struct CP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK
    : PacketRecord<PROTOCOL::CM_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK, PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK> {
};

struct SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK> {
    WireArray<stWorldCastleArmyUserInfo, 30> stWorldArmyList;
};

struct CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK
    : PacketRecord<PROTOCOL::CM_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK,
                   PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK> {};

struct SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK
    : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK> {
    WireArray<stWorldCastleArmyHistroyInfo, 10> stArmyWorldBattleHistoryData;
};

struct CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK
    : PacketRecord<PROTOCOL::CM_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK, PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK> {};

struct SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK> {
    WireArray<stWorldCastleArmyHistroyInfo, 30> stArmyWorldBattleHistoryData;
};

struct CP_MUNPA_WORLD_CASTLE_INFO
    : PacketRecord<PROTOCOL::CM_MUNPA_WORLD_CASTLE_INFO, PROTOCOL::SM_MUNPA_WORLD_CASTLE_INFO> {};

// Like SP_MUNPA_CASTLE_INFO, but for the castle of servers.
struct SP_MUNPA_WORLD_CASTLE_INFO : PacketRecord<PROTOCOL::SM_MUNPA_WORLD_CASTLE_INFO> {
    uint32_t ui32BattleStartTimeStmap = 0;
    int64_t i64CastleDiaBalance = 0;
    int64_t i64CastleYepjeonBalance = 0;
    int i32CastleDiaTariff = 0;
    int i32CastleYepjeonTariff = 0;
    int i32TempCastleDiaTariff = 0;
    int i32TempCastleYepjeonTariff = 0;
    int64_t i64UseDiaBalance = 0;
    int64_t i64UseYepjeonBalance = 0;
    stCastleSaveInfo stSaveData;
};

struct CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST : PacketRecord<PROTOCOL::CM_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST,
                                                              PROTOCOL::SM_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST> {
    int i32TabType = 0; // always 0
};

struct SP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST : PacketRecord<PROTOCOL::SM_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST> {
    WireArray<int, 4> byDoorNpcHPpercent; // each server's tower, and the beast: in hundredths of a percent
    int i32BuffNpcDeadTimestamp = 0;      // when the beast fell; 0: it is there
};

struct SP_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST : PacketRecord<PROTOCOL::SM_TAVRIN_WORLD_CASTLE_JOIN_CNT_BROADCAST> {
    // How many members of each clan have come; the next list counts the volunteers of its army.
    WireArray<int, 3> i32MunpaEnter;
    WireArray<int, 3> i32ArmyEnter;
    WText<21> _strMunpaName_1;
    WText<21> _strMunpaName_2;
    WText<21> _strMunpaName_3;
    WireGap<2> gap162;
};

struct SP_WORLD_TAVRIN_CASTLE_BATTLE_END : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_CASTLE_BATTLE_END> {
    int _i32Type = 0;           // clients ignore this value
    int _i32TowerPercent_1 = 0; // the life that the first clan's tower has left, in hundredths of a percent
    int _i32TowerPercent_2 = 0;
    int _i32TowerPercent_3 = 0;
    enum : int { Draw = -1 };
    int _i32WinerServer = 0; // which of the names below has won, counted from 0; or Draw
    WText<21> _strMunpaName_1;
    WText<21> _strMunpaName_2;
    WText<21> _strMunpaName_3;
    WireGap<2> gap158;
};

struct SP_WORLD_TAVRIN_CASTLE_INFO : PacketRecord<PROTOCOL::SM_WORLD_TAVRIN_CASTLE_INFO> {
    int i32Result = 0;
    uint32_t ui32BattleStartTimeStmap = 0;
    uint32_t ui32ArmySettingStartTimeStmap = 0; // clients ignore this value
    uint32_t ui32ArmySettingEndTimeStmap = 0;   // until when masters can change the conditions of their armies
    uint32_t ui32ArmyListEndTimeStmap = 0;      // until when volunteers can join an army
    uint32_t ui32BattleEnterTimeStmap = 0;      // from when players can go there
    uint32_t ui32BattleEndTimeStmap = 0;
    uint32_t ui32TariffEndTimeStmap = 0; // clients ignore this value
    int i32CastleDiaTariff = 0;          // this value and those below: as in SP_TAVRIN_CASTLE_INFO
    int i32CastleYepjeonTariff = 0;
    int i32CastleBattleType = 0;
    int64_t i64CastleDiaBalance = 0;
    int64_t i64CastleYepjeonBalance = 0;
    stCastleSaveInfo stSaveData;
};

#pragma pack(pop)
