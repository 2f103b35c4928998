// Finds the inner maps near the own character and has them loaded. Also shows the blocks of ground near him, if a map's
// pack brings some; MapControl shows all other ground.
#include "game/rules/FieldMap.h"

#include "game/GameMain.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"
#include "protocol/MapRules.h"
#include "protocol/enums/Maps.h"

namespace {
constexpr int BlockSide = MapObject::BlockSide, BlocksAcross = MapObject::BlocksAcross;
enum Quarter { IsUpper = 1, IsRight = 2 }; // the quarter of a block as two bits

// The tile itself, and the corners of the area around it whose sounds can be heard; all of them within the map.
List<Int3> PlacesHeardAt(int x, int y, const Tilemap::Bounds& map) {
    // In tiles: how far the furthest sound carries, and how far the player can go until the next call.
    constexpr int Far = 56;
    static_assert(2 * Far <= ToInt(enum_MapSize::Small_128)); // or an inner map might fit between the corners
    List<Int3> places;
    if (map.Width == 0 || map.Height == 0) return places;
    for (const Int3& step : {Int3(0, 0), Int3(-Far, -Far), Int3(Far, -Far), Int3(-Far, Far), Int3(Far, Far)})
        places.Add(Int3(std::clamp(x + step.X, map.X, map.X + map.Width - 1),
                        std::clamp(y + step.Y, map.Y, map.Y + map.Height - 1)));
    return places;
}
} // namespace

int FieldMap::GetMapNumber(int x, int y, int mapSize) {
    return MapRules::InnerMapAt(x, y, mapSize);
}
int FieldMap::ComputeQuadrant(const Int3& TilePos) {
    const bool isUpper = TilePos.Y % BlockSide > BlockSide / 2, isRight = TilePos.X % BlockSide > BlockSide / 2;
    return (isUpper ? IsUpper : 0) + (isRight ? IsRight : 0);
}
Int3 FieldMap::OuterSideOf(int quadrant) {
    return {quadrant & IsRight ? 1 : -1, quadrant & IsUpper ? 1 : -1, 0};
}
Int3 FieldMap::ComputeCurrentMapObjectPos(const Int3& CurrentPos) {
    return {CurrentPos.X / BlockSide, CurrentPos.Y / BlockSide, 0};
}
int FieldMap::ComputeCurrentMapObjectIndex(const Int3& MapObjectPos) {
    return MapObjectPos.Y * BlocksAcross + MapObjectPos.X;
}

List<int> FieldMap::BlocksAround(const Int3& tile) {
    const Int3 own = ComputeCurrentMapObjectPos(tile), side = OuterSideOf(ComputeQuadrant(tile));
    List<int> blocks;
    for (const Int3& step : {Int3(), Int3(side.X, 0), Int3(0, side.Y), side}) {
        const Int3 block = own + step;
        if (block.X >= 0 && block.X < BlocksAcross && block.Y >= 0 && block.Y < BlocksAcross)
            blocks.Add(ComputeCurrentMapObjectIndex(block));
    }
    return blocks;
}

void FieldMap::NeighborMapControl(int x, int y) {
    const int quarter = ComputeQuadrant({x, y});
    if (quarter == _Quadrant) return;
    _Quadrant = quarter;
    _OnObjectList = BlocksAround({x, y});
    const Ref<MapInfoControl> control = MapInfoControl::Loaded();
    for (int i = 0; control && i < BlocksAcross * BlocksAcross; ++i)
        control->TerrainOnOff(i, _OnObjectList.Contains(i));

    list_ActiveMaps.Clear();
    iDownloadCnt = 0;
    if (const Ref<MapObject> map = control ? control->_ObjectContainer : nullptr; map && map->_MyMapInfo) {
        for (const Int3& place : PlacesHeardAt(x, y, map->_BoundSize)) OverlapMapCheck(map->NumberAt(place.X, place.Y));
        control->ShowOnly(list_ActiveMaps);
        MapLoadStart();
    }
    DownloadMapCheck(0); // there may be no inner map to wait for
}

void FieldMap::OverlapMapCheck(int MapId) {
    if (!list_ActiveMaps.Contains(MapId)) list_ActiveMaps.Add(MapId);
}
void FieldMap::MapLoadStart() {
    const Ref<MapInfoControl> control = MapInfoControl::Loaded();
    for (int number : List(list_ActiveMaps))
        if (control) control->MapObjectOn(number);
}
