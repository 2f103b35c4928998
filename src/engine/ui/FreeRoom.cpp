#include "engine/ui/FreeRoom.h"

#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

namespace {
using Node = InterfaceTree::Node;
constexpr float Faint = 0.3f; // opacity below which something may be covered
constexpr float Apart = 0.5f; // pixels that things keep from each other

// Canvases in the field don't count, nor do the numbers that rise from it, and neither does what has nearly faded.
bool IsLeftOut(const Node& node) {
    const bool isOfField =
        (node.Parent < 0 && node.On->RenderMode == Canvas::Mode::World) || (node.Group && node.Group->IsOfField);
    return isOfField || node.Opacity < Faint;
}

bool CanBeSeen(const Node& node) {
    return node.Look && node.Rectangle && node.Opacity * node.Look->ShownColor().A >= Faint;
}

// A picture that takes touches covers what is below it. It is a window, a panel, or the dark area behind one.
bool CoversOthers(const Node& node) {
    return node.Look->TakesTouches && node.Touchable && dynamic_cast<const Image*>(node.Look);
}

// Whether anything of a box is left on the screen.
bool HasArea(const Rect& box) {
    return box.Width > 1 && box.Height > 1;
}

// Calls a function for everything that can be seen, the lowest first. `except` and everything in it are left out.
template <typename Call>
void EachInSight(const SceneObject* except, Call call) {
    const std::vector<Node>& nodes = InterfaceTree::Nodes();
    for (size_t i = 0; i < nodes.size();) {
        const Node& node = nodes[i];
        if (node.Object == except || IsLeftOut(node)) {
            i = static_cast<size_t>(node.End); // skips everything below it
            continue;
        }
        if (CanBeSeen(node)) call(node);
        ++i;
    }
}

// The visible box of a part of a node, in pixels.
Rect OnScreen(const Node& node, const Rect& part) {
    const Vector2 a = node.ToScreen * Vector2{part.X, part.Y},
                  b = node.ToScreen * Vector2{part.X + part.Width, part.Y + part.Height};
    const auto& [left, bottom, right, top] = node.Clip;
    const float fromX = std::max(std::min(a.X, b.X), left), fromY = std::max(std::min(a.Y, b.Y), bottom);
    return {fromX, fromY, std::min(std::max(a.X, b.X), right) - fromX, std::min(std::max(a.Y, b.Y), top) - fromY};
}

// The box of a label's text or of something that can be pressed. Nothing for backgrounds, frames and invisible pictures
// that only take touches.
std::optional<Rect> UsedBox(const Node& node) {
    constexpr float Large = 0.2f, Small = 0.15f; // parts of the screen's width; larger pictures are backgrounds
    const float wide = Input::ScreenSize().X;
    const Rect area = node.Rectangle->Area();
    if (const auto* label = dynamic_cast<const Text*>(node.Look)) {
        if (label->GetText().empty()) return {};
        const Rect ink = label->Layout().Bounds(); // measured from the upper left corner
        return OnScreen(node, {area.X + ink.X, area.Y + area.Height - ink.Y - ink.Height, ink.Width, ink.Height});
    }
    const auto* picture = dynamic_cast<const Image*>(node.Look);
    if (!picture || picture->SpriteName().empty()) return {};
    const Rect box = OnScreen(node, area);
    const bool isControl = static_cast<bool>(node.Object->GetComponent<Control>());
    const float most = wide * (isControl ? Large : Small);
    return box.Width <= most && box.Height <= most ? std::optional(box) : std::nullopt;
}
} // namespace

FreeRoom::FreeRoom(const SceneObject* guest) : guest(guest) {
    constexpr float Opaque = 0.95f;
    EachInSight(guest, [&](const Node& node) {
        if (CoversOthers(node)) {
            const bool hidesAll = node.Opacity * node.Look->ShownColor().A >= Opaque;
            Cover(OnScreen(node, node.Rectangle->Area()), hidesAll);
        }
        const std::optional<Rect> box = UsedBox(node);
        if (box && HasArea(*box)) parts.push_back({*box, node.Object});
    });
}

// Everything below the cover is hidden or, if the cover is transparent, dimmed.
void FreeRoom::Cover(const Rect& cover, bool hidesAll) {
    const auto isCovered = [&](const Rect& box) { return cover.Contains(box.Center()); };
    if (hidesAll) {
        std::erase_if(dimmed, isCovered);
    } else {
        for (const Part& part : parts)
            if (isCovered(part.Box)) dimmed.push_back(part.Box);
    }
    std::erase_if(parts, [&](const Part& part) { return isCovered(part.Box); });
}

