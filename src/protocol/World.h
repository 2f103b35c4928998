// Packet records of moving and appearing, the character's state, warps, and things in the field.
#pragma once

#include "protocol/Login.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t CM_MOVE = 25;
constexpr uint16_t SM_MOVE = 26;
constexpr uint16_t SM_APPEAR = 36;
constexpr uint16_t SM_MYAPPEAR = 37;
constexpr uint16_t SM_DISAPPEAR = 38;
constexpr uint16_t SM_DEBUGMAPINFO = 54;
constexpr uint16_t SM_NPCAPPEAR = 55;
constexpr uint16_t SM_NPCDISAPPEAR = 56;
constexpr uint16_t SM_NPCMOVE = 57;
constexpr uint16_t SM_LEVELUP = 88;
constexpr uint16_t SM_EXP = 91;
constexpr uint16_t SM_CHAR_STAT = 94;
constexpr uint16_t CM_CHAR_STAT_UP = 95;
constexpr uint16_t SM_CHAR_STAT_UP = 96;
constexpr uint16_t CM_WARP = 114;
constexpr uint16_t SM_WARP = 115;
constexpr uint16_t SM_DANGUN = 127;
constexpr uint16_t SM_FIELD_OWNER = 137;
constexpr uint16_t CM_RIDE = 140;
constexpr uint16_t SM_MYRIDE = 141;
constexpr uint16_t SM_RIDE = 142;
constexpr uint16_t SM_TEMP_BLOCK = 295;
constexpr uint16_t SM_SCHEDULE = 301;
constexpr uint16_t SM_UPDATE_APPEAR = 443;
constexpr uint16_t SM_TILE_APPEAR = 469;
constexpr uint16_t CM_CHANGENAME = 470;
constexpr uint16_t SM_CHANGENAME = 471;
constexpr uint16_t SM_CHANGE_USER_APPEAR = 472;
constexpr uint16_t SM_ETC_STAT = 486;
constexpr uint16_t CM_LIFE_ACTION = 517;
constexpr uint16_t SM_LIFE_ACTION = 518;
constexpr uint16_t SM_LIFE_ACTION_PROCESS = 519;
constexpr uint16_t SM_NPC_CHANGE = 570;
constexpr uint16_t CM_CASH_ITEM_WARP = 580;
constexpr uint16_t SM_CASH_ITEM_WARP = 581;
constexpr uint16_t SM_MOVE_SPEED = 813;
constexpr uint16_t SM_CASH_ITEM_WARP_LIST = 825;
constexpr uint16_t CM_HORSE_FLAG = 1038;
constexpr uint16_t SM_HORSE_FLAG = 1039;
constexpr uint16_t SM_HORSE_FLAG_APPEAR = 1040;
} // namespace PROTOCOL

#pragma pack(push, 4)

// The player's experience in felling trees, mining, hunting, gathering herbs, farming, fishing and digging. Only
// SP_ETC_STAT has it, which clients ignore.
struct BalanceInfoEtc {
    int iBulmokPer = 0;
    int iBulmokLv = 0;
    int iChaegwangPer = 0;
    int iChaegwangLv = 0;
    int iSuryupPer = 0;
    int iSuryupLv = 0;
    int iYakchoPer = 0;
    int iYakchoLv = 0;
    int iNongkyungPer = 0;
    int iNongkyungLv = 0;
    int iFishingPer = 0;
    int iFishinLv = 0;
    int iBalgoolPer = 0;
    int iBalgoolLv = 0;
};

struct struct_PersonalWarpInfo {
    int _i32MapIndex = 0;
    uint32_t _ui32Position = 0; // the tile (packed)
    WText<13> m_wszName;
    WireGap<2> gap34;
};

struct _tileInfo {
    int x = 0;
    int y = 0;
    int tileType = 0;
    enum : int { Monster, Person };
    int unittype = 0; // who stands on the tile, if somebody does: one of these values
    uint32_t dwCharUnique = 0;
    WText<21> name;
    WireGap<2> gap62;
};

