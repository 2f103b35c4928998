#include "ui/framework/CameraActions.h"

#include "engine/Random.h"
#include "engine/world/Camera.h"
#include "engine/world/Light.h"
#include "map/MapObject.h"
#include "map/PostProcessManage.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/older/PlayUIManager.h"
#include "ui/quests/QuestTapCon.h"
#include "world/Clickable.h"
#include "world/FieldNews.h"
#include "world/ModelSocket.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/camera/CameraActionInfo.h"

// --- What an action does to the looks of the field

void CameraLooks::Dim(float part) {
    constexpr float dimmest = 0.2f;
    const Ref<MapObject> map = MapObject::Loaded();
    if (!map || !map->_DirectionLight) return;
    const float usual = map->OriginShadowStrength();
    map->_DirectionLight->ShadowStrength = usual - part * (usual - dimmest);
}
void CameraLooks::SetBlur(const CameraActionInfo& info, float strength) {
    Ref<PostProcessManage> look = Game()._PostProcessManage;
    if (!look) return;
    if (info.fBlur_Focusing != CameraActionInfo::NoFringe) {
        look->ChangeChromaticAberration(info.fBlur_Focusing * strength);
        look->ChangeSideBlur(0, 0);
    } else {
        look->ChangeChromaticAberration(0);
        look->ChangeSideBlur(info.fBlur_Amount * strength, info.fBlur_Radius * strength);
    }
}

// --- The flight

namespace {
// A movement that takes Length seconds, such as zooming. With 0 it happens at once; with less than 0 it is left out.
struct Stretch {
    float Length, Passed = 0;
    bool IsWanted() const { return Length >= 0; }
    bool IsOver() const { return Passed >= Length; }
    float Part() const { return Length > 0 ? Passed / Length : 1; }
    void Step(float seconds) { Passed = std::min(Passed + seconds, Length); }
};

// Takes the outline of a selected object off the person. His name and his life stay as they are.
void TakeOffOutline(const Ref<Clickable>& person) {
    if (person) person->_ModelSocket->ClickObject(false, person->isOurSide);
}

Vector3 SideOf(const CameraActionInfo& info, const SceneObject& asked, const SceneObject& target) {
    switch (info.LooksFrom()) {
    case CameraActionInfo::BehindToTheLeft: return -asked.Right() - asked.Forward();
    case CameraActionInfo::Front: return target.Forward();
    case CameraActionInfo::Back: return -target.Forward();
    case CameraActionInfo::Right: return target.Right();
    case CameraActionInfo::Left: return -target.Right();
    default: return {};
    }
}

// The flight of the camera to the person whom it shows.
class Flight {
public:
    Flight(std::shared_ptr<CameraActionInfo> action, Ref<Camera> camera, Ref<SceneObject> shown, const Vector3& goal,
           const Vector3& middle)
        : action(std::move(action)), camera(std::move(camera)), shown(std::move(shown)), seen(this->shown->Position()),
          middle(middle), start(Eye().Position()), goal(goal),
          view(this->camera->FieldOfView), flying{this->action->fCamera_Speed}, zooming{this->action->fZoom_Speed},
          whole{std::max(flying.Length, zooming.Length)} {}

    void Step(float passed) {
        if (flying.IsWanted()) {
            flying.Step(passed);
            Fly(flying.Part());
            Look();
        }
        if (zooming.IsWanted()) {
            zooming.Step(passed);
            const float part = action->Zoom_Curve.At(zooming.Part());
            Zoom(part);
            if (action->BlursWithZoom()) CameraLooks::SetBlur(*action, part);
        }
        whole.Step(passed);
        Dim(whole.Part());
    }
    bool HasPassed(float part) const { return whole.Passed >= whole.Length * part; }
    bool IsOver() const { return flying.IsOver() && zooming.IsOver(); }
    void End() {
        if (flying.IsWanted()) Fly(1);
        Look();
        if (zooming.IsWanted()) Zoom(action->Zoom_Curve.At(1));
        Dim(1);
    }

private:
    SceneObject& Eye() const { return camera->Object(); }
    void Fly(float part) { Eye().SetPosition(Vector3::Lerp(start, goal, Clamp01(action->Camera_Curve.At(part)))); }
    void Look() {
        if (shown) seen = shown->Position(); // if the person has gone, the camera looks at his last position
        if (action->TurnsToHim()) Eye().LookAt(seen + middle);
    }
    void Zoom(float part) { camera->FieldOfView = view - (view - action->fZoom_Move) * part; }
    void Dim(float part) {
        if (action->bShadow) CameraLooks::Dim(action->Zoom_Curve.At(part));
    }

    std::shared_ptr<CameraActionInfo> action;
    Ref<Camera> camera;
    Ref<SceneObject> shown;
    Vector3 seen, middle, start, goal;
    float view; // the field of view before the flight
    Stretch flying, zooming, whole;
};
} // namespace

