#include "map/DirectionArrow.h"

#include "engine/SceneObject.h"

COMPONENT(DirectionArrow3D, Component, FIELDS(_TargetTr), ACTIONS())

void DirectionArrow3D::SetTarget(const Ref<SceneObject>& TargetTr) {
    _TargetTr = TargetTr;
    SetTargetLook();
}
void DirectionArrow3D::SetTargetLook() {
    if (!_TargetTr) return;
    const Vector3 to = _TargetTr->Position();
    Object().LookAt({to.X, Object().Position().Y, to.Z});
}
