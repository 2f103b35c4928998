#include "game/GameMain.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void GameMain::OnScreenRotaion() {
    NotBuilt("GameMain::OnScreenRotaion");
}

[[gnu::weak]] void GameMain::MemoryClear() {
    NotBuilt("GameMain::MemoryClear");
}

[[gnu::weak]] void GameMain::GMMemoryClear() {
    NotBuilt("GameMain::GMMemoryClear");
}

[[gnu::weak]] void GameMain::DeviceMemoryCheck() {
    NotBuilt("GameMain::DeviceMemoryCheck");
}

[[gnu::weak]] bool GameMain::LowMemoryCheck() {
    NotBuilt("GameMain::LowMemoryCheck");
    return {};
}

[[gnu::weak]] void GameMain::FindFont() {
    NotBuilt("GameMain::FindFont");
}

[[gnu::weak]] void GameMain::DicUIAllCliar() {
    NotBuilt("GameMain::DicUIAllCliar");
}

[[gnu::weak]] void GameMain::AllUIOpen() {
    NotBuilt("GameMain::AllUIOpen");
}

[[gnu::weak]] Routine GameMain::IE_AllUIOpen() {
    NotBuilt("GameMain::IE_AllUIOpen");
    co_return;
}

[[gnu::weak]] void GameMain::TestValue() {
    NotBuilt("GameMain::TestValue");
}

[[gnu::weak]] void GameMain::CheckInfinityScroll() {
    NotBuilt("GameMain::CheckInfinityScroll");
}

[[gnu::weak]] void GameMain::CheckTextdata() {
    NotBuilt("GameMain::CheckTextdata");
}

[[gnu::weak]] void GameMain::Created() {
    if (Instance)
        SceneObject::Destroy(&Object());
    else
        Instance = this;
}

[[gnu::weak]] void GameMain::Started() {}

[[gnu::weak]] void GameMain::Step() {}

[[gnu::weak]] void GameMain::PauseChanged(bool paused) {
    bPaused = paused;
}
