/*
 * Turns four client tables into TabletRules, which the code for tablets reads through
 * TabletRulesOf. One fixed list gives a new Tablets object both the tablets it holds and its
 * counts of collected ones. For the client, a held tablet is joined with the rules of its level
 * into one record, and each change of shards is followed by the new total.
 */
#include "server/growth/TabletState.h"

#include "server/Feature.h"

namespace Server {

TabletRules::TabletRules(const World& world) {
    // Three kinds with their amounts, from this column on.
    const auto materials = [](const Table::Row& row, int from) {
        Array<int, 3> kinds, amounts;
        for (int i = 0; i < kinds.Count(); ++i) {
            // Kinds and amounts take turns: from column 10 on, the kinds are in 10, 12 and 14, the
            // amounts in 11, 13 and 15.
            kinds[i] = row.Int(from + 2 * i);
            amounts[i] = row.Int(from + 2 * i + 1);
        }
        TabletPrice price;
        price.AddMaterials(kinds, amounts);
        return price;
    };
    for (const Table::Row& row : world.ClientTable("MapaeInfo").Rows()) {
        TabletKind& kind = Tablets[row.Int("index")];
        kind.Rank = row.Int("rank");
        kind.Scraps = row.Int("scraps");
        // A tablet starts at level 1, so reaching it has an empty cost.
        kind.Levels[1] = {row.Ints("stats"), row.Ints("values"), {}};
    }
    // Must come after the loop above, because these rows are looked up among the tablets that it
    // has entered.
    for (const Table::Row& row : world.ClientTable("MapaeGrowthInfo").Rows()) {
        TabletKind& kind = Known(Tablets, row.Int("tablet"), "tablet");
        if (row.Int("result") != 0) {
            kind.Becomes = row.Int("result");
            kind.EvolutionCost = materials(row, row.Place("evolveMaterial1"));
            // Without this, the evolution would be stored as a level too, and MostLevel goes by
            // the highest level stored.
            continue;
        }
        kind.Levels[row.Int("level")] = {row.Ints("stats"), row.Ints("values"), materials(row, row.Place("material1"))};
    }
    constexpr int OnePercent = _TextData_StationInfo::OnePercent;
    for (const Table::Row& row : world.ClientTable("StationInfo").Rows())
        Stations[{row.Int("station"), row.Int("level")}] = {.Prices = row.Ints("costs"),
                                                            .EvolutionPrices = row.Ints("evolveCosts"),
                                                            .EvolutionChances = row.Ints("evolveChances"),
                                                            .Chance = row.Int("chance"),
                                                            .Bonus = row.Int("ability") / OnePercent,
                                                            .Evolves = row.Int("evolves") == 1,
                                                            .Resets = row.Int("resets") == 1,
                                                            .Discount = row.Int("discount")};
    for (const Table::Row& row : world.ClientTable("MapaeSlotInfo").Rows()) {
        EngravingStep& step = Steps[{row.Int("slot"), row.Int("step")}];
        step.Part = row.Int("share") / _TextData_MapaeSlotInfo::OnePercent;
        step.Chance = row.Int("probability");
        enum { Kind, Item, Count, Columns }; // the columns of each material
        // Stops at the first material with a count of 0, or after the one at type6. With two
        // materials, the counts at type1 + 2 and type1 + 5 are set, and the 0 at type1 + 8 ends
        // the loop.
        for (int at = row.Place("type1"); at <= row.Place("type6") && row.Int(at + Count) != 0; at += Columns)
            step.Cost.Add(enum_CoinType{row.Int(at + Kind)}, row.Int(at + Item), row.Int(at + Count));
    }
}
const TabletRules& TabletRulesOf(const GameServer& server) {
    return server.world.Of<TabletRules>();
}

namespace {
// Tablets for trying things out (ForTrying.h). Some are fully grown, so that they can evolve at once.
struct TabletToTry {
    int Index, Count, Level;
    int Collected; // how many the character has ever got; some of these were used up
};
constexpr TabletToTry TabletsToTry[]{{11, 4, 5, 4},  {12, 3, 5, 3}, {13, 3, 5, 3}, {14, 3, 5, 3}, {15, 3, 5, 3},
                                     {16, 6, 1, 10}, {21, 3, 1, 5}, {22, 1, 3, 1}, {23, 2, 1, 2}, {33, 2, 1, 2},
                                     {43, 1, 5, 1},  {53, 1, 2, 1}, {71, 1, 1, 1}};
} // namespace

std::map<int, Tablet> Tablets::FirstHeld() {
    std::map<int, Tablet> held;
    // The bonus stays 0 and the lock open, as Tablet has them by default.
    for (const TabletToTry& first : TabletsToTry) held[first.Index] = {first.Count, first.Level};
    return held;
}
std::map<int, int> Tablets::FirstCollected() {
    std::map<int, int> collected;
    for (const TabletToTry& first : TabletsToTry) collected[first.Index] = first.Collected;
    return collected;
}

MapaeInfo TabletRecord(const TabletRules& rules, int index, const Tablet& tablet) {
    MapaeInfo record;
    record._i32Index = index;
    record._i32Count = tablet.Count;
    record._i32Level = tablet.Level;
    record._bDecompositionLock = tablet.IsLocked;
    record._i32BonusPercent = tablet.Bonus;
    // Both at() calls throw for a number that the rules lack, so the tablet and its level must be
    // in them.
    const TabletLevel& level = rules.Tablets.at(index).Levels.at(tablet.Level);
    for (int i = 0; i < record._i32option.Count(); ++i) {
        record._i32option[i] = level.Kinds[i];
        // The bonus is already in this value. AddPlaces counts from the same record, so the stats
        // follow what the client is told.
        record._i32optionValue[i] = record.Raised(level.Values[i], tablet.Bonus);
    }
    return record;
}

void ChangeShards(Session& session, Tablets& own, int change) {
    // The change may be negative, or 0 just to tell the client. It gets the total: 500 shards and
    // a change of 30 send 530.
    own.Shards += change;
    SP_MAPAE_PIECE news;
    news._i32MapaePiece = own.Shards;
    session.Send(news);
}

} // namespace Server
