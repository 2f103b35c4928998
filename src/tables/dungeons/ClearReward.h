// One of the things that a won dungeon brings. Its source is DailyTables.cpp.
#pragma once

#include "engine/Containers.h"

struct ClearReward {
    int Item = 0, Count = 0; // 0 for none
    bool IsBound = false;

    // From a table's lists of items, counts and what is bound.
    static ClearReward At(int place, const List<std::string>& items, const List<std::string>& counts,
                          const Array<bool, 4>& bound);
};
