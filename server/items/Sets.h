// Sets of items, which give more stats the more of their pieces are in use.
#pragma once

#include "server/Hero.h"

namespace Server {

enum class SetOf { Equipment = 0, EightStones = 1 };
void AddSets(const World& world, SetOf kind, const List<int>& pieces, Hero::Gain& gain);

} // namespace Server
