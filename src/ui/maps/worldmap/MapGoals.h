// The list that explains the numbered marks on the world map, one line for each. If the map shows where the player is,
// a press on a line leads him there.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"

class MapGoals : public Component, public PointerClickHandler {
public:
    List<Int3> Tiles; // the tile for each line; empty on other maps

    bool WantsClicks() const override { return !Tiles.Empty(); }
    void OnPointerClick(PointerData& pointer) override;

    MapGoals() : Component(Steps::None) {}
};
