// A figure put together from round parts in space, and drawn as the slanted camera sees it from any side.
#pragma once

#include "engine/draw/ArtPen.h"

#include <optional>

class Puppet {
public:
    // Places are relative to the feet: X forward, Y up, Z to the figure's right.
    using Place = Vector3;

    // Degrees on the ground: 0 looks at the viewer, 90 to the right of the screen.
    explicit Puppet(float facing);

    // What is nearer to the viewer lies above. `nearer` moves a part before others, without moving its place.
    void Ball(Place at, float radius, const Color& color, float nearer = 0);
    // A round body that changes its width from one end to the other.
    void Limb(Place from, Place to, float fromRadius, float toRadius, const Color& color, float nearer = 0);
    // A body in one piece through round cuts of it.
    struct Cut {
        Place At;
        float Radius;
    };
    void Tube(const std::vector<Cut>& cuts, const Color& color, float nearer = 0);
    // A skirt or a hat: round above, its lower rim level with the ground.
    void Cone(Place top, Place rim, float topRadius, float rimRadius, const Color& color, float nearer = 0);
    // Thin bent things: bows, tails, cords.
    void Cord(std::vector<Place> points, float width, const Color& color, float nearer = 0);
    // A level disc, such as the brim of a hat.
    void Disc(Place at, float radius, const Color& color);
    void Plate(std::vector<Place> points, const Color& color, float nearer = 0);
    // Paint on the surface; seen only when the surface faces the viewer.
    void Dot(Place at, Place outward, float width, float height, const Color& color);
    void Mark(Place from, Place to, Place outward, float width, const Color& color);
    // A spot of any form, such as the stripes of a coat. With `on` it lies right on what is joined there.
    void Patch(const std::vector<Place>& points, Place outward, const Color& color, std::optional<Place> on = {});
    // A spot on a ball, so many degrees from its front to the figure's right and upwards. It narrows towards the rim.
    void DotOn(Place middle, float radius, float aside, float up, float width, float height, const Color& color);
    // The visible half of a ring round a body, from one side of it to the other. Its lower edge is wider by `flare`.
    void Band(Place at, float radius, float width, const Color& color, float nearer = 3, float flare = 0);
    // How wide a cone is so far down, from 0 at its top to 1 at its rim.
    static float ConeAt(float topRadius, float rimRadius, float down);
    void Glow(Place at, float radius, const Color& color, float nearer = 0);

    // Round parts of one colour run into each other from here on, all of them as near as that place: an animal's body.
    void JoinAt(Place middle) { joinedAt = See(middle).Depth; }
    void JoinNoMore() { joinedAt.reset(); }

    // Everything added from here on is moved, then turned about the feet: a rider, a fallen body.
    void MoveAll(Place by) { shift = by; }
    void Lean(float degrees) { lean = degrees; }

    void SetStone(bool is) { isStone = is; } // grey and rough, whatever its colours are

    // Only what is so near to the viewer stays: for figures that are drawn in layers.
    void KeepBetween(float depth, float nearest);
    Rect Extent() const; // of what will be drawn
    void Draw(ArtPen& pen);

    // Where something is seen, and how near. The body's middle is at about 5.
    struct Seen {
        float X, Y, Depth;
    };
    Seen See(Place place) const;
    bool Faces(Place outward) const; // the viewer
    // Whether a leg stands on the far side of a body: 1 for the front and the figure's right, -1 for rear and left.
    bool IsFar(float end, float side) const;

private:
    struct Part {
        // The first four are solid forms. Spots, stripes and patches are paint on their surface.
        enum Kind { Round, Body, Skirt, Flat, Line, Area, Spot, Stripe, Patch, Ring, Light } Shape;
        std::vector<Seen> Points;
        float Radius, Radius2;
        Color Tint;
        float Depth;
        std::vector<float> Radii = {}; // of a body
        bool Joins = false;

        bool IsSolid() const { return Shape <= Flat; }
    };
    void Add(Part part, float nearer);
    void DrawSolid(ArtPen& pen, size_t first, size_t end) const; // parts that run into each other, or a single one
    static void DrawThin(ArtPen& pen, const Part& part);         // all others
    void Roughen(ArtPen& pen) const;
    static void Outline(ArtPen& pen, const Part& part, float wider);
    static bool AreJoined(const Part& one, const Part& other);

    float forwardX, forwardZ;
    Place shift;
    float lean = 0;
    bool isStone = false;
    std::optional<float> joinedAt; // how near
    std::vector<Part> parts;
};
