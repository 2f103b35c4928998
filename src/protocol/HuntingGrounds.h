// For which levels hunting grounds are made, and with them the gear and the potions that are sold for each. The client
// and the server go by it; the grounds themselves are rows of tables. Below the first one, the village has a few things
// for everybody.
#pragma once

constexpr int FirstGround = 20, LevelsOfGround = 10;

// The level from which the ground is that somebody of this level hunts in.
constexpr int GroundForLevel(int level) {
    return level / LevelsOfGround * LevelsOfGround;
}
