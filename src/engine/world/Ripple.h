// A ring that bends the picture of the field around itself while it is visible. Its size depends on the scale of its
// object.
#pragma once

#include "engine/Component.h"

class Ripple : public Component {
public:
    float Reach = 0, Width = 0; // in units of the world: the ring's radius, and how far it acts to both sides
    float Strength = 0;         // how far it pushes the picture outwards; inwards if it is negative
    bool FacesCamera = false;   // if false, the ring lies on the ground

    Ripple() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
