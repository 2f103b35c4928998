// Shows everything below its object only inside the object's rectangle. Touches only count there, too.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Mask : public Component {
public:
    // If it is false, the picture on the same object isn't drawn.
    bool ShowsPicture = true;

    // How much more is cut off at each side.
    const Margins& Inset() const { return inset; }
    void SetInset(const Margins& newInset);

    InterfaceRole RoleInInterface() const override { return InterfaceRole::Mask; }

    Mask() : Component(Steps::None) {}

private:
    Margins inset;
};