struct CP_Debuging : PacketRecord<PROTOCOL::CM_DEBUGING, PROTOCOL::SM_DEBUGMAPINFO> {
    int iType = 0;
    int X = 0;
    int Y = 0;
};

struct SP_DebugMapInfo : PacketRecord<PROTOCOL::SM_DEBUGMAPINFO> {
    int iCnt = 0;
    WireArray<_tileInfo, 100> tileInfo;
};

struct CP_Move : PacketRecord<PROTOCOL::CM_MOVE> {
    uint32_t _position = 0;      // the next tile of the way (packed)
    uint32_t _TargetPoition = 0; // the tile at which the way ends (packed)
};

struct SP_Move : PacketRecord<PROTOCOL::SM_MOVE> {
    uint32_t dwFieldUnique = 0;
    uint64_t serverTm = 0;       // the server's clock in milliseconds; clients ignore this value
    uint32_t _poition = 0;       // the tile to which he goes
    int _result = 0;             // the lowest 8 bits hold the result; 0: success
    uint32_t _TargetPoition = 0; // the tile at which his way ends
    int _i32Type = 0;            // a MoveKind; clients ignore other values
};

struct SP_NPCMove : PacketRecord<PROTOCOL::SM_NPCMOVE> {
    uint32_t dwFieldUnique = 0;
    int _NpcIndex = 0;
    uint32_t _position = 0; // tile position (packed)
    enum Pace : uint32_t { Walks, Runs, Dashes };
    uint32_t _NpcState = 0; // its two lowest bits hold the Pace
    int _i32Type = 0;       // a MoveKind except PushOfOther; clients ignore other values
};

struct SP_MyAppear : PacketRecord<PROTOCOL::SM_MYAPPEAR> {
    int _mapIndex = 0;
    uint32_t _position = 0;  // the player's tile (packed)
    int _worldTeam = 0;      // the side on which the player fights in a siege; 0: none
    uint32_t _dwdetail2 = 0; // clients ignore this value
    int _i32Detail3 = 0;     // other than 0: the player rides
    int exConvictCnt = 0;    // how often the player was exiled
};

struct SP_Appear : PacketRecord<PROTOCOL::SM_APPEAR> {
    uint32_t dwFieldUnique = 0;
    PC_Info_New _PC_Info;
    uint32_t _position = 0; // tile position (packed)
    uint32_t _detail = 0;   // packed as AppearDetail says
    uint32_t _detail2 = 0;  // a LifePose
    uint32_t _detail3 = 0;  // the character's speed in percent
    int _AttakSpeed = 0;    // hundredths of attacks a second
};

struct SP_DisAppear : PacketRecord<PROTOCOL::SM_DISAPPEAR> {
    uint32_t dwFieldUnique = 0;
    int _detail = 0; // packed as AppearDetail says; How is a Departure
};

struct SP_NPCAppear : PacketRecord<PROTOCOL::SM_NPCAPPEAR> {
    uint32_t dwFieldUnique = 0;
    int _NpcIndex = 0;
    uint32_t _position = 0; // tile position (packed)
    uint32_t _detail = 0;   // packed as AppearDetail says
    uint32_t _uOwner = 0;   // who may fight the NPC; 0: everybody
    uint32_t _uHPPer = 0;   // the life that the NPC has left, in percent
    int _AttackSpeed = 0;   // hundredths of attacks a second
};

// Clients ignore this message.
struct SP_NPCDisAppear : PacketRecord<PROTOCOL::SM_NPCDISAPPEAR> {
    uint32_t dwFieldUnique = 0;
    int _NpcIndex = 0;
};

struct SP_Exp : PacketRecord<PROTOCOL::SM_EXP> {
    int iType = 0;       // clients ignore this value
    int64_t iCurExp = 0; // the experience gained in the present level; below 0: the highest level is reached
};

struct SP_LevelUp : PacketRecord<PROTOCOL::SM_LEVELUP> {
    int iType = 0; // clients ignore this value
    int iLevel = 0;
    uint32_t _TargetFieldUnique = 0; // the character that has a new level
};

struct SP_CharStat : PacketRecord<PROTOCOL::SM_CHAR_STAT> {
    int Padding = 0;
    BalanceInfo balanceInfo;
};

