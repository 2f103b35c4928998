// A sign on the overview of the world: the name and the level of a hunting ground, as the table of dungeons has them.
// The layout names the ground: look=ground Ground=71.
#pragma once

#include "engine/Component.h"

class GroundSign : public Component {
public:
    int Ground = 0;

    GroundSign() : Component(Steps::None) {}

protected:
    void Enabled() override;
};
