// The named tiles of the loaded map: what can be entered, and what can be done there.
#include "game/rules/FieldMap.h"

#include "engine/world/Physics.h"
#include "engine/world/TileGrid.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "game/texts/Words.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "protocol/enums/Hud.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

namespace {
// What a tile's name says, looked up once for each name.
struct Meaning {
    bool IsBlock, IsFishing, IsFarming, IsHerb, IsTraining, IsSafe, IsCastleGate, IsOutWarp, IsPVP;
};
const Meaning& MeaningOf(const Tile* tile) {
    static const Meaning none{};
    static std::unordered_map<const Tile*, Meaning> known;
    if (!tile) return none;
    auto found = known.find(tile);
    if (found != known.end()) return found->second;
    const std::string& name = tile->Name;
    auto has = [&](const char* part) { return name.find(part) != name.npos; };
    bool gate = has("CastleGate_East") || has("CastleGate_Inner") || has("CastleGate_North") || has("CastleGate_South");
    return known[tile] = {name == "Block",  has("Fishing"), has("Farming"), has("Herb"),  has("TRA_TILE"),
                          has("Safe_TILE"), gate,           has("OutWarp"), name == "PVP"};
}
Ref<MapInfoControl> MapControl(const GameMain& game) {
    return game._MapContainer ? game._MapContainer->_MapInfoControl : nullptr;
}
Ref<MapObject> LoadedMap(const GameMain& game) {
    Ref<MapInfoControl> control = MapControl(game);
    return control ? control->_ObjectContainer : nullptr;
}

// The middles of the exits: tiles of one name that touch each other, also at a corner, are one exit.
List<Vector3> FindExits(const List<const Tile*>& tiles, int width) {
    List<Vector3> exits;
    std::vector<bool> seen(static_cast<size_t>(tiles.Count()));
    auto take = [&](int place, const Tile* like, std::vector<int>& group) {
        if (!tiles.Has(place) || seen[static_cast<size_t>(place)] || tiles[place] != like) return;
        seen[static_cast<size_t>(place)] = true;
        group.push_back(place);
    };
    const Tile* other = nullptr; // which is none; most tiles are as the one before
    for (int i = 0; i < tiles.Count(); ++i) {
        if (tiles[i] == other) continue;
        if (!MeaningOf(tiles[i]).IsOutWarp) {
            other = tiles[i];
            continue;
        }
        std::vector<int> group;
        take(i, tiles[i], group);
        float x = 0, y = 0;
        for (size_t at = 0; at < group.size(); ++at) {
            int column = group[at] % width, row = group[at] / width;
            x += static_cast<float>(column);
            y += static_cast<float>(row);
            for (int dy = -1; dy <= 1; ++dy)
                for (int dx = -1; dx <= 1; ++dx)
                    if (column + dx >= 0 && column + dx < width)
                        take((row + dy) * width + column + dx, tiles[i], group);
        }
        float count = static_cast<float>(group.size());
        if (!group.empty()) exits.Add({x / count, y / count, 0});
    }
    return exits;
}
} // namespace

// --- The table

void FieldMap::SetTileMap() {
    Ref<MapObject> map = LoadedMap(Game());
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
    int64_t place = x + int64_t(y) * BoundSizeX;
    if (AllTiles.Has(place)) return AllTiles[place];
    Log::Error("There is no tile {}, {}", x, y);
    return nullptr;
}
static const Tile* TileAt(const GameMain& game, int x, int y) {
    int64_t place = x + int64_t(y) * game.BoundSizeX;
    return game.AllTiles.Has(place) ? game.AllTiles[place] : nullptr;
}
std::string FieldMap::GetTileName(int TileX, int TileY) {
    const Tile* tile = TileAt(Game(), TileX, TileY);
    return tile ? tile->Name : "";
}
std::string FieldMap::GetCurrentTileType() {
    Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    return me ? GetTileName(me->finaltilexy.X, me->finaltilexy.Y) : "";
}
bool FieldMap::PVPTileCheck(int x, int y) {
    return MeaningOf(TileAt(Game(), x, y)).IsPVP;
}

// --- What may be entered

bool FieldMap::GetGridMapBlock(int x, int y) {
    const Meaning& tile = MeaningOf(GetCurrentBlock(x, y));
    if (tile.IsBlock || tile.IsFishing) return true;
    if (tile.IsSafe) {
        Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
        const bool isAutomatic = AutoPlay::IsOn(); // that only looks for a way
        if (me && me->CastleBuff_Check()) {
            if (!isAutomatic) ToastWords("UI.SIEGE.ERROR.MSG.26");
            return true;
        }
    }
    if (tile.IsCastleGate && Game().Base_SiegeState == Siege_State::Eve) return true;
    // Auto-hunting never leaves the map, unless the player steers.
    return tile.IsOutWarp && AutoPlay::IsOn() && Game().playerControl && !Game().playerControl->_IsTile &&
           !Game().playerControl->joystickclicked;
}
bool FieldMap::IsTileAvailable(const Int3& intvec) {
    // Who wanders or looks for a way near the edge also asks for what lies beyond it.
    const bool isBeyond =
        intvec.X < 0 || intvec.X >= BoundSizeX || !AllTiles.Has(intvec.X + int64_t(intvec.Y) * BoundSizeX);
    if (isBeyond && !AllTiles.Empty()) return false;
    return !GetGridMapBlock(intvec.X, intvec.Y) &&
           !Game()._FieldObjectManage->_OccupiedManage._OccupiedTile.contains({intvec.X, intvec.Y, 0});
}

// --- What can be done there

int FieldMap::GetGridMapName(int x, int y) {
    if (!AllTiles.Has(x + int64_t(y) * BoundSizeX)) return 0;
    const Meaning& tile = MeaningOf(TileAt(Game(), x, y));
    constexpr int Training = 28; // without a tool
    if (tile.IsFishing) return ToInt(ItemDetailType::FISHING_ROD);
    if (tile.IsFarming) return ToInt(ItemDetailType::SICKLE);
    if (tile.IsHerb) return ToInt(ItemDetailType::HOMI);
    return CheckOnTraningTile() ? Training : 0;
}
bool FieldMap::CheckOnTraningTile() {
    Ref<PC> me = Game()._FieldObjectManage->GetMyPC();
    return me && MeaningOf(TileAt(Game(), me->finaltilexy.X, me->finaltilexy.Y)).IsTraining;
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

// Ring by ring: the lower row, the left column, the upper row, the right column.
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
    Ref<MapObject> map = LoadedMap(Game());
    return map && map->_Grid ? map->_Grid->CellSize : Vector3::One;
}
Vector3 FieldMap::CelltoWorld(const Int3& vecint) {
    Ref<MapObject> map = LoadedMap(Game());
    return map && map->_Grid ? map->_Grid->CellCenter(vecint) : Vector3::Zero;
}
Vector3 FieldMap::ComputePosition(const Vector3& Pos) {
    std::optional<float> height = Physics::HeightBelow({Pos.X, 100, Pos.Z}, 150, DEFINE::LAYERMASK_TERRAIN());
    return {Pos.X, height.value_or(0), Pos.Z};
}
