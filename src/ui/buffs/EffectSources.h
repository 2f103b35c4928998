// What each kind of lasting effect gives: Of… is a sum of stats, for StatSumLines, and Describe… a text, where there is
// more to say. AdditionalEffects.cpp has the list of all kinds.
#pragma once

#include "engine/Containers.h"

namespace AdditionalEffects {

using Totals = Dictionary<int, int>; // by Item_Option
inline void Add(Totals& totals, int stat, int value) {
    totals.Ensure(stat) += value;
}

// --- The clan, events, books and collections (AdditionalEffects_Stats.cpp)
Totals OfClan();
std::string DescribeToday();
Totals OfItemBook();
Totals OfItemCollections();
Totals OfTransformCollections();
Totals OfGuardianCollections();
std::string DescribeGems(); // also what sets of gems give
std::string DescribeClanArmory();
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
