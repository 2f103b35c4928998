/*
 * Turns the canvases and their objects into one flat list in drawing order, and works out each
 * entry's place on the screen, opacity, clipping and whether it can be touched. Changes are only
 * noted at first; Update, which Nodes and Find call, then collects the list anew or just places it
 * again. Parents come before their children, so Place needs a single pass, and End leads past
 * everything that belongs to an entry. FollowWorld keeps up with canvases that stand in the world,
 * and EachUnder searches the list from the top down.
 */
#include "engine/ui/InterfaceTree.h"

#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DrawOver.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"

uint64_t InterfaceTree::look = 1;
// Starts as a change of objects, so that the first Update collects the list.
InterfaceTree::Change InterfaceTree::pending = Change::Objects;
bool InterfaceTree::hasMoved = true;

namespace {
// Pointers into this list, such as those from Find, are valid only until it is collected anew.
std::vector<InterfaceTree::Node> nodes;

struct OverCover { // see DrawOver
    Ref<Canvas> Which;
    Ref<SceneObject> Cover;
    bool IsShown() const { return Which && Which->IsActiveAndEnabled() && Cover && Cover->ActiveInHierarchy(); }
};
std::vector<OverCover> overCovers;
bool LiesOverCover(const Canvas& canvas) {
    return std::ranges::any_of(overCovers,
                               [&](const OverCover& over) { return over.Which.Get() == &canvas && over.IsShown(); });
}

Placement LocalPlacement(const SceneObject& object) {
    const Quaternion& q = object.LocalRotation();
    const Vector3& scale = object.LocalScale();
    Placement local{scale.X, 0, 0, scale.Y, object.LocalPosition().XY()};
    // The part of the rotation that is visible in the plane, times the scale. After a quarter turn
    // around Z, XX and YY are 0, YX is 1 and XY is -1, so (1, 0) goes to (0, 1). Without a
    // rotation the values above are enough.
    if (q.X != 0 || q.Y != 0 || q.Z != 0) {
        local.XX = (1 - 2 * (q.Y * q.Y + q.Z * q.Z)) * scale.X;
        local.YX = 2 * (q.X * q.Y + q.W * q.Z) * scale.X;
        local.XY = 2 * (q.X * q.Y - q.W * q.Z) * scale.Y;
        local.YY = (1 - 2 * (q.X * q.X + q.Z * q.Z)) * scale.Y;
    }
    return local;
}

// The place on the screen of a canvas with its own drawing order. It is scaled to 0 if it can't be seen.
Placement CanvasPlacement(const Canvas& canvas, const Canvas::WorldView& world) {
    const SceneObject& object = canvas.Object();
    if (canvas.RenderMode != Canvas::Mode::World) {
        Ref<SceneObject> parent = object.Parent();
        return parent ? Placement::Of(*parent) * LocalPlacement(object) : LocalPlacement(object);
    }
    const auto place = world(object.Position());
    // With all factors 0, Back finds no point, so a canvas that can't be seen isn't touched
    // either.
    if (!place) return {0, 0, 0, 0, {}};
    // A canvas in the world always faces the screen: its rotation isn't used, and X gives the
    // scale for both directions.
    float scale = place->PixelsPerUnit * object.LossyScale().X;
    return {scale, 0, 0, scale, place->Point};
}

bool StandsInWorld(const InterfaceTree::Node& canvas) {
    return canvas.Top->RenderMode == Canvas::Mode::World;
}
bool IsSeenInWorld(const InterfaceTree::Node& canvas, const Placement& place) {
    return StandsInWorld(canvas) && place.XX != 0;
}

// The part of the screen in which a mask shows its content. For a rotated mask, it is the box around it.
InterfaceTree::Edges BoxOfMask(const InterfaceTree::Node& node) {
    const Rect area = node.Masks->Inset().Inside(node.Rectangle->Area());
    constexpr float Everywhere = InterfaceTree::Everywhere;
    // The edges start the wrong way round, so that the first corner sets all four of them.
    InterfaceTree::Edges box{Everywhere, Everywhere, -Everywhere, -Everywhere};
    for (const float x : {area.X, area.X + area.Width})
        for (const float y : {area.Y, area.Y + area.Height}) {
            const Vector2 at = node.ToScreen * Vector2{x, y};
            box = {std::min(box.Left, at.X), std::min(box.Bottom, at.Y), std::max(box.Right, at.X),
                   std::max(box.Top, at.Y)};
        }
    return box;
}
} // namespace

