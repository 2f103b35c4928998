// Gems as the tables number them.
#pragma once

// A kind of gems. Colours count from 1; each has a place of its own on a page. Grades count from 1, the lowest.
constexpr int Gem(int colour, int grade) {
    return 100 * colour + grade;
}
