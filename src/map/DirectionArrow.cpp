#include "map/DirectionArrow.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"

COMPONENT(DirectionArrow, Component, FIELDS(tr_This, tr_Target, tr_Arrow, speed, axis), ACTIONS())
COMPONENT(DirectionArrow3D, Component, FIELDS(_TargetTr), ACTIONS())

void DirectionArrow::SetTarget(const Ref<SceneObject>& tr_Temp, const Ref<SceneObject>& tr_MyTemp) {
    tr_Target = tr_Temp;
    tr_This = tr_MyTemp;
}
void DirectionArrow::FixedStep() {
    if (!tr_Target || !tr_This || !tr_Arrow) return;
    const Vector3 way = tr_Target->Position() - tr_This->Position();
    if (way.X == 0 && way.Y == 0) return;
    constexpr float Degrees = 57.29578f, Upright = 90;
    const Quaternion goal = Quaternion::Euler(0, 0, std::atan2(way.Y, way.X) * Degrees - Upright + axis);
    tr_Arrow->SetRotation(Quaternion::RotateTowards(tr_Arrow->Rotation(), goal, speed * Clock::FrameTime()));
}

void DirectionArrow3D::SetTarget(const Ref<SceneObject>& TargetTr) {
    _TargetTr = TargetTr;
    SetTargetLook();
}
void DirectionArrow3D::SetTargetLook() {
    if (!_TargetTr) return;
    const Vector3 to = _TargetTr->Position();
    Object().LookAt({to.X, Object().Position().Y, to.Z});
}
