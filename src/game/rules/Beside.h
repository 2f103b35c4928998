// What is near the player.
#pragma once

#include "engine/Math.h"
#include "engine/Standard.h"

// Whether the tile lies in the part of the map around the own character, as large as GameOption tells.
bool isInFOV(const Int3& tilePos);

// Whether he stands there, or only some steps from it.
bool IsBeside(int map, const Int3& tile);
// No way for money is offered to such a place: he walks there instead. False if it is further away.
bool WalksThere(int map, const Int3& tile);
bool WalksToPlayer(std::string_view player); // the same for ways to another player, by his name
