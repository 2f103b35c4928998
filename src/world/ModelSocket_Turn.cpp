// Turns the model, at once or gradually.
#include "world/Model.h"
#include "world/ModelSocket.h"

// Yaws are degrees, clockwise from +z seen from above.
namespace {
float YawOf(const SceneObject& object) {
    float yaw = object.Rotation().EulerAngles().Y;
    return yaw < 0 ? yaw + 360 : yaw;
}
void SetYaw(SceneObject& object, float yaw) {
    object.SetRotation(Quaternion::Euler(0, yaw, 0));
}

float YawTowards(const Vector3& from, const Vector3& to) {
    Vector3 way = Vector3(to.X - from.X, 0, to.Z - from.Z).Normalized();
    if (way == Vector3()) return 0;
    float yaw = std::acos(std::clamp(way.Z, -1.f, 1.f)) * 180 / std::numbers::pi_v<float>;
    return way.X < 0 ? 360 - yaw : yaw;
}

// The same yaw, as a number at most 180 away from `from`.
float Unwrapped(float yaw, float from) {
    return yaw - from > 180 ? yaw - 360 : yaw - from < -180 ? yaw + 360 : yaw;
}

// The neck of a mount turns before the body. Its angle counts to the left.
void Lean(const Ref<Model>& model, float from, float to) {
    if (!model) return;
    if (std::abs(from - to) < 5)
        model->ResetAngle(0.1f);
    else
        model->SetAngle((from - to) / 3);
}
} // namespace

void ModelSocket::SetDirection(uint32_t Direction) {
    static constexpr float yaws[] = {45, 0, -45, -90, -135, -180, 135, 90};
    constexpr float WithoutDirection = -165; // Character::DirectionTo8 may have found none
    SetYaw(Object(), Direction < std::size(yaws) ? yaws[Direction] : WithoutDirection);
    StopTurn();
    StopFeet();
}

void ModelSocket::StopTurn() {
    Stop(_RotateCoroutine);
    _RotateCoroutine = nullptr;
}
void ModelSocket::StopFeet() {
    if (isTurningInPlace) SetRun(false);
    isTurningInPlace = false;
}

void ModelSocket::MoveDirection(const Int3& step, float RotateTime) {
    const auto sign = [](int tiles) { return static_cast<float>((tiles > 0) - (tiles < 0)); };
    const Vector3 way(sign(step.X), 0, sign(step.Y));
    const float yaw = way == Vector3() ? YawOf(Object()) : YawTowards({}, way);
    StopTurn();
    isTurningInPlace = false; // from now on its feet move because it walks
    Start(_RotateCoroutine, RotateCoroutine(yaw, RotateTime));
}

void ModelSocket::MoveNonTimeDirection(const Vector3& target, float& fDelayTime) {
    fDelayTime = TurnInPlace(YawTowards(Object().Position(), target));
}

void ModelSocket::MoveOldAtDirection(float RotY) {
    TurnInPlace(RotY);
}

float ModelSocket::TurnInPlace(float yaw) {
    StopTurn();
    StopFeet();
    float now = YawOf(Object());
    yaw = Unwrapped(yaw, now);
    float time = std::abs(yaw - now) / 360; // a whole turn takes a second
    SetRunType(Walks);
    SetRun(true);
    isTurningInPlace = true;
    Start(_RotateCoroutine, RotateCoroutine(yaw, time));
    return time;
}

Routine ModelSocket::RotateCoroutine(float Angle, float RotateTime) {
    float start = YawOf(Object()), elapsed = 0;
    Angle = Unwrapped(Angle, start);
    Lean(_Model, start, Angle);
    bool isNeckBack = false;
    for (;;) {
        elapsed += Clock::FrameTime();
        if (!isNeckBack && elapsed > RotateTime - 0.05f) {
            if (_Model) _Model->ResetAngle(0.1f);
            isNeckBack = true;
        }
        if (elapsed >= RotateTime) break;
        SetYaw(Object(), Lerp(start, Angle, Clamp01(elapsed / RotateTime)));
        co_await NextFrame();
    }
    SetYaw(Object(), Angle);
    StopFeet();
    _RotateCoroutine = nullptr;
}

void ModelSocket::LookAt(const Vector3& position) {
    Object().LookAt({position.X, Object().Position().Y, position.Z});
}
