// What is different on each step of the raids on bosses, and whose reward is doubled today, as the server has told it.
#pragma once

#include "engine/Containers.h"

struct RaidRules {
    int Today = 0, Tomorrow = 0;                    // raids; 0 none
    std::pair<int, int> Here;                       // the raid and the floor where the player fights
    std::map<std::pair<int, int>, List<int>> Rules; // by such: skills of the boss, whose texts tell it

    std::string On(std::pair<int, int> step) const; // all of them, a line each; empty without one
};
