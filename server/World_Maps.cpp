// Maps: where one can walk, what may be done there, who stands where, and which ways lead on.
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/world/Tilemap.h"
#include "protocol/EnumNames.h"
#include "protocol/MapRules.h"
#include "server/Table.h"
#include "server/World.h"
#include "tables/ResultCodes.h"

namespace Server {

static enum_CASH_ITEM_WARP_LIST_TYPE ListOfPlacesOn(enum_MapType type) {
    switch (type) {
    case enum_MapType::WorldBangPa: return enum_CASH_ITEM_WARP_LIST_TYPE::WorldBangPa;
    case enum_MapType::BossArea: return enum_CASH_ITEM_WARP_LIST_TYPE::BossArea;
    default: return enum_CASH_ITEM_WARP_LIST_TYPE::NomarField;
    }
}
static int ReasonAgainstPotionsOn(enum_MapType type) {
    if (MapRules::AllowsPotions(type)) return SUCCESS;
    return type == enum_MapType::TrainingCave ? ENUM_ALL_ERROR_ITEM_USE_TRAINING_CAVE_NOT_POTION
                                              : ENUM_ALL_ERROR_ITEM_USE_UNABLE_POTION_STATE;
}
// Reads a map's rules from the file that clients read, too (map/MapInfo.cpp): how far one sees there, and what is
// allowed where.
static void ReadRules(MapKind& map, const Json& rules) {
    // the member of an enumeration that the file names; `usual` when it names none
    const auto named = [](const Json& name, auto usual) {
        return EnumOfName<decltype(usual)>(name.Text()).value_or(usual);
    };
    if (named(rules["CameraSetting"], enum_Camera::None) == enum_Camera::BossRaid) map.View = ViewDistance::InBossRaids;
    const enum_MapType type = named(rules["MapType"], enum_MapType::Normal);
    map.SavedIn = ListOfPlacesOn(type);
    map.ReasonAgainstPotions = ReasonAgainstPotionsOn(type);
    map.AreaSize = static_cast<int>(named(rules["MapSize"], enum_MapSize::Big_256));
    const Json areas = rules["InnerMapInfo"];
    for (const std::string& area : areas.Names()) {
        // riders come from one area into the next, so the strictest one counts for the whole map
        map.LeastMount = std::max(map.LeastMount, named(areas[area]["Rideable"], enum_Ride::All));
        const enum_PVP ground = named(areas[area]["PVP"], enum_PVP::NormalGround);
        if (ground == enum_PVP::SafeGround) map.SafeAreas.insert(std::stoi(area));
        if (ground == enum_PVP::DisputeGround) map.DisputedAreas.insert(std::stoi(area));
        if (!areas[area]["_b_CanResurrect_On_Tile"].Bool(true)) map.AreasWithoutRising.insert(std::stoi(area));
        if (!areas[area]["_bCanWarp"].Bool(true)) map.AreasWithoutWarps.insert(std::stoi(area));
    }
}
// Where a row of "places" puts somebody. The client's table has the tiles to which it leads players, such as those of
// townspeople and bosses, so they stand only there.
static Spot SpotIn(const World& world, const Table::Row& place) {
    if (place.Text("x") != "-") return {place.Int("x"), place.Int("y")};
    const int map = place.Int("map"), npc = place.Int("npc");
    const Table::Row* there = world.ClientTable("NPCPosInfo").Find({{"map", map}, {"npc", npc}});
    if (!there) throw std::runtime_error(fmt::format("NPCPosInfo doesn't have NPC {} on map {}", npc, map));
    return {there->Int("x"), there->Int("y")};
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
        Place place{row.Int("npc"), SpotIn(*this, row), row.Int("radius"), row.Int("count")};
        if (row.Has("facing")) place.Facing = row.Int("facing");
        const NpcKind& npc = Known(Npcs, place.Npc, "npc");
        MapKind& map = Known(Maps, row.Int("map"), "map");
        if (!map.IsWalkable(place.At))
            throw std::runtime_error(fmt::format("{} would stand in a wall of {}", npc.Name, map.Name));
        map.Places.Add(place);
    }
}

} // namespace Server
