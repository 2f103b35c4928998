// How monsters get past what stands in their way.
#pragma once

#include "server/World.h"

#include <vector>

namespace Server {

// The tiles to try for the next step, the best first: straight on, else past what is in the way on either side. Who is
// there already gets two to make room on.
std::vector<Spot> StepsTowards(Spot from, Spot goal);

} // namespace Server
