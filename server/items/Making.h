// Dishes that scrolls teach.
#pragma once

#include "server/Feature.h"

namespace Server {

// Why it can't, or SUCCESS; it is known from then on.
int LearnDish(Player& player, const World& world, int recipe);
void TellRecipes(GameServer& server, Session& session); // how often each was made today, and which are known

} // namespace Server
