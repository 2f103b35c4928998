// Packet records of signing in, servers, characters and loading a map, and also the connection's clocks and notices.
#pragma once

#include "protocol/Limits.h"
#include "protocol/PackedNumber.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"
#include "protocol/enums/Items.h"

namespace PROTOCOL {
constexpr uint16_t CM_CONNECTED = 1;
constexpr uint16_t SM_CONNECTED = 1;
constexpr uint16_t CM_PING = 17;
constexpr uint16_t SM_PING = 19;
constexpr uint16_t CM_LOGIN = 23;
constexpr uint16_t SM_LOGIN = 24;
constexpr uint16_t SM_MYCHARACTERINFO = 35;
constexpr uint16_t SM_LOADCHARACTER = 39;
constexpr uint16_t SM_CHARINFO = 40;
constexpr uint16_t SM_CHARMADEINFO = 41;
constexpr uint16_t CM_CHARSELECT = 42;
constexpr uint16_t SM_JWT = 43;
constexpr uint16_t SM_ZONE = 44;
constexpr uint16_t CM_MAPLOAD_END = 45;
constexpr uint16_t SM_CHANNELINFO = 46;
constexpr uint16_t CM_CHANNELSELECT = 47;
constexpr uint16_t CM_DUPLICATE_KILL = 48;
constexpr uint16_t CM_CHARTOKEN = 49;
constexpr uint16_t SM_CHARTOKEN = 50;
constexpr uint16_t SM_MAPLOAD = 51;
constexpr uint16_t CM_DEBUGING = 52;
constexpr uint16_t SM_DEBUGING = 53;
constexpr uint16_t CM_CHARCREATE = 58;
constexpr uint16_t SM_CHARCREATE = 59;
constexpr uint16_t CM_ADMIN = 64;
constexpr uint16_t SM_ADMIN = 65;
constexpr uint16_t CM_GM_MSG = 108;
constexpr uint16_t SM_GM_MSG = 109;
constexpr uint16_t SM_DUPLICATE_KILL = 119;
constexpr uint16_t SM_CLOSE = 120;
constexpr uint16_t CM_SETTING = 138;
constexpr uint16_t SM_SETTING = 139;
constexpr uint16_t CM_NEW_SYNC = 176;
constexpr uint16_t SM_NEW_SYNC = 177;
constexpr uint16_t SM_CHANNELSELECT = 246;
constexpr uint16_t CM_ERRORLOG = 294;
constexpr uint16_t CM_GET_SERVERLIST = 300;
constexpr uint16_t SM_SERVER_ERRORNOTICE = 302;
constexpr uint16_t SM_TIMESTAMP = 308;
constexpr uint16_t CM_TIMESTAMP_REQUEST = 457;
constexpr uint16_t SM_TIMESTAMP_REQUEST = 458;
constexpr uint16_t CM_SERVER_MOVE_INFO = 477;
constexpr uint16_t SM_SERVER_MOVE_INFO = 478;
constexpr uint16_t CM_REQUEST_STORE_INFO = 479;
constexpr uint16_t SM_REPLY_STORE_INFO = 480;
constexpr uint16_t CM_TEST = 483;
constexpr uint16_t SM_TEST = 484;
constexpr uint16_t SM_LATENCY_STAT = 485;
constexpr uint16_t SM_HIDDENSETTING = 536;
constexpr uint16_t CM_RETURN_CHARSELECT = 561;
constexpr uint16_t SM_RETURN_CHARSELECT = 562;
constexpr uint16_t SM_UI_HIDE_FLAG = 586;
constexpr uint16_t SM_ERROR_MSG = 654;
constexpr uint16_t SM_STIFFNESS = 912;
constexpr uint16_t CM_LOGIN_READY_QUEUE = 941;
constexpr uint16_t SM_LOGIN_READY_QUEUE = 942;
constexpr uint16_t SM_USER_CHARSELECT_OUT = 943;
constexpr uint16_t CM_UI_OPEN = 1008;
constexpr uint16_t SM_UI_OPEN = 1009;
constexpr uint16_t SM_UI_LOCK = 1010;
constexpr uint16_t SM_LOGIN_UI_LOCK = 1011;
constexpr uint16_t SM_UI_TIME_SETTING = 1025;
constexpr uint16_t CM_REQUEST_ACCOUNT_SMS = 1036;
constexpr uint16_t SM_REQUEST_ACCOUNT_SMS = 1037;
constexpr uint16_t SM_REGIST_UI = 1045;
constexpr uint16_t CM_CHARACTER_MAKEABLE = 1056;
constexpr uint16_t SM_CHARACTER_MAKEABLE = 1057;
constexpr uint16_t SM_MYCHARACTERINFO_SUB = 1136;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct SkillServerInfo_New {
    uint32_t iSkillDetail = 0; // the skill and its level, packed as OwnDetail says
    int i32Proficiency = 0;    // the stage of its training; below, the experience in that stage
    uint32_t iSkillExp = 0;
};

struct ZodiacStone_Info {
    int iZodiacIndex = 0;
    int iZodiacCount = 0;
};

struct CharSelect {
    uint32_t charunique = 0;
    int charJob = 0;
    int charLv = 0;
    int charGender = 0;
    WText<21> name;
    WireGap<2> gap58;
    uint32_t uDeleteTime = 0; // when the character goes for good; 0: the player hasn't deleted it
    WText<21> gName;          // the name of the character's clan
    WireGap<2> gap106;
    int pcIndex = 0;        // the number of the character's body
    uint32_t uMakeTime = 0; // when the character was made
    uint32_t uSaveTime = 0; // when it was last in the game
    int uMapID = 0;         // where it is; below, its tile (packed)
    uint32_t uPos = 0;
    int iMainQuestIndex = 0; // the quest of the story that it has reached
};

struct CharMadeInfo {
    Bool32 bCreate;
};

struct ChannelInfo {
    int Index = 0;
    WText<21> WorldName;
    WText<21> ServerName;
    uint32_t uState = 0; // packed as ServerDetail says
};

struct CP_Ping : PacketRecord<PROTOCOL::CM_PING> {
    uint32_t _Tick = 0; // the client's clock in milliseconds when it sends the ping
};

struct SP_Ping : PacketRecord<PROTOCOL::SM_PING> {
    // The _Tick of the ping that this answers, from which the client knows how long the way took.
    uint32_t _Tick = 0;
};

struct SP_Connected : PacketRecord<PROTOCOL::SM_CONNECTED> {};

struct CP_Login : PacketRecord<PROTOCOL::CM_LOGIN> {
    int _os = 0;                               // always 1
    AText<400> token;                          // the token of the sign-in, which the client keeps as "Token_JWT"
    WireArray<uint8_t, 480> m_byIntegrityData; // a checksum of the client's tables
};

struct SP_Login : PacketRecord<PROTOCOL::SM_LOGIN> {
    static constexpr bool IsForSigningIn = true;
    int byResult = 0;                  // a LoginAnswer
    uint32_t dwAccountUID = 0;         // the number of the account
    uint32_t _ui32AccType = 0;         // 1 for an operator account; clients ignore this value
    uint32_t _ui32AccountLockTime = 0; // until when the account is suspended
    enum : int { ForGood = 3 };        // any other kind of suspension ends
    int i32AccLockType = 0;            // how the account is suspended
    WText<21> wcLockComment;           // why it is suspended
    int16_t i16AccCharCount = 0;       // the number of characters of the account
    int _i32AccSumPurchase = 0;        // what the account has ever paid
    int _i32FirstLogin = 0;            // clients ignore this value
};

struct CP_DuplicateKill : PacketRecord<PROTOCOL::CM_DUPLICATE_KILL> {
    AText<400> token; // the token of the sign-in, which the client keeps as "Token_JWT"
};

struct SP_DuplicateKill : PacketRecord<PROTOCOL::SM_DUPLICATE_KILL> {
    int iResult = 0; // result code
};

struct SP_JWT : PacketRecord<PROTOCOL::SM_JWT> {
    int notdata = 0;
    AText<400> szJWT; // the token of the character, which the client sends back in CP_CharToken
};

struct CP_CharToken : PacketRecord<PROTOCOL::CM_CHARTOKEN> {
    // SP_JWT has just brought the token, or the client has had it since before the connection was lost
    enum : int { IsNew = 0, WasHeld = 1 };
    int iType = 0;                             // one of these values
    int _os = 0;                               // always 1
    AText<400> token;                          // the token from SP_JWT
    WireArray<uint8_t, 480> m_byIntegrityData; // a checksum of the client's tables
    AText<100> _OsVersion;                     // the name of the device's operating system
};

struct SP_CharToken : PacketRecord<PROTOCOL::SM_CHARTOKEN> {
    int iResult = 0; // a TokenAnswer
};

struct SP_ChannelInfo : PacketRecord<PROTOCOL::SM_CHANNELINFO> {
    int SelectedServer = 0; // the server that the account has chosen last
    int totalCnt = 0;
    int curChannel = 0; // which of totalCnt servers this message describes, counted from 1
    ::ChannelInfo ChannelInfo;
};

struct CP_ChannelSelect : PacketRecord<PROTOCOL::CM_CHANNELSELECT> {
    int channelSelect = 0; // the server chosen in the server list
};

struct SP_CharINFO : PacketRecord<PROTOCOL::SM_CHARINFO> {
    static constexpr bool IsForSigningIn = true;
    int CharCnt = 0;     // how many characters the account has
    int CharSlotCnt = 0; // for how many it has room
    int CurCharNum = 0;  // which of CharCnt characters this message describes, counted from 1
    CharSelect charInfo;
};

// Clients ignore this message.
struct SP_CharMadeInfo : PacketRecord<PROTOCOL::SM_CHARMADEINFO> {
    CharMadeInfo madeInfo;
};

struct CP_CharCreate : PacketRecord<PROTOCOL::CM_CHARCREATE, PROTOCOL::SM_CHARCREATE> {
    int iType = 0;           // a CharacterAction
    uint32_t iDelUnique = 0; // the character; 0 to make a new one
    int Job = 0;
    int Gender = 0;
    int Partisan = 0; // a PCPartisan_2914K
    WText<21> Name;   // the name of the new character
    WireGap<2> gap74;
};

struct SP_CharCreate : PacketRecord<PROTOCOL::SM_CHARCREATE> {
    static constexpr bool IsForSigningIn = true;
    int iType = 0;   // as in the request
    int iResult = 0; // a CreationAnswer, a DeletionAnswer or a RestoreAnswer
    uint32_t iCharUnique = 0;
};

struct CP_CharSelect : PacketRecord<PROTOCOL::CM_CHARSELECT, PROTOCOL::SM_MAPLOAD, PROTOCOL::SM_USER_CHARSELECT_OUT> {
    uint32_t dwSelectUnique = 0; // the chosen character
    int ClientVer = 0;           // the version of the client
    int BundleVer = 0;           // the version of its content
};

// Clients ignore this message.
struct SP_LoadCharacter : PacketRecord<PROTOCOL::SM_LOADCHARACTER> {};

// Clients ignore this message.
struct SP_ZONE : PacketRecord<PROTOCOL::SM_ZONE> {
    int mapIndex = 0;
};

struct SP_MapLoad : PacketRecord<PROTOCOL::SM_MAPLOAD> {
    int mapIndex = 0;
    uint32_t position = 0; // the player's tile (packed)
};

struct CP_MapLoad_End : PacketRecord<PROTOCOL::CM_MAPLOAD_END> {};

struct SP_MyCharacterInfo_New : PacketRecord<PROTOCOL::SM_MYCHARACTERINFO> {
    uint32_t dwFieldUnique = 0;
    uint32_t dwCharacterUnique = 0;
    WireGap<4> gap20;
    int64_t expPoint = 0; // the experience gained in the present level
    WireArray<ItemInfo_New, 400> ItemLiveData;
    int InvenCnt = 0; // how many places the bag has
    WireGap<4> gap16036;
    // The unique numbers of the equipped items. Each equipment set has an entry for each ItemEquipPos_New; 0 for an
    // empty place.
    WireArray<uint64_t, Limits::Presets * EquipPlaces> u64ItemUnique;
    BalanceInfo balanceInfo;
    int64_t money = 0;       // coins
    int mileage = 0;         // points that buying with diamonds has brought, for the cash shop
    int applyingItemSet = 0; // the equipment set that the character wears, counted from 0
    int level = 0;
    PC_Info_New _PC_Info;
    WireArray<QuickSlotServerInfo, 50> myQuickSlot;
    WireArray<SkillServerInfo_New, 100> Skills;
    WireArray<ItemInfo_New, 150> ItemWarehouseData; // as SP_Storage_Sort has room for
    int WherehoureCnt = 0;                          // how many places the storage has
    int dangun = 0;                                 // the player's points of blessing
    WireArray<ZodiacStone_Info, 100> ZodiacStone;
    WireArray<int, Limits::ZodiacSlots> EquipZodiacStone;
    int BonusZodiacStone = 0;          // one of the equipped stones, which counts twice
    int killCnt = 0;                   // how many players the character has killed
    int tendency = 0;                  // the player's points from fights with other players
    int exConvictCnt = 0;              // how often the character was exiled
    uint32_t dwBadgeInfo = 0;          // bits of MissedNews
    uint32_t dwEventAccessSumTime = 0; // for how many seconds the player has played today
    // Goods of which a player can only buy so many: how many this one has bought.
    WireArray<NpcShopInfo_Limit, 100> NpcShopInfo_LimitData;
    uint32_t dwBitOnOff = 0;              // packed as OwnDetail says
    WireArray<int, 2> iPosionQuick;       // the main potions for life and for energy
    uint32_t dwServerTimeStamp = 0;       // the server's time now
    int iGroupServerID = 0;               // two digits: the group of servers, and the number of this server in it
    int iWorldCastleBuff = 0;             // the level of the buff for holding the castle of servers; 0: none
    WireArray<int, 20> _i32TradeFavorite; // clients ignore this value: SP_SET_TRADE_FAVORITE has the marked items
    WireArray<uint32_t, 300> _ui32MonsterCollection;     // packed as OwnDetail says
    WireArray<int, 30> _i32MonsterCollectionGroupReward; // packed as OwnDetail says
    int iConnectTime = 0;                                // clients ignore this value
    int i32PresetCount = 0;                              // how many equipment sets the player can use
    Bool32 _bHorseFlag;                                  // the mount carries the clan's flag
    int iWorldHuntCost = 0;                              // tokens of the hunting grounds for all players
    int _i32UnionCost = 0;                               // tokens of the hunting grounds that several servers share
    int _i32Pading = 0;                                  // the tokens for zodiac stones, in spite of the name
    WireArray<int, 12> _i32ZodiacStoneSlotInfo;          // the level of each slot for zodiac stones
    int iBoostingServer = 0;                             // 1: a server for new players, with other goods and rewards
    int iPadding = 0;
    int _i32AwakeningPoint = 0; // points for awakenings; below, for meditation
    int _i32MeditationPoint = 0;
};

struct SP_Close : PacketRecord<PROTOCOL::SM_CLOSE> {
    int iType = 0; // a CloseReason
};

struct CP_Setting : PacketRecord<PROTOCOL::CM_SETTING, PROTOCOL::SM_SETTING> {
    WireArray<uint32_t, 8> dwSettings; // game/Settings.h names the bits
};

struct SP_Setting : PacketRecord<PROTOCOL::SM_SETTING> {
    WireArray<uint32_t, 8> dwSettings; // as in the request
};

// Clients never send this message.
struct CP_New_Sync : PacketRecord<PROTOCOL::CM_NEW_SYNC> {
    int iType = 0;
};

struct SP_New_Sync : PacketRecord<PROTOCOL::SM_NEW_SYNC> {
    int iType = 0; // a BadgeNews
};

struct CP_GM_Msg : PacketRecord<PROTOCOL::CM_GM_MSG> {
    int iType = 0; // the order; what the other values mean depends on it
    int iIndex = 0;
    int iCnt = 0;
    int iCnt2 = 0;
    WText<21> name;
    uint16_t uList = 0; // an OrderList, for iType. Servers that don't know it take these two bytes for a gap
};

struct SP_GM_Msg : PacketRecord<PROTOCOL::SM_GM_MSG> {
    int iType = 0; // an OperatorOrder or a TesterOrder
    int iData = 0; // the number that has come of it, such as a level
    enum : int { Done = 0, Refused = 1, TooMany = 2, TooHeavy = 3 };
    int iFailType = 0; // one of these, or another number: why the order wasn't carried out
};

// Clients never send this message.
struct CP_Admin : PacketRecord<PROTOCOL::CM_ADMIN> {
    int type = 0;
    int param1 = 0;
    WireGap<4> gap20;
    uint64_t u64ItemUnique = 0;
};

// Clients ignore this message.
struct SP_Admin : PacketRecord<PROTOCOL::SM_ADMIN> {
    int result = 0;
    int type = 0;
    WireGap<4> gap20;
    ItemInfo_New item;
};

// Clients ignore this message.
struct SP_Debuging : PacketRecord<PROTOCOL::SM_DEBUGING> {
    int iType = 0;
    uint32_t RUnique = 0;
    int iMsgLength = 0;
    AText<4096> strMsg;
};

struct SP_ChannelSelect : PacketRecord<PROTOCOL::SM_CHANNELSELECT> {
    static constexpr bool IsForSigningIn = true;
    int iResult = 0; // a ServerAnswer
};

struct CP_Get_ServerList : PacketRecord<PROTOCOL::CM_GET_SERVERLIST, PROTOCOL::SM_CHANNELINFO> {
    uint32_t Server = 0; // always 0
};

struct SP_Server_ErrorNotice : PacketRecord<PROTOCOL::SM_SERVER_ERRORNOTICE> {
    enum : uint32_t { // bits of dwBitMsgType
        IsBad = 1,
        EndsRequests = 2, // all open requests end
        ClosesMarket = 4,
        AsBanner = 8,
        Celebrates = 16 // the banner tells something good
    };
    uint32_t dwBitMsgType = 0; // the bits above
    WText<51> ServerMsg;       // the text of the notice; when it is empty, nothing is shown
    WireGap<2> gap118;
};

struct SP_Timestamp : PacketRecord<PROTOCOL::SM_TIMESTAMP> {
    // The server's time. The client remembers how far its own clock differs.
    uint32_t uVarTime = 0;
};

struct CP_TIMESTAMP_REQUEST : PacketRecord<PROTOCOL::CM_TIMESTAMP_REQUEST, PROTOCOL::SM_TIMESTAMP_REQUEST> {
    uint32_t dwTimestamp_client = 0; // the client's idea of the server's time
};

struct SP_TIMESTAMP_REQUEST : PacketRecord<PROTOCOL::SM_TIMESTAMP_REQUEST> {
    uint32_t dwTimestamp_client = 0; // as in the request
    uint32_t dwTimestamp_server = 0;
};

struct CP_ErrorLog : PacketRecord<PROTOCOL::CM_ERRORLOG> {
    int osType = 0;           // always 1
    WText<100> strCondition;  // the log message
    WText<500> strStackTrace; // the stack trace
    // The kind of log message: its name, or its number as text.
    WText<50> strType;
};

struct CP_ServerMoveInfo : PacketRecord<PROTOCOL::CM_SERVER_MOVE_INFO, PROTOCOL::SM_SERVER_MOVE_INFO> {
    int iRequestType = 0; // always 0
};

struct SP_ServerMoveInfo : PacketRecord<PROTOCOL::SM_SERVER_MOVE_INFO> {
    static constexpr PackedNumber FreePlaces{0, 4}, Server{4, 8};
    // Why the character can't move, in the order of the client's texts UI.SERVER_CHANGE.CONDITION_1, 2 and 3.
    enum Reason : uint32_t { IsInClan = 1, Sells = 2, HasMail = 4 };

