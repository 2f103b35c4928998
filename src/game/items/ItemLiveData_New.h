// An item that the player owns.
#pragma once

class ItemLiveData_New {
public:
    int reinforcement = 0; // its enchant level
};
