#include "art/field/Puppet.h"

#include "art/Lot.h"
#include "art/field/FigureArt.h"

#include <cairo.h>

namespace {

constexpr float slant = 0.5f; // how much the camera shortens distances on the ground
constexpr Color ink = Hex(0x1A100B);
// Paint is sorted as if it were nearer than the body below it by so much. So spots are drawn over stripes and patches.
constexpr float nearerPaint = 9, nearerBrim = 10, nearerSpot = 14;

// How far lines reach beyond the parts. The dark one runs around the whole figure.
constexpr float inkAroundSolid = 1.9f, inkAroundLine = 1.8f;
// Each part also has a softer one in its own colour.
constexpr float softAroundSolid = 0.8f, softAroundPlate = 0.9f, softAroundCord = 0.7f, softAroundBand = 0.35f;

void Hull(ArtPen& pen, float x1, float y1, float r1, float x2, float y2, float r2) {
    float length = std::hypot(x2 - x1, y2 - y1);
    if (length <= std::abs(r1 - r2) + 0.01f) { // one circle lies within the other
        if (r1 >= r2)
            pen.Circle(x1, y1, r1);
        else
            pen.Circle(x2, y2, r2);
        return;
    }
    float along = std::atan2(y2 - y1, x2 - x1) / degree, open = std::acos((r1 - r2) / length) / degree;
    pen.Arc(x1, y1, r1, along + open, along + 360 - open);
    // The second arc begins where the first ends. The straight lines between them are the tangents.
    for (int i = 0; i <= 12; ++i) {
        float angle = (along - open + 2 * open * static_cast<float>(i) / 12) * degree;
        pen.Line(x2 + std::cos(angle) * r2, y2 + std::sin(angle) * r2);
    }
    pen.Close();
}

// The outline of a cone consists of curves. Each of them bends towards two points without reaching them.
// Those of a side: at the height `bendsAt` it has gone a part of the way to the rim's radius, `widening`, and at
// `straightAt` all of it. Heights are 0 at the top and 1 at the rim.
constexpr float bendsAt = 0.5f, widening = 0.3f, straightAt = 0.75f;
// Those of the rim lie so many radii in front of its middle. The curve comes as far as 3/4 of that.
constexpr float rimBend = 0.9f, rimDepth = rimBend * 0.75f;

// A shape that is round at the top and level at the bottom. If the body leans, the whole shape does.
void ConeShape(ArtPen& pen, float x1, float y1, float r1, float x2, float y2, float r2) {
    const float length = std::hypot(x2 - x1, y2 - y1), bent = r1 + (r2 - r1) * widening,
                bentAt = -length * (1 - bendsAt), straight = -length * (1 - straightAt);
    pen.Save();
    pen.Translate(x2, y2);
    if (length > 1) pen.Rotate(std::atan2(y2 - y1, x2 - x1) / degree - 90);
    pen.Move(r1, -length).Curve(bent, bentAt, r2, straight, r2, 0);
    pen.Curve(r2 * rimBend, r2 * slant * rimBend, -r2 * rimBend, r2 * slant * rimBend, -r2, 0);
    pen.Curve(-r2, straight, -bent, bentAt, -r1, -length);
    pen.Curve(-r1 * rimBend, -length - r1 * rimBend, r1 * rimBend, -length - r1 * rimBend, r1, -length).Close();
    pen.Restore();
}

void LineAlong(ArtPen& pen, const std::vector<Puppet::Seen>& points) {
    pen.Move(points[0].X, points[0].Y);
    for (size_t i = 1; i < points.size(); ++i) pen.Line(points[i].X, points[i].Y);
}

} // namespace

