// Ways over the whole map. The act loop only looks for ways nearby, so a player who goes further has to know them.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

namespace FarWay {
constexpr int Leg = 10; // steps between two places of a way
// Some places on the way, each a Leg apart; the last one is the tile, or the nearest to it that can be reached. None if
// no way leads there or near it, or he is there already.
List<Int3> To(const Int3& tile);
} // namespace FarWay
