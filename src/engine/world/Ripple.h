// A ring that bends the picture of the field around itself, as long as it is shown. It grows with its object.
#pragma once

#include "engine/Component.h"

class Ripple : public Component {
public:
    float Reach = 0, Width = 0; // in units of the world: the way to its crest, and how far from there it is felt
    float Strength = 0;         // how far the crest pushes outwards; below 0 inwards
    bool FacesCamera = false;   // otherwise it runs over the ground

    Ripple() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
