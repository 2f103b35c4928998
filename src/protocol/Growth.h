// Packet records of everything beside items that makes a character stronger. In names, sinsu and suho mean a guardian,
// avatar a transform, sinsung the lines that a stone gives to either, gyeongmaek a meridian, hunnap an offering for
// relics, suryun the training cave, and mapae a tablet.
#pragma once

#include "protocol/Limits.h"
#include "protocol/PackedNumber.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"
#include "protocol/enums/GrowthLimits.h"

namespace PROTOCOL {
constexpr uint16_t SM_EIGHTSTONE = 128;
constexpr uint16_t CM_EIGHTSTONE_COMBINE = 129;
constexpr uint16_t SM_EIGHTSTONE_COMBINE = 130;
constexpr uint16_t CM_EIGHTSTONE_REGIST = 131;
constexpr uint16_t SM_EIGHTSTONE_REGIST = 132;
constexpr uint16_t CM_SINSU_COMBINE = 416;
constexpr uint16_t SM_SINSU_COMBINE = 417;
constexpr uint16_t SM_SINSU_APPEAR = 418;
constexpr uint16_t CM_SINSUNG_BUYEO = 419;
constexpr uint16_t SM_SINSUNG_BUYEO = 420;
constexpr uint16_t CM_APPLY_SINSUNG_BUYEO = 421;
constexpr uint16_t SM_APPLY_SINSUNG_BUYEO = 422;
constexpr uint16_t SM_SINSU_COLLECT = 423;
constexpr uint16_t SM_SINSU = 424;
constexpr uint16_t CM_SINSU_QUICKSLOT = 425;
constexpr uint16_t SM_SINSU_QUICKSLOT = 426;
constexpr uint16_t CM_SINSU_SUMMON = 427;
constexpr uint16_t SM_SINSU_SUMMON = 428;
constexpr uint16_t SM_SINSU_LIST = 429;
constexpr uint16_t SM_SINSU_DISAPPEAR = 430;
constexpr uint16_t CM_GYEONGMAEK_LIST = 433;
constexpr uint16_t SM_GYEONGMAEK_LIST = 434;
constexpr uint16_t SM_RELIC_HUNNAP_POINT = 435;
constexpr uint16_t SM_HUNNAP = 436;
constexpr uint16_t CM_RELIC_HUNNAP = 437;
constexpr uint16_t SM_RELIC_HUNNAP = 438;
constexpr uint16_t CM_GYEONGMAEK = 439;
constexpr uint16_t SM_GYEONGMAEK = 440;
constexpr uint16_t CM_SURYUN_INFO = 453;
constexpr uint16_t SM_SURYUN_INFO = 454;
constexpr uint16_t CM_SURYUN_TRY = 455;
constexpr uint16_t SM_SURYUN_TRY = 456;
constexpr uint16_t CM_REDRAW = 473;
constexpr uint16_t SM_REDRAW = 474;
constexpr uint16_t CM_REDRAW_LIST = 475;
constexpr uint16_t SM_REDRAW_LIST = 476;
constexpr uint16_t CM_FIVE_ELEMENTAL_COMBINE = 505;
constexpr uint16_t SM_FIVE_ELEMENTAL_COMBINE = 506;
constexpr uint16_t SM_CHARACTER_UPGRADE = 520;
constexpr uint16_t CM_EIGHTSTONE_SET = 533;
constexpr uint16_t SM_EIGHTSTONE_SET = 534;
constexpr uint16_t CP_TRAINING = 547;
constexpr uint16_t SP_TRAINING = 548;
constexpr uint16_t CP_TRAINING_LIST = 549;
constexpr uint16_t SP_TRAINING_LIST = 550;
constexpr uint16_t CP_TRAINING_DETAIL = 551;
constexpr uint16_t SP_TRAINING_DETAIL = 552;
constexpr uint16_t CP_TRAINING_AUCTION = 553;
constexpr uint16_t SP_TRAINING_AUCTION = 554;
constexpr uint16_t CP_TRAINING_SETTING = 555;
constexpr uint16_t SP_TRAINING_SETTING = 556;
constexpr uint16_t CP_TRAINING_SETTING_INTRO = 557;
constexpr uint16_t SP_TRAINING_SETTING_INTRO = 558;
constexpr uint16_t CP_AUTO_CLIENT = 565;
constexpr uint16_t SP_AUTO_CLIENT = 566;
constexpr uint16_t SP_AUTO_INFO = 567;
constexpr uint16_t CM_STATCHANGE_INIT = 574;
constexpr uint16_t CM_STATCHANGE_RESULT = 576;
constexpr uint16_t SM_STATCHANGE_RESULT = 577;
constexpr uint16_t CM_STATCHANGE_CHOICE = 578;
constexpr uint16_t SM_STATCHANGE_CHOICE = 579;
constexpr uint16_t CM_SINSUSELECT = 640;
constexpr uint16_t SM_SINSUSELECT = 641;
constexpr uint16_t CM_SINSUSCRAP = 642;
constexpr uint16_t SM_SINSUSCRAP = 643;
constexpr uint16_t CM_SINSULIST = 644;
constexpr uint16_t SM_SINSULIST = 645;
constexpr uint16_t CM_SINSUGROW = 646;
constexpr uint16_t SM_SINSUGROW = 647;
constexpr uint16_t CM_SINSUSOKET = 648;
constexpr uint16_t SM_SINSUSOKET = 649;
constexpr uint16_t SM_SINSU_APPEAR_NEW = 652;
constexpr uint16_t CM_SYNTHESIS_FULLSTACK_REQUEST = 818;
constexpr uint16_t SM_SYNTHESIS_FULLSTACK_REQUEST = 819;
constexpr uint16_t CM_SYNTHESIS_FULLSTACK_COUNT = 820;
constexpr uint16_t SM_SYNTHESIS_FULLSTACK_COUNT = 821;
constexpr uint16_t CM_AVATAR_ENGRAVE = 826;
constexpr uint16_t SM_AVATAR_ENGRAVE = 827;
constexpr uint16_t CM_TRY_AWAKE = 844;
constexpr uint16_t SM_TRY_AWAKE = 845;
constexpr uint16_t CM_AllAWAKENINGDATA = 846;
constexpr uint16_t SM_AllAWAKENINGDATA = 847;
constexpr uint16_t CM_AWAKE_TRANS = 848;
constexpr uint16_t SM_AWAKE_TRANS = 849;
constexpr uint16_t SM_AWAKETIMEUPDATE = 850;
constexpr uint16_t SM_AWAKE_APPEAR = 859;
constexpr uint16_t SM_SOULFIRE_INFO = 917;
constexpr uint16_t SM_SOULFIRE_COUNT = 918;
constexpr uint16_t CM_SOULFIRE_ENFORCE = 919;
constexpr uint16_t SM_SOULFIRE_ENFORCE = 920;
constexpr uint16_t CM_SOULFIRE_ONOFF = 921;
constexpr uint16_t SM_SOULFIRE_ONOFF = 922;
constexpr uint16_t SM_RELICS_LIST = 923;
constexpr uint16_t SM_RELICS_STRENGTH = 924;
constexpr uint16_t CM_RELICS_OPEN = 925;
constexpr uint16_t SM_RELICS_OPEN = 926;
constexpr uint16_t SM_ZODIACSTONE = 928;
constexpr uint16_t CM_ZODIACSTONE_COMBINE = 929;
constexpr uint16_t SM_ZODIACSTONE_COMBINE = 930;
constexpr uint16_t CM_EQUIP_ZODIACSTONE = 931;
constexpr uint16_t SM_EQUIP_ZODIACSTONE = 932;
constexpr uint16_t CM_CLONE_SUMMON_PROCESS = 944;
constexpr uint16_t SM_CLONE_SUMMON_PROCESS = 945;
constexpr uint16_t CM_CLONE_INFO_LIST = 946;
constexpr uint16_t SM_CLONE_INFO_LIST = 947;
constexpr uint16_t CM_CLONE_INVEN_TRADE_ITEM = 948;
constexpr uint16_t SM_CLONE_INVEN_TRADE_ITEM = 949;
constexpr uint16_t CM_UPDATE_CLONE_INVEN = 950;
constexpr uint16_t SM_UPDATE_CLONE_INVEN = 951;
constexpr uint16_t SM_USER_CONTENTS_POWER = 952;
constexpr uint16_t CM_USER_PRESET = 953;
constexpr uint16_t SM_USER_PRESET = 954;
constexpr uint16_t CM_FORTUNE = 955;
constexpr uint16_t SM_FORTUNE = 956;
constexpr uint16_t CM_FORTUNE_LOCK = 957;
constexpr uint16_t SM_FORTUNE_LOCK = 958;
constexpr uint16_t CM_USER_PRESET_OPEN = 959;
constexpr uint16_t SM_USER_PRESET_OPEN = 960;
constexpr uint16_t CM_MAPAE = 961;
constexpr uint16_t SM_MAPAE = 962;
constexpr uint16_t CM_MAPAE_UPGRADE = 963;
constexpr uint16_t SM_MAPAE_UPGRADE = 964;
constexpr uint16_t CM_MAPAE_AUTO = 965;
constexpr uint16_t SM_MAPAE_AUTO = 966;
constexpr uint16_t SM_MAPAE_GET = 967;
constexpr uint16_t SM_MAPAE_LIST = 968;
constexpr uint16_t SM_MAPAE_PIECE = 969;
constexpr uint16_t SM_INSERT_CLONE_INVEN = 970;
constexpr uint16_t SM_MAPAE_COLLECTION = 971;
constexpr uint16_t SM_UPDATE_CLONE_EXPCOIN = 972;
constexpr uint16_t CM_UPDATE_CLONE_NAME = 973;
constexpr uint16_t SM_UPDATE_CLONE_NAME = 974;
constexpr uint16_t CM_UPDATE_CLONE_SETTING_INFO = 975;
constexpr uint16_t SM_UPDATE_CLONE_SETTING_INFO = 976;
constexpr uint16_t CM_UPDATE_CLONE_SETTING = 977;
constexpr uint16_t SM_UPDATE_CLONE_SETTING = 978;
constexpr uint16_t CM_OPEN_CLONE_COUNT = 979;
constexpr uint16_t SM_OPEN_CLONE_COUNT = 980;
constexpr uint16_t CM_SKIN_EQUIP = 981;
constexpr uint16_t SM_SKIN_EQUIP = 982;
constexpr uint16_t CM_MAPAE_EVOLUTION = 999;
constexpr uint16_t SM_MAPAE_EVOLUTION = 1000;
constexpr uint16_t CM_ALL_EQUIP_ZODIACSTONE = 1021;
constexpr uint16_t SM_ALL_EQUIP_ZODIACSTONE = 1022;
constexpr uint16_t CM_SOULFIRE_DETAIL_ONOFF = 1058;
constexpr uint16_t SM_SOULFIRE_DETAIL_ONOFF = 1059;
constexpr uint16_t CM_FORTUNE_PRESET_INFO = 1114;
constexpr uint16_t SM_FORTUNE_PRESET_INFO = 1115;
constexpr uint16_t CM_FORTUNE_PRESET = 1116;
constexpr uint16_t SM_FORTUNE_PRESET = 1117;
constexpr uint16_t CM_CHANGE_JOB = 1159;
constexpr uint16_t SM_CHANGE_JOB = 1160;
constexpr uint16_t CM_MAPAE_SLOT_ENCHANT = 1176;
constexpr uint16_t SM_MAPAE_SLOT_ENCHANT = 1177;
constexpr uint16_t CM_GEM_LIST = 1178;
constexpr uint16_t SM_GEM_LIST = 1179;
constexpr uint16_t SM_GEM_GET = 1180;
constexpr uint16_t CM_GEM_EQUIP = 1181;
constexpr uint16_t SM_GEM_EQUIP = 1182;
constexpr uint16_t CM_GEM_COMBINE = 1183;
constexpr uint16_t SM_GEM_COMBINE = 1184;
constexpr uint16_t CM_GEM_LOCK = 1185;
constexpr uint16_t SM_GEM_LOCK = 1186;
constexpr uint16_t CM_ZODIAC_UPGRADE = 1194;
constexpr uint16_t SM_ZODIAC_UPGRADE = 1195;
constexpr uint16_t CM_EMBLEM_LIST = 1199;
constexpr uint16_t SM_EMBLEM_LIST = 1200;
constexpr uint16_t SM_EMBLEM = 1201;
constexpr uint16_t CM_EMBLEM_SLOT_OPEN = 1202;
constexpr uint16_t SM_EMBLEM_SLOT_OPEN = 1203;
constexpr uint16_t CM_EMBLEM_OPTION_GACHA = 1204;
constexpr uint16_t SM_EMBLEM_OPTION_GACHA = 1205;
constexpr uint16_t CM_EMBLEM_COMBINE = 1206;
constexpr uint16_t SM_EMBLEM_COMBINE = 1207;
constexpr uint16_t CM_REDRAWSELECT = 1208;
constexpr uint16_t CM_AWAKENING_TRY = 1209;
constexpr uint16_t SM_AWAKENING_TRY = 1210;
constexpr uint16_t SM_AWAKENING_POINT = 1211;
constexpr uint16_t SM_MEDITATION_POINT = 1212;
constexpr uint16_t CM_MEDITATION_TRY = 1213;
constexpr uint16_t SM_MEDITATION_TRY = 1214;
constexpr uint16_t CM_EMBLEM_SUCCESSION = 1217;
constexpr uint16_t SM_EMBLEM_SUCCESSION = 1218;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct stOfflinePickUpItem {
    int _i32ItemIndex = 0;
    int _i32ItemCount = 0;
};

struct AwakeningData {
    static constexpr int Nodes = 50; // how many nodes of a page are told
    uint64_t _ui64BegyengIndex = 0;  // a bit for each open node of the page
    int _i32Group = 0;               // the number of the page
    int i32Padding = 0;

