// Tells the roofs of a map that the character walks under them.
#pragma once

#include "engine/Component.h"

class Collider;

class InnerFloorDetect : public Component {
public:
    InnerFloorDetect() : Component(Steps::None) {}

protected:
    void Created() override; // (InnerFloorDetect.cpp)
};
