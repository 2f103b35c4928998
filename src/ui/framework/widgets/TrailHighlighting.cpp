#include "ui/framework/widgets/TrailHighlighting.h"

#include "engine/ui/Graphic.h"
#include "engine/ui/RectTransform.h"

COMPONENT(TrailHighlighting, Component,
          FIELDS(Element, nMaxElement, nEleSizeX, nEleSizeY, fSqureSizeX, fSqureSizeY, fSpeed, fSecPerFrm, nGroup),
          ACTIONS())

void TrailHighlighting::Init() {
    if (!dots.Empty() || !Element) return;
    for (int i = 0; i < nMaxElement; ++i) {
        Ref<SceneObject> dot = i == 0 ? Element : SceneObject::Copy(Element, &Object());
        dot->SetLocalScale(Vector3::One);
        // The first dot leads along the upper edge. Each dot behind it is fainter, and covers a little of the one
        // before.
        constexpr int Overlap = 5;
        const int fromEnd = nMaxElement - i;
        if (auto look = dot->GetComponent<Graphic>()) look->SetAlpha((fromEnd + 1.f) / (nMaxElement + 1));
        if (dot->Rectangle())
            dot->Rectangle()->SetMeasuredSize({static_cast<float>(nEleSizeX), static_cast<float>(nEleSizeY)});
        const Vector2 upperLeft{-fSqureSizeX / 2, fSqureSizeY / 2};
        const float along = static_cast<float>((nEleSizeX - Overlap) * fromEnd);
        dot->SetLocalPosition({upperLeft.X + along, upperLeft.Y, dot->LocalPosition().Z});
        dots.Add({dot, 0});
    }
}

// A trail that is shown later starts where the other trails of its group are now.
void TrailHighlighting::Enabled() {
    Init();
    for (TrailHighlighting* other : shownTrails) {
        if (nGroup == -1 || other->nGroup != nGroup) continue;
        for (int i = 0; i < std::min(dots.Count(), other->dots.Count()); ++i) {
            dots[i].Shown->SetLocalPosition(other->dots[i].Shown->LocalPosition());
            dots[i].Side = other->dots[i].Side;
        }
    }
    shownTrails.push_back(this);
}
void TrailHighlighting::Disabled() {
    std::erase(shownTrails, this);
}

void TrailHighlighting::ChangeColor(const Color& color) {
    for (const Dot& dot : dots)
        if (auto look = dot.Shown->GetComponent<Graphic>()) look->SetColor(color.WithAlpha(look->Alpha()));
}

// Moves the dot clockwise around the rectangle. What is left of the way at a corner is used on the next side.
void TrailHighlighting::Move(Dot& dot, float way) const {
    // The direction of movement on each side.
    static constexpr Vector2 Directions[] = {{1, 0}, {0, -1}, {-1, 0}, {0, 1}};
    Vector3 at = dot.Shown->LocalPosition();
    for (int corners = 0; corners < Dot::Sides && way > 0; ++corners) {
        const Vector2 direction = Directions[dot.Side];
        const bool isAcross = dot.Side == Dot::Top || dot.Side == Dot::Bottom;
        const float toCorner = (isAcross ? fSqureSizeX : fSqureSizeY) / 2 - (at.X * direction.X + at.Y * direction.Y);
        const float step = std::min(way, std::max(toCorner, 0.f));
        at.X += direction.X * step;
        at.Y += direction.Y * step;
        way -= step;
        if (step >= toCorner) dot.Side = (dot.Side + 1) % Dot::Sides;
    }
    dot.Shown->SetLocalPosition(at);
}

void TrailHighlighting::Step() {
    fElapsedSec += Clock::UnscaledFrameTime();
    if (fElapsedSec <= fSecPerFrm) return;
    for (Dot& dot : dots) Move(dot, fSpeed * fElapsedSec);
    fElapsedSec = 0;
}
