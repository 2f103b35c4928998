#include "engine/draw/EffectArt.h"

#include <numbers>

#include "engine/draw/Painter.h"

namespace {
constexpr float Pi = std::numbers::pi_v<float>;

uint32_t Scatter(uint32_t x) {
    x = (x ^ x >> 16) * 0x45D9F3Bu;
    return (x ^ x >> 16) * 0x45D9F3Bu >> 8;
}
float Chance(int seed, int which) { // 0 to 1, the same each time for the same numbers
    return static_cast<float>(Scatter(static_cast<uint32_t>(seed * 7919 + which * 104729)) & 0xFFF) / 4095;
}
Vector2 Way(float angle, float length) {
    return {std::cos(angle) * length, std::sin(angle) * length};
}

// A circle on the ground. It is seen at an angle, so it is flattened: `flatness` is its height divided by its width.
std::vector<Vector2> RingAround(Vector2 at, float radius, float flatness, int corners) {
    std::vector<Vector2> line;
    for (int i = 0; i < corners; ++i) {
        const Vector2 way = Way(2 * Pi * static_cast<float>(i) / static_cast<float>(corners), radius);
        line.push_back(at + Vector2{way.X, way.Y * flatness});
    }
    return line;
}
// The outline of a long, thin shape: along one side, and back along the other. `place` returns the point for a part of
// the length (0 to 1) and a side.
template <typename Place>
std::vector<Vector2> OutlineOfRibbon(Place place) {
    constexpr int steps = 14;
    std::vector<Vector2> outline;
    for (const bool isBack : {false, true})
        for (int i = 0; i <= steps; ++i)
            outline.push_back(place(static_cast<float>(isBack ? steps - i : i) / steps, isBack));
    return outline;
}

// What is kept for later frames, by the keys that belong to this art.
enum class KeptArt : uint64_t { Beam = 0xBE, Column = 0xC0, Glow = 0x6C0F };

// A soft light. Its radius is rounded up to steps of 4 pixels, so that the same kept pixels can be used often.
void SoftLight(Painter& painter, Vector2 at, float radius, const Color& color) {
    if (color.A <= 0.01f) return;
    constexpr float Small = 48, Largest = 256;
    radius = std::clamp(std::ceil(radius / 4) * 4, 4.f, Largest);
    painter.Save();
    painter.Translate(at);
    // A light that grows would need up to a megabyte of new pixels in each frame. So large ones are stretched, for
    // which the painter keeps only a few sizes.
    if (radius > Small) {
        painter.Scale({radius / Largest, radius / Largest});
        radius = Largest;
    }
    painter.DrawKept(
        static_cast<uint64_t>(KeptArt::Glow), {-radius, -radius, 2 * radius, 2 * radius},
        [radius](ArtPen& pen) { pen.Glow(0, 0, radius, Color::White); }, color);
    painter.Restore();
}

// Rounds a length up, since it changes in every frame while a figure comes nearer, and kept pixels should fit for
// longer.
float InSteps(float length) {
    return std::ceil(length / 8) * 8;
}
// Draws a light that stands on the ground. `fill` draws it with its foot at 0, 0. Only its strength changes from frame
// to frame, so its pixels can be kept.
void KeepLight(Painter& painter, KeptArt light, Vector2 at, const Rect& area, const Color& tint, float strength,
               const ArtRecipe& fill) {
    const uint64_t key = static_cast<uint64_t>(light) << 24 | RgbOf(tint);
    painter.Save();
    painter.Translate(at);
    painter.DrawKept(key, area, fill, Color::White.WithAlpha(strength));
    painter.Restore();
}

// Draws particles that each begin again when their life is over. `draw` gets how much of its life is over (0 to 1), a
// number that is different for each life, and the particle's opacity.
template <typename Draw>
void EachAlone(const EffectMoment& effect, int most, Draw draw) {
    for (int i = 0; i < most && static_cast<float>(i) < effect.Sparks; ++i) {
        const double life = effect.Time + i * 0.618;
        const double round = std::floor(life);
        draw(static_cast<float>(life - round), static_cast<int>(round) + i * 31,
             std::min(effect.Sparks - static_cast<float>(i), 1.f));
    }
}

// Small lights that rise.
void Sparks(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    EachAlone(effect, 8, [&](float part, int round, float there) {
        const Vector2 place{(Chance(round, 1) * 2 - 1) * radius * 0.6f,
                            (Chance(round, 2) * 2 - 1) * radius * 0.3f - part * unit};
        SoftLight(painter, at + place, radius * 0.2f * (1.2f - part),
                  effect.Tint.WithAlpha(effect.Tint.A * (1 - part) * there));
    });
}

// --- The shapes. `unit` is the number of pixels in a unit of the world, and `radius` that of the effect, in pixels.

// A cloud of sparks with a light in it.
void Cloud(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    SoftLight(painter, at, radius * 0.6f, effect.Tint.WithAlpha(effect.Tint.A * 0.35f));
    Sparks(painter, effect, at, unit, radius);
}

void Burst(Painter& painter, const EffectMoment& effect, Vector2 at, float /*unit*/, float radius) {
    const float left = 1 - effect.Part;
    SoftLight(painter, at, radius * (0.5f + 0.4f * effect.Part), effect.Tint.WithAlpha(0.7f * left));
    SoftLight(painter, at, radius * 0.4f * left, Color::White.WithAlpha(left));
    constexpr int Rays = 9;
    for (int i = 0; i < Rays; ++i) {
        const float angle = 2 * Pi * (static_cast<float>(i) + Chance(effect.Variant, i) * 0.7f) / Rays;
        const float length = radius * (0.6f + 0.5f * Chance(effect.Variant, i + 20));
        const Vector2 from = Way(angle, length * (0.15f + 0.65f * effect.Part)), to = Way(angle, length);
        const Vector2 side = Way(angle + Pi / 2, radius * 0.07f * left);
        painter.FillPolygon({at + from - side, at + to, at + from + side}, Mixed(effect.Tint, Color::White, 0.4f));
    }
}

// A crescent, whose front end runs ahead while its back end fades.
void Slash(Painter& painter, const EffectMoment& effect, Vector2 at, float /*unit*/, float radius) {
    const float head = -2.4f + 3.4f * std::min(1.f, effect.Part * 1.8f),
                tail = -2.4f + 3.4f * effect.Part * effect.Part;
    const float turn = Chance(effect.Variant, 3) * 1.2f - 0.6f;
    if (head - tail < 0.05f) return;
    const auto crescent = [&](float width, const Color& color) {
        const auto place = [&](float part, bool isInside) {
            const float thick = isInside ? width * std::sin(Pi * std::sqrt(part)) : 0;
            const Vector2 way = Way(tail + (head - tail) * part, radius * (1 - thick));
            return at + Way(std::atan2(way.Y * 0.55f, way.X) + turn, std::hypot(way.X, way.Y * 0.55f));
        };
        painter.FillPolygon(OutlineOfRibbon(place), color);
    };
    crescent(0.34f, effect.Tint.WithAlpha(0.55f));
    crescent(0.16f, Mixed(effect.Tint, Color::White, 0.75f).WithAlpha(0.95f));
}

void Ring(Painter& painter, const EffectMoment& effect, Vector2 at, float /*unit*/, float radius) {
    const float reach = radius * (0.25f + 0.75f * std::sqrt(effect.Part)), left = 1 - effect.Part;
    const std::vector<Vector2> line = RingAround(at, reach, 0.62f, 40);
    painter.DrawLines(line, effect.Tint.WithAlpha(0.35f * left), std::max(2.f, radius * 0.16f * left), true);
    painter.DrawLines(line, Mixed(effect.Tint, Color::White, 0.5f).WithAlpha(0.9f * left),
                      std::max(1.f, radius * 0.05f * left), true);
}

void Column(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    const float strength = std::sin(Pi * std::pow(effect.Part, 0.6f));
    const float half = InSteps(radius * 0.55f), height = InSteps(unit * 3.4f);
    if (strength <= 0.02f) return;
    Ring(painter, effect, at, unit, radius);
    // The column of light is round where it stands on the ground, and softer towards its sides.
    const auto fill = [half, height, tint = effect.Tint](ArtPen& pen) {
        for (const float part : {1.f, 0.85f, 0.68f, 0.48f, 0.26f}) {
            const float width = half * part, low = width * 0.6f;
            pen.Poly({-width, 0, -width * 0.8f, -height, width * 0.8f, -height, width, 0, width * 0.7f, low * 0.7f, 0,
                      low, -width * 0.7f, low * 0.7f});
            pen.FillDown(tint.WithAlpha(0), tint.WithAlpha(0.1f), Mixed(tint, Color::White, 0.4f).WithAlpha(0.2f));
        }
    };
    KeepLight(painter, KeptArt::Column, at, {-half, -height, 2 * half, height + half * 0.6f}, effect.Tint, strength,
              fill);
    Sparks(painter, effect, at - Vector2{0, unit * 0.6f}, unit * 1.6f, radius * 0.9f);
}

void Smoke(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    constexpr int Puffs = 6;
    for (int i = 0; i < Puffs; ++i) {
        const float part = Clamp01(effect.Part * 1.3f - Chance(effect.Variant, i) * 0.3f);
        const Vector2 way = Way(2 * Pi * static_cast<float>(i) / Puffs, radius * (0.2f + 0.5f * part));
        const Vector2 place = at + Vector2{way.X, way.Y * 0.5f - unit * 0.9f * part};
        SoftLight(painter, place, radius * (0.35f + 0.4f * part),
                  effect.Tint.WithAlpha(effect.Tint.A * 0.6f * (1 - part)));
    }
}

// Smoke that widens, thins out and leans with the wind while it rises.
void Plume(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    EachAlone(effect, 16, [&](float part, int round, float there) {
        const float sway = (Chance(round, 1) * 2 - 1) * radius * (0.12f + 0.3f * part);
        const Vector2 place{sway + part * part * unit * 0.9f, -part * unit * 3.2f};
        const float thick = std::min(part * 6, 1.f) * (1 - part) * there;
        SoftLight(painter, at + place, radius * (0.22f + 0.5f * part),
                  effect.Tint.WithAlpha(effect.Tint.A * 0.85f * thick));
    });
}

void Embers(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    SoftLight(painter, at, radius * 0.7f, effect.Tint.WithAlpha(effect.Tint.A * 0.05f * std::min(effect.Sparks, 8.f)));
    EachAlone(effect, 16, [&](float part, int round, float there) {
        const float aside = (Chance(round, 1) * 2 - 1) * radius * 1.5f, up = unit * (0.6f + 0.9f * Chance(round, 2));
        const auto way = [&](float when) { return at + Vector2{aside * when, -up * 4 * when * (1 - when)}; };
        const float bright = (1 - part * part) * there;
        painter.DrawLine(way(std::max(part - 0.07f, 0.f)), way(part),
                         Mixed(effect.Tint, Color::White, 0.6f * (1 - part)).WithAlpha(bright),
                         std::max(1.5f, unit * 0.04f));
        SoftLight(painter, way(part), unit * 0.12f, effect.Tint.WithAlpha(0.7f * bright));
    });
}

void Mist(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    constexpr int Banks = 9;
    for (int i = 0; i < Banks; ++i) {
        const float drift = std::sin(effect.Time * 0.12f + static_cast<float>(i) * 1.7f);
        const Vector2 place{(Chance(i, 1) * 2 - 1) * radius + drift * unit * 2,
                            (Chance(i, 2) * 2 - 1) * radius * 0.55f};
        SoftLight(painter, at + place, 256, effect.Tint.WithAlpha(effect.Tint.A * (0.2f + 0.1f * drift)));
    }
}

void Bolt(Painter& painter, const EffectMoment& effect, Vector2 at, float /*unit*/, float radius) {
    const float flicker = 0.9f + 0.1f * std::sin(effect.Time * 40);
    SoftLight(painter, at, radius * flicker, effect.Tint.WithAlpha(0.75f));
    SoftLight(painter, at, radius * 0.45f, Color::White);
}

// Two ribbons that wind upwards around a figure, and a ring on the ground. They are thin, so that the figure can be
// seen.
void Aura(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    const float beat = 0.75f + 0.25f * std::sin(effect.Time * 2.5f);
    painter.DrawLines(RingAround(at, radius * 0.85f, 0.55f, 32), effect.Tint.WithAlpha(0.45f * beat),
                      std::max(2.f, radius * 0.09f), true);
    SoftLight(painter, at, radius * 0.9f, effect.Tint.WithAlpha(0.22f * beat));
    for (int ribbon = 0; ribbon < 2; ++ribbon) {
        const double climb = effect.Time * 0.35 + ribbon * 0.5;
        const auto head = static_cast<float>(climb - std::floor(climb));
        const float tail = std::max(head - 0.2f, 0.f), strength = std::sin(Pi * head);
        const auto place = [&](float up) {
            const Vector2 way = Way(up * 9 + static_cast<float>(ribbon) * Pi, radius * 0.78f);
            return at + Vector2{way.X, way.Y * 0.5f - up * unit * 2.2f};
        };
        if (strength < 0.05f || head - tail < 0.02f) continue;
        const auto rim = [&](float part, bool isBelow) {
            const float half = radius * 0.055f * std::sin(Pi * std::sqrt(part));
            return place(Lerp(tail, head, part)) + Vector2{0, isBelow ? half : -half};
        };
        painter.FillPolygon(OutlineOfRibbon(rim),
                            Mixed(effect.Tint, Color::White, 0.4f).WithAlpha(effect.Tint.A * 0.85f * strength));
        SoftLight(painter, place(head), radius * 0.13f, effect.Tint.WithAlpha(effect.Tint.A * strength));
    }
}

void Beam(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    const float beat = 0.8f + 0.2f * std::sin(effect.Time * 3);
    const float half = InSteps(radius * 0.4f), height = InSteps(unit * 1.9f);
    SoftLight(painter, at, radius * 0.9f, effect.Tint.WithAlpha(0.5f * beat));
    const auto fill = [half, height, tint = effect.Tint](ArtPen& pen) {
        for (const float width : {half, half * 0.4f}) {
            pen.Poly({-width, 0, -width * 0.5f, -height, width * 0.5f, -height, width, 0});
            // The beam fades out in the glow on the ground, so it has no edge there.
            pen.FillDown(tint.WithAlpha(0), Mixed(tint, Color::White, 0.4f).WithAlpha(0.4f), tint.WithAlpha(0));
        }
    };
    KeepLight(painter, KeptArt::Beam, at, {-half, -height, 2 * half, height}, effect.Tint, beat, fill);
    Sparks(painter, effect, at - Vector2{0, unit * 0.3f}, unit, radius * 0.8f);
}

void Stars(Painter& painter, const EffectMoment& effect, Vector2 at, float /*unit*/, float radius) {
    constexpr int Count = 4, Points = 5;
    for (int i = 0; i < Count; ++i) {
        const float angle = effect.Time * 3 + 2 * Pi * static_cast<float>(i) / Count;
        const Vector2 way = Way(angle, radius * 0.75f);
        const Vector2 middle = at + Vector2{way.X, way.Y * 0.35f};
        const float size = radius * (0.26f + 0.06f * std::sin(angle)); // nearer ones look larger
        std::vector<Vector2> star;
        for (int corner = 0; corner < 2 * Points; ++corner)
            star.push_back(middle + Way(Pi * (static_cast<float>(corner) / Points - 0.5f) + effect.Time,
                                        corner % 2 == 0 ? size : size * 0.45f));
        SoftLight(painter, middle, size * 2, effect.Tint.WithAlpha(0.35f));
        painter.FillPolygon(star, effect.Tint);
    }
}

// A crystal with three faces.
void Block(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    const float solid = 0.85f * effect.Tint.A; // ice can be seen through
    const float height = unit * 2.1f, half = radius * 0.62f, low = half * 0.45f;
    const Vector2 left = at + Vector2{-half, -low}, right = at + Vector2{half, -low}, front = at + Vector2{0, low};
    const auto above = [](Vector2 point, float by) { return point - Vector2{0, by}; };
    const Vector2 tip = above(at, height + low), leftTop = above(left, height * 0.72f),
                  rightTop = above(right, height * 0.8f), frontTop = above(front, height * 0.78f);
    const Color light = Mixed(effect.Tint, Color::White, 0.55f);
    painter.FillPolygon({left, front, frontTop, leftTop}, effect.Tint.WithAlpha(solid));
    painter.FillPolygon({front, right, rightTop, frontTop}, Mixed(effect.Tint, Color::Black, 0.25f).WithAlpha(solid));
    painter.FillPolygon({leftTop, frontTop, rightTop, tip}, light.WithAlpha(solid));
    painter.DrawLines({left, leftTop, tip, rightTop, right, front}, light.WithAlpha(0.8f), std::max(1.f, unit * 0.04f),
                      true);
    painter.DrawLines({front, frontTop}, light.WithAlpha(0.8f), std::max(1.f, unit * 0.04f));
}

void Sphere(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    const std::vector<Vector2> rim = RingAround(at, radius, 1, 60);
    painter.FillPolygon(rim, effect.Tint.WithAlpha(0.12f * effect.Tint.A));
    painter.DrawLines(rim, effect.Tint.WithAlpha(0.3f * effect.Tint.A), unit * 0.3f, true);
    painter.DrawLines(rim, Mixed(effect.Tint, Color::White, 0.5f).WithAlpha(0.8f * effect.Tint.A),
                      std::max(1.f, unit * 0.06f), true);
}

void Doze(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    constexpr int Letters = 3;
    for (int i = 0; i < Letters; ++i) {
        const float climb = effect.Time * 0.4f + static_cast<float>(i) / Letters, part = climb - std::floor(climb);
        const float size = radius * (0.25f + 0.45f * part);
        const Vector2 corner = at + Vector2{radius * (0.9f + 0.8f * part), -unit * 1.1f * part};
        const Color color = effect.Tint.WithAlpha(std::sin(Pi * std::sqrt(part)));
        painter.DrawLines({corner, corner + Vector2{size, 0}, corner + Vector2{0, size}, corner + Vector2{size, size}},
                          color, std::max(2.f, size * 0.22f));
    }
}

// Ropes around a figure. It is seen from the front, so only the front half of each turn is drawn.
void Ropes(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius) {
    constexpr int Turns = 3, Corners = 12;
    const float thick = std::max(2.f, unit * 0.09f);
    for (int turn = 0; turn < Turns; ++turn) {
        const float height = unit * (0.4f + 0.25f * static_cast<float>(turn)), slope = turn % 2 == 0 ? 0.12f : -0.12f;
        std::vector<Vector2> line;
        for (int i = 0; i <= Corners; ++i) {
            const Vector2 way = Way(Pi * static_cast<float>(i) / Corners, radius * 0.45f);
            line.push_back(at + Vector2{way.X, way.Y * 0.3f + way.X * slope - height});
        }
        painter.DrawLines(line, Mixed(effect.Tint, Color::Black, 0.7f), thick * 1.7f);
        painter.DrawLines(line, effect.Tint, thick);
    }
}

struct ShapeArt {
    const char* Name; // in layouts and films
    EffectShape Shape;
    void (*Draw)(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float radius);
};
constexpr ShapeArt shapes[] = {
    {"Glow", EffectShape::Glow, Cloud},      {"Burst", EffectShape::Burst, Burst},
    {"Slash", EffectShape::Slash, Slash},    {"Ring", EffectShape::Ring, Ring},
    {"Column", EffectShape::Column, Column}, {"Smoke", EffectShape::Smoke, Smoke},
    {"Mist", EffectShape::Mist, Mist},       {"Bolt", EffectShape::Bolt, Bolt},
    {"Aura", EffectShape::Aura, Aura},       {"Beam", EffectShape::Beam, Beam},
    {"Stars", EffectShape::Stars, Stars},    {"Block", EffectShape::Block, Block},
    {"Doze", EffectShape::Doze, Doze},       {"Plume", EffectShape::Plume, Plume},
    {"Embers", EffectShape::Embers, Embers}, {"Ropes", EffectShape::Ropes, Ropes},
    {"Sphere", EffectShape::Sphere, Sphere},
};
} // namespace

EnumMembers MembersOf(EffectShape) {
    static const auto members = [] {
        std::array<EnumMember, std::size(shapes)> named;
        for (size_t i = 0; i < named.size(); ++i) named[i] = {shapes[i].Shape, shapes[i].Name};
        return named;
    }();
    return members;
}

void DrawEffect(Painter& painter, const EffectMoment& effect, Vector2 at, float unit, float size) {
    for (const auto& shape : shapes)
        if (shape.Shape == effect.Shape) return shape.Draw(painter, effect, at, unit, size * unit);
}
