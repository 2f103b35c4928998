// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Login.h"

static_assert(sizeof(SkillServerInfo_New) == 12 && offsetof(SkillServerInfo_New, iSkillDetail) == 0 &&
              offsetof(SkillServerInfo_New, i32Proficiency) == 4 && offsetof(SkillServerInfo_New, iSkillExp) == 8);
static_assert(sizeof(ZodiacStone_Info) == 8 && offsetof(ZodiacStone_Info, iZodiacIndex) == 0 &&
              offsetof(ZodiacStone_Info, iZodiacCount) == 4);
static_assert(sizeof(CharSelect) == 132 && offsetof(CharSelect, charunique) == 0 &&
              offsetof(CharSelect, charJob) == 4 && offsetof(CharSelect, charLv) == 8 &&
              offsetof(CharSelect, charGender) == 12 && offsetof(CharSelect, name) == 16 &&
              offsetof(CharSelect, uDeleteTime) == 60 && offsetof(CharSelect, gName) == 64 &&
              offsetof(CharSelect, pcIndex) == 108 && offsetof(CharSelect, uMakeTime) == 112 &&
              offsetof(CharSelect, uSaveTime) == 116 && offsetof(CharSelect, uMapID) == 120 &&
              offsetof(CharSelect, uPos) == 124 && offsetof(CharSelect, iMainQuestIndex) == 128);
static_assert(sizeof(CharMadeInfo) == 4 && offsetof(CharMadeInfo, bCreate) == 0);
static_assert(sizeof(ChannelInfo) == 92 && offsetof(ChannelInfo, Index) == 0 && offsetof(ChannelInfo, WorldName) == 4 &&
              offsetof(ChannelInfo, ServerName) == 46 && offsetof(ChannelInfo, uState) == 88);
static_assert(sizeof(CP_Ping) == 16 && offsetof(CP_Ping, _Tick) == 12);
static_assert(sizeof(SP_Ping) == 16 && offsetof(SP_Ping, _Tick) == 12);
static_assert(sizeof(SP_Connected) == 12);
static_assert(sizeof(CP_Login) == 896 && offsetof(CP_Login, _os) == 12 && offsetof(CP_Login, token) == 16 &&
              offsetof(CP_Login, m_byIntegrityData) == 416);
static_assert(sizeof(SP_Login) == 84 && offsetof(SP_Login, byResult) == 12 && offsetof(SP_Login, dwAccountUID) == 16 &&
              offsetof(SP_Login, _ui32AccType) == 20 && offsetof(SP_Login, _ui32AccountLockTime) == 24 &&
              offsetof(SP_Login, i32AccLockType) == 28 && offsetof(SP_Login, wcLockComment) == 32 &&
              offsetof(SP_Login, i16AccCharCount) == 74 && offsetof(SP_Login, _i32AccSumPurchase) == 76 &&
              offsetof(SP_Login, _i32FirstLogin) == 80);
static_assert(sizeof(CP_DuplicateKill) == 412 && offsetof(CP_DuplicateKill, token) == 12);
static_assert(sizeof(SP_DuplicateKill) == 16 && offsetof(SP_DuplicateKill, iResult) == 12);
static_assert(sizeof(SP_JWT) == 416 && offsetof(SP_JWT, notdata) == 12 && offsetof(SP_JWT, szJWT) == 16);
static_assert(sizeof(CP_CharToken) == 1000 && offsetof(CP_CharToken, iType) == 12 &&
              offsetof(CP_CharToken, _os) == 16 && offsetof(CP_CharToken, token) == 20 &&
              offsetof(CP_CharToken, m_byIntegrityData) == 420 && offsetof(CP_CharToken, _OsVersion) == 900);
