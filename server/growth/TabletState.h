// Tablets: the rules from the client's tables, and what a character has of them.
#pragma once

#include "protocol/TabletPrice.h"
#include "protocol/World.h"
#include "protocol/enums/GrowthLimits.h"
#include "server/Keeping.h"
#include "server/Table.h"
#include "server/World.h"
#include "tables/growth/TextData_MapaeInfo.h"
#include "tables/quests/TextData_StationInfo.h"

namespace Server {

class GameServer;
class Session;

struct TabletLevel {
    List<int> Kinds, Values; // the stats and their values
    TabletPrice Cost;
};
struct TabletKind {
    int Rank = 0;
    int Scraps = 0;                    // how many shards it gives when it is taken apart
    std::map<int, TabletLevel> Levels; // from level 1 on; each has the cost of reaching it
    int Becomes = 0; // the group of draws that decides what an evolution brings; 0: the tablet can't evolve
    TabletPrice EvolutionCost;
    int MostLevel() const { return Levels.rbegin()->first; }
};
struct StationKind {
    static constexpr int Certain = _TextData_StationInfo::Certain; // the chances are parts of it
    List<int> Prices, EvolutionPrices, EvolutionChances;           // by grade, the first for grade 1
    int Chance = 0;                                                // that a tablet grows
    int Bonus = 0;        // how many percent each growth here adds to the tablet's stats
    bool Evolves = false; // five tablets can become a better one there
    bool Resets = false;  // tablets are only set back there, and don't grow
    int Discount = 0;     // in billionths of the price, for members of the clan that holds the station
};
struct EngravingStep {
    static constexpr int Certain = _TextData_MapaeSlotInfo::Certain;
    int Part = 0;   // how much of a tablet's stats counts in this slot, in percent
    int Chance = 0; // that the next step is reached, as a part of Certain; 0: this is the last one
    EngravingPrice Cost;
};

struct TabletRules {
    std::map<int, TabletKind> Tablets;
    std::map<std::array<int, 2>, StationKind> Stations; // by number and level
    std::map<std::array<int, 2>, EngravingStep> Steps;  // by slot, counted after the main ones, and step

    explicit TabletRules(const World& world);
};
const TabletRules& TabletRulesOf(const GameServer& server);

struct Tablet {
    int Count = 0, Level = 1;
    int Bonus = 0; // by how many percent its stats are higher, from the stations where it has grown
    bool IsLocked = false;
};
struct Tablets {
    std::map<int, Tablet> Held = FirstHeld();
    std::map<int, Tablet> Retired;                   // see server/Retired.h
    std::map<int, int> Collected = FirstCollected(); // how many of each tablet the player has ever got
    static constexpr int MainSlots = Limits::MainTablets, Slots = Limits::TabletLevels.size(),
                         SubSlots = Slots - MainSlots;
    std::array<int, Slots> Places{};   // the tablet in each slot, the main ones first; 0 for none
    std::array<int, SubSlots> Steps{}; // how far each slot after the main ones is engraved
    int Look = 0;                      // the tablet whose mount others see; 0: the one in the first slot
    int Shards = 500;                  // of tablets that were taken apart; growth costs them

    int& In(int slot) { return Places[static_cast<size_t>(slot)]; }
    int& StepOf(int subSlot) { return Steps[static_cast<size_t>(subSlot)]; }
    int Placed(int index) const { return static_cast<int>(std::count(Places.begin(), Places.end(), index)); }
    int Spare(int index) const { // how many copies aren't in a slot
        const auto tablet = Held.find(index);
        return tablet == Held.end() ? 0 : tablet->second.Count - Placed(index);
    }
    void Gain(int index) {
        ++Held[index].Count;
        ++Collected[index];
    }
    void Take(int index) {
        if (--Held[index].Count <= 0) Held.erase(index);
    }
    void ReadOlder(const Json& from) { Keeping::Read(from["Pieces"], Shards); } // older servers have called them Pieces

private:
    // The tablets that all characters begin with. Servers that aren't for trying things out take them back
    // (Tablets.cpp).
    static std::map<int, Tablet> FirstHeld();
    static std::map<int, int> FirstCollected();
};

MapaeInfo TabletRecord(const TabletRules& rules, int index, const Tablet& tablet);
void ChangeShards(Session& session, Tablets& own, int change); // and tells the client
void ListTablets(GameServer& server, Session& session);
void CountTabletStats(GameServer& server, Session& session); // must be called after every change of tablets

} // namespace Server