// Everything that is different from shape to shape. One more shape needs one more row.
struct Puppet::Look {
    Part::Kind Shape{};
    // Adds the edge of a part to the path. That of a solid shape lies outside of the part by `wider`.
    void (*Edge)(ArtPen& pen, const Part& part, float wider) = nullptr;
    float Ink = 0; // how far the figure's dark outline reaches beyond such parts; 0: it doesn't run around them
    // Draws a part when its edge is the path. Null for solid shapes, which DrawSolid draws, since some of them merge.
    void (*Paint)(ArtPen& pen, const Part& part) = nullptr;
    bool Merges = false; // after JoinAt
    bool Shines = false; // but not on a stone

    bool IsSolid() const { return !Paint; }
};
const Puppet::Look& Puppet::LookOf(const Part& part) {
    const auto around = [](ArtPen& pen, const Part& part, float wider) {
        const std::vector<Seen>& p = part.Points;
        const std::vector<float>& radii = part.Radii;
        for (size_t i = 1; i < p.size(); ++i)
            Hull(pen, p[i - 1].X, p[i - 1].Y, radii[i - 1] + wider, p[i].X, p[i].Y, radii[i] + wider);
    };
    const auto cone = [](ArtPen& pen, const Part& part, float wider) {
        const Seen &top = part.Points[0], &rim = part.Points[1];
        ConeShape(pen, top.X, top.Y, part.Radii[0] + wider, rim.X, rim.Y + wider * 0.5f, part.Radii[1] + wider);
    };
    const auto oval = [](ArtPen& pen, const Part& part, float wider) {
        pen.Ellipse(part.Points[0].X, part.Points[0].Y, part.Half.X + wider, part.Half.Y + wider);
    };
    const auto open = [](ArtPen& pen, const Part& part, float) { LineAlong(pen, part.Points); };
    const auto closed = [](ArtPen& pen, const Part& part, float) {
        LineAlong(pen, part.Points);
        pen.Close();
    };

    const auto fill = [](ArtPen& pen, const Part& part) { pen.Fill(part.Tint); };
    const auto line = [](ArtPen& pen, const Part& part) { pen.Stroke(part.Tint, part.Width); };
    const auto cord = [](ArtPen& pen, const Part& part) {
        pen.Keep().Stroke(Darker(part.Tint, 0.5f), part.Width + 2 * softAroundCord);
        pen.Stroke(Lighter(part.Tint, 0.12f), part.Width);
    };
    const auto plate = [](ArtPen& pen, const Part& part) {
        pen.Keep().Stroke(Darker(part.Tint, 0.62f), 2 * softAroundPlate);
        pen.FillSlant(Lighter(part.Tint, 0.28f), Darker(part.Tint, 0.22f));
    };
    const auto band = [](ArtPen& pen, const Part& part) {
        pen.Keep().Fill(part.Tint);
        pen.Stroke(Darker(part.Tint, 0.5f), 2 * softAroundBand);
    };
    const auto glow = [](ArtPen& pen, const Part& part) { // has a path of its own
        pen.Glow(part.Points[0].X, part.Points[0].Y, part.Radii[0], part.Tint);
    };

    static const Look all[]{
        {.Shape = Part::Round, .Edge = around, .Ink = inkAroundSolid, .Merges = true},
        {.Shape = Part::Cone, .Edge = cone, .Ink = inkAroundSolid},
        {.Shape = Part::Disc, .Edge = oval, .Ink = inkAroundSolid},
        {.Shape = Part::Cord, .Edge = open, .Ink = inkAroundLine, .Paint = cord},
        {.Shape = Part::Plate, .Edge = closed, .Ink = inkAroundLine, .Paint = plate},
        {.Shape = Part::Band, .Edge = closed, .Paint = band},
        {.Shape = Part::Glow, .Edge = open, .Paint = glow, .Shines = true},
        {.Shape = Part::Dot, .Edge = oval, .Paint = fill},
        {.Shape = Part::Mark, .Edge = open, .Paint = line},
        {.Shape = Part::Patch, .Edge = closed, .Paint = fill},
    };
    for (const Look& look : all)
        if (look.Shape == part.Shape) return look;
    throw std::logic_error("a shape without a row");
}

