// What interfaces stand on. The topmost canvas of a tree fills the screen, scaled so that layouts made for the
// reference size fit. A canvas further down can have an order of its own.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"
#include "engine/NamedValue.h"

class RectTransform;

class Canvas : public Component {
public:
    enum class Mode {
        Overlay, // in front of everything
        Camera,  // seen by a camera; drawn in the order of canvases all the same
        World,   // stands in the world, such as name plates; neither scaled nor placed by the screen
    };
    Mode RenderMode = Mode::Overlay; // to be set before it is shown
    Ref<Component> Camera;

    // --- Scale
    Vector2 ReferenceSize{1920, 1080};
    // How the screen's size counts against the reference size: 0 only its width, 1 only its height.
    float Match() const { return match; }
    void SetMatch(float newMatch);
    float ScaleFactor() const; // pixels per unit
    Vector2 Size() const;      // in units
    // Brings all canvases up to date with the screen and lays them out; sizes are true right after.
    static void ForceUpdate();

    // --- Order: by sorting layer, then by sorting order, then as the tree has it. On a canvas below another one both
    // count only while it overrides.
    int SortingOrder() const { return order; }
    void SetSortingOrder(int newOrder);
    const std::string& SortingLayer() const;
    void SetSortingLayer(std::string_view name); // layers rank in the order in which they are first named
    void SetOverridesSorting(bool on);

    // The canvas that an object stands on; none outside the interface.
    static Ref<Canvas> Of(const SceneObject& object);
    // The canvas on the object itself.
    static Ref<Canvas> At(const SceneObject& object);
    bool IsTopmost() const; // no other canvas above it in the tree
    const Canvas& Topmost() const;
    bool FillsScreen() const { return RenderMode != Mode::World && IsTopmost(); }
    bool IsDrawnByItself() const { return overrides || IsTopmost(); }
    // All shown ones that are drawn by themselves, the lowest first.
    static std::vector<Canvas*> Sorted();

    // Where a point of the world appears on the screen, in pixels, and how many pixels a unit there has; none when it
    // isn't seen.
    struct Place {
        Vector2 Point;
        float PixelsPerUnit;
    };
    static std::optional<Place> PlaceInWorld(const Vector3& point) { return ViewOfWorld()(point); }
    // The same for many points: the camera is looked at only once, and mustn't move meanwhile.
    using WorldView = std::function<std::optional<Place>(const Vector3& point)>;
    static WorldView ViewOfWorld();
    // Set by who draws the world; without it canvases in the world don't show.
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
    float OwnScale() const; // of a topmost one
    void FitScreen();
    static void FitAll();

    float match = 0;
    int order = 0, layer = 0;
    bool overrides = false;
};

std::span<const NamedValue> MembersOf(Canvas::Mode);
