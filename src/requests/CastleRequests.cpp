/*
 * Builds the requests about castles, their armies, dungeons and taxes, and about factions, and
 * passes them to Requests::Send. Most methods only copy their arguments into a packet and choose
 * whether the input is locked for it. A few do more: they drop or refuse a request, clear old
 * data, or note in Game() what the answer will leave out. CastleProcess_2914kM is the common exit
 * for the orders in CastleOrders, and AskDisposition the one for changes of faction.
 */
#include "requests/CastleRequests.h"

#include "game/GameMain.h"
#include "game/rules/CampRulesCheck.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleBattles.h"
#include "requests/MustWaitFor.h"
#include "tables/TextDataHolder.h"
#include "tables/castles/TextData_CastleInfo_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- The server's castle, and the castle of servers

void CastleRequests::SendCastleInfo(int iCastleIndex) {
    // A castle that the table doesn't know is dropped silently: nothing is sent, so no answer will
    // come, and the caller isn't told.
    if (!TextDataHolder::GetTextData_CastleInfo_New().m_dicTextData_CastleTypeInfo_New.Contains(iCastleIndex)) return;
    CP_TAVRIN_CASTLE_INFO packet;
    packet.i32CastleIndex = iCastleIndex;
    Requests::Send(packet, Requests::NoLock, "CM_TAVRIN_CASTLE_INFO : {}", iCastleIndex);
}

void CastleRequests::SendCastleDeclareUI(int iCastleIndex) {
    CP_TAVRIN_CASTLE_DECLARE_UI packet;
    packet.i32CastleIndex = iCastleIndex;
    // This lock is shared by the requests about declarations, tariffs and dungeons in this file,
    // so a change to the way it is released concerns them all.
    Requests::Send(packet, UILock::CastleProcess, "CM_TAVRIN_CASTLE_DECLARE_UI : {}", iCastleIndex);
}

void CastleRequests::SendCastleDeclareList(int iCastleIndex, int iUiType) {
    CP_TAVRIN_CASTLE_DECLARE_LIST packet;
    packet.i32CastleIndex = iCastleIndex;
    packet.I32UIType = iUiType;
    // With DeclareList::NoLonger the request goes without the lock; the other list types take it.
    Requests::Send(packet, Requests::LockIf(iUiType != DeclareList::NoLonger, UILock::CastleProcess),
                   "CM_TAVRIN_CASTLE_DECLARE_LIST : {} / {}", iCastleIndex, iUiType);
}

// The cost is a plain int here, whereas CastleOrders::Declare has 64 bits for its coins. A caller
// with a larger sum must not narrow it unnoticed.
void CastleRequests::SendCastleDeclare(int iCastleIndex, int iDeclareCost, int iType) {
    CP_TAVRIN_CASTLE_DECLARE packet;
    packet.i32CastleIndex = iCastleIndex;
    packet.i32DeclareCost = iDeclareCost;
    packet.i32Type = iType;
    Requests::Send(packet, UILock::CastleProcess, "CM_TAVRIN_CASTLE_DECLARE : {} / {} / {}", iCastleIndex, iDeclareCost,
                   iType);
}

// The warp index is sent with every type, so the type decides whether it matters.
void CastleRequests::SendCastleBattleMap(int iCastleIndex, int iType, int iWarpIndex) {
    CP_TAVRIN_CASTLE_BATTLEMAP packet;
    packet.i32CastleIndex = iCastleIndex;
    packet.i32Type = iType;
    packet.i32WarpIndex = iWarpIndex;
    Requests::Send(packet, UILock::CastleProcess, "CM_TAVRIN_CASTLE_BATTLEMAP : {} / {} / {}", iCastleIndex, iType,
                   iWarpIndex);
}

void CastleRequests::SendMunpaCastleInfo() {
    Requests::Send(CP_MUNPA_CASTLE_INFO(), UILock::CastleProcess, "CM_MUNPA_CASTLE_INFO : ");
}

// Returns false if an earlier tariff request is still unanswered, and otherwise what Send returns.
// Callers should show the new tariff as requested only on true.
bool CastleRequests::SendMunpaSettingCastleTariff(int iCastleIndex, int iType, int iValue) {
    // The answer doesn't say for which castle it is.
    if (MustWaitFor(CP_MUNPA_SETTING_CASTLE_TARIFF::ProtocolId)) return false;
    // Castle and type are noted before sending, so that they are in place when the answer arrives.
    // Doing this ahead of the check above would relabel the answer that is still awaited.
    Game()._iTariffCastleIndex = iCastleIndex;
    Game()._iTariffCostType = iType;
    CP_MUNPA_SETTING_CASTLE_TARIFF packet;
    packet.i32CastleIndex = iCastleIndex;
    packet.i32Type = iType;
    packet.i32Value = iValue;
    return Requests::Send(packet, UILock::CastleProcess, "CM_MUNPA_SETTING_CASTLE_TARIFF : {} / {} / {}", iCastleIndex,
                          iType, iValue);
}

