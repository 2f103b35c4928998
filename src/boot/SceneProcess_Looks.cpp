// Films, what the cameras draw, and pictures by name.
#include "boot/SceneProcess.h"

#include "engine/Audio.h"
#include "engine/Preferences.h"
#include "engine/Random.h"
#include "engine/world/Camera.h"
#include "engine/world/VideoPlayer.h"
#include "ui/login/LoadingUIManager.h"

// Plays and ends the opening film, and switches what the sign-in's camera and the interface's
// camera draw. OpeningVideo and OpeningVideo_End share _bVideoSkip: it is set when the film is
// over, was ended or has no player, and while it is set OpeningVideo returns without playing. The
// camera modes change the culling masks, and leaving a mode puts basicCullingMask back.
static void ShowVideoSound(const LoadingUIManager& screen, bool isMute) {
    if (!screen._VideoMuteObj) return;
    screen._VideoMuteObj->Child(0)->SetActive(!isMute);
    screen._VideoMuteObj->Child(1)->SetActive(isMute);
}

Routine SceneProcess::OpeningVideo() {
    if (!_LoadingUIManager || !_LoadingUIManager->OpeningVideoPlayer) {
        _bVideoSkip = true;
        co_return;
    }
    LoadingUIManager& screen = *_LoadingUIManager;
    if (_bVideoSkip) co_return;
    if (screen.OpeningVideoSkipBtn) screen.OpeningVideoSkipBtn->SetActive(true);
    // Counted when the film begins, so one that is ended early counts too. ClearCache sets the
    // number back to 0.
    Preferences().SetInt("OpeningVideoViewingCount", Preferences().GetInt("OpeningVideoViewingCount") + 1);
    Ref<VideoPlayer> player = screen.OpeningVideoPlayer;
    if (screen.OpeningVideoCon) screen.OpeningVideoCon->SetActive(true);
    player->Play();
    while (!player->IsPrepared()) co_await NextFrame();
    if (screen._VideoMuteObj) screen._VideoMuteObj->SetActive(true);
    // The setting runs opposite to the field: 0 means muted, and 1, which is also the default,
    // means not muted. ClickBundleVideoSoundOnOff writes it in the same sense.
    _bVideoMute = Preferences().GetInt("VideoMute", 1) == 0;
    ShowVideoSound(screen, _bVideoMute);
    // A film that is missing is over at once.
    if (player->Length() > 0) co_await Seconds(static_cast<float>(player->Length()));
    _bVideoSkip = true;
}

void SceneProcess::OpeningVideo_End() {
    // A stopped OpeningVideo doesn't get to the line after its wait, so the flag that it would
    // have set there is set here.
    Stop(videoCoroutine);
    videoCoroutine = nullptr;
    _bVideoSkip = true;
    if (!_LoadingUIManager) return;
    LoadingUIManager& screen = *_LoadingUIManager;
    if (screen.OpeningVideoPlayer) screen.OpeningVideoPlayer->Stop();
    for (const Ref<SceneObject>& part : {screen.OpeningVideoCon, screen.OpeningVideoSkipBtn, screen._VideoMuteObj})
        if (part) part->SetActive(false);
}

void SceneProcess::ClickBundleVideoSoundOnOff() {
    _bVideoMute = !_bVideoMute;
    Preferences().SetInt("VideoMute", _bVideoMute ? 0 : 1);
    if (_LoadingUIManager) ShowVideoSound(*_LoadingUIManager, _bVideoMute);
}

namespace {
Ref<Camera> LoginCamera(const Ref<SceneObject>& object) {
    return object ? object->GetComponentInChildren<Camera>(true) : nullptr;
}
} // namespace

void SceneProcess::SetCameraSaveMode(bool bSaveMode) {
    Ref<Camera> camera = LoginCamera(MainCamera_Login);
    // Without the sign-in's camera nothing is switched, neither the sound nor Camera_UI.
    if (!camera) return;
    uint32_t interface = Layers::Mask({"UI"});
    camera->CullingMask = bSaveMode ? Layers::Mask({"UI_SaveMode"}) : basicCullingMask;
    camera->SetEnabled(!bSaveMode); // what the dark screen shows is no part of the field
    Audio::SetPaused(bSaveMode);
    if (!Camera_UI) return;
    // Takes out or puts back the one layer and leaves the other bits of the mask as they are.
    if (bSaveMode)
        Camera_UI->CullingMask &= ~interface;
    else
        Camera_UI->CullingMask |= interface;
}

void SceneProcess::SetCameraFullUIMode(bool bFullMode) {
    Ref<Camera> camera = LoginCamera(MainCamera_Login);
    if (!camera) return;
    // In full mode the camera takes over the layers that Camera_UI has at this moment, less the
    // two named here. Without Camera_UI the mask is 0, and the camera draws no layer.
    uint32_t behind = Camera_UI ? Camera_UI->CullingMask & ~Layers::Mask({"Default", "Terrian"}) : 0;
    camera->CullingMask = bFullMode ? behind : basicCullingMask;
    // Entering the mode leaves the sound as it is; leaving it lets a paused sound go on.
    if (!bFullMode) Audio::SetPaused(false);
}

void SceneProcess::PostProcess_Change(bool bActive) {
    if (PostProcess_Normal) PostProcess_Normal->SetActive(!bActive);
    if (PostProcess_Tutorial) PostProcess_Tutorial->SetActive(bActive);
}

std::string SceneProcess::GetRandomString() {
    return fmt::format("Loading_{}", Random::Range(1, 5));
}
