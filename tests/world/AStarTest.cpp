// The way over the tiles of the map.
#include "world/control/AStar.h"

TEST(AStarTest, WaysGoAroundWallsAndEndNearby) {
    std::set<std::pair<int, int>> walls;
    AStar search;
    search.IsWalkable = [&](const Int3& tile) { return !walls.contains({tile.X, tile.Y}); };
    search.CenterOf = [](const Int3& tile) { return Vector3(float(tile.X), 0, float(tile.Y)); };
    int rounds = 0;
    const auto find = [&](const Int3& goal, bool near, int distance) {
        return search.Algorithm({0, 0}, goal, rounds, near, distance, 0);
    };
    // From the start, which is last, to the goal.
    auto way = find({3, 1}, false, 0);
    ASSERT_TRUE(way);
    EXPECT_EQ(way->Count(), 4);
    EXPECT_EQ((*way)[3], Vector3(0, 0, 0));
    EXPECT_EQ((*way)[0], Vector3(3, 0, 1));
    EXPECT_FALSE(find({2, 2}, true, 2)) << "near enough";

    walls = {{1, 0}};
    EXPECT_FALSE(find({1, 0}, true, 0)) << "a neighbour that is taken";
    walls = {{5, 0}};
    EXPECT_FALSE(find({5, 0}, false, 0));
    way = find({5, 0}, true, 0);
    ASSERT_TRUE(way);
    EXPECT_EQ((*way)[0], Vector3(4, 0, 0));
    way = find({60, 0}, true, 0);
    ASSERT_TRUE(way);
    EXPECT_EQ((*way)[0], Vector3(49, 0, 0)) << "at the edge of what is searched";

    walls.clear();
    for (int x = -1; x <= 1; ++x)
        for (int y = -1; y <= 1; ++y)
            if (x || y) walls.insert({x, y});
    EXPECT_FALSE(find({8, 8}, true, 0));
    EXPECT_EQ(rounds, 1);
    walls.erase({1, 1});
    walls.insert({2, 1});
    walls.insert({1, 2});
    way = find({3, 3}, false, 0);
    ASSERT_TRUE(way);
    EXPECT_EQ(way->Count(), 4) << "between two corners";
}