void CameraTalk::Begin() const {
    UIManager& windows = *UIManager::instance;
    if (IsQuestDone) {
        if (windows.BaseScreenUI_ && windows.BaseScreenUI_->questTapCon)
            windows.BaseScreenUI_->questTapCon->MainQuestCompleteNextAct();
        return;
    }
    const auto ask = [this] { Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::QUEST_MSG_GOAL), Quest, Npc); };
    // Without an answer there will be no talk, so the camera returns to the player.
    Requests::Ask(windows, ask, [](RequestEnd how) {
        if (how != RequestEnd::Answered && Game()._bCamera_Action) UIManager::instance->StopCameraAction();
    });
}

// The older windows are only hidden, as the player may go on in them afterwards.
static void HideInterface(bool on) {
    UIManager& windows = *UIManager::instance;
    const Ref<SceneObject> self = &windows.Object();
    if (on)
        windows.UIInvisibleInut(self);
    else
        windows.UIInvisibleRemove(self);
    if (const Ref<PlayUIManager> older = Game().PlayUIManager_) older->VeilWindows(self, on);
}

Routine CameraActions::CameraActCo(int iActionIndex, Ref<SceneObject> NpcTr, std::optional<CameraTalk> talk) {
    std::shared_ptr<CameraActionInfo> info = CameraActionInfo::Load(iActionIndex);
    Ref<Camera> camera = Camera::Main();
    if (!info || !camera) { // without a camera action, the person talks at once
        if (talk) talk->Begin();
        co_return;
    }
    if (_CameraActionLock) _CameraActionLock->SetActive(true);
    HideInterface(true);
    Game().basicCameraFollow->ImmediatelyPos();

    Game()._bCamera_Action = true;
    Game()._iCameraActionIndex = iActionIndex;
    // If the last action wasn't stopped, the camera still has its zoom.
    if (_fOldCameraFov == 0) _fOldCameraFov = camera->FieldOfView;
    const Ref<ModelSocket> model = NpcTr->GetComponentInChildren<ModelSocket>();
    const Ref<SceneObject> target = model ? &model->Object() : NpcTr;
    TakeOffOutline(NpcTr->GetComponent<Clickable>());

    const Vector3 goal =
        NpcTr->Position() + SideOf(*info, *NpcTr, *target) * info->fCamera_Move + Vector3(0, info->fCamera_Height, 0);
    // The talk covers the lower half of the screen, so the camera aims at the feet. Without a talk it aims at the
    // middle of the figure.
    constexpr float MiddleOfFigure = 1.5f;
    Flight flight(info, camera, NpcTr, goal, Vector3(0, talk ? 0 : MiddleOfFigure, 0));
    bool talksLater = talk.has_value();
    while (true) {
        flight.Step(Clock::FrameTime());
        if (talksLater && flight.HasPassed(info->fNPCTalk_Time)) {
            talksLater = false;
            talk->Begin();
            if (!Game()._bCamera_Action) co_return; // there is no talk, and StopCameraAction has run
        }
        if (flight.IsOver()) break;
        co_await NextFrame();
    }
    flight.End();
    if (!info->BlursWithZoom()) co_await Seconds(info->fCamera_BlurDelay);

    if (_CameraActionLock) _CameraActionLock->SetActive(false);
    CameraLooks::SetBlur(*info, info->Zoom_Curve.At(1));
}

Routine CameraActions::CameraShakeCo(float duration, float strength) {
    const Ref<Camera> camera = Camera::Main();
    if (!camera) co_return;
    const Vector3 rest = camera->Object().LocalPosition();
    for (float passed = 0; passed < duration; passed += Clock::FrameTime()) {
        const float right = Random::Range(-1.f, 1.f), up = Random::Range(-1.f, 1.f);
        camera->Object().SetLocalPosition(rest + Vector3(right, up, 0) * strength);
        co_await NextFrame();
    }
    camera->Object().SetLocalPosition(rest);
}

static void LeaveAction() {
    if (Game()._bCamera_Action) UIManager::instance->StopCameraAction();
}
static const int endsOfAction[] = {
    FieldNews::OwnCharacterDies.Add(LeaveAction),
    FieldNews::OwnCharacterAppears.Add(LeaveAction), // at another place
};
void CameraActions::StopCameraAction() {
    UIManager::instance->Stop(_CameraActCo);
    UIManager::instance->Stop(_OldCameraActCo);
    UIManager::instance->Stop(_CameraShakeCo);
    if (const Ref<Camera> camera = Camera::Main()) {
        if (_fOldCameraFov != 0) camera->FieldOfView = _fOldCameraFov;
        camera->Object().SetLocalRotation({});
        camera->Object().SetLocalPosition({});
    }
    if (const Ref<BasicCameraFollow>& follower = Game().basicCameraFollow) follower->ImmediatelyPos();
    Game()._bCamera_Action = false;
    Game()._iCameraActionIndex = 0;
    _fOldCameraFov = 0;
    if (_CameraActionLock) _CameraActionLock->SetActive(false);
    CameraLooks::Dim(0);
    if (Ref<PostProcessManage> look = Game()._PostProcessManage) {
        look->ChangeChromaticAberration(0);
        look->ChangeSideBlur(0, 0);
    }
    HideInterface(false);
}
