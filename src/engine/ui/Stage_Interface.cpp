// Draws the interface: each element at its place on the screen, in its scale and clip.
#include "engine/ui/Stage.h"

#include "engine/FrameTimes.h"
#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/draw/Painter.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Mask.h"
#include "engine/ui/RectTransform.h"

#include <numbers>

namespace {
// Moves the painter to the upper left corner of a rectangle. Most rectangles are neither turned nor mirrored.
void EnterRectangle(Painter& painter, const Placement& place, const Rect& area, float scale, float screenHeight) {
    Vector2 corner = place * Vector2{area.X, area.Y + area.Height};
    painter.Translate({corner.X / scale, (screenHeight - corner.Y) / scale});
    float x = place.XX, y = place.YY;
    if (place.XY != 0 || place.YX != 0) {
        painter.Rotate(std::atan2(-place.YX, place.XX) * 180 / std::numbers::pi_v<float>);
        x = std::hypot(place.XX, place.YX);
        y = x > 0 ? (place.XX * place.YY - place.XY * place.YX) / x : 0;
    }
    if (x != scale || y != scale) painter.Scale({x / scale, y / scale});
}

// The scale and the clip that are set in the painter. Most elements have the same ones as the element before.
struct Surround {
    float Scale;
    InterfaceTree::Edges Clip;
    bool operator==(const Surround&) const = default;
};
void SetSurround(Painter& painter, const Surround& wanted, std::optional<Surround>& last) {
    if (last == wanted) return;
    // All canvases of the screen have the same scale, at which their pixels are kept. Canvases in the world have other
    // ones.
    if (!last || last->Scale != wanted.Scale)
        painter.Begin(wanted.Scale); // this also removes the clip
    else
        painter.Restore();
    last = wanted;
    painter.Save();
    const auto& [left, bottom, right, top] = wanted.Clip;
    const float scale = wanted.Scale, height = static_cast<float>(painter.Height());
    if (right < InterfaceTree::Everywhere)
        painter.Clip({left / scale, (height - top) / scale, (right - left) / scale, (top - bottom) / scale});
}

void DrawCanvases(Painter& painter, bool inWorld) {
    FramePart part("the interface");
    InterfaceTree::FollowWorld();
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    part.Lap([] { return "as it stands"; });
    const float height = static_cast<float>(painter.Height());
    std::optional<Surround> around;
    // Canvases in the world come first in the list.
    const auto others = std::ranges::find_if(
        nodes, [](const InterfaceTree::Node& node) { return node.Top->RenderMode != Canvas::Mode::World; });
    for (auto at = inWorld ? nodes.begin() : others, end = inWorld ? others : nodes.end(); at != end; ++at) {
        const InterfaceTree::Node& node = *at;
        if (!node.Look || !node.Rectangle || node.Opacity <= 0) continue;
        if (node.Masks && !node.Masks->ShowsPicture) continue;
        SetSurround(painter, {node.Scale, node.Clip}, around);
        Rect area = node.Rectangle->Area();
        painter.Save();
        EnterRectangle(painter, node.ToScreen, area, node.Scale, height);
        painter.Fade(node.Opacity);
        Guarded("Draw", [&] { node.Look->Draw(painter, {area.Width, area.Height}); });
        painter.Restore();
        part.Lap([&] { return node.Look->Object().Name(); });
    }
    painter.Begin();
}
} // namespace

void DrawCanvasesInWorld(Painter& painter) {
    DrawCanvases(painter, true);
}
void DrawInterface(Painter& painter) {
    DrawCanvases(painter, false);
}
