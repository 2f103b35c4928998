// Where skills lie besides the common bar, as client and server agree on it.
#pragma once

namespace SkillBars {
// --- The bar that only takes skills. Messages count its places from the first number.
constexpr int FirstPlace = 100, Places = 9, PlacesOnPage = 3, Pages = Places / PlacesOnPage;

// --- Skills that are always on lie in pairs, and each pair raises something by the levels of both.
constexpr int PassivePlaces = 6, PassiveSets = 5, LeastPassiveLevel = 10;
enum Pair { Critical, Defence, Evasion, Pairs }; // chances in percent, but for the defence
constexpr int GivenBy(int pair, int levels) {
    return pair == Defence ? levels : levels / 5;
}

// --- One page of the bar and one set of the others are in use. Messages tell by a number which of both is meant.
enum Preset { PageOfBar = 1, PassiveSet = 2 };
} // namespace SkillBars
