// What the client's tables say of tablets, and what a character has of them.
#pragma once

#include "protocol/World.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "server/Table.h"
#include "server/World.h"

namespace Server {

class GameServer;
class Session;

struct TabletPrice {
    int Coins = 0, Rubies = 0, Pieces = 0;
    void Add(enum_CoinType kind, int amount) {
        if (kind == enum_CoinType::Coin)
            Coins += amount;
        else if (kind == enum_CoinType::Pay_Dia)
            Rubies += amount;
        else
            Pieces += amount;
    }
};
struct TabletLevel {
    List<int> Kinds, Values; // of stats
    TabletPrice Cost;
};
struct TabletKind {
    int Rank = 0, Scraps = 0;
    std::map<int, TabletLevel> Levels;
    int Becomes = 0; // a group of draws
    TabletPrice EvolutionCost;
    int MostLevel() const { return Levels.rbegin()->first; }
};
struct StationKind {
    List<int> Prices, EvolutionPrices, EvolutionChances; // by grade
    int Chance = 0, Bonus = 0;                           // percent
    bool Evolves = false, Resets = false;
    int Discount = 0; // of a billion, for members of the clan that holds it
};
struct EngravingStep {
    int Part = 0, Chance = 0; // in percent
    std::map<int, int> Items;
    TabletPrice Cost;
};

struct TabletRules {
    std::map<int, TabletKind> Tablets;
    std::map<std::array<int, 2>, StationKind> Stations; // by number and level
    std::map<std::array<int, 2>, EngravingStep> Steps;  // by sub slot and step

    explicit TabletRules(const World& world);
};
const TabletRules& TabletRulesOf(const GameServer& server);

struct Tablet {
    int Count = 0, Level = 1, Bonus = 0;
    bool IsLocked = false;
};
struct Tablets {
    std::map<int, Tablet> Held = FirstHeld();
    std::map<int, int> Collected = FirstCollected(); // how many ever, by tablet
    static constexpr int MainSlots = Limits::MainTablets, Slots = Limits::TabletLevels.size(),
                         SubSlots = Slots - MainSlots;
    std::array<int, Slots> Places{};
    std::array<int, SubSlots> Steps{};
    int Look = 0;     // the one whose mount is seen; 0: that in the first place
    int Pieces = 500; // from those that were taken apart

    int& In(int slot) { return Places[static_cast<size_t>(slot)]; }
    int& StepOf(int subSlot) { return Steps[static_cast<size_t>(subSlot)]; }
    int Placed(int index) const { return static_cast<int>(std::count(Places.begin(), Places.end(), index)); }
    int Spare(int index) const { // copies that lie in no place
        const auto tablet = Held.find(index);
        return tablet == Held.end() ? 0 : tablet->second.Count - Placed(index);
    }
    void Take(int index) {
        if (--Held[index].Count <= 0) Held.erase(index);
    }

private:
    // Those to try things out with.
    static std::map<int, Tablet> FirstHeld();
    static std::map<int, int> FirstCollected();
};

MapaeInfo TabletRecord(const TabletRules& rules, int index, const Tablet& tablet);
void ChangePieces(Session& session, Tablets& own, int change); // and tells how many there are
void ListTablets(GameServer& server, Session& session);
void CountTabletStats(GameServer& server, Session& session); // whenever something of them has changed

} // namespace Server
