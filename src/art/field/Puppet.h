// A figure put together from round parts in space, and drawn as the slanted camera sees it from any side.
#pragma once

#include "engine/draw/ArtPen.h"

class Puppet {
public:
    // Places are relative to the feet: X forward, Y up, Z to the figure's right.
    using Place = Vector3;

    // Degrees on the ground: 0 looks at the viewer, 90 to the right of the screen.
    explicit Puppet(float facing);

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
    // The visible half of a ring round a body.
    void Band(Place at, float radius, float width, const Color& color, float nearer = 3);
    void Glow(Place at, float radius, const Color& color, float nearer = 0);

    // Everything added from here on is moved, then turned about the feet: a rider, a fallen body.
    void MoveAll(Place by) { shift = by; }
    void Lean(float degrees) { lean = degrees; }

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

private:
    struct Part {
        enum Kind { Round, Body, Skirt, Line, Flat, Area, Spot, Ring, Light } Shape;
        std::vector<Seen> Points;
        float Radius, Radius2;
        Color Tint;
        float Depth;
        std::vector<float> Radii = {}; // of a body
    };
    void Add(Part part, float nearer);
    static void Outline(ArtPen& pen, const Part& part, float wider);

    float forwardX, forwardZ;
    Place shift;
    float lean = 0;
    std::vector<Part> parts;
};
