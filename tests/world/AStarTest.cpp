// Finding a way over the tiles of the map.
#include "world/control/AStar.h"

class AStarTest : public testing::Test {
protected:
    AStarTest() {
        search.IsWalkable = [this](const Int3& tile) { return !walls.contains({tile.X, tile.Y}); };
        search.CenterOf = [](const Int3& tile) { return Vector3(float(tile.X), 0, float(tile.Y)); };
    }
    // The way from the first tile of the map. It is listed backwards: from the goal to the start.
    std::optional<List<Vector3>> WayOnto(const Int3& goal) { return search.Algorithm({}, goal, false); }
    // The same for a goal that can't be reached. The way then ends beside the goal, or `distance` tiles away.
    std::optional<List<Vector3>> WayTowards(const Int3& goal, int distance = 0) {
        return search.Algorithm({}, goal, true, distance);
    }

    std::set<std::pair<int, int>> walls;
    AStar search;
};

TEST_F(AStarTest, AWayLeadsFromTheStartToTheGoal) {
    const auto way = WayOnto({3, 1});
    ASSERT_TRUE(way);
    EXPECT_EQ(way->Count(), 4);
    EXPECT_EQ(way->Last(), Vector3(0, 0, 0));
    EXPECT_EQ(way->First(), Vector3(3, 0, 1));
    EXPECT_FALSE(WayTowards({2, 2}, 2)) << "near enough";
    EXPECT_TRUE(WayTowards({3, 3}, 2));
    EXPECT_FALSE(search.Algorithm({}, {3, 3}, true, 2, 1)) << "near enough to something larger";
}

TEST_F(AStarTest, AWayTowardsWhatIsTakenEndsNearby) {
    walls = {{1, 0}};
    EXPECT_FALSE(WayTowards({1, 0})) << "a neighbour that is taken";
    walls = {{5, 0}};
    EXPECT_FALSE(WayOnto({5, 0}));
    auto way = WayTowards({5, 0});
    ASSERT_TRUE(way);
    EXPECT_EQ(way->First(), Vector3(4, 0, 0));
    way = WayTowards({60, 0});
    ASSERT_TRUE(way);
    EXPECT_EQ(way->First(), Vector3(AStar::WindowSize - 1, 0, 0)) << "at the edge of what is searched";
}

TEST_F(AStarTest, WhoIsWalledInSearchesNoFurther) {
    for (int x = -1; x <= 1; ++x)
        for (int y = -1; y <= 1; ++y)
            if (x != 0 || y != 0) walls.insert({x, y});
    EXPECT_FALSE(WayTowards({8, 8}));
    EXPECT_EQ(search.idebugCoung, 1);
    walls.erase({1, 1});
    walls.insert({2, 1});
    walls.insert({1, 2});
    const auto way = WayOnto({3, 3});
    ASSERT_TRUE(way);
    EXPECT_EQ(way->Count(), 4) << "between two corners";
}
