// The tiles of the loaded map. The name of a tile tells whether it can be entered and what can be done on it.
#include "game/rules/FieldMap.h"

#include "engine/Random.h"
#include "engine/world/TileGrid.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/texts/Words.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "map/OnTerrain.h"
#include "protocol/LifeWorks.h"
#include "protocol/enums/Hud.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

#include <set>

namespace {
// The meaning of a tile's name; it's worked out once for each tile.
struct Meaning {
    const LifeWork* Work; // what can be gathered there, or null
    bool IsBlock, IsDeepWater, IsTraining, IsSafe, IsCastleGate, IsOutWarp, IsPVP;
};
const Meaning& MeaningOf(const Tile* tile) {
    static const Meaning none{};
    static std::unordered_map<const Tile*, Meaning> known;
    if (!tile) return none;
    auto found = known.find(tile);
    if (found != known.end()) return found->second;
    const std::string& name = tile->Name;
    auto has = [&](std::string_view part) { return name.find(part) != name.npos; };
    bool gate = has("CastleGate_East") || has("CastleGate_Inner") || has("CastleGate_North") || has("CastleGate_South");
    return known[tile] = {.Work = WorkOnTile(name),
                          .IsBlock = name == TileMeaning::Wall,
                          .IsDeepWater = has(TileMeaning::DeepWater),
                          .IsTraining = has(TileMeaning::Training),
                          .IsSafe = has(TileMeaning::Court),
                          .IsCastleGate = gate,
                          .IsOutWarp = has(TileMeaning::Exit),
                          .IsPVP = name == TileMeaning::Ring};
}
Ref<MapObject> LoadedMap() {
    const Ref<MapInfoControl> control = MapInfoControl::Loaded();
    return control ? control->_ObjectContainer : nullptr;
}

// Neighbouring tiles with the same name make up one exit. Returns the places of all tiles of the exit that `first`
// belongs to.
std::vector<int> ExitFrom(int first, const List<const Tile*>& tiles, int width, std::set<int>& taken) {
    std::vector<int> exit{first};
    taken.insert(first);
    for (size_t at = 0; at < exit.size(); ++at) { // the loop adds to `exit`
        const int column = exit[at] % width, row = exit[at] / width;
        for (int y = row - 1; y <= row + 1; ++y)
            for (int x = std::max(column - 1, 0); x <= std::min(column + 1, width - 1); ++x) {
                const int place = y * width + x;
                if (!tiles.Has(place) || tiles[place] != tiles[first]) continue;
                const bool isNew = taken.insert(place).second;
                if (isNew) exit.push_back(place);
            }
    }
    return exit;
}
Vector3 MiddleOf(const std::vector<int>& places, int width) {
    float x = 0, y = 0;
    for (int place : places) {
        x += static_cast<float>(place % width);
        y += static_cast<float>(place / width);
    }
    const float count = static_cast<float>(places.size());
    return {x / count, y / count, 0};
}
// The middles of all exits.
List<Vector3> FindExits(const List<const Tile*>& tiles, int width) {
    List<Vector3> exits;
    std::set<int> taken;
    const Tile* notOne = nullptr; // most tiles are the same as the tile before, so that one needs no second look
    for (int i = 0; i < tiles.Count(); ++i) {
        if (tiles[i] == notOne || taken.contains(i)) continue;
        if (MeaningOf(tiles[i]).IsOutWarp)
            exits.Add(MiddleOf(ExitFrom(i, tiles, width, taken), width));
        else
            notOne = tiles[i];
    }
    return exits;
}

// The index of the tile in AllTiles; an index that AllTiles doesn't have if the tile is beyond the map.
int64_t PlaceOf(const FieldMap& map, int x, int y) {
    return x + int64_t{y} * map.BoundSizeX;
}
} // namespace

// --- The table

void FieldMap::SetTileMap() {
    Ref<MapObject> map = LoadedMap();
    if (!map) return;
    AllTiles = List<const Tile*>(map->_AllTiles.begin(), map->_AllTiles.end());
    BoundSizeX = map->_BoundSize.Width;
    if (!map->_MyMapInfo) {
        Log::Error("Game - SetTileMap Error MyMapinfo Null");
        return;
    }
    if (Dic_WarpList.Contains(Game().MyMapIndex)) return;
    List<Vector3> exits = FindExits(AllTiles, BoundSizeX);
    std::string places;
    for (const Vector3& exit : exits) places += fmt::format("({}, {}) / ", exit.X, exit.Y);
    Log::Info("맵 워프인포 정보 : {}", Game().MyMapIndex);
    Log::Info("{}", places);
    Dic_WarpList.Add(Game().MyMapIndex, std::move(exits));
}

const Tile* FieldMap::GetCurrentBlock(int x, int y) {
    const int64_t place = PlaceOf(*this, x, y);
    return AllTiles.Has(place) ? AllTiles[place] : nullptr;
}
std::string FieldMap::GetTileName(int TileX, int TileY) {
    const Tile* tile = GetCurrentBlock(TileX, TileY);
    return tile ? tile->Name : "";
}
std::string FieldMap::GetCurrentTileType() {
    Ref<PC> me = OwnCharacter();
    return me ? GetTileName(me->finaltilexy.X, me->finaltilexy.Y) : "";
}
bool FieldMap::PVPTileCheck(int x, int y) {
    return MeaningOf(GetCurrentBlock(x, y)).IsPVP;
}

