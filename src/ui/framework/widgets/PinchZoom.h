// Two fingers on the world map: closing them zooms out, spreading them zooms in.
#pragma once

#include "engine/Component.h"

class PinchZoom : public Component {
public:
    float fZomeCheck = 200; // pixels of a step

protected:
    void Step() override;

private:
    float fZomeSum = 0;
};
