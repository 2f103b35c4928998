#include "world/control/DangerMarks.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/world/Lines.h"
#include "world/control/TileOnGround.h"

static Ref<LineRenderer> AddShape(const char* name, float nearer, const Color& rim, const Color& fill) {
    const Ref<LineRenderer> shape = SceneObject::Create(name, nullptr)->AddComponent<LineRenderer>();
    shape->IsClosed = true;
    shape->Width = 0.07f;
    shape->Nearer = nearer;
    shape->Tint = rim;
    shape->Fill = fill;
    return shape;
}

// The way from the middle of a square to its last corner, in tiles.
static Vector2 HalfOf(const SquareOfTiles& square) {
    const float reach = static_cast<float>(square.Reach) + 0.5f;
    return {reach, reach};
}

// The outline of a rectangle on the ground. Its corners are given in tiles from the middle of `around`.
static List<Vector3> Outline(const SquareOfTiles& around, Vector2 from, Vector2 to) {
    const TileOnGround tile(around.Middle);
    const auto corner = [&](float x, float y) { return tile.Middle + tile.Across * x + tile.Along * y; };
    return {corner(from.X, from.Y), corner(to.X, from.Y), corner(to.X, to.Y), corner(from.X, to.Y)};
}

void DangerMarks::Show(const SquareOfTiles& struck, const SquareOfTiles& light) {
    if (!struck.IsThere()) return;
    // A light only protects from its own blow, so the red of other blows lies over it.
    constexpr float UnderLights = -60, Lights = -40, OverLights = -20;
    const float nearer = light.IsThere() ? UnderLights : OverLights;
    // Texts call this ground red: git grep -E '붉은 땅|땅이 붉어' content/texts server
    const Color rim = Color::Bytes(255, 84, 60), red = Color::Bytes(255, 60, 40);
    hit = struck;
    const Vector2 half = HalfOf(hit);
    edge = AddShape("Danger", nearer, rim, red.WithAlpha(0.42f));
    edge->Points = Outline(hit, -half, half);
    filling = AddShape("Danger", nearer, rim, red.WithAlpha(0.3f));
    if (!light.IsThere()) return;
    const Int3 way = light.Middle - hit.Middle;
    const Vector2 middle{static_cast<float>(way.X), static_cast<float>(way.Y)}, halfOfLight = HalfOf(light);
    const auto within = [half](Vector2 corner) -> Vector2 {
        return {std::clamp(corner.X, -half.X, half.X), std::clamp(corner.Y, -half.Y, half.Y)};
    };
    calmFrom = within(middle - halfOfLight);
    calmTo = within(middle + halfOfLight);
    edge->Hole = filling->Hole = Outline(hit, calmFrom, calmTo);
    safe = AddShape("Light", Lights, Color::Bytes(255, 236, 150), Color::Bytes(120, 255, 130).WithAlpha(0.75f));
    safe->Points = Outline(hit, middle - halfOfLight, middle + halfOfLight);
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
    if (filling) {
        const Vector2 half = HalfOf(hit);
        filling->Points = Outline(hit, Vector2::Lerp(calmFrom, -half, part), Vector2::Lerp(calmTo, half, part));
    }
    if (arrow) MoveArrow();
}

void DangerMarks::Remove() {
    for (const Ref<LineRenderer>& mark : {edge, filling, safe, arrow})
        if (mark) SceneObject::Destroy(&mark->Object());
}
