// Lets a canvas float over the head of the character that it belongs to: its name plate.
#pragma once

#include "engine/Component.h"

class OverheadCanvas : public Component {
public:
    float Height = 0.1f;   // over the top of the head, in world units
    float Scale = 0.0125f; // world units for one unit of the canvas

protected:
    void Created() override;
    void Started() override;
};
