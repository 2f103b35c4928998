#include "ui/framework/widgets/Rotate.h"

COMPONENT(Rotate, Component, FIELDS(), ACTIONS())

void Rotate::Step() {
    Vector3 angle = Object().LocalRotation().EulerAngles();
    angle.Y += 100 * Clock::FrameTime();
    Object().SetLocalRotation(Quaternion::Euler(angle));
}
