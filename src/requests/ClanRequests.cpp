/*
 * Packs the player's wishes about clans into packets and sends them; the answers arrive elsewhere.
 * MunpaProcess has the most rules: ClanChangedBy finds the clan whose members would change,
 * IsBoundBySiege looks it up among the castles, the words are checked, and only then is anything
 * sent. MunpaTarget and MunpaTargetRank carry what the answer leaves out, so they may change only
 * when no earlier answer is missing. Other requests differ mainly in whether they take a UILock,
 * and a few refuse to go out while an answer is awaited.
 */
#include "requests/ClanRequests.h"

#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/ClanActions.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "world/field/FieldObjectManage.h"

// --- Membership

void ClanRequests::GetMunpaList(int iType, int iSetting, const std::string& strSearch) {
    CP_Munpa_List packet;
    packet.iType = iType;
    packet.iSetting = iSetting;
    packet.strSearch = strSearch;
    Requests::Send(packet, UILock::GetMunpaList, "CM_MUNPA_LIST : {} / {} / {}", iType, iSetting, strSearch);
}

void ClanRequests::GetMunpaMemberList() {
    Requests::Send(CP_Munpa_Member_List(), UILock::GetMunpaMemberList, "CM_MUNPA_MEMBER_LIST : ");
}

void ClanRequests::GetMunpaRequestList() {
    Requests::Send(CP_Munpa_Request_List(), UILock::GetMunpaRequestList, "CM_MUNAP_REQUEST_LIST : ");
}

void ClanRequests::MunpaIntroView(uint32_t unique) {
    CP_Munpa_Intro packet;
    packet.uUnique = unique;
    Requests::Send(packet, UILock::MunpaIntroView, "CM_MUNAP_INTRO : {}", unique);
}

void ClanRequests::MunpaFoundation(const std::string& name, const std::string& intro, const stMunpaSymbolInfo& midx,
                                   int setting, uint32_t _ui32Partisan) {
    CP_Munpa_Make packet;
    packet.strName = name;
    packet.strIntro = intro;
    // The packet takes the whole mark, while the log line below shows only its symbol index.
    packet.iMarkIDX = midx;
    packet.iSetting = setting;
    packet.partisan = _ui32Partisan;
    Requests::Send(packet, UILock::MunpaFoundation, "CM_MUNPA_MAKE : {} / {} / {} / {} / {}", _ui32Partisan, name,
                   intro, midx._i32SymbolIndex, setting);
}

void ClanRequests::GetMunpaInfo(int iType) {
    CP_Munpa_Info packet;
    packet.iType = iType;
    Requests::Send(packet, UILock::GetMunpaInfo, "CM_MUNPA_INFO : {}", iType);
}

bool ClanRequests::MunpaIntroNotice(int type, const std::string& strNotice) {
    // The check goes by the packet's number and not by the type, so an introduction that is still
    // unanswered also holds back a notice.
    if (MustWaitFor(CP_Munpa_Set_Str::ProtocolId)) return false; // the answer doesn't repeat the text
    CP_Munpa_Set_Str packet;
    packet.iType = type;
    packet.strNotice = strNotice;
    return Requests::Send(packet, UILock::MunpaIntroNotice, "CM_MUNPA_SET_STR :  / {} / {}", type, strNotice);
}

void ClanRequests::GetMunpaHistory() {
    Requests::Send(CP_Munpa_Log(), UILock::GetMunpaHistory, "CM_MUNPA_LOG : ");
}

void ClanRequests::GetMunpaContribute() {
    // The clan's number is 0 for a player without a clan. Then nothing is sent, and the caller
    // isn't told.
    if (OwnClanUnique() != 0) Requests::Send(CP_MUNPACONTRIBUTE(), Requests::NoLock, "CP_MunpaContribute : ");
}

