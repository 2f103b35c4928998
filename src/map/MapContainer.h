// Holds the loaded map of the game scene. What is known of a map without loading it: MapManage.h.
#pragma once

#include "engine/Component.h"

class MapInfoControl;

class MapContainer : public Component {
public:
    Ref<MapInfoControl> _MapInfoControl;

    MapContainer() : Component(Steps::None) {}
};
