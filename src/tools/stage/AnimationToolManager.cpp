/*
 * Runs a stage on which a figure is chosen, animated and viewed from all sides. The list of models
 * and the buttons act on an AnimationToolCharacter, while _IsHorse keeps the buttons in agreement
 * with whether it rides. The camera works in two halves: drag, stick and angle buttons only move
 * its position, and the slider only sets the distance. LateStep then turns it to the figure and
 * puts it at that distance, so a straight move becomes an orbit. A shake is laid on top as an
 * offset and taken off again before the next frame's placing.
 */
#include "tools/stage/AnimationToolManager.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/Random.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/Slider.h"
#include "engine/ui/Text.h"
#include "engine/world/Camera.h"
#include "protocol/enums/Tools.h"
#include "protocol/enums/World.h"
#include "tools/stage/AnimationToolCharacter.h"
#include "tools/stage/SkillToolCanvas.h"
#include "world/Model.h"

COMPONENT(AnimationToolManager, ToolStage, FIELDS(_AnimationButtons, Dropdown_Model, _Stick, _Slider, _NameCanvas),
          ACTIONS(SetAnimation, ChangeModel, SliderChange, ChangeTimeScale, ClickGameAngleButton, SetToolCamera,
                  CameraShake, Rotate))

namespace {
constexpr float MinDistance = 3, MaxDistance = 15, RotateSpeed = 0.5f;
// Places in the list of buttons.
constexpr int GetsOn = static_cast<int>(TOOL_ANIMATION_TYPE::RIDE);
// Values of the enum serve as indexes into _AnimationButtons, so the buttons must stand in the
// order of TOOL_ANIMATION_TYPE.
constexpr int FirstMounted = static_cast<int>(TOOL_ANIMATION_TYPE::H_STAND);
} // namespace

void AnimationToolManager::Created() {
    ToolStage::Created();
    MakeMeadow();
    const Ref<SceneObject> figure = SceneObject::Create("AnimationToolCharacter", Stage);
    figure->SetLocalPosition(MiddleOfMeadow);
    _Character = figure->AddComponent<AnimationToolCharacter>();
    _NameCanvas->_Camera = Eye;
    // The name stands below the figure, since the head of a rider reaches the edge of the screen.
    _NameCanvas->_TargetTr = SceneObject::Create("Below", figure);
    _NameCanvas->_TargetTr->SetLocalPosition({0, -0.4f, 0});
    List<std::string> labels;
    for (const Choice& model : Figures()) labels.Add(model.Label);
    Dropdown_Model->SetOptions(labels);
    ChangeModel(0);
    Eye->FieldOfView = 40;
    Eye->Background = Color::Bytes(128, 160, 92); // the colour of the meadow, up to the horizon
    // Only the direction from the figure matters here, as LateStep corrects the distance.
    Eye->Object().SetPosition(Target() + Vector3(4, 3, 4));
    // Takes the distance from where the slider stands now; otherwise it would count only after the
    // first move of the slider.
    SliderChange(_Slider->Value());
}
void AnimationToolManager::Destroyed() {
    // The time scale is shared by the whole program, so a slowed tool would otherwise slow
    // whatever comes after it.
    Clock::TimeScale = 1;
    ToolStage::Destroyed();
}

void AnimationToolManager::ChangeModel(int place) {
    if (place < 0 || place >= static_cast<int>(Figures().size())) return;
    // Getting off must come before the new model is set, so that Initialize finds no horse and
    // starts the figure standing.
    if (_IsHorse) SwitchHorse(); // not every figure can ride
    const Choice& model = Figures()[static_cast<size_t>(place)];
    _Character->Initialize(MakeModel(model.Type, model.Name));
    _NameCanvas->_NameText->SetText(model.Label);
    _Character->_MoveAnimationSpeed = PaceOf(model.Type);
    _AnimationButtons[GetsOn]->Object().SetActive(model.Type == MODEL_TYPE::PC);
    SetButton();
}

void AnimationToolManager::SetAnimation(int Ani) {
    const auto wanted = static_cast<TOOL_ANIMATION_TYPE>(Ani);
    // This button switches between getting on and off. It isn't passed on, because the character
    // ignores RIDE.
    if (wanted == TOOL_ANIMATION_TYPE::RIDE)
        SwitchHorse();
    else
        _Character->SetAnimation(wanted);
}
void AnimationToolManager::SwitchHorse() {
    _IsHorse = !_IsHorse;
    if (_IsHorse)
        _Character->SetHorse(MakeModel(MODEL_TYPE::HORSE, "Horse"), MakeModel(MODEL_TYPE::FLAG, "Flag"));
    else
        _Character->SetHorse(nullptr, nullptr);
    SetButton();
}
void AnimationToolManager::SetButton() {
    // On foot, a place below FirstMounted compares false with false and is shown, while the
    // mounted ones are hidden; on a horse it is the reverse. The button for getting on is left
    // out, since ChangeModel decides about it.
    for (int i = GetsOn + 1; i < _AnimationButtons.Count(); ++i)
        _AnimationButtons[i]->Object().SetActive((i >= FirstMounted) == _IsHorse);
}

