// The search for targets near the player.
#pragma once

#include "engine/Component.h"

class Npc_Reserch : public Component {
public:
    void SetSearch(); // takes over the stored options
};