static_assert(sizeof(SP_CharToken) == 16 && offsetof(SP_CharToken, iResult) == 12);
static_assert(sizeof(SP_ChannelInfo) == 116 && offsetof(SP_ChannelInfo, SelectedServer) == 12 &&
              offsetof(SP_ChannelInfo, totalCnt) == 16 && offsetof(SP_ChannelInfo, curChannel) == 20 &&
              offsetof(SP_ChannelInfo, ChannelInfo) == 24);
static_assert(sizeof(CP_ChannelSelect) == 16 && offsetof(CP_ChannelSelect, channelSelect) == 12);
static_assert(sizeof(SP_CharINFO) == 156 && offsetof(SP_CharINFO, CharCnt) == 12 &&
              offsetof(SP_CharINFO, CharSlotCnt) == 16 && offsetof(SP_CharINFO, CurCharNum) == 20 &&
              offsetof(SP_CharINFO, charInfo) == 24);
static_assert(sizeof(SP_CharMadeInfo) == 16 && offsetof(SP_CharMadeInfo, madeInfo) == 12);
static_assert(sizeof(CP_CharCreate) == 76 && offsetof(CP_CharCreate, iType) == 12 &&
              offsetof(CP_CharCreate, iDelUnique) == 16 && offsetof(CP_CharCreate, Job) == 20 &&
              offsetof(CP_CharCreate, Gender) == 24 && offsetof(CP_CharCreate, Partisan) == 28 &&
              offsetof(CP_CharCreate, Name) == 32);
static_assert(sizeof(SP_CharCreate) == 24 && offsetof(SP_CharCreate, iType) == 12 &&
              offsetof(SP_CharCreate, iResult) == 16 && offsetof(SP_CharCreate, iCharUnique) == 20);
static_assert(sizeof(CP_CharSelect) == 24 && offsetof(CP_CharSelect, dwSelectUnique) == 12 &&
              offsetof(CP_CharSelect, ClientVer) == 16 && offsetof(CP_CharSelect, BundleVer) == 20);
