// What a game server has to know of a map: its tiles, who stands there and the rules of its inner maps. The map tool
// writes it, one JSON object on a line; the names of the fields are those of its members. Numbers in rows are texts.
#pragma once

#include "engine/Standard.h"

class MapInfo;
class MapObject;

class JsonMapInfo {
public:
    using Row = std::vector<std::string>;
    using Rows = std::vector<Row>;

    // The people are rows of the table of their places.
    JsonMapInfo(const MapObject& map, const MapInfo& description, std::string_view people);
    std::string Write() const;

    int MapIndex = 0, MapType = 0, MapZone = 0, MapSize = 0;
    Rows li_TileInfo;   // x, y, name
    Rows li_NPCInfo;    // number, x, y, direction, group
    Rows li_UIWarpInfo; // nowhere yet
    Rows li_InnerMapPVPInfo, li_InnerMiniMapUseInfo, li_InnerRideInfo, li_InnerMapCanWarp,
        li_InnerMapCan_Resurrect_On_Tile; // one for each inner map

private:
    void AddPeople(const MapObject& map, std::string_view places);
};
