// How the main camera sees the field in one frame, for the source files of FieldView.
#pragma once

#include "engine/SceneObject.h"
#include "engine/TileLook.h"
#include "engine/draw/Painter.h"
#include "engine/world/Camera.h"
#include "engine/world/FieldThing.h"
#include "engine/world/GroundPainter.h"
#include "engine/world/ScreenEffects.h"

#include <variant>

class LineRenderer;
class ParticleSystem;
class SpriteRenderer;
class TrailRenderer;

// Something visible: a FieldThing, the thing on a tile, an effect, a picture, a line or a trail.
struct SeenThing {
    using Kinds = std::variant<FieldThing*, const TileLook*, const ParticleSystem*, const SpriteRenderer*,
                               const LineRenderer*, const TrailRenderer*>;
    Kinds Of;
    Vector2 At;
    float Distance, Scale;
    int Variant;
    uint8_t Movement = 0; // of a tile, see TileLook::MovementAt
    TileNeighbours Beside = {};
    // Is added to the distance when things are sorted. A positive value puts a wide ring on the ground behind those who
    // stand in it. A negative one puts a wide building in front of the walls that lead to it.
    float Reaches = 0;
    int Order = 0; // among things at the same distance; the lowest is drawn first

    template <typename T>
    T* As() const { // null if it is of another kind
        T* const* found = std::get_if<T*>(&Of);
        return found ? *found : nullptr;
    }
};

// The camera's view of the field, in pixels of the picture.
class FieldFrame {
public:
    static inline bool IsFinest = true;          // shows all sparks, and moves grass and trees in the wind
    static constexpr float MarginOfLines = 4000; // lines may begin and end so many pixels outside of the picture

    FieldFrame(Painter& painter, const Camera& camera, const GroundPainter& groundPainter)
        : painter(painter), camera(camera), ground(groundPainter.Seen()), pixelsPerUnit(groundPainter.PixelsPerUnit()),
          size(static_cast<float>(painter.Width()), static_cast<float>(painter.Height())), view(camera, size) {
        if (const std::optional<Vector3> lowest = ground.GroundAt({0.5f, 0})) nearest = view.ToViewport(*lowest).Z;
    }

    // Where a point is seen. Nothing if it is behind the camera, or more than `margin` pixels outside of the picture.
    // At the top half of that is enough, since things stand above their points.
    struct Place {
        Vector2 At; // in the picture, with y down
        float Distance;
    };
    std::optional<Place> See(const Vector3& point, float margin) const {
        Vector3 seen = view.ToViewport(point);
        Vector2 at{seen.X * size.X, (1 - seen.Y) * size.Y};
        if (seen.Z < camera.Near || seen.Z > camera.Far || at.X < -margin || at.X > size.X + margin ||
            at.Y < -margin / 2 || at.Y > size.Y + margin)
            return std::nullopt;
        // Rounded, as pictures are kept for whole pixels.
        return Place{{std::round(at.X), std::round(at.Y)}, seen.Z};
    }
    // The way in the picture from one point to another.
    Vector2 Between(const Vector3& from, const Vector3& to) const {
        const Vector3 a = view.ToViewport(from), b = view.ToViewport(to);
        return {(b.X - a.X) * size.X, (a.Y - b.Y) * size.Y};
    }
    // The scale changes only in large steps of distance, and the whole picture is usually within one step. So pictures
    // of figures are seldom drawn again, and a figure that comes nearer doesn't grow in jumps. A figure below the
    // picture isn't larger than one at its lower edge.
    float ScaleAt(float distance) const {
        constexpr float Step = 1.6f;
        distance = std::max(distance, nearest);
        if (camera.IsOrthographic) return ScaleInMiddle();
        return ScaleInMiddle() * std::pow(Step, std::round(std::log(ground.Focus() / distance) / std::log(Step)));
    }
    // The scale of something that continues over many tiles, such as a wall. Its pieces must fit together, so it has no
    // large steps. It is rounded to whole pixels, so that there are only a few sizes.
    float ScaleOfPiece(float distance, Vector2 next) const {
        const float across = std::abs(next.X);
        if (camera.IsOrthographic || across < 1) return ScaleAt(distance);
        return ScaleInMiddle() * ground.Focus() / distance * std::round(across) / across;
    }
    float PixelsAt(float distance) const { return view.UnitAt(distance) * size.Y; }
    // The height of a person in pixels, in the middle of the picture.
    float HeightOfPerson() const {
        constexpr float Units = 2.1f; // about that height in units of the world
        return pixelsPerUnit * Units;
    }
    float ScaleInMiddle() const { return HeightOfPerson() / FieldThing::PersonPixels; }
    bool Sees(const Component& component) const { return camera.Sees(component.Object().Layer); }
    bool IsFlight() const { return !camera.ShowsSubject; } // the camera flies over a field without following a figure

    Painter& painter;
    const Camera& camera;
    const GroundView& ground;
    float pixelsPerUnit; // in the middle of the picture
    Vector2 size;
    Camera::View view;
    float nearest = 0; // distance to the ground at the lower edge of the picture
};

// Grass and the like that wind moves, on a tile without a thing. At rest it is a part of the ground.
struct SeenStir {
    const TileLook* Of;
    Vector2 At;
    float Scale;
    int Variant;
    uint8_t Movement;
};
// All that is visible on the ground.
struct SeenField {
    std::vector<SeenStir> Stirs;   // below all things
    std::vector<SeenThing> Things; // the furthest first
};
// Finds out what is visible. It fills `seen` anew, so that the memory of the last frame is used again.
void FindVisible(const FieldFrame& frame, SeenField& seen);

void DrawLight(const FieldFrame& frame, const std::vector<SeenThing>& things);
void DrawFog(const FieldFrame& frame);
std::vector<ScreenEffects::Wave> WavesOf(const FieldFrame& frame); // of all visible ripples
