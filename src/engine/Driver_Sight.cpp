#include "engine/Driver_Sight.h"

#include "engine/ClassInfo.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/TextTools.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/WholeRows.h"

List<std::string> Driver::ReadingsOf(const std::string& text) {
    return Readings ? Readings(text) : List<std::string>{text};
}

// --- Points and labels

// Scripts give points as if the screen had this size, whatever its real size is. They count from its top, as in
// pictures.
constexpr Vector2 ScreenOfScripts{1280, 720};

std::optional<Vector2> ReadPoint(const std::string& word) {
    Vector2 point;
    if (word.empty() || !std::isdigit(static_cast<unsigned char>(word[0]))) return std::nullopt;
    if (!Describe::ParseVector(word, &point.X, 2)) return std::nullopt;
    const Vector2 screen = Input::ScreenSize();
    return Vector2{point.X * screen.X / ScreenOfScripts.X, screen.Y - point.Y * screen.Y / ScreenOfScripts.Y};
}

namespace {
// Finds the best label that contains the text: a visible one is better than a faded one, then the exact text is better
// than a part of a longer one, and then the topmost is best. `words` returns the text of a label.
Ref<Text> BestOf(const std::vector<Ref<Text>>& labels, const std::string& text,
                 const std::string& (Text::*words)() const) {
    struct Rank {
        bool IsSeen, IsWhole;
        auto operator<=>(const Rank&) const = default;
    };
    Ref<Text> found;
    Rank best{};
    for (const Ref<Text>& label : labels) { // from back to front
        const std::string& written = (label.Get()->*words)();
        if (!Contains(written, text)) continue;
        const Rank rank{CanvasGroup::OpacityOf(label->Object()) > 0, written == text};
        if (found && rank < best) continue;
        found = label;
        best = rank;
    }
    return found;
}
// A quick check before the slow search, since a script that waits asks in every frame. The interface is only a small
// part of the scene.
bool IsAnywhere(const List<std::string>& readings) {
    return std::ranges::any_of(InterfaceTree::Nodes(), [&](const InterfaceTree::Node& node) {
        const auto* label = dynamic_cast<const Text*>(node.Look);
        return label && std::ranges::any_of(readings, [&](const std::string& reading) {
                   return Contains(label->GetText(), reading) || Contains(label->PlainText(), reading);
               });
    });
}
} // namespace

// The script's text may be the one that was set, or the one that is shown, in which particles are chosen and marks for
// colours are left out.
Ref<Text> FindLabel(const std::string& text) {
    const List<std::string> readings = Driver::ReadingsOf(text);
    if (!IsAnywhere(readings)) return {};
    std::vector<Ref<Text>> labels;
    for (SceneObject* root : SceneObject::Roots())
        for (const Ref<Text>& label : root->GetComponentsInChildren<Text>())
            if (label->IsEnabled() && !label->GetText().empty()) labels.push_back(label);
    for (const std::string& reading : readings) {
        if (const Ref<Text> found = BestOf(labels, reading, &Text::GetText)) return found;
        if (const Ref<Text> found = BestOf(labels, reading, &Text::PlainText)) return found;
    }
    return {};
}

std::string TextsInView() {
    std::string texts;
    for (SceneObject* root : SceneObject::Roots())
        for (const Ref<Text>& label : root->GetComponentsInChildren<Text>())
            if (!label->GetText().empty() && label->IsEnabled())
                texts += (texts.empty() ? "" : " | ") + label->GetText();
    return texts;
}

// --- Elements

