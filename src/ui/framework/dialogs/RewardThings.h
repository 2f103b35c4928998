// The things of a reward, in the order in which they are shown.
#pragma once

#include "engine/Containers.h"

struct RewardThings {
    void Add(int item, int count, bool isBound = false) {
        Items.Add(item);
        AreBound.Add(isBound);
        Counts.Add(count);
    }

    List<int> Items;
    List<bool> AreBound;
    List<int> Counts; // of equipment its steps
};
