// Packet records of clans: members, buffs, missions, raids, armories, and stations, which clans win by gifts. In names,
// munpa, bangpa and guild mean a clan, and yepjeon its coins.
#pragma once

#include "protocol/Limits.h"
#include "protocol/PackedNumber.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t CM_MUNPA = 158;
constexpr uint16_t SM_MUNPA = 159;
constexpr uint16_t CM_MUNPA_MAKE = 160;
constexpr uint16_t SM_MUNPA_MAKE = 161;
constexpr uint16_t CM_MUNPA_SET_STR = 162;
constexpr uint16_t SM_MUNPA_SET_STR = 163;
constexpr uint16_t CM_MUNPA_LIST = 164;
constexpr uint16_t SM_MUNPA_LIST = 165;
constexpr uint16_t CM_MUNPA_INFO = 166;
constexpr uint16_t SM_MUNPA_INFO = 167;
constexpr uint16_t CM_MUNPA_MEMBER_LIST = 168;
constexpr uint16_t SM_MUNPA_MEMBER_LIST = 169;
constexpr uint16_t CM_MUNPA_LOG = 170;
constexpr uint16_t SM_MUNPA_LOG = 171;
constexpr uint16_t CM_MUNPA_REQUEST_LIST = 172;
constexpr uint16_t SM_MUNPA_REQUEST_LIST = 173;
constexpr uint16_t CM_MUNPA_INTRO = 174;
constexpr uint16_t SM_MUNPA_INTRO = 175;
constexpr uint16_t SM_MUNPA_APPEAR = 268;
constexpr uint16_t SM_MUNPA_BUFF_APPEAR = 269;
constexpr uint16_t CM_MUNPA_BUFF = 270;
constexpr uint16_t SM_MUNPA_BUFF = 271;
constexpr uint16_t CM_MUNPA_ALLIANCE = 272;
constexpr uint16_t SM_MUNPA_ALLIANCE = 273;
constexpr uint16_t SM_MUNPA_ALLIANCE_INFO = 274;
constexpr uint16_t SM_MUNPA_STORAGE = 560;
constexpr uint16_t CM_BANGPA_BUFF = 587;
constexpr uint16_t SM_BANGPA_BUFF = 588;
constexpr uint16_t CM_BANGPA_BUFF_INFO = 589;
constexpr uint16_t SM_BANGPA_BUFF_INFO = 590;
constexpr uint16_t CM_MUNPA_CONTRIBUTE = 611;
constexpr uint16_t SM_MUNPA_CONTRIBUTE = 612;
constexpr uint16_t CM_BANGPA_BUFF_BIDLIST = 828;
constexpr uint16_t SM_BANGPA_BUFF_BIDLIST = 829;
constexpr uint16_t CM_BANGPA_BUFF_BIDLIST_INFO = 830;
constexpr uint16_t SM_BANGPA_BUFF_BIDLIST_INFO = 831;
constexpr uint16_t CM_BANGPA_BUFF_BID = 832;
constexpr uint16_t SM_BANGPA_BUFF_BID = 833;
constexpr uint16_t CM_BANGPA_MISSION_LIST = 834;
constexpr uint16_t SM_BANGPA_MISSION_LIST = 835;
constexpr uint16_t CM_BANGPA_MISSION_REWARD = 836;
constexpr uint16_t SM_BANGPA_MISSION_REWARD = 837;
constexpr uint16_t SM_BANGPA_AUCTION_BUFF_APPEAR = 838;
constexpr uint16_t CM_MUNPA_RAID_INFO = 839;
constexpr uint16_t SM_MUNP_RAID_INFO = 840;
constexpr uint16_t CM_MUNPA_RAID_PROCESS = 841;
constexpr uint16_t SM_MUNPA_RAID_PROCESS = 842;
constexpr uint16_t SM_BANGPA_RAID_MESSAGE = 843;
constexpr uint16_t CM_MUNPA_BUFF_UPGRADE = 983;
constexpr uint16_t SM_MUNPA_BUFF_UPGRADE = 984;
constexpr uint16_t CM_MUNPA_QUEST_RESET = 985;
constexpr uint16_t SM_MUNPA_QUEST_RESET = 986;
constexpr uint16_t CM_MUNPA_QUEST_ACCEPT = 987;
constexpr uint16_t SM_MUNPA_QUEST_ACCEPT = 988;
constexpr uint16_t CM_STATION_OBLATION = 989;
constexpr uint16_t SM_STATION_OBLATION = 990;
constexpr uint16_t CM_STATION_OBLATION_RANK = 991;
constexpr uint16_t SM_STATION_OBLATION_RANK = 992;
constexpr uint16_t CM_STATION_LIST = 993;
constexpr uint16_t SM_STATION_LIST = 994;
constexpr uint16_t CM_STATION_INFO = 995;
constexpr uint16_t SM_STATION_INFO = 996;
constexpr uint16_t CM_STATION_DISTRIBUTION = 997;
constexpr uint16_t SM_STATION_DISTRIBUTION = 998;
constexpr uint16_t CM_MUNPA_SYMBOL_CHANGE = 1029;
constexpr uint16_t SM_MUNPA_SYMBOL_CHANGE = 1030;
constexpr uint16_t SM_MUNPA_SYMBOL_APPEAR = 1031;
constexpr uint16_t CM_MUNPA_CUSTUM_SYMBOL_CHECK = 1032;
constexpr uint16_t SM_MUNPA_CUSTUM_SYMBOL_CHECK = 1033;
constexpr uint16_t SM_MUNPA_RAID_TIME_INFO = 1060;
constexpr uint16_t CM_MUNPA_NAME_CHANGE = 1068;
constexpr uint16_t SM_MUNPA_NAME_CHANGE = 1069;
constexpr uint16_t CM_MUNPA_RAID_DUNGEON_START = 1070;
constexpr uint16_t SM_MUNPA_RAID_DUNGEON_START = 1071;
constexpr uint16_t CM_MUNPA_RAID_DUNGEON_ENTER = 1072;
constexpr uint16_t SM_MUNPA_RAID_DUNGEON_ENTER = 1073;
constexpr uint16_t CM_MUNPA_RAID_DUNGEON_INFO = 1074;
constexpr uint16_t SM_MUNPA_RAID_DUNGEON_INFO = 1075;
constexpr uint16_t CM_MUNPA_RAID_RANK_INFO = 1076;
constexpr uint16_t SM_MUNPA_RAID_RANK_INFO = 1077;
constexpr uint16_t SM_MUNPA_RAID_DUNGEON_TIME = 1080;
constexpr uint16_t CM_GUILD_ARMORY = 1187;
constexpr uint16_t SM_GUILD_ARMORY = 1188;
constexpr uint16_t CM_GUILD_ARMORY_REGIST = 1189;
constexpr uint16_t SM_GUILD_ARMORY_REGIST = 1190;
constexpr uint16_t CM_GUILD_ARMORY_SCORE = 1197;
constexpr uint16_t SM_GUILD_ARMORY_SCORE = 1198;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct MunpaList {
    uint32_t uMUnique = 0;
    WText<21> name;
    WText<21> masterName;
    WText<16> intro;
    stMunpaSymbolInfo markIDX;
    int exp = 0;                                                              // the clan's experience
    uint32_t iMunpaCastleExp = 0;                                             // clients ignore this value
    static constexpr PackedNumber Level{0, 8}, Members{8, 8}, Joining{16, 2}; // Joining: a ClanJoining
    uint32_t uMunpaInfo = 0;                                                  // Level, Members and Joining
    int _i32StationNumber = 0; // the station that the clan holds; 0: none
};