    static int GetBegyengStateValue(bool bIsOpen) { return bIsOpen ? 1 : 0; }
    static bool IsOpen(int _i32BegyengIndexData) { return _i32BegyengIndexData != 0; }
};

struct stTrainingCenterInfo {
    int Int32TID = 0; // the number of the centre
    WText<21> StringOwnerBangpaName;
    WireGap<2> gap46;
    stMunpaSymbolInfo Int32BangpaMarkID;
    uint32_t UInt32Detail = 0;      // packed as CentreDetail says
    uint32_t UInt32Cost = 0;        // the price of an hour
    uint32_t UInt32AuctionDate = 0; // when the next auction begins
};

struct SinsuInfo {
    int iIndex = 0; // the guardian
    int iCount = 0;
    WireArray<int, 4> iSinsungStat; // the stats that a stone has given to the guardian; their values follow
    WireArray<int, 4> iSinsungVar;
    int iItemIndex = 0; // the stone that has given them
};

struct TransInfo {  // the same for a transform
    int iIndex = 0; // the transform
    int iCount = 0;
    WireArray<int, 4> iSinsungStat;
    WireArray<int, 4> iSinsungVar;
    int iSinsungItemIndex = 0;
};

struct AwakenData {
    int16_t iIndex = 0;        // the guardian or transform
    int16_t _i32AwakeStep = 0; // how far it has awakened; 0: not at all
};

struct MapaeInfo {
    int _i32Index = 0; // the kind of tablet
    int _i32Count = 0; // how many the player has of it
    int _i32Level = 0;
    Bool32 _bDecompositionLock;   // it can't be taken apart
    int _i32BonusPercent = 0;     // how much its stats have gained at the stations where it was raised, in percent
    WireArray<int, 6> _i32option; // the stats that the tablet raises at its level; their values follow
    WireArray<int, 6> _i32optionValue;

    // The value of a stat with that bonus.
    static constexpr int Raised(int value, int bonusPercent) { return value + value * bonusPercent / 100; }
};

// A good result of a draw, which waits until the player has decided to keep it or to draw again.
struct STRUCT_REDRAWINFO {
    int iIndex = 0; // the number of this entry, which requests name
    int iGrade = 0;
    int iItemIndex = 0; // the guardian, stone and the like that was drawn
    int iDrawCount = 0; // how often the result was drawn again
    int iTimestamp = 0; // until when the player can decide
    int iNew = 0;       // 1: it has just been added
};

struct stFortuneStep {
    static constexpr int Options = 3;
    Bool32 _bIsActive;                         // the player has fixed its lines for good
    WireArray<Bool32, Options> _i32OptionLock; // lines that aren't drawn again
    WireArray<int, Options> _i32DataIndex;     // the lines' rows in the table of fortunes
    WireArray<int, Options> _i32OptionIndex;   // the stats that the lines raise; their values follow
    WireArray<int, Options> _i32OptionValue;
    // The lines' types. When all three are alike, the player can fix the lines for good.
    WireArray<int, Options> _i32TypeIndex;
};

struct stFortuneTab {
    static constexpr int Steps = 4;
    WireArray<stFortuneStep, Steps> stStep;
};

struct stFortunePage {
    Bool32 _bIsActive; // clients ignore this value
    Bool32 _bLock;     // the player hasn't bought the page yet
    WireArray<stFortuneTab, Limits::FortuneTabs> stTab;
};

struct stGemOption {
    uint16_t _ui16Stat = 0; // an Item_Option
    uint16_t _ui16Value = 0;
};

struct stGem {
    int64_t _i64Unique = 0;
    int _i32Index = 0; // the kind of gem
    stGemOption _stMainOption;
    WireArray<stGemOption, 4> _stSubOption;
    int16_t _i16Lock = 0; // 1: the player has locked it
    int16_t _i16Padding = 0;
    int _i32Padding = 0;
};

struct stGemEquipSlot { // the mounted gems of a page, one of each colour
    WireArray<int64_t, 8> _i64EquipUnique;
};

struct stEmblem {
    int i32EmblemIndex = 0;
    int i32EmblemCount = 0;
};

struct stCloneInfo {
    int i32CurrentHp = 0;
    int i32MaxHp = 0;
    int i32CurrentMp = 0;
    int i32MaxMp = 0;
    int i32CloneArrayToUser = 0;     // the clone's number, counted from 0; -1: this place has no clone
    int i32SummonStartTimestamp = 0; // since when the clone hunts; below, until when
    int i32SummonEndTimestamp = 0;
    int i32SummonCoolTimestamp = 0; // from when it can be called again
    int eCloneSummonState = 0;      // an ENUM_CLONE_SUMMON_STATE
    WText<21> strCloneName;
    int16_t i16Padding = 0;
};

struct stCloneSetting {
    // The equipment set that the clone wears: counted from 1, while all other records count from 0.
    int i32PresetNumber = 0;
    int i32CloneType = 0; // a CloneRole
    int i32Setting1 = 0;  // Spares: the clone doesn't attack what others already fight
    int i32Setting2 = 0;  // PicksUp: the clone picks things up
    static constexpr int Spares = 1, PicksUp = 1;
};

struct stChangeContent { // for a change of class: what the character has, and what becomes of it
    int _i32OriginIndex = 0;
    int _i32ChangeIndex = 0;
};

struct stChangeItem {
    int64_t _i64OriginUnique = 0;
    int _i32OriginIndex = 0;
    int _i32ChangeIndex = 0;
    WireArray<int, 3> _i32OriginIdentifyList; // the lines of its options; below, what becomes of them
    WireArray<int, 3> _i32ChangeIdentifyList;
};

struct stChangeSkill {
    int _i32OriginIndex = 0;
    int _i32ChangeIndex = 0;
    int _i32Proficiency = 0;
};

struct SP_EightStone : PacketRecord<PROTOCOL::SM_EIGHTSTONE> {
    int id = 0;  // the kind of stone
    int cnt = 0; // how many the player has now
};

struct CP_EightStone_Combine : PacketRecord<PROTOCOL::CM_EIGHTSTONE_COMBINE, PROTOCOL::SM_EIGHTSTONE_COMBINE> {
    WireArray<int, 40> EightStone_Info; // the stones to combine, one by one; unused entries are 0

