// Where skills lie besides the common bar, as client and server agree on it.
#pragma once

namespace SkillBars {
// --- The bar that only takes skills. Messages count its places from the first number.
constexpr int FirstPlace = 100, Places = 9, PlacesOnPage = 3;

// --- Skills that are always on lie in pairs, and each pair raises something by the levels of both.
constexpr int PassivePlaces = 6, LeastPassiveLevel = 10;
enum Pair { Critical, Defence, Evasion, Pairs }; // chances in percent, but for the defence
constexpr int GivenBy(int pair, int levels) {
    return pair == Defence ? levels : levels / 5;
}
} // namespace SkillBars
