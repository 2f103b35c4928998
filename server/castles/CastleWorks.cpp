/*
 * Tells clients the levels of a castle's defenders and lets the clan that holds it pay to raise
 * one of them by a level. The levels lie in the record of the hero that MasterOf returns, so a
 * question and an order work on the same set. LevelIn takes its index unchecked, so StandsIn has
 * to accept a defender before his level is read or raised.
 */
#include "server/castles/CastleWorks.h"

#include "protocol/Castles.h"
#include "protocol/ClanPayments.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/CastleActions.h"
#include "server/Days.h"
#include "server/Feature.h"
#include "server/Table.h"
#include "server/castles/HeldCastles.h"
#include "server/castles/Orders.h"
#include "server/castles/Siege.h"
#include "server/castles/StrongPoints.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

namespace {
// All castles with defenders, in the order in which older servers have saved them.
constexpr auto AllWithWorks = StrongPoints::AllBehind({OlderCastle::Main, OlderCastle::OfServers});
bool HasWorks(int castle) {
    return std::ranges::count(AllWithWorks, castle) > 0;
}
// Looking up a castle that has no entry yet adds one with every level at 1, so even a question can
// add to the record. The reference leads into the map: what is written through it is kept.
CastleWorks::Works& WorksOf(const GameServer& server, Hero& hero, int castle) {
    return MasterOf(server, hero).Of<CastleWorks>().ByCastle[castle];
}
bool StandsIn(int castle, int defender) {
    using enum _TextData_CastleInfo::Defender;
    // its defenders are those of the camps
    if (castle == OlderCastle::OfServers) return defender >= EscortWarrior && defender <= SouthTower;
    const bool hasNoGate = StrongPoints::Has(castle);
    if (defender == Gate && hasNoGate) return false;
    return defender >= Gate && defender <= Archer;
}
// Gate has place 0, the defender numbered one higher place 1. A number below Gate would turn into
// a huge index.
int& LevelIn(CastleWorks::Works& works, int defender) {
    return works.Defenders[static_cast<size_t>(defender - _TextData_CastleInfo::Gate)];
}

void TellDefenders(GameServer& server, Session& session, const CP_CastleUpgradeInfo& request) {
    Hero& hero = *session.Playing->Self;
    SP_CastleUpgradeInfo answer;
    answer.iCastleID = request.iCastleID;
    // Checked before WorksOf, so that a castle number made up by a client adds no entry.
    if (!HasWorks(request.iCastleID) || !HoldsOlder(server, hero, request.iCastleID)) {
        answer.iResult = CastleRefusal::NotHeld;
        return session.Send(answer);
    }
    CastleWorks::Works& works = WorksOf(server, hero, request.iCastleID);
    for (int i = 0; i < answer.iCastleUpgrade.Count(); ++i) { // 0 makes clients leave a defender out
        const int defender = _TextData_CastleInfo::Gate + i;
        answer.iCastleUpgrade[i] = StandsIn(request.iCastleID, defender) ? LevelIn(works, defender) : 0;
    }
    session.Send(answer);
}

// All refusals come before the level changes, and payment is the last of them, so a refused order
// costs nothing.
int RaiseDefender(GameServer& server, Hero& hero, int castle, int npc) {
    if (!HasWorks(castle)) return CastleRefusal::NotHeld;
    if (const int reason = WhyNotOrder(server, hero, castle)) return reason;
    if (!StandsIn(castle, npc)) return ENUM_ALL_ERROR_FAILED;
    if (IsFoughtFor(server, hero, castle)) return ENUM_ALL_ERROR_MNPAERR_CASTLE_BATTLE_NOW;
    int& level = LevelIn(WorksOf(server, hero, castle), npc);
    if (level >= _TextData_CastleInfo::HighestDefender) return CastleRefusal::IsHighest;
    // The row is that of the present level: going from 3 to 4 costs what the row for level 3
    // names.
    const Table::Row* row = server.world.ClientTable("NPCEnchantInfo").Find({{"npc", npc}, {"level", level}});
    if (!row) return ENUM_ALL_ERROR_FAILED;
    const Funds price = Funds::InTable(row->Int("goods of the next level"), ClanPrice(row->Int("its price")));
    if (!PayByClan(server, hero, price)) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    ++level;
    return SUCCESS;
}
} // namespace

void CastleWorks::ReadOlder(const Json& from) {
    int place = 0;
    // The place moves on even when nothing was saved for a castle, so the saved list and
    // AllWithWorks stay in step. Another order there would give levels to the wrong castles.
    for (const int castle : AllWithWorks)
        if (const Json works = from["Castles"][place++]; !works.IsNone()) Keeping::Read(works, ByCastle[castle]);
}

// A defender who doesn't stand there counts as level 1 here, while TellDefenders sends 0 for him.
int DefenderLevel(const GameServer& server, Hero& hero, int castle, int npc) {
    return StandsIn(castle, npc) ? LevelIn(WorksOf(server, hero, castle), npc) : 1;
}

namespace {
void OrderDefender(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex, defender = request._i32Value2;
    answer._i32Result = RaiseDefender(server, hero, castle, defender);
    answer._i32Value2 = defender;
    if (answer._i32Result == SUCCESS) answer._i32Value3 = DefenderLevel(server, hero, castle, defender);
    session.Send(answer);
}
} // namespace
const CastleOrders OrdersForWorks{{CastleAction::RaiseDefender, OrderDefender}};

static const Answers<TellDefenders> castleDefenders(Stage::Playing);

} // namespace Server
