// What can be seen of the interface now. Only FreeRoom and WindowsInSight use it.
#pragma once

#include "engine/ui/InterfaceTree.h"

constexpr float FaintInSight = 0.3f; // opacity below which something may be covered

// Whether nothing has to make room for a part of the interface.
bool IsLeftOut(const InterfaceTree::Node& node);
// Whether the node itself shows something.
bool CanBeSeen(const InterfaceTree::Node& node);
// A picture that takes touches covers what is below it. It is a window, a panel, or the dark area behind one.
bool CoversOthers(const InterfaceTree::Node& node);

// The visible box of a picture or of a label's words, in pixels from the lower left corner of the screen.
Rect BoxInSight(const InterfaceTree::Node& node);
// Whether anything of such a box is left on the screen.
inline bool HasArea(const Rect& box) {
    return box.Width > 1 && box.Height > 1;
}

// Calls a function for everything that can be seen, the lowest first. `except` and everything in it are left out.
template <typename Call>
void EachInSight(const SceneObject* except, Call call) {
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    for (size_t i = 0; i < nodes.size();) {
        const InterfaceTree::Node& node = nodes[i];
        if (node.Object == except || IsLeftOut(node)) {
            i = static_cast<size_t>(node.End); // skips everything below it
            continue;
        }
        if (CanBeSeen(node)) call(node);
        ++i;
    }
}