struct MunpaList_Simple {
    uint32_t uMUnique = 0;
    WText<21> name;
    WText<21> masterName;
    stMunpaSymbolInfo markIDX;
    int i32Type = 0; // of a proposal for an alliance: an AllianceProposal
};

struct MunpaMemberList {
    uint32_t uCUnique = 0;
    WText<21> name;
    WireGap<2> gap46;
    static constexpr PackedNumber Rank{0, 4}, Job{4, 4}, HasAttended{8, 1}, Gender{9, 1}, Body{10, 8};
    uint32_t uMemberInfo = 0;          // the numbers above
    uint32_t uLastLogOutTimeStamp = 0; // when the member has left the game; 0: he is there
    uint32_t uContribution = 0;        // what he has given to the clan; below, what he has given this week
    uint32_t uWeeklyContribution = 0;
    int RemainAwardCnt = 0;             // clients ignore this value
    WText<16> msg;                      // his words, which the whole clan can read
    uint32_t _uint32_MyeonghoIndex = 0; // his title: its row in the table
    int _int32_MapIndex = 0;            // the map on which he is
};

struct MunpaRequestList { // somebody who wants to join
    uint32_t uCUnique = 0;
    int job = 0;
    int sex = 0;
    int lv = 0;
    WText<21> name;
    WText<16> msg; // his words to the clan
    WireGap<2> gap90;
    int pcindex = 0; // the number of the character's body
};

struct MunpaLog {
    int type = 0; // a ClanEvent; its time is 0 behind the end of the list
    uint32_t time = 0;
    int var = 0; // the new level, rank, station or amount, depending on the event
    WText<21> name;
    WireGap<2> gap54;
};

struct stMunpaKillList {
    WText<21> strMemberName;
    WireGap<2> gap42;
    int i32MemberJob = 0;
    WText<21> strEnemyName;
    WText<21> strEnemyMunpaName;
    stMunpaSymbolInfo i32EnemyMunpaSYMBOL;
    int i32EnemyJob = 0;
    enum : int { HasWon = 0, HasDied = 1 };
    int i32Type = 0; // how the fight ended for the member: one of these values
    uint32_t ui32TimeStamp = 0;
};

struct MunpaBuffInfo {
    int iIndex = 0;
    int i32BuffLevel = 0;
    enum : int { Usual = 1, FromRaid = 2 };
    int i32BuffType = 0;        // one of these values
    uint32_t ui32_BuffTime = 0; // the server time at which the buff ends; 0 when it doesn't run
};

// What the clan has bid for a buff.
struct BangPaBuff_BidList {
    int64_t _ui32Buff_Bidbond = 0; // in coins
    int _i32Buff_Index = 0;        // 0 marks the end of the list
    int _i32padding = 0;
};

