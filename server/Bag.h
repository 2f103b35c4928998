// What goes into a bag, and out of it, beside what is found there and used.
#pragma once

#include "server/Player.h"

namespace Server {

int CountFree(const Hero& hero, int kind); // how many can be spent: locked ones stay

// Added to the type of SP_Item. Clients may take apart at once whatever is found, but not what the player had before,
// has bought or made.
constexpr int ToKeep = 100;
bool GiveToKeep(Player& player, const ItemKind& kind, int count, uint64_t& nextItem); // otherwise like GiveItem

} // namespace Server
