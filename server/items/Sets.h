// Sets of items, which give more stats the more of their pieces are in use.
#pragma once

#include "protocol/SetStats.h"
#include "server/Hero.h"

namespace Server {

enum class SetOf { Equipment = 0, EightStones = 1 };
void AddSets(const World& world, SetOf kind, const PiecesInUse& pieces, Hero::Gain& gain);

} // namespace Server