// The auction of a buff.
struct BangPaBuff_BidList_Info {
    int64_t _ui32Buff_Bidbond = 0; // what the player's clan has bid
    int _i32LockState = 0;         // an AuctionState
    int _i32BidUserCnt = 0;        // how many clans have bid
    int _i32BidUsable = 0;         // a BuffBuy_State
    uint32_t _ui32RemainTime = 0;  // seconds until the auction ends
};

// What has come of the auction of a buff.
struct CoinBangPaBuffI0nfo {
    WText<21> _strBangpaName; // the clan that has won it
    WireGap<2> gap42;
    int _i32BuffIndex = 0;
    int _i32Rank = 0; // the place of the player's clan in it; 0: it hasn't bid
    WireGap<4> gap52;
    int64_t _ui32BangpaBid = 0; // the coins that the clan has bid
    int _i32IsActive = 0;       // 1: the clan has bid
    WireGap<4> gap68;
};

struct MunpaMissionInfo {
    int _i32Index = 0;
    WireArray<int, 5> _i32Value; // the first value counts how much is done
    Bool32 _bClear;              // it is done
    Bool32 _bReward;             // the player has taken its reward
    Bool32 _bAccept;             // the clan does it now
};

struct stMunpaRaidRankInfo_Client {
    WText<21> _wcName; // the clan
    uint8_t _padding = 0;
    WireGap<1> gap43;
    uint32_t _i32Point = 0;
};

struct stGuildArmory {
    static constexpr int Opened = 1;
    int _i32State = 0; // Opened, or 0 before
    int _i32Level = 0;
    uint32_t _ui32Point = 0;      // all that members have given to it
    uint32_t _dwEndTimestamp = 0; // clients ignore this value
};

struct stMemeberArmoryScore {
    uint32_t _dwCharunique = 0;
    int _i32Score = 0;
};

struct stGuildArmoryScore { // what each member has given to an armory
    WireArray<stMemeberArmoryScore, 50> _memberScore;
};

struct stStationInfo_Client {
    int _i32StationIndex = 0;
    WText<21> _wMunpaName;    // the clan that holds the station
    WText<21> _wTopMunpaName; // the clan that has given most this season
    uint32_t _dwMunpaUnique = 0;
    int _i32StationGrade = 0; // the station's level
    stMunpaSymbolInfo _i32StationIcon;
    int _i32StationExp = 0;     // its experience in that level
    int _i32StationDiamond = 0; // what the station has earned this season; below, the coins
    int64_t _i64StationYepjeon = 0;
};

struct stStationDetailInfo {
    int _i32Level = 0;
    int _i32Exp = 0;     // the station's experience in that level
    int _i32Diamond = 0; // the clan's part of what the station has earned; below, the coins
    int _i32Padding = 0;
    int64_t _i64Money = 0;
};

struct stStationHistory {
    uint32_t _dwSaveTimeStamp = 0; // when the season ended
    int _i32StationIndex = 0;
    int _i32BidCost = 0; // the points with which the clan won the station
    int _i32Diamond = 0; // what it has brought; below, the coins
    int _i32Padding = 0;
    int64_t _i64Coin = 0;
};

struct stStationBidRank {
    uint32_t _dwMunpaUnique = 0;
    uint32_t _dwPoint = 0;
    WText<21> _wMunpaName;
    uint8_t _bPadding = 0;
    WireGap<1> gap51;
};

struct CP_Munpa_List : PacketRecord<PROTOCOL::CM_MUNPA_LIST, PROTOCOL::SM_MUNPA_LIST> {
    WText<21> strSearch; // for a search: a part of the name
    WireGap<2> gap54;
    int iType = 0;    // a MunpaListType
    int iSetting = 0; // 1: the player wants clans without an application; the answer may have others, too
};

struct SP_Munpa_List : PacketRecord<PROTOCOL::SM_MUNPA_LIST> {
    int iResult = 0; // result code
    int iType = 0;   // as in the request
    WireArray<::MunpaList, 30> MunpaList;
};

struct CP_Munpa_Info : PacketRecord<PROTOCOL::CM_MUNPA_INFO, PROTOCOL::SM_MUNPA_INFO> {
    enum { Anew, Again };
    int iType = Anew; // Again: the client has had an answer a moment ago; the stand-in server sends another one
};

struct SP_Munpa_Info : PacketRecord<PROTOCOL::SM_MUNPA_INFO> {
    int iResult = 0; // result code
    uint32_t uMyMunpaUnique = 0;
    WText<21> strName;
    WText<21> strMasterName;
    WText<300> strNotice; // for members only; below, what the clan tells others about itself
    WText<100> strIntro;
    int iExp = 0; // the clan's experience as a whole
    static constexpr PackedNumber Place{0, 8}, Members{8, 8}, CameYesterday{16, 8}, CameToday{24, 8};
    uint32_t uMunpaInfo1 = 0; // Place to CameToday; uMunpaInfo2 holds the numbers below
    // OwnRank and HasAttended are the player's
    static constexpr PackedNumber Level{0, 8}, OwnRank{8, 4}, HasAttended{12, 1};
    // How somebody can join; if neither is set, at once.
    static constexpr PackedNumber ByApplication{13, 1}, TakesNobody{14, 1};
    static constexpr PackedNumber GiftsLeft{16, 7}; // how many gifts the player can still make today
    uint32_t uMunpaInfo2 = 0;
    uint32_t uMunpaDia = 0; // the clan's diamonds
    int64_t uMunpaCoin = 0; // the clan's coins
    int iDisposition = 0;   // the clan's faction: a PCPartisan_2914K
    stMunpaSymbolInfo iMunpaMark;
    int _i32StationNumber = 0;        // the station that the clan holds; 0: none
    uint32_t _dwStationResetTime = 0; // the server time at which the season of stations ends
    int iPadding = 0;
};

