// Scripted moves of the field camera: it leaves the player, goes to somebody, and comes back.
#include "ui/framework/CameraActions.h"

#include "engine/ui/RectTransform.h"
#include "engine/world/Camera.h"
#include "engine/world/Light.h"
#include "map/MapObject.h"
#include "map/PostProcessManage.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/TopLeftBlock.h"
#include "ui/npc/NpcTalkUIContainer.h"
#include "ui/quests/QuestTapCon.h"
#include "world/Clickable.h"
#include "world/ModelSocket.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/camera/CameraActionInfo.h"

namespace {
constexpr float DimShadow = 0.2f;

// How far a clock has come; at once there without a length.
float Part(float clock, float length) {
    return length > 0 ? clock / length : 1;
}

// The shadows of the map; nothing without a light.
void SetShadow(float strength) {
    Ref<MapObject> map = MapObject::Loaded();
    if (map && map->_DirectionLight) map->_DirectionLight->ShadowStrength = strength;
}
float UsualShadow() {
    Ref<MapObject> map = MapObject::Loaded();
    return map ? map->OriginShadowStrength() : 0;
}

// Either a colour fringe or blurred edges, as the action wants it.
void SetBlur(const CameraActionInfo& info, float strength) {
    Ref<PostProcessManage> look = Game()._PostProcessManage;
    if (!look) return;
    bool hasFringe = info.fBlur_Focusing != -1;
    look->ChangeChromaticAberration(hasFringe ? info.fBlur_Focusing * strength : 0);
    look->ChangeSideBlur(hasFringe ? 0 : info.fBlur_Amount * strength, hasFringe ? 0 : info.fBlur_Radius * strength);
}

Vector3 SideOf(const CameraActionInfo& info, const SceneObject& asked, const SceneObject& target) {
    switch (static_cast<int>(info.fCamera_Angle)) {
    case CameraActionInfo::BehindToTheLeft: return -asked.Right() - asked.Forward();
    case CameraActionInfo::Front: return target.Forward();
    case CameraActionInfo::Back: return -target.Forward();
    case CameraActionInfo::Right: return target.Right();
    case CameraActionInfo::Left: return -target.Right();
    default: return {};
    }
}

// The way of the camera to whom it shows.
class Flight {
public:
    Flight(std::shared_ptr<CameraActionInfo> action, Ref<Camera> camera, Ref<SceneObject> shown, const Vector3& goal,
           const Vector3& middle)
        : action(std::move(action)), camera(std::move(camera)), shown(std::move(shown)), seen(this->shown->Position()),
          middle(middle), start(Eye().Position()), goal(goal), view(this->camera->FieldOfView),
          length(std::max(this->action->fCamera_Speed, this->action->fZoom_Speed)) {}

    void Step(float passed) {
        if (flown <= action->fCamera_Speed) {
            flown = std::min(flown + passed, action->fCamera_Speed);
            Fly(Part(flown, action->fCamera_Speed));
            Look();
        }
        if (zoomed <= action->fZoom_Speed) {
            zoomed = std::min(zoomed + passed, action->fZoom_Speed);
            const float part = action->Zoom_Curve.At(Part(zoomed, action->fZoom_Speed));
            Zoom(part);
            if (action->fCamera_BlurDelay <= 0) SetBlur(*action, part);
        }
        whole = std::min(whole + passed, length);
        Dim(Part(whole, length));
    }
    bool HasPassed(float part) const { return whole >= length * part; }
    bool IsOver() const { return flown >= action->fCamera_Speed && zoomed >= action->fZoom_Speed; }
    void End() {
        if (action->fCamera_Speed >= 0) Fly(1);
        Look();
        if (action->fZoom_Speed >= 0) Zoom(action->Zoom_Curve.At(1));
        Dim(1);
    }

private:
    SceneObject& Eye() const { return camera->Object(); }
    void Fly(float part) { Eye().SetPosition(Vector3::Lerp(start, goal, Clamp01(action->Camera_Curve.At(part)))); }
    void Look() {
        if (shown) seen = shown->Position(); // who has gone away leaves the camera with the place
        if (action->iCamera_LookAt == 1) Eye().LookAt(seen + middle);
    }
    void Zoom(float part) { camera->FieldOfView = view - (view - action->fZoom_Move) * part; }
    void Dim(float part) {
        if (action->bShadow) SetShadow(shadow - action->Zoom_Curve.At(part) * (shadow - DimShadow));
    }