// A clan's members can't change while it holds or challenges a castle that prepares for war.
static bool IsBoundBySiege(uint32_t clan) {
    const GameMain& game = Game();
    const auto isAtWar = [&](enum_CastleType castle) {
        // This relies on the order of enum_CastleState: MercenaryRecruit and all states with a
        // greater value count as war. A state added to the enum has to go on the right side of it.
        return game.castleSieges.Get(castle).CastleState >= enum_CastleState::MercenaryRecruit;
    };
    // The rule knows two groups: the main castle, which a war for the castle of servers binds as well, and all others,
    // which follow the strong points. So does the castle of servers itself.
    const bool bindsMainCastle = isAtWar(enum_CastleType::MainCastle) || isAtWar(enum_CastleType::WorldCastle);
    const bool bindsAllOthers = isAtWar(enum_CastleType::StrongPoint);
    // The keys are the numbers of the older castles, while castleSieges goes by enum_CastleType.
    // That is why the two groups are worked out before the loop and the key is only compared with
    // OlderCastle::Main.
    for (const auto& [id, castle] : game.dic_Castle) {
        const bool takesPart =
            castle->m_MunpaSimpleInfo.uMUnique == clan || castle->m_MunpaSimpleInfo_Challenge.uMUnique == clan;
        // One castle at war is enough, and one at peace doesn't end the search. If a clan holds
        // the main castle in peace and challenges another castle while the strong points are at
        // war, the first gives no result and the second returns true.
        if (takesPart && (id == OlderCastle::Main ? bindsMainCastle : bindsAllOthers)) return true;
    }
    // This is also the result while dic_Castle is empty, so the check can only be as good as the
    // castle data that the client has by then.
    return false;
}

// The clan whose members this action changes; nothing for other actions.
static std::optional<uint32_t> ClanChangedBy(int action, uint32_t target) {
    // What `target` means depends on the action. For Apply it is a clan, so 7 stands for clan 7.
    // For Expel, 7 is a member, and the clan has to be looked up as the player's own. Leave and
    // Dissolve come with 0, which names no clan at all.
    switch (action) {
    case ClanAction::Apply: return target;
    case ClanAction::ChangeRank:
    case ClanAction::Approve:
    case ClanAction::Expel:
    case ClanAction::Dissolve:
    case ClanAction::Leave: return OwnClanUnique();
    // Gifts, words, withdrawn applications and rejections end here. They leave the members as they
    // are, so a siege doesn't stop them. A new action that changes members needs a case above, or
    // it would slip past the siege check.
    default: return {};
    }
}

bool ClanRequests::MunpaProcess(uint32_t unique, int type, int var1, int var2, const std::string& strMsg) {
    // The siege is looked at only if ClanChangedBy names a clan. This comes before anything is
    // stored or sent, so a refused action leaves no trace except the message to the player.
    if (const auto changed = ClanChangedBy(type, unique); changed && IsBoundBySiege(*changed)) {
        ToastWords("UI.MUNPA.BOUND_BY_SIEGE");
        return false;
    }
    // Runs for every action, whether or not it has words to send.
    if (ToastIfForbidden(strMsg)) return false;
    CP_Munpa packet;
    packet.uUnique = unique;
    packet.iType = type;
    packet.iVar1 = var1;
    packet.iVar2 = var2;
    packet.strMsg = strMsg;
    constexpr std::string_view line = "CM_MUNPA : {} / {} / {} / {} / {}";
    // Actions whose answer isn't awaited leave here, before MunpaTarget is touched. So a gift sent
    // while an expulsion is unanswered doesn't disturb the number kept for that expulsion.
    if (!ClanAction::IsAwaited(type))
        return Requests::Send(packet, Requests::NoLock, line, unique, type, var1, var2, strMsg);

    // Has to come before the two assignments below. If the answer about member 12 is missing and
    // the player now picks 15, the action is refused and MunpaTarget stays 12. Otherwise the
    // answer about 12 would be taken for one about 15.
    if (MustWaitFor(CP_Munpa::ProtocolId)) return false;
    MunpaTarget = unique;
    // For this action var1 is the rank, as ClanOrders::ChangeRank passes it. Other actions leave
    // the old value in place, so it means something only for the answer to a ChangeRank.
    if (type == ClanAction::ChangeRank) MunpaTargetRank = var1;
    return Requests::SendAwaited(packet, line, unique, type, var1, var2, strMsg);
}

