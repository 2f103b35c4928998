// Something high of a map that fades while it hides the player.
#pragma once

#include "engine/Component.h"

class ObstacleObj : public Component {
public:
    void FadeOut();
    void FadeIn();
};
