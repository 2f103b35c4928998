// Turns its object about each axis, at a speed of its own.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class ObjectRotatePlay : public Component {
public:
    Vector3 _RotateVector3; // degrees a second
    Vector3 _Angle;

protected:
    void Step() override;
};
