#include "tools/play/ReadingWatch.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/SceneObject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "net/Requests.h"
#include "tools/DeveloperTools.h"
#include "tools/play/Onlooker.h"

COMPONENT(ReadingWatch, Component, FIELDS(), ACTIONS())

namespace {
// In one test mode names in the field show how their owners move; those texts don't count.
bool ShowsMoves(const InterfaceTree::Node& node) {
    return GameMain::Instance && Game().gameOption && Game().gameOption->b_MoveTest_On_Name && node.Top &&
           node.Top->RenderMode == Canvas::Mode::World;
}

// Whether a text of several lines runs over what is above or below it.
bool BreaksOut(const TextLayout& words) {
    constexpr float Part = 0.5f; // how much of a line may stick out
    return words.LineCount() > 1 && words.Bounds().Height > words.Box().Y + words.ShownSize() * Part;
}
} // namespace

bool ReadingWatch::IsForMakers(const SceneObject& object) {
    for (const SceneObject* above = &object; above; above = above->Parent().Get())
        if (above->Name() == DeveloperTools::LayerName || above->Name() == "TestUIContainer") return true;
    return false;
}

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
    InterfaceTree::FollowWorld(); // updates the places, since the interface may not have been drawn for a while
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
