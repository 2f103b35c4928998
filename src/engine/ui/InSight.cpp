/*
 * Tells which nodes of the interface can be seen, which of them cover others, and which box they
 * take up on the screen. IsLeftOut rules out whole branches, CanBeSeen single nodes. CoversOthers
 * and BoxInSight use the node's look or rectangle unchecked, so they need a node that has passed
 * CanBeSeen.
 */
#include "engine/ui/InSight.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

// Canvases in the field don't count, nor do the numbers that rise from it, and neither does what has nearly faded.
bool IsLeftOut(const InterfaceTree::Node& node) {
    // Only a root is asked for its canvas mode. That is enough, because EachInSight skips
    // everything below a node that is left out.
    const bool isOfField =
        (node.Parent < 0 && node.On->RenderMode == Canvas::Mode::World) || (node.Group && node.Group->IsOfField);
    return isOfField || node.Opacity < FaintInSight;
}
bool CanBeSeen(const InterfaceTree::Node& node) {
    // Both opacities count together: 0.5 * 0.5 = 0.25 is already too faint.
    return node.Look && node.Rectangle && node.Opacity * node.Look->ShownColor().A >= FaintInSight;
}
bool CoversOthers(const InterfaceTree::Node& node) {
    return node.Look->TakesTouches && node.Touchable && dynamic_cast<const Image*>(node.Look);
}

static Rect OnScreen(const InterfaceTree::Node& node, const Rect& part) {
    const Vector2 a = node.ToScreen * Vector2{part.X, part.Y},
                  b = node.ToScreen * Vector2{part.X + part.Width, part.Y + part.Height};
    const auto& [left, bottom, right, top] = node.Clip;
    // The corners are sorted, as the transform may swap them. A box wholly outside the clip gets a
    // negative size, which HasArea rejects.
    const float fromX = std::max(std::min(a.X, b.X), left), fromY = std::max(std::min(a.Y, b.Y), bottom);
    return {fromX, fromY, std::min(std::max(a.X, b.X), right) - fromX, std::min(std::max(a.Y, b.Y), top) - fromY};
}
Rect BoxInSight(const InterfaceTree::Node& node) {
    const Rect area = node.Rectangle->Area();
    if (dynamic_cast<const Image*>(node.Look)) return OnScreen(node, area);
    const auto* label = dynamic_cast<const Text*>(node.Look);
    if (!label || label->GetText().empty()) return {};
    const Rect ink = label->Layout().Bounds(); // measured from the upper left corner
    // Turns y around: in an area 40 high from 0, words 10 high that begin 5 below the top have
    // their lower edge at 40 - 5 - 10 = 25.
    return OnScreen(node, {area.X + ink.X, area.Y + area.Height - ink.Y - ink.Height, ink.Width, ink.Height});
}