// The ways in which a word can name an element. The surest one is tried first.
enum class NamedBy { Name, Words, PartOfWords, Picture };
static bool IsNamed(const InterfaceTree::Node& node, const std::string& what, NamedBy by) {
    const std::string& name = node.Object->Name();
    // Lists copy their first row for the others.
    if (by == NamedBy::Name) return name == what || name == what + "(Clone)";
    const auto* image = dynamic_cast<const Image*>(node.Look);
    if (by == NamedBy::Picture) return image && image->SpriteName() == what;
    const auto* label = dynamic_cast<const Text*>(node.Look);
    return label && (by == NamedBy::Words ? label->PlainText() == what : Contains(label->PlainText(), what));
}
// The element farthest back that the word names, or the third from there if the word ends with #3. Searches below an
// object, or everything that is shown.
static Ref<SceneObject> FindFromBack(const std::string& word, const Ref<SceneObject>& below) {
    const size_t mark = word.rfind('#');
    const std::optional<int> place = mark == word.npos ? std::nullopt : ParseNumber<int>(word.substr(mark + 1));
    const List<std::string> readings = Driver::ReadingsOf(place ? word.substr(0, mark) : word);
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    const InterfaceTree::Node *from = nodes.data(), *to = from + nodes.size();
    if (below) {
        from = InterfaceTree::Find(*below);
        if (!from) return {};
        to = nodes.data() + from->End;
    }
    for (const NamedBy by : {NamedBy::Name, NamedBy::Words, NamedBy::PartOfWords, NamedBy::Picture})
        for (const std::string& what : readings) {
            int left = place.value_or(1);
            for (auto node = from; node != to; ++node) {
                if (!node->Rectangle || node->Opacity <= 0 || !IsNamed(*node, what, by)) continue;
                --left;
                if (left == 0) return node->Object;
            }
        }
    return {};
}
// Where an element is pressed: in its middle or near one of its edges. A script needs an edge for the end of a slider,
// or for the dark background that a window's panel covers in the middle.
struct Aim {
    std::string What;
    Vector2 Part{0.5f, 0.5f};
};
static Aim AimOf(const std::string& word) {
    static const std::pair<std::string, Vector2> edges[] = {{"left of ", {0.1f, 0.5f}},
                                                            {"right of ", {0.9f, 0.5f}},
                                                            {"top of ", {0.5f, 0.9f}},
                                                            {"bottom of ", {0.5f, 0.1f}}};
    for (const auto& [edge, part] : edges)
        if (word.starts_with(edge)) return {word.substr(edge.size()), part};
    return {word};
}
// Of several elements, a text alone names the one on top, since a dialog may say the same as the window behind it. All
// other words count from the back, where a list has its first row.
Ref<SceneObject> FindElement(const std::string& phrase) {
    const std::string word = AimOf(phrase).What;
    if (const size_t of = word.find(Of); of != word.npos) {
        // The thing is below its owner in the tree, or beside it. So this searches the smallest part of the screen that
        // holds both.
        Ref<SceneObject> around = FindElement(word.substr(of + std::strlen(Of)));
        for (; around && !around->GetComponent<Canvas>(); around = around->Parent())
            if (const Ref<SceneObject> found = FindFromBack(word.substr(0, of), around)) return found;
        return {};
    }
    // An object's exact name counts before all texts. That of a copied row, such as "Row(Clone)", counts behind them.
    const Ref<SceneObject> named = SceneObject::Find(word);
    if (named && named->Rectangle()) return named;
    if (const Ref<Text> onTop = FindLabel(word)) return &onTop->Object();
    return FindFromBack(word, {});
}
bool BringIntoView(const std::string& word) {
    const FramePart part(FramePart::OnlyScripts);
    if (ReadPoint(word)) return false;
    bool hasMoved = false;
    const Ref<SceneObject> object = FindElement(word);
    for (Ref<SceneObject> around = object; around; around = around->Parent())
        if (const Ref<WholeRows> list = around->GetComponent<WholeRows>())
            hasMoved = list->Reveal(*object->Rectangle()) || hasMoved;
    return hasMoved;
}

// --- What a press reaches

// Describes an object for whoever corrects the script: its path, beginning with the window, and the text on it.
static std::string PlaceOf(const SceneObject& object) {
    std::string path = object.Name();
    for (Ref<SceneObject> above = object.Parent(); above && !above->GetComponent<Canvas>(); above = above->Parent())
        path = above->Name() + "/" + path;
    for (const Ref<Text>& label : object.GetComponentsInChildren<Text>())
        if (!label->PlainText().empty()) return fmt::format("{} \"{}\"", path, label->PlainText());
    return path;
}

// Whether a press on the object, or on one above it in the tree, does something.
static bool TakesPresses(Ref<SceneObject> object) {
    for (; object; object = object->Parent())
        for (const Ref<Component>& part : object->Components()) {
            const auto* click = dynamic_cast<const PointerClickHandler*>(part.Get());
            const bool isMeant = (click && click->WantsClicks()) || dynamic_cast<const PointerDownHandler*>(part.Get());
            if (isMeant && part->IsActiveAndEnabled()) return true;
        }
    return false;
}

