// One of the rewards for winning a dungeon. The source file is DailyTables.cpp.
#pragma once

#include "engine/Containers.h"

struct ClearReward {
    int Item = 0, Count = 0; // 0: no reward at this place
    bool IsBound = false;

    // The rewards in a table's lists.
    static List<ClearReward> All(const List<std::string>& items, const List<std::string>& counts,
                                 const Array<bool, 4>& bound);
};