static_assert(sizeof(SP_LoadCharacter) == 12);
static_assert(sizeof(SP_ZONE) == 16 && offsetof(SP_ZONE, mapIndex) == 12);
static_assert(sizeof(SP_MapLoad) == 20 && offsetof(SP_MapLoad, mapIndex) == 12 && offsetof(SP_MapLoad, position) == 16);
static_assert(sizeof(CP_MapLoad_End) == 12);
static_assert(
    sizeof(SP_MyCharacterInfo_New) == 29000 && offsetof(SP_MyCharacterInfo_New, dwFieldUnique) == 12 &&
    offsetof(SP_MyCharacterInfo_New, dwCharacterUnique) == 16 && offsetof(SP_MyCharacterInfo_New, expPoint) == 24 &&
    offsetof(SP_MyCharacterInfo_New, ItemLiveData) == 32 && offsetof(SP_MyCharacterInfo_New, InvenCnt) == 16032 &&
    offsetof(SP_MyCharacterInfo_New, u64ItemUnique) == 16040 &&
    offsetof(SP_MyCharacterInfo_New, balanceInfo) == 16856 && offsetof(SP_MyCharacterInfo_New, money) == 17184 &&
    offsetof(SP_MyCharacterInfo_New, mileage) == 17192 && offsetof(SP_MyCharacterInfo_New, applyingItemSet) == 17196 &&
    offsetof(SP_MyCharacterInfo_New, level) == 17200 && offsetof(SP_MyCharacterInfo_New, _PC_Info) == 17204 &&
    offsetof(SP_MyCharacterInfo_New, myQuickSlot) == 17408 && offsetof(SP_MyCharacterInfo_New, Skills) == 18608 &&
    offsetof(SP_MyCharacterInfo_New, ItemWarehouseData) == 19808 &&
    offsetof(SP_MyCharacterInfo_New, WherehoureCnt) == 25808 && offsetof(SP_MyCharacterInfo_New, dangun) == 25812 &&
    offsetof(SP_MyCharacterInfo_New, ZodiacStone) == 25816 &&
    offsetof(SP_MyCharacterInfo_New, EquipZodiacStone) == 26616 &&
    offsetof(SP_MyCharacterInfo_New, BonusZodiacStone) == 26664 && offsetof(SP_MyCharacterInfo_New, killCnt) == 26668 &&
    offsetof(SP_MyCharacterInfo_New, tendency) == 26672 && offsetof(SP_MyCharacterInfo_New, exConvictCnt) == 26676 &&
    offsetof(SP_MyCharacterInfo_New, dwBadgeInfo) == 26680 &&
    offsetof(SP_MyCharacterInfo_New, dwEventAccessSumTime) == 26684 &&
    offsetof(SP_MyCharacterInfo_New, NpcShopInfo_LimitData) == 26688 &&
    offsetof(SP_MyCharacterInfo_New, dwBitOnOff) == 27488 && offsetof(SP_MyCharacterInfo_New, iPosionQuick) == 27492 &&
    offsetof(SP_MyCharacterInfo_New, dwServerTimeStamp) == 27500 &&
    offsetof(SP_MyCharacterInfo_New, iGroupServerID) == 27504 &&
    offsetof(SP_MyCharacterInfo_New, iWorldCastleBuff) == 27508 &&
    offsetof(SP_MyCharacterInfo_New, _i32TradeFavorite) == 27512 &&
    offsetof(SP_MyCharacterInfo_New, _ui32MonsterCollection) == 27592 &&
    offsetof(SP_MyCharacterInfo_New, _i32MonsterCollectionGroupReward) == 28792 &&
    offsetof(SP_MyCharacterInfo_New, iConnectTime) == 28912 &&
    offsetof(SP_MyCharacterInfo_New, i32PresetCount) == 28916 &&
    offsetof(SP_MyCharacterInfo_New, _bHorseFlag) == 28920 &&
    offsetof(SP_MyCharacterInfo_New, iWorldHuntCost) == 28924 &&
    offsetof(SP_MyCharacterInfo_New, _i32UnionCost) == 28928 && offsetof(SP_MyCharacterInfo_New, _i32Pading) == 28932 &&
    offsetof(SP_MyCharacterInfo_New, _i32ZodiacStoneSlotInfo) == 28936 &&
    offsetof(SP_MyCharacterInfo_New, iBoostingServer) == 28984 && offsetof(SP_MyCharacterInfo_New, iPadding) == 28988 &&
    offsetof(SP_MyCharacterInfo_New, _i32AwakeningPoint) == 28992 &&
    offsetof(SP_MyCharacterInfo_New, _i32MeditationPoint) == 28996);
static_assert(sizeof(SP_Close) == 16 && offsetof(SP_Close, iType) == 12);
static_assert(sizeof(CP_Setting) == 44 && offsetof(CP_Setting, dwSettings) == 12);
static_assert(sizeof(SP_Setting) == 44 && offsetof(SP_Setting, dwSettings) == 12);
static_assert(sizeof(CP_New_Sync) == 16 && offsetof(CP_New_Sync, iType) == 12);
static_assert(sizeof(SP_New_Sync) == 16 && offsetof(SP_New_Sync, iType) == 12);
static_assert(sizeof(CP_GM_Msg) == 72 && offsetof(CP_GM_Msg, iType) == 12 && offsetof(CP_GM_Msg, iIndex) == 16 &&
              offsetof(CP_GM_Msg, iCnt) == 20 && offsetof(CP_GM_Msg, iCnt2) == 24 && offsetof(CP_GM_Msg, name) == 28 &&
              offsetof(CP_GM_Msg, uList) == 70);
static_assert(sizeof(SP_GM_Msg) == 24 && offsetof(SP_GM_Msg, iType) == 12 && offsetof(SP_GM_Msg, iData) == 16 &&
              offsetof(SP_GM_Msg, iFailType) == 20);
