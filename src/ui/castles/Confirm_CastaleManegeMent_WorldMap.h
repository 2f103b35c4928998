// The map of the castle's own area, with the player's place.
#pragma once

#include "engine/Component.h"

class Confirm_CastaleManegeMent_WorldMap : public Component {
public:
    void SetPointPos_New(int mapIndex); // marks the player while he is on that map
};
