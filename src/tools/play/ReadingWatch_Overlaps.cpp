// Finds texts of windows that overlap.
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "tools/play/Onlooker.h"
#include "tools/play/ReadingWatch.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
// The main screen doesn't count: names of figures in the field often overlap there.
bool IsInWindow(const SceneObject& object) {
    const Ref<UICon> window = object.GetComponentInParent<UICon>();
    return window && window != UIManager::instance->BaseScreenUI_;
}
struct Written {
    size_t Node;
    const Text* Label;
    Rect Ink; // the area of the letters in pixels; Y points upwards
};
Rect Common(const Rect& a, const Rect& b) {
    const float left = std::max(a.X, b.X), bottom = std::max(a.Y, b.Y);
    return {left, bottom, std::min(a.X + a.Width, b.X + b.Width) - left,
            std::min(a.Y + a.Height, b.Y + b.Height) - bottom};
}
Rect Clipped(const Rect& area, const InterfaceTree::Node& node) {
    const auto& [left, bottom, right, top] = node.Clip;
    return Common(area, {left, bottom, right - left, top - bottom});
}
std::vector<Written> AllWritten() {
    std::vector<Written> all;
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    for (size_t i = 0; i < nodes.size(); ++i) {
        const InterfaceTree::Node& node = nodes[i];
        const auto* label = dynamic_cast<const Text*>(node.Look);
        if (!label || Trim(label->PlainText()).empty() || node.Opacity * label->ShownColor().A < ReadingWatch::Faint)
            continue;
        if (!IsInWindow(*node.Object) || ReadingWatch::IsForMakers(*node.Object)) continue;
        const TextLayout& layout = label->Layout();
        const Rect box = node.Rectangle->ScreenBox(), bounds = layout.Bounds();
        if (layout.Box().X <= 0 || box.Width <= 0) continue;
        const float unit = box.Width / layout.Box().X;
        const Rect ink{box.X + bounds.X * unit, box.Y + box.Height - (bounds.Y + bounds.Height) * unit,
                       bounds.Width * unit, bounds.Height * unit};
        all.push_back({i, label, Clipped(ink, node)});
    }
    return all;
}
// Whether an opaque picture lies between the two texts and hides the lower one.
bool IsHiddenBetween(const Written& below, const Written& above, const Rect& common) {
    // The least opacity of such a picture, and the least part of the overlap that it must cover.
    constexpr float Solid = 0.75f, Nearly = 0.9f;
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    for (size_t i = below.Node + 1; i < above.Node; ++i) {
        const auto* image = dynamic_cast<const Image*>(nodes[i].Look);
        if (!image || nodes[i].Opacity * image->ShownColor().A < Solid) continue;
        const Rect cover = Common(Clipped(nodes[i].Rectangle->ScreenBox(), nodes[i]), common);
        if (cover.Width >= common.Width * Nearly && cover.Height >= common.Height * Nearly) return true;
    }
    return false;
}
// A small overlap is fine, since a line is higher than its letters.
bool IsMoreThanTouch(const Rect& common, float line) {
    constexpr float LeastWidth = 4, TallestLine = 24, RoomOfLine = 0.35f;
    return common.Width >= LeastWidth && common.Height >= std::min(line, TallestLine) * RoomOfLine;
}
} // namespace

void ReadingWatch::LookAtPicture() {
    if (!UIManager::instance) return; // the demo scene has no window manager
    const FramePart part(FramePart::OnlyScripts);
    InterfaceTree::FollowWorld();
    const std::vector<Written> all = AllWritten();
    for (size_t above = 0; above < all.size(); ++above)
        for (size_t below = 0; below < above; ++below) {
            const Rect common = Common(all[below].Ink, all[above].Ink);
            const float line = std::min(all[below].Ink.Height, all[above].Ink.Height);
            if (!IsMoreThanTouch(common, line)) continue;
            if (IsHiddenBetween(all[below], all[above], common)) continue;
            const auto& nodes = InterfaceTree::Nodes();
            Onlooker::Get().Find(fmt::format("Texts lie over each other: \"{}\" and \"{}\" ({})",
                                             all[below].Label->PlainText(), all[above].Label->PlainText(),
                                             NameForReaders(*nodes[all[above].Node].Object)));
        }
}
