// Recipes for dishes, which scrolls teach.
#pragma once

#include "server/Feature.h"

namespace Server {

// Learns the recipe and returns SUCCESS, or returns why not.
int LearnDish(Player& player, const World& world, int recipe);

} // namespace Server
