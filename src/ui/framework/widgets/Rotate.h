// Turns its object about the vertical axis, by 100 degrees a second.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Rotate : public Component {
protected:
    void Started() override;
    void Step() override;

private:
    Vector3 angle;
};