void FreeRoom::KeepOffPanels() {
    // The rings and sparks in the middle of the screen may be covered.
    const Vector2 middle = Input::ScreenSize() * 0.5f;
    std::erase_if(parts, [&](const Part& part) {
        return part.Object && part.Box.Contains(middle) && part.Object->GetComponent<Image>() &&
               !part.Object->GetComponent<Control>();
    });
    for (const Rect& box : BoxesOverField(guest))
        if (!box.Contains(middle)) parts.push_back({box, nullptr});
}
std::vector<Rect> FreeRoom::BoxesOverField(const SceneObject* guest) {
    constexpr float Panel = 0.12f, Whole = 0.9f; // parts of the screen's area; larger pictures don't count
    const Vector2 screen = Input::ScreenSize();
    std::vector<Rect> boxes;
    EachInSight(guest, [&](const Node& node) {
        const bool isPicture = dynamic_cast<const Image*>(node.Look);
        const std::optional<Rect> box = isPicture ? OnScreen(node, node.Rectangle->Area()) : UsedBox(node);
        if (!box || !HasArea(*box)) return;
        const float most = CoversOthers(node) ? Whole : Panel;
        if (box->Width * box->Height > most * screen.X * screen.Y) return;
        if (std::ranges::none_of(boxes, [&](const Rect& other) { return other.Holds(*box); })) boxes.push_back(*box);
    });
    return boxes;
}

void FreeRoom::LeaveOutGroundsOf(const Rect& thing) {
    constexpr float Larger = 1.4f, Same = 2;
    std::vector<Vector2> grounds;
    for (const Part& part : parts) {
        const Rect& box = part.Box;
        if (box.Contains(thing.Center()) && box.Width >= thing.Width && box.Height >= thing.Height &&
            box.Width * box.Height > Larger * thing.Width * thing.Height)
            grounds.push_back({box.Width, box.Height});
    }
    std::erase_if(parts, [&](const Part& part) {
        return std::ranges::any_of(grounds, [&](Vector2 size) {
            return std::abs(size.X - part.Box.Width) < Same && std::abs(size.Y - part.Box.Height) < Same;
        });
    });
}

const FreeRoom::Part* FreeRoom::Under(const Rect& box) const {
    for (const Part& part : parts)
        if (part.Box.Overlaps(box)) return &part;
    return nullptr;
}

bool FreeRoom::IsEmpty(const Rect& box) const {
    return !Under(box) && std::ranges::none_of(dimmed, [&](const Rect& other) { return other.Overlaps(box); });
}

int FreeRoom::CountUnder(const Rect& box) const {
    return static_cast<int>(std::ranges::count_if(parts, [&](const Part& part) { return part.Box.Overlaps(box); }) +
                            std::ranges::count_if(dimmed, [&](const Rect& other) { return other.Overlaps(box); }));
}

Rect FreeRoom::Nearest(const Rect& box) const {
    constexpr float Level = 8; // a step to the side counts an eighth of a step up or down
    if (!Under(box)) return box;
    const Vector2 screen = Input::ScreenSize();
    // Pixels from one tried place to the next one above it; to the side it is twice as many.
    const float step = screen.Y / 120;
    Rect best = box;
    float shortest = std::numeric_limits<float>::max();
    for (float y = step; y + box.Height + step <= screen.Y; y += step)
        for (float x = step, next = 0; x + box.Width + step <= screen.X; x = next) {
            next = x + step * 2;
            const float way = std::abs(y - box.Y) + std::abs(x - box.X) / Level;
            const Rect place{x, y, box.Width, box.Height};
            if (way >= shortest) continue;
            if (const Part* part = Under(place)) {
                // All places up to there would cover the same part.
                while (next < part->Box.X + part->Box.Width) next += step * 2;
                continue;
            }
            shortest = way;
            best = place;
        }
    return best;
}

