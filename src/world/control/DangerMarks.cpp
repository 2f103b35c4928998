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

// Where corners lie in the world that are given in tiles from `middle`.
static List<Vector3> OnGround(const Int3& middle, const List<Vector2>& corners) {
    const TileOnGround tile(middle);
    List<Vector3> points;
    for (const Vector2 corner : corners) points.Add(tile.Middle + tile.Across * corner.X + tile.Along * corner.Y);
    return points;
}

// The place nearest to `place` in the rectangle that has room for these corners.
static Vector2 NearestWithin(const List<Vector2>& corners, Vector2 place) {
    Vector2 from = corners.First(), to = from;
    for (const Vector2 corner : corners) {
        from = {std::min(from.X, corner.X), std::min(from.Y, corner.Y)};
        to = {std::max(to.X, corner.X), std::max(to.Y, corner.Y)};
    }
    return {std::clamp(place.X, from.X, to.X), std::clamp(place.Y, from.Y, to.Y)};
}

void DangerMarks::Show(const StruckGround& struck, const Int3& around, const Int3& light) {
    if (!struck.IsThere()) return;
    // A light only protects from its own blow, so the red of other blows lies over it.
    constexpr float UnderLights = -60, Lights = -40, OverLights = -20;
    const float nearer = struck.SparesTarget() ? UnderLights : OverLights;
    // Texts call this ground red: git grep -E '붉은 땅|땅이 붉어' content/texts server
    const Color rim = Color::Bytes(255, 84, 60), red = Color::Bytes(255, 60, 40);
    middle = around;
    whole = struck.Hit().Outline();
    edge = AddShape("Danger", nearer, rim, red.WithAlpha(0.42f));
    edge->Points = OnGround(middle, whole);
    filling = AddShape("Danger", nearer, rim, red.WithAlpha(0.3f));
    if (!struck.SparesTarget()) return;
    const Int3 way = light - middle;
    List<Vector2> green = struck.AroundTarget.Outline();
    for (Vector2& corner : green) corner += Vector2{static_cast<float>(way.X), static_cast<float>(way.Y)};
    safe = AddShape("Light", Lights, Color::Bytes(255, 236, 150), Color::Bytes(120, 255, 130).WithAlpha(0.75f));
    safe->Points = OnGround(middle, green);
    calm.Clear(); // the green square can reach beyond the red one
    for (const Vector2 corner : green) calm.Add(NearestWithin(whole, corner));
    edge->Hole = filling->Hole = OnGround(middle, calm);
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
        List<Vector2> reached = whole;
        for (Vector2& corner : reached) corner = Vector2::Lerp(NearestWithin(calm, corner), corner, part);
        filling->Points = OnGround(middle, reached);
    }
    if (arrow) MoveArrow();
}

void DangerMarks::Remove() {
    for (const Ref<LineRenderer>& mark : {edge, filling, safe, arrow})
        if (mark) SceneObject::Destroy(&mark->Object());
}