struct CP_CharStatUp : PacketRecord<PROTOCOL::CM_CHAR_STAT_UP, PROTOCOL::SM_CHAR_STAT_UP> {
    int _iSTR = 0; // the new total of each stat, with what it has without any points
    int _iDEX = 0;
    int _iINT = 0;
    int _iCON = 0;
    int _iWIS = 0;
    int _iCHA = 0;
    int _iAddStat = 0; // how many points the player spends on all of them now
};

struct SP_CharStatUp : PacketRecord<PROTOCOL::SM_CHAR_STAT_UP> {
    int iResult = 0; // result code
    BalanceInfo balanceInfo;
};

struct SP_Field_Owner : PacketRecord<PROTOCOL::SM_FIELD_OWNER> {
    uint32_t uNPCUnique = 0;   // an NPC, or an item in the field
    uint32_t uOwnerUnique = 0; // who may fight the NPC or take the item
};

struct CP_Ride : PacketRecord<PROTOCOL::CM_RIDE, PROTOCOL::SM_MYRIDE> {
    int iType = 0; // a RideOrder; where the player has no mount, he runs or walks instead
};

struct SP_MyRide : PacketRecord<PROTOCOL::SM_MYRIDE> {
    int iResult = 0;   // result code
    int iType = 0;     // as in the request
    int iCoolTime = 0; // milliseconds until the player can ride again; 0: as long as his tablet says
};

struct SP_Ride : PacketRecord<PROTOCOL::SM_RIDE> {
    uint32_t uFieldUnique = 0;
    int iIndex = 0;        // a RideOrder
    int i32HorseIndex = 0; // the tablet that has called the mount
    int iSkinIndex = 0;    // the tablet whose mount others see
    int i32HorseFlag = 0;  // 1: the mount carries the clan's flag
};

struct CP_Warp : PacketRecord<PROTOCOL::CM_WARP, PROTOCOL::SM_WARP, PROTOCOL::SM_MAPLOAD> {
    int iWarpIndex = 0; // a row of the warp table
};

struct SP_Warp : PacketRecord<PROTOCOL::SM_WARP> {
    int iResult = 0; // result code
};

struct SP_Dangun : PacketRecord<PROTOCOL::SM_DANGUN> {
    int iDangun = 0; // the player's points of blessing
    // Each kill uses one up. It then brings so much more experience, and items so much more often, in percent.
    static constexpr int MoreOfKill = 100;
};

struct SP_TempBlock : PacketRecord<PROTOCOL::SM_TEMP_BLOCK> {
    // A tile that becomes occupied (packed, see PackedValues.h).
    uint32_t _poition = 0;
};

struct SP_Schedule : PacketRecord<PROTOCOL::SM_SCHEDULE> {
    int npcID = 0;             // the boss that comes; 0: the client only tells what the next levels open
    uint32_t dwScheduleTS = 0; // when the boss comes
};

// Clients ignore this message.
struct SP_UPDATE_APPEAR : PacketRecord<PROTOCOL::SM_UPDATE_APPEAR> {
    int iType = 0;
    uint32_t _dwFieldunique = 0;
    uint32_t _dwDetail = 0;
};

// No server sends this message.
struct SP_TILE_APPEAR : PacketRecord<PROTOCOL::SM_TILE_APPEAR> {
    int iX = 0;
    int iY = 0;
    int iTileType = 0;
};

struct CP_ChangeName : PacketRecord<PROTOCOL::CM_CHANGENAME, PROTOCOL::SM_CHANGENAME> {
    int iItemIdx = 0; // always 0
    uint64_t i64ItemUnique = 0;
    WText<21> m_strMyName; // always empty
    WText<21> m_strChangeName;
    int iResult = 0; // a Renaming
};

struct SP_ChangeName : PacketRecord<PROTOCOL::SM_CHANGENAME> {
    int iResult = 0;             // a RenameAnswer
    uint32_t iNextTimeStamp = 0; // from when the name can be changed again
    WText<21> m_strChangeName;
    int16_t padding = 0;
};

