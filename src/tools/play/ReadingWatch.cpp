#include "tools/play/ReadingWatch.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Image.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "net/Requests.h"
#include "tools/play/Onlooker.h"

COMPONENT(ReadingWatch, Component, FIELDS(), ACTIONS())

static FILE* Lamp() {
    static FILE* file = fopen(getenv("LAMP"), "a");
    return file;
}
static std::string PathOf(const SceneObject& object) {
    std::string name = object.Name();
    for (Ref<SceneObject> above = object.Parent(); above; above = above->Parent()) name = above->Name() + "/" + name;
    return name;
}
void ReadingWatch::Step() {
    constexpr double Pause = 0.3;
    if (!getenv("LAMP") || Clock::ExactRealTime() < nextLook) return;
    nextLook = Clock::ExactRealTime() + Pause;
    ReadLabels();
    TryDeadButtons();
}

void ReadingWatch::ReadLabels() {
    static std::set<std::string> told;
    constexpr float FullHeight = 1080, Least = 17.9f, Faint = 0.3f;
    for (const InterfaceTree::Node& node : InterfaceTree::Nodes()) {
        const auto* label = dynamic_cast<const Text*>(node.Look);
        if (!label || label->PlainText().empty() || node.Opacity * label->ShownColor().A < Faint) continue;
        const float scale = std::hypot(node.ToScreen.XY, node.ToScreen.YY);
        const float size = label->Layout().ShownSize() * scale * FullHeight / Input::ScreenSize().Y;
        if (size >= Least) continue;
        const std::string path = PathOf(*node.Object);
        if (!told.insert(path).second) continue;
        fmt::print(Lamp(), "SMALL {:.1f}\t{}\t{}\t{}\n", size, path, label->PlainText(), node.On->RenderMode == Canvas::Mode::World);
        fflush(Lamp());
    }
}
void ReadingWatch::TryDeadButtons() {
    static std::set<std::string> told;
    constexpr double Patience = 1;
    const double now = Clock::ExactRealTime();
    std::map<std::string, double> still;
    if (!Requests::IsLocked())
    for (const InterfaceTree::Node& node : InterfaceTree::Nodes()) {
        const Ref<Control> control = node.Object->GetComponent<Control>();
        if (!control || control->HasWhyDead() || !node.Touchable || node.Opacity < 0.3f) continue;
        const Ref<Image> look = node.Object->GetComponent<Image>();
        const bool isOff = !control->Interactable() && control->ShowsState;
        const bool isPale = look && !look->TakesTouches && look->GetColor() == Control::DeadTint;
        if (!isOff && !isPale) continue;
        const auto corners = node.Rectangle->WorldCorners();
        (void)corners;
        const std::string path = PathOf(*node.Object);
        const auto before = mute.find(path);
        const double since = before == mute.end() ? now : before->second;
        still[path] = since;
        if (now < since + Patience || !told.insert(path).second) continue;
        fmt::print(Lamp(), "MUTE {}{}\t{}\t{}\n", isOff ? "off" : "", isPale ? "pale" : "", path, NameForReaders(*node.Object));
        fflush(Lamp());
    }
    mute = std::move(still);
}
void DumpLabels(const std::string& path);
void DumpLabels(const std::string& path) {
    if (!getenv("LAMP")) return;
    FILE* file = fopen((path + ".labels").c_str(), "w");
    if (!file) return;
    const float high = Input::ScreenSize().Y;
    for (const InterfaceTree::Node& node : InterfaceTree::Nodes()) {
        const auto* label = dynamic_cast<const Text*>(node.Look);
        if (!label || label->PlainText().empty() || node.Opacity * label->ShownColor().A < 0.3f) continue;
        const float scale = std::hypot(node.ToScreen.XY, node.ToScreen.YY);
        const Rect ink = label->Layout().Bounds(), area = node.Rectangle->Area();
        const Vector2 a = node.ToScreen * Vector2{area.X + ink.X, area.Y + area.Height - ink.Y},
                      b = node.ToScreen * Vector2{area.X + ink.X + ink.Width, area.Y + area.Height - ink.Y - ink.Height};
        const auto& [left, bottom, right, top] = node.Clip;
        const float x0 = std::max(a.X, left), x1 = std::min(b.X, right), y1 = std::min(a.Y, top), y0 = std::max(b.Y, bottom);
        if (x1 <= x0 + 2 || y1 <= y0 + 2) continue;
        std::string text = label->PlainText();
        for (char& c : text) if (c == '\n' || c == '\t') c = ' ';
        const Color c = label->ShownColor();
        fmt::print(file, "{:.0f}\t{:.0f}\t{:.0f}\t{:.0f}\t{:.1f}\t{:.2f},{:.2f},{:.2f},{:.2f}\t{}\t{}\n", x0, high - y1, x1, high - y0,
                   label->Layout().ShownSize() * scale * 1080 / high, c.R, c.G, c.B, c.A, PathOf(*node.Object), text);
    }
    fclose(file);
}
