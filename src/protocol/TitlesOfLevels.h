// The titles that come with the level. Higher numbers are titles of those who have chosen a way of growth. Client and
// server count the same, as no message brings them.
#pragma once

#include <algorithm>
#include <array>

struct TitlesOfLevels {
    // From which level on each is given; the last one to the best under heaven.
    static constexpr std::array Levels{1, 5, 10, 15, 20, 25, 30, 40, 50, 60, 80, 100, 130};
    static constexpr int Last = Levels.size();
    static int At(int level) { return static_cast<int>(std::ranges::upper_bound(Levels, level) - Levels.begin()); }
};