Puppet::Puppet(float facing) : forwardX(std::sin(facing * degree)), forwardZ(std::cos(facing * degree)) {}

Puppet::Seen Puppet::See(Place place) const {
    if (lean != 0) {
        float cosine = std::cos(lean * degree), sine = std::sin(lean * degree);
        place = {place.X * cosine - place.Y * sine, place.X * sine + place.Y * cosine, place.Z};
    }
    place += shift;
    float ground = place.X * forwardZ + place.Z * forwardX;
    return {place.X * forwardX - place.Z * forwardZ, ground * slant - place.Y, ground + place.Y * 0.15f};
}

bool Puppet::Faces(Place outward) const {
    return outward.X * forwardZ + outward.Z * forwardX > -0.12f;
}

bool Puppet::IsFar(float end, float side) const {
    return std::abs(forwardX) > 0.3f ? side * forwardX < 0 : end * forwardZ < 0;
}

std::vector<Puppet::Seen> Puppet::SeeAll(const std::vector<Place>& places) const {
    std::vector<Seen> seen;
    for (const Place& place : places) seen.push_back(See(place));
    return seen;
}

void Puppet::Add(Part part, float nearer) {
    part.Depth = nearer;
    part.Joins = joinedAt && LookOf(part).Merges;
    if (part.Joins)
        part.Depth += *joinedAt;
    else
        for (const Seen& point : part.Points) part.Depth += point.Depth / static_cast<float>(part.Points.size());
    Insert(std::move(part));
}
void Puppet::Insert(Part part) {
    if (state == FigureState::OfStone) {
        const float light = part.Tint.R * 0.3f + part.Tint.G * 0.59f + part.Tint.B * 0.11f;
        const float opacity = LookOf(part).Shines ? 0 : part.Tint.A;
        part.Tint = Mixed(Hex(0x6E6B66), Hex(0xC2BEB4), light).WithAlpha(opacity);
    }
    parts.push_back(std::move(part));
}

