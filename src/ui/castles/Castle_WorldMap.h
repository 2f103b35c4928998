// The map of a castle under siege.
#pragma once

#include "engine/Component.h"

enum class CastleTeam : int32_t;

class Castle_WorldMap : public Component {
public:
    CastleTeam _CastleTeam{}; // the player's side
};