void CastleRequests::SendMunpaCastleTariffDistribution(int iCastleIndex, int iType) {
    CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION packet;
    packet.i32CastleIndex = iCastleIndex;
    packet.i32Type = iType;
    Requests::Send(packet, UILock::CastleProcess, "CM_MUNPA_CASTLE_TARIFF_DISTRIBUTION : {} / {}", iCastleIndex, iType);
}

void CastleRequests::SendMunpaWorldCastleInfo() {
    Requests::Send(CP_MUNPA_WORLD_CASTLE_INFO(), "CM_MUNPA_WORLD_CASTLE_INFO : ");
}

void CastleRequests::SendWorldCastleNpcHpBroadcast() {
    Requests::Send(CP_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST(), "CM_TAVRIN_WORLD_CASTLE_NPC_HP_BROADCAST : ");
}

// --- Armies of servers

void CastleRequests::SendWorldCastleArmySet() {
    Requests::Send(CP_WORLD_TAVRIN_ARMY_SETTING_CLICK(), "CM_WORLD_TAVRIN_ARMY_SETTING_CLICK : ");
}

// All three settings go out together, so a caller who changes one must pass the present values of
// the other two.
void CastleRequests::SendWorldCastleArmySetChange(int iReward, int iPower, int iJoinType) {
    CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE packet;
    packet.i32RewardPercent = iReward;
    packet.i32CombatPower = iPower;
    packet.i32JoinType = iJoinType;
    Requests::Send(packet, "CM_WORLD_TAVRIN_ARMY_SETTING_CHANGE : {} / {} / {}", iReward, iPower, iJoinType);
}

void CastleRequests::SendWorldCastleArmyListJoint(int iType) {
    CP_WORLD_TAVRIN_ARMY_LIST_JOIN packet;
    packet.i32Type = iType;
    Requests::Send(packet, "CM_WORLD_TAVRIN_ARMY_LIST_JOIN : {}", iType);
}

// One message serves for several decisions about a player; iType tells which one, and iCharUnique
// whom it concerns.
void CastleRequests::SendWorldCastleMasterProcess(int iType, int iCharUnique) {
    CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS packet;
    packet.i32Type = iType;
    packet.i32CharUnique = iCharUnique;
    Requests::Send(packet, "CM_WORLD_TAVRIN_MASTER_ARMY_PROCESS : {} / {}", iType, iCharUnique);
}

void CastleRequests::SendWorldCastleUserList() {
    Requests::Send(CP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK(), "CM_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK : ");
}

void CastleRequests::SendWorldCastleUserHistory() {
    Requests::Send(CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK(), "CM_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK : ");
}

void CastleRequests::SendWorldCastleUserRank() {
    Requests::Send(CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK(), "CM_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK : ");
}

// --- Dungeons under castles

void CastleRequests::SendCastleDungeonStart(int iDungeonIndex) {
    CP_MUNPA_CASTLE_RAID_DUNGEON_START packet;
    packet.i32DungeonIndex = iDungeonIndex;
    Requests::Send(packet, UILock::CastleProcess, "CM_MUNPA_CASTLE_RAID_DUNGEON_START : {}", iDungeonIndex);
}

// Index, floor and type are passed on unchecked, and the server has to judge whether the player
// may enter.
void CastleRequests::SendCastleDungeonEnter(int iDungeonIndex, int iDungeonFloor, int iType) {
    CP_MUNPA_CASTLE_RAID_DUNGEON_ENTER packet;
    packet.i32DungeonIndex = iDungeonIndex;
    packet.i32DungeonFloor = iDungeonFloor;
    packet.i32Type = iType;
    Requests::Send(packet, UILock::CastleProcess, "CM_MUNPA_CASTLE_RAID_DUNGEON_ENTER : {} / {} / {}", iDungeonIndex,
                   iDungeonFloor, iType);
}

void CastleRequests::SendCastleDungeonInfo(int iDungeonIndex) {
    CP_MUNPA_CASTLE_RAID_DUNGEON_INFO packet;
    packet.i32DungeonIndex = iDungeonIndex;
    Requests::Send(packet, UILock::CastleProcess, "CM_MUNPA_CASTLE_RAID_DUNGEON_INFO : {}", iDungeonIndex);
}

