#include "tools/stage/JsonMapInfo.h"

#include "engine/Json.h"
#include "engine/Random.h"
#include "engine/world/TileGrid.h"
#include "map/MapInfo.h"
#include "map/MapObject.h"
#include "protocol/enums/Maps.h"
#include "tables/TableReader.h"

JsonMapInfo::JsonMapInfo(const MapObject& map, const MapInfo& description, std::string_view people)
    : MapIndex(description.Index), MapType(ToInt(description.MapType)), MapZone(ToInt(description.MapZone)),
      MapSize(ToInt(description.MapSize)) {
    const Tilemap::Bounds& bounds = map._BoundSize;
    for (int x = 0; x < bounds.Width; ++x)
        for (int y = 0; y < bounds.Height; ++y)
            if (const Tile* tile = map._Tilemap->TileAt(bounds.X + x, bounds.Y + y))
                li_TileInfo.push_back({ToText(x), ToText(y), tile->Name});
    AddPeople(map, people);
    const auto truth = [](bool value) { return Row{value ? "True" : "False"}; };
    for (const InnerMapInfo& inner : description.InnerMapInfo_) {
        li_InnerMapPVPInfo.push_back({ToText(ToInt(inner.PVP))});
        li_InnerMiniMapUseInfo.push_back({ToText(ToInt(inner.MiniMapUse))});
        li_InnerRideInfo.push_back({ToText(ToInt(inner.Rideable))});
        li_InnerMapCanWarp.push_back(truth(inner._bCanWarp));
        li_InnerMapCan_Resurrect_On_Tile.push_back(truth(inner._b_CanResurrect_On_Tile));
    }
}

// Leaves out people who would stand in a wall. Those without a direction get a random one. All are in group 1.
void JsonMapInfo::AddPeople(const MapObject& map, std::string_view places) {
    constexpr int Directions = 8;
    ReadTable(places, RowIds::EndBelowOne, [&](const TableRow& row) {
        int npc = 0, man = 0, onMap = 0, x = 0, y = 0; // what `man` says, servers needn't know
        row.Read(1, npc, man, onMap, x, y);
        if (onMap == MapIndex && map.CheckTileAccessible({x, y}))
            li_NPCInfo.push_back({ToText(npc), ToText(x), ToText(y), ToText(Random::Range(0, Directions)), "1"});
    });
}

std::string JsonMapInfo::Write() const {
    const auto list = [](const Rows& rows) {
        std::vector<Json> written;
        for (const Row& row : rows) written.push_back(Json::Array(std::vector<Json>(row.begin(), row.end())));
        return Json::Array(written);
    };
    // The server decides where exits lead, so each inner map has an empty list. The format has room for sixteen.
    std::vector<Json> noExits(16);
    std::fill_n(noExits.begin(), std::min(noExits.size(), li_InnerMapPVPInfo.size()), Json::Array({}));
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
                         {"li_InnerMapWarpInfo", Json::Array(noExits)},
                         {"li_InnerMapCanWarp", list(li_InnerMapCanWarp)},
                         {"li_InnerMapCan_Resurrect_On_Tile", list(li_InnerMapCan_Resurrect_On_Tile)}})
               .Write() +
           "\n";
}
