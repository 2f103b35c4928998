// The tool of somebody who gathers in the field: a fishing rod with its line in the water, a hoe, or a basket for
// herbs. It has an object of its own, which turns with the figure.
#pragma once

#include "engine/world/FieldThing.h"

class WorkTool : public FieldThing {
public:
    enum class Kind { Rod, Hoe, Basket };
    Kind Is = Kind::Rod;

    void Draw(Painter& painter, const Sight& sight) override;
    float Height(const Sight& sight) const override { return 60 * sight.Scale * sight.Size; }
};
