// Operations of start-up and login that are not written yet; a written one takes the place of its entry here.
#include "boot/SceneProcess.h"
#include "boot/login/CreateCharManager.h"
#include "boot/login/SelectCharManager.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void SceneProcess::SetLog(const std::string&, bool, bool) {
    NotBuilt("SceneProcess::SetLog");
}
[[gnu::weak]] void SceneProcess::PostProcess_Change(bool) {
    NotBuilt("SceneProcess::PostProcess_Change");
}
[[gnu::weak]] void SelectCharManager::MapLoadAnimDelay(const SP_MapLoad&) {
    NotBuilt("SelectCharManager::MapLoadAnimDelay");
}
[[gnu::weak]] void CreateCharManager::MapLoadAnimDelay(const SP_MapLoad&) {
    NotBuilt("CreateCharManager::MapLoadAnimDelay");
}
[[gnu::weak]] void SceneProcess::SetCameraFullUIMode(bool) {
    NotBuilt("SceneProcess::SetCameraFullUIMode");
}
[[gnu::weak]] bool SceneProcess::IsLoadingScreenPlaying() {
    return false;
}
[[gnu::weak]] bool SceneProcess::IsLoadingProgressShown() {
    return false;
}
