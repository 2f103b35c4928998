// Holds the loaded map of the game scene. For facts about maps that aren't loaded, see MapManage.h.
#pragma once

#include "engine/Component.h"

class MapInfoControl;

class MapContainer : public Component {
public:
    Ref<MapInfoControl> _MapInfoControl;

    MapContainer() : Component(Steps::None) {}
};
