/*
 * Turns the player's position into lists of block numbers, and makes, shows, hides and destroys
 * blocks to match. MoveClientPos refills the lists and shows blocks; MoveServerPos later hides and
 * unloads what these lists leave out; EnterMap and MoveFail do both at once. One routine makes the
 * outer blocks and is restarted whenever the lists are refilled. Each block to be removed has a
 * delayed routine of its own in _dicUnloadObject, so that it can still be kept. No block is made
 * before SetMapObject has taken over a map.
 */
#include "map/MapControl.h"

#include "art/field/GroundLook.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/world/Physics.h"
#include "engine/world/TileGrid.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "map/MapInfo.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "map/TemplateMarks.h"
#include "protocol/TileMeanings.h"
#include "protocol/enums/Maps.h"

COMPONENT(MapControl, Component, FIELDS(), ACTIONS())

namespace {
constexpr int AllBlocks = MapObject::BlocksAcross * MapObject::BlocksAcross;

// Adds the block that is x columns and y rows away from this one, unless it's beyond the map.
void AddBeside(List<int>& blocks, const Int3& block, int x, int y) {
    const Int3 at = block + Int3(x, y);
    const bool isThere = at.X >= 0 && at.Y >= 0 && at.X < MapObject::BlocksAcross && at.Y < MapObject::BlocksAcross;
    if (isThere) blocks.Add(GameMain::ComputeCurrentMapObjectIndex(at));
}
List<int> AllBut(const List<int>& kept) {
    List<int> others;
    for (int i = 0; i < AllBlocks; ++i)
        if (!kept.Contains(i)) others.Add(i);
    return others;
}
} // namespace

MapControl::MapControl() : Component(Steps::None) {
    // Both lists have their full length from the start, so a block's number can be used as an
    // index even before there is a map.
    _MapObjects = List<Ref<SceneObject>>::Sized(AllBlocks);
    _MapObjectActive = List<bool>::Sized(AllBlocks);
}

Ref<MapControl> MapControl::Loaded() {
    const Ref<MapInfoControl> map = MapInfoControl::Loaded();
    return map ? map->_MapControl : nullptr;
}

Vector3 MapControl::CelltoWorld(const Int3& Pos) const {
    // Without a map the answer is the origin, which looks like any other place.
    return _MapObject ? _MapObject->_Grid->CellCenter(Pos) : Vector3::Zero;
}
Int3 MapControl::GetTilePosition(const Vector3& Pos) const {
    return _MapObject ? _MapObject->_Grid->WorldToCell(Pos) : Int3();
}
bool MapControl::CheckTileAccessible(const Int3& Pos) const {
    return _MapObject && _MapObject->CheckTileAccessible(Pos);
}

// Whether something high stands there, by the look of the tile.
static bool IsCovered(const TileLookName& look) {
    const std::optional<PropKind> thing = GroundLook::Of(&look).Prop;
    // A gate doesn't count as cover, nor does a thing whose HalfWidth is 0.
    return thing && *thing != PropKind::Gate && CoverOf(*thing).HalfWidth != 0;
}
// The same for the things of templates.
static bool IsBelowThing(const Vector3& place) {
    // The ray starts at height 100 and is 150 long, so it finds things down to a height of -50.
    constexpr float AboveAll = 100, ToBelowAll = 150;
    return Physics::Below({place.X, AboveAll, place.Z}, ToBelowAll, ObjectTileCheck::LAYERMASK_MAP_OBJECT())
        .has_value();
}
int MapControl::TileCheck() {
    if (!_MapObject) return 0;
    const List<Ref<ObjectTileCheck>> things = Object().GetComponentsInChildren<ObjectTileCheck>(true);
    // The rays of IsBelowThing need these colliders, so they are on during the scan and off again
    // at the end. Each thing is first given the middle of its tile.
    for (const Ref<ObjectTileCheck>& thing : things) {
        thing->SetColliderActive(true);
        thing->Correction(CelltoWorld(GetTilePosition(thing->Object().Position())));
    }
    static const Tile* const _BlockTile = Tile::Named(TileMeaning::Wall);
    const Tilemap::Bounds& bounds = _MapObject->_BoundSize;
    Log::Info("{} / {}", bounds.Width, bounds.Height);
    int closed = 0;
    for (int x = bounds.X; x < bounds.X + bounds.Width; ++x)
        for (int y = bounds.Y; y < bounds.Y + bounds.Height; ++y) {
            const bool isClosed = IsCovered(*_MapObject->LookAt(x, y)) || IsBelowThing(CelltoWorld({x, y}));
            // A tile that is already closed is neither changed nor counted.
            if (!isClosed || !CheckTileAccessible({x, y})) continue;
            _MapObject->_Tilemap->SetTile(x, y, _BlockTile);
            ++closed;
        }
    // Fetched only after the last SetTile, so that the list includes the new walls.
    _MapObject->_AllTiles = _MapObject->_Tilemap->Tiles();
    for (const Ref<ObjectTileCheck>& thing : things) thing->SetColliderActive(false);
    return closed;
}

