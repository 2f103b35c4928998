#include "server/castles/CastleWorks.h"

#include "protocol/Castles.h"
#include "protocol/ClanPrice.h"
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
#include "tables/castles/CastleBuildings.h"
#include "tables/castles/TextData_CastleInfo.h"

namespace Server {

namespace {
constexpr int Highest = TextData_CastleBuildingInfo::HighestLevel;
constexpr int MaterialOfDay = 20;
constexpr int InventedLevels[] = {3, 5, 2, 4}; // the levels of buildings in castles whose clans nobody plays
static_assert(std::size(InventedLevels) == TextData_CastleBuildingInfo::Buildings &&
              std::tuple_size_v<decltype(CastleWorks::Works::Buildings)> == std::size(InventedLevels));

// All castles with works, in the order in which older servers have saved them.
constexpr auto AllWithWorks = StrongPoints::AllBehind({OlderCastle::Main, OlderCastle::OfServers});
bool HasWorks(int castle) {
    return std::ranges::count(AllWithWorks, castle) > 0;
}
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
int& LevelIn(CastleWorks::Works& works, int defender) {
    return works.Defenders[static_cast<size_t>(defender - _TextData_CastleInfo::Gate)];
}

// Each day on which the clan holds the castle brings building material.
void BringMaterial(const GameServer& server, CastleWorks::Works& works) {
    // If nobody has looked for longer, the clan may have lost the castle meanwhile and won it back.
    constexpr uint32_t MostDays = 7;
    const uint32_t today = Days::OfPlayers(server.Clock());
    const uint32_t before = std::exchange(works.SuppliedOn, today);
    if (before != 0 && before < today)
        works.Material += MaterialOfDay * static_cast<int>(std::min(today - before, MostDays));
}

void TellDefenders(GameServer& server, Session& session, const CP_CastleUpgradeInfo& request) {
    Hero& hero = *session.Playing->Self;
    SP_CastleUpgradeInfo answer;
    answer.iCastleID = request.iCastleID;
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

// Why he can't build at this castle, or SUCCESS.
int WhyNotBuild(const GameServer& server, Hero& hero, int castle) {
    return HasWorks(castle) ? WhyNotOrder(server, hero, castle) : int{CastleRefusal::NotHeld};
}

int RaiseDefender(GameServer& server, Hero& hero, int castle, int npc) {
    if (const int reason = WhyNotBuild(server, hero, castle)) return reason;
    if (!StandsIn(castle, npc)) return ENUM_ALL_ERROR_FAILED;
    if (IsFoughtFor(server, hero, castle)) return ENUM_ALL_ERROR_MNPAERR_CASTLE_BATTLE_NOW;
    int& level = LevelIn(WorksOf(server, hero, castle), npc);
    if (level >= Highest) return CastleRefusal::IsHighest;
    const Table::Row* row = server.world.ClientTable("NPCEnchantInfo").Find({{"npc", npc}, {"level", level}});
    if (!row) return ENUM_ALL_ERROR_FAILED;
    const Funds price = Funds::InTable(row->Int("goods of the next level"), ClanPrice(row->Int("its price")));
    if (!PayByClan(server, hero, price)) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    ++level;
    return SUCCESS;
}
int RaiseBuilding(GameServer& server, Hero& hero, int castle, int building) {
    if (const int reason = WhyNotBuild(server, hero, castle)) return reason;
    CastleWorks::Works& works = WorksOf(server, hero, castle);
    if (building < 0 || building >= static_cast<int>(works.Buildings.size())) return ENUM_ALL_ERROR_FAILED;
    int& level = works.Buildings[static_cast<size_t>(building)];
    if (level >= Highest) return CastleRefusal::IsHighest;
    const Table::Row* row =
        server.world.ClientTable("CastleBuildingInfo").Find({{"building", building}, {"level", level}});
    if (!row) return ENUM_ALL_ERROR_FAILED;
    BringMaterial(server, works);
    const auto price = [&](const char* column) { return ClanPrice(row->Int(column)); };
    const int64_t material = price("building material of it");
    if (works.Material < material) return CastleRefusal::NoMaterial;
    if (!PayByClan(server, hero, {.Rubies = price("gold of the next level")})) return ENUM_ALL_ERROR_MUNPA_ERROR_MONEY;
    works.Material -= static_cast<int>(material);
    ++level;
    return SUCCESS;
}

void FillBuildings(GameServer& server, Hero& hero, SP_CastleProcess& answer) {
    const int castle = answer._i32CastleIndex;
    CastleWorks::Works* const own = HoldsOlder(server, hero, castle) ? &WorksOf(server, hero, castle) : nullptr;
    if (own) BringMaterial(server, *own);
    answer._i64Value1 = own ? own->Material : 0;
    uint32_t levels = 0;
    for (size_t i = 0; i < std::size(InventedLevels); ++i)
        levels |= BuildingDetail::LevelOf(static_cast<int>(i)).Of(own ? own->Buildings[i] : InventedLevels[i]);
    answer._i32Value2 = static_cast<int>(levels);
}
} // namespace

void CastleWorks::ReadOlder(const Json& from) {
    int place = 0;
    for (const int castle : AllWithWorks)
        if (const Json works = from["Castles"][place++]; !works.IsNone()) Keeping::Read(works, ByCastle[castle]);
}

int DefenderLevel(const GameServer& server, Hero& hero, int castle, int npc) {
    return StandsIn(castle, npc) ? LevelIn(WorksOf(server, hero, castle), npc) : 1;
}

namespace {
// The answers to both orders are for the page of works, which also shows what is left of the clan's money.
void OrderDefender(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    Hero& hero = *session.Playing->Self;
    const int castle = request._i32CastleIndex, defender = request._i32Value2;
    answer._i32Result = RaiseDefender(server, hero, castle, defender);
    answer._i32Value2 = defender;
    if (answer._i32Result == SUCCESS) answer._i32Value3 = DefenderLevel(server, hero, castle, defender);
    session.Send(answer);
}
void OrderBuilding(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    Hero& hero = *session.Playing->Self;
    answer._i32Result = RaiseBuilding(server, hero, request._i32CastleIndex, request._i32Value2);
    if (answer._i32Result == SUCCESS) FillBuildings(server, hero, answer);
    session.Send(answer);
}
void TellBuildings(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer) {
    if (!HasWorks(request._i32CastleIndex)) return session.Send(answer, ENUM_ALL_ERROR_FAILED);
    FillBuildings(server, *session.Playing->Self, answer);
    session.Send(answer);
}
} // namespace
const CastleOrders OrdersForWorks{
    {CastleAction::RaiseDefender, OrderDefender},
    {CastleAction::RaiseBuilding, OrderBuilding},
    {CastleAction::TellBuildings, TellBuildings},
};

static const Answers<TellDefenders> castleDefenders(Stage::Playing);

// What the buildings of each castle give the members of the clan that holds it.
static const EachSecond countingOfCastleBuildings([](GameServer& server, Session& session) {
    Hero& hero = *session.Playing->Self;
    Hero::Gain gain;
    for (const int castle : AllWithWorks) {
        if (!HoldsOlder(server, hero, castle)) continue;
        const auto& levels = WorksOf(server, hero, castle).Buildings;
        for (const Table::Row& row : server.world.ClientTable("CastleBuildingInfo").Rows())
            if (levels[static_cast<size_t>(row.Int("building"))] == row.Int("level")) gain.Add(row, "stat", 1);
    }
    SetGain(*session.Playing, server.world, GainOf::CastleBuildings, gain);
});

} // namespace Server