    std::shared_ptr<CameraActionInfo> action;
    Ref<Camera> camera;
    Ref<SceneObject> shown;
    Vector3 seen, middle, start, goal;
    float view, shadow = UsualShadow();             // before it
    float length, flown = 0, zoomed = 0, whole = 0; // seconds
};

// It stays in view while somebody talks.
void TakeTopLeftBlock(UIManager& windows) {
    if (const Ref<NpcTalkUIContainer>& talk = windows.NpcTalkUIContainer_; talk && talk->_SaveModeRectTr)
        TopLeftBlock::Lend(&talk->_SaveModeRectTr->Object());
}
} // namespace

Routine CameraActions::CameraActCo(int iActionIndex, Ref<SceneObject> NpcTr, bool bNpcTalk, bool bClear,
                                   int iQuestIndex, uint32_t uNpcUnique) {
    std::shared_ptr<CameraActionInfo> info = CameraActionInfo::Load(iActionIndex);
    Ref<Camera> camera = Camera::Main();
    const auto talk = [=, this] {
        if (!bClear) // without an answer nobody talks, and the player gets the camera back
            Requests::Ask(
                *UIManager::instance,
                [=] {
                    Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_GOAL), iQuestIndex, uNpcUnique);
                },
                [this](RequestEnd how) {
                    if (how != RequestEnd::Answered && Game()._bCamera_Action) StopCameraAction();
                });
        else if (UIManager::instance->BaseScreenUI_ && UIManager::instance->BaseScreenUI_->questTapCon)
            UIManager::instance->BaseScreenUI_->questTapCon->MainQuestCompleteNextAct();
    };
    if (!info || !camera) { // who stands there talks all the same
        if (bNpcTalk) talk();
        co_return;
    }
    if (_CameraActionLock) _CameraActionLock->SetActive(true);
    UIManager::instance->UIInvisibleInut(&UIManager::instance->Object());
    Game().basicCameraFollow->ImmediatelyPos();

    Game()._bCamera_Action = true;
    Game()._iCameraActionIndex = iActionIndex;
    _fOldCameraFov = camera->FieldOfView;
    Game()._NpcTr = NpcTr;
    Game()._NpcLayer = NpcTr->Layer;
    _CameraTargetModel = NpcTr->GetComponentInChildren<ModelSocket>();
    Ref<SceneObject> target = _CameraTargetModel ? &_CameraTargetModel->Object() : NpcTr;
    if (Ref<Clickable> shown = NpcTr->GetComponent<Clickable>())
        shown->_ModelSocket->ClickObject(false, shown->isOurSide);
    _OldCameraPos = camera->Object().Position();

    const Vector3 goal =
        NpcTr->Position() + SideOf(*info, *NpcTr, *target) * info->fCamera_Move + Vector3(0, info->fCamera_Height, 0);
    // The box of a talk hides the lower half of the screen; without one the whole figure is in the middle.
    Flight flight(info, camera, NpcTr, goal, Vector3(0, bNpcTalk ? 0 : 1.5f, 0));
    for (;;) {
        flight.Step(Clock::FrameTime());
        if (bNpcTalk && flight.HasPassed(info->fNPCTalk_Time)) {
            bNpcTalk = false;
            TakeTopLeftBlock(*UIManager::instance);
            talk();
            if (!Game()._bCamera_Action) co_return; // nobody talks, and the camera is back
        }
        if (flight.IsOver()) break;
        co_await NextFrame();
    }
    flight.End();
    co_await Seconds(info->fCamera_BlurDelay);

    if (_CameraActionLock) _CameraActionLock->SetActive(false);
    SetBlur(*info, info->Zoom_Curve.At(1));
    TakeTopLeftBlock(*UIManager::instance);
}

