#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] int GameMain::GetMapNumber(int, int, int) {
    NotBuilt("GameMain::GetMapNumber");
    return {};
}

[[gnu::weak]] int GameMain::ComputeQuadrant(const Int3&) {
    NotBuilt("GameMain::ComputeQuadrant");
    return {};
}

[[gnu::weak]] Int3 GameMain::ComputeCurrentMapObjectPos(const Int3&) {
    NotBuilt("GameMain::ComputeCurrentMapObjectPos");
    return {};
}

[[gnu::weak]] int GameMain::ComputeCurrentMapObjectIndex(const Int3&) {
    NotBuilt("GameMain::ComputeCurrentMapObjectIndex");
    return {};
}

[[gnu::weak]] void GameMain::NeighborMapControl(int, int, int) {
    NotBuilt("GameMain::NeighborMapControl");
}

[[gnu::weak]] void GameMain::OverlapMapCheck(int) {
    NotBuilt("GameMain::OverlapMapCheck");
}

[[gnu::weak]] void GameMain::MapLoadStart() {
    NotBuilt("GameMain::MapLoadStart");
}

[[gnu::weak]] void GameMain::DownloadMapCheck(int) {
    NotBuilt("GameMain::DownloadMapCheck");
}

[[gnu::weak]] void GameMain::LoopCheck() {
    NotBuilt("GameMain::LoopCheck");
}

[[gnu::weak]] Routine GameMain::loopCheck() {
    NotBuilt("GameMain::loopCheck");
    co_return;
}

[[gnu::weak]] void GameMain::TestDelayCheck() {
    NotBuilt("GameMain::TestDelayCheck");
}
