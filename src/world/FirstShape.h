// A boss who turns red, or back again, is still the one whom a quest asks for: the kind with which he appeared.
#pragma once

#include "engine/Standard.h"

class NPC;

namespace FirstShape {
int Of(const NPC& npc);       // its index in the NPC table
void Keep(const NPC& npc);    // before it changes
void Forget(uint32_t unique); // somebody appears under that number
} // namespace FirstShape