void AnimationToolManager::ChangeTimeScale(float scale) {
    Clock::TimeScale = scale;
}

// --- The camera

Vector3 AnimationToolManager::Target() const {
    // A point above the figure's own position, so that the camera turns around its body and not
    // its feet.
    return _Character->Object().Position() + Vector3(0, 1, 0);
}
void AnimationToolManager::SliderChange(float value) {
    // The slider brings the camera nearer: 0 gives 15, 0.5 gives 9 and 1 gives 3.
    distance = MinDistance + (1 - value) * (MaxDistance - MinDistance);
}
void AnimationToolManager::SetAngle(float Angle_x, float Angle_y) {
    SceneObject& eye = Eye->Object();
    // The height is limited to a part of the distance, so that the camera never stands straight
    // above the figure, where LookAt has no clear sideways direction. With a distance of 10 and a
    // target at height 1, it stays between 0.5 and 9.
    const float limit = distance * 0.8f, middle = Target().Y;
    Vector3 place = eye.Position() + eye.Right() * (Angle_x * RotateSpeed) + Vector3(0, Angle_y * RotateSpeed, 0);
    place.Y = std::clamp(place.Y, std::max(middle - limit, 0.5f), middle + limit); // keeps the camera above the ground
    eye.SetPosition(place);
}
void AnimationToolManager::ClickGameAngleButton() {
    // Keeps the side from which the figure is seen now; the button changes only height and
    // distance.
    LookAsInGame(Eye->Object().Position() - Target());
}
void AnimationToolManager::SetToolCamera() {
    LookAsInGame(Quaternion::Euler(0, 45, 0) * -Vector3::Forward);
}
void AnimationToolManager::LookAsInGame(const Vector3& away) {
    // The height is dropped before normalizing, so the camera stands 30 out and 26 up whatever its
    // slope was before.
    const Vector3 place = Vector3(away.X, 0, away.Z).Normalized() * 30 + Vector3(0, 26, 0);
    Eye->Object().SetPosition(Target() + place);
    // This is about 39.7, far beyond the slider's range. Without it, LateStep would pull the
    // camera back to the old distance. It lasts until the slider is moved.
    distance = place.Length();
}
void AnimationToolManager::Rotate(int index) {
    constexpr float Turn = 60;
    if (index != 0 && index != 1) return;
    // The turn is about the vertical axis, so height and distance stay the same, and six presses
    // lead once around.
    const Quaternion turn = Quaternion::Euler(0, index == 1 ? Turn : -Turn, 0);
    Eye->Object().SetPosition(Target() + turn * (Eye->Object().Position() - Target()));
}
void AnimationToolManager::OnDrag(PointerData& pointer) {
    constexpr float UnitsPerPixel = 0.05f;
    // The camera moves against the pointer, so the figure seems to turn with it. A drag of 100
    // pixels gives 5, which SetAngle halves to 2.5 units.
    SetAngle(-pointer.Delta.X * UnitsPerPixel, -pointer.Delta.Y * UnitsPerPixel);
}
void AnimationToolManager::Step() {
    const Vector2 push = _Stick->Direction();
    if (push.X != 0 || push.Y != 0) SetAngle(push.X, push.Y);
}
void AnimationToolManager::LateStep() {
    SceneObject& eye = Eye->Object();
    // The last frame's jolt comes off first. If it stayed, LookAt would start from the shaken
    // place and each shake would shift the view for good.
    eye.SetPosition(eye.Position() - jolted);
    eye.LookAt(Target());
    jolted = eye.Right() * jolt.X + eye.Rotation() * Vector3::Up * jolt.Y;
    eye.SetPosition(Target() - eye.Forward() * distance + jolted);
}

void AnimationToolManager::CameraShake(float Range) {
    // Two shakes at once would both write jolt. The new one begins at the offset that the old one
    // has left, so the picture doesn't jump.
    Stop(_ShakeCoroutine);
    Start(_ShakeCoroutine, ShakeCoroutine(Range));
}
Routine AnimationToolManager::ShakeCoroutine(float Range) {
    constexpr int Jolts = 5;
    constexpr float Each = 0.03f; // seconds, also for the way back
    // Rounds 0 to 4 go to random offsets; round 5 leaves the target at zero and leads back. Six
    // rounds of 0.03 seconds take about 0.18 seconds.
    for (int i = 0; i <= Jolts; ++i) {
        const Vector2 from = jolt;
        Vector2 to;
        if (i < Jolts) to.X = Random::Range(-Range, Range);
        if (i < Jolts) to.Y = Random::Range(-Range, Range);
        for (float time = 0; time < Each; time += Clock::FrameTime()) {
            jolt = Vector2::Lerp(from, to, time / Each);
            co_await NextFrame();
        }
        // The inner loop ends before the blend reaches its target, so this sets it exactly. After
        // the last round no offset is left over.
        jolt = to;
    }
}
