// An item that the player owns.
#pragma once

#include <cstdint>

class ItemLiveData_New {
public:
    int index = 0; // its row in the item table
    uint64_t unique = 0;
    int reinforcement = 0; // its enchant level
};
