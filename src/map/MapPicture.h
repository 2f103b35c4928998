// Draws the picture of a group of inner maps, as the minimap and the world map show it, for content that brings none.
#pragma once

#include "engine/Standard.h"

class MapInfo;

class MapPicture {
public:
    // A PNG from the text of the map's tiles; empty when that is no map.
    static std::string Draw(const MapInfo& map, int group, std::string_view tiles);
};
