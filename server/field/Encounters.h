// What the lords of hunting grounds leave, for the weapon that is made of it; and who comes there for a while.
#pragma once

namespace Server {

class World;
struct MapKind;

constexpr int HitsUntilGone = 3; // in a row, with what he has announced: then he leaves

int MarkOf(const World& world, const MapKind& map); // of a ground; 0 without one
int MarkFor(const World& world, int level);         // of the ground that is right for it

} // namespace Server
