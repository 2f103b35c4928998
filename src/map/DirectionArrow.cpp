/*
 * Turns two kinds of arrows towards a target. The one on the ground is set anew in each frame: it
 * stands at its parent's place, moves aside if it points away from the camera, and looks at the
 * target. The flat one turns around Z in fixed steps, by a limited angle at a time. Without a
 * target, both stay as they are.
 */
#include "map/DirectionArrow.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Camera.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <numbers>

COMPONENT(DirectionArrow3D, Component, FIELDS(_TargetTr), ACTIONS())
COMPONENT(DirectionArrow, Component, FIELDS(tr_This, tr_Target, tr_Arrow, speed, axis), ACTIONS())

void DirectionArrow3D::SetTarget(const Ref<SceneObject>& TargetTr) {
    _TargetTr = TargetTr;
    SetTargetLook();
}

// Needs a target and the player's own character, so ask HasTarget first.
float DirectionArrow3D::TilesToGoal() const {
    const Ref<PC> own = OwnCharacter();
    return FieldObjectManage::DistanceInTiles(own->WorldToCell(Goal()->Position()), own->finaltilexy);
}

bool DirectionArrow3D::IsGoalSeen() const {
    // As parts of the screen's size. It is low enough that a character behind the lowest buttons counts as visible.
    constexpr Rect BetweenPanels{0.28f, 0.05f, 0.42f, 0.88f};
    const Ref<Camera> camera = _TargetTr ? Camera::Main() : nullptr;
    if (!camera) return false;
    const Vector3 place = camera->WorldToViewport(_TargetTr->Position());
    return place.Z > 0 && BetweenPanels.Contains({place.X, place.Y}); // not behind the camera
}

// If the arrow points away from the viewer, the player's own character would hide it, so it moves to his side.
void DirectionArrow3D::SetTargetLook() {
    if (!_TargetTr) return;
    constexpr float Beside = 0.95f, Slope = 1.3f;
    const Vector3 to = _TargetTr->Position();
    const Ref<SceneObject> stand = Object().Parent();
    const Ref<Camera> camera = Camera::Main();
    const Vector3 from = stand ? stand->Position() : Object().Position();
    // Height is left out, so that a target on a slope doesn't change the direction on the ground.
    const Vector3 way = Vector3{to.X - from.X, 0, to.Z - from.Z}.Normalized();
    Vector3 aside;
    if (stand && camera) {
        const Vector3 ahead = camera->Object().Forward(), right = camera->Object().Right();
        const float toSide = Vector3::Dot(way, right);
        // A goal straight ahead moves the arrow by 0.95. With toSide 0.5 it is 0.95 - 1.3 * 0.5 =
        // 0.3, and from about 0.73 on nothing, because the arrow then points out sideways anyway.
        // Down to -0.05 the right side is taken.
        if (ahead.X * way.X + ahead.Z * way.Z > 0)
            aside = right * std::max(Beside - Slope * std::abs(toSide), 0.f) * (toSide < -0.05f ? -1.f : 1.f);
    }
    if (stand) Object().SetPosition(from + aside);
    // The goal is shifted as much as the arrow, so the arrow stays parallel to the real way. Using
    // its own height keeps it level.
    Object().LookAt({to.X + aside.X, Object().Position().Y, to.Z + aside.Z});
}

void DirectionArrow::SetTarget(const Ref<SceneObject>& tr_Temp, const Ref<SceneObject>& tr_MyTemp) {
    tr_Target = tr_Temp;
    tr_This = tr_MyTemp;
}
void DirectionArrow::Created() {
    if (!tr_Arrow) tr_Arrow = &Object();
}
void DirectionArrow::FixedStep() {
    if (!tr_Target || !tr_This || !tr_Arrow) return;
    const Vector3 way = tr_Target->Position() - tr_This->Position();
    // Two equal places give no direction, so the arrow keeps its angle.
    if (way.X == 0 && way.Y == 0) return;
    constexpr float Up = 90;
    // A target straight above gives 90 - 90 + 30 = 30 with the default axis, one to the right 0 -
    // 90 + 30 = -60.
    const float goal = std::atan2(way.Y, way.X) * 180 / std::numbers::pi_v<float> - Up + axis;
    const float now = tr_Arrow->Rotation().EulerAngles().Z, most = speed * Clock::FrameTime();
    // At 500 degrees a second, a step of 0.02 s turns the arrow by 10 degrees at most. The clamp
    // also stops it exactly at the goal.
    tr_Arrow->SetRotation(Quaternion::Euler(0, 0, now + std::clamp(DeltaAngle(now, goal), -most, most)));
}
