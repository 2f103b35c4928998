// The pictures of maps, as the minimap and the world map show them: one for each group of inner maps.
#pragma once

#include "engine/Standard.h"

class MapInfo;
class MapObject;
class Picture;
struct Sprite;

class MapPicture {
public:
    // By its name, which the map's description tells. What no content pack brings is drawn from the ground of the map
    // that the name speaks of, when it is first asked for: "Map_0101_0" is group 0 of map 101. None without either.
    static std::shared_ptr<Sprite> Find(const std::string& name);
    // What lies round the land of a map whose picture was found: the sea, or for caves the bare sheet.
    static const char* Around(int map);
    // A group within the square of all inner maps, with nothing cut off.
    static std::shared_ptr<const Picture> Whole(const MapInfo& map, int group, const MapObject& ground);
};
