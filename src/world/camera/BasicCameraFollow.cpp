/*
 * Builds the rig and keeps it on the object it follows. In each frame LateStep moves the rig and
 * hands the camera its target and the player's chosen opponent, while a change between near and
 * far view goes through ImmediatelyPos, which picks the setting by the kind of map. The work is
 * split over three nested objects: the rig follows, the holder keeps distance and tilt, and the
 * camera inside it moves only in a shake. So a shake never disturbs the other two, and StopShake
 * ends it by putting the camera back at the origin.
 */
#include "world/camera/BasicCameraFollow.h"

#include "engine/Device.h"
#include "engine/Random.h"
#include "engine/ui/DoublePress.h"
#include "engine/world/Camera.h"
#include "game/GameOption.h"
#include "game/player/PlayData.h"
#include "map/MapControl.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "map/PostProcessManage.h"
#include "protocol/ViewDistance.h"
#include "world/Clickable.h"
#include "world/control/PlayerControl.h"

COMPONENT(BasicCameraFollow, Component, FIELDS(_Camera, _UIPostprocess, _MainCameraTr, followTarget, adjust),
          ACTIONS(ChangeSmooth))

namespace {
struct Setting {
    FieldSight Sight;
    int Tiles; // how far field objects are shown
};
constexpr Setting UsualSetting{UsualFieldSight, ViewDistance::Usual},
    BossRaidSetting{{{5, 30, -32}, 40, 35}, ViewDistance::InBossRaids};

// Widens the angle instead of moving the camera back: a field of view of 30 becomes 48.
constexpr float Further = 1.6f;
const Quaternion Turned = Quaternion::Euler(0, FieldSight::Turn, 0);

// Place and tilt are local to the rig, so they only look right while the rig has the rotation
// Turned.
void Apply(const BasicCameraFollow& rig, const Setting& setting) {
    rig._MainCameraTr->SetLocalPosition(setting.Sight.Place);
    rig._MainCameraTr->SetLocalRotation(Quaternion::Euler(setting.Sight.Tilt, 0, 0));
    rig._Camera->FieldOfView = setting.Sight.FieldOfView * (rig.SeesFar() ? Further : 1);
}

void SetMotionBlur(bool on) {
    // Without a GameMain there is nothing to blur, but StopShake still comes here.
    if (GameMain::Instance && Game()._PostProcessManage) Game()._PostProcessManage->SetMotionBlur(on);
}
} // namespace

Ref<BasicCameraFollow> BasicCameraFollow::Make(const std::string& name) {
    Ref<SceneObject> rig = SceneObject::Create(name), holder = SceneObject::Create("CameraHolder", rig);
    Ref<SceneObject> eye = SceneObject::Create("Camera", holder);
    auto follow = rig->AddComponent<BasicCameraFollow>();
    follow->_MainCameraTr = holder;
    follow->_Camera = eye->AddComponent<Camera>();
    eye->Tag = Camera::MainTag;
    rig->SetLocalRotation(Turned);
    // Has to come after both references are set, since Apply uses the holder and the camera.
    Apply(*follow, UsualSetting);
    return follow;
}

void BasicCameraFollow::Started() {
    bSmooth = true;
    Device().TargetFrameRate = 60; // at the sign-in; GameMain::SetFrameRate changes it when the settings have come
}

void BasicCameraFollow::LateStep() {
    const bool isAway = GameMain::Instance && Game()._bCamera_Action; // it will return to the present distance
    // standsFar is what ImmediatelyPos last took up, so the setting is written once per change and
    // not in every frame. A change during a camera action stays pending and is caught in the first
    // frame after it.
    if (followTarget && !isAway && SeesFar() != standsFar) ImmediatelyPos();
    if (followTarget) Object().SetPosition(followTarget->Position());
    _Camera->Subject = followTarget;
    const Ref<PlayerControl> control = GameMain::Instance ? Game().playerControl : nullptr;
    const Ref<Clickable> chosen = control ? control->GetClickedTarget() : nullptr;
    _Camera->Opponent = chosen ? Ref<SceneObject>(&chosen->Object()) : nullptr;
    if (const Ref<MapControl> blocks = MapControl::Loaded()) blocks->SeeFar(SeesFar() || Game()._bCamera_Action);
}

