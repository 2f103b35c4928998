/*
 * Keeps a wanted angle for the neck, set at once or led back to 0 by a routine, and puts it on the
 * model in LateStep.
 */
#include "world/HorseModel.h"

COMPONENT(HorseModel, Component, FIELDS(_NeckTr), ACTIONS())

void HorseModel::SetAngle(float Angle) {
    // A routine still running would overwrite the new angle in the next frame.
    Stop(_AngleCoroutine);
    _AngleCoroutine = nullptr;
    _Angle = Angle;
}

void HorseModel::ResetAngle(float EndTime) {
    Stop(_AngleCoroutine);
    constexpr float _TargetAngle = 0;
    Start(_AngleCoroutine, AngleCoroutine(_Angle, _TargetAngle, EndTime));
}

Routine HorseModel::AngleCoroutine(float StartAngle, float EndAngle, float EndTime) {
    for (float elapsed = 0;;) {
        elapsed += Clock::FrameTime();
        // Leaving before the division also covers an EndTime of 0, which ends the turn at once.
        if (elapsed >= EndTime) break;
        _Angle = Lerp(StartAngle, EndAngle, Clamp01(elapsed / EndTime));
        co_await NextFrame();
    }
    _Angle = EndAngle;
    _AngleCoroutine = nullptr;
}

void HorseModel::LateStep() {
    if (!_NeckTr || shownAngle == _Angle) return;
    Vector3 angles = _NeckTr->Rotation().EulerAngles();
    // Only the change since the last time is added to the yaw: from 10 to 25 degrees it falls by
    // 15.
    _NeckTr->SetRotation(Quaternion::Euler(angles.X, angles.Y + shownAngle - _Angle, angles.Z));
    shownAngle = _Angle;
}