struct CP_Munpa_Intro : PacketRecord<PROTOCOL::CM_MUNPA_INTRO, PROTOCOL::SM_MUNPA_INTRO> {
    uint32_t uUnique = 0; // the number of the clan
};

struct SP_Munpa_Intro : PacketRecord<PROTOCOL::SM_MUNPA_INTRO> {
    int iResult = 0; // result code
    WText<21> strName;
    WText<100> strIntro;
    WireGap<2> gap258;
};

struct CP_Munpa_Member_List : PacketRecord<PROTOCOL::CM_MUNPA_MEMBER_LIST, PROTOCOL::SM_MUNPA_MEMBER_LIST> {};

struct SP_Munpa_Member_List : PacketRecord<PROTOCOL::SM_MUNPA_MEMBER_LIST> {
    int iResult = 0; // result code
    WireArray<::MunpaMemberList, 50> MunpaMemberList;
};

struct CP_Munpa_Request_List : PacketRecord<PROTOCOL::CM_MUNPA_REQUEST_LIST, PROTOCOL::SM_MUNPA_REQUEST_LIST> {};

struct SP_Munpa_Request_List : PacketRecord<PROTOCOL::SM_MUNPA_REQUEST_LIST> {
    int iResult = 0; // result code
    WireArray<::MunpaRequestList, 20> MunpaRequestList;
};

struct CP_Munpa_Log : PacketRecord<PROTOCOL::CM_MUNPA_LOG, PROTOCOL::SM_MUNPA_LOG> {};

struct SP_Munpa_Log : PacketRecord<PROTOCOL::SM_MUNPA_LOG> {
    int iResult = 0; // result code
    WireArray<::MunpaLog, 100> MunpaLog;
    WireArray<stMunpaKillList, 40> killLog;
};

struct CP_Munpa : PacketRecord<PROTOCOL::CM_MUNPA, PROTOCOL::SM_MUNPA> {
    uint32_t uUnique = 0; // a clan, an applicant or a member, depending on the action
    int iType = 0;        // a ClanAction
    // ClanAction tells which of these values an action takes.
    int iVar1 = 0;
    int iVar2 = 0;
    WText<16> strMsg;
};

struct SP_Munpa : PacketRecord<PROTOCOL::SM_MUNPA> {
    int iResult = 0; // result code
    int iType = 0;   // a ClanAction: the one that is answered, or something that has happened
    Munpa_Info _Munpa_Info;

    bool IsAnswer() const;
};

struct CP_Munpa_Make : PacketRecord<PROTOCOL::CM_MUNPA_MAKE, PROTOCOL::SM_MUNPA_MAKE> {
    static constexpr int Price = 100'000;  // coins
    static constexpr int LeastLevel = 100; // the level that the founder needs at least
    static constexpr int ShortestName = 2; // letters

    uint32_t partisan = 0; // a PCPartisan_2914K
    WText<21> strName;
    WText<100> strIntro;
    WText<300> strNotice;
    WireGap<2> gap858;
    stMunpaSymbolInfo iMarkIDX;
    int iSetting = 0; // a ClanJoining
};

struct SP_Munpa_Make : PacketRecord<PROTOCOL::SM_MUNPA_MAKE> {
    int iResult = 0; // result code
    Munpa_Info _Munpa_Info;
};

struct CP_Munpa_Set_Str : PacketRecord<PROTOCOL::CM_MUNPA_SET_STR, PROTOCOL::SM_MUNPA_SET_STR> {
    enum : int { Introduction = 1, Notice = 2 };
    int iType = 0; // one of these values
    WText<300> strNotice;
};

struct SP_Munpa_Set_Str : PacketRecord<PROTOCOL::SM_MUNPA_SET_STR> {
    int iType = 0;   // as in the request
    int iResult = 0; // result code
};

struct SP_Munpa_Appear : PacketRecord<PROTOCOL::SM_MUNPA_APPEAR> {
    uint32_t uUnique = 0; // the field number of the character whose clan follows
    Munpa_Info _Munpa_Info;
};

struct SP_Munpa_Buff_Appear : PacketRecord<PROTOCOL::SM_MUNPA_BUFF_APPEAR> {
    WireArray<MunpaBuffInfo, 40> BangPaBuffInfo;
    WireArray<int, 40> iBuffActive; // 1 for each buff of the list above that works
};

// Clients never send this message.
struct CP_Munpa_Buff : PacketRecord<PROTOCOL::CM_MUNPA_BUFF> {
    int iBuffIndex = 0;
};

// Clients ignore this message.
struct SP_Munpa_Buff : PacketRecord<PROTOCOL::SM_MUNPA_BUFF> {
    int iResult = 0;
    uint32_t uMunpaDia = 0;
    int64_t uMunpaCoin = 0;
};