// --- Moves of the player

void MapControl::EnterMap(const Int3& CurrentPos) {
    MapObjectAllOff();
    // Set before MapObjectOn, because ListObjects reads _ClientQuadrant.
    _ClientQuadrant = _ServerQuadrant = GameMain::ComputeQuadrant(CurrentPos);
    MapObjectOn(CurrentPos);
    MoveObjectOff(); // the player may have warped here from another part of the same map
}
void MapControl::MoveClientPos(const Int3& ClientPos) {
    const int quadrant = GameMain::ComputeQuadrant(ClientPos);
    // This only suits walking: a jump to the same quarter of another block would look like no
    // change. Warps therefore go through EnterMap.
    if (_ClientQuadrant == quadrant) return;
    _ClientQuadrant = quadrant;
    MapObjectOn(ClientPos);
}
void MapControl::MoveServerPos(const Int3& ServerPos) {
    const int quadrant = GameMain::ComputeQuadrant(ServerPos);
    if (_ServerQuadrant == quadrant) return;
    _ServerQuadrant = quadrant;
    // What goes is decided by the lists of the last MapObjectOn, not by ServerPos, so blocks that
    // the client has already walked up to stay visible.
    MoveObjectOff();
}
void MapControl::MoveFail(const Int3& CurrentPos) {
    _ClientQuadrant = _ServerQuadrant = GameMain::ComputeQuadrant(CurrentPos);
    // The lists must be refilled for the server's place first, since MoveObjectOff removes
    // whatever they don't contain.
    MapObjectOn(CurrentPos);
    MoveObjectOff();
}

// --- Which blocks are shown and loaded

void MapControl::ListObjects(const Int3& pos) {
    const Int3 own = GameMain::ComputeCurrentMapObjectPos(pos);
    const Int3 side = GameMain::OuterSideOf(_ClientQuadrant);
    _OnObjectList = GameMain::BlocksAround(pos);
    // These four blocks and all blocks around them.
    _LoadObjectList.Clear();
    // With side (1, -1) the rows run from -2 to 1 and the columns from -1 to 2: 16 blocks, less
    // those beyond the map's edge.
    for (int row = std::min(side.Y, 0) - 1; row <= std::max(side.Y, 0) + 1; ++row)
        for (int column = std::min(side.X, 0) - 1; column <= std::max(side.X, 0) + 1; ++column)
            AddBeside(_LoadObjectList, own, column, row);
    // With the usual camera, the player sees at most half a block far. Other cameras see further.
    const std::shared_ptr<MapInfo> map = _MapObject ? _MapObject->_MyMapInfo : nullptr;
    // MapObjectOn then makes all of them in the same frame, instead of leaving the outer ones to
    // the routine.
    if (seesFar || (map && map->CameraSetting != enum_Camera::None)) _OnObjectList = _LoadObjectList;
}
void MapControl::SeeFar(bool on) {
    const bool isNew = seesFar != on;
    seesFar = on;
    if (!isNew || !on) return; // blocks that are too far away then are hidden when the player walks on
    _OnObjectList = _LoadObjectList;
    // Some of these may not be made yet. Show notes them in _MapObjectActive, and SetMapObject
    // applies that when the block arrives.
    for (int index : _OnObjectList) Show(index, true);
}

void MapControl::MapObjectOn(const Int3& ClientPos) {
    ListObjects(ClientPos);
    for (int index : _OnObjectList) {
        MakeBlock(index);
        Show(index, true);
    }
    for (int index : _LoadObjectList) LoadMapObject(index);
    // The old routine still works through the former list, so it has to end before a new one
    // starts.
    Stop(loading);
    Start(loading, SceneObjectLoadCoroutine());
}

