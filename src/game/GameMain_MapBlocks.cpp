// The pieces of the ground: only those near the own character are shown, and a watch tells when a map is ready.
#include "game/GameMain.h"

#include "map/MapContainer.h"
#include "map/MapInfoControl.h"

namespace {
constexpr int BlockSide = 64, BlocksAcross = 8; // of 512 tiles
}

int GameMain::GetMapNumber(int x, int y, int mapSize) {
    return mapSize == 0 ? 0 : x / mapSize * 4 + y / mapSize;
}
int GameMain::ComputeQuadrant(const Int3& TilePos) {
    return (TilePos.Y % BlockSide > BlockSide / 2 ? 1 : 0) + (TilePos.X % BlockSide > BlockSide / 2 ? 2 : 0);
}
Int3 GameMain::ComputeCurrentMapObjectPos(const Int3& CurrentPos) {
    return {CurrentPos.X / BlockSide, CurrentPos.Y / BlockSide, 0};
}
int GameMain::ComputeCurrentMapObjectIndex(const Int3& MapObjectPos) {
    return MapObjectPos.Y * BlocksAcross + MapObjectPos.X;
}

// The own block and the three that touch the quarter in which the character stands.
void GameMain::NeighborMapControl(int x, int y, int) {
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
    if (_MapContainer && _MapContainer->_MapInfoControl)
        for (int i = 0; i < BlocksAcross * BlocksAcross; ++i)
            _MapContainer->_MapInfoControl->TerrainOnOff(i, _OnObjectList.Contains(i));
    DownloadMapCheck(list_ActiveMaps.Count());
}

// --- Whether the map is ready

static void MapIsReady(GameMain& game) {
    if (game._MapContainer && game._MapContainer->_MapInfoControl) game._MapContainer->_MapInfoControl->bCheck = true;
}
void GameMain::DownloadMapCheck(int plus) {
    iDownloadCnt += plus;
    if (iDownloadCnt >= list_ActiveMaps.Count()) After("TestDelayCheck", 0.1f);
    LoopCheck();
}
void GameMain::TestDelayCheck() {
    Stop(ie_loopcheck);
    MapIsReady(*this);
}
// Watches that a load which never reports doesn't hold the player for ever.
void GameMain::LoopCheck() {
    if (ie_loopcheck && bIsPlaying) return;
    Stop(ie_loopcheck);
    bIsPlaying = !ie_loopcheck;
    timer = 0;
    Start(ie_loopcheck, loopCheck());
}
Routine GameMain::loopCheck() {
    while (timer <= 14) {
        co_await Seconds(1);
        ++timer;
    }
    timer = 0;
    bIsPlaying = false;
    MapIsReady(*this);
}
