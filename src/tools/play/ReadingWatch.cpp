#include "tools/play/ReadingWatch.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InputField.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "net/Requests.h"
#include "tools/DeveloperTools.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"

COMPONENT(ReadingWatch, Component, FIELDS(), ACTIONS())

namespace {
constexpr float Faint = 0.3f;

// What only the makers of the game see may be small and say nothing.
bool IsForMakers(const SceneObject& object) {
    for (const SceneObject* above = &object; above; above = above->Parent().Get())
        if (above->Name() == DeveloperTools::LayerName || above->Name() == "TestUIContainer") return true;
    return false;
}

// Names in the field that tell how their owners move.
bool ShowsMoves(const InterfaceTree::Node& node) {
    return GameMain::Instance && Game().gameOption && Game().gameOption->b_MoveTest_On_Name && node.Top &&
           node.Top->RenderMode == Canvas::Mode::World;
}

// Written for one line or a few, and now over what stands above and below.
bool BreaksOut(const TextLayout& words) {
    constexpr float Part = 0.5f; // of a line
    return words.LineCount() > 1 && words.Bounds().Height > words.Box().Y + words.ShownSize() * Part;
}
} // namespace

void ReadingWatch::Step() {
    const FramePart part(FramePart::OnlyScripts);
    constexpr double Pause = 1, Patience = 2;
    const double now = Clock::ExactRealTime();
    if (now < nextLook) return;
    nextLook = now + Pause;
    Faults wrong;
    ReadLabels(wrong);
    if (!Requests::IsLocked()) TryButtons(wrong);
    std::erase_if(known, [&](const auto& before) { return !wrong.contains(before.first); });
    for (const std::string& what : wrong)
        if (known[what].HasLasted(true, Patience)) Onlooker::Get().Find(what);
}

void ReadingWatch::ReadLabels(Faults& wrong) const {
    constexpr float FullHeight = 1080, Least = 17.5f;
    const float toFull = FullHeight / Input::ScreenSize().Y;
    InterfaceTree::FollowWorld(); // nobody may have drawn it for a while
    for (const InterfaceTree::Node& node : InterfaceTree::Nodes()) {
        const auto* label = dynamic_cast<const Text*>(node.Look);
        if (!label || label->PlainText().empty() || node.Opacity * label->ShownColor().A < Faint) continue;
        const float size = label->Layout().ShownSize() * std::hypot(node.ToScreen.XY, node.ToScreen.YY) * toFull;
        if (size < Least && size > 1 && !IsForMakers(*node.Object))
            wrong.insert(fmt::format("Words of {:.1f} pixels in full HD: {}", size, NameForReaders(*node.Object)));
        if (BreaksOut(label->Layout()) && !IsForMakers(*node.Object) && !ShowsMoves(node))
            wrong.insert("Words break into more lines than there is room for: " + NameForReaders(*node.Object));
    }
}

// --- Texts over each other

