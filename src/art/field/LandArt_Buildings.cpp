// Houses, gates, towers and pavilions.
#include "art/field/LandArt_Parts.h"
#include "art/sprites/SpriteArt_Parts.h"
#include "engine/draw/ArtPen.h"

namespace {
// A point of a building on the screen: x runs to the lower right, z to the lower left, up is its height. All buildings
// are drawn a little flatter than the ground, so new ones take this, too. Walls follow the ground and take Corner;
// where both meet, as at a gate, LeadTo joins them.
Vector2 On(float x, float z, float up) {
    return {x - z, (x + z) * 0.5f - up};
}

void Wall(ArtPen& pen, Vector2 a, Vector2 b, float height, const Color& color) {
    pen.Poly({a.X, a.Y, b.X, b.Y, b.X, b.Y - height, a.X, a.Y - height});
    pen.Keep().FillDown(Lighter(color, 0.12f), Darker(color, 0.15f));
    pen.Stroke(inkLine, 2.4f);
}

// A tiled roof with raised corners. Its ridge runs along x.
void Roof(ArtPen& pen, float halfX, float halfZ, float eaves, float ridge, const Color& tiles) {
    Vector2 left = On(-halfX, halfZ, eaves + 7), front = On(halfX, halfZ, eaves + 5),
            right = On(halfX, -halfZ, eaves + 7);
    Vector2 start = On(-halfX * 0.62f, 0, ridge + 2), end = On(halfX * 0.62f, 0, ridge);
    Vector2 midLeft = On(0, halfZ, eaves - 2), midRight = On(halfX, 0, eaves - 2);
    // A point on the sagging edge from a to b; `t` runs from 0 to 1.
    const auto onEdge = [](Vector2 a, Vector2 mid, Vector2 b, float t) {
        const float s = 1 - t;
        const Vector2 first{mid.X - (mid.X - a.X) * 0.4f, mid.Y}, second{mid.X + (b.X - mid.X) * 0.4f, mid.Y};
        return a * (s * s * s) + first * (3 * s * s * t) + second * (3 * s * t * t) + b * (t * t * t);
    };
    // The painted ends of the rafters can be seen under the roof.
    constexpr int rafters = 12;
    for (const auto& [a, mid, b] : {std::tuple{left, midLeft, front}, {front, midRight, right}})
        for (int i = 1; i < rafters; ++i) {
            const Vector2 at = onEdge(a, mid, b, static_cast<float>(i) / rafters);
            pen.Circle(at.X, at.Y + 2, 1.9f).Fill(i % 2 ? danGreen : danRed);
        }
    auto face = [&](Vector2 a, Vector2 mid, Vector2 b, Vector2 c, Vector2 d, const Color& color) {
        pen.Move(a.X, a.Y).Curve(mid.X - (mid.X - a.X) * 0.4f, mid.Y, mid.X + (b.X - mid.X) * 0.4f, mid.Y, b.X, b.Y);
        pen.Line(c.X, c.Y).Line(d.X, d.Y).Close();
        pen.Keep().FillDown(Lighter(color, 0.18f), Darker(color, 0.18f));
        pen.Stroke(inkLine, 2.8f);
        for (int i = 1; i < 9; ++i) {
            const float t = static_cast<float>(i) / 9;
            const Vector2 low = onEdge(a, mid, b, t);
            pen.Move(d.X + (c.X - d.X) * t, d.Y + (c.Y - d.Y) * t).Line(low.X, low.Y - 0.8f);
            pen.Stroke(Darker(color, 0.42f), 1.3f);
        }
    };
    face(front, midRight, right, end, end, Darker(tiles, 0.12f));
    face(left, midLeft, front, end, start, tiles);
    pen.Move(start.X, start.Y).Line(end.X, end.Y).Keep().Stroke(inkLine, 8);
    pen.Stroke(Lighter(tiles, 0.2f), 4);
    pen.Move(end.X, end.Y).Line(front.X, front.Y).Keep().Stroke(inkLine, 6);
    pen.Stroke(Lighter(tiles, 0.12f), 3);
}

void WalledHouse(ArtPen& pen, float halfX, float halfZ, float height, int variant, bool isGrand) {
    static constexpr uint32_t tiles[] = {0x55606C, 0x7A6A50, 0x4E5B52};
    Vector2 left = On(-halfX, halfZ, 0), front = On(halfX, halfZ, 0), right = On(halfX, -halfZ, 0);
    // The stone terrace.
    Vector2 a = On(-halfX - 6, halfZ + 6, 0), b = On(halfX + 6, halfZ + 6, 0), c = On(halfX + 6, -halfZ - 6, 0);
    pen.Poly({a.X, a.Y, b.X, b.Y, c.X, c.Y, c.X, c.Y - 6, b.X, b.Y - 6, a.X, a.Y - 6});
    Form(pen, Hex(0x9A958A), 2.6f);
    for (Vector2* corner : {&left, &front, &right}) corner->Y -= 6; // the walls stand on the terrace
    Color plaster = isGrand ? Hex(0xB8493A) : Hex(0xEADCBC);
    Wall(pen, left, front, height, plaster);
    Wall(pen, front, right, height, Darker(plaster, 0.16f));
    auto between = [](Vector2 p, Vector2 q, float t) { return Vector2{p.X + (q.X - p.X) * t, p.Y + (q.Y - p.Y) * t}; };
    for (auto [p, q, count] : {std::tuple{left, front, 4}, {front, right, 3}})
        for (int i = 0; i <= count; ++i) {
            Vector2 at = between(p, q, static_cast<float>(i) / static_cast<float>(count));
            pen.Move(at.X, at.Y).Line(at.X, at.Y - height).Keep().Stroke(inkLine, 6);
            pen.Stroke(isGrand ? Hex(0x8E2F26) : Hex(0x7A4E30), 3.4f);
        }
    Vector2 door = between(left, front, 0.54f), doorEnd = between(left, front, 0.71f);
    pen.Poly(
        {door.X, door.Y, doorEnd.X, doorEnd.Y, doorEnd.X, doorEnd.Y - height * 0.74f, door.X, door.Y - height * 0.74f});
    pen.Keep().Fill(Hex(0xF6E3AE));
    pen.Stroke(Hex(0x5A3820), 2.4f);
    for (int i = 1; i < 4; ++i) {
        Vector2 at = between(door, doorEnd, static_cast<float>(i) / 4);
        pen.Move(at.X, at.Y).Line(at.X, at.Y - height * 0.74f).Stroke(Hex(0x7A5230), 1.2f);
        float up = height * 0.185f * static_cast<float>(i);
        pen.Move(door.X, door.Y - up).Line(doorEnd.X, doorEnd.Y - up).Stroke(Hex(0x7A5230), 1.2f);
    }
    Roof(pen, halfX + 15, halfZ + 15, height, height + halfZ + 12, isGrand ? Hex(0x3C7462) : Hex(tiles[variant % 3]));
}

void Post(ArtPen& pen, float x, float z, float height, const Color& color, float stone = 8) {
    const Vector2 foot = On(x, z, 0);
    pen.Ellipse(foot.X, foot.Y, stone, stone * 0.55f);
    Form(pen, Hex(0x9A958A), 2.2f);
    pen.Move(foot.X, foot.Y - 2).Line(foot.X, foot.Y - height).Keep().Stroke(inkLine, 9);
    pen.Stroke(color, 5.4f);
}

// A gate through which people can walk.
void Gate(ArtPen& pen, const PropForm& form) {
    const Color wood = form.Variant % 2 ? Hex(0x8A5A38) : Hex(0xB8493A);
    // The walls beside the gate stop before its posts.
    constexpr float side = 1.05f, aside = GateTile.X * side, height = 70;
    pen.Save(); // the pieces of wall on both sides
    LeadTo(pen, WallTile, GateTile, 1 / BuildingSize);
    DrawWall(pen, -1.5f, 0.05f - side);
    DrawWall(pen, side + 0.15f, 1.5f, 0, false); // the wall ends at the gate's own post
    pen.Restore();
    for (const float x : {-aside, aside}) Post(pen, x, 0, height, wood, 6);
    const Vector2 from = On(-aside - 4, 0, height - 4), to = On(aside + 4, 0, height - 4);
    pen.Move(from.X, from.Y).Line(to.X, to.Y).Keep().Stroke(inkLine, 12);
    pen.Stroke(danGreen, 7.5f);
    pen.Move(from.X, from.Y + 1).Line(to.X, to.Y + 1).Stroke(danRed, 2);
    const Vector2 middle = On(0, 0, height);
    pen.Poly({middle.X - 15, middle.Y - 12, middle.X + 15, middle.Y + 3, middle.X + 15, middle.Y + 19, middle.X - 15,
              middle.Y + 4});
    Form(pen, Hex(0x2E3C4A), 2.4f);
    Roof(pen, aside + 14, 16, height + 4, height + 24, Hex(0x4E5B66));
}

const Color pavilionRed = Hex(0xB8493A), pavilionTiles = Hex(0x3C7462);

// A roof on posts over a wooden floor.
void Pavilion(ArtPen& pen, const PropForm&) {
    const Vector2 left = On(-36, 36, 0), front = On(36, 36, 0), right = On(36, -36, 0), back = On(-36, -36, 0);
    pen.Poly({left.X, left.Y, front.X, front.Y, right.X, right.Y, right.X, right.Y - 12, back.X, back.Y - 12, left.X,
              left.Y - 12});
    Form(pen, Hex(0x8E6238), 2.8f);
    pen.Poly({left.X, left.Y - 12, front.X, front.Y - 12, right.X, right.Y - 12, back.X, back.Y - 12});
    Form(pen, Hex(0xC08E58), 2.2f);
    pen.Save();
    pen.Translate(0, -10);
    for (const auto& [x, z] : {std::pair{-32.f, -32.f}, {32.f, -32.f}, {-32.f, 32.f}, {32.f, 32.f}})
        Post(pen, x, z, 62, pavilionRed);
    pen.Restore();
    Roof(pen, 50, 50, 68, 118, pavilionTiles);
}

// The posts of a larger pavilion are on tiles of their own.
void PavilionsPost(ArtPen& pen, const PropForm&) {
    Post(pen, 0, 0, 72, pavilionRed);
}
void PavilionsRoof(ArtPen& pen, const PropForm&) {
    pen.Translate(0, -28); // moves the drawing to the middle
    Roof(pen, 50, 50, 68, 118, pavilionTiles);
}

void House(ArtPen& pen, const PropForm& form) {
    WalledHouse(pen, 50, 36, 40, form.Variant, false);
}
void Tower(ArtPen& pen, const PropForm& form) {
    for (int floor = 0; floor < 3; ++floor) {
        float size = 40 - static_cast<float>(floor) * 8;
        pen.Save();
        pen.Translate(0, -static_cast<float>(floor) * 48);
        WalledHouse(pen, size, size, 30, form.Variant, true);
        pen.Restore();
    }
}
} // namespace

const std::vector<PropLook> buildingLooks{
    {PropKind::House, "House", House, Building, {170, 190, Roofed}},
    {PropKind::Gate, "Gate", Gate, OpenBuilding, {85, 190}, WayOfWall, GateTile},
    {PropKind::GateAcross, "GateAcross", Gate, OpenBuilding, {85, 190}, WayAcross, GateTile},
    {PropKind::Tower, "Tower", Tower, Building, {125, 420, Roofed}},
    {PropKind::Pavilion, "Pavilion", Pavilion, Building, {150, 260, Roofed}},
    {PropKind::Post, "Post", PavilionsPost, OpenBuilding, {24, 122}},
    {PropKind::Roof, "Roof", PavilionsRoof, OpenBuilding, {150, 260, Roofed}},
};
