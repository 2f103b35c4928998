// A figure that is put together from round parts in space. The camera can see it from any side.
#pragma once

#include "engine/draw/ArtPen.h"

#include <numbers>
#include <optional>
#include <span>

enum class FigureState;

constexpr float degree = std::numbers::pi_v<float> / 180; // in radians

class Puppet {
public:
    // A place relative to the feet: X forward, Y up, Z to the figure's right.
    using Place = Vector3;

    // facing: an angle in degrees. At 0 the figure looks at the viewer, at 90 to the right of the screen.
    explicit Puppet(float facing);

    // Parts that are nearer to the viewer cover the others. `nearer` makes a part count as nearer than it is.
    void Ball(Place at, float radius, const Color& color, float nearer = 0);
    // A round part whose width changes from one end to the other.
    void Limb(Place from, Place to, float fromRadius, float toRadius, const Color& color, float nearer = 0);
    // A body in one piece, given by several round cuts through it.
    struct Cut {
        Place At;
        float Radius;
    };
    void Tube(const std::vector<Cut>& cuts, const Color& color, float nearer = 0);
    // A skirt or a hat: round at the top, with a level rim.
    void Cone(Place top, Place rim, float topRadius, float rimRadius, const Color& color, float nearer = 0);
    // A thin bent thing, such as a bow, a tail or a cord.
    void Cord(std::vector<Place> points, float width, const Color& color, float nearer = 0);
    // A level disc, such as the brim of a hat.
    void Disc(Place at, float radius, const Color& color);
    void Plate(std::vector<Place> points, const Color& color, float nearer = 0);
    // The next ones are paint on a surface. They can only be seen when the surface faces the viewer; `outward` is its
    // direction.
    void Dot(Place at, Place outward, float width, float height, const Color& color);
    void Mark(Place from, Place to, Place outward, float width, const Color& color);
    // A spot of any shape, such as a tiger's stripe. `on`: the middle of joined parts (JoinAt) on which it lies.
    void Patch(const std::vector<Place>& points, Place outward, const Color& color, std::optional<Place> on = {});
    // A spot on a ball, so many degrees to the figure's right of the front and above it. It gets narrower towards the
    // edge of the ball.
    void DotOn(Place middle, float radius, float aside, float up, float width, float height, const Color& color);
    // The visible half of a ring around the body. Its lower edge is wider than the upper one by `flare`.
    void Band(Place at, float radius, float width, const Color& color, float nearer = 3, float flare = 0);
    // The radius of a cone at a height: `down` runs from 0 at its top to 1 at its rim.
    static float ConeAt(float topRadius, float rimRadius, float down);
    void Glow(Place at, float radius, const Color& color, float nearer = 0);

    // From here on, round parts of the same colour merge into one shape, such as an animal's body. All of them count as
    // being as near as `middle`.
    void JoinAt(Place middle) { joinedAt = See(middle).Depth; }
    void JoinNoMore() { joinedAt.reset(); }

    // These move and then turn everything that is added after them, for a rider or a fallen body.
    void MoveAll(Place by) { shift = by; }
    void Lean(float degrees) { lean = degrees; }

    void SetState(FigureState newState) { state = newState; } // for the colours of what is added after it

    // Keeps only the parts between these two depths (see Seen), for figures that are drawn in layers.
    void KeepBetween(float farthest, float nearest);
    Rect Extent() const; // the space that the drawing needs
    void Draw(ArtPen& pen) const;

    // Where a place is on the screen, and how near it is to the viewer. The middle of a body has a depth of about 5.
    struct Seen {
        float X, Y, Depth;
    };
    Seen See(Place place) const;
    bool Faces(Place outward) const; // whether a surface with that direction faces the viewer
    // Whether a leg is on the side of the body away from the viewer. end: 1 for front legs, -1 for hind legs; side: 1
    // for the figure's right, -1 for its left.
    bool IsFar(float end, float side) const;

private:
    struct Part {
        enum Kind { // named after the operations that add them; LookOf has a row for each
            // Solid shapes
            Round, // a ball, limb or tube: around its points, as wide at each of them as its radius there
            Cone,
            Disc,
            // Thin ones
            Cord,
            Plate,
            Band,
            Glow,
            // Paint on the surface of solid shapes
            Dot,
            Mark,
            Patch,
        };
        Kind Shape = Round;
        std::vector<Seen> Points = {};
        Color Tint = {};
        std::vector<float> Radii = {}; // of Round, Cone and Glow: the radius at each point
        Vector2 Half = {};             // of Disc and Dot: half the width and half the height
        float Width = 0;               // of Cord and Mark
        float Depth = 0;
        bool Joins = false; // merges with others of its colour, see JoinAt
    };
    struct Look;
    static const Look& LookOf(const Part& part); // how parts of its shape are drawn
    std::vector<Seen> SeeAll(const std::vector<Place>& places) const;
    void Add(Part part, float nearer); // at the depth of its points, or of the parts that merge
    void Insert(Part part);            // at its own depth
    static void DrawSolid(ArtPen& pen, std::span<const Part* const> merged); // draws one part, or several that merge
    void Roughen(ArtPen& pen) const;
    static bool AreJoined(const Part& one, const Part& other);

    float forwardX, forwardZ;
    Place shift;
    float lean = 0;
    FigureState state{};
    std::optional<float> joinedAt; // the depth of merging parts; none when parts don't merge
    std::vector<Part> parts;
};