static_assert(sizeof(CP_Admin) == 32 && offsetof(CP_Admin, type) == 12 && offsetof(CP_Admin, param1) == 16 &&
              offsetof(CP_Admin, u64ItemUnique) == 24);
static_assert(sizeof(SP_Admin) == 64 && offsetof(SP_Admin, result) == 12 && offsetof(SP_Admin, type) == 16 &&
              offsetof(SP_Admin, item) == 24);
static_assert(sizeof(SP_Debuging) == 4120 && offsetof(SP_Debuging, iType) == 12 &&
              offsetof(SP_Debuging, RUnique) == 16 && offsetof(SP_Debuging, iMsgLength) == 20 &&
              offsetof(SP_Debuging, strMsg) == 24);
static_assert(sizeof(SP_ChannelSelect) == 16 && offsetof(SP_ChannelSelect, iResult) == 12);
static_assert(sizeof(CP_Get_ServerList) == 16 && offsetof(CP_Get_ServerList, Server) == 12);
static_assert(sizeof(SP_Server_ErrorNotice) == 120 && offsetof(SP_Server_ErrorNotice, dwBitMsgType) == 12 &&
              offsetof(SP_Server_ErrorNotice, ServerMsg) == 16);
static_assert(sizeof(SP_Timestamp) == 16 && offsetof(SP_Timestamp, uVarTime) == 12);
static_assert(sizeof(CP_TIMESTAMP_REQUEST) == 16 && offsetof(CP_TIMESTAMP_REQUEST, dwTimestamp_client) == 12);
static_assert(sizeof(SP_TIMESTAMP_REQUEST) == 20 && offsetof(SP_TIMESTAMP_REQUEST, dwTimestamp_client) == 12 &&
              offsetof(SP_TIMESTAMP_REQUEST, dwTimestamp_server) == 16);
static_assert(sizeof(CP_ErrorLog) == 1316 && offsetof(CP_ErrorLog, osType) == 12 &&
              offsetof(CP_ErrorLog, strCondition) == 16 && offsetof(CP_ErrorLog, strStackTrace) == 216 &&
              offsetof(CP_ErrorLog, strType) == 1216);
static_assert(sizeof(CP_ServerMoveInfo) == 16 && offsetof(CP_ServerMoveInfo, iRequestType) == 12);
static_assert(sizeof(SP_ServerMoveInfo) == 180 && offsetof(SP_ServerMoveInfo, dwServerInfo) == 12 &&
              offsetof(SP_ServerMoveInfo, dwServerMoveFlag) == 172 && offsetof(SP_ServerMoveInfo, dwMoveFlag) == 176);
static_assert(sizeof(CP_Request_StoreInfo) == 16 && offsetof(CP_Request_StoreInfo, iRequestType) == 12);
static_assert(sizeof(SP_Reply_StoreInfo) == 20 && offsetof(SP_Reply_StoreInfo, iRequestType) == 12 &&
              offsetof(SP_Reply_StoreInfo, iReplyStoreInfo) == 16);
static_assert(sizeof(CP_TEST) == 28 && offsetof(CP_TEST, iGrade) == 12 && offsetof(CP_TEST, iJob) == 16 &&
              offsetof(CP_TEST, iGender) == 20 && offsetof(CP_TEST, iGroupJob) == 24);
static_assert(sizeof(SP_TEST) == 36 && offsetof(SP_TEST, dwFieldunique) == 12 && offsetof(SP_TEST, iGrade) == 16 &&
              offsetof(SP_TEST, iJob) == 20 && offsetof(SP_TEST, iGender) == 24 && offsetof(SP_TEST, iGroupJob) == 28 &&
              offsetof(SP_TEST, iPCIndex) == 32);
