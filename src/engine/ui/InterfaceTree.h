// All visible objects of the interface, as a list in drawing order. It is kept from frame to frame, and is only made
// again after a change. The engine uses it to draw, and to find what is under a point. The game uses FreeRoom.h and
// Pointer.h instead; only tools that read the whole screen need this list.
#pragma once

#include "engine/Math.h"

class Canvas;
class CanvasGroup;
class Graphic;
class Mask;
class RectTransform;
class SceneObject;

// A position, rotation and scale on the screen. Multiplied by a point, it gives that point's place on the screen. y
// points up.
struct Placement {
    float XX = 1, XY = 0, YX = 0, YY = 1;
    Vector2 Origin;
    bool operator==(const Placement&) const = default;
    Vector2 operator*(Vector2 p) const { return {XX * p.X + XY * p.Y + Origin.X, YX * p.X + YY * p.Y + Origin.Y}; }
    Placement operator*(const Placement& inner) const;
    // Converts a point of the screen back. Nothing if the placement is scaled to 0.
    std::optional<Vector2> Back(Vector2 point) const;
    static Placement Of(const SceneObject& object);
};

class InterfaceTree {
public:
    // A part of the screen, in pixels from its lower left corner.
    struct Edges {
        float Left, Bottom, Right, Top;
        bool operator==(const Edges&) const = default;
    };
    struct Node {
        SceneObject* Object;
        RectTransform* Rectangle; // null for an object without a rectangle
        Graphic* Look;            // null if it shows nothing
        Canvas* On;
        int Parent;  // index in the list; -1 for a canvas with its own place in the drawing order
        int End;     // index after the last node below this one
        Mask* Masks; // cuts off what is below this node and outside of its rectangle
        CanvasGroup* Group;
        const Canvas* Top; // the topmost canvas above it
        // --- The following values are updated whenever something has moved.
        Placement ToScreen;
        float Scale; // pixels in a unit when nothing but the canvas is scaled
        float Opacity;
        bool Touchable; // no canvas group on it or above it takes the touches away
        Edges Clip;     // the part of the screen in which it is visible
    };
    static constexpr float Everywhere = 1e9f; // a clip with this value cuts nothing off
    // The list. Canvases in the world have the places that the last call of FollowWorld has found.
    static const std::vector<Node>& Nodes();
    static const Node* Find(const SceneObject& object); // that of an object; null if it isn't shown
    // Calls a function for everything under a point that takes touches, the topmost first, until the function returns
    // false.
    static void EachUnder(Vector2 screenPoint, const std::function<bool(const Node&)>& call);

    // Call it when objects or components were added, removed, shown, hidden or put in another order.
    static void Changed();
    // Call it when something looks different at the same place, for example in colour or text.
    static void LookChanged() { ++look; }
    // Call it when something in the interface was moved, cut off or faded.
    static void PlaceChanged() {
        ++look;
        hasMoved = true;
        if (pending == Change::None) pending = Change::Places;
    }
    // Call it when an object was moved. If the object isn't part of the interface, such as a character, only canvases
    // below it move with it.
    static void Moved(const SceneObject& object);
    // Grows with every change, so that it's easy to see whether the interface must be drawn again.
    static uint64_t LookVersion() { return look; }
    // Finds the places of canvases in the world again, since nothing tells when the camera moves. Call it before
    // drawing and before testing what is pressed.
    static void FollowWorld();

private:
    // Brings the list up to date.
    static void Update();
    static void Collect(SceneObject& object, int parent, Canvas& canvas);
    static void Place(size_t canvas, const Placement& place); // also updates everything on that canvas
    static void Begin(Node& canvas, const Placement& place);
    static void Inherit(Node& node, const Node& above);
    static uint64_t look;
    // What has changed since the list was last updated. New objects also have to be placed.
    enum class Change { None, Places, Objects };
    static Change pending;
    static bool hasMoved; // whether any object at all was moved since the last FollowWorld
};
