// Shows everything below its object only inside the object's rectangle. Touches only count there, too.
#pragma once

#include "engine/Component.h"

class Mask : public Component {
public:
    // If it is false, the picture on the same object isn't drawn.
    bool ShowsPicture = true;

    // How much more is cut off at each side: left, bottom, right, top.
    using Edges = std::array<float, 4>;
    const Edges& Inset() const { return inset; }
    void SetInset(const Edges& edges);

    Mask() : Component(Steps::None) {}

private:
    Edges inset{};
};
