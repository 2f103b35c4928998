// What each kind of lasting effect gives, as a text or as a sum of stats. AdditionalEffects.cpp has the list of all
// kinds.
#pragma once

#include "engine/Containers.h"

namespace AdditionalEffects {

using Totals = Dictionary<int, int>; // by Item_Option
inline void Add(Totals& totals, int stat, int value) {
    totals.Ensure(stat) += value;
}
std::string Lines(const Totals& totals); // one line for each stat

// --- The clan, events, books and collections (AdditionalEffects_Stats.cpp)
Totals OfClan();
std::string OfToday();
Totals OfItemBook();
std::string OfItemCollections();
Totals OfTransformCollections();
Totals OfGuardianCollections();
std::string OfGems(); // also what sets of gems give
std::string OfClanArmory();
Totals OfRecords();

// --- Growth systems (AdditionalEffects_Growth.cpp)
Totals OfTablets();
Totals OfTabletCollections();
Totals OfZodiacStones();
Totals OfZodiacSlots();
Totals OfRelics();
Totals OfSoulFires();
Totals OfFortune();
Totals OfMeditation();

} // namespace AdditionalEffects
