#include "engine/ui/WindowsInSight.h"

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/InSight.h"
#include "engine/ui/Input.h"

WindowsInSight::WindowsInSight(const std::function<bool(const std::string& sprite)>& isGround) {
    constexpr float Dims = 0.9f; // part of the screen's area from which on a cover dims everything
    const Vector2 screen = Input::ScreenSize();
    EachInSight(nullptr, [&](const InterfaceTree::Node& node) {
        if (!CoversOthers(node)) return;
        const Rect box = BoxInSight(node);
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
static float OpacityWithin(const std::vector<InterfaceTree::Node>& nodes, size_t part, size_t node) {
    float opacity = nodes[node].Look->ShownColor().A;
    for (size_t above = node; above != part; above = static_cast<size_t>(nodes[above].Parent))
        if (nodes[above].Group) opacity *= nodes[above].Group->Alpha();
    return opacity;
}

bool WindowsInSight::Covers(const SceneObject& part, float edge) const {
    if (grounds.empty()) return false;
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    const auto root = std::ranges::find(nodes, &part, &InterfaceTree::Node::Object);
    if (root == nodes.end()) return false;
    const auto first = static_cast<size_t>(root - nodes.begin()), end = static_cast<size_t>(root->End);
    if (grounds.back().Node < end) return false;
    for (size_t i = first; i < end; ++i) {
        const InterfaceTree::Node& node = nodes[i];
        if (!node.Look || !node.Rectangle || OpacityWithin(nodes, first, i) < FaintInSight) continue;
        const Rect box = BoxInSight(node);
        if (box.Width <= 2 * edge || box.Height <= 2 * edge) continue;
        const Rect inner{box.X + edge, box.Y + edge, box.Width - 2 * edge, box.Height - 2 * edge};
        for (const Ground& ground : grounds)
            if (ground.Node >= end && ground.Box.Overlaps(inner)) return true;
    }
    return false;
}
