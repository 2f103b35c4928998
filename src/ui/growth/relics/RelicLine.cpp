/*
 * Stretches and turns one image so that it joins two points, and shows the line's state by colour
 * and effects.
 */
#include "ui/growth/relics/RelicLine.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "game/Define.h"

COMPONENT(RelicLine, Component, FIELDS(LineBackImage, Eff1, Eff2), ACTIONS())

void RelicLine::Created() {
    RectTr = Object().Rectangle();
}

void RelicLine::SetLine(Vector2 _Pos, Vector2 _Direction) {
    // A direction of (0, 50) gives a width of 50 and a turn of 90 degrees; atan2 gives radians,
    // while Euler is passed degrees.
    RectTr->SetWidth(_Direction.Length());
    RectTr->SetAnchoredPosition(_Pos);
    RectTr->Object().SetLocalRotation(
        Quaternion::Euler(0, 0, std::atan2(_Direction.Y, _Direction.X) * 180 / std::numbers::pi_v<float>));
}

void RelicLine::SetRelicIconState(RelicIconState _State) {
    LineBackImage->SetColor(_State == RelicIconState::Lock ? DEFINE::GrayColor : Color::White);
    ShowPart(Eff1, _State == RelicIconState::Open);
    ShowPart(Eff2, _State == RelicIconState::Open);
}
