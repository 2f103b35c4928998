// Hunting grounds have a boss, called their lord, and visitors, who come after many kills and should be fought by hand.
#pragma once

namespace Server {

class World;
struct MapKind;

constexpr int HitsUntilGone = 3; // how many of a visitor's announced moves must hit in a row until he leaves

// A mark is an item that the lord of a hunting ground always leaves. A number of marks can be made into a weapon.
int MarkOf(const World& world, const MapKind& map); // the mark of this ground's lord; 0 when there is none
int MarkFor(const World& world, int level);         // the mark of the ground that fits this level; 0 when there is none

} // namespace Server
