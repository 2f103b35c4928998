// An event with the tile of the ground that the player has pressed.
#pragma once

#include "engine/Handlers.h"
#include "engine/Math.h"

namespace PressedTile {
inline Handlers<const Int3&> Told;
}