    WireArray<uint32_t, 40> dwServerInfo; // FreePlaces and Server for each server
    uint32_t dwServerMoveFlag = 0;        // a bit for each place there: the character's money keeps him from moving
    uint32_t dwMoveFlag = 0;              // a bit for each Reason
};

struct CP_Request_StoreInfo : PacketRecord<PROTOCOL::CM_REQUEST_STORE_INFO, PROTOCOL::SM_REPLY_STORE_INFO> {
    int iRequestType = 0; // always 0
};

struct SP_Reply_StoreInfo : PacketRecord<PROTOCOL::SM_REPLY_STORE_INFO> {
    int iRequestType = 0;
    int iReplyStoreInfo = 0; // 1 if characters can move to another server
};

// Developers use this to see how their character would look as another class.
struct CP_TEST : PacketRecord<PROTOCOL::CM_TEST, PROTOCOL::SM_TEST> {
    int iGrade = 0;
    int iJob = 0;
    int iGender = 0;
    int iGroupJob = 0;
};

struct SP_TEST : PacketRecord<PROTOCOL::SM_TEST> {
    uint32_t dwFieldunique = 0;
    int iGrade = 0;
    int iJob = 0;
    int iGender = 0;
    int iGroupJob = 0;
    int iPCIndex = 0;
};

// Clients ignore this message.
struct SP_LATENCY_STAT : PacketRecord<PROTOCOL::SM_LATENCY_STAT> {};

// Clients ignore this message.
struct SP_HiddenSetting : PacketRecord<PROTOCOL::SM_HIDDENSETTING> {
    uint32_t _ui32Settings = 0;
};

struct CP_RETURN_CHARSELECT : PacketRecord<PROTOCOL::CM_RETURN_CHARSELECT, PROTOCOL::SM_RETURN_CHARSELECT> {
    int _i32Type = 0; // a ReturnTo
};

struct SP_RETURN_CHARSELECT : PacketRecord<PROTOCOL::SM_RETURN_CHARSELECT> {
    int _i32Result = 0; // result code
    int _i32Type = 0;   // as in CP_RETURN_CHARSELECT
};

struct SP_UI_HIDE_FLAG : PacketRecord<PROTOCOL::SM_UI_HIDE_FLAG> {
    enum : uint32_t { Hides = 0, Shows = 1 };

