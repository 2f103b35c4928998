// The tool of somebody who gathers in the field: a fishing rod with its line in the water, a hoe, or a basket for
// herbs. It has an object of its own, which turns with the figure.
#pragma once

#include "art/field/WorkToolKind.h"
#include "engine/world/FieldThing.h"

class WorkTool : public FieldThing {
public:
    WorkToolKind Is = WorkToolKind::Rod;

    void Draw(Painter& painter, const Sight& sight) override;
    float Height(const Sight& sight) const override { return 60 * sight.Scale * sight.Size; }
};