// --- Older sieges

void CastleRequests::GetCastleInfo() {
    Requests::Send(CP_CastleInfo(), UILock::CP_CastleInfo, "CM_CASTLE_INFO : ");
}

// Clears before it sends, since entries that arrive one by one are added to what is there.
// Otherwise those of the castle viewed before would stay among the new ones. Until the first
// message comes, and also if there are no declarations, the list is empty.
void CastleRequests::GetCastleInfo_Declare(int iCastleIndex) {
    Game().dic_DeclareInfo.Clear(); // the server sends each declaration in a message of its own
    CP_CastleInfo_Declare_Info packet;
    packet._i32CastleIndex = iCastleIndex;
    Requests::Send(packet, UILock::CP_CastleInfo, "CM_CASTLE_DECLARE_INFO : {}", iCastleIndex);
}

// With locks false the list can be refreshed without holding up the player's input.
void CastleRequests::GetCastleChallengeInfo(int castleID, bool locks) {
    CP_CastleChallengeInfo packet;
    packet.iCastleID = castleID;
    Requests::Send(packet, Requests::LockIf(locks, UILock::CP_CastleChallengeInfo), "CM_CASTLE_CHALLENGE_LIST : {}",
                   castleID);
}

// The meaning of the three values depends on iType, so they are passed on without being
// interpreted. Move with place 2, for example, arrives as iValue_1 = 2 and zeros in the other two.
void CastleRequests::CastleProcess_2914kM(int iType, int iCastleIndex, int64_t iValue_1, int iValue_2,
                                          uint32_t iValue_3) {
    CP_CastleProcess packet;
    packet._i32Type = iType;
    packet._i32CastleIndex = iCastleIndex;
    packet._i64Value1 = iValue_1;
    packet._i32Value2 = iValue_2;
    packet._i32Value3 = iValue_3;
    // UILock::CP_CastleProcess is not the UILock::CastleProcess used further up. The names are
    // easily confused, and releasing one is not releasing the other.
    Requests::Send(packet, UILock::CP_CastleProcess);
}

void CastleRequests::GetCastleUpgradeInfo(int castleID) {
    CP_CastleUpgradeInfo packet;
    packet.iCastleID = castleID;
    Requests::Send(packet, UILock::CP_CastleUpgradeInfo, "CM_CASTLE_MANAGE_INFO : ");
}

void CastleRequests::GetMercenaryList(int castleID) {
    CP_MercenaryList packet;
    packet.iCastleID = castleID;
    Requests::Send(packet, UILock::CP_MercenaryList, "CM_CASTLE_MERCENARY_LIST : ");
}

// Takes no castle, unlike its neighbours. The flag works as in GetCastleChallengeInfo.
void CastleRequests::GetMercenaryRecruitList(bool locks) {
    Requests::Send(CP_MercenaryRecruitList(), Requests::LockIf(locks, UILock::CP_MercenaryRecruitList),
                   "CM_CASTLE_MERCENARY_RECRUIT_LIST : ");
}

void CastleRequests::GetMercenaryRequestList(int castleID) {
    CP_Mercenary_RequestList packet;
    packet.iCastleID = castleID;
    Requests::Send(packet, UILock::CP_MercenaryRequestList, "CM_MERCENARY_REQUESTLIST : ");
}

void CastleRequests::GetMercenaryRewardList(int castleID) {
    CP_MercenaryRewardList packet;
    packet.iCastleID = castleID;
    Requests::Send(packet, UILock::CP_MercenaryRewardList, "CM_CASTLE_MERCENARY_REWARD_LIST : ");
}

void CastleRequests::Request_CastleWorldMapInfo() {
    Requests::Send(CP_CASTLE_WORLDMAPINFO(), "CM_CASTLE_WORLDMAPINFO : ");
}

// Asks about a single i32Unique and names NoLock expressly, so the player can go on using the map
// meanwhile.
void CastleRequests::Request_CastleWorldMapInfo_Pos(int i32Unique) {
    CP_CASTLE_WORLDMAPINFO_POS packet;
    packet.i32_Unique = i32Unique;
    Requests::Send(packet, Requests::NoLock, "CM_CASTLE_WORLDMAP_POS : {}", i32Unique);
}

void CastleRequests::Request_Castle_Enter() {
    Requests::Send(CP_CASTLE_ENTER(), "CM_CASTLE_ENTER : ");
}

