// Maps: where one can walk, what may be done there, who stands where, and which ways lead on.
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/world/Tilemap.h"
#include "protocol/enums/Tutorial.h"
#include "server/Table.h"
#include "server/World.h"
#include "tables/ResultCodes.h"

namespace Server {

// Reads a map's rules from the file that clients read, too: how far one sees there, and what is allowed where.
static void ReadRules(MapKind& map, const Json& rules) {
    if (rules["CameraSetting"].Text() == "BossRaid") map.View = ViewDistance::InBossRaids;
    const std::string type = rules["MapType"].Text();
    map.SavedIn = enum_CASH_ITEM_WARP_LIST_TYPE::NomarField;
    if (type == "WorldBangPa") map.SavedIn = enum_CASH_ITEM_WARP_LIST_TYPE::WorldBangPa;
    if (type == "TrainingCave") map.ReasonAgainstPotions = ENUM_ALL_ERROR_ITEM_USE_TRAINING_CAVE_NOT_POTION;
    if (type == "BossArea") {
        map.SavedIn = enum_CASH_ITEM_WARP_LIST_TYPE::BossArea;
        map.ReasonAgainstPotions = ENUM_ALL_ERROR_ITEM_USE_UNABLE_POTION_STATE;
    }
    map.AreaSize = rules["MapSize"].Text() == "Small_128" ? 128 : 256;
    const Json areas = rules["InnerMapInfo"];
    for (const std::string& area : areas.Names()) {
        map.IsForRiders = map.IsForRiders && areas[area]["Rideable"].Text() != "None";
        if (areas[area]["PVP"].Text() == "SafeGround") map.SafeAreas.insert(std::stoi(area));
        if (areas[area]["PVP"].Text() == "DisputeGround") map.DisputedAreas.insert(std::stoi(area));
    }
}
void World::ReadMaps(const std::string& content) {
    for (const Table::Row& row : OwnTable("maps").Rows()) {
        MapKind map;
        map.Index = row.Int("map");
        map.Name = row.Text("name");
        map.Start = {row.Int("startX"), row.Int("startY")};
        map.RevivalMap = row.Int("revivalMap");
        map.Tiles = std::make_shared<Tilemap>();
        const std::string tiles = fmt::format("{}/maps/Map_{:04}.txt", content, map.Index);
        if (!map.Tiles->Read(Files::Read(tiles).value_or(""))) throw std::runtime_error(tiles + " is no map");
        const std::string rules = fmt::format("{}/packs/map_info/MapInfo_{:04}.mapinfo", content, map.Index);
        ReadRules(map, Json::Parse(Files::Read(rules).value_or("")));
        if (StartMap == 0) StartMap = map.Index;
        Maps[map.Index] = std::move(map);
    }
    for (const Table::Row& row : OwnTable("exits").Rows()) {
        const MapKind& to = Known(Maps, row.Int("toMap"), "map");
        MapKind::Exit exit{row.Text("tile"), to.Index, {row.Int("toX"), row.Int("toY")}};
        Known(Maps, row.Int("map"), "map").Exits.Add(exit);
    }
    for (const Table::Row& row : OwnTable("places").Rows()) {
        Place place{row.Int("npc"), {row.Int("x"), row.Int("y")}, row.Int("radius"), row.Int("count")};
        if (row.Has("facing")) place.Facing = row.Int("facing");
        const NpcKind& npc = Known(Npcs, place.Npc, "npc");
        MapKind& map = Known(Maps, row.Int("map"), "map");
        if (!map.IsWalkable(place.At))
            throw std::runtime_error(fmt::format("{} would stand in a wall of {}", npc.Name, map.Name));
        map.Places.Add(place);
    }
}

} // namespace Server
