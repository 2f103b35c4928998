// What a game server must know of a map: its tiles, the people on it, and the rules of its inner maps. The map tool
// writes it as JSON, one object in a line. The fields in the file have the names of the members here; numbers in rows
// are written as texts.
#pragma once

#include "engine/Standard.h"

class MapInfo;
class MapObject;

class JsonMapInfo {
public:
    using Row = std::vector<std::string>;
    using Rows = std::vector<Row>;

    // people: the text of the table NPCPosInfo.
    JsonMapInfo(const MapObject& map, const MapInfo& description, std::string_view people);
    std::string Write() const;

    int MapIndex = 0, MapType = 0, MapZone = 0, MapSize = 0;
    Rows li_TileInfo;   // x, y, name
    Rows li_NPCInfo;    // number, x, y, direction, group
    Rows li_UIWarpInfo; // always empty
    std::vector<Rows>
        li_InnerMapWarpInfo; // for each inner map the ways to other maps: map, inner map, place, direction
    Rows li_InnerMapPVPInfo, li_InnerMiniMapUseInfo, li_InnerRideInfo, li_InnerMapCanWarp,
        li_InnerMapCan_Resurrect_On_Tile; // all of these have one row for each inner map

private:
    void AddPeople(const MapObject& map, std::string_view places);
    void AddPlacesOfTemplates(const MapObject& map);
};
