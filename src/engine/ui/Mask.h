// Shows what lies below it only inside its rectangle; touches count only there, too.
#pragma once

#include "engine/Component.h"

class Mask : public Component {
public:
    // Off, the picture on the same object only gives its rectangle.
    bool ShowsPicture = true;

    // Leaves out so much more at each side: left, bottom, right, top.
    using Edges = std::array<float, 4>;
    const Edges& Inset() const { return inset; }
    void SetInset(const Edges& edges);

    Mask() : Component(Steps::None) {}

private:
    Edges inset{};
};