Placement Placement::operator*(const Placement& inner) const {
    // The inner placement is applied first. If the outer one doubles and starts at (10, 0), an
    // inner origin of (3, 0) ends up at (16, 0).
    return {XX * inner.XX + XY * inner.YX, XX * inner.XY + XY * inner.YY, YX * inner.XX + YY * inner.YX,
            YX * inner.XY + YY * inner.YY, *this * inner.Origin};
}

std::optional<Vector2> Placement::Back(Vector2 point) const {
    float determinant = XX * YY - XY * YX;
    // A placement that is flattened to a line or a point can't be reversed.
    if (std::abs(determinant) < 1e-12f) return std::nullopt;
    Vector2 from = point - Origin;
    return Vector2{(from.X * YY - from.Y * XY) / determinant, (from.Y * XX - from.X * YX) / determinant};
}

Placement Placement::Of(const SceneObject& object) {
    // Climbs the parents without using the list, and stops at a canvas in the world, whose place
    // comes from the camera and not from its parents.
    if (Ref<Canvas> canvas = Canvas::At(object); canvas && canvas->RenderMode == Canvas::Mode::World)
        return CanvasPlacement(*canvas, Canvas::ViewOfWorld());
    Ref<SceneObject> parent = object.Parent();
    return parent ? Of(*parent) * LocalPlacement(object) : LocalPlacement(object);
}

void InterfaceTree::Changed() {
    ++look;
    pending = Change::Objects;
}

void InterfaceTree::Moved(const SceneObject& object) {
    for (const SceneObject* at = &object; at; at = at->parent)
        if (at->rectangle && at->rectangle->hasCanvas) return PlaceChanged();
    // No canvas is at or above the object, but one below it may have moved along, so FollowWorld
    // has to look.
    hasMoved = true;
}

void InterfaceTree::Collect(SceneObject& object, int parent, Canvas& canvas) {
    // The entry is found by its index later on, because adding the children may move the whole
    // list in memory.
    int index = static_cast<int>(nodes.size());
    Node node{.Object = &object, .Rectangle = object.Rectangle(), .On = &canvas, .Parent = parent};
    node.Top = parent < 0 ? &canvas.Topmost() : nodes[parent].Top;
    for (Component* component : object.components) {
        if (!component->IsEnabled() || component->IsDestroyed()) continue;
        switch (component->RoleInInterface()) {
        case Component::InterfaceRole::Look:
            if (!node.Look) node.Look = static_cast<Graphic*>(component);
            break;
        case Component::InterfaceRole::Group: node.Group = static_cast<CanvasGroup*>(component); break;
        case Component::InterfaceRole::Mask: node.Masks = static_cast<Mask*>(component); break;
        case Component::InterfaceRole::None: break;
        }
    }
    nodes.push_back(node);
    object.placeInInterface = index;
    for (SceneObject* child : object.children) {
        if (!child->activeSelf) continue;
        Canvas* own = child->rectangle && child->rectangle->hasCanvas ? child->GetComponent<Canvas>().Get() : nullptr;
        // These canvases aren't drawn at this point of the order. Update begins with the one sort,
        // and the loop below adds the other behind its cover.
        if (own && (own->IsDrawnByItself() || LiesOverCover(*own))) continue;
        // A disabled canvas doesn't count, and its children belong to the canvas above.
        Collect(*child, index, own && own->IsEnabled() ? *own : canvas);
    }
    nodes[index].End = static_cast<int>(nodes.size());
    // Added after the cover and all its children, and so drawn over them. Such a canvas has no
    // parent in the list and lies behind the cover's End, but still within the End of the cover's
    // parents.
    for (const OverCover& over : overCovers)
        if (over.Cover.Get() == &object && over.IsShown()) Collect(over.Which->Object(), -1, *over.Which);
}