namespace {
// On the main screen names of those in the field pass over each other.
bool IsInWindow(const SceneObject& object) {
    const Ref<UICon> window = object.GetComponentInParent<UICon>();
    return window && window != UIManager::instance->BaseScreenUI_;
}
struct Written {
    size_t Node;
    const Text* Label;
    Rect Ink; // in pixels, upward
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
Rect PlaceOf(const InterfaceTree::Node& node) {
    const auto corners = node.Rectangle->WorldCorners();
    return {corners[0].X, corners[0].Y, corners[2].X - corners[0].X, corners[2].Y - corners[0].Y};
}
std::vector<Written> AllWritten() {
    std::vector<Written> all;
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    for (size_t i = 0; i < nodes.size(); ++i) {
        const InterfaceTree::Node& node = nodes[i];
        const auto* label = dynamic_cast<const Text*>(node.Look);
        if (!label || Trim(label->PlainText()).empty() || node.Opacity * label->ShownColor().A < Faint) continue;
        if (!IsInWindow(*node.Object) || IsForMakers(*node.Object)) continue;
        const TextLayout& layout = label->Layout();
        const Rect box = PlaceOf(node), bounds = layout.Bounds();
        if (layout.Box().X <= 0 || box.Width <= 0) continue;
        const float unit = box.Width / layout.Box().X;
        const Rect ink{box.X + bounds.X * unit, box.Y + box.Height - (bounds.Y + bounds.Height) * unit,
                       bounds.Width * unit, bounds.Height * unit};
        all.push_back({i, label, Clipped(ink, node)});
    }
    return all;
}
// Whether something that can't be seen through lies between two texts.
bool IsHiddenBetween(const Written& below, const Written& above, const Rect& common) {
    constexpr float Solid = 0.75f, Nearly = 0.9f; // all of it
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    for (size_t i = below.Node + 1; i < above.Node; ++i) {
        const auto* image = dynamic_cast<const Image*>(nodes[i].Look);
        if (!image || nodes[i].Opacity * image->ShownColor().A < Solid) continue;
        const Rect cover = Common(Clipped(PlaceOf(nodes[i]), nodes[i]), common);
        if (cover.Width >= common.Width * Nearly && cover.Height >= common.Height * Nearly) return true;
    }
    return false;
}
// Lines may touch; a line's height holds room above and below its letters.
bool IsMoreThanTouch(const Rect& common, float line) {
    constexpr float LeastWidth = 4, TallestLine = 24, RoomOfLine = 0.35f;
    return common.Width >= LeastWidth && common.Height >= std::min(line, TallestLine) * RoomOfLine;
}
} // namespace

void ReadingWatch::LookAtPicture() {
    if (!UIManager::instance) return; // a demonstration has no windows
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

// --- Pale buttons

namespace {
bool IsPaleButton(const InterfaceTree::Node& node) {
    const auto* look = dynamic_cast<const Image*>(node.Look);
    if (!look || !node.Touchable || node.Opacity * look->ShownColor().A < Faint) return false;
    const Ref<Control> button = node.Object->GetComponent<Control>();
    if (!button || button.As<InputField>()) return false;
    const bool isTinted = !look->TakesTouches && look->GetColor() == Control::DeadTint;
    return isTinted || (button->ShowsState && !button->Interactable());
}
// Its middle, unless that is scrolled out of sight.
std::optional<Vector2> WhereToPress(const InterfaceTree::Node& node) {
    const auto corners = node.Rectangle->WorldCorners();
    const Vector2 middle = ((corners[0] + corners[2]) / 2).XY();
    const auto& [left, bottom, right, top] = node.Clip;
    const bool isSeen = middle.X >= left && middle.X <= right && middle.Y >= bottom && middle.Y <= top;
    return isSeen ? std::optional(middle) : std::nullopt;
}
// Something lies over the button, or a press is answered: by its reason, or by what it lies on.
bool IsCoveredOrAnswers(const InterfaceTree::Node& button, Vector2 point) {
    const Ref<SceneObject> touched = Pointer::TopUnder(point);
    if (!touched) return false;
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    const auto place = std::ranges::find(nodes, touched.Get(), &InterfaceTree::Node::Object) - nodes.begin();
    if (place >= button.End) return true;
    const Ref<Control> pressed = touched->GetComponentInParent<Control>();
    return pressed && (pressed->HasWhyDead() || pressed->Interactable());
}
} // namespace

void ReadingWatch::TryButtons(Faults& wrong) const {
    for (const InterfaceTree::Node& node : InterfaceTree::Nodes()) {
        if (!IsPaleButton(node) || IsForMakers(*node.Object)) continue;
        const std::optional<Vector2> point = WhereToPress(node);
        if (point && !IsCoveredOrAnswers(node, *point))
            wrong.insert("A pale button doesn't say why: " + NameForReaders(*node.Object));
    }
}
