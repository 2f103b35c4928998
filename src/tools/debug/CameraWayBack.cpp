#include "tools/debug/CameraWayBack.h"

#include "engine/world/Camera.h"
#include "game/GameMain.h"
#include "ui/framework/UIManager.h"
#include "world/Clickable.h"
#include "world/ModelSocket.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/camera/CameraActionInfo.h"

// How it was before the action.
static Ref<SceneObject> _NpcTr; // whom the camera shows
static int _NpcLayer = 0;       // the layer on which he is drawn
static Ref<ModelSocket> _CameraTargetModel;
static Vector3 _OldCameraPos;

void CameraWayBack::Note(const Ref<SceneObject>& shown) {
    _NpcTr = shown;
    _NpcLayer = shown->Layer;
    _CameraTargetModel = shown->GetComponentInChildren<ModelSocket>();
    Game().basicCameraFollow->ImmediatelyPos(); // as the action does before it begins
    if (const Ref<Camera> camera = Camera::Main()) _OldCameraPos = camera->Object().Position();
}

// The part of a movement that is done.
static float PartDone(float length, float passed) {
    return length > 0 ? std::min(passed / length, 1.f) : 1;
}
Routine CameraWayBack::OldCameraActCo() {
    const std::shared_ptr<CameraActionInfo> info = CameraActionInfo::Load(Game()._iCameraActionIndex);
    const Ref<Camera> camera = Camera::Main();
    const Ref<UIManager> windows = UIManager::instance;
    if (!info || !camera) {
        windows->StopCameraAction();
        co_return;
    }
    if (windows->_CameraActionLock) windows->_CameraActionLock->SetActive(true);
    if (_NpcTr) _NpcTr->SetLayerOfAll(_NpcLayer);

    // Flying and zooming each take longer by the delay of the action. Below 0 they are left out.
    const float flying = info->fCamera_Speed < 0 ? -1 : info->fCamera_Speed + info->fAction_RetrunDelay;
    const float zooming = info->fZoom_Speed < 0 ? -1 : info->fZoom_Speed + info->fAction_RetrunDelay;
    const float whole = std::max(flying, zooming);
    const Vector3 start = camera->Object().Position();
    Vector3 turn = camera->Object().LocalRotation().EulerAngles();
    for (float* angle : {&turn.X, &turn.Y, &turn.Z})
        if (*angle > 180) *angle -= 360; // turns back on the shorter way
    const float view = camera->FieldOfView, wider = windows->_fOldCameraFov - info->fZoom_Move;
    for (float passed = Clock::FrameTime();; passed += Clock::FrameTime()) {
        if (flying >= 0) {
            const float part = PartDone(flying, passed);
            camera->Object().SetPosition(Vector3::Lerp(start, _OldCameraPos, part));
            if (info->TurnsToHim()) camera->Object().SetLocalRotation(Quaternion::Euler(turn * (1 - part)));
        }
        if (zooming >= 0) {
            camera->FieldOfView = view + wider * PartDone(zooming, passed);
            // The blur doesn't take longer by the delay, so it is gone before the zoom ends.
            if (info->BlurFades()) CameraLooks::SetBlur(*info, 1 - PartDone(info->fZoom_Speed, passed));
        }
        if (info->bShadow) CameraLooks::Dim(1 - PartDone(whole, passed));
        if (passed >= whole) break;
        co_await NextFrame();
    }
    co_await Seconds(0.5f);
    windows->StopCameraAction();
    const Ref<Clickable> person =
        _CameraTargetModel ? _CameraTargetModel->Object().GetComponentInParent<Clickable>() : nullptr;
    if (person) _CameraTargetModel->ClickObject(false, person->isOurSide);
    _CameraTargetModel = nullptr;
}