    // Whether the entries are an OlderStoneOrder: the second one is a count there, and no stone has so low a number.
    bool IsOlderOrder() const { return EightStone_Info[1] > 0 && EightStone_Info[1] <= EightStone_Info.Count(); }
};

struct StoneAndCount {
    int Stone = 0;
    int Count = 0;
};

// What the older window sends as EightStone_Info.
struct OlderStoneOrder {
    WireArray<StoneAndCount, 4> Kinds; // unused entries are 0, as those of the offerings
    WireGap<112> gap32;
    WireArray<int, 4> Offerings; // items of KnownItem::StoneOfferings
};

struct SP_EightStone_Combine : PacketRecord<PROTOCOL::SM_EIGHTSTONE_COMBINE> {
    int iResult = 0;                 // result code
    WireArray<int, 10> iResultStone; // what has come of it; unused entries are 0
};

struct CP_EightStone_Regist : PacketRecord<PROTOCOL::CM_EIGHTSTONE_REGIST, PROTOCOL::SM_EIGHTSTONE_REGIST> {
    enum : int { Equip = 1, Release = 2 };
    int type = 0;          // one of these values
    WireArray<int, 16> id; // the stone ids
};

struct SP_EightStone_Regist : PacketRecord<PROTOCOL::SM_EIGHTSTONE_REGIST> {
    int result = 0;
    BalanceInfo balanceInfo_New;
};

struct CP_SinSu_Combine : PacketRecord<PROTOCOL::CM_SINSU_COMBINE, PROTOCOL::SM_SINSU_COMBINE> {
    WireArray<int, 40> SinSu_Index; // the guardians or transforms to combine
    int iType = 0;                  // a SpiritKind
};

struct SP_SinSu_Combine : PacketRecord<PROTOCOL::SM_SINSU_COMBINE> {
    int iResult = 0;
    WireArray<int, 10> iResultSinSu; // what has come of it; unused entries are 0
    int iType = 0;                   // a SpiritKind
};

struct SP_SinSu_Appear : PacketRecord<PROTOCOL::SM_SINSU_APPEAR> {
    uint32_t dwOwnerFieldunique = 0;
    int iSinSuID = 0;           // the guardian or transform
    int iType = 0;              // a SpiritKind
    int i32AvatarSkinIndex = 0; // other than 0: the transform whose look is shown instead; below, its awakening
    int i32AvatarSkinAwake = 0;
};

struct SP_SinSu_DisAppear : PacketRecord<PROTOCOL::SM_SINSU_DISAPPEAR> {
    uint32_t dwOwnerFieldunique = 0;
    int iType = 0;          // a SpiritKind
    int iOriginPcindex = 0; // the body in which the character is shown again
};

struct CP_SinSung_Buyeo : PacketRecord<PROTOCOL::CM_SINSUNG_BUYEO, PROTOCOL::SM_SINSUNG_BUYEO> {
    int iType = 0;    // a NatureRoll
    int iLockBit = 0; // a bit for each line that isn't drawn again
    int iSinsuIndex = 0;
    uint64_t u64ItemUnique = 0;
};

struct SP_SinSung_Buyeo : PacketRecord<PROTOCOL::SM_SINSUNG_BUYEO> {
    int iResult = 0;
    int iSinsuIndex = 0;
    WireArray<uint32_t, 4> dwSinsungInfo; // packed as NatureDetail says
    WireGap<4> gap36;
    uint64_t u64ItemUnique = 0;
    int iType = 0; // see NatureRoll::KindIn
    int iItemIndex = 0;
};

struct CP_Apply_SinSung_Buyeo : PacketRecord<PROTOCOL::CM_APPLY_SINSUNG_BUYEO, PROTOCOL::SM_APPLY_SINSUNG_BUYEO> {
    int iConfirm = 0; // a RollAnswer
    int iType = 0;    // a SpiritKind
};

struct SP_Apply_SinSung_Buyeo : PacketRecord<PROTOCOL::SM_APPLY_SINSUNG_BUYEO> {
    int iResult = 0;
    int iConfirm = 0; // a RollAnswer; with Keep, the new lines replace the old ones
    int iSinsuIndex = 0;
    WireArray<uint32_t, 4> dwSinsungInfo;
    int iType = 0; // a SpiritKind
};

struct SP_SinSu_Collect : PacketRecord<PROTOCOL::SM_SINSU_COLLECT> {
    int iSinsuCollectIndex = 0; // a set of the book that has become complete
    int iType = 0;              // a SpiritKind
};

struct SP_SinSu : PacketRecord<PROTOCOL::SM_SINSU> {
    int iSinsuIndex = 0;
    int iCount = 0;     // how many the player has now
    int iBroadCast = 0; // clients ignore this value
    int iType = 0;      // a SpiritKind
};

struct CP_SinSu_QuickSlot : PacketRecord<PROTOCOL::CM_SINSU_QUICKSLOT, PROTOCOL::SM_SINSU_QUICKSLOT> {
    int iType = 0;      // a SpiritPlace
    int iSlotIndex = 0; // counted from 1
    int iSinsuIndex = 0;
};

struct SP_SinSu_QuickSlot : PacketRecord<PROTOCOL::SM_SINSU_QUICKSLOT> {
    int iResult = 0;
    WireArray<int, 9> iQuickSinsuList; // the guardian in each slot; 0: none
    int iSelectSinSuID = 0;            // clients ignore this value
};

struct CP_SinSu_Summon : PacketRecord<PROTOCOL::CM_SINSU_SUMMON, PROTOCOL::SM_SINSU_SUMMON> {
    int iType = 0; // a SpiritCall
    int iSinsuIndex = 0;
};

struct SP_SinSu_Summon : PacketRecord<PROTOCOL::SM_SINSU_SUMMON> {
    int iResult = 0;
    int iType = 0;          // a SpiritCall
    int iSelectSinSuID = 0; // the transform that SpiritCall::LastOne calls from now on
};

struct SP_SinSu_List : PacketRecord<PROTOCOL::SM_SINSU_LIST> {
    WireArray<SinsuInfo, 150> stSinsuList;
    WireArray<TransInfo, 150> stTransformList;
    WireArray<AwakenData, 150> stTransformAwakenList;
    WireArray<AwakenData, 150> stSinsuAwakenList;
    int i32SinsuSkinIndex = 0; // the guardian whose look others see; below, the transform
    int i32AvatarSKinIndex = 0;
};

struct CP_GYEONGMAEK_LIST : PacketRecord<PROTOCOL::CM_GYEONGMAEK_LIST, PROTOCOL::SM_GYEONGMAEK_LIST> {};

struct SP_GYEONGMAEK_LIST : PacketRecord<PROTOCOL::SM_GYEONGMAEK_LIST> {
    static constexpr PackedNumber Points{0, 20}; // a bit for each open point of the meridian
    static constexpr PackedNumber Tries{20, 5};  // how often the meridian was reinforced

