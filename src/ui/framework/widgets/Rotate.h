// Turns its object about the vertical axis, 100 degrees a second.
#pragma once

#include "engine/Component.h"

class Rotate : public Component {
protected:
    void Step() override;
};
