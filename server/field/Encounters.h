// What the lords of hunting grounds leave, for the weapon that is made of it.
#pragma once

namespace Server {

class World;
struct MapKind;

int MarkOf(const World& world, const MapKind& map); // of a ground; 0 without one
int MarkFor(const World& world, int level);         // of the ground that is right for it

} // namespace Server
