/*
 * Enters lines and trails in Shown while they are enabled. A trail also records marks where its
 * object has been, dropping expired ones before it adds another.
 */
#include "engine/world/Lines.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Shown.h"

COMPONENT(LineRenderer, Component, FIELDS(Points, InWorldSpace, Width, Tint, IsClosed, Fill, Nearer), ACTIONS())
COMPONENT(TrailRenderer, Component, FIELDS(Lifetime, Width, Tint), ACTIONS(Clear))

Vector3 LineRenderer::Place(const Vector3& point) const {
    return InWorldSpace ? point : Object().ToWorld(point);
}
void LineRenderer::Enabled() {
    Shown<LineRenderer>::Add(this);
}
void LineRenderer::Disabled() {
    Shown<LineRenderer>::Remove(this);
}

void TrailRenderer::Enabled() {
    Shown<TrailRenderer>::Add(this);
}
void TrailRenderer::Disabled() {
    Shown<TrailRenderer>::Remove(this);
    Clear();
}
void TrailRenderer::Clear() {
    marks.clear();
}

void TrailRenderer::LateStep() {
    double now = Clock::ExactGameTime();
    std::erase_if(marks, [&](const Mark& mark) { return now - mark.Since > Lifetime; });
    Vector3 here = Object().Position();
    // An object that has moved 0.1 units or less since the last mark adds none, as 0.1 * 0.1 is
    // 0.01. With no marks left, it adds one even at rest.
    if (marks.empty() || (marks.back().Point - here).SquaredLength() > 0.01f) marks.push_back({here, now});
}