bool DrawOver(const Ref<Canvas>& canvas, const Ref<SceneObject>& cover) {
    // A canvas has at most one cover, so a new call replaces its earlier one.
    std::erase_if(overCovers,
                  [&](const OverCover& over) { return !over.Which || !over.Cover || over.Which == canvas; });
    const InterfaceTree::Node *own = InterfaceTree::Find(canvas->Object()), *below = InterfaceTree::Find(*cover);
    // Both pointers are into the same list, so comparing them compares the drawing order. A canvas
    // inside the cover also comes later, but other children of the cover may still be drawn over
    // it, so it needs the entry.
    if (own && below && own > below && !canvas->Object().IsChildOf(*cover)) return false;
    overCovers.push_back({canvas, cover});
    InterfaceTree::Changed();
    return true;
}

void InterfaceTree::Update() {
    // Reset before the work begins, so that a change reported during it is kept for the next call.
    const Change change = std::exchange(pending, Change::None);
    if (change == Change::None) return;
    const bool isNew = change == Change::Objects;
    if (isNew) {
        nodes.clear();
        for (Canvas* canvas : Canvas::Sorted()) Collect(canvas->Object(), -1, *canvas);
        hasMoved = false;
    }
    const Canvas::WorldView world = Canvas::ViewOfWorld();
    // End leads from one topmost entry to the next. If only places have changed, canvases in the
    // world are left to FollowWorld.
    for (size_t i = 0; i < nodes.size(); i = static_cast<size_t>(nodes[i].End))
        if (isNew || !StandsInWorld(nodes[i])) Place(i, CanvasPlacement(*nodes[i].On, world));
}
const std::vector<InterfaceTree::Node>& InterfaceTree::Nodes() {
    Update();
    return nodes;
}
const InterfaceTree::Node* InterfaceTree::Find(const SceneObject& object) {
    Update();
    const auto place = static_cast<size_t>(object.placeInInterface);
    // The object may have kept its place from an earlier list, where the number now belongs to
    // another object or is too large. A negative number becomes huge in the cast and is refused as
    // well.
    return place < nodes.size() && nodes[place].Object == &object ? &nodes[place] : nullptr;
}

// Whether the camera has moved, if nothing else has. That moves all canvases in the world, so the first visible one
// gives the answer.
static bool HasCameraMoved(const Canvas::WorldView& world) {
    for (size_t i = 0; i < nodes.size(); i = static_cast<size_t>(nodes[i].End)) {
        const Placement place = CanvasPlacement(*nodes[i].On, world);
        if (place != nodes[i].ToScreen) return true;
        // A visible canvas that stayed in place proves that the camera did, too. A hidden one
        // proves nothing, as its place is 0 before and after.
        if (IsSeenInWorld(nodes[i], place)) return false;
    }
    return false;
}

void InterfaceTree::FollowWorld() {
    Update();
    const Canvas::WorldView world = Canvas::ViewOfWorld();
    // The exchange stands first so that the mark is always cleared; the canvases are compared only
    // if it wasn't set.
    const bool hasAnythingMoved = std::exchange(hasMoved, false) || HasCameraMoved(world);
    if (!hasAnythingMoved) return;
    for (size_t i = 0; i < nodes.size(); i = static_cast<size_t>(nodes[i].End)) {
        const Placement place = CanvasPlacement(*nodes[i].On, world);
        const bool isElsewhere = place != nodes[i].ToScreen;
        if (isElsewhere) LookChanged();
        // Even if the canvas hasn't moved, something on it may have.
        if (isElsewhere || IsSeenInWorld(nodes[i], place)) Place(i, place);
    }
}

