// The picture of a map in a window. If it shows the map where the player is, a press leads him to that place.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"

class Image;

class MapGround : public Component, public PointerClickHandler {
public:
    // For a picture that already shows this group of the map.
    static void MakePressable(const Ref<Image>& picture, int map, int group);
    // Closes all windows and leads the player there. If he was hunting automatically, the hunt goes on at the new
    // place.
    static void LeadTo(const Int3& tile);
    static bool LeadToNpc(int npc); // leads to an NPC on the present map; false if it isn't there

    bool WantsClicks() const override;
    void OnPointerClick(PointerData& pointer) override;

    MapGround() : Component(Steps::None) {}

private:
    int map = 0, group = 0;
};
