// Moves the camera in ways that the game doesn't use.
#include "tools/debug/DeveloperTests.h"

#include "ui/framework/UIManager.h"

static void ShakeEvenly() {
    constexpr float Seconds = 1, Strength = 0.3f;
    UIManager& windows = *UIManager::instance;
    if (!windows._CameraShakeCo.IsRunning())
        windows.Start(windows._CameraShakeCo, windows.CameraShakeCo(Seconds, Strength));
}

static const DeveloperTests camera("CameraTests", {{"고른 흔들림", ShakeEvenly}});