void CastleRequests::Request_CastleBossInfo() {
    Requests::Send(CP_CASTLE_BOSS_INFO(), "CM_CASTLE_BOSS_INFO : ");
}

// --- Taxes

void CastleRequests::Tax() {
    Requests::Send(CP_Tax(), UILock::CP_Tax, "CM_TAX : ");
}

// Has the same lock as Tax, although it is a different message with an answer of its own.
void CastleRequests::Castle_Tax_UI() {
    Requests::Send(CP_Castle_Tax_UI(), UILock::CP_Tax, "CP_Castle_Tax_UI : ");
}

// --- The contest of the clans of several servers

void CastleRequests::SetWorldBangPaInfo() {
    Requests::Send(CP_WORLDBANGPA_OPEN(), "CM_WORLDBANGPA_OPEN : ");
}

void CastleRequests::ClickRanking_WorldBangPa(int type) {
    CP_WORLDBANGPA_RANKING packet;
    packet._i32Type = type;
    Requests::Send(packet, "CM_WORLDBANGPA_RANKING : {}", type);
}

void CastleRequests::ClickEnter_WorldBangPa() {
    Requests::Send(CP_WORLDBANGPA_ENTER(), "CM_WORLDBANGPA_ENTER : ");
}

void CastleRequests::ClickOut_WorldBangPa() {
    Requests::Send(CP_WORLDBANGPA_OUT(), "CM_WORLDBANGPA_OUT : ");
}

// --- Factions

void CastleRequests::RequestMyCampInfo(int iType) {
    // Asked without a lock, unlike RequestCamp and RequestCampRankList, which hold the input under
    // separate locks.
    CP_CAMP_LAST_INFO packet;
    packet.iType = iType;
    Requests::Send(packet, Requests::NoLock, "CM_CAMP_LAST_INFO : {}", iType);
}

// The notice is sent with every type. In the log it is an argument and not part of the format, so
// braces typed by a player aren't read as placeholders.
void CastleRequests::RequestCamp(int iType, const std::string& strNotice) {
    CP_CAMP packet;
    packet.iType = iType;
    packet.strNotice = strNotice;
    Requests::Send(packet, UILock::Camp_Info, "CM_CAMP : iType : {} strNotice : {}", iType, strNotice);
}

void CastleRequests::RequestCampRankList(int iType) {
    CP_CAMP_IFNO packet;
    packet.iPageType = iType;
    Requests::Send(packet, UILock::Camp_RankList, "CM_CAMP_IFNO :  Type : {}", iType);
}

// Only asks about the waiting time. It uses the same message as the change itself, and nothing but
// the type keeps the two apart.
void CastleRequests::ReQuest_Select_Partisan_CoolCheck(uint32_t ui32FieldUnique) {
    AskDisposition(ui32FieldUnique, CP_DISPOSITION_CHANGE_enum_Type::CheckCoolTime);
}

void CastleRequests::ReQuest_Select_Partisan(uint32_t ui32FieldUnique, PCPartisan_2914K eWantNewPCPartisan_2914K) {
    // WhyNotJoin gives null if joining is allowed, otherwise the key of the words to show.
    // Checking first spares the server a request that the client can already refuse.
    if (const char* refusal = CampRulesCheck::WhyNotJoin(eWantNewPCPartisan_2914K)) return ToastWords(refusal);
    switch (eWantNewPCPartisan_2914K) {
    case PCPartisan_2914K::Jeongpa: return AskDisposition(ui32FieldUnique, CP_DISPOSITION_CHANGE_enum_Type::ToJungpa);
    case PCPartisan_2914K::Sapa: return AskDisposition(ui32FieldUnique, CP_DISPOSITION_CHANGE_enum_Type::ToSapa);
    // A value other than the two factions is logged and nothing is sent, so no lock is taken that
    // would wait for an answer.
    default: Log::Error("NetworkMain -  ReQuest_Select_Partisan  Error {}", EnumName(eWantNewPCPartisan_2914K));
    }
}

// The type is sent as its number, which must agree with the server's. The log has the name as
// well, so that a check can be told from a change when reading it.
void CastleRequests::AskDisposition(uint32_t npcUnique, CP_DISPOSITION_CHANGE_enum_Type type) {
    CP_DISPOSITION_CHANGE packet;
    packet._ui32TargetNpcFieldUnique = npcUnique;
    packet._i32Disposition = ToInt(type);
    Requests::Send(packet, UILock::DISPOSITION_CHANGE, "CP_DISPOSITION_CHANGE : {} / {} / {}", npcUnique, ToInt(type),
                   EnumName(type));
}
