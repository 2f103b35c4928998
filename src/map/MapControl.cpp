#include "map/MapControl.h"

#include "engine/SceneObject.h"
#include "engine/world/Material.h"
#include "engine/world/Renderer.h"
#include "engine/world/TileGrid.h"
#include "game/Define.h"
#include "map/MapObject.h"

COMPONENT(MapControl, Component, FIELDS(_MapObject), ACTIONS())

namespace {
constexpr int Side = 64, Blocks = 8; // tiles of a block, blocks of a map, along each way
constexpr float WorldSide = 96;

bool IsBlock(int column, int row) {
    return column >= 0 && column < Blocks && row >= 0 && row < Blocks;
}
int IndexOf(int column, int row) {
    return column + Blocks * row;
}
// The way from a block to its neighbours at one of its quarters.
Int3 WayOf(int quadrant) {
    return {quadrant >= 2 ? 1 : -1, quadrant % 2 == 1 ? 1 : -1, 0};
}
template <typename Do>
void EachAround(const Int3& tile, int from, int toX, int toY, Do what) {
    const int column = tile.X / Side, row = tile.Y / Side;
    for (int y = from; y <= toY; ++y)
        for (int x = from; x <= toX; ++x)
            if (IsBlock(column + x, row + y)) what(x, y, IndexOf(column + x, row + y));
}
} // namespace

// --- Places

Vector3 MapControl::CelltoWorld(const Int3& Pos) const {
    return _MapObject ? _MapObject->_Grid->CellCenter(Pos) : Vector3::Zero;
}
bool MapControl::CheckTileAccessible(const Int3& Pos) const {
    return _MapObject && _MapObject->CheckTileAccessible(Pos);
}
int MapControl::ComputeQuadrant(const Int3& TilePos) {
    return (TilePos.Y % Side > Side / 2 ? 1 : 0) + (TilePos.X % Side > Side / 2 ? 2 : 0);
}
int MapControl::ComputeCurrentMapObjectIndex(const Int3& TilePos) {
    return IndexOf(TilePos.X / Side, TilePos.Y / Side);
}

// --- What is loaded

void MapControl::SetMapObject(const Ref<SceneObject>& object) {
    if (!object) return;
    if (_MapObject) SceneObject::Destroy(&_MapObject->Object());
    _MapObject = object->GetComponent<MapObject>();
    if (!_MapObject) return SceneObject::Destroy(object);
    object->SetParent(&Object());
    object->SetLocalScale(Vector3::One);
    object->SetPosition(Vector3::Zero);
    if (_MapObject->_Tilemap) _MapObject->_Tilemap->Object().SetActive(false);
}

void MapControl::SetMapObject(int Index, const Ref<SceneObject>& object) {
    if (!object) return;
    if (_MapObjects[Index]) SceneObject::Destroy(_MapObjects[Index]);
    constexpr int WithGround = 2000;
    for (const Ref<Renderer>& renderer : object->GetComponentsInChildren<Renderer>(true))
        for (const std::shared_ptr<Material>& material : renderer->SharedMaterials)
            if (material) material->RenderQueue = WithGround;
    _MapObjects[Index] = object;
    object->SetParent(&Object());
    object->SetLocalScale(Vector3::One);
    object->SetPosition(
        {static_cast<float>(Index % Blocks) * WorldSide, 0, static_cast<float>(Index / Blocks) * WorldSide});
    object->SetActive(_MapObjectActive[Index]);
}

void MapControl::LoadMapObject(int Index) {
    if (const RunningRoutine* leaving = _dicUnloadObject.Find(Index)) Stop(*leaving);
    _dicUnloadObject.Remove(Index);
}
void MapControl::UnloadMapObject(int Index) {
    if (_MapObjects[Index] && !_dicUnloadObject.Contains(Index)) _dicUnloadObject.Add(Index, Start(GiveUp(Index)));
}
Routine MapControl::GiveUp(int Index) {
    co_await Seconds(DEFINE::UnloadMapObjectDelay);
    co_await NextFrame();
    _dicUnloadObject.Remove(Index);
    if (_MapObjects[Index]) SceneObject::Destroy(_MapObjects[Index]);
    _MapObjects[Index] = nullptr;
}

// --- Following the player

void MapControl::ShowBlock(int Index, bool on) {
    _MapObjectActive[Index] = on;
    if (_MapObjects[Index]) _MapObjects[Index]->SetActive(on);
}
void MapControl::MapObjectAllOff() {
    for (int i = 0; i < _MapObjects.Count(); ++i) ShowBlock(i, false);
}

void MapControl::FindShown(const Int3& tile) {
    const Int3 way = WayOf(_ClientQuadrant);
    _OnObjectList = {ComputeCurrentMapObjectIndex(tile)};
    _LoadObjectList.Clear();
    EachAround(tile, -2, 2, 2, [&](int x, int y, int index) {
        const bool isNext = (x == 0 || x == way.X) && (y == 0 || y == way.Y);
        if (isNext && (x != 0 || y != 0)) _OnObjectList.Add(index);
        // Two blocks towards the quarter, one on the other side.
        if (x != -2 * way.X && y != -2 * way.Y) _LoadObjectList.Add(index);
    });
}

void MapControl::MapObjectOn(const Int3& ClientPos) {
    FindShown(ClientPos);
    for (int index : _OnObjectList)
        if (_MapObjects[index]) ShowBlock(index, true);
    for (int index : _LoadObjectList) LoadMapObject(index);
}
void MapControl::MoveObjectOff(const Int3& ServerPos) {
    const Int3 way = WayOf(_ServerQuadrant);
    EachAround(ServerPos, -3, 3, 3, [&](int x, int y, int index) {
        const bool isNeighbour = std::abs(x) <= 1 && std::abs(y) <= 1, isNear = x != -way.X && y != -way.Y;
        if (isNeighbour && !isNear && !_OnObjectList.Contains(index)) ShowBlock(index, false);
        if (!_LoadObjectList.Contains(index)) UnloadMapObject(index);
    });
}

void MapControl::EnterMap(const Int3& CurrentPos) {
    MapObjectAllOff();
    _ClientQuadrant = _ServerQuadrant = ComputeQuadrant(CurrentPos);
    MapObjectOn(CurrentPos);
}
void MapControl::MoveClientPos(const Int3& ClientPos) {
    if (std::exchange(_ClientQuadrant, ComputeQuadrant(ClientPos)) != _ClientQuadrant) MapObjectOn(ClientPos);
}
void MapControl::MoveServerPos(const Int3& ServerPos) {
    if (std::exchange(_ServerQuadrant, ComputeQuadrant(ServerPos)) != _ServerQuadrant) MoveObjectOff(ServerPos);
}
void MapControl::MoveFail(const Int3& CurrentPos) {
    _ClientQuadrant = _ServerQuadrant = ComputeQuadrant(CurrentPos);
    FindShown(CurrentPos);
    for (int i = 0; i < _MapObjects.Count(); ++i) {
        ShowBlock(i, _OnObjectList.Contains(i));
        _LoadObjectList.Contains(i) ? LoadMapObject(i) : UnloadMapObject(i);
    }
}
