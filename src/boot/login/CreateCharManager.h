// The screen on which the player makes a character.
#pragma once

#include "engine/Component.h"
#include "protocol/Forward.h"

class CreateCharManager : public Component {
public:
    // Goes on with the map's load when the character's start animation is over.
    void MapLoadAnimDelay(const SP_MapLoad& packet);
};
