#include "engine/ui/WindowsInSight.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/InSight.h"
#include "engine/ui/Input.h"
#include "engine/ui/Text.h"

// Several parts of the game ask in the same frame, and looking goes through all that is shown.
const WindowsInSight& WindowsInSight::Now() {
    static WindowsInSight seen;
    static uint64_t version = 0; // that of the interface when it was looked at
    if (version != InterfaceTree::LookVersion()) {
        version = InterfaceTree::LookVersion();
        seen = Look();
    }
    return seen;
}

WindowsInSight WindowsInSight::Look() {
    constexpr float Dims = 0.9f; // part of the screen's area from which on a cover dims everything
    const Vector2 screen = Input::ScreenSize();
    WindowsInSight seen;
    EachInSight(nullptr, [&](const InterfaceTree::Node& node) {
        if (!CoversOthers(node)) return;
        const bool isBackground = static_cast<const Image*>(node.Look)->IsBackground;
        if (!isBackground && seen.isDimmed) return; // it could only dim the screen
        const Rect box = BoxInSight(node);
        if (!HasArea(box)) return;
        const float size = box.Width * box.Height / (screen.X * screen.Y);
        if (size >= Dims) {
            seen.isDimmed = true;
        } else if (isBackground) {
            seen.largest = std::max(seen.largest, size);
            seen.grounds.push_back({static_cast<size_t>(&node - InterfaceTree::Nodes().data()), box});
        }
    });
    return seen;
}

// The opacity of a node within a part of the interface, without the groups above that part.
static float OpacityWithin(const std::vector<InterfaceTree::Node>& nodes, size_t part, size_t node) {
    float opacity = nodes[node].Look->ShownColor().A;
    for (size_t above = node; above != part; above = static_cast<size_t>(nodes[above].Parent))
        if (nodes[above].Group) opacity *= nodes[above].Group->Alpha();
    return opacity;
}

bool WindowsInSight::Covers(const SceneObject& part, float edge) const {
    const InterfaceTree::Node* root = grounds.empty() ? nullptr : InterfaceTree::Find(part);
    if (!root) return false;
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    const auto first = static_cast<size_t>(root - nodes.data()), end = static_cast<size_t>(root->End);
    if (grounds.back().Node < end) return false;
    const auto isCovered = [&](const InterfaceTree::Node& node) {
        const Rect box = BoxInSight(node);
        if (box.Width <= 2 * edge || box.Height <= 2 * edge) return false;
        const Rect inner{box.X + edge, box.Y + edge, box.Width - 2 * edge, box.Height - 2 * edge};
        return std::ranges::any_of(
            grounds, [&](const Ground& ground) { return ground.Node >= end && ground.Box.Overlaps(inner); });
    };
    // Pictures come first: words that have changed while they were hidden would have to be measured anew, and that
    // takes far longer than all else here.
    for (const bool areWords : {false, true})
        for (size_t i = first; i < end; ++i) {
            const InterfaceTree::Node& node = nodes[i];
            if (!node.Look || !node.Rectangle) continue;
            const bool isText = dynamic_cast<const Text*>(node.Look) != nullptr;
            if (isText == areWords && OpacityWithin(nodes, first, i) >= FaintInSight && isCovered(node)) return true;
        }
    return false;
}
