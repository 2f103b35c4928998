// What is near the player.
#pragma once

#include "engine/Math.h"
#include "engine/Standard.h"

// Whether the tile lies in the part of the map around the own character, as large as GameOption tells.
bool isInFOV(const Int3& tilePos);

// Whether he stands there, or only some steps from it. Ways for money aren't offered then: he is told instead.
bool IsBeside(int map, const Int3& tile);
bool TellIfBeside(int map, const Int3& tile);
bool TellIfBesidePlayer(std::string_view player); // the same for ways to another player, by his name
