// Hunting grounds have a lord, their boss, and visitors, who come after many kills and want to be fought by hand.
#pragma once

namespace Server {

class World;
struct MapKind;

constexpr int HitsUntilGone = 3; // in a row, by the moves that a visitor announces: then he has won, and leaves

// The mark is the item that a lord always leaves; so many of them are made into a weapon.
int MarkOf(const World& world, const MapKind& map); // of the lord of that ground; 0 without one
int MarkFor(const World& world, int level);         // of the lord whose ground is right for that level

} // namespace Server
