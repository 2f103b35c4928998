/*
 * Turns tiles into places in the world and puts places on the terrain. CelltoWorld and
 * ComputePosition do this with the loaded map's grid and a height query; the questions about
 * single tiles and the searches around them are weak fallbacks that call NotBuilt and give null,
 * false, zero or empty results.
 */
#include "game/GameMain.h"

#include "engine/NotBuilt.h"
#include "engine/world/Physics.h"
#include "engine/world/TileGrid.h"
#include "game/Define.h"
#include "map/MapObject.h"

[[gnu::weak]] void GameMain::SetTileMap() {
    NotBuilt("GameMain::SetTileMap");
}

// The pointer is null here, so check it before use.
[[gnu::weak]] const Tile* GameMain::GetCurrentBlock(int, int) {
    NotBuilt("GameMain::GetCurrentBlock");
    return {};
}

[[gnu::weak]] std::string GameMain::GetTileName(int, int) {
    NotBuilt("GameMain::GetTileName");
    return {};
}

[[gnu::weak]] std::string GameMain::GetTileType(int, int) {
    NotBuilt("GameMain::GetTileType");
    return {};
}

[[gnu::weak]] std::string GameMain::GetCurrentTileType() {
    NotBuilt("GameMain::GetCurrentTileType");
    return {};
}

[[gnu::weak]] bool GameMain::GetGridSortingLayer(int, int) {
    NotBuilt("GameMain::GetGridSortingLayer");
    return {};
}

[[gnu::weak]] bool GameMain::PVPTileCheck(int, int) {
    NotBuilt("GameMain::PVPTileCheck");
    return {};
}

[[gnu::weak]] bool GameMain::GetGridMapBlock(int, int) {
    NotBuilt("GameMain::GetGridMapBlock");
    return {};
}

[[gnu::weak]] bool GameMain::IsTileAvailable(const Int3&) {
    NotBuilt("GameMain::IsTileAvailable");
    return {};
}

// False means "not blocked" here but "not available" in IsTileAvailable above, so the two
// fallbacks don't agree about a tile.
[[gnu::weak]] bool GameMain::IsTileBlock(const Int3&) {
    NotBuilt("GameMain::IsTileBlock");
    return {};
}

[[gnu::weak]] bool GameMain::CheckTileAccessible(const Int3&) {
    NotBuilt("GameMain::CheckTileAccessible");
    return {};
}

[[gnu::weak]] int GameMain::GetGridMapName(int, int) {
    NotBuilt("GameMain::GetGridMapName");
    return {};
}

[[gnu::weak]] bool GameMain::CheckOnTraningTile(bool) {
    NotBuilt("GameMain::CheckOnTraningTile");
    return {};
}

[[gnu::weak]] List<Int3> GameMain::GetAroundTile(int, const Int3&, bool, bool) {
    NotBuilt("GameMain::GetAroundTile");
    return {};
}

[[gnu::weak]] List<Int3> GameMain::ComputeAroundTile(int, const Int3&, bool) {
    NotBuilt("GameMain::ComputeAroundTile");
    return {};
}

// The last parameter is the output. It stays untouched when the result is false, so use it only
// after true.
[[gnu::weak]] bool GameMain::ComputeRandomPos(const Int3&, const Int3&, Int3&) {
    NotBuilt("GameMain::ComputeRandomPos");
    return {};
}

[[gnu::weak]] bool GameMain::isInFOV(const Int3&) {
    NotBuilt("GameMain::isInFOV");
    return {};
}

// Without a map every tile is at the origin.
Vector3 GameMain::CelltoWorld(const Int3& vecint) {
    // The map is looked up on every call, so a position kept from an earlier map isn't valid for
    // the next one. The grid is checked too, as a map may have none.
    Ref<MapObject> map = MapObject::Loaded();
    return map && map->_Grid ? map->_Grid->CellCenter(vecint) : Vector3();
}

Vector3 GameMain::GetCelltoWorld(const Int3& Pos) {
    return CelltoWorld(Pos);
}

Vector3 GameMain::ComputePosition(const Vector3& Pos) {
    // The height given in Pos is ignored: the query starts at 100 above the same X and Z and
    // considers terrain only. For (3, 7, 5), a ground at 2.5 gives (3, 2.5, 5), and no ground
    // gives (3, 0, 5).
    std::optional<float> height = Physics::HeightBelow({Pos.X, 100, Pos.Z}, 150, DEFINE::LAYERMASK_TERRAIN());
    return {Pos.X, height.value_or(0), Pos.Z};
}

[[gnu::weak]] Vector3 GameMain::GridCellSize() const {
    NotBuilt("GameMain::GridCellSize");
    // One and not an empty vector, so that dividing by the cell size doesn't divide by zero.
    return Vector3::One;
}
