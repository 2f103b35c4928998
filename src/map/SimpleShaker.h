// Shows the hits that a character takes, each at its moment, and shakes the body.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class SimpleShaker : public Component {
public:
    void StopAllAct();

    Vector3 Origincpos; // where the body rests
};
