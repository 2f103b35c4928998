// The area on which an interface is drawn. The topmost canvas in a tree fills the screen. It is scaled so that layouts
// fit that were made for the reference size. A canvas below it can have its own place in the drawing order.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/EnumMember.h"
#include "engine/Math.h"

class RectTransform;

class Canvas : public Component {
public:
    enum class Mode {
        Overlay, // in front of the world
        World,   // has a place in the world, as name plates have; the screen's size doesn't change it
    };
    Mode RenderMode = Mode::Overlay; // must be set before the canvas is shown

    // --- Scale
    Vector2 ReferenceSize{1920, 1080};
    // Which length of the screen decides on the scale: 0 only the width, 1 only the height, and between them both.
    float Match() const { return match; }
    void SetMatch(float newMatch);
    float ScaleFactor() const; // pixels per unit
    Vector2 Size() const;      // in units
    // Adapts all canvases to the screen and lays them out at once, so that sizes are right when it returns.
    static void ForceUpdate();

    // --- Drawing order: first by sorting layer, then by sorting order, then as in the tree. For a canvas that is below
    // another one, layer and order only count after SetOverridesSorting(true).
    int SortingOrder() const { return order; }
    void SetSortingOrder(int newOrder);
    const std::string& SortingLayer() const;
    void SetSortingLayer(std::string_view name); // layers are ordered by when they were first named
    void SetOverridesSorting(bool on);

    // The canvas on which an object is drawn. Null if the object isn't part of the interface.
    static Ref<Canvas> Of(const SceneObject& object);
    // The canvas component of the object itself.
    static Ref<Canvas> At(const SceneObject& object);
    bool IsTopmost() const; // there is no canvas above it in the tree
    const Canvas& Topmost() const;
    bool FillsScreen() const { return RenderMode != Mode::World && IsTopmost(); }
    bool IsDrawnByItself() const { return overrides || IsTopmost(); }
    // All visible canvases with their own place in the drawing order, the lowest first.
    static std::vector<Canvas*> Sorted();

    // Where a point of the world is on the screen, in pixels, and how many pixels a unit of the world has there.
    // Nothing if the point can't be seen.
    struct Place {
        Vector2 Point;
        float PixelsPerUnit;
    };
    static std::optional<Place> PlaceInWorld(const Vector3& point) { return ViewOfWorld()(point); }
    // The same for many points. The camera's position is read only once, so the camera must not move meanwhile.
    using WorldView = std::function<std::optional<Place>(const Vector3& point)>;
    static WorldView ViewOfWorld();
    // Set by the part of the engine that draws the world. Without it, canvases in the world aren't shown.
    static std::function<WorldView()> LookAtWorld;

    Canvas();
    ~Canvas() override;

protected:
    void Attached() override;
    void Created() override;
    void CopiedFrom(const Component& original, const CopyMap& copies) override;

private:
    friend class RectTransform;
    friend class App;
    friend class InterfaceTree;
    float OwnScale() const; // only for a topmost canvas
    void FitScreen();
    static void FitAll();

    float match = 0;
    int order = 0, layer = 0;
    bool overrides = false;
};

EnumMembers MembersOf(Canvas::Mode);