void BasicCameraFollow::Zoom() {
    DoublePress::Switches();
    // Only the wish is turned over here; LateStep notices the difference and applies it.
    if (!Game()._bCamera_Action) isFar = !isFar;
}

void BasicCameraFollow::ImmediatelyPos() {
    // Noted before the early returns below. Otherwise, on a map whose setting isn't touched,
    // LateStep would find a difference in every frame and call this again and again.
    standsFar = SeesFar();
    StopShake();
    if (!followTarget) { // the place that the scene of the login needs
        Object().SetPosition({0.21f, 1.67f, -5});
        Object().SetLocalRotation({});
        _MainCameraTr->SetLocalPosition({});
        _MainCameraTr->SetLocalRotation({});
        return;
    }
    Vector3 target = followTarget->Position();
    targetPos = {target.X, target.Y + adjust, Object().Position().Z};
    Object().SetPosition(targetPos);
    Object().SetLocalRotation(Turned);

    // Index 0 means no map is looked up; without a map the usual setting is taken.
    const std::shared_ptr<MapInfo> map =
        Game().MyMapIndex != 0 ? Game().mapManage->GetMapInfo(Game().MyMapIndex) : nullptr;
    enum_Camera kind = map ? map->CameraSetting : enum_Camera::None;
    // For other kinds the holder, the field of view and the range of tiles stay as they were last
    // set.
    if (kind != enum_Camera::None && kind != enum_Camera::BossRaid) return;
    const Setting& setting = kind == enum_Camera::None ? UsualSetting : BossRaidSetting;
    // The same when the camera is further away, since the server only sends what comes into this range.
    Game().gameOption->fieldOfViewX = Game().gameOption->fieldOfViewY = setting.Tiles;
    Apply(*this, setting);
}

void BasicCameraFollow::CameraShake(float Range) {
    StopShake();
    const PlayData& play = *Game()._PlayData;
    if (!play._IsCameraShake || play._CameraShakeValue <= 0) return;
    // Must follow StopShake, which turns the blur off. A shake that is already running is
    // replaced, not added to.
    SetMotionBlur(true);
    Start(_ShakeCoroutine, Shake(Range * play._CameraShakeValue));
}

void BasicCameraFollow::StopShake() {
    Stop(_ShakeCoroutine);
    _ShakeCoroutine = nullptr;
    SetMotionBlur(false);
    _Camera->Object().SetLocalPosition({});
}

// Five jolts around where the camera rests, each weaker than the one before, and back.
Routine BasicCameraFollow::Shake(float range) {
    // Five jolts of 0.03 seconds make up the whole length. At 60 frames a second a jolt takes two
    // frames, so the second one starts with about 0.117 of 0.15 seconds left and has 78% of the
    // strength.
    constexpr float length = 0.15f, jolt = 0.03f;
    SceneObject& eye = _Camera->Object();
    Vector3 from = eye.LocalPosition();
    float left = length;
    for (int i = 0; i <= 5; ++i) {
        // Stays at the origin in the sixth round, which leads the camera back to rest.
        Vector3 to;
        if (i < 5) {
            float strength = range * left / length;
            to = {Random::Range(-1.f, 1.f) * strength, Random::Range(-1.f, 1.f) * strength, 0};
        }
        for (float elapsed = 0; elapsed < jolt;) {
            eye.SetLocalPosition(Vector3::Lerp(from, to, elapsed / jolt));
            co_await NextFrame();
            elapsed += Clock::FrameTime();
            left -= Clock::FrameTime();
        }
        // The loop ends without showing the last position, so it is set exactly, and the next jolt
        // starts from there.
        eye.SetLocalPosition(to);
        from = to;
    }
    SetMotionBlur(false);
    _ShakeCoroutine = nullptr;
}

void BasicCameraFollow::SetUIPostprocess(bool ui_postprocess) {
    // Make doesn't set this object, so a rig may have none.
    if (_UIPostprocess) _UIPostprocess->SetActive(ui_postprocess);
}
