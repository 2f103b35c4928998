// Around the player: fades what stands in front.
#pragma once

#include "engine/Component.h"

class XrayMaker : public Component {
public:
    XrayMaker() : Component(Steps::None) {}

protected:
    void Created() override; // (XrayMaker.cpp)
};