std::string Driver::WhatCoversField(Vector2 point) {
    const Ref<SceneObject> hit = Pointer::TopUnder(point);
    const bool isOfField = !hit || InterfaceTree::Find(*hit)->Top->RenderMode == Canvas::Mode::World;
    return isOfField ? "" : PlaceOf(*hit) + " lies over it";
}

static bool LiesBehind(const InterfaceTree::Node& node, const InterfaceTree::Node& other) {
    return &node < &other; // the list of nodes is in drawing order
}
// Whether it is a text that is written over the whole button.
static bool IsCaptionOf(const SceneObject& button, const SceneObject& object) {
    const Rect within = button.Rectangle()->ScreenBox(), box = object.Rectangle()->ScreenBox();
    constexpr float Rounding = 1; // pixel
    return object.GetComponent<Text>() && within.X > box.X - Rounding && within.Y > box.Y - Rounding &&
           within.X + within.Width < box.X + box.Width + Rounding &&
           within.Y + within.Height < box.Y + box.Height + Rounding;
}

// Why a press at the point hits `hit` instead of what was meant. Empty when it reaches what was meant.
static std::string WhyElsewhere(const InterfaceTree::Node& meant, Vector2 point, const Ref<SceneObject>& hit) {
    const auto& [left, bottom, right, top] = meant.Clip;
    const bool isClipped = point.X < left || point.X >= right || point.Y < bottom || point.Y >= top;
    if (isClipped) return "it is scrolled out of view";
    if (!hit) return "a press goes through it, to the field";
    if (hit->IsChildOf(*meant.Object)) return "";
    const InterfaceTree::Node& cover = *InterfaceTree::Find(*hit);
    const bool isBehind = LiesBehind(cover, meant), isInvisible = cover.Look->GetColor().A == 0;
    // A button can take the presses for a whole part of a window: it lies behind that part, or invisibly over it.
    const bool isOfSamePart = hit->Parent() && meant.Object->IsChildOf(*hit->Parent());
    if (isOfSamePart && (isBehind || isInvisible)) return "";
    if (isBehind && IsCaptionOf(*hit, *meant.Object)) return ""; // the caption needn't be inside the button
    return PlaceOf(*hit) + (isBehind ? " behind it takes the press" : " lies over it");
}

std::string Driver::WhyMissed(Vector2 point, const Ref<SceneObject>& meant) {
    const Ref<SceneObject> hit = Pointer::TopUnder(point);
    if (meant) {
        const InterfaceTree::Node* aim = InterfaceTree::Find(*meant);
        if (!aim) return "it isn't shown";
        if (aim->Opacity <= 0) return "it is out of view";
        // For the name above a figure, the press has to reach the figure in the field.
        if (aim->Top->RenderMode == Canvas::Mode::World) return WhatCoversField(point);
        if (const std::string why = WhyElsewhere(*aim, point, hit); !why.empty()) return why;
    }
    if (DoublePress::IsSecond(point)) return "it would be the second press of a double press";
    return !hit || TakesPresses(hit) ? "" : PlaceOf(*hit) + " lies there, and a press on that does nothing";
}

std::optional<Vector2> Driver::Locate(const std::string& word) {
    const FramePart part(FramePart::OnlyScripts);
    if (auto point = ReadPoint(word)) return point;
    const Ref<SceneObject> object = FindElement(word);
    if (!object) return std::nullopt;
    const auto corners = object->Rectangle()->WorldCorners();
    const Vector2 from = corners[0].XY(), size = corners[2].XY() - from, at = AimOf(word).Part;
    return Vector2{from.X + size.X * at.X, from.Y + size.Y * at.Y};
}

std::optional<Vector2> EndOfDrag(Vector2 from, const std::string& word) {
    constexpr float ALittle = 40;
    static const std::map<std::string, Vector2> ways = {
        {"up", {0, 1}}, {"down", {0, -1}}, {"left", {-1, 0}}, {"right", {1, 0}}};
    const auto way = ways.find(word);
    if (way == ways.end()) return Driver::Locate(word);
    return from + way->second * (ALittle * Input::ScreenSize().Y / ScreenOfScripts.Y);
}
