// The special rules of each boss raid, and the raid with a double reward today, as the server has sent them.
#pragma once

#include "engine/Containers.h"

struct RaidRules {
    using Step = std::pair<int, int>; // a raid and its floor

    int Today = 0, Tomorrow = 0;     // the raid with a double reward; 0: none
    Step Here;                       // the raid and floor that the player is in
    std::map<Step, List<int>> Rules; // the skills of the boss; the text of each skill explains one rule

    std::string On(Step step) const; // the rules as text, a line each; empty if there are none
};
