// The titles that come with the level, numbered from 1. Higher numbers are titles of those who have chosen a way of
// growth. Others are told a character's title with his look (PersonDetail::Title). The client works out that of its own
// character by itself.
#pragma once

#include <algorithm>
#include <array>

struct TitlesOfLevels {
    // The level at which each title begins. The names (UI.CHARINFO.MYEONGHO_NAME_) go by number, so one more level
    // moves the names of the ways and strangers, too.
    static constexpr std::array Levels{1, 5, 10, 15, 20, 25, 30, 40, 50, 60, 80, 100, 130};
    static constexpr int Last = Levels.size();
    // Those who have gone on to one of the two ways, and the four callings of strangers, from 1.
    static constexpr int WayOfHeaven = 1, WayOfGhosts = 2, Ways = 2;
    static constexpr int OfWay(int way) { return Last + way; }
    static constexpr int OfStranger(int kind) { return Last + Ways + kind; }
    // Each title stands as high as its number, so those of ways and strangers stand above those of levels; 0, no title,
    // is the lowest.
    static constexpr bool Reaches(int title, int wanted) { return title >= wanted; }
    static int At(int level) { return static_cast<int>(std::ranges::upper_bound(Levels, level) - Levels.begin()); }
};