    uint32_t _ui32UIType = 0; // an enum_UI_HIDE
    uint32_t _ui32Flag = 0;   // Hides; any other value shows the part again
};

struct SP_ERROR_MSG : PacketRecord<PROTOCOL::SM_ERROR_MSG> {
    int _i32ErrorNum = 0; // the number of the error; the client shows its text
};

struct CP_LOGIN_READY_QUEUE : PacketRecord<PROTOCOL::CM_LOGIN_READY_QUEUE, PROTOCOL::SM_LOGIN_READY_QUEUE> {
    int i32Type = 0; // 1: the player doesn't want to wait any longer
};

struct SP_LOGIN_READY_QUEUE : PacketRecord<PROTOCOL::SM_LOGIN_READY_QUEUE> {
    static constexpr bool IsForSigningIn = true;
    int i32Result = 0;
    int i32Type = 0;        // a QueueNews
    int i32QueueNumber = 0; // the player's place in the queue
};

struct SP_USER_CHARSELECT_OUT : PacketRecord<PROTOCOL::SM_USER_CHARSELECT_OUT> {
    static constexpr bool IsForSigningIn = true;
};

// A blow makes its victim stand still for a moment.
struct SP_STIFFNESS : PacketRecord<PROTOCOL::SM_STIFFNESS> {
    uint32_t _dwFieldUnique = 0;
    uint32_t _dwAttackerFieldUnique = 0;
    int _Index = 0; // clients ignore this value
};

struct CP_UI_OPEN : PacketRecord<PROTOCOL::CM_UI_OPEN, PROTOCOL::SM_UI_OPEN> {
    int i32UINumber = 0; // the window: an enum_UICon
};

struct SP_UI_OPEN : PacketRecord<PROTOCOL::SM_UI_OPEN> {
    int i32Result = 0;
    int i32UINumber = 0; // the window: an enum_UICon
};

struct SP_UI_LOCK : PacketRecord<PROTOCOL::SM_UI_LOCK> {
    enum : int { Locks = 0, Unlocks = 1 }; // when a window is locked while it is open, it closes
    int i32Type = 0;                       // one of these values
    int i32UINumber = 0;                   // the window: an enum_UICon
};

struct SP_LOGIN_UI_LOCK : PacketRecord<PROTOCOL::SM_LOGIN_UI_LOCK> {
    WireArray<Bool32, 200> bUILockArray; // whether each window is locked; enum_UICon numbers the entries
};

struct SP_UI_TIME_SETTING : PacketRecord<PROTOCOL::SM_UI_TIME_SETTING> {
    enum : int { OfTransform = 1, OfGuardian = 2 };
    int _i32Type = 0;     // whose time this is: one of these values
    int _i32Index = 0;    // the transform or the guardian; 0: none
    int _i32Value = 0;    // clients ignore this value
    uint32_t _dwTime = 0; // the milliseconds that are left
};

struct CP_REQUEST_ACCOUNT_SMS : PacketRecord<PROTOCOL::CM_REQUEST_ACCOUNT_SMS, PROTOCOL::SM_REQUEST_ACCOUNT_SMS> {};

struct SP_REQUEST_ACCOUNT_SMS : PacketRecord<PROTOCOL::SM_REQUEST_ACCOUNT_SMS> {
    int i32Result = 0; // 1: the player has proven his phone
};

struct CP_CHARACTER_MAKEABLE : PacketRecord<PROTOCOL::CM_CHARACTER_MAKEABLE, PROTOCOL::SM_CHARACTER_MAKEABLE> {};

struct SP_CHARACTER_MAKEABLE : PacketRecord<PROTOCOL::SM_CHARACTER_MAKEABLE> {
    static constexpr bool IsForSigningIn = true;
    int i32Result = 0; // 0: he may make another character
};

// Somebody has resisted the state that a skill would have caused.
struct SP_REGIST_UI : PacketRecord<PROTOCOL::SM_REGIST_UI> {
    uint32_t _i32FieldUnique = 0;
};

struct SP_MYCHARACTERINFO_SUB : PacketRecord<PROTOCOL::SM_MYCHARACTERINFO_SUB> {
    int i32LastSinsu = 0; // the guardian that was called last
    int i32LastTransform = 0;
    WireArray<int, 10> _i32MeditationList; // the step that each tab of the meditation has reached
};

#pragma pack(pop)