Routine CameraActions::OldCameraActCo(bool bUIRemove) {
    std::shared_ptr<CameraActionInfo> info = CameraActionInfo::Load(Game()._iCameraActionIndex);
    Ref<Camera> camera = Camera::Main();
    if (!info || !camera) {
        StopCameraAction();
        co_return;
    }
    TopLeftBlock::GiveBack();
    if (!bUIRemove) UIManager::instance->UIInvisibleRemove(&UIManager::instance->Object());
    if (_CameraActionLock) _CameraActionLock->SetActive(true);

    SceneObject& eye = camera->Object();
    float startView = camera->FieldOfView, span = _fOldCameraFov - info->fZoom_Move, oldShadow = UsualShadow();
    auto lengthOf = [&](float speed) { return speed < 0 ? -1 : speed + info->fAction_RetrunDelay; };
    float flightLength = lengthOf(info->fCamera_Speed), zoomLength = lengthOf(info->fZoom_Speed);
    float length = std::max(flightLength, zoomLength), flight = 0, zoom = 0, whole = 0;
    Vector3 start = eye.Position(), turn = eye.LocalRotation().EulerAngles();
    // Back to no turn, each axis by the shorter way.
    for (float* angle : {&turn.X, &turn.Y, &turn.Z})
        if (*angle > 180) *angle -= 360;
    if (Game()._NpcTr) Game()._NpcTr->SetLayerOfAll(Game()._NpcLayer);

    for (;;) {
        float passed = Clock::FrameTime();
        if (flight <= flightLength) {
            flight = std::min(flight + passed, flightLength);
            float part = Clamp01(Part(flight, flightLength));
            eye.SetPosition(Vector3::Lerp(start, _OldCameraPos, part));
            if (info->iCamera_LookAt == 1) eye.SetLocalRotation(Quaternion::Euler(turn * (1 - part)));
        }
        if (zoom <= zoomLength) {
            zoom = std::min(zoom + passed, zoomLength);
            camera->FieldOfView = startView + span * Part(zoom, zoomLength);
            if (info->fCamera_BlurDelay != -1) SetBlur(*info, 1 - Clamp01(Part(zoom, info->fZoom_Speed)));
        }
        whole = std::min(whole + passed, length);
        if (info->bShadow) SetShadow(Lerp(DimShadow, oldShadow, Part(whole, length)));
        if (flight >= flightLength && zoom >= zoomLength) break;
        co_await NextFrame();
    }
    eye.SetLocalRotation({});
    eye.SetLocalPosition({});
    camera->FieldOfView = _fOldCameraFov;
    Game().basicCameraFollow->ImmediatelyPos();
    if (info->bShadow) SetShadow(oldShadow);
    Game()._bCamera_Action = false;
    Game()._iCameraActionIndex = 0;
    _fOldCameraFov = 0;
    _OldCameraPos = {};
    SetBlur(*info, 0);
    co_await Seconds(0.5f);

    if (_CameraActionLock) _CameraActionLock->SetActive(false);
    if (bUIRemove) UIManager::instance->UIInvisibleRemove(&UIManager::instance->Object());
    if (_CameraTargetModel)
        if (Ref<Clickable> shown = _CameraTargetModel->Object().GetComponentInParent<Clickable>())
            shown->_ModelSocket->ClickObject(false, shown->isOurSide);
    _CameraTargetModel = nullptr;
}

void CameraActions::StopCameraAction() {
    UIManager::instance->Stop(_CameraActCo);
    UIManager::instance->Stop(_OldCameraActCo);
    if (Ref<Camera> camera = Camera::Main()) {
        if (_fOldCameraFov != 0) camera->FieldOfView = _fOldCameraFov;
        camera->Object().SetLocalRotation({});
        camera->Object().SetLocalPosition({});
    }
    if (const Ref<BasicCameraFollow>& follower = Game().basicCameraFollow) follower->ImmediatelyPos();
    Game()._bCamera_Action = false;
    Game()._iCameraActionIndex = 0;
    _fOldCameraFov = 0;
    _OldCameraPos = {};
    if (_CameraActionLock) _CameraActionLock->SetActive(false);
    SetShadow(UsualShadow());
    if (Ref<PostProcessManage> look = Game()._PostProcessManage) {
        look->ChangeChromaticAberration(0);
        look->ChangeSideBlur(0, 0);
    }
    TopLeftBlock::GiveBack();
    UIManager::instance->UIInvisibleRemove(&UIManager::instance->Object());
}
