// Tells the high parts of a map that they hide the character, see ObstacleObj.
#pragma once

#include "engine/Component.h"

class XrayMaker : public Component {
public:
    XrayMaker() : Component(Steps::None) {}

protected:
    void Created() override; // (XrayMaker.cpp)
};
