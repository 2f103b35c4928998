// The object of the game scene that holds the loaded map. Whoever wants that map asks MapInfoControl::Loaded. For facts
// about maps that aren't loaded, see MapManage.h.
#pragma once

#include "engine/Component.h"

class MapInfoControl;

class MapContainer : public Component {
public:
    Ref<MapInfoControl> _MapInfoControl;

    MapContainer() : Component(Steps::None) {}
};