struct CP_Munpa_Alliance : PacketRecord<PROTOCOL::CM_MUNPA_ALLIANCE, PROTOCOL::SM_MUNPA_ALLIANCE> {
    int iType = 0;              // an AllianceRequest
    uint32_t uTargetUnique = 0; // the other clan
    WText<21> strName;          // the other clan's name, needed to propose an alliance or to declare an enemy
    WireGap<2> gap62;
};

struct SP_Munpa_Alliance : PacketRecord<PROTOCOL::SM_MUNPA_ALLIANCE> {
    int iResult = 0;
    int iType = 0; // an AllianceNews; for a refusal, the AllianceRequest that was refused
    uint32_t uTargetUnique = 0;
    WText<21> name;
    WText<21> masterName;
    stMunpaSymbolInfo IDisposition; // the other clan's mark, in spite of the field's name
    int broadcast = 0;              // 0 for members who help to lead, 1 for the others, who are only informed
};

struct SP_Munpa_AllianceInfo : PacketRecord<PROTOCOL::SM_MUNPA_ALLIANCE_INFO> {
    WireArray<MunpaList_Simple, 20> MunpaList_Alliance; // allied clans
    WireArray<MunpaList_Simple, 20> MunpaList_Enemy;    // enemy clans
    WireArray<MunpaList_Simple, 20> MunpaList_Request;  // alliance requests
    static_assert(Limits::Allies <= decltype(MunpaList_Alliance)::Count() &&
                      Limits::Enemies <= decltype(MunpaList_Enemy)::Count(),
                  "clans would be missing in these lists");
};

struct SP_Munpa_Storage : PacketRecord<PROTOCOL::SM_MUNPA_STORAGE> {
    uint32_t uMunpaDia = 0;
    int64_t uMunpaCoin = 0;
};

struct CP_BANGPA_BUFF : PacketRecord<PROTOCOL::CM_BANGPA_BUFF, PROTOCOL::SM_BANGPA_BUFF> {
    int iIndex = 0; // the buff
    int iDay = 0;   // for how many days; the client sends Limits::RentDays
};

struct SP_BANGPA_BUFF : PacketRecord<PROTOCOL::SM_BANGPA_BUFF> {
    int iResult = 0; // result code
    int iIndex = 0;
    uint32_t ui32_BuffTime = 0; // the server time at which the buff ends
};

struct CP_BANGPA_BUFF_INFO : PacketRecord<PROTOCOL::CM_BANGPA_BUFF_INFO, PROTOCOL::SM_BANGPA_BUFF_INFO> {};

struct SP_BANGPA_BUFF_INFO : PacketRecord<PROTOCOL::SM_BANGPA_BUFF_INFO> {
    int iResult = 0; // result code
    WireArray<MunpaBuffInfo, 40> bangPaBuffInfo;
};

struct CP_MUNPACONTRIBUTE : PacketRecord<PROTOCOL::CM_MUNPA_CONTRIBUTE, PROTOCOL::SM_MUNPA_CONTRIBUTE> {};

struct SP_MUNPACONTRIBUTE : PacketRecord<PROTOCOL::SM_MUNPA_CONTRIBUTE> {
    uint32_t _ui64MunpaContribute = 0; // what all members have contributed this week
    uint32_t _ui64CharUnique = 0;      // a member; below, what he has given to the clan, and what this week
    uint32_t _ui64CharContribute = 0;
    uint32_t _ui64CharWeekContribute = 0;
};

struct CP_BANGPA_BUFF_BIDLIST : PacketRecord<PROTOCOL::CM_BANGPA_BUFF_BIDLIST, PROTOCOL::SM_BANGPA_BUFF_BIDLIST> {};

struct SP_BANGPA_BUFF_BIDLIST : PacketRecord<PROTOCOL::SM_BANGPA_BUFF_BIDLIST> {
    int i32padding = 0;
    WireArray<BangPaBuff_BidList, 5> st_BidList;
    static_assert(Limits::BuffBids <= decltype(st_BidList)::Count(), "bids would be missing in this list");
};

struct CP_BANGPA_BUFF_BIDLIST_INFO
    : PacketRecord<PROTOCOL::CM_BANGPA_BUFF_BIDLIST_INFO, PROTOCOL::SM_BANGPA_BUFF_BIDLIST_INFO> {
    int _i32BuffIndex = 0;
};

struct SP_BANGPA_BUFF_BIDLIST_INFO : PacketRecord<PROTOCOL::SM_BANGPA_BUFF_BIDLIST_INFO> {
    int _i32padding = 0;
    BangPaBuff_BidList_Info st_BidListInfo;
};

struct CP_BANGPA_BUFF_BID : PacketRecord<PROTOCOL::CM_BANGPA_BUFF_BID, PROTOCOL::SM_BANGPA_BUFF_BID> {
    int _i32Type = 0; // a BuffBid
    int _i32BuffIndex = 0;
    WireGap<4> gap20;
    int64_t _ui32Bidbond = 0; // the coins that are bid
};

struct SP_BANGPA_BUFF_BID : PacketRecord<PROTOCOL::SM_BANGPA_BUFF_BID> {
    static constexpr int Accepted = 1;
    int iType = 0;   // the BuffBid that is answered
    int iResult = 0; // Accepted, or a result code
};