// Confirming a name that the server has checked doesn't lock the input, so the player can go on at once.
void ClanRequests::SendMunpaNameChange(const std::string& _ChangeName, int _Type) {
    CP_MUNPA_NAME_CHANGE packet;
    packet._i32Type = _Type;
    packet._wcChangeName = _ChangeName;
    Requests::Send(packet, Requests::LockIf(_Type != ClanRenaming::Confirm, UILock::ItemUse),
                   "CM_MUNPA_NAME_CHANGE : {} / {}", _Type, _ChangeName);
}

// --- Other clans, and the mark

bool ClanRequests::MunpaAlliance(uint32_t unique, int type, const std::string& name) {
    if (OwnClanUnique() == 0) return false;
    CP_Munpa_Alliance packet;
    packet.iType = type;
    // Filled in for every type, even where the name decides. The log line shows this number but
    // not the name.
    packet.uTargetUnique = unique;
    // These two name the clan by the typed name, the others by its number.
    if (type == AllianceRequest::Propose || type == AllianceRequest::DeclareEnemy) packet.strName = name;
    return Requests::Send(packet, Requests::NoLock, "CM_MUNPA_ALLIANCE : {} / {}", unique, type);
}

void ClanRequests::ChangeMunpaSymbol(int symbolIdx, int symbolBgIdx, int symbolColor, int symbolBgColor) {
    // What the parameters call the background is the border in the packet: symbolBgIdx becomes
    // _i32borderIndex, and symbolBgColor becomes _i32borderColor.
    CP_MUNPA_SYMBOL_CHANGE packet;
    packet._i32SymbolIndex = symbolIdx;
    packet._i32borderIndex = symbolBgIdx;
    packet._i32Color = symbolColor;
    packet._i32borderColor = symbolBgColor;
    Requests::Send(packet, UILock::MunpaSymbolChange, "CM_MUNPA_SYMBOL_CHANGE : {} / {} / {} / {}", symbolIdx,
                   symbolBgIdx, symbolColor, symbolBgColor);
}

void ClanRequests::CustomMunpaSymbolCheck() {
    // Takes the same lock as ChangeMunpaSymbol, so the lock alone doesn't tell which of the two is
    // under way.
    Requests::Send(CP_MUNPA_CUSTUM_SYMBOL_CHECK(), UILock::MunpaSymbolChange, "CM_MUNPA_CUSTUM_SYMBOL_CHECK : ");
}

// --- Buffs

void ClanRequests::BangPaBuff_Buy(int iIndex, int iDay) {
    CP_BANGPA_BUFF packet;
    packet.iIndex = iIndex;
    packet.iDay = iDay;
    Requests::Send(packet, "CM_BANGPA_BUFF : {} / {}", iIndex, iDay);
}

void ClanRequests::BangPaBuff_Info() {
    Requests::Send(CP_BANGPA_BUFF_INFO(), "CM_BANGPA_BUFF_INFO : ");
}

void ClanRequests::MunpaBuffRent(int buffID) {
    // The input isn't locked, and a second press would take the treasury's money twice.
    if (Requests::IsAwaited(CP_BANGPA_BUFF::ProtocolId)) return;
    // The same packet as in BangPaBuff_Buy, with the technique's number as the index and a fixed
    // number of days. The check above goes by the packet's number, so it doesn't tell one
    // technique from another: while one is awaited, the next is dropped, too.
    CP_BANGPA_BUFF packet;
    packet.iIndex = buffID;
    packet.iDay = Limits::RentDays;
    // Sending it as awaited is what the check at the top depends on.
    Requests::SendAwaited(packet, "CM_MUNPA_BUFF : {}", buffID);
}

void ClanRequests::MunpaBuffUpgrade(int buffID) {
    CP_MUNPA_BUFF_UPGRADE packet;
    packet._i32BuffIndex = buffID;
    Requests::Send(packet, UILock::MunpaBuffUpgrade, "CM_MUNPA_BUFF_UPGRADE : {}", buffID);
}