    // Points and Tries of each meridian. Those of a further tab need a message of their own, since records never grow.
    WireArray<uint32_t, 21> _i32GyeongMaekList;
    static_assert(Limits::MeridianTabs * Limits::MeridiansOfTab == 21);
};

struct CP_GYEONGMAEK : PacketRecord<PROTOCOL::CM_GYEONGMAEK, PROTOCOL::SM_GYEONGMAEK, PROTOCOL::SM_GYEONGMAEK_LIST> {
    int _i32Type = 0;     // a MeridianAction
    int _i32Group = 0;    // the main tab of the meridian window, counted from 0
    int _i32SubGroup = 0; // the tab below it, counted from 0
};

struct SP_GYEONGMAEK : PacketRecord<PROTOCOL::SM_GYEONGMAEK> {
    int _i32Type = 0; // as in the request
    int _i32Result = 0;
    int _i32OpenCount = 0; // how many points of the meridian are open
};

struct SP_RELIC_HUNNAP_POINT : PacketRecord<PROTOCOL::SM_RELIC_HUNNAP_POINT> {
    int iHunnapPoint = 0; // the energy for relics, which SP_RELICS_STRENGTH also tells
};

struct SP_HUNNAP : PacketRecord<PROTOCOL::SM_HUNNAP> {
    int iHunnapIndex = 0; // the kind of offering
    int iHunnapCount = 0; // how many of it the player can still offer today
};

struct CP_RELIC_HUNNAP : PacketRecord<PROTOCOL::CM_RELIC_HUNNAP, PROTOCOL::SM_RELIC_HUNNAP> {
    WireArray<int, 4> iMaterialIndex; // the items that are offered, up to four kinds
    WireArray<int, 4> iMaterialCount; // how many of each
};

struct SP_RELIC_HUNNAP : PacketRecord<PROTOCOL::SM_RELIC_HUNNAP> {
    int iResult = 0;
};

struct CP_SURYUN_INFO : PacketRecord<PROTOCOL::CM_SURYUN_INFO, PROTOCOL::SM_SURYUN_INFO> {};

struct SP_SURYUN_INFO : PacketRecord<PROTOCOL::SM_SURYUN_INFO> {
    int iCurrentFloor = 0;
    int iTryCount = 0;   // how many tries are left
    int iRelayFloor = 0; // the floor that was lost and can be tried again; 0: none
};

struct CP_SURYUN_TRY : PacketRecord<PROTOCOL::CM_SURYUN_TRY, PROTOCOL::SM_SURYUN_TRY> {
    int iType = 0; // a CaveAction
    int iFloor = 0;
};

struct SP_SURYUN_TRY : PacketRecord<PROTOCOL::SM_SURYUN_TRY> {
    int iType = 0;   // a CaveNews; after a refusal, the CaveAction that was refused
    int iResult = 0; // for CaveNews::Fights and Cleared: how many monsters have fallen; otherwise a result code
    int iFloor = 0;
    uint32_t dwEndTimestamp = 0; // until when the player can fight there
};

struct CP_REDRAW : PacketRecord<PROTOCOL::CM_REDRAW, PROTOCOL::SM_REDRAW> {
    int iActionType = 0;   // a RedrawAnswer
    int iType = 0;         // a ConfirmType
    int iRedrawUnique = 0; // STRUCT_REDRAWINFO::iIndex of the result
};

struct SP_REDRAW : PacketRecord<PROTOCOL::SM_REDRAW> {
    int iResult = 0;      // result code (0 success)
    int iActionType = 0;  // as in the request
    int iType = 0;        // as in the request
    int iRedrawIndex = 0; // as iRedrawUnique in the request
    int iItemIndex = 0;   // what was drawn
};

struct CP_REDRAWLIST : PacketRecord<PROTOCOL::CM_REDRAW_LIST, PROTOCOL::SM_REDRAW_LIST> {
    int iType = 0;       // a ConfirmType
    int iStartIndex = 0; // the first entry of the list that is wanted
};

struct SP_REDRAWLIST : PacketRecord<PROTOCOL::SM_REDRAW_LIST> {
    int iType = 0;  // as in the request
    int iCount = 0; // how many results wait in all; the list below has those from iStartIndex on
    WireArray<STRUCT_REDRAWINFO, 48> stRedrawList;
};

struct CP_FIVE_ELEMENTAL_COMBINE
    : PacketRecord<PROTOCOL::CM_FIVE_ELEMENTAL_COMBINE, PROTOCOL::SM_FIVE_ELEMENTAL_COMBINE> {
    int iPadding = 0; // always 0
    WireArray<int64_t, 5> _i64Materialunique;
    int iPadding2 = 0; // always 0
    WireArray<int, 5> _i32MaterialCount;
};

struct SP_FIVE_ELEMENTAL_COMBINE : PacketRecord<PROTOCOL::SM_FIVE_ELEMENTAL_COMBINE> {
    int _i32Result = 0;                       // result code
    WireArray<int, 100> _i32ResultIndex;      // item indexes of the stones made
    WireArray<int64_t, 100> _i64ResultUnique; // the unique numbers of these stones
};

struct CP_EightStone_Set : PacketRecord<PROTOCOL::CM_EIGHTSTONE_SET, PROTOCOL::SM_EIGHTSTONE_SET> {
    int iEightStoneSet = 0; // the set of stones that works from now on: a StoneBoard
};

struct SP_EightStone_Set : PacketRecord<PROTOCOL::SM_EIGHTSTONE_SET> {
    int iEightStoneSet = 0; // as in the request
    BalanceInfo m_Balance;  // the player's stats after the switch
};

struct CP_StatChange_Init : PacketRecord<PROTOCOL::CM_STATCHANGE_INIT, PROTOCOL::SM_STATCHANGE_RESULT> {};

struct CP_StatChange_Result : PacketRecord<PROTOCOL::CM_STATCHANGE_RESULT, PROTOCOL::SM_STATCHANGE_RESULT> {
    int i32_Type = 0; // an OptionDraw
    uint64_t ui32_ItemUnique = 0;
    uint64_t ui32_MaterialUnique = 0;
    WireArray<int, 2> i32LockArray; // the lines that aren't drawn again; unused entries are -1

    // one: the price of a single draw, by the stone and how many lines are locked
    static constexpr int PriceOf(int one, int draws) { return one * draws; }
};

struct SP_StatChange_Result : PacketRecord<PROTOCOL::SM_STATCHANGE_RESULT> {
    int i32_Result = 0; // result code
    uint64_t ui32_ItemUnique = 0;
    uint64_t ui32_MaterialUnique = 0;
    // The options that each draw has brought, packed as in ItemInfo_New::_ui32Identity.
    WireArray<uint32_t, 10> iStatIndex;
};

struct CP_StatChange_Choice : PacketRecord<PROTOCOL::CM_STATCHANGE_CHOICE, PROTOCOL::SM_STATCHANGE_CHOICE> {
    int iType = 0; // an OptionChoice
    uint64_t ui32_ItemUnique = 0;
};

struct SP_StatChange_Choice : PacketRecord<PROTOCOL::SM_STATCHANGE_CHOICE> {
    int i32_Result = 0; // result code
    uint64_t ui32_ItemUnique = 0;
    uint64_t ui32_MaterialUnique = 0;
};

struct CP_SINSUSELECT : PacketRecord<PROTOCOL::CM_SINSUSELECT, PROTOCOL::SM_SINSUSELECT> {
    int i32Type = 0; // a SpiritCall
    int i32SinsuIndex = 0;
};

struct SP_SINSUSELECT : PacketRecord<PROTOCOL::SM_SINSUSELECT> {
    int _i32Result = 0;     // result code
    int _i32UseSinsuId = 0; // the guardian that is now summoned; 0: none
};

struct CP_SINSUSCRAP : PacketRecord<PROTOCOL::CM_SINSUSCRAP, PROTOCOL::SM_SINSUSCRAP> {
    WireArray<int, 50> _i32ArrSinsu_Id; // the guardians that are taken apart; below, how many of each
    WireArray<int, 50> _i32ArrSinsu_Count;
};

struct SP_SINSUSCRAP : PacketRecord<PROTOCOL::SM_SINSUSCRAP> {
    int _i32Result = 0;                  // result code
    WireArray<int, 5> _i32Arr_ItemIndex; // the items that the player gets for them; below, how many of each
    WireArray<int, 5> _i32Arr_ItemCount;
    int _i32RewardPetExp = 0; // the experience that this has brought to the store
};

struct CP_SINSUGROW : PacketRecord<PROTOCOL::CM_SINSUGROW, PROTOCOL::SM_SINSUGROW> {
    int _i32Type = 0; // a GuardianGrowth
    int _i32SinsuId = 0;
    int _i32Exp = 0; // how much experience is taken from the store
};

struct SP_SINSUGROW : PacketRecord<PROTOCOL::SM_SINSUGROW> {
    int _i32Result = 0;  // result code
    int _i32Type = 0;    // as in the request; 0 only reports how things are now
    int _i32SinsuId = 0; // the guardian; 0: only the store has changed
    int _i32Exp = 0;     // the guardian's experience towards its next star
    int _i32Star = 0;
    int _i32PetExp = 0; // the experience that is left in the store

