// What the interface shows, as one list in drawing order: kept from frame to frame and made anew only after a change.
// Drawing and the search for what lies under a point walk it. The game asks FreeRoom.h and Pointer.h; beside the engine
// only `GivesWay` and tools that read the whole screen use it themselves.
#pragma once

#include "engine/Math.h"

class Canvas;
class CanvasGroup;
class Graphic;
class Mask;
class RectTransform;
class SceneObject;

// A place on the screen: turns, scales and moves points, all y upward.
struct Placement {
    float XX = 1, XY = 0, YX = 0, YY = 1;
    Vector2 Origin;
    bool operator==(const Placement&) const = default;
    Vector2 operator*(Vector2 p) const { return {XX * p.X + XY * p.Y + Origin.X, YX * p.X + YY * p.Y + Origin.Y}; }
    Placement operator*(const Placement& inner) const;
    // Back from the screen; none when it is squeezed to nothing.
    std::optional<Vector2> Back(Vector2 point) const;
    static Placement Of(const SceneObject& object);
};

class InterfaceTree {
public:
    struct Node {
        SceneObject* Object;
        RectTransform* Rectangle; // null for a plain object in between
        Graphic* Look;            // null when it shows nothing
        Canvas* On;
        int Parent;  // -1 for a canvas that is drawn by itself
        int End;     // behind the last node below it
        Mask* Masks; // clips what lies below
        CanvasGroup* Group;
        const Canvas* Top; // the topmost canvas that it stands on
        // --- From here on brought up to date after every change of place.
        Placement ToScreen;
        float Scale; // pixels per unit, at which the canvas stands still
        float Opacity;
        bool Touchable;
        // What shows of it, in pixels: left, bottom, right, top.
        std::array<float, 4> Clip;
    };
    static constexpr float Everywhere = 1e9f; // the clip of what isn't clipped
    // What stands on canvases in the world is where FollowWorld saw it last.
    static const std::vector<Node>& Nodes();
    // What takes touches under a point, topmost first, until the call says false.
    static void EachUnder(Vector2 screenPoint, const std::function<bool(const Node&)>& call);

    // Objects came, went, were shown, hidden, moved among others, or components were.
    static void Changed();
    // Something looks different where it is, by its colour or text for example.
    static void LookChanged() { ++look; }
    // Something of the interface stands elsewhere, is clipped or fades, and all upon it.
    static void PlaceChanged() {
        ++look;
        hasNewPlaces = hasMoved = true;
    }
    // An object stands elsewhere. One that is on no canvas, such as a character, only takes along those that hang on
    // it.
    static void Moved(const SceneObject& object);
    // Grows with every change; who draws compares it.
    static uint64_t LookVersion() { return look; }
    // Canvases in the world move with its camera, which says nothing; this looks where they are. Who draws or is
    // about to press calls it first.
    static void FollowWorld();

private:
    static void Collect(SceneObject& object, int parent, Canvas& canvas);
    static void Place(size_t canvas, const Placement& place); // and all upon it
    static void Begin(Node& canvas, const Placement& place);
    static void Inherit(Node& node, const Node& above);
    static uint64_t look;
    // What has happened since the list was last brought up to date: objects came or went, some stand elsewhere.
    static bool hasNewShape, hasNewPlaces;
    static bool hasMoved; // anything, on a canvas or not, since FollowWorld looked last
};
