#include "engine/ui/DoublePress.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Pointer.h"

COMPONENT(EachPressCounts, Component, FIELDS(), ACTIONS())
COMPONENT(PressedAgain, Component, FIELDS(), ACTIONS())

namespace {
constexpr float remembered = 1; // seconds in which something may come by the last press

// What takes the presses at a point. A part that was destroyed since equals no other.
struct Taker {
    Ref<SceneObject> Object;
    bool IsField = true; // nothing of the interface takes them
    bool operator==(const Taker& other) const {
        return IsField == other.IsField && (IsField || (Object && Object == other.Object));
    }
};

struct LastPress {
    Vector2 Point;
    Taker Hit, Now;             // what it has hit, and what lies there now
    Ref<EachPressCounts> Quick; // the mark of what it has hit
    float At = 0, NowSince = 0; // seconds of real time
    std::optional<float> OnceAt, SwitchedAt;
    uint64_t SeenLook = 0;
};
std::optional<LastPress> last;
bool isHandled = false;        // the press is being handled
std::set<const void*> changed; // by it so far, without what is again as it was
} // namespace

static Ref<EachPressCounts> QuickMarkOf(const Taker& taker) {
    return taker.Object ? taker.Object->GetComponentInParent<EachPressCounts>() : nullptr;
}
// Whether the press has left its control dead, as when all is given out. The next one would only be told why.
static bool IsUsedUp(const Taker& hit) {
    const Ref<Control> control = hit.Object ? hit.Object->GetComponent<Control>() : nullptr;
    return control && !control->IsUsable();
}
static Taker TakerAt(Vector2 point) {
    const Ref<SceneObject> taker = Pointer::TakerAt(point);
    return {taker, !taker};
}

void DoublePress::Handle(Vector2 point, const std::function<void()>& press) {
    const Taker hit = TakerAt(point);
    last = {
        .Point = point, .Hit = hit, .Now = hit, .Quick = QuickMarkOf(hit), .SeenLook = InterfaceTree::LookVersion()};
    last->At = last->NowSince = Clock::RealTime();
    isHandled = true;
    press();
    if (!changed.empty() || IsUsedUp(hit)) Switches();
    changed.clear();
    isHandled = false;
}

float DoublePress::Began() {
    return isHandled ? began : Clock::RealTime();
}
void DoublePress::HappensOnce() {
    if (isHandled && last) last->OnceAt = Clock::RealTime();
}
void DoublePress::Switches() {
    if (isHandled && last) last->SwitchedAt = Clock::RealTime();
}
void DoublePress::Changes(const void* part) {
    if (isHandled && changed.erase(part) == 0) changed.insert(part);
}
void DoublePress::HasCome(const SceneObject& window) {
    const float now = Clock::RealTime();
    if (!last || now - last->At > remembered) return;
    last->SwitchedAt = now;
    const Ref<SceneObject>& hit = last->Hit.Object;
    if (!hit || !hit->IsChildOf(window) || last->Quick) return;
    last->Hit = {nullptr, false}; // it was pressed for what it meant before
    last->NowSince = now;
}

void DoublePress::Watch() {
    if (!last || last->SeenLook == InterfaceTree::LookVersion()) return;
    const float now = Clock::RealTime();
    if (now - last->At > remembered && now - last->NowSince > Longest) return last.reset();
    last->SeenLook = InterfaceTree::LookVersion();
    const Taker taker = TakerAt(last->Point);
    if (taker == last->Now) return;
    last->Now = taker;
    last->NowSince = now;
    if (last->Quick && QuickMarkOf(taker) == last->Quick) last->Hit = taker;
}

float DoublePress::EarliestOfFrame() {
    return Clock::RealTime() - Clock::UnscaledFrameTime() - LeftOut;
}
bool DoublePress::IsSecond(Vector2 point) {
    constexpr float SameSpot = 0.05f; // of the screen's height, since a finger never hits the same point twice
    Watch();
    if (!last || Vector2::Distance(point, last->Point) > SameSpot * Input::ScreenSize().Y) return false;
    const float earliest = EarliestOfFrame();
    if (last->Now != last->Hit) return earliest - last->NowSince <= Longest;
    if (last->Hit.IsField || TakerAt(point) != last->Hit) return false;
    // The player knows what this control does, so he presses it again sooner than something new.
    constexpr float LongestAgain = 0.25f;
    const auto isNew = [&](const std::optional<float>& since) { return since && earliest - *since <= LongestAgain; };
    const SceneObject& control = *last->Hit.Object;
    const bool isSwitch = isNew(last->SwitchedAt) && !control.GetComponentInParent<PressedAgain>();
    return (isNew(last->OnceAt) || isSwitch) && !last->Quick;
}

void DoublePress::Reset() {
    last.reset();
    changed.clear();
    isHandled = false;
}
