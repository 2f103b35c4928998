// The sacred objects of the castle, whose power players carry away: what the map of the siege and the arrows on the
// main screen show of them. An object is told by its place among them.
#pragma once

#include <cstdint>

namespace ObjectHolders {
void ShowTaken(int object);                              // somebody has its power; the arrow to the last one ends
void ShowBack(int object);                               // nobody has it any more; the arrow ends
void MarkHolder(int object);                             // on the map, whoever that is now
void ShowPlace(int object, uint32_t tile, uint32_t map); // where its holder is
} // namespace ObjectHolders