std::optional<Rect> FreeRoom::Aside(const Rect& box) const {
    std::vector<float> places{box.X};
    const auto besides = [&](const Rect& other) {
        if (other.Y >= box.Y + box.Height || other.Y + other.Height <= box.Y) return;
        places.push_back(other.X - box.Width - Apart);
        places.push_back(other.X + other.Width + Apart);
    };
    for (const Part& part : parts) besides(part.Box);
    for (const Rect& other : dimmed) besides(other);
    std::ranges::sort(places, {}, [&](float x) { return std::abs(x - box.X); });
    for (const float x : places) {
        const Rect place{x, box.Y, box.Width, box.Height};
        if (x >= 0 && x + box.Width <= Input::ScreenSize().X && IsEmpty(place)) return place;
    }
    return {};
}

std::optional<Rect> FreeRoom::Below(const Rect& box) const {
    const Part* widest = nullptr;
    for (const Part& part : parts)
        if (part.Box.Overlaps(box) && (!widest || part.Box.Width > widest->Box.Width)) widest = &part;
    if (!widest) return box;
    Rect place{widest->Box.Center().X - box.Width / 2, box.Y, box.Width, box.Height};
    for (const Part* above = widest; above; above = Under(place)) // moves further down each time
        place.Y = above->Box.Y - box.Height - Apart;
    const bool isOnScreen = place.X >= 0 && place.Y >= 0 && place.X + place.Width <= Input::ScreenSize().X;
    return isOnScreen ? std::optional(place) : std::nullopt;
}

void FreeRoom::Settle(SceneObject& guest, const std::optional<Rect>& somebody) {
    const Rect now = guest.Rectangle()->ScreenBox();
    FreeRoom room(&guest);
    room.KeepOffPanels();
    if (somebody) room.KeepOff(*somebody);
    const Rect free = room.Nearest(now);
    const Vector3 place = guest.Position();
    if (free != now) guest.SetPosition({place.X + free.X - now.X, place.Y + free.Y - now.Y, 0});
}

// --- Windows

WindowsInSight::WindowsInSight(const std::function<bool(const std::string& sprite)>& isGround) {
    constexpr float Dims = 0.9f; // part of the screen's area from which on a cover dims everything
    const Vector2 screen = Input::ScreenSize();
    EachInSight(nullptr, [&](const Node& node) {
        if (!CoversOthers(node)) return;
        const Rect box = OnScreen(node, node.Rectangle->Area());
        if (!HasArea(box)) return;
        const float size = box.Width * box.Height / (screen.X * screen.Y);
        if (size >= Dims) {
            isDimmed = true;
        } else if (isGround(static_cast<const Image*>(node.Look)->SpriteName())) {
            largest = std::max(largest, size);
            grounds.push_back({static_cast<size_t>(&node - InterfaceTree::Nodes().data()), box});
        }
    });
}

bool WindowsInSight::IsScreenDimmed() {
    const auto none = [](const std::string&) { return false; }; // the backgrounds of windows don't matter for this
    return WindowsInSight(none).isDimmed;
}

// The opacity of a node within a part of the interface, without the groups above that part.
static float OpacityWithin(const std::vector<Node>& nodes, size_t part, size_t node) {
    float opacity = nodes[node].Look->ShownColor().A;
    for (size_t above = node; above != part; above = static_cast<size_t>(nodes[above].Parent))
        if (nodes[above].Group) opacity *= nodes[above].Group->Alpha();
    return opacity;
}

bool WindowsInSight::Cover(const SceneObject& part, float edge) const {
    if (grounds.empty()) return false;
    const std::vector<Node>& nodes = InterfaceTree::Nodes();
    const auto root = std::ranges::find(nodes, &part, &Node::Object);
    if (root == nodes.end()) return false;
    const auto first = static_cast<size_t>(root - nodes.begin()), end = static_cast<size_t>(root->End);
    if (grounds.back().Node < end) return false;
    for (size_t i = first; i < end; ++i) {
        const Node& node = nodes[i];
        if (!node.Look || !node.Rectangle || OpacityWithin(nodes, first, i) < Faint) continue;
        const auto* picture = dynamic_cast<const Image*>(node.Look);
        const auto box = picture ? OnScreen(node, node.Rectangle->Area()) : UsedBox(node).value_or(Rect());
        if (box.Width <= 2 * edge || box.Height <= 2 * edge) continue;
        const Rect inner{box.X + edge, box.Y + edge, box.Width - 2 * edge, box.Height - 2 * edge};
        for (const Ground& ground : grounds)
            if (ground.Node >= end && ground.Box.Overlaps(inner)) return true;
    }
    return false;
}
