// Leads the player to a place on the present map.
#pragma once

#include "engine/Math.h"

class MapGround {
public:
    // Closes all windows and leads the player there. If he was hunting automatically, the hunt goes on at the new
    // place.
    static void LeadTo(const Int3& tile);
    static bool LeadToNpc(int npc); // leads to an NPC on the present map; false if it isn't there
    static bool LeadToBoss();       // leads to the first boss on the present map; false if there is none
};