bool FieldMap::GetGridSortingLayer(int x, int y) {
    return GetTileName(x, y) == "CastleSortingTwo";
}

// --- Which tiles can be entered

// Whoever carries a buff of the siege can't go into a safe court.
static bool IsClosedCourt(const Meaning& tile) {
    const Ref<PC> me = tile.IsSafe ? OwnCharacter() : nullptr;
    return me && me->CastleBuff_Check();
}
bool FieldMap::GetGridMapBlock(int x, int y) {
    const Meaning& tile = MeaningOf(GetCurrentBlock(x, y));
    if (tile.IsBlock || tile.IsDeepWater || IsClosedCourt(tile)) return true;
    if (tile.IsCastleGate && Game().Base_SiegeState == Siege_State::Eve) return true;
    // Automatic hunting never leaves the map by an exit; only the player himself does.
    return tile.IsOutWarp && AutoPlay::IsOn() && Game().playerControl && !Game().playerControl->_IsTile &&
           !Game().playerControl->IsSteered();
}
void FieldMap::TellIfCourtIsClosed(const Int3& tile) {
    if (IsClosedCourt(MeaningOf(GetCurrentBlock(tile.X, tile.Y)))) ToastWords("UI.SIEGE.ERROR.MSG.26");
}
bool FieldMap::IsTileAvailable(const Int3& intvec) {
    // Characters near the edge of the map also ask for tiles beyond it.
    const bool isBeyond = intvec.X < 0 || intvec.X >= BoundSizeX || !AllTiles.Has(PlaceOf(*this, intvec.X, intvec.Y));
    if (isBeyond && !AllTiles.Empty()) return false;
    return !GetGridMapBlock(intvec.X, intvec.Y) &&
           !Game()._FieldObjectManage->_OccupiedManage._OccupiedTile.contains({intvec.X, intvec.Y, 0});
}

// --- What can be done on a tile

int FieldMap::GetGridMapName(int x, int y) {
    if (!AllTiles.Has(PlaceOf(*this, x, y))) return 0;
    const Meaning& tile = MeaningOf(GetCurrentBlock(x, y));
    constexpr int Training = 28; // no tool has this number
    if (tile.Work) return tile.Work->Kind;
    return CheckOnTraningTile() ? Training : 0; // players train on the tile where they stand
}
bool FieldMap::CheckOnTraningTile() {
    Ref<PC> me = OwnCharacter();
    return me && MeaningOf(GetCurrentBlock(me->finaltilexy.X, me->finaltilexy.Y)).IsTraining;
}

// --- Tiles around a tile

List<Int3> FieldMap::GetAroundTile(const Int3& OriginTile) {
    List<Int3> tiles;
    for (int dx = -1; dx <= 1; ++dx)
        for (int dy = -1; dy <= 1; ++dy) {
            const Int3 tile{OriginTile.X + dx, OriginTile.Y + dy, 0};
            if ((dx != 0 || dy != 0) && (AllTiles.Empty() || IsTileAvailable(tile))) tiles.Add(tile);
        }
    return tiles;
}

std::optional<Int3> FieldMap::ComputeRandomPos(const Int3& CenterPos, const Int3& SkipPos) {
    List<Int3> tiles = GetAroundTile(CenterPos);
    tiles.Remove(SkipPos);
    if (tiles.Empty()) return std::nullopt;
    return tiles[Random::Range(0, tiles.Count())];
}

// Ring by ring: first the lower row, then the left column, the upper row and the right column.
List<Int3> FieldMap::ComputeAroundTile(int Range, const Int3& OriginTile) {
    List<Int3> tiles;
    auto take = [&](int x, int y) {
        Int3 tile{OriginTile.X + x, OriginTile.Y + y, 0};
        if (!tiles.Contains(tile) && (AllTiles.Empty() || IsTileAvailable(tile))) tiles.Add(tile);
    };
    for (int ring = 1; ring <= Range; ++ring) {
        for (int x = ring; x >= -ring; --x) take(x, -ring);
        for (int y = -ring; y <= ring; ++y) take(-ring, y);
        for (int x = -ring; x <= ring; ++x) take(x, ring);
        for (int y = ring; y >= -ring; --y) take(ring, y);
    }
    return tiles;
}

// --- Places in the world

Vector3 FieldMap::GridCellSize() const {
    Ref<MapObject> map = LoadedMap();
    return map && map->_Grid ? map->_Grid->CellSize : Vector3::One;
}
Vector3 FieldMap::CelltoWorld(const Int3& vecint) {
    Ref<MapObject> map = LoadedMap();
    return map && map->_Grid ? map->_Grid->CellCenter(vecint) : Vector3::Zero;
}
Vector3 FieldMap::ComputePosition(const Vector3& Pos) {
    return OnTerrain(Pos);
}