struct CP_BANGPA_MISSION_LIST : PacketRecord<PROTOCOL::CM_BANGPA_MISSION_LIST, PROTOCOL::SM_BANGPA_MISSION_LIST> {};

struct SP_MUNPA_MISSION_LIST : PacketRecord<PROTOCOL::SM_BANGPA_MISSION_LIST> {
    int _i32ResetCount = 0; // how often the clan may still ask for other missions today
    int _i32ClearCount = 0; // how many missions the clan can still complete today
    WireArray<MunpaMissionInfo, 5> _MunpaMissionList;
    static_assert(Limits::ClanMissions <= decltype(_MunpaMissionList)::Count(),
                  "missions would be missing in this list");
};

struct CP_BANGPA_MISSION_REWARD : PacketRecord<PROTOCOL::CM_BANGPA_MISSION_REWARD, PROTOCOL::SM_BANGPA_MISSION_REWARD> {
    int _i32RewardIndex = 0; // the mission
};

struct SP_BANGPA_MISSION_REWARD : PacketRecord<PROTOCOL::SM_BANGPA_MISSION_REWARD> {
    int _i32Result = 0;
    int _i32RewardIndex = 0;
};

struct SP_BANGPA_AUCTION_BUFF_APPEAR : PacketRecord<PROTOCOL::SM_BANGPA_AUCTION_BUFF_APPEAR> {
    int i32padding = 0;
    WireArray<CoinBangPaBuffI0nfo, 5> _stWeekCoinBuffList;
    WireArray<CoinBangPaBuffI0nfo, 5> _stLastWeekCoinBangpaList;
};

struct CP_MUNPA_RAID_INFO : PacketRecord<PROTOCOL::CM_MUNPA_RAID_INFO, PROTOCOL::SM_MUNP_RAID_INFO> {
    int _i32RaidIndex = 0;
    int _i32Raiddiff = 0; // the raid's difficulty, here and below
};

struct SP_MUNPA_RAID_INFO : PacketRecord<PROTOCOL::SM_MUNP_RAID_INFO> {
    int _i32BossIndex = 0;
    int _i32Raiddiff = 0;
    int _i32SummonCnt = 0;    // how often the raid's boss can still be called
    int _i32State = 0;        // a ClanRaidState
    int _i32CurrentPoint = 0; // what the player has given to the clan so far; the reward needs a certain sum
};

struct CP_MUNPA_RAID_PROCESS : PacketRecord<PROTOCOL::CM_MUNPA_RAID_PROCESS, PROTOCOL::SM_MUNPA_RAID_PROCESS> {
    int _i32BossIndex = 0;
    int _i32Raiddiff = 0; // 0: the raid that the clan has called
    int _i32Type = 0;     // a RaidProcess_Type
};

struct SP_BANGPA_RAID_PROCESS : PacketRecord<PROTOCOL::SM_MUNPA_RAID_PROCESS> {
    int _i32BossIndex = 0;
    int _i32Raiddiff = 0;
    int _i32Type = 0;                          // as in the request
    enum : int { HasLeft = 1, IsRunning = 1 }; // success for RaidProcess_Type::Exit, and for Summon_Check
    int _i32Result = 0;                        // one of these values, or a result code
    uint32_t _ui32RemainTime = 0;              // seconds until the raid ends
};

struct SP_BANGPA_RAID_MESSAGE : PacketRecord<PROTOCOL::SM_BANGPA_RAID_MESSAGE> {
    enum : int { BossIsDown = 1, BossIsThere, IsWon, IsLost };
    int _i32Type = 0; // one of these values; BossIsDown is sent only to players who have fought the boss
};

struct CP_MUNPA_BUFF_UPGRADE : PacketRecord<PROTOCOL::CM_MUNPA_BUFF_UPGRADE, PROTOCOL::SM_MUNPA_BUFF_UPGRADE> {
    int _i32BuffIndex = 0;
};

struct SP_MUNPA_BUFF_UPGRADE : PacketRecord<PROTOCOL::SM_MUNPA_BUFF_UPGRADE> {
    int _i32Result = 0;
    int _i32BuffIndex = 0;
    int _i32BuffLevel = 0;
};

struct CP_MUNPA_QUEST_RESET : PacketRecord<PROTOCOL::CM_MUNPA_QUEST_RESET, PROTOCOL::SM_MUNPA_QUEST_RESET> {};

struct SP_MUNPA_QUEST_RESET : PacketRecord<PROTOCOL::SM_MUNPA_QUEST_RESET> {
    int _i32Result = 0;
};

struct CP_MUNPA_QUEST_ACCEPT : PacketRecord<PROTOCOL::CM_MUNPA_QUEST_ACCEPT, PROTOCOL::SM_MUNPA_QUEST_ACCEPT> {
    int _i32Index = 0; // the mission
    int _i32Type = 0;  // a ClanMission
};

struct SP_MUNPA_QUEST_ACCEPT : PacketRecord<PROTOCOL::SM_MUNPA_QUEST_ACCEPT> {
    int _i32Result = 0;
};

