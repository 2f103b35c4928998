#include "world/control/DangerMarks.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Lines.h"
#include "world/control/TileOnGround.h"

static Ref<LineRenderer> AddShape(const char* name, float nearer, const Color& rim, const Color& fill) {
    const Ref<LineRenderer> shape = SceneObject::Create(name, nullptr)->AddComponent<LineRenderer>();
    shape->IsClosed = true;
    shape->Nearer = nearer;
    shape->Tint = rim;
    shape->Fill = fill;
    return shape;
}

// Lays the line around the square, or around an inner part of it.
static void Surround(const SquareOfTiles& square, const Ref<LineRenderer>& line, float part = 1) {
    const TileOnGround tile(square.Middle);
    const float reach = (static_cast<float>(square.Reach) + 0.5f) * part;
    const Vector3 at = tile.Middle, across = tile.Across * reach, along = tile.Along * reach;
    line->Points = {at - across - along, at + across - along, at + across + along, at - across + along};
    line->Width = 0.07f;
}

void DangerMarks::Show(const SquareOfTiles& struck, const SquareOfTiles& light) {
    constexpr float OnGround = -20, OverDanger = -19;
    hit = struck;
    if (hit.IsThere()) {
        const Color rim = Color::Bytes(255, 84, 60), red = Color::Bytes(255, 60, 40);
        edge = AddShape("Danger", OnGround, rim, red.WithAlpha(0.22f));
        filling = AddShape("Danger", OnGround, rim, red.WithAlpha(0.38f));
        Surround(hit, edge);
    }
    if (light.IsThere()) {
        const Color rim = Color::Bytes(255, 236, 150), green = Color::Bytes(120, 255, 130);
        safe = AddShape("Light", OverDanger, rim, green.WithAlpha(0.75f));
        Surround(light, safe);
    }
}

void DangerMarks::PointTo(const Vector3& place) {
    constexpr float BeforeAll = 20;
    arrow = AddShape("LightArrow", BeforeAll, Color::Bytes(24, 70, 30), Color::Bytes(150, 255, 140));
    arrow->Width = 0.08f;
    arrowAt = place;
    MoveArrow();
}

void DangerMarks::MoveArrow() {
    constexpr float Bounces = 4, Height = 0.4f; // how fast, and how high
    const Vector3 tip = arrowAt + Vector3::Up * (std::abs(std::sin(Clock::GameTime() * Bounces)) * Height);
    const Vector3 right(0.4f, 0, -0.4f), up(0, 0.65f, 0); // as the screen sees them
    arrow->Points = {tip,
                     tip + right + up,
                     tip + right * 0.45f + up,
                     tip + right * 0.45f + up * 2,
                     tip - right * 0.45f + up * 2,
                     tip - right * 0.45f + up,
                     tip - right + up};
}

void DangerMarks::Step(float part) {
    if (filling) Surround(hit, filling, part);
    if (arrow) MoveArrow();
}

void DangerMarks::Remove() {
    for (const Ref<LineRenderer>& mark : {edge, filling, safe, arrow})
        if (mark) SceneObject::Destroy(&mark->Object());
}