void ClanRequests::BangPa_BidList_Request() {
    Requests::Send(CP_BANGPA_BUFF_BIDLIST(), "CM_BANGPA_BUFF_BIDLIST : ");
}

void ClanRequests::BangPa_BidListInfo_Request(int _i32SelectIndex) {
    CP_BANGPA_BUFF_BIDLIST_INFO packet;
    packet._i32BuffIndex = _i32SelectIndex;
    Requests::Send(packet, "CM_BANGPA_BUFF_BIDLIST_INFO : {}", _i32SelectIndex);
}

// Despite its prefix, _ui32Bidbond is a signed value of 64 bits, so a bid of 5,000,000,000 coins
// arrives here whole. The amount isn't compared with the treasury or with other bids.
void ClanRequests::BangPa_Bid_Request(int _i32Type, int _i32SelectIndex, int64_t _ui32Bidbond) {
    CP_BANGPA_BUFF_BID packet;
    packet._i32Type = _i32Type;
    packet._i32BuffIndex = _i32SelectIndex;
    packet._ui32Bidbond = _ui32Bidbond;
    Requests::Send(packet, "CM_BANGPA_BUFF_BID : {} / {} / {}", _i32Type, _i32SelectIndex, _ui32Bidbond);
}

// --- Missions

void ClanRequests::BangPa_MissionList_Request() {
    Requests::Send(CP_BANGPA_MISSION_LIST(), "CM_BANGPA_MISSION_LIST : ");
}

void ClanRequests::BangPa_MissionReward_Request(int _i32Index) {
    CP_BANGPA_MISSION_REWARD packet;
    packet._i32RewardIndex = _i32Index;
    Requests::Send(packet, "CM_BANGPA_MISSION_REWARD : {}", _i32Index);
}

void ClanRequests::Munpa_QuestReset() {
    Requests::Send(CP_MUNPA_QUEST_RESET(), "CM_MUNPA_QUEST_RESET : ");
}

void ClanRequests::Munpa_QuestTask(int idx, int type) {
    CP_MUNPA_QUEST_ACCEPT packet;
    packet._i32Index = idx;
    packet._i32Type = type;
    Requests::Send(packet, "CM_MUNPA_QUEST_ACCEPT : {} / {}", idx, type);
}

// --- Raids and dungeons

void ClanRequests::BangPa_BossInfo_Request(int _i32SelectIndex, int diff) {
    CP_MUNPA_RAID_INFO packet;
    packet._i32RaidIndex = _i32SelectIndex;
    packet._i32Raiddiff = diff;
    Requests::Send(packet, "CM_MUNPA_RAID_INFO : {} / {}", _i32SelectIndex, diff);
}

void ClanRequests::MunpaRaidEntry(int index, int diff, int type) {
    CP_MUNPA_RAID_PROCESS packet;
    packet._i32BossIndex = index;
    packet._i32Raiddiff = diff;
    packet._i32Type = type;
    Requests::Send(packet, "CM_MUNPA_RAID_PROCESS : {} / {} / {}", index, diff, type);
}

void ClanRequests::BangPa_BossProcess_Request(int _i32SelectIndex, int _i32Type) {
    // Uses the packet of MunpaRaidEntry but leaves _i32Raiddiff at its default. In the log, this
    // call has two numbers and the other three.
    CP_MUNPA_RAID_PROCESS packet;
    packet._i32BossIndex = _i32SelectIndex;
    packet._i32Type = _i32Type;
    Requests::Send(packet, "CM_MUNPA_RAID_PROCESS : {} / {}", _i32SelectIndex, _i32Type);
}

void ClanRequests::Bangpa_BossRaid_Exit() {
    // The raid is the one that dungeonCurID names at this moment, so this has to be called before
    // that value changes.
    BangPa_BossProcess_Request(Game().dungeonCurID, ToInt(RaidProcess_Type::Exit));
}

void ClanRequests::GetMunpaDungeon(int raid) {
    CP_MUNPA_RAID_DUNGEON_INFO packet;
    packet._i3RaidIndex = raid;
    Requests::Send(packet, "CM_MUNPA_RAID_DUNGEON_INFO : {}", raid);
}