struct CP_STATION_OBLATION : PacketRecord<PROTOCOL::CM_STATION_OBLATION, PROTOCOL::SM_STATION_OBLATION> {
    // A gift brings points for each whole step of this much money.
    static constexpr int CoinsAStep = 100'000, DiamondsAStep = 100;
    static constexpr int PointsFor(int64_t amount, bool isCoins) {
        constexpr int OfCoins = 10, OfDiamonds = 150;
        return static_cast<int>(isCoins ? amount / CoinsAStep * OfCoins : amount / DiamondsAStep * OfDiamonds);
    }
    // No gifts are taken in the last hours of a season, so that nobody is outdone at the last moment.
    static constexpr int HoursWithoutGifts = 10;

    int _i32StationIndex = 0;
    int _i32CostType = 0; // a PayType
    int _i32Padding = 0;
    int64_t _i64Cost = 0; // how many coins or diamonds
};

struct SP_STATION_OBLATION : PacketRecord<PROTOCOL::SM_STATION_OBLATION> {
    int _i32Result = 0;
    int _i32AddPoint = 0; // how many points the gift has brought
};

struct CP_STATION_OBLATION_RANK : PacketRecord<PROTOCOL::CM_STATION_OBLATION_RANK, PROTOCOL::SM_STATION_OBLATION_RANK> {
    int _i32StationIndex = 0;
};

struct SP_STATION_OBLATION_RANK : PacketRecord<PROTOCOL::SM_STATION_OBLATION_RANK> {
    int _i32Result = 0;
    WireArray<stStationBidRank, 10> _stStationBidRank;
};

struct CP_STATION_LIST : PacketRecord<PROTOCOL::CM_STATION_LIST, PROTOCOL::SM_STATION_LIST> {};

struct SP_STATION_LIST : PacketRecord<PROTOCOL::SM_STATION_LIST> {
    int _i32Padding = 0;
    WireArray<stStationInfo_Client, 8> _stStationInfoList;
};

struct CP_STATION_INFO : PacketRecord<PROTOCOL::CM_STATION_INFO, PROTOCOL::SM_STATION_INFO> {};

struct SP_STATION_INFO : PacketRecord<PROTOCOL::SM_STATION_INFO> {
    uint32_t dwEndDate = 0; // when the season ends
    stStationDetailInfo _stStationDetailInfo;
    WireArray<stStationHistory, 20> _stStationHistory;
};

struct CP_STATION_DISTRIBUTION : PacketRecord<PROTOCOL::CM_STATION_DISTRIBUTION, PROTOCOL::SM_STATION_DISTRIBUTION> {
    int _i32DistributionType = 0; // a PrepareSet
    int _i32Diamond = 0;
    int _i32Padding = 0;
    int64_t _i64Yepjeon = 0; // coins
};

struct SP_STATION_DISTRIBUTION : PacketRecord<PROTOCOL::SM_STATION_DISTRIBUTION> {
    int _i32Result = 0;
    int _i32Type = 0; // a PrepareSet
    int _i32Diamond = 0;
    int64_t _i64Yepjeon = 0;
};

// The parts of a mark are those of stMunpaSymbolInfo.
struct CP_MUNPA_SYMBOL_CHANGE : PacketRecord<PROTOCOL::CM_MUNPA_SYMBOL_CHANGE, PROTOCOL::SM_MUNPA_SYMBOL_CHANGE> {
    int _i32SymbolIndex = 0;
    int _i32borderIndex = 0;
    int _i32Color = 0;
    int _i32borderColor = 0;
};

struct SP_MUNPA_SYMBOL_CHANGE : PacketRecord<PROTOCOL::SM_MUNPA_SYMBOL_CHANGE> {
    int _i32Result = 0;
    int _i32SymbolIndex = 0;
    int _i32borderIndex = 0;
    int _i32Color = 0;
    int _i32borderColor = 0;
};

struct SP_MUNPA_SYMBOL_APPEAR : PacketRecord<PROTOCOL::SM_MUNPA_SYMBOL_APPEAR> {
    uint32_t _dwFieldUnique = 0; // field id of the character
    stMunpaSymbolInfo _stSymbolInfo;
};

// Asks whether the clan may have a picture of its own as its mark.
struct CP_MUNPA_CUSTUM_SYMBOL_CHECK
    : PacketRecord<PROTOCOL::CM_MUNPA_CUSTUM_SYMBOL_CHECK, PROTOCOL::SM_MUNPA_CUSTUM_SYMBOL_CHECK> {};

struct SP_MUNPA_CUSTUM_SYMBOL_CHECK : PacketRecord<PROTOCOL::SM_MUNPA_CUSTUM_SYMBOL_CHECK> {
    int _i32Result = 0;
    WText<50> _wUrl; // clients ignore this value
};

struct CP_MUNPA_NAME_CHANGE : PacketRecord<PROTOCOL::CM_MUNPA_NAME_CHANGE, PROTOCOL::SM_MUNPA_NAME_CHANGE> {
    static constexpr int Price = 5'000'000; // paid from the clan's coins

    int _i32Type = 0; // a ClanRenaming
    WText<21> _wcChangeName;
    WireGap<2> gap58;
};

struct SP_MUNPA_NAME_CHANGE : PacketRecord<PROTOCOL::SM_MUNPA_NAME_CHANGE> {
    int _i32Type = 0; // the ClanRenaming that is answered
    int _i32Result = 0;
    WText<21> _wcChangeName;
    WireGap<2> gap62;
};

