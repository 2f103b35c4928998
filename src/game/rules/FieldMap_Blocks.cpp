// The pieces of the ground: only those near the own character are shown, and a watch tells when a map is ready.
#include "game/rules/FieldMap.h"

#include "game/GameMain.h"
#include "map/MapContainer.h"
#include "map/MapInfoControl.h"

namespace {
constexpr int BlockSide = 64, BlocksAcross = 8; // of 512 tiles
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
    if (Game()._MapContainer && Game()._MapContainer->_MapInfoControl)
        for (int i = 0; i < BlocksAcross * BlocksAcross; ++i)
            Game()._MapContainer->_MapInfoControl->TerrainOnOff(i, _OnObjectList.Contains(i));
    DownloadMapCheck(list_ActiveMaps.Count());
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
    MapIsReady(Game());
}
// Watches that a load which never reports doesn't hold the player for ever.
void FieldMap::LoopCheck() {
    if (ie_loopcheck && bIsPlaying) return;
    Game().Stop(ie_loopcheck);
    bIsPlaying = !ie_loopcheck;
    timer = 0;
    Game().Start(ie_loopcheck, loopCheck());
}
Routine FieldMap::loopCheck() {
    while (timer <= 14) {
        co_await Seconds(1);
        ++timer;
    }
    timer = 0;
    bIsPlaying = false;
    MapIsReady(Game());
}
