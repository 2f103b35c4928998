/*
 * Gathers what the server file needs as rows of texts and writes them as JSON. The constructor
 * does all the gathering: tiles first, then the people of the table, then those marked in the
 * map's templates, and last the rules of the inner maps; Write only turns the finished rows into
 * text. The gathering also changes the map: marks are moved to the centres of their tiles and
 * random directions are settled.
 */
#include "tools/stage/JsonMapInfo.h"

#include "engine/Json.h"
#include "engine/Random.h"
#include "engine/world/TileGrid.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"
#include "map/OnTerrain.h"
#include "map/TemplateMarks.h"
#include "protocol/enums/Maps.h"
#include "tables/TableReader.h"

JsonMapInfo::JsonMapInfo(const MapObject& map, const MapInfo& description, std::string_view people)
    : MapIndex(description.Index), MapType(ToInt(description.MapType)), MapZone(ToInt(description.MapZone)),
      MapSize(ToInt(description.MapSize)) {
    const Tilemap::Bounds& bounds = map._BoundSize;
    // The written x and y count from the corner of the bounds: if these begin at -5, the tile at
    // -5 is written as 0. Places without a tile get no row.
    for (int x = 0; x < bounds.Width; ++x)
        for (int y = 0; y < bounds.Height; ++y)
            if (const Tile* tile = map._Tilemap->TileAt(bounds.X + x, bounds.Y + y))
                li_TileInfo.push_back({ToText(x), ToText(y), tile->Name});
    AddPeople(map, people);
    AddPlacesOfTemplates(map);
    const auto truth = [](bool value) { return Row{value ? "True" : "False"}; };
    for (const InnerMapInfo& inner : description.InnerMapInfo_) {
        li_InnerMapPVPInfo.push_back({ToText(ToInt(inner.PVP))});
        li_InnerMiniMapUseInfo.push_back({ToText(ToInt(inner.MiniMapUse))});
        li_InnerRideInfo.push_back({ToText(ToInt(inner.Rideable))});
        // Added even if the inner map has no exits, so that a place in this list stays the number
        // of the inner map.
        Rows& exits = li_InnerMapWarpInfo.emplace_back();
        for (const WarpInfo& exit : inner.OupWarpInfo)
            exits.push_back(
                {ToText(exit.MapIndex), ToText(exit.MapNum), ToText(exit.InWarpNum), ToText(exit.InWarpDir)});
        li_InnerMapCanWarp.push_back(truth(inner._bCanWarp));
        li_InnerMapCan_Resurrect_On_Tile.push_back(truth(inner._b_CanResurrect_On_Tile));
    }
}

// Nobody stands in a wall. The people of the table look anywhere, and are in group 1.
constexpr int Directions = 8;
void JsonMapInfo::AddPeople(const MapObject& map, std::string_view places) {
    ReadTable(places, RowIds::EndBelowOne, [&](const TableRow& row) {
        int npc = 0, man = 0, onMap = 0, x = 0, y = 0; // what `man` says, servers needn't know
        row.Read(1, npc, man, onMap, x, y);
        // Only rows of this map count. The direction is drawn anew each time, so two files of one
        // map can differ.
        if (onMap == MapIndex && map.CheckTileAccessible({x, y}))
            li_NPCInfo.push_back({ToText(npc), ToText(x), ToText(y), ToText(Random::Range(0, Directions)), "1"});
    });
}

void JsonMapInfo::AddPlacesOfTemplates(const MapObject& map) {
    for (const Ref<NPCRegenContainer>& place : map.Object().GetComponentsInChildren<NPCRegenContainer>(true)) {
        const Int3 tile = map._Grid->WorldToCell(place->Object().Position());
        if (!map.CheckTileAccessible(tile)) continue;
        // The mark is moved even if its NPC is 0 and it gets no row.
        place->Object().SetPosition(OnTerrain(map._Grid->CellCenter(tile)));
        if (place->NPC == 0) continue;
        // The drawn direction stays in the mark, so writing the same open map again gives the same
        // one.
        if (place->NPCDirection == NPCDirection::Random)
            place->NPCDirection = static_cast<NPCDirection>(Random::Range(0, Directions));
        li_NPCInfo.push_back({ToText(place->NPC), ToText(tile.X), ToText(tile.Y), ToText(ToInt(place->NPCDirection)),
                              ToText(ToInt(place->NPC_CreateGroup))});
    }
}

std::string JsonMapInfo::Write() const {
    const auto list = [](const Rows& rows) {
        std::vector<Json> written;
        for (const Row& row : rows) written.push_back(Json::Array(std::vector<Json>(row.begin(), row.end())));
        return Json::Array(written);
    };
    // A map with two inner maps gets two lists, and null in the other places. The description may
    // not have more inner maps than InnerMaps, since transform doesn't check the end of its
    // target.
    std::vector<Json> exits(MapObject::InnerMaps); // null for those that the map doesn't have
    std::ranges::transform(li_InnerMapWarpInfo, exits.begin(), list);
    return Json::Object({{"MapIndex", MapIndex},
                         {"MapType", MapType},
                         {"MapZone", MapZone},
                         {"MapSize", MapSize},
                         {"li_TileInfo", list(li_TileInfo)},
                         {"li_NPCInfo", list(li_NPCInfo)},
                         {"li_UIWarpInfo", list(li_UIWarpInfo)},
                         {"li_InnerMapPVPInfo", list(li_InnerMapPVPInfo)},
                         {"li_InnerMiniMapUseInfo", list(li_InnerMiniMapUseInfo)},
                         {"li_InnerRideInfo", list(li_InnerRideInfo)},
                         {"li_InnerMapWarpInfo", Json::Array(exits)},
                         {"li_InnerMapCanWarp", list(li_InnerMapCanWarp)},
                         {"li_InnerMapCan_Resurrect_On_Tile", list(li_InnerMapCan_Resurrect_On_Tile)}})
               .Write() +
           "\n";
}
