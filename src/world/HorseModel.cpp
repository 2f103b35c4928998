#include "world/HorseModel.h"

COMPONENT(HorseModel, Component, FIELDS(_NeckTr), ACTIONS())

void HorseModel::Initialize() {
    _Angle = _TargetAngle = 0;
}

void HorseModel::SetAngle(float Angle) {
    _Angle = Angle;
    Stop(_AngleCoroutine);
    _AngleCoroutine = nullptr;
    _TargetAngle = Angle;
}

void HorseModel::ResetAngle(float EndTime) {
    if (_AngleCoroutine) {
        Stop(_AngleCoroutine);
        _AngleCoroutine = nullptr;
        _TargetAngle = _Angle;
    }
    Start(_AngleCoroutine, AngleCoroutine(_TargetAngle, 0, EndTime));
}

Routine HorseModel::AngleCoroutine(float StartAngle, float EndAngle, float EndTime) {
    for (float elapsed = 0;;) {
        elapsed += Clock::FrameTime();
        if (elapsed >= EndTime) break;
        _Angle = Lerp(StartAngle, EndAngle, Clamp01(elapsed / EndTime));
        co_await NextFrame();
    }
    _Angle = _TargetAngle = EndAngle;
    _AngleCoroutine = nullptr;
}

void HorseModel::LateStep() {
    if (!_NeckTr || shownAngle == _Angle) return;
    Vector3 angles = _NeckTr->Rotation().EulerAngles();
    _NeckTr->SetRotation(Quaternion::Euler(angles.X, angles.Y + shownAngle - _Angle, angles.Z));
    shownAngle = _Angle;
}