struct SP_MUNPA_RAID_TIME_INFO : PacketRecord<PROTOCOL::SM_MUNPA_RAID_TIME_INFO> {
    enum : int { BossComes = 1, BossIsThere = 2 };
    int _i32Type = 0;         // one of these values
    uint32_t _dwRaidTime = 0; // seconds left
};

struct CP_MUNPA_RAID_DUNGEON_START
    : PacketRecord<PROTOCOL::CM_MUNPA_RAID_DUNGEON_START, PROTOCOL::SM_MUNPA_RAID_DUNGEON_START> {
    int _i3RaidIndex = 0; // the number of the clan's dungeon
};

struct SP_MUNPA_RAID_DUNGEON_START : PacketRecord<PROTOCOL::SM_MUNPA_RAID_DUNGEON_START> {
    int _i32Result = 0;
    int _i3RaidIndex = 0;
};

struct CP_MUNPA_RAID_DUNGEON_ENTER
    : PacketRecord<PROTOCOL::CM_MUNPA_RAID_DUNGEON_ENTER, PROTOCOL::SM_MUNPA_RAID_DUNGEON_ENTER> {
    int _i3RaidIndex = 0; // the number of the clan's dungeon
};

struct SP_MUNPA_RAID_DUNGEON_ENTER : PacketRecord<PROTOCOL::SM_MUNPA_RAID_DUNGEON_ENTER> {
    int _i32Result = 0;
    int _i3RaidIndex = 0;
};

struct CP_MUNPA_RAID_DUNGEON_INFO
    : PacketRecord<PROTOCOL::CM_MUNPA_RAID_DUNGEON_INFO, PROTOCOL::SM_MUNPA_RAID_DUNGEON_INFO> {
    int _i3RaidIndex = 0; // the raid whose dungeon is meant
};

struct SP_MUNPA_RAID_DUNGEON_INFO : PacketRecord<PROTOCOL::SM_MUNPA_RAID_DUNGEON_INFO> {
    int _i32Result = 0;
    int _i3RaidIndex = 0;             // the number of that dungeon, by which it is opened and entered
    int _i32OpenCount = 0;            // how often the dungeon can still be opened
    int _i32ButtonType = 0;           // a ClanRaidState
    uint32_t _ui32DungeonTimeSec = 0; // how many seconds the dungeon lasts
};

struct CP_MUNPA_RAID_RANK_INFO : PacketRecord<PROTOCOL::CM_MUNPA_RAID_RANK_INFO, PROTOCOL::SM_MUNPA_RAID_RANK_INFO> {
    int _i32RaidIndex = 0;
};

struct SP_MUNPA_RAID_RANK_INFO : PacketRecord<PROTOCOL::SM_MUNPA_RAID_RANK_INFO> {
    int _i32Result = 0;
    int _i3RaidIndex = 0;
    int _i32MyRank = 0;
    stMunpaRaidRankInfo_Client _i32MyRankInfo;
    WireArray<stMunpaRaidRankInfo_Client, 5> _i32RankInfo; // the best clans of this week; below, those of the last one
    WireArray<stMunpaRaidRankInfo_Client, 5> _i32BeforeRankInfo;
};

// Despite its name, it's also for the wave dungeon.
struct SP_MUNPA_RAID_DUNGEON_TIME : PacketRecord<PROTOCOL::SM_MUNPA_RAID_DUNGEON_TIME> {
    uint32_t _ui32DungeonTime = 0; // seconds left
};

struct CP_GUILD_ARMORY : PacketRecord<PROTOCOL::CM_GUILD_ARMORY> {
    enum : uint32_t { Tell = 0, Open = 1 }; // asks for the state of all armories, or opens another one
    uint32_t _ui32Type = 0;                 // one of these values; the answer repeats it
    uint32_t _ui32ArmoryIndex = 0;          // counted from 0
};

struct SP_GUILD_ARMORY : PacketRecord<PROTOCOL::SM_GUILD_ARMORY> {
    uint32_t _ui32Result = 0;
    uint32_t _ui32Type = 0; // as in the request
    uint32_t _ui32ArmoryIndex = 0;
    WireArray<stGuildArmory, 5> _stAmoryList;
};

struct CP_GUILD_ARMORY_REGIST : PacketRecord<PROTOCOL::CM_GUILD_ARMORY_REGIST> {
    uint32_t _ui32ArmoryIndex = 0;
    WireArray<uint64_t, 200> _ui64RegistList; // the unique numbers of the items to give; unused entries are 0
};

struct SP_GUILD_ARMORY_REGIST : PacketRecord<PROTOCOL::SM_GUILD_ARMORY_REGIST> {
    uint32_t _ui32Result = 0;
    uint32_t _ui32ArmoryIndex = 0;
    uint32_t _ui32AddPoint = 0; // how many points the items have brought; clients ignore this value
};

struct CP_GUILD_ARMORY_SCORE : PacketRecord<PROTOCOL::CM_GUILD_ARMORY_SCORE> {};

struct SP_GUILD_ARMORY_SCORE : PacketRecord<PROTOCOL::SM_GUILD_ARMORY_SCORE> {
    int _ui32Result = 0;
    WireArray<stGuildArmoryScore, 5> _ScoreList;
};

#pragma pack(pop)
