// The places of skills beside the common quick slots, for the client and the server.
#pragma once

namespace SkillBars {
// --- The bar for skills alone. In messages, its places are numbered from FirstPlace on.
constexpr int FirstPlace = 100, Places = 9, PlacesOnPage = 3, Pages = Places / PlacesOnPage;

// --- Passive skills are placed in pairs. Each pair raises one stat, depending on the levels of both skills.
constexpr int PassivePlaces = 6, PassiveSets = 5, LeastPassiveLevel = 10;
enum Pair { Critical, Defence, Evasion, Pairs }; // Critical and Evasion are chances in percent
constexpr int PlacesOfPair = PassivePlaces / Pairs;
constexpr int GivenBy(int pair, int level, int otherLevel) {
    const int levels = level + otherLevel;
    return pair == Defence ? levels : levels / 5;
}

// --- The player uses one page of the bar and one set of passive skills. In messages, a Preset tells which is meant.
enum Preset { PageOfBar = 1, PassiveSet = 2 };
} // namespace SkillBars