    bool IsAnswer() const { return _i32Type != 0; }
};

// Chooses the guardians in the slots beside the summoned guardian: first two main slots, then two others.
struct CP_SINSUSOKET : PacketRecord<PROTOCOL::CM_SINSUSOKET, PROTOCOL::SM_SINSUSOKET> {
    WireArray<int, 4> _i32ArrSinsuId; // 0 for an empty slot
};

// The slots as they are now; also sent after a refusal.
struct SP_SINSUSOKET : PacketRecord<PROTOCOL::SM_SINSUSOKET> {
    int _i32Result = 0;               // result code
    WireArray<int, 5> _i32ArrLevel;   // the level at which each slot opens, first three main ones; 0 for an open slot
    WireArray<int, 4> _i32ArrSinsuId; // the guardians beside the summoned one
    static_assert(Limits::MainGuardians + Limits::OtherGuardians <= decltype(_i32ArrLevel)::Count(),
                  "slots would be missing in this list");
};

// Clients never send this message.
struct CP_SINSULIST : PacketRecord<PROTOCOL::CM_SINSULIST> {};

struct SP_SINSULIST : PacketRecord<PROTOCOL::SM_SINSULIST> {
    // The guardians that the player has. Clients skip entries that aren't in their table of guardians.
    WireArray<SinsuInfo, 150> _ArrSinsuId;
};

struct SP_SinSu_Appear_New : PacketRecord<PROTOCOL::SM_SINSU_APPEAR_NEW> {
    uint32_t dwOwnerFieldunique = 0; // field id of the owner
    int iRealIndex = 0;              // the guardian; 0: none is shown
    int iSkinIndex = 0;              // other than 0: this guardian's look is shown instead
    int iSkinAwake = 0;              // the awakening of what is shown
};

struct SP_CHARACTER_UPGRADE : PacketRecord<PROTOCOL::SM_CHARACTER_UPGRADE> {
    uint32_t _ui32Fieldunique = 0; // the character's field id
    int _i32GradeJob = 0;          // a PCGrade_2914K
    int _i32PcIndex = 0;           // the body in which the character is shown; below, its own one
    int _i32OriginPcIndex = 0;
    int _i32AwakeTransIndex = 0;
};

struct CP_Training : PacketRecord<PROTOCOL::CP_TRAINING, PROTOCOL::SP_TRAINING> {
    int Int32Type = 0; // a TrainingAction
    int Int32TID = 0;  // the number of the training centre, also in the records below
    WireGap<4> gap20;
    int64_t Int64BuyCost = 0; // the amount of a bid
    int Int32BuyTime = 0;     // for how many hours the player pays
    WireGap<4> gap36;
};

struct SP_Training : PacketRecord<PROTOCOL::SP_TRAINING> {
    int Int32Type = 0; // as in the request, or a TrainingTime
    int Int32TID = 0;
    int Int32Result = 0; // result code
};

struct CP_Training_List : PacketRecord<PROTOCOL::CP_TRAINING_LIST, PROTOCOL::SP_TRAINING_LIST> {};

struct SP_Training_List : PacketRecord<PROTOCOL::SP_TRAINING_LIST> {
    WireArray<stTrainingCenterInfo, 28> _stTrainingCenterInfo;
};

struct CP_Training_Detail : PacketRecord<PROTOCOL::CP_TRAINING_DETAIL, PROTOCOL::SP_TRAINING_DETAIL> {
    int Int32TID = 0;
};

struct SP_Training_Detail : PacketRecord<PROTOCOL::SP_TRAINING_DETAIL> {
    int Int32TID = 0;
    WText<21> StringOwnerBangpaName;
    WireGap<2> gap58;
    stMunpaSymbolInfo Int32BangpaMarkID;
    uint32_t UInt32Detail1 = 0;      // packed as CentreDetail says
    uint32_t UInt32Detail2 = 0;      // how the owner has built up the centre: packed CentreStats
    uint32_t UInt32Cost = 0;         // the price of an hour
    uint32_t UInt32UseRemainSec = 0; // how many seconds the player has left in this centre
    uint32_t UInt32AuctionDate = 0;  // when the next auction begins
    uint32_t UInt32Exp = 0;          // the experience that the centre has in its grade
    uint32_t UInt32LvDownExp = 0;    // the experience that the centre needs to keep its grade
    int64_t Int64Money = 0;          // the income that the owner can pay out
    WText<100> StringIntro;
    uint32_t UInt32UpgradeCost = 0;             // the price of the next grade
    uint32_t UInt32CostChangeTimeStamp = 0;     // the server time from which the price can be changed again
    int64_t Int64PreviousAuctionWinningBid = 0; // what the clan has paid that won the last auction
    int Int32UseTrainingID = 0; // the centre in which the player trains now; below, the seconds that he has left there
    uint32_t UInt32UseTrainingRemainT = 0;
};

struct CP_Training_Auction : PacketRecord<PROTOCOL::CP_TRAINING_AUCTION, PROTOCOL::SP_TRAINING_AUCTION> {
    int Int32TID = 0;
};

struct SP_Training_Auction : PacketRecord<PROTOCOL::SP_TRAINING_AUCTION> {
    int Int32TID = 0;
    int64_t Int64PreviousAuctionWinningBid = 0;
    int64_t Int64MyAuctionBid = 0;  // what the player's clan has bid; 0: nothing
    int Int32AuctionBiddersCnt = 0; // how many clans have bid
    WireGap<4> gap36;
    int64_t Int64HighestBidAuctionBid = 0;
    uint32_t UInt32RemainSec = 0; // until the auction ends
    WireGap<4> gap52;
    int64_t Int64HoldBangPaCoin = 0; // what the clan has: coins, or diamonds for a centre that costs diamonds
};

struct CP_Training_Setting : PacketRecord<PROTOCOL::CP_TRAINING_SETTING, PROTOCOL::SP_TRAINING_SETTING> {
    int Int32Type = 0;      // a CentreSetting
    int64_t Int64Value = 0; // the new value: a price, a sum, a stat, or 1 to switch something on
    int Int32TID = 0;
    WireGap<4> gap28;
};

struct SP_Training_Setting : PacketRecord<PROTOCOL::SP_TRAINING_SETTING> {
    int Int32Type = 0;   // as in the request
    int Int32Result = 0; // result code
};

struct CP_Training_Setting_Intro
    : PacketRecord<PROTOCOL::CP_TRAINING_SETTING_INTRO, PROTOCOL::SP_TRAINING_SETTING_INTRO> {
    WText<100> StringIntro;
};

struct SP_Training_Setting_Intro : PacketRecord<PROTOCOL::SP_TRAINING_SETTING_INTRO> {
    int Int32Result = 0; // result code
    WText<100> StringIntro;
};

struct CP_Auto_Client : PacketRecord<PROTOCOL::CP_AUTO_CLIENT, PROTOCOL::SP_AUTO_CLIENT> {
    int Int32Type = 0;    // an OfflinePlay
    uint32_t _i32Etc = 0; // always 0
};

struct SP_Auto_Client : PacketRecord<PROTOCOL::SP_AUTO_CLIENT> {
    int Int32Type = 0;      // an OfflinePlay
    int Int32Result = 0;    // result code
    uint32_t UInt32Var = 0; // for how many seconds the character can still hunt without the player
};

struct SP_Auto_Info : PacketRecord<PROTOCOL::SP_AUTO_INFO> {
    int _i32Notice = 0;       // 1: the client shows a notice
    int _i32PlaySec = 0;      // for how many seconds the character has hunted alone
    int _i32RemainSecond = 0; // for how many seconds it can still do so today
    uint32_t _ui32Money = 0;  // what this has brought
    uint32_t _ui32ExpPer = 0; // clients ignore this value
    uint64_t _ui64Exp = 0;
    WireArray<stOfflinePickUpItem, 400> m_stItemList;
};

struct CP_SYNTHESIS_FULLSTACK_REQUSET
    : PacketRecord<PROTOCOL::CM_SYNTHESIS_FULLSTACK_REQUEST, PROTOCOL::SM_SYNTHESIS_FULLSTACK_REQUEST> {
    int i32RewardType = 0;  // a RewardType
    int i32RewardGrade = 0; // the counter that is full: one of those in SP_SYNTHESIS_FULLSTACK_COUNT

    // Counter 0 counts failures of grade 1, which bring a piece of grade 2.
    static constexpr int GradeOfFailures(int counter) { return counter + 1; }
    static constexpr int GradeOfGift(int counter) { return GradeOfFailures(counter) + 1; }
};

struct SP_SYNTHESIS_FULLSTACK_REQUSET : PacketRecord<PROTOCOL::SM_SYNTHESIS_FULLSTACK_REQUEST> {
    int i32Result = 0;
    int i32Type = 0; // a RewardType
};

struct CP_SYNTHESIS_FULLSTACK_COUNT
    : PacketRecord<PROTOCOL::CM_SYNTHESIS_FULLSTACK_COUNT, PROTOCOL::SM_SYNTHESIS_FULLSTACK_COUNT> {
    int i32Type = 0; // a RewardType
};

struct SP_SYNTHESIS_FULLSTACK_COUNT : PacketRecord<PROTOCOL::SM_SYNTHESIS_FULLSTACK_COUNT> {
    int i32Type = 0;                 // a RewardType
    WireArray<int, 3> i32Count;      // how many combinations have failed so far, for each grade that was tried
    WireArray<int, 3> i32TradeCount; // for how many failures the player gets one for free
};

struct CP_AVATAR_ENGRAVE : PacketRecord<PROTOCOL::CM_AVATAR_ENGRAVE, PROTOCOL::SM_AVATAR_ENGRAVE> {
    int _i32AvatarIndex = 0;         // the transform or the guardian
    uint64_t _i32MaterialUnique = 0; // the unique number of the item that is used up
};

struct SP_AVATAR_ENGRAVE : PacketRecord<PROTOCOL::SM_AVATAR_ENGRAVE> {
    int _i32Result = 0;
    int _i32AvatarIndex = 0;
    int _i32EngraveOption = 0; // the engraving that the transform has now
};

struct CP_TryAwake : PacketRecord<PROTOCOL::CM_TRY_AWAKE, PROTOCOL::SM_TRY_AWAKE> {
    int _i32TryPage = 0;           // the page of which the next node is opened
    int _i32SelectedItemIndex = 0; // the item with which the player pays
};

struct SP_TryAwake : PacketRecord<PROTOCOL::SM_TRY_AWAKE> {
    int _i32Result = 0;
    int _i32Awakening_NodeIndex = 0; // the node that was tried
};

// Clients never send this message.
struct CP_AllAwakeningData : PacketRecord<PROTOCOL::CM_AllAWAKENINGDATA> {};

struct SP_AllAwakeningData : PacketRecord<PROTOCOL::SM_AllAWAKENINGDATA> {
    int _i32padding = 0;
    WireArray<AwakeningData, 100> _awakeningDatas;
};

struct CP_Awake_Trans : PacketRecord<PROTOCOL::CM_AWAKE_TRANS, PROTOCOL::SM_AWAKE_TRANS> {
    int _i32Job = 0; // the awakening that begins, from 1; 0: it ends
};

struct SP_Awake_Trans : PacketRecord<PROTOCOL::SM_AWAKE_TRANS> {
    int _i32Result = 0;
    enum : int { Ended = 0, Began = 1 };
    int _i32type = 0;         // one of these values
    int _i32Awake = 0;        // the awakening; 0: none
    uint32_t _RemainTime = 0; // how many seconds are left; below, how many it lasts as a whole
    uint32_t _i32Origin_Total_UseableTime = 0;
};

struct SP_AwakeTimeUpdate : PacketRecord<PROTOCOL::SM_AWAKETIMEUPDATE> {
    int _i32Job = 0;             // the awakening that has changed
    uint32_t _i32RemainTime = 0; // as in SP_Awake_Trans, like the next one
    uint32_t _i32Origin_Total_UseableTime = 0;
};

// Replaces the words dwDetail to dwDetail4 in a character's PC_Info_New: others see his awakening and his title.
struct SP_AWAKE_APPEAR : PacketRecord<PROTOCOL::SM_AWAKE_APPEAR> {
    uint32_t _dwOwnerFieldunique = 0; // field id of the character
    uint32_t _dwDetail1 = 0;          // packed as PersonDetail says for dwDetail, and the next three for those after it
    uint32_t _dwDetail2 = 0;
    uint32_t _dwDetail3 = 0;
    uint32_t _dwDetail4 = 0;
};

struct SP_SOULFIRE_INFO : PacketRecord<PROTOCOL::SM_SOULFIRE_INFO> {
    int _i32SoulFireCount = 0;                             // the energy that the player has for soul fires
    WireArray<int, Limits::RoomForFires> _i32SoulFireList; // the step that each fire has reached
    // The level of each slot: first those of the first fire, then those of the next.
    WireArray<uint8_t, Limits::RoomForFires * Limits::RoomForFireSteps> _ui8SoulFireEnchantList;
};

struct SP_SOULFIRE_COUNT : PacketRecord<PROTOCOL::SM_SOULFIRE_COUNT> {
    int _i32SoulFireCount = 0; // the energy that the player has for soul fires
};

struct CP_SOULFIRE_ENFORCE : PacketRecord<PROTOCOL::CM_SOULFIRE_ENFORCE, PROTOCOL::SM_SOULFIRE_ENFORCE> {
    int _i32Type = 0;           // a SoulFireTry
    int _i32SoulFireNumber = 0; // the fire, counted from 1
    int _i32EnforceNumber = 0;  // the step or slot of the fire, counted from 1
};

struct SP_SOULFIRE_ENFORCE : PacketRecord<PROTOCOL::SM_SOULFIRE_ENFORCE> {
    int _i32Type = 0;           // as in the request
    int _i32Result = 0;         // 0, Failure::SlotNotRefined or a result code
    int _i32SoulFireNumber = 0; // as in the request
    int _i32EnforceNumber = 0;  // the step that the fire has reached, or the slot
    int _i32EnchantResult = 0;  // the slot's new level minus 1
};

struct CP_SOULFIRE_ONOFF : PacketRecord<PROTOCOL::CM_SOULFIRE_ONOFF, PROTOCOL::SM_SOULFIRE_ONOFF> {
    int _i32Type = 0; // 1 on, 0 off
};

struct SP_SOULFIRE_ONOFF : PacketRecord<PROTOCOL::SM_SOULFIRE_ONOFF> {
    int _i32Result = 0;
    int _i32Type = 0; // 1: on, other values: off
};

struct SP_RELICS_LIST : PacketRecord<PROTOCOL::SM_RELICS_LIST> {
    static constexpr int Relics = 120, PartsOfRelic = 20;
    WireArray<int, Relics> i32RelicsIndexList; // the relics; the list ends at the first 0
    int m_iPadding = 0;
    // For each relic, two bits for each of its parts, beginning with the lowest; 0: the player doesn't have the part.
    static constexpr int BitsOfPart = 2;
    WireArray<int64_t, Relics> i64RelicsList;
    // The values of 20 slots for each relic: those of the first relic, then those of the second, and so on.
    WireArray<int16_t, Relics * PartsOfRelic> i16ClimaxIndex;