void InterfaceTree::EachUnder(Vector2 screenPoint, const std::function<bool(const Node&)>& call) {
    const std::vector<Node>& all = Nodes();
    // Goes backwards, because what is drawn last lies on top. The call must not cause the list to
    // be collected anew while this loop runs over it.
    for (auto node = all.rbegin(); node != all.rend(); ++node) {
        if (!node->Look || !node->Look->CatchesTouches() || !node->Touchable || !node->Rectangle) continue;
        const auto& [left, bottom, right, top] = node->Clip;
        // The left and lower edges belong to the area, the right and upper ones don't, so a point
        // on a shared edge is in only one of two neighbours.
        if (screenPoint.X < left || screenPoint.X >= right || screenPoint.Y < bottom || screenPoint.Y >= top) continue;
        std::optional<Vector2> point = node->ToScreen.Back(screenPoint);
        if (!point || !node->Rectangle->Area().Contains(*point) || !node->Look->IsTouchedAt(*point)) continue;
        // The receiver returns false once it has found what it wants, and nothing further below is
        // tried.
        if (!call(*node)) return;
    }
}

// Sets the values of a canvas with its own place in the drawing order.
void InterfaceTree::Begin(Node& canvas, const Placement& place) {
    canvas.ToScreen = place;
    canvas.Scale = canvas.Top->OwnScale();
    // For a canvas in the world the interface begins here. Nothing above it can fade or lock it.
    const SceneObject* above = StandsInWorld(canvas) && canvas.On == canvas.Top ? nullptr : canvas.Object->parent;
    // Such a canvas has no parent in the list from which to inherit, so the groups above it are
    // asked directly.
    canvas.Opacity = above ? CanvasGroup::OpacityOf(*above) : 1;
    canvas.Touchable = !above || CanvasGroup::AllowsTouches(*above);
    // Masks above a canvas with its own place in the order don't cut it.
    canvas.Clip = {-Everywhere, -Everywhere, Everywhere, Everywhere};
}
void InterfaceTree::Inherit(Node& node, const Node& above) {
    node.ToScreen = above.ToScreen * LocalPlacement(*node.Object);
    node.Scale = above.Scale;
    node.Opacity = above.Opacity;
    node.Touchable = above.Touchable;
    node.Clip = above.Clip;
    // A mask cuts only what is below it, not the object that carries it.
    if (!above.Masks || !above.Rectangle) return;
    const Edges mask = BoxOfMask(above), &clip = above.Clip;
    // Keeps what both areas share. If a clip from 0 to 100 meets a mask from 150 to 200, left is
    // 150 and right is 100, and no point is inside.
    node.Clip = {std::max(clip.Left, mask.Left), std::max(clip.Bottom, mask.Bottom), std::min(clip.Right, mask.Right),
                 std::min(clip.Top, mask.Top)};
}
void InterfaceTree::Place(size_t canvas, const Placement& place) {
    const auto end = static_cast<size_t>(nodes[canvas].End);
    for (size_t i = canvas; i < end; ++i) {
        Node& node = nodes[i];
        if (node.Parent < 0) // of DrawOver there may be other canvases amid this one
            Begin(node, i == canvas ? place : CanvasPlacement(*node.On, {}));
        else
            Inherit(node, nodes[node.Parent]);
        if (!node.Group) continue;
        // Applied after the inherited values and before the children read them, so groups
        // multiply: 0.5 within 0.5 gives 0.25. An inner group can't make touchable what an outer
        // one has locked.
        node.Opacity *= node.Group->Alpha();
        node.Touchable = node.Touchable && node.Group->TakesTouches();
    }
}