void Puppet::Ball(Place at, float radius, const Color& color, float nearer) {
    Limb(at, at, radius, radius, color, nearer);
}
void Puppet::Limb(Place from, Place to, float fromRadius, float toRadius, const Color& color, float nearer) {
    Add({.Shape = Part::Round, .Points = {See(from), See(to)}, .Tint = color, .Radii = {fromRadius, toRadius}}, nearer);
}
void Puppet::Tube(const std::vector<Cut>& cuts, const Color& color, float nearer) {
    Part part{.Shape = Part::Round, .Tint = color};
    const auto add = [&](Place at, float radius) {
        part.Points.push_back(See(at));
        part.Radii.push_back(radius);
    };
    for (size_t i = 0; i < cuts.size(); ++i) {
        add(cuts[i].At, cuts[i].Radius);
        // An extra cut in between makes the shape smooth. Two cuts need none, and many are smooth without.
        if (i + 1 == cuts.size() || cuts.size() < 3 || cuts.size() > 6) continue;
        const Cut &before = cuts[i == 0 ? 0 : i - 1], &next = cuts[i + 1],
                  &after = cuts[std::min(i + 2, cuts.size() - 1)];
        add((cuts[i].At + next.At) * 0.5625f - (before.At + after.At) * 0.0625f,
            (cuts[i].Radius + next.Radius) * 0.5625f - (before.Radius + after.Radius) * 0.0625f);
    }
    Add(std::move(part), nearer);
}
void Puppet::Cone(Place top, Place rim, float topRadius, float rimRadius, const Color& color, float nearer) {
    Add({.Shape = Part::Cone, .Points = {See(top), See(rim)}, .Tint = color, .Radii = {topRadius, rimRadius}}, nearer);
}
void Puppet::Cord(std::vector<Place> points, float width, const Color& color, float nearer) {
    Add({.Shape = Part::Cord, .Points = SeeAll(points), .Tint = color, .Width = width}, nearer);
}
void Puppet::Disc(Place at, float radius, const Color& color) {
    Add({.Shape = Part::Disc, .Points = {See(at)}, .Tint = color, .Half = {radius, radius * slant}}, nearerBrim);
}
void Puppet::Plate(std::vector<Place> points, const Color& color, float nearer) {
    Add({.Shape = Part::Plate, .Points = SeeAll(points), .Tint = color}, nearer);
}
void Puppet::Dot(Place at, Place outward, float width, float height, const Color& color) {
    if (!Faces(outward)) return;
    Add({.Shape = Part::Dot, .Points = {See(at)}, .Tint = color, .Half = {width / 2, height / 2}}, nearerSpot);
}
void Puppet::Mark(Place from, Place to, Place outward, float width, const Color& color) {
    if (!Faces(outward)) return;
    Add({.Shape = Part::Mark, .Points = {See(from), See(to)}, .Tint = color, .Width = width}, nearerPaint);
}
void Puppet::Patch(const std::vector<Place>& points, Place outward, const Color& color, std::optional<Place> on) {
    if (!Faces(outward)) return;
    Part part{.Shape = Part::Patch, .Points = SeeAll(points), .Tint = color};
    if (!on) return Add(std::move(part), nearerPaint);
    part.Depth = See(*on).Depth + 0.5f;
    Insert(std::move(part));
}
void Puppet::DotOn(Place middle, float radius, float aside, float up, float width, float height, const Color& color) {
    const float level = std::cos(up * degree);
    const Place outward(level * std::cos(aside * degree), std::sin(up * degree), level * std::sin(aside * degree));
    const float faces = outward.X * forwardZ + outward.Z * forwardX;
    if (faces < 0.1f) return;
    const Vector2 half{width / 2 * std::min(1.f, 0.2f + faces), height / 2};
    Add({.Shape = Part::Dot, .Points = {See(middle + outward * radius)}, .Tint = color, .Half = half}, nearerSpot);
}
void Puppet::Band(Place at, float radius, float width, const Color& color, float nearer, float flare) {
    const float cosine = std::cos(lean * degree), sine = std::sin(lean * degree), depth = See(at).Depth;
    // The direction in which the ring faces the viewer. A quarter of it at each side of that can be seen.
    const float middle = std::atan2(forwardX, cosine * forwardZ + slant * sine);
    // A ring around a leaning body would look a little wider than the body, since ConeShape keeps its width.
    const float narrower = 1 / std::hypot(1.f, slant * sine);
    Part part{.Shape = Part::Band, .Tint = color};
    constexpr int steps = 6;
    for (const float edge : {0.5f, -0.5f}) // first along the upper edge, then back along the lower one
        for (int i = -steps; i <= steps; ++i) {
            const float angle = middle + static_cast<float>(edge > 0 ? i : -i) * 90 / steps * degree,
                        reach = (radius - edge * flare) * narrower;
            const Place middleOf = at + Place(0, edge * width, 0);
            const Seen inner = See(middleOf),
                       outer = See(middleOf + Place(std::cos(angle), 0, std::sin(angle)) * reach);
            part.Points.push_back({outer.X, inner.Y + (outer.Y - inner.Y) * rimDepth, depth}); // as a hem or a brim
        }
    Add(std::move(part), nearer);
}
// Searches the point of a side of ConeShape that lies at the height `down`.
float Puppet::ConeAt(float topRadius, float rimRadius, float down) {
    const auto along = [&](float t, float from, float near, float far, float to) {
        const float u = 1 - t;
        return u * u * u * from + 3 * u * u * t * near + 3 * u * t * t * far + t * t * t * to;
    };
    float t = 0.5f;
    for (float step = 0.25f; step > 0.004f; step /= 2) t += along(t, 0, bendsAt, straightAt, 1) < down ? step : -step;
    return along(t, topRadius, topRadius + (rimRadius - topRadius) * widening, rimRadius, rimRadius);
}
void Puppet::Glow(Place at, float radius, const Color& color, float nearer) {
    Add({.Shape = Part::Glow, .Points = {See(at)}, .Tint = color, .Radii = {radius}}, nearer);
}

