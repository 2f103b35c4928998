// What somebody works with who gathers in the field: a rod with its line in the water, a hoe, a basket for herbs. It
// stands on an object of its own that turns with the figure.
#pragma once

#include "engine/world/FieldThing.h"

class WorkTool : public FieldThing {
public:
    enum class Kind { Rod, Hoe, Basket };
    Kind Is = Kind::Rod;

    void Draw(Painter& painter, const Sight& sight) override;
    float Height(const Sight& sight) const override { return 60 * sight.Scale * sight.Size; }
};
