// The list of what the map has marked with numbers, a line each. Where the player is, a press on a line leads there.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"

class MapGoals : public Component, public PointerClickHandler {
public:
    List<Int3> Tiles; // of the lines; none on other maps

    bool WantsClicks() const override { return !Tiles.Empty(); }
    void OnPointerClick(PointerData& pointer) override;

    MapGoals() : Component(Steps::None) {}
};
