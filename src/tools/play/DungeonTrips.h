// Goes into dungeons by their window, and out again, as a player does. Each call does one press.
#pragma once

#include "engine/Ref.h"

class SceneObject;

namespace DungeonTrips {
bool Has(int map);          // the window has a dungeon on that map
int GroundFor(int level);   // the map of the best hunting ground that he may enter and can pay; 0: none
void PressTowards(int map); // the next press on the way there; the last one, "입장", is an offer of the screen
// Whether the button that enters leads to that map; the details may show another floor.
bool Leads(const SceneObject& button, int map);
bool PressOut(); // the way out of the place where he is; false if there is none
} // namespace DungeonTrips
