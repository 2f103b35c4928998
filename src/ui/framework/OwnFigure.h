// Where the screen shows the player's own character, so that messages don't hide him in a fight.
#pragma once

#include "engine/Math.h"

#include <optional>

std::optional<Rect> OwnFigureBox(); // with his name, in pixels; nothing if he can't be seen