void MapControl::MoveObjectOff() {
    _OffObjectList = AllBut(_OnObjectList);
    _UnLoadObjectList = AllBut(_LoadObjectList);
    for (int index : _OffObjectList) Show(index, false);
    for (int index : _UnLoadObjectList) UnloadMapObject(index);
}

void MapControl::MapObjectAllOff() {
    for (int i = 0; i < AllBlocks; ++i) Show(i, false);
}
void MapControl::Show(int Index, bool on) {
    _MapObjectActive[Index] = on;
    if (_MapObjects[Index]) _MapObjects[Index]->SetActive(on);
}

// --- Making and removing blocks

void MapControl::MakeBlock(int Index) {
    if (_MapObject && !_MapObjects[Index]) SetMapObject(Index, _MapObject->MakeBlock(Index));
}
void MapControl::LoadMapObject(int Index) {
    const RunningRoutine* unload = _dicUnloadObject.Find(Index);
    if (!unload) return;
    // Without this the routine would go on and destroy a block that is needed again. It comes
    // before Remove, because unload points into the dictionary.
    Stop(*unload);
    _dicUnloadObject.Remove(Index);
}
void MapControl::UnloadMapObject(int Index) {
    // A running countdown isn't restarted: a block left 6 seconds ago goes in 4 more, however
    // often the player changes quarters meanwhile.
    if (!_MapObjects[Index] || _dicUnloadObject.Contains(Index)) return;
    _dicUnloadObject.Add(Index, Start(Unload(Index)));
}
Routine MapControl::Unload(int Index) {
    co_await Seconds(UnloadMapObjectDelay);
    co_await NextFrame();
    // The waiting is over, so the entry goes first; nobody should find and stop a routine that has
    // ended.
    _dicUnloadObject.Remove(Index);
    if (_MapObjects[Index]) SceneObject::Destroy(_MapObjects[Index]);
    _MapObjects[Index] = nullptr;
}
// The blocks that are shown have already been made. This makes those around them, before the player can see them.
Routine MapControl::SceneObjectLoadCoroutine() {
    // Goes through a copy, because the loop waits for frames and the member may be refilled
    // meanwhile.
    for (int index : List(_LoadObjectList)) {
        // Blocks that exist already, or that the map doesn't have, cost no frame.
        if (!_MapObject || _MapObjects[index] || !_MapObject->HasBlock(index)) continue;
        co_await NextFrame();
        MakeBlock(index);
    }
}

void MapControl::SetMapObject(int Index, const Ref<SceneObject>& block) {
    if (!block) return;
    if (_MapObjects[Index]) SceneObject::Destroy(_MapObjects[Index]);
    _MapObjects[Index] = block;
    if (const Ref<Tilemap> look = block->GetComponent<Tilemap>(); look && GameMain::Instance && Game()._PlayData)
        look->ShowPart(Tilemap::Ground, Game()._PlayData->_IsTerrain == 1);
    block->SetActive(_MapObjectActive[Index]);
}
void MapControl::SetMapObject(const Ref<SceneObject>& map) {
    if (!map) return;
    // These routines know only a block's number, so they would destroy the new map's block with
    // the same number.
    for (const auto& [index, unload] : _dicUnloadObject) Stop(unload);
    _dicUnloadObject.Clear();
    Stop(loading);
    // They belong to the old map's object, which is destroyed below.
    for (int i = 0; i < AllBlocks; ++i) _MapObjects[i] = nullptr;
    // The blocks are null by now, so this only clears the flags; otherwise new blocks could appear
    // by the old map's flags.
    MapObjectAllOff();
    if (_MapObject) {
        _MapObject->Object().SetActive(false); // hidden at once, because it's only destroyed at the end of the frame
        SceneObject::Destroy(&_MapObject->Object());
    }
    _MapObject = map->GetComponent<MapObject>();
    // The old map is already gone here, so an object without a MapObject leaves no map at all.
    if (!_MapObject) return SceneObject::Destroy(map);
    map->SetParent(&Object(), Keep::Local);
    map->SetLocalScale(Vector3::One);
    map->SetLocalPosition(Vector3::Zero);
}
