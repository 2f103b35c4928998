// Shows everything below its object only inside the object's rectangle. Touches only count there, too.
#pragma once

#include "engine/Component.h"

class Mask : public Component {
public:
    // If it is false, the picture on the same object isn't drawn.
    bool ShowsPicture = true;

    // How much more is cut off at each side.
    struct Edges {
        float Left = 0, Bottom = 0, Right = 0, Top = 0;
        bool operator==(const Edges&) const = default;
    };
    const Edges& Inset() const { return inset; }
    void SetInset(const Edges& edges);

    Mask() : Component(Steps::None) {}

private:
    Edges inset;
};
