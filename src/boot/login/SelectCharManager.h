// The screen on which the player chooses a character.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class SelectCharManager : public Component {
public:
    // Goes on with the map's load when the character's start animation is over.
    void MapLoadAnimDelay(const SP_MapLoad& packet);
};
