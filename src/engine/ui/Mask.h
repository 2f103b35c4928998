// Shows what lies below it only inside its rectangle; touches count only there, too.
#pragma once

#include "engine/Component.h"

class Mask : public Component {
public:
    // Off, the picture on the same object only gives its rectangle.
    bool ShowsPicture = true;

    Mask() : Component(Steps::None) {}
};