struct SP_ChangeUserAppear : PacketRecord<PROTOCOL::SM_CHANGE_USER_APPEAR> {
    uint32_t m_dwFieldUnique = 0; // who has a new name
    uint32_t m_dwCharUnique = 0;
    WText<21> m_strChangeName;
    WireGap<2> gap62;
};

// Clients ignore this message.
struct SP_ETC_STAT : PacketRecord<PROTOCOL::SM_ETC_STAT> {
    BalanceInfoEtc stBalanceInfoEtc;
};

struct CP_LIFE_ACTION : PacketRecord<PROTOCOL::CM_LIFE_ACTION, PROTOCOL::SM_LIFE_ACTION> {
    int _i32FishingMaterialIndex = 0; // the bait; 0: none is needed
    int _i32Direction = 0;            // one of eight directions
    int _i32Type = 0;                 // a LifeStep
};

// Somebody begins or ends an action such as fishing: the player himself, or another character in view.
struct SP_LIFE_ACTION : PacketRecord<PROTOCOL::SM_LIFE_ACTION> {
    int _i32Result = 0;
    int _i32Direction = 0; // one of eight directions, or LifePose::NoDirection
    uint32_t _ui32FieldUnique = 0;
    int _i32Type = 0; // a LifePose
};

struct SP_LIFE_ACTION_PROCESS : PacketRecord<PROTOCOL::SM_LIFE_ACTION_PROCESS> {
    int i32Type = 0;            // a LifeStep
    int i32ResultItemIndex = 0; // the item that the action has brought; clients ignore this value
    uint32_t ui32_FieldUnique = 0;
};

struct SP_NPC_CHANGE : PacketRecord<PROTOCOL::SM_NPC_CHANGE> {
    uint32_t dwFieldUnique = 0; // the NPC's field id
    int _NpcIndex = 0;          // the kind of NPC that it becomes
};

struct CP_CASH_ITEM_WARP : PacketRecord<PROTOCOL::CM_CASH_ITEM_WARP, PROTOCOL::SM_CASH_ITEM_WARP> {
    static constexpr int MostPlaces = 10; // how many places a character can save, in each list

    int _i32Type = 0;    // a CP_CASH_ITEM_WARP_enum_Type
    int _i32Index = 0;   // the saved place, counted from 1
    WText<13> m_wszName; // the name of the place
    WireGap<2> gap46;
};

struct SP_CASH_ITEM_WARP : PacketRecord<PROTOCOL::SM_CASH_ITEM_WARP> {
    int _i32Type = 0; // as in the request
    int _i32Result = 0;
};

struct SP_MoveSpeed : PacketRecord<PROTOCOL::SM_MOVE_SPEED> {
    uint32_t uFieldUnique = 0; // field id of the character
    int iDetail = 0;           // the speed in percent
};

struct SP_CASH_ITEM_WARP_LIST : PacketRecord<PROTOCOL::SM_CASH_ITEM_WARP_LIST> {
    int _i32Type = 0; // an enum_CASH_ITEM_WARP_LIST_TYPE
    WireArray<struct_PersonalWarpInfo, 10> _st_WarpList;
    static_assert(CP_CASH_ITEM_WARP::MostPlaces <= decltype(_st_WarpList)::Count(), "places would be missing here");
};

struct CP_HORSE_FLAG : PacketRecord<PROTOCOL::CM_HORSE_FLAG, PROTOCOL::SM_HORSE_FLAG> {
    int _i32Type = 0; // 1 shows the flag, 0 hides it
};

struct SP_HORSE_FLAG : PacketRecord<PROTOCOL::SM_HORSE_FLAG> {
    int _i32Type = 0; // 1: others see the flag
    int _i32Result = 0;
};

struct SP_HORSE_FLAG_APPEAR : PacketRecord<PROTOCOL::SM_HORSE_FLAG_APPEAR> {
    uint32_t _dwFieldUnique = 0; // field id of the character
    static constexpr int Shows = 1;
    int _i32Type = 0; // Shows: others see the flag
};

#pragma pack(pop)

struct PersonalWarpInfo {
    struct_PersonalWarpInfo _Struct_PersonalWarpinfo;
    std::string Name;
};
