/*
 * Adds speed times frame time to three angles and sets the object's rotation from them.
 */
#include "ui/framework/widgets/ObjectRotatePlay.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"

COMPONENT(ObjectRotatePlay, Component, FIELDS(_RotateVector3, _Angle), ACTIONS())

void ObjectRotatePlay::Step() {
    _Angle = _Angle + _RotateVector3 * Clock::FrameTime();
    for (float* angle : {&_Angle.X, &_Angle.Y, &_Angle.Z}) {
        // 365 becomes 5, which is the same direction.
        if (*angle > 360) *angle -= 360;
        if (*angle < -360) *angle += 360;
    }
    Object().SetRotation(Quaternion::Euler(_Angle));
}
