// Hands out the descriptions of maps. Each is loaded when it is first asked for and then kept.
#pragma once

#include "engine/Component.h"

class MapInfo;

class MapManage : public Component {
public:
    std::shared_ptr<MapInfo> GetMapInfo(int mapID); // none when it is missing, which is logged
};
