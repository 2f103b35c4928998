// The pieces of the ground: only those near the own character are shown, and a watch tells when a map is ready.
#include "game/rules/FieldMap.h"

#include "game/GameMain.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"
#include "map/MapObject.h"

namespace {
constexpr int BlockSide = MapObject::BlockSide, BlocksAcross = MapObject::BlocksAcross;
}

int FieldMap::GetMapNumber(int x, int y, int mapSize) {
    return mapSize == 0 ? 0 : x / mapSize * 4 + y / mapSize;
}
int FieldMap::ComputeQuadrant(const Int3& TilePos) {
    return (TilePos.Y % BlockSide > BlockSide / 2 ? 1 : 0) + (TilePos.X % BlockSide > BlockSide / 2 ? 2 : 0);
}
Int3 FieldMap::ComputeCurrentMapObjectPos(const Int3& CurrentPos) {
    return {CurrentPos.X / BlockSide, CurrentPos.Y / BlockSide, 0};
}
int FieldMap::ComputeCurrentMapObjectIndex(const Int3& MapObjectPos) {
    return MapObjectPos.Y * BlocksAcross + MapObjectPos.X;
}

// The own block and the three that touch the quarter in which the character stands.
void FieldMap::NeighborMapControl(int x, int y) {
    int quarter = ComputeQuadrant({x, y});
    if (quarter == _Quadrant) return;
    _Quadrant = quarter;
    _OnObjectList.Clear();
    Int3 own = ComputeCurrentMapObjectPos({x, y});
    int dx = quarter & 2 ? 1 : -1, dy = quarter & 1 ? 1 : -1;
    for (Int3 step : {Int3(0, 0), Int3(dx, 0), Int3(0, dy), Int3(dx, dy)}) {
        Int3 block = own + step;
        if (block.X >= 0 && block.X < BlocksAcross && block.Y >= 0 && block.Y < BlocksAcross)
            _OnObjectList.Add(ComputeCurrentMapObjectIndex(block));
    }
    const Ref<MapInfoControl> control = Game()._MapContainer ? Game()._MapContainer->_MapInfoControl : nullptr;
    for (int i = 0; control && i < BlocksAcross * BlocksAcross; ++i)
        control->TerrainOnOff(i, _OnObjectList.Contains(i));

    list_ActiveMaps.Clear();
    iDownloadCnt = 0;
    if (const Ref<MapObject> map = control ? control->_ObjectContainer : nullptr; map && map->_MyMapInfo) {
        constexpr int heard = 56; // tiles: the furthest sound, and the way until this comes again
        for (const Int3& step :
             {Int3(0, 0), Int3(-heard, -heard), Int3(heard, -heard), Int3(-heard, heard), Int3(heard, heard)}) {
            const Tilemap::Bounds& bounds = map->_BoundSize;
            if (bounds.Width == 0 || bounds.Height == 0) break;
            OverlapMapCheck(map->InnerMapAt(std::clamp(x + step.X, bounds.X, bounds.X + bounds.Width - 1),
                                            std::clamp(y + step.Y, bounds.Y, bounds.Y + bounds.Height - 1)));
        }
        control->ShowOnly(list_ActiveMaps);
        MapLoadStart();
    }
    DownloadMapCheck(0); // there may be none to wait for
}

void FieldMap::OverlapMapCheck(int MapId) {
    if (!list_ActiveMaps.Contains(MapId)) list_ActiveMaps.Add(MapId);
}
void FieldMap::MapLoadStart() {
    const Ref<MapInfoControl> control = Game()._MapContainer ? Game()._MapContainer->_MapInfoControl : nullptr;
    for (int number : List(list_ActiveMaps))
        if (control) control->MapObjectOn(number);
}

// --- Whether the map is ready

static void MapIsReady(GameMain& game) {
    if (game._MapContainer && game._MapContainer->_MapInfoControl) game._MapContainer->_MapInfoControl->bCheck = true;
}
void FieldMap::DownloadMapCheck(int plus) {
    iDownloadCnt += plus;
    if (iDownloadCnt >= list_ActiveMaps.Count()) Game().After("TestDelayCheck", 0.1f);
    LoopCheck();
}
void FieldMap::TestDelayCheck() {
    Game().Stop(ie_loopcheck);
    bIsPlaying = false;
    MapIsReady(Game());
}
// Watches that a load which never reports doesn't hold the player for ever.
void FieldMap::LoopCheck() {
    if (std::exchange(bIsPlaying, true)) return;
    Game().Start(ie_loopcheck, loopCheck());
}
Routine FieldMap::loopCheck() {
    constexpr int Longest = 15; // seconds
    for (timer = 0; timer < Longest; ++timer) co_await Seconds(1);
    timer = 0;
    bIsPlaying = false;
    MapIsReady(Game());
}
