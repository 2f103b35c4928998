// Which tiles a monster tries on its way.
#include "server/field/Ways.h"

#include <gtest/gtest.h>

// The order of the steps counts as much as the tiles: straight ahead comes first, then the two
// tiles beside it, with the higher coordinate before the lower, so {21, 31} before {21, 29}.
TEST(Ways, WhoIsBlockedOnAStraightWayPassesOnEitherSide) {
    using Server::Spot;
    const Spot from{20, 30};
    const struct {
        Spot Goal;
        std::vector<Spot> Steps;
    } cases[] = {
        {{25, 30}, {{21, 30}, {21, 31}, {21, 29}}},
        {{15, 30}, {{19, 30}, {19, 31}, {19, 29}}},
        {{20, 35}, {{20, 31}, {21, 31}, {19, 31}}},
        {{20, 25}, {{20, 29}, {21, 29}, {19, 29}}},
    };
    for (const auto& [goal, steps] : cases)
        EXPECT_TRUE(Server::StepsTowards(from, goal) == steps) << "to " << goal.X << ", " << goal.Y;
}