static_assert(sizeof(SP_LATENCY_STAT) == 12);
static_assert(sizeof(SP_HiddenSetting) == 16 && offsetof(SP_HiddenSetting, _ui32Settings) == 12);
static_assert(sizeof(CP_RETURN_CHARSELECT) == 16 && offsetof(CP_RETURN_CHARSELECT, _i32Type) == 12);
static_assert(sizeof(SP_RETURN_CHARSELECT) == 20 && offsetof(SP_RETURN_CHARSELECT, _i32Result) == 12 &&
              offsetof(SP_RETURN_CHARSELECT, _i32Type) == 16);
static_assert(sizeof(SP_UI_HIDE_FLAG) == 20 && offsetof(SP_UI_HIDE_FLAG, _ui32UIType) == 12 &&
              offsetof(SP_UI_HIDE_FLAG, _ui32Flag) == 16);
static_assert(sizeof(SP_ERROR_MSG) == 16 && offsetof(SP_ERROR_MSG, _i32ErrorNum) == 12);
static_assert(sizeof(CP_LOGIN_READY_QUEUE) == 16 && offsetof(CP_LOGIN_READY_QUEUE, i32Type) == 12);
static_assert(sizeof(SP_LOGIN_READY_QUEUE) == 24 && offsetof(SP_LOGIN_READY_QUEUE, i32Result) == 12 &&
              offsetof(SP_LOGIN_READY_QUEUE, i32Type) == 16 && offsetof(SP_LOGIN_READY_QUEUE, i32QueueNumber) == 20);
static_assert(sizeof(SP_USER_CHARSELECT_OUT) == 12);
static_assert(sizeof(SP_STIFFNESS) == 24 && offsetof(SP_STIFFNESS, _dwFieldUnique) == 12 &&
              offsetof(SP_STIFFNESS, _dwAttackerFieldUnique) == 16 && offsetof(SP_STIFFNESS, _Index) == 20);
static_assert(sizeof(CP_UI_OPEN) == 16 && offsetof(CP_UI_OPEN, i32UINumber) == 12);
static_assert(sizeof(SP_UI_OPEN) == 20 && offsetof(SP_UI_OPEN, i32Result) == 12 &&
              offsetof(SP_UI_OPEN, i32UINumber) == 16);
static_assert(sizeof(SP_UI_LOCK) == 20 && offsetof(SP_UI_LOCK, i32Type) == 12 &&
              offsetof(SP_UI_LOCK, i32UINumber) == 16);
static_assert(sizeof(SP_LOGIN_UI_LOCK) == 812 && offsetof(SP_LOGIN_UI_LOCK, bUILockArray) == 12);
static_assert(sizeof(SP_UI_TIME_SETTING) == 28 && offsetof(SP_UI_TIME_SETTING, _i32Type) == 12 &&
              offsetof(SP_UI_TIME_SETTING, _i32Index) == 16 && offsetof(SP_UI_TIME_SETTING, _i32Value) == 20 &&
              offsetof(SP_UI_TIME_SETTING, _dwTime) == 24);
static_assert(sizeof(CP_REQUEST_ACCOUNT_SMS) == 12);
static_assert(sizeof(SP_REQUEST_ACCOUNT_SMS) == 16 && offsetof(SP_REQUEST_ACCOUNT_SMS, i32Result) == 12);
static_assert(sizeof(CP_CHARACTER_MAKEABLE) == 12);
static_assert(sizeof(SP_CHARACTER_MAKEABLE) == 16 && offsetof(SP_CHARACTER_MAKEABLE, i32Result) == 12);
static_assert(sizeof(SP_REGIST_UI) == 16 && offsetof(SP_REGIST_UI, _i32FieldUnique) == 12);
static_assert(sizeof(SP_MYCHARACTERINFO_SUB) == 60 && offsetof(SP_MYCHARACTERINFO_SUB, i32LastSinsu) == 12 &&
              offsetof(SP_MYCHARACTERINFO_SUB, i32LastTransform) == 16 &&
              offsetof(SP_MYCHARACTERINFO_SUB, _i32MeditationList) == 20);
