// The attackers and defenders of a castle, and what windows show of its siege.
#include "handlers/castles/CastlePackets.h"

#include "game/News.h"
#include "game/records/CastleRecords.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/rules/SiegeRules.h"
#include "handlers/Receives.h"
#include "handlers/castles/Shared.h"
#include "map/ContestMusic.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "protocol/PackedNumber.h"
#include "ui/castles/siege/ObjectHolders.h"
#include "ui/castles/siege/SiegeAnswers.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/ShutGates.h"

// --- Castles as the older windows know them, by their number

static constexpr int NoOwner = -1; // iDefenseSucCnt of a castle without an owner

static class_CastleInfo& Known(int castle) {
    std::shared_ptr<class_CastleInfo>& known = Game().dic_Castle.Ensure(castle);
    if (!known) known = std::make_shared<class_CastleInfo>();
    return *known;
}

static void KeepCastle(const CastleInfo_2914kM& told) {
    class_CastleInfo& castle = Known(told._iCastleIndex);
    castle.iCastleID = told._iCastleIndex;
    castle.iDefenseSucCnt = told._ui32GuildUnique == 0 ? NoOwner : told._iContinueConquer;
    castle.iTaxRate = told._i32DefenceTradeTax;
    castle.iTaxRate_Tribute = told._i32DefenceRegionTax;
    castle.iTaxRate_Training = told._iTrainingCenterTax;
    castle.m_MunpaSimpleInfo = {told._ui32GuildUnique, told._strGuildName, told._strOwnerCharName,
                                NumberOfMark(told._iGuildSymbolindex)};
    if (told._iCastleIndex == OlderCastle::Main) return; // the taxes of this castle come in a message of their own
    castle.iDistributableTax_Dia = castle.iAccumTax_Dia = told._iWinRewardGold;
    castle.iDistributableTax_Coin = castle.iAccumTax_Coin = TaxToShow(told._iWinRewardMoney);
}

// Adds the castle that all servers fight for. Windows only hear of changes: a page that is drawn anew asks for this
// castle again (CastleManageContainer::Open), and the answer comes here.
void KeepWorldCastle(const CastleInfoData& told) {
    if (Game().dic_Castle.Empty()) return; // the windows will ask for all castles when they open
    const bool isNew = !Game().dic_Castle.Contains(OlderCastle::OfServers);
    class_CastleInfo& castle = Known(OlderCastle::OfServers);
    const stCastleSaveInfo& owner = told.stSaveData;
    const bool hasOwner = owner._ui32OwnerClanunique != 0;
    const class_CastleInfo before = castle;
    castle.iCastleID = OlderCastle::OfServers;
    // The first battle was an attack, so it doesn't count as a defence.
    castle.iDefenseSucCnt = hasOwner ? std::max(owner._i32RelayCount - 1, 0) : NoOwner;
    castle.iTaxRate = told.i32CastleYepjeonTariff;
    castle.iTaxRate_Tribute = told.i32CastleDiaTariff;
    castle.iAccumTax_Dia = TaxToShow(told.i64CastleDiaBalance);
    castle.iAccumTax_Coin = TaxToShow(told.i64CastleYepjeonBalance);
    const bool isOwn = IsOwnClan(owner._ui32OwnerClanunique);
    castle.iDistributableTax_Dia = isOwn ? castle.iAccumTax_Dia : 0;
    castle.iDistributableTax_Coin = isOwn ? castle.iAccumTax_Coin : 0;
    castle.m_MunpaSimpleInfo = {owner._ui32OwnerClanunique, owner._wcOwnerClanName, owner._wcOwnerCharName,
                                NumberOfMark(owner.stClanSimbol)};
    if (isNew || castle != before) News::Tell(Refresh::Castles);
}

// --- News of one castle

static void KeepSiege(const CastleInfo_2914kM& castle) {
    GameMain& game = Game();
    game.curCastleIndex = castle._iCastleIndex;
    game.ui32_ownerGuildUnique = castle._ui32GuildUnique;
    if (castle._i32DeclareCount < 1) game.dic_DeclareInfo.Clear(); // all declarations were withdrawn
}

// The castle of all servers comes in a message of its own. If that came before there was a list of castles, the castle
// is added as soon as there is one.
static void AddWorldCastle() {
    if (!Game()._WorldCastleInfoData || Game().dic_Castle.Contains(OlderCastle::OfServers)) return;
    KeepWorldCastle(*Game()._WorldCastleInfoData);
    AskWhoAttacks(OlderCastle::OfServers);
}

void CastlePackets::ReceiveCastleInfo(const SP_CastleInfo& packet) {
    if (packet.iResult != 0) return;
    const CastleInfo_2914kM& castle = packet._CastleInfo;
    if (castle._iCastleIndex == OlderCastle::Main) KeepSiege(castle);
    if (castle._iCastleIndex > 0) {
        KeepCastle(castle);
        AskWhoAttacks(castle._iCastleIndex);
    }
    AddWorldCastle();
    News::Tell(Refresh::Sieges);
    News::Tell(Refresh::Castles);
    SiegeAnswers::ShowCastle(castle, packet._i32CastleEnterType);
}

// --- The stage of the siege, and what happens in it

