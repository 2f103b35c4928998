#include "ui/growth/ModelView.h"

#include "art/field/Figure.h"
#include "art/field/FigureArt.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/world/ParticleSystem.h"
#include "world/Model.h"
#include "world/ModelSocket.h"

COMPONENT(ModelView, Graphic, FIELDS(), ACTIONS())
COMPONENT(RotateObjToDrag, Component, FIELDS(fRotationSpeed), ACTIONS())

void ModelView::SetShown(bool on) {
    if (on && !Turntable) {
        Turntable = SceneObject::Create("Turntable");
        AppearanceModelSocket = SceneObject::Create("Model", Turntable)->AddComponent<ModelSocket>();
    }
    if (AppearanceModelSocket) AppearanceModelSocket->Object().SetActive(on);
}
void ModelView::Step() {
    constexpr float StepsPerSecond = 5;
    const int now = static_cast<int>(Clock::GameTime() * StepsPerSecond);
    if (now == drawnStep) return;
    drawnStep = now;
    LookChanged();
}
void ModelView::Destroyed() {
    if (Turntable) SceneObject::Destroy(Turntable);
}

Facing ModelView::Direction() const {
    constexpr int Directions = 8, Apart = 360 / Directions;
    const long turned = std::lround(Turntable->LocalRotation().EulerAngles().Y / Apart);
    return static_cast<Facing>((static_cast<int>(Facing::Down) + turned) % Directions);
}
// Draws an effect that hangs on the figure, such as the glow of an awakening. `unit`: how many pixels one unit of the
// world takes.
static void DrawAround(const Model& model, const ParticleSystem& effect, Painter& painter, Vector2 feet, float unit) {
    const float overGround = effect.Object().Position().Y - model.Object().Position().Y;
    const Vector2 at{feet.X, feet.Y - overGround * unit};
    // The effect is as wide around a small animal as around a person, but it never rises above the picture.
    constexpr float Top = 2.2f, Bend = 0.55f; // the height of the effect in units, and a part of its width
    const float width = effect.StartSize * unit, high = std::clamp((at.Y - Bend * width) / Top, unit / 4, unit);
    DrawEffect(painter, effect.Seen(), at, high, width / high);
}
void ModelView::Draw(Painter& painter, Vector2 size) {
    const Ref<Model> model = AppearanceModelSocket ? AppearanceModelSocket->_Model : nullptr;
    const Ref<Figure> figure = model ? model->GetComponent<Figure>() : nullptr;
    if (!figure) return;
    // The figure's height as a part of the picture, and the width in pixels that a figure of usual size needs.
    constexpr float HeightShare = 0.72f, Widest = 152;
    const float scale = std::min(size.Y * HeightShare / FigureHeight(figure->Look), size.X / Widest);
    const Vector2 feet{size.X / 2, (size.Y + FigureHeight(figure->Look, scale)) / 2};
    constexpr float PersonUnits = 2.1f; // the height of a person, in units of the world
    const float unit = FigureHeight(FigureLook(), scale) / PersonUnits;
    painter.Save();
    painter.Clip({0, 0, size.X, size.Y});
    for (const Ref<ParticleSystem>& effect : model->Object().GetComponentsInChildren<ParticleSystem>())
        if (effect->IsAlive(false)) DrawAround(*model, *effect, painter, feet, unit);
    painter.Restore();
    DrawFigure(painter, figure->Look, feet, Direction(), FigurePose::Stand, std::fmod(Clock::GameTime() / 2, 1.0f),
               scale);
}

void RotateObjToDrag::OnBeginDrag(PointerData& pointer) {
    _bIsDragging = true;
    _IsClick = false;
    _LastDragPosition = pointer.Position;
}
void RotateObjToDrag::OnDrag(PointerData& pointer) {
    const auto view = GetComponent<ModelView>();
    if (!_bIsDragging || !view || !view->Turntable) return;
    const float turn = -fRotationSpeed * (pointer.Position.X - _LastDragPosition.X);
    view->Turntable->SetRotation(Quaternion::Euler(0, turn, 0) * view->Turntable->Rotation());
    _LastDragPosition = pointer.Position;
}
void RotateObjToDrag::OnEndDrag(PointerData&) {
    _bIsDragging = false;
}
void RotateObjToDrag::OnPointerClick(PointerData&) {
    constexpr float Pause = 7; // seconds between two movements, which may take as long
    const bool isAfterDrag = !std::exchange(_IsClick, true);
    const auto view = GetComponent<ModelView>();
    if (isAfterDrag || Clock::RealTime() <= _ClickCoolTime || !view || !view->Turntable) return;
    _ClickCoolTime = Clock::RealTime() + Pause;
    view->AppearanceModelSocket->AutoIdle();
}
