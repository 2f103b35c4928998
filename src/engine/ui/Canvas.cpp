/*
 * Scales interfaces to the screen and decides the order in which canvases are drawn. Each canvas
 * enters itself in a shared list, which FitAll and Sorted go through. FitAll gives those that fill
 * the screen their scale, position and size and marks them for layout; LayoutPass::Run then does
 * the layout. Nested canvases take their scale and their place before or behind the world from the
 * topmost one. Sorting layers are shared by all canvases.
 */
#include "engine/ui/Canvas.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/LayoutPass.h"
#include "engine/ui/RectTransform.h"

COMPONENT(Canvas, Component, FIELDS(RenderMode, ReferenceSize),
          ACTIONS(SetMatch, SetSortingOrder, SetSortingLayer, SetOverridesSorting))

std::function<Canvas::WorldView()> Canvas::LookAtWorld;
// Without LookAtWorld the returned function gives nothing for each point, so callers needn't check
// for it.
Canvas::WorldView Canvas::ViewOfWorld() {
    if (LookAtWorld) return LookAtWorld();
    return [](const Vector3&) { return std::nullopt; };
}

namespace {
std::vector<Canvas*>& AllCanvases() {
    static std::vector<Canvas*> all;
    return all;
}
std::vector<std::string>& SortingLayers() {
    static std::vector<std::string> layers{"Default"};
    return layers;
}
} // namespace

Canvas::Canvas() : Component(Steps::None) {
    AllCanvases().push_back(this);
}
// The list holds plain pointers, so a canvas must leave it before its memory goes.
Canvas::~Canvas() {
    std::erase(AllCanvases(), this);
}

// The rectangle is needed first, because other methods use it without a check. At finds a canvas
// only if hasCanvas is set.
void Canvas::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
    Object().Rectangle()->hasCanvas = true;
    Object().Rectangle()->Follow();
}
void Canvas::Created() {
    Object().Rectangle()->Follow();
}

void Canvas::CopiedFrom(const Component& original, const CopyMap&) {
    const auto& from = static_cast<const Canvas&>(original);
    match = from.match;
    order = from.order;
    layer = from.layer;
    overrides = from.overrides;
}

void Canvas::SetMatch(float newMatch) {
    match = Clamp01(newMatch);
    Object().Rectangle()->Follow();
}

float Canvas::ScaleFactor() const {
    return Topmost().OwnScale();
}
float Canvas::OwnScale() const {
    if (RenderMode == Mode::World) return 1;
    Vector2 screen = Input::ScreenSize();
    if (ReferenceSize.X <= 0 || ReferenceSize.Y <= 0) return 1;
    // The two ratios are mixed as powers. For a reference of 1920x1080 on a screen of 1280x1080,
    // match 0 gives 0.67, match 1 gives 1, and match 0.5 gives about 0.82.
    float scale = std::pow(screen.X / ReferenceSize.X, 1 - match) * std::pow(screen.Y / ReferenceSize.Y, match);
    // A screen without size can make the product 0, and FitScreen divides by the scale.
    return scale > 0 ? scale : 1;
}

Vector2 Canvas::Size() const {
    return Object().Rectangle()->MeasuredSize();
}

void Canvas::FitScreen() {
    Vector2 screen = Input::ScreenSize();
    float scale = ScaleFactor();
    RectTransform& rectangle = *Object().Rectangle();
    Vector2 size = screen / scale;
    // The position is that of the pivot, in pixels: with a pivot of 0.5, 0.5 on 1920x1080 it is
    // 960, 540.
    Vector2 place{screen.X * rectangle.Pivot().X, screen.Y * rectangle.Pivot().Y};
    Object().SetLocalScale({scale, scale, scale});
    if (Object().LocalPosition().XY() != place) Object().SetLocalPosition({place.X, place.Y, 0});
    rectangle.size = size;
    // A new scale alone needs no new layout. If a screen of 1920x1080 becomes 3840x2160 with that
    // reference size, the scale goes from 1 to 2, but the size stays 1920x1080 units.
    if (rectangle.measured == size) return;
    rectangle.measured = size;
    InterfaceTree::PlaceChanged();
    LayoutPass::Mark(rectangle);
    rectangle.FollowBelow();
}

