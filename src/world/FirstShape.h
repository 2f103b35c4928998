// Some bosses turn red and back, and then are another kind of NPC. Quests ask for the kind with which they have
// appeared, which is kept here.
#pragma once

#include "engine/Standard.h"

class NPC;

namespace FirstShape {
int Of(const NPC& npc);       // its index in the NPC table
void Keep(const NPC& npc);    // before it changes
void Forget(uint32_t unique); // somebody else appears with this id
} // namespace FirstShape