    int GetClimaxValue(int iRelicIndex, int iClimaxIndex) const;
};

struct SP_RELICS_STRENGTH : PacketRecord<PROTOCOL::SM_RELICS_STRENGTH> {
    int i32RelicsStrength = 0; // the energy that the player has for relics
};

struct CP_RELICS_OPEN : PacketRecord<PROTOCOL::CM_RELICS_OPEN, PROTOCOL::SM_RELICS_OPEN> {
    int i32RelicsIndex = 0;   // a part of a relic: its row in the table of parts
    int i32MaterialIndex = 0; // the item that is used up
    int i32Type = 0;          // a RelicTry
};

struct SP_RELICS_OPEN : PacketRecord<PROTOCOL::SM_RELICS_OPEN> {
    int i32Result = 0;
    int i32RelicsIndex = 0;  // as in the request
    int i32RelicsOption = 0; // the stat that the part has got; 0: none
    int i32Type = 0;         // as in the request
};

struct SP_ZODIACSTONE : PacketRecord<PROTOCOL::SM_ZODIACSTONE> {
    int i32Index = 0; // the kind of stone
    int i32Count = 0; // how many the player has now
};

struct CP_ZODIACSTONE_COMBINE : PacketRecord<PROTOCOL::CM_ZODIACSTONE_COMBINE, PROTOCOL::SM_ZODIACSTONE_COMBINE> {
    WireArray<int, 40> i32CombineIndex; // the stones to combine, one group after another
};

struct SP_ZODIACSTONE_COMBINE : PacketRecord<PROTOCOL::SM_ZODIACSTONE_COMBINE> {
    int i32Result = 0;
    WireArray<int, 10> i32CombineIndex; // what has come of it
};

struct CP_EQUIP_ZODIACSTONE : PacketRecord<PROTOCOL::CM_EQUIP_ZODIACSTONE, PROTOCOL::SM_EQUIP_ZODIACSTONE> {
    int i32EquipType = 0;        // 0 to 11: an ordinary slot, 12: the bonus slot
    int i32EquipZodiacStone = 0; // the stone; 0 empties the slot
};

struct SP_EQUIP_ZODIACSTONE : PacketRecord<PROTOCOL::SM_EQUIP_ZODIACSTONE> {
    int i32Result = 0;
    WireArray<int, Limits::ZodiacSlots> i32EquipZodiacStone;
    int i32BonusZodiacStone = 0; // the stone in the bonus slot
};

// Pages, tabs, steps and options of the fortune are counted from 0.
struct CP_FORTUNE : PacketRecord<PROTOCOL::CM_FORTUNE, PROTOCOL::SM_FORTUNE> {
    int i32RequestType = 0; // a FortuneAction
    int i32PageIndex = 0;
    int i32TabIndex = 0;
    int i32StepIndex = 0;
    int i32Padding = 0;
    int64_t i64UseItemUnique = 0; // the stone that is used up
};

struct SP_FORTUNE : PacketRecord<PROTOCOL::SM_FORTUNE> {
    int i32Result = 0;
    int i32RequestType = 0; // as in the request
    WireArray<stFortunePage, 3> stFortuneList;
    WireArray<int, Limits::FortuneTabs> i32fortureActive; // for each tab, the page that is in force
};

struct CP_FORTUNE_LOCK : PacketRecord<PROTOCOL::CM_FORTUNE_LOCK, PROTOCOL::SM_FORTUNE_LOCK> {
    int i32PageIndex = 0;
    int i32TabIndex = 0;
    int i32StepIndex = 0;
    int i32OptionIndex = 0;
};

struct SP_FORTUNE_LOCK : PacketRecord<PROTOCOL::SM_FORTUNE_LOCK> {
    int i32Result = 0;
    int i32PageIndex = 0;
    int i32TabIndex = 0;
    int i32StepIndex = 0;
    int i32OptionIndex = 0;
};

struct CP_MAPAE : PacketRecord<PROTOCOL::CM_MAPAE, PROTOCOL::SM_MAPAE> {
    int i32RequestType = 0;    // an ENUM_MAPAE_REQUEST_TYPE
    int i32MapaeIndex = 0;     // the tablet
    int i32MapaeSlotIndex = 0; // the place where it is equipped, counted from 0
};

struct SP_MAPAE : PacketRecord<PROTOCOL::SM_MAPAE> {
    int i32Result = 0;
    int i32RequestType = 0; // as in the request
    int i32MapaeIndex = 0;
    int i32MapaeSlotIndex = 0;
    int i32DecompositionCount = 0; // how many pieces the player gets for the tablet that was taken apart
    Bool32 bLock;                  // whether the tablet is locked now
};

struct CP_MAPAE_UPGRADE : PacketRecord<PROTOCOL::CM_MAPAE_UPGRADE, PROTOCOL::SM_MAPAE_UPGRADE> {
    static constexpr int ResetPrice = 1000; // diamonds, for setting a tablet back to its beginning

    int i32RequestType = 0; // a TabletGrowth
    int i32MapaeIndex = 0;
    int i32StationIndex = 0; // the station where the tablet is raised, which decides the price
};

struct SP_MAPAE_UPGRADE : PacketRecord<PROTOCOL::SM_MAPAE_UPGRADE> {
    static constexpr int NoLuck = 1; // it was tried, and has failed
    int i32Result = 0;               // 0, NoLuck or a result code
    int i32MapaeIndex = 0;
    int i32RequestType = 0; // as in the request
    MapaeInfo NewMapae;
};

struct CP_MAPAE_AUTO : PacketRecord<PROTOCOL::CM_MAPAE_AUTO, PROTOCOL::SM_MAPAE_AUTO> {
    static constexpr int Most = 50; // tablets that can be taken apart at once

