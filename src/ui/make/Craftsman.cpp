#include "ui/make/Craftsman.h"

#include "art/field/Figure.h"
#include "art/field/FigureArt.h"
#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/draw/EffectArt.h"
#include "engine/draw/Painter.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Craftsman, Graphic, FIELDS(Cooks), ACTIONS())

static constexpr float blow = 0.8f, stir = 1.6f; // seconds for a blow with the hammer, and for a turn of the ladle

void Craftsman::Step() {
    constexpr float stepsPerSecond = 12;
    const int now = static_cast<int>(Clock::GameTime() * stepsPerSecond);
    if (now == drawnStep) return;
    drawnStep = now;
    LookChanged();
}
void Craftsman::Draw(Painter& painter, Vector2 size) {
    const Ref<PC> me = OwnCharacter();
    const Ref<Figure> figure = me ? me->Object().GetComponentInChildren<Figure>() : nullptr;
    FigureLook look = figure ? figure->Look : FigureLook::OfPerson("Smith");
    look.IsRiding = false;
    look.Job = FigureJob::Club; // the figure swings what it holds
    look.Worn[WornPlace::Weapon] = {.Is = Cooks ? WornPiece::Shape::Ladle : WornPiece::Shape::Hammer};
    look.Worn[WornPlace::Shield] = WornPiece::Nothing();
    // As parts of the picture's height: the height of the figure, where its feet stand, and where the hammer meets the
    // anvil. UICon_Confirm_MakeGauge.layout puts that there.
    constexpr float Height = 0.9f, Feet = 0.97f;
    constexpr Vector2 Anvil{1.07f, 0.74f};
    const float scale = size.Y / FigureHeight(look) * Height;
    const float phase = std::fmod(Clock::GameTime() / (Cooks ? stir : blow), 1.0f);
    DrawFigure(painter, look, {size.X / 2, size.Y * Feet}, Facing::Right, Cooks ? FigurePose::Fish : FigurePose::Attack,
               phase, scale);
    if (Cooks || phase < 0.5f) return;
    const EffectMoment sparks{.Shape = EffectShape::Burst,
                              .Tint = {1, 0.72f, 0.35f, 1},
                              .Part = (phase - 0.5f) * 2,
                              .Time = phase * blow,
                              .Sparks = 8};
    DrawEffect(painter, sparks, {size.X * Anvil.X, size.Y * Anvil.Y}, size.Y / 6, 1);
}
