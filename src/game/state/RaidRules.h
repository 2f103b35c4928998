// What is different on each step of the raids on bosses, and whose reward is doubled today, as the server has told it.
#pragma once

#include "engine/Containers.h"

struct RaidRules {
    using Step = std::pair<int, int>; // a raid and its floor

    int Today = 0, Tomorrow = 0;     // the raid whose reward is doubled; 0 none
    Step Here;                       // where the player fights
    std::map<Step, List<int>> Rules; // skills of the boss: the text of each tells one rule

    std::string On(Step step) const; // its rules in words, a line each; empty without one
};