// Opening and entering are separate requests, and neither checks here whether the other has been
// made. The caller has to keep the order, and can learn from GetMunpaDungeon what is possible.
void ClanRequests::MunpaDungeonOpen(int index) {
    CP_MUNPA_RAID_DUNGEON_START packet;
    packet._i3RaidIndex = index;
    Requests::Send(packet, "CM_MUNPA_RAID_DUNGEON_START : {}", index);
}

void ClanRequests::MunpaDungeonEnter(int index) {
    CP_MUNPA_RAID_DUNGEON_ENTER packet;
    packet._i3RaidIndex = index;
    Requests::Send(packet, "CM_MUNPA_RAID_DUNGEON_ENTER : {}", index);
}

void ClanRequests::GetMunpaRanking(int index) {
    CP_MUNPA_RAID_RANK_INFO packet;
    packet._i32RaidIndex = index;
    Requests::Send(packet, "CM_MUNPA_RAID_RANK_INFO : {}", index);
}

// --- Armories

void ClanRequests::SendGuildArmory(uint32_t type, uint32_t index) {
    CP_GUILD_ARMORY packet;
    packet._ui32Type = type;
    packet._ui32ArmoryIndex = index;
    // The armory requests go straight to SendPacket and not through Requests::Send, so they name
    // no lock and a second call isn't held back here. COMPLETE in the log means that the packet
    // was handed over, not that an answer has come.
    Game().networkMain->SendPacket(packet);
    Log::Info("CP_GUILD_ARMORY COMPLETE");
}

void ClanRequests::SendGuildArmoryRegist(uint32_t guildArmoryIndex, std::span<const uint64_t> unique) {
    CP_GUILD_ARMORY_REGIST packet;
    packet._ui32ArmoryIndex = guildArmoryIndex;
    // The span only borrows the caller's numbers, so they have to stay alive and unchanged during
    // this call.
    packet.FillStart(packet._ui64RegistList, unique);
    Game().networkMain->SendPacket(packet);
    Log::Info("CP_GUILD_ARMORY_REGIST COMPLETE");
}

void ClanRequests::SendGuildArmoryScore() {
    Game().networkMain->SendPacket(CP_GUILD_ARMORY_SCORE());
    Log::Info("CP_GUILD_ARMORY_SCORE COMPLETE");
}

// --- Stations

void ClanRequests::Station_RequestList() {
    // All five station requests share UILock::Station. Code that releases it can't tell from the
    // lock which of them was answered.
    Requests::Send(CP_STATION_LIST(), UILock::Station, "CM_STATION_LIST : ");
}

void ClanRequests::Station_RequestSeasonRevenue() {
    Requests::Send(CP_STATION_INFO(), UILock::Station, "CM_STATION_INFO : ");
}

void ClanRequests::Station_Requestprepare(int type, int64_t coin, int diamond) {
    CP_STATION_DISTRIBUTION packet;
    packet._i32DistributionType = type;
    packet._i64Yepjeon = coin;
    packet._i32Diamond = diamond;
    Requests::Send(packet, UILock::Station, "CM_STATION_DISTRIBUTION : {} / {} / {}", type, coin, diamond);
}

void ClanRequests::Station_RequestRank(int index) {
    CP_STATION_OBLATION_RANK packet;
    packet._i32StationIndex = index;
    Requests::Send(packet, UILock::Station, "CM_STATION_OBLATION_RANK : {}", index);
}

void ClanRequests::Station_RequestOblation(int stationIdx, int costType, int costValue) {
    CP_STATION_OBLATION packet;
    packet._i32StationIndex = stationIdx;
    packet._i32CostType = costType;
    // costValue is an int, so one call can give at most 2,147,483,647, whereas
    // Station_Requestprepare takes its coins with 64 bits.
    packet._i64Cost = costValue;
    Requests::Send(packet, UILock::Station, "CM_STATION_OBLATION : {} / {} / {}", stationIdx, costType, costValue);
}
