// Stats that the player has just gained for good, and what has given them.
#pragma once

#include "engine/Containers.h"

class SpiritSets;
enum class enum_StatRewardType : int32_t;

struct GainedStats {
    enum_StatRewardType Type;
    Dictionary<int, int> Stats; // how much is added to each

    void Add(int stat, int value); // nothing for a stat of 0, which is an empty column of a table

    // Each of these finds the stats in its table. There are none if that has no such row. Outcomes, steps and levels
    // count from 1.
    static GainedStats OfRelicPart(int part, int outcome);
    static GainedStats OfSoulFire(int fire, int step);
    static GainedStats OfRefinedSoulFire(int fire, int level);
    static GainedStats OfBookEntry(int entry); // of the item book
    static GainedStats OfItemCollection(int collection);
    // A collection of guardians or of transforms, by its type.
    static GainedStats OfSpiritCollection(enum_StatRewardType type, const SpiritSets& all, int collection);
    // What a grade of the seasonal monster book adds to the last lower grade that gives stats.
    static GainedStats OfSeason(int grade);
    // The rows of meditation up to `last`. `before` is the row that was reached before; 0 counts only the last one.
    static GainedStats OfMeditation(int last, int before);
};