void Canvas::ForceUpdate() {
    // Must come before the layout pass, which works with the sizes set here.
    FitAll();
    LayoutPass::Run();
}

void Canvas::FitAll() {
    // Goes by index and reads the size each time, so that a canvas added meanwhile doesn't break
    // the loop.
    for (size_t i = 0; i < AllCanvases().size(); ++i)
        if (Canvas* canvas = AllCanvases()[i]; canvas->FillsScreen()) canvas->FitScreen();
}

void Canvas::SetSortingOrder(int newOrder) {
    if (order == newOrder) return;
    order = newOrder;
    InterfaceTree::Changed();
}
const std::string& Canvas::SortingLayer() const {
    return SortingLayers()[layer];
}
void Canvas::SetSortingLayer(std::string_view name) {
    auto& layers = SortingLayers();
    auto found = std::find(layers.begin(), layers.end(), name);
    // For an unknown name this is the index it gets when it is appended below: the first one after
    // "Default" gets 1. It is computed before emplace_back, which can make `found` invalid.
    layer = static_cast<int>(found - layers.begin());
    if (found == layers.end()) layers.emplace_back(name);
    InterfaceTree::Changed();
}
void Canvas::SetOverridesSorting(bool on) {
    overrides = on;
    InterfaceTree::Changed();
}

Ref<Canvas> Canvas::Of(const SceneObject& object) {
    for (const SceneObject* at = &object; at; at = at->Parent().Get())
        if (Ref<Canvas> found = At(*at)) return found;
    return nullptr;
}
Ref<Canvas> Canvas::At(const SceneObject& object) {
    return object.Rectangle() && object.Rectangle()->hasCanvas ? object.GetComponent<Canvas>() : nullptr;
}
bool Canvas::IsTopmost() const {
    Ref<SceneObject> parent = Object().Parent();
    // The search starts at the parent, since from the object itself it would find this canvas.
    return !parent || !Of(*parent);
}
const Canvas& Canvas::Topmost() const {
    const Canvas* top = this;
    while (!top->IsTopmost()) top = Of(*top->Object().Parent()).Get();
    return *top;
}

std::vector<Canvas*> Canvas::Sorted() {
    struct Entry {
        Canvas* Which;
        std::array<int, 3> Rank;
        std::vector<int> Place; // indices on the way to it in the tree
    };
    std::vector<Entry> entries;
    for (Canvas* canvas : AllCanvases()) {
        if (canvas->IsDestroyed() || !canvas->IsActiveAndEnabled() || !canvas->IsDrawnByItself()) continue;
        // The topmost canvas decides, so the RenderMode of a nested one has no effect here.
        const bool isOverWorld = canvas->Topmost().RenderMode == Mode::Overlay; // canvases in the world are drawn first
        Entry entry{canvas, {isOverWorld, canvas->layer, canvas->order}, {}};
        // The way is collected from the canvas up and then reversed, so that comparison starts at
        // the root. A canvas at 0, 2 comes before one below it at 0, 2, 1, because a shorter way
        // that is otherwise equal is less.
        for (Ref<SceneObject> at = &canvas->Object(); at; at = at->Parent()) entry.Place.push_back(at->SiblingIndex());
        std::reverse(entry.Place.begin(), entry.Place.end());
        entries.push_back(std::move(entry));
    }
    std::stable_sort(entries.begin(), entries.end(), [](const Entry& a, const Entry& b) {
        return a.Rank != b.Rank ? a.Rank < b.Rank : a.Place < b.Place;
    });
    std::vector<Canvas*> sorted;
    for (const Entry& entry : entries) sorted.push_back(entry.Which);
    return sorted;
}

EnumMembers MembersOf(Canvas::Mode) {
    using enum Canvas::Mode;
    static constexpr EnumMember names[] = {{Overlay, "Overlay"}, {World, "World"}};
    return names;
}