void Puppet::KeepBetween(float farthest, float nearest) {
    std::erase_if(parts, [&](const Part& part) { return part.Depth < farthest || part.Depth >= nearest; });
}

Rect Puppet::Extent() const {
    constexpr float softEdge = 1.1f; // of the outline
    constexpr float rim = std::max(inkAroundSolid, inkAroundLine) + softEdge;
    Vector2 low{1e6f, 1e6f}, high{-1e6f, -1e6f};
    for (const Part& part : parts) {
        float reach = std::max({part.Half.X, part.Half.Y, part.Width});
        for (float radius : part.Radii) reach = std::max(reach, radius);
        for (const Seen& point : part.Points) {
            low = {std::min(low.X, point.X - reach - rim), std::min(low.Y, point.Y - reach - rim)};
            high = {std::max(high.X, point.X + reach + rim), std::max(high.Y, point.Y + reach + rim)};
        }
    }
    return parts.empty() ? Rect() : Rect{low.X, low.Y, high.X - low.X, high.Y - low.Y};
}

bool Puppet::AreJoined(const Part& one, const Part& other) {
    return one.Joins && other.Joins && one.Tint == other.Tint;
}

// Adds light chips and dark pores, but only where something is drawn already.
void Puppet::Roughen(ArtPen& pen) const {
    const Rect area = Extent();
    Lot lot(0);
    pen.Save();
    cairo_set_operator(pen.Target(), CAIRO_OPERATOR_ATOP);
    for (int i = static_cast<int>(area.Width * area.Height / 60); i > 0; --i) {
        const float x = lot(area.X, area.X + area.Width), y = lot(area.Y, area.Y + area.Height);
        pen.Ellipse(x, y, lot(0.5f, 1.8f), lot(0.4f, 1.1f)).Fill(i % 3 ? Hex(0x2E2B28, 0.34f) : Hex(0xFFFFFF, 0.3f));
    }
    pen.Restore();
}

void Puppet::DrawSolid(ArtPen& pen, std::span<const Part* const> merged) {
    const Color& color = merged.front()->Tint;
    for (const Part* part : merged) LookOf(*part).Edge(pen, *part, softAroundSolid);
    pen.Fill(Darker(color, 0.5f));
    for (const Part* part : merged) LookOf(*part).Edge(pen, *part, 0);
    pen.FillSlant(Lighter(color, 0.28f), Darker(color, 0.26f));
}

void Puppet::Draw(ArtPen& pen) const {
    std::vector<const Part*> inOrder; // from the back to the front
    inOrder.reserve(parts.size());
    for (const Part& part : parts) inOrder.push_back(&part);
    std::ranges::stable_sort(inOrder, {}, &Part::Depth);
    // First the dark outline of the whole figure, then each part with a softer line in its own colour.
    for (const Part* part : inOrder) {
        const Look& look = LookOf(*part);
        if (look.Ink == 0) continue;
        look.Edge(pen, *part, look.Ink);
        if (look.IsSolid())
            pen.Fill(ink);
        else
            pen.Stroke(ink, part->Width + 2 * look.Ink);
    }
    for (auto first = inOrder.begin(), end = first; first != inOrder.end(); first = end) {
        end = std::find_if(first + 1, inOrder.end(), [&](const Part* part) { return !AreJoined(**first, *part); });
        const Look& look = LookOf(**first);
        if (look.IsSolid()) {
            DrawSolid(pen, {first, end});
        } else {
            look.Edge(pen, **first, 0);
            look.Paint(pen, **first);
        }
    }
    if (state == FigureState::OfStone) Roughen(pen);
}
