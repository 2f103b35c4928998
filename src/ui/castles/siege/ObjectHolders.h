// The sacred objects of a castle, and their holders: the characters who carry away the objects' power. These functions
// update the map of the siege and the arrows on the main screen. `object` is its place in
// SiegeRules::ListedObjects.
#pragma once

#include <cstdint>

namespace ObjectHolders {
void ShowTaken(int object);                // somebody has taken the object's power; the arrow to the former holder ends
void ShowBack(int object);                 // nobody has the object's power any more; the arrow ends
void MarkHolder(int object);               // marks the present holder on the map, or without one the object
void ShowPlace(int object, uint32_t tile); // called when the server has sent the holder's place
} // namespace ObjectHolders
