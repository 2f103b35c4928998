// The picture of a map. A press on its ground leads the player there, on the map where he is.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"
#include "engine/ui/PointerHandlers.h"

class Image;

class MapGround : public Component, public PointerClickHandler {
public:
    static void Show(const Ref<Image>& picture, int map, int group); // what it shows from now on
    // Closes the windows and goes there by itself, also when the character hunts: then that goes on there.
    static void LeadTo(const Int3& tile);
    static bool LeadToNpc(int npc); // where it stands on the map where he is; false when it doesn't
    static bool LeadToBoss();       // the same with the first boss

    bool WantsClicks() const override;
    void OnPointerClick(PointerData& pointer) override;

    MapGround() : Component(Steps::None) {}

private:
    int map = 0, group = 0;
};
