// The pictures of maps, as the minimap and the world map show them: one for each group of inner maps.
#pragma once

#include "engine/Standard.h"

class MapInfo;
class MapObject;
class Picture;
struct Sprite;

class MapPicture {
public:
    // Finds a picture by its name, which the map's data contains. If no content pack has it, it's drawn from the map's
    // ground: "Map_0101_0" is group 0 of map 101. Null if there is neither.
    static std::shared_ptr<Sprite> Find(const std::string& name);
    // The picture to show around the land of a map: the sea, or a bare sheet for caves.
    static const char* Around(int map);
    // The picture of a group within the square of all inner maps, with nothing cut off.
    static std::shared_ptr<const Picture> Whole(const MapInfo& map, int group, const MapObject& ground);
};