    WireArray<int, Most> i32MapaeDecompositionIndex; // the tablets that are taken apart
    int i32ScrapCount = 0;                           // how many entries are used
};

struct SP_MAPAE_AUTO : PacketRecord<PROTOCOL::SM_MAPAE_AUTO> {
    int i32Result = 0;
    int i32PieceCount = 0; // how many pieces this has brought
    WireArray<int, CP_MAPAE_AUTO::Most> i32MapaeDecompositionIndex;
    WireArray<int, CP_MAPAE_AUTO::Most> i32MapaeDecompositionCount; // how many of each are left
    int i32ScrapCount = 0;                                          // how many entries are used
};

struct SP_MAPAE_GET : PacketRecord<PROTOCOL::SM_MAPAE_GET> {
    int _i32MapaeDataIndex = 0; // the tablet
    int _i32MapaeCount = 0;     // how many of it the player has now
    int _i32MapaeLevel = 0;
    int _i32MapaeCollectionCount = 0; // how many tablets of this kind the player has ever got
};

struct SP_MAPAE_LIST : PacketRecord<PROTOCOL::SM_MAPAE_LIST> {
    WireArray<MapaeInfo, 80> _mapaeInven;
    WireArray<int, 8> _equipSlot;      // the tablet in each place
    WireArray<int, 5> _subSlotEnchant; // how far each place behind the main ones was raised
    static_assert(Limits::TabletLevels.size() <= decltype(_equipSlot)::size() &&
                      Limits::TabletLevels.size() - Limits::MainTablets <= decltype(_subSlotEnchant)::size(),
                  "slots would be missing in these lists");
    int _i32SkinMapaeIndex = 0; // the tablet whose mount others see
};

struct SP_MAPAE_PIECE : PacketRecord<PROTOCOL::SM_MAPAE_PIECE> {
    int _i32MapaePiece = 0; // how many pieces of tablets the player has
};

// How many tablets of each kind the player has ever got.
struct SP_MAPAE_COLLECTION : PacketRecord<PROTOCOL::SM_MAPAE_COLLECTION> {
    WireArray<int, 80> _i32CollectionIndex;
    WireArray<int, 80> _i32CollectionCount;
};

struct CP_SKIN_EQUIP : PacketRecord<PROTOCOL::CM_SKIN_EQUIP, PROTOCOL::SM_SKIN_EQUIP> {
    int i32Type = 0;  // an enum_AppearanceType
    int i32Index = 0; // the skin; 0 takes it off
};

struct SP_SKIN_EQUIP : PacketRecord<PROTOCOL::SM_SKIN_EQUIP> {
    int i32Result = 0;
    int i32Type = 0; // an enum_AppearanceType
    int i32Index = 0;
};

struct CP_MAPAE_EVOLUTION : PacketRecord<PROTOCOL::CM_MAPAE_EVOLUTION, PROTOCOL::SM_MAPAE_EVOLUTION> {
    int _i32MainMapeIndex = 0;           // the tablet that may become a better one
    WireArray<int, 4> _i32MaterialIndex; // the tablets that are used up
    static_assert(Limits::TabletsToEvolve - 1 <= decltype(_i32MaterialIndex)::Count(), "tablets would be missing here");
    int _i32StationIndex = 0;
};

struct SP_MAPAE_EVOLUTION : PacketRecord<PROTOCOL::SM_MAPAE_EVOLUTION> {
    int _i32Result = 0;
    Bool32 _bEvlolution; // it has succeeded
    int _i32NewMapaeIndex = 0;
    WireArray<MapaeInfo, 6> _stMapaeinfo; // the tablets of the request, as they are now
};

struct CP_ALL_EQUIP_ZODIACSTONE : PacketRecord<PROTOCOL::CM_ALL_EQUIP_ZODIACSTONE, PROTOCOL::SM_ALL_EQUIP_ZODIACSTONE> {
    WireArray<int, Limits::ZodiacSlots> i32EquipZodiacStone; // the stone in each slot
};

struct SP_ALL_EQUIP_ZODIACSTONE : PacketRecord<PROTOCOL::SM_ALL_EQUIP_ZODIACSTONE> {
    WireArray<int, Limits::ZodiacSlots> i32EquipZodiacStone;
};

struct CP_CLONE_SUMMON_PROCESS : PacketRecord<PROTOCOL::CM_CLONE_SUMMON_PROCESS, PROTOCOL::SM_CLONE_SUMMON_PROCESS> {
    int i32Padding = 0;
    int i32RequestType = 0; // a CloneCall
    int i32CloneIndex = 0;  // the number of the clone, here and below
};

struct SP_CLONE_SUMMON_PROCESS : PacketRecord<PROTOCOL::SM_CLONE_SUMMON_PROCESS> {
    int i32Result = 0;
    enum : int { HasCome, HasFallen, HasGone };
    int i32Type = 0;              // one of these values
    uint32_t ui32FieldUnique = 0; // the clone
};

struct CP_CLONE_INFO_LIST : PacketRecord<PROTOCOL::CM_CLONE_INFO_LIST, PROTOCOL::SM_CLONE_INFO_LIST> {
    int i32Padding = 0;
};

struct SP_CLONE_INFO_LIST : PacketRecord<PROTOCOL::SM_CLONE_INFO_LIST> {
    WireArray<stCloneInfo, 5> stCloneList;
    static_assert(Limits::Clones <= decltype(stCloneList)::Count(), "clones would be missing in this list");
};

struct CP_CLONE_INVEN_TRADE_ITEM
    : PacketRecord<PROTOCOL::CM_CLONE_INVEN_TRADE_ITEM, PROTOCOL::SM_CLONE_INVEN_TRADE_ITEM> {};

struct SP_CLONE_INVEN_TRADE_ITEM : PacketRecord<PROTOCOL::SM_CLONE_INVEN_TRADE_ITEM> {
    int i32Result = 0;
};

struct CP_UPDATE_CLONE_INVEN : PacketRecord<PROTOCOL::CM_UPDATE_CLONE_INVEN, PROTOCOL::SM_UPDATE_CLONE_INVEN> {};

// Everything that the clones have gathered.
struct SP_UPDATE_CLONE_INVEN : PacketRecord<PROTOCOL::SM_UPDATE_CLONE_INVEN> {
    int i32Coin = 0; // the coins that they have earned; below, the experience
    int i32Exp = 0;
    int i32Padding = 0;
    WireArray<ItemInfo_New, 100> stCloneItemList;
    static_assert(Limits::CloneThings <= decltype(stCloneItemList)::Count(), "things would be missing in this list");
};

struct CP_USER_PRESET : PacketRecord<PROTOCOL::CM_USER_PRESET, PROTOCOL::SM_USER_PRESET> {
    int i32PresetNumber = 0; // the equipment set that the player changes to, counted from 0
};

struct SP_USER_PRESET : PacketRecord<PROTOCOL::SM_USER_PRESET> {
    int padding = 0;
    WireArray<QuickSlotServerInfo, 50> myQuickSlot;
    WireArray<int, Limits::ZodiacSlots> EquipZodiacStone;
    int BonusZodiacStone = 0;
    int i32PresetNumber = 0; // the set that he wears now; above, what belongs to it
};

struct CP_USER_PRESET_OPEN : PacketRecord<PROTOCOL::CM_USER_PRESET_OPEN, PROTOCOL::SM_USER_PRESET_OPEN> {
    static constexpr int Price = 300; // diamonds
};

struct SP_USER_PRESET_OPEN : PacketRecord<PROTOCOL::SM_USER_PRESET_OPEN> {
    int i32Reset = 0;       // the result code
    int i32PresetCount = 0; // how many sets the player can use now
};

// A clone has found something.
struct SP_INSERT_CLONE_INVEN : PacketRecord<PROTOCOL::SM_INSERT_CLONE_INVEN> {
    int iPadding = 0;
    ItemInfo_New stCloneItemList;
};

// What the clones have gathered so far.
struct SP_UPDATE_CLONE_EXPCOIN : PacketRecord<PROTOCOL::SM_UPDATE_CLONE_EXPCOIN> {
    int i32Exp = 0;
    int i32Coin = 0;
};

struct CP_UPDATE_CLONE_NAME : PacketRecord<PROTOCOL::CM_UPDATE_CLONE_NAME, PROTOCOL::SM_UPDATE_CLONE_NAME> {
    int i32CloneIndex = 0;
    WText<21> strName;
    int16_t i16Padding = 0;
};

struct SP_UPDATE_CLONE_NAME : PacketRecord<PROTOCOL::SM_UPDATE_CLONE_NAME> {
    int i32Result = 0;
    int i32CloneIndex = 0;
    WText<21> strName;
    int16_t i16Padding = 0;
};

// Clients never send this message.
struct CP_UPDATE_CLONE_SETTING_INFO : PacketRecord<PROTOCOL::CM_UPDATE_CLONE_SETTING_INFO> {};

struct SP_UPDATE_CLONE_SETTING_INFO : PacketRecord<PROTOCOL::SM_UPDATE_CLONE_SETTING_INFO> {
    WireArray<::stCloneSetting, 5> stCloneSetting; // as SP_CLONE_INFO_LIST has room for
};

struct CP_UPDATE_CLONE_SETTING : PacketRecord<PROTOCOL::CM_UPDATE_CLONE_SETTING, PROTOCOL::SM_UPDATE_CLONE_SETTING> {
    int i32CloneIndex = 0;
    ::stCloneSetting stCloneSetting;
};

struct SP_UPDATE_CLONE_SETTING : PacketRecord<PROTOCOL::SM_UPDATE_CLONE_SETTING> {
    int i32Result = 0;
    int i32CloneIndex = 0;
    ::stCloneSetting stCloneSetting;
};

struct CP_OPEN_CLONE_COUNT : PacketRecord<PROTOCOL::CM_OPEN_CLONE_COUNT, PROTOCOL::SM_OPEN_CLONE_COUNT> {};

struct SP_OPEN_CLONE_COUNT : PacketRecord<PROTOCOL::SM_OPEN_CLONE_COUNT> {
    int i32Result = 0;
};

struct SP_USER_CONTENTS_POWER : PacketRecord<PROTOCOL::SM_USER_CONTENTS_POWER> {
    // How much each part of the game adds to the character's power; game/player/PowerParts.h names the entries.
    WireArray<int, 16> i32ContentsPower;
};

struct CP_GEM_LIST : PacketRecord<PROTOCOL::CM_GEM_LIST, PROTOCOL::SM_GEM_LIST> {};

struct SP_GEM_LIST : PacketRecord<PROTOCOL::SM_GEM_LIST> {
    int dwPadding = 0;
    WireArray<stGem, 600> stGemList;
    static_assert(Limits::Gems <= decltype(stGemList)::Count(), "gems would be missing in this list");
};

struct SP_GEM_GET : PacketRecord<PROTOCOL::SM_GEM_GET> {
    int i32GemIndex = 0; // the kind of gem
    int64_t i64GemUnique = 0;
};

struct CP_GEM_EQUIP : PacketRecord<PROTOCOL::CM_GEM_EQUIP, PROTOCOL::SM_GEM_EQUIP> {
    int i32Type = 0; // 1 puts the gem on, 0 takes it off
    int i32Page = 0; // counted from 0
    int i32Slot = 0; // the gem's colour minus 1, so 0 to 7
    int64_t i64GemUnique = 0;
};

struct SP_GEM_EQUIP : PacketRecord<PROTOCOL::SM_GEM_EQUIP> {
    int i32Result = 0;
    WireArray<stGemEquipSlot, 3> stEquipList; // all pages
};

struct CP_GEM_COMBINE : PacketRecord<PROTOCOL::CM_GEM_COMBINE, PROTOCOL::SM_GEM_COMBINE> {
    enum : int { ByHand = 0, Automatic = 1 };
    int i32Type = 0;                      // one of these values
    WireArray<int64_t, 40> i64UniqueList; // the gems to combine, one group after another
};

struct SP_GEM_COMBINE : PacketRecord<PROTOCOL::SM_GEM_COMBINE> {
    int i32Result = 0;
    int i32Type = 0; // as in the request
    int i32Padding = 0;
    WireArray<int, 10> i32CombineList; // the kinds of gems that have come of it; below, the gems themselves
    WireArray<int64_t, 10> i64UniqueList;
};

struct CP_GEM_LOCK : PacketRecord<PROTOCOL::CM_GEM_LOCK, PROTOCOL::SM_GEM_LOCK> {
    int i32Type = 0; // 1 locks, 0 unlocks
    int64_t i64GemUnique = 0;
};

struct SP_GEM_LOCK : PacketRecord<PROTOCOL::SM_GEM_LOCK> {
    int i32Type = 0; // as in the request
    int i32Result = 0;
};

struct CP_EMBLEM_LIST : PacketRecord<PROTOCOL::CM_EMBLEM_LIST, PROTOCOL::SM_EMBLEM_LIST> {};

struct SP_EMBLEM_LIST : PacketRecord<PROTOCOL::SM_EMBLEM_LIST> {
    WireArray<stEmblem, 200> _EmblemDataList;
};

struct SP_EMBLEM : PacketRecord<PROTOCOL::SM_EMBLEM> {
    int i32EmblemIndex = 0;
    int i32EmblemCount = 0; // how many of it the player has now
};

struct CP_EMBLEM_SLOT_OPEN : PacketRecord<PROTOCOL::CM_EMBLEM_SLOT_OPEN, PROTOCOL::SM_EMBLEM_SLOT_OPEN> {
    int i32Type = 0;           // an EmblemSlot
    int64_t i64ItemUnique = 0; // the equipment with the slots
};

struct SP_EMBLEM_SLOT_OPEN : PacketRecord<PROTOCOL::SM_EMBLEM_SLOT_OPEN> {
    int16_t i16Type = 0; // as in the request
    int16_t i16Result = 0;
    ItemInfo_New stIteminfo; // the equipment as it is now, here and below
};

struct CP_EMBLEM_OPTION_GACHA : PacketRecord<PROTOCOL::CM_EMBLEM_OPTION_GACHA, PROTOCOL::SM_EMBLEM_OPTION_GACHA> {
    int i32Slot = 0;        // counted from 0
    int i32EmblemIndex = 0; // the emblem that is used up
    int i32Padding = 0;
    int64_t i64ItemUnique = 0;
};

struct SP_EMBLEM_OPTION_GACHA : PacketRecord<PROTOCOL::SM_EMBLEM_OPTION_GACHA> {
    int i32EmblemIndex = 0;
    int i32EmblemCount = 0; // how many of it are left
    int i32Result = 0;
    ItemInfo_New stIteminfo;
};

struct CP_EMBLEM_COMBINE : PacketRecord<PROTOCOL::CM_EMBLEM_COMBINE, PROTOCOL::SM_EMBLEM_COMBINE> {
    WireArray<int, 40> i32EmblemCombineIndex; // the emblems to combine, one group after another
};

struct SP_EMBLEM_COMBINE : PacketRecord<PROTOCOL::SM_EMBLEM_COMBINE> {
    int i32Result = 0;
    WireArray<int, 40> i32EmblemCombineList; // what has come of it
};

// The emblems of one piece of equipment move to another.
struct CP_EMBLEM_SUCCESSION : PacketRecord<PROTOCOL::CM_EMBLEM_SUCCESSION, PROTOCOL::SM_EMBLEM_SUCCESSION> {
    int iPadding = 0;
    uint64_t i64TargetItemUnique = 0;   // the equipment that gets them
    uint64_t i64MaterialItemUnique = 0; // the equipment that loses them
};

struct SP_EMBLEM_SUCCESSION : PacketRecord<PROTOCOL::SM_EMBLEM_SUCCESSION> {
    int i32Result = 0;
    ItemInfo_New stIteminfo;
};

struct CP_FORTUNE_PRESET_INFO : PacketRecord<PROTOCOL::CM_FORTUNE_PRESET_INFO, PROTOCOL::SM_FORTUNE_PRESET_INFO> {};

struct SP_FORTUNE_PRESET_INFO : PacketRecord<PROTOCOL::SM_FORTUNE_PRESET_INFO> {
    // The page that each tab uses: first with the first equipment set, then with the others.
    WireArray<int, Limits::FortuneTabs * Limits::Presets> _i32FortunePreset;
};

struct CP_FORTUNE_PRESET : PacketRecord<PROTOCOL::CM_FORTUNE_PRESET, PROTOCOL::SM_FORTUNE_PRESET> {
    WireArray<int, Limits::FortuneTabs * Limits::Presets> _i32FortunePreset; // as in SP_FORTUNE_PRESET_INFO
};

struct SP_FORTUNE_PRESET : PacketRecord<PROTOCOL::SM_FORTUNE_PRESET> {
    int _i32Result = 0;
    WireArray<int, Limits::FortuneTabs * Limits::Presets> _i32FortunePreset;
};

struct CP_MAPAE_SLOT_ENCHANT : PacketRecord<PROTOCOL::CM_MAPAE_SLOT_ENCHANT, PROTOCOL::SM_MAPAE_SLOT_ENCHANT> {
    uint32_t i32SubSlotIndex = 0; // which place behind the main ones is raised, counted from 0
};

struct SP_MAPAE_SLOT_ENCHANT : PacketRecord<PROTOCOL::SM_MAPAE_SLOT_ENCHANT> {
    uint32_t i32Result = 0; // 0, Failure::TabletHasNoLuck or a result code
    uint32_t i32SubSlotIndex = 0;
    uint32_t i32SubSlotStep = 0; // how far it was raised
};

struct CP_ZODIAC_UPGRADE : PacketRecord<PROTOCOL::CM_ZODIAC_UPGRADE, PROTOCOL::SM_ZODIAC_UPGRADE> {
    int _i32UpgradeSlot = 0; // counted from 0
};

struct SP_ZODIAC_UPGRADE : PacketRecord<PROTOCOL::SM_ZODIAC_UPGRADE> {
    int _i32Result = 0;
    int _i32UpgradeSlot = 0;
    int _i32UpogradeLevel = 0; // the slot's level
};

struct CP_AWAKENING_TRY : PacketRecord<PROTOCOL::CM_AWAKENING_TRY, PROTOCOL::SM_AWAKENING_TRY> {
    int i32Type = 0;  // an enum_AwakenType
    int i32Index = 0; // the transform or guardian
};

struct SP_AWAKENING_TRY : PacketRecord<PROTOCOL::SM_AWAKENING_TRY> {
    int i32Type = 0; // as in the request
    int i32Index = 0;
    int i32Result = 0;
    int i32Step = 0; // the awakening that it has reached
};

struct SP_AWAKENING_POINT : PacketRecord<PROTOCOL::SM_AWAKENING_POINT> {
    int i32AwakenPoint = 0; // how many points for awakenings the player has
};

struct SP_MEDITATION_POINT : PacketRecord<PROTOCOL::SM_MEDITATION_POINT> {
    int i32MeditationPoint = 0; // how many points for meditation the player has
};

struct CP_MEDITATION_TRY : PacketRecord<PROTOCOL::CM_MEDITATION_TRY, PROTOCOL::SM_MEDITATION_TRY> {
    int i32Meditation_Tap = 0; // the tab of the window, counted from 0
};

struct SP_MEDITATION_TRY : PacketRecord<PROTOCOL::SM_MEDITATION_TRY> {
    int i32Meditation_Tap = 0;
    int i32MeditationStep = 0; // the step that it has reached
    int i32Result = 0;
};

struct CP_SOULFIRE_DETAIL_ONOFF : PacketRecord<PROTOCOL::CM_SOULFIRE_DETAIL_ONOFF, PROTOCOL::SM_SOULFIRE_DETAIL_ONOFF> {
    int _bSoulFireDetailOnOff = 0; // a bit for each soul fire that is to burn
};

struct SP_SOULFIRE_DETAIL_ONOFF : PacketRecord<PROTOCOL::SM_SOULFIRE_DETAIL_ONOFF> {
    int _i32Result = 0;
    int _bSoulFireDetailOnOff = 0; // a bit for each soul fire that burns
};

struct CP_REDRAWSELECT : PacketRecord<PROTOCOL::CM_REDRAWSELECT, PROTOCOL::SM_REDRAW> {
    int i32Type = 0;                     // a ConfirmType
    int i32RedrawUnique = 0;             // as iRedrawUnique in CP_REDRAW
    WireArray<int, 3> i32SelectedUnique; // the pieces of which the player wants one
};

struct CP_CHANGE_JOB : PacketRecord<PROTOCOL::CM_CHANGE_JOB, PROTOCOL::SM_CHANGE_JOB> {
    int _i32ChangeJobCode = 0;      // the class that the character changes to
    int _i32Type = 0;               // always 1
    int _i32ChangeGender = 0;       // a PCSex
    uint64_t _i64UseItemUnique = 0; // the unique number of the ticket
    // For each skill: its old number, its new number, and its proficiency.
    WireArray<stChangeSkill, 100> _stSkillList;
    // A bit for each registered item of the item sets, before the change: its row names the word (iSuJibItem_SaveGroup)
    // and the bit (iSuJibItem_SaveBit).
    WireArray<int, 400> _dwSujibList;
    WireArray<int, 400> _dwChangeSujibList; // the same for the items after the change
    // A bit for each entry of the item book, before the change: its row names the word (iGroupCnt) and the bit (iBit).
    WireArray<int, 100> _dwDogamList;
    WireArray<int, 100> _dwChangeDogamList; // the same for the items after the change
    // For each piece of equipment that changes: its unique number, its old and new item, and its three special effects
    // before and after (0: no effect).
    WireArray<stChangeItem, 200> _stItemList;
    WireArray<stChangeContent, 150> _stAvatarList; // the old and new number of each transform that changes
    WireArray<stChangeContent, 150> _stSinsuList;  // the same for each guardian
    WireArray<stChangeContent, 80> _stMapaeList;   // the same for each tablet
};

struct SP_CHANGE_JOB : PacketRecord<PROTOCOL::SM_CHANGE_JOB> {
    int _i32Type = 0; // as in the request
    int _i32Result = 0;
};

#pragma pack(pop)
