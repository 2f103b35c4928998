#include "ui/framework/widgets/SetClassAniController.h"

#include "engine/world/Animator.h"

COMPONENT(SetClassAniController, Component, FIELDS(Rank), ACTIONS())
COMPONENT(Rotate, Component, FIELDS(), ACTIONS())

void SetClassAniController::Enabled() {
    if (Ref<Animator> animator = GetComponent<Animator>()) animator->SetInteger("Rank", Rank);
}

void Rotate::Step() {
    Vector3 angle = Object().LocalRotation().EulerAngles();
    angle.Y += 100 * Clock::FrameTime();
    Object().SetLocalRotation(Quaternion::Euler(angle));
}