static List<int> BrokenBy(Siege_State news) { // the index of each gate in the NPC table
    using namespace SiegeRules;
    switch (news) {
    case Siege_State::CastleGate_SouthBroken: return {SouthGate};
    case Siege_State::CastleGate_EastBroken: return {EastGate};
    case Siege_State::CastleGate_NorthBroken: return {NorthGate};
    case Siege_State::CastleGate_Broken_InSide: return {InnerGate};
    case Siege_State::CastleGate_Broken_OutSide: return {SouthGate, EastGate, NorthGate};
    case Siege_State::CastleGate_AllBroken: return {SouthGate, EastGate, NorthGate, InnerGate};
    default: return {};
    }
}
// Fallen gates open new ways. The signboard, and the fight of all against all, change who is whose enemy.
static void ChangeCastle(Siege_State news) {
    const List<int> broken = BrokenBy(news);
    for (const int gate : broken) ShutGates::Fall(gate);
    if (!broken.Empty()) Game()._FieldObjectManage->RefreshOccupiedBlocks();
    if (news == Siege_State::Create_CastleTower || IsFreeForAll(news)) {
        SiegeRules::Siege_BroadCast();
        SiegeRules::CastleTeamCheck();
    }
}

void CastlePackets::ReceiveCastleUICon(const SP_CASTLE_UICON& packet) {
    const Siege_State news{packet.iCastleType};
    const bool isStage = news <= Siege_State::End;
    if (isStage)
        Game().Base_SiegeState = news;
    else
        ChangeCastle(news);
    const auto screen = MainScreen();
    if (!screen) return;
    if (isStage)
        screen->SiegeIcon_Setting(packet.ui32_StateRemainInSec);
    else
        screen->SiegeMap_Msg(news, packet._strGuildName);
}

void CastlePackets::ReceiveCastleLive(const SP_CASTLE_LIVE& packet) {
    SiegeProgress progress{.Seconds = packet._i32RemainSec,
                           .Holders = {packet._wcSinmulCharacterName_1, packet._wcSinmulCharacterName_2,
                                       packet._wcSinmulCharacterName_3, packet._wcSinmulCharacterName_4}};
    const auto lifeIn = [](uint32_t lives, int place) { return static_cast<float>(LifeIn(lives, place)); };
    for (int i = 0; float& life : progress.Gates) life = lifeIn(packet._ui32GateAndTowerHpPer, i++);
    for (int i = 0; float& life : progress.Objects) life = lifeIn(packet._ui32SinmulHpPer, i++);
    for (int object = 0; const std::string& name : progress.Holders) HoldObject(object++, name);
    ContestMusic::Follow(progress.Objects);
    if (const auto screen = MainScreen()) screen->Receive_SiegeTab_ProgressInfo(progress);
}

// --- Clans that have declared an attack. Each comes in a packet; the window is updated shortly after the last

void CastlePackets::ReceiveCastleDeclareInfo(const SP_CASTLE_DECLARE_INFO& packet) {
    const Declare_2914k declaration{NumberOfMark(packet._i32SymbolsIndex), packet._i64DeclareCost, packet._stMasterName,
                                    packet._stGuildName};
    Game().dic_DeclareInfo.Set(packet._ui32BangPaUnique, std::make_shared<Declare_2914k>(declaration));
    SiegeAnswers::ShowDeclarations();
}

// --- Clans that can help in a siege

void CastlePackets::ReceiveCastleAllianceList(const SP_CASTLE_ALLIANCE_LIST& packet) {
    auto& clans = Game().dic_AllianceInfo;
    clans.Clear();
    for (const CastleAllianceInfo& slot : packet._stCastleAllanceInfo)
        if (slot._ui32GuildUnique != 0)
            clans.Set(slot._ui32GuildUnique, std::make_shared<Alliance_2914k>(Alliance_2914k{
                                                 slot._ui32GuildUnique, slot._stGuildName, slot._stMasterName,
                                                 slot._i32SYMBOL, slot._i32AliianceAleady}));
    SiegeAnswers::ShowAllies();
}

void CastlePackets::ReceiveCastleAllianceDetail(const SP_CASTLE_ALLIANCE_DETAIL& packet) {
    // The player may have selected another clan before the answer came.
    if (packet._ui32GuildUnique == Game().curCastleUnique) SiegeAnswers::ShowMembers(packet.MunpaMemberList);
}

// --- The map of the siege

static SiegeRules::Side SideIn(const SP_CASTLE_WORLDMAPINFO& packet) {
    switch (packet.Side.In(packet.ui32CastleGate)) { // the number for the gates also holds the player's side
    case SP_CASTLE_WORLDMAPINFO::Attacks: return SiegeRules::Attackers;
    case SP_CASTLE_WORLDMAPINFO::Defends: return SiegeRules::Defenders;
    default: return SiegeRules::NoSide;
    }
}
static void Receive_CastleWorldMapPosInfo(std::span<const SinmulBuffInfo> sinmulBuffInfos) {
    for (int object = 0; const SinmulBuffInfo& told : sinmulBuffInfos) HoldObject(object++, told.name);
}
void CastlePackets::ReceiveCastleWorldmapInfo(const SP_CASTLE_WORLDMAPINFO& packet) {
    Receive_CastleWorldMapPosInfo(packet.SinmulBuffInfos);
    if (const Ref<PC> own = OwnCharacter()) own->castleteam = SideIn(packet);
    SiegeAnswers::ShowMap(packet);
}

void CastlePackets::ReceiveCastleWorldmapPos(const SP_CASTLE_WORLDMAP_POS& packet) {
    ObjectHolders::ShowPlace(static_cast<int>(packet.Unique), packet._poition);
}

static const Receives<&CastlePackets::ReceiveCastleInfo, &CastlePackets::ReceiveCastleUICon,
                      &CastlePackets::ReceiveCastleLive, &CastlePackets::ReceiveCastleDeclareInfo,
                      &CastlePackets::ReceiveCastleAllianceList, &CastlePackets::ReceiveCastleAllianceDetail,
                      &CastlePackets::ReceiveCastleWorldmapInfo, &CastlePackets::ReceiveCastleWorldmapPos>
    siegeInfoMessages;
