// Finds ways over the map that a tool has open.
#include "tools/stage/ToolAstar.h"

#include <gtest/gtest.h>

// Lets a finder search a small map of text and compares the tiles that it hands out one by one
// with the expected way. The callbacks hold the map by reference, so a tile changed after the
// search counts at once.
TEST(ToolAstar, FindsWaysThatCanBeWalked) {
    std::vector<std::string> map{".....", ".##..", "..#..", ".....", "#####", "....."};
    // Rows come first and nothing checks the range, so the tiles asked for must lie within Size.
    const auto isFree = [&](const Int3& tile) {
        return map[static_cast<size_t>(tile.Y)][static_cast<size_t>(tile.X)] == '.';
    };
    ToolAstar finder;
    finder.IsWalkable = isFree;
    finder.CanStep = [&](const Int3& tile, int x, int y) {
        // A diagonal step needs both tiles beside it: from 1,2 to 2,3 it is refused as 2,2 is
        // blocked, so the first way begins with 13.
        return isFree(tile + Int3(x, 0)) && isFree(tile + Int3(0, y)) && isFree(tile + Int3(x, y));
    };
    finder.Size = [] { return Int3(5, 6); };
    const auto walk = [&](Int3 at) {
        std::string way;
        while (const std::optional<Int3> next = finder.GetNextToolNode(at)) {
            at = *next;
            way += std::to_string(at.X) + std::to_string(at.Y) + " ";
        }
        return way;
    };
    struct Case {
        const char* What;
        Int3 Start, Goal;
        int Scope; // the way may end so many tiles from the goal
        std::string Way;
    };
    const Case cases[]{
        {"around the corners, not across them", {1, 2}, {3, 2}, 0, "13 23 33 32 "},
        {"he is there", {0, 0}, {0, 0}, 0, ""},
        {"a wall lies between", {0, 0}, {0, 5}, 0, ""},
        {"near enough", {0, 0}, {4, 0}, 2, "10 20 "},
        {"a scope below none", {0, 0}, {1, 0}, -3, "10 "},
    };
    for (const Case& each : cases) {
        finder.FindToolPath(each.Start, each.Goal, each.Scope);
        EXPECT_EQ(walk(each.Start), each.Way) << each.What;
    }
    finder.FindToolPath({0, 0}, {4, 0}, 0);
    map[0][1] = '#'; // someone has put something there meanwhile
    // With 1,0 blocked now and 1,1 a wall, the first step can only go down to 0,1.
    EXPECT_EQ(walk({0, 0}).substr(0, 3), "01 ");
}
