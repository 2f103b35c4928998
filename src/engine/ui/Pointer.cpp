#include "engine/ui/Pointer.h"

#include "engine/Clock.h"
#include "engine/FrameTimes.h"
#include "engine/Guard.h"
#include "engine/SceneObject.h"
#include "engine/ui/BriefCover.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Control.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Input.h"
#include "engine/ui/InterfaceTree.h"
#include "engine/ui/Joystick.h"
#include "engine/ui/PressTrail.h"
#include "engine/ui/RectTransform.h"

static constexpr float LeastSlip = 10;

namespace {
constexpr float doubleTapTime = 0.3f;

struct Press {
    PointerData Data;
    Ref<SceneObject> PressTarget;         // the object that got the press, and will be told of the release
    Ref<SceneObject> ClickTarget;         // the object that would get a tap
    enum { Up, Tap, Hold, Drag } Is = Up; // Tap: it can still become a tap; Hold: only a drag
    float Since = 0;                      // the earliest real time at which it may have begun
    int Number = 0;                       // see PressTrail
    Vector2 IgnoredAt;                    // where and when a press has begun that Input ignores
    float IgnoredSince = 0;
    Ref<SceneObject> Awaited;              // the control below a BriefCover that this press is a tap on
    std::vector<Ref<SceneObject>> Entered; // the objects under the pointer, the innermost first
    uint64_t SeenLook = 0;
};

// By the number of a finger, or Input::Mouse, and by the button. A finger always counts as the left one.
std::map<std::pair<int, PointerButton>, Press> pointers;
Ref<SceneObject> selected;

template <typename T>
T* Takes(Component* component) {
    if (!component || !component->IsActiveAndEnabled()) return nullptr;
    T* handler = dynamic_cast<T*>(component);
    if constexpr (std::is_same_v<T, PointerClickHandler>) return handler && handler->WantsClicks() ? handler : nullptr;
    return handler;
}

// The object, or the nearest one above it, that has a component for the event.
template <typename T>
Ref<SceneObject> TargetOf(Ref<SceneObject> from) {
    for (; from; from = from->Parent())
        for (const Ref<Component>& component : from->Components())
            if (Takes<T>(component.Get())) return from;
    return nullptr;
}

// The object, or the nearest one above it, that does something when it is pressed.
Ref<SceneObject> TakerOf(const Ref<SceneObject>& from) {
    const Ref<SceneObject> taker = TargetOf<PointerClickHandler>(from);
    return taker ? taker : TargetOf<PointerDownHandler>(from);
}

template <typename T>
void Send(const Ref<SceneObject>& target, const char* name, void (T::*event)(PointerData&), PointerData& data) {
    if (!target) return;
    const FramePart part("pressing", [target] { return target ? target->Name() : ""; });
    for (const Ref<Component>& component : target->Components())
        if (T* handler = Takes<T>(component.Get())) Guarded(name, [&] { (handler->*event)(data); });
}

void Enter(Press& press, const Ref<SceneObject>& hit) {
    std::vector<Ref<SceneObject>> now;
    for (Ref<SceneObject> at = hit; at; at = at->Parent()) now.push_back(at);
    std::vector<Ref<SceneObject>> before = std::exchange(press.Entered, now);
    auto in = [](const std::vector<Ref<SceneObject>>& list, const Ref<SceneObject>& object) {
        return std::find(list.begin(), list.end(), object) != list.end();
    };
    for (const auto& object : before)
        if (object && !in(now, object)) Send(object, "OnPointerExit", &PointerExitHandler::OnPointerExit, press.Data);
    for (const auto& object : now)
        if (object && !in(before, object))
            Send(object, "OnPointerEnter", &PointerEnterHandler::OnPointerEnter, press.Data);
}

// What a finger there moves. A gauge, or a slider that is switched off, lets the list around it move.
Ref<SceneObject> DraggedFrom(const Ref<SceneObject>& hit) {
    const Ref<SceneObject> target = TargetOf<DragHandler>(hit);
    const Ref<Control> control = target ? target->GetComponent<Control>() : nullptr;
    return control && !control->IsUsable() ? DraggedFrom(target->Parent()) : target;
}

void Down(Press& press) {
    PointerData& data = press.Data;
    Ref<SceneObject> hit = data.Hit;
    bool quick = Clock::RealTime() - data.PressTime < doubleTapTime && data.Pressed == hit;
    data.ClickCount = quick ? data.ClickCount + 1 : 1;
    data.PressTime = Clock::RealTime();
    press.Since = DoublePress::EarliestOfFrame();
    data.PressPosition = data.Position;
    data.Pressed = hit;
    press.Is = Press::Tap;

    Ref<SceneObject> control = hit;
    while (control && !control->GetComponent<Control>()) control = control->Parent();
    Pointer::Select(control);

    press.ClickTarget = TargetOf<PointerClickHandler>(hit);
    press.PressTarget = TargetOf<PointerDownHandler>(hit);
    Send(press.PressTarget, "OnPointerDown", &PointerDownHandler::OnPointerDown, data);
    if (!press.PressTarget) press.PressTarget = press.ClickTarget;
    if (!press.PressTarget) press.PressTarget = TargetOf<PointerUpHandler>(hit);
    data.Dragged = DraggedFrom(hit);
    Send(data.Dragged, "OnDragPossible", &DragHandler::OnDragPossible, data);
}

// Whether it follows the finger from the first touch on, like a slider or a stick. Nobody taps that.
bool FollowsTouch(const SceneObject& object) {
    return std::ranges::any_of(object.Components(), [](const Ref<Component>& component) {
        return Takes<PointerDownHandler>(component.Get()) && Takes<DragHandler>(component.Get());
    });
}

void Drag(Press& press) {
    PointerData& data = press.Data;
    if (!data.Dragged) return;
    if (press.Is != Press::Drag) {
        const float slip = FollowsTouch(*data.Dragged) ? LeastSlip : Pointer::SlipOfTap();
        if (Vector2::Distance(data.Position, data.PressPosition) < slip) return;
        press.Is = Press::Drag;
        DoublePress::Reset(); // what comes to lie there now was moved there by the player
        if (press.PressTarget && press.PressTarget != data.Dragged) {
            Send(press.PressTarget, "OnPointerUp", &PointerUpHandler::OnPointerUp, data);
            press.PressTarget = nullptr;
        }
        Send(data.Dragged, "OnBeginDrag", &BeginDragHandler::OnBeginDrag, data);
    }
    Send(data.Dragged, "OnDrag", &DragHandler::OnDrag, data);
}

Ref<SceneObject> TopAt(Vector2 screenPoint) {
    Ref<SceneObject> top;
    InterfaceTree::EachUnder(screenPoint, [&](const InterfaceTree::Node& node) {
        top = node.Object;
        return false;
    });
    return top;
}

void Up(Press& press, bool cancelled) {
    PointerData& data = press.Data;
    Send(press.PressTarget, "OnPointerUp", &PointerUpHandler::OnPointerUp, data);
    const auto isOver = [&](const Ref<SceneObject>& hit) {
        return TargetOf<PointerClickHandler>(hit) == press.ClickTarget;
    };
    Vector2 point = data.Position;
    bool isStillOver = isOver(data.Hit);
    // Quick thumbs also slip over the edge of a small button.
    if (!isStillOver && Vector2::Distance(point, data.PressPosition) < Pointer::SlipOfTap()) {
        point = data.PressPosition;
        isStillOver = isOver(TopAt(point));
    }
    // Two fingers may lie there at once, or a bad screen takes one for two.
    const bool isMeant = isStillOver && !cancelled && press.Is == Press::Tap && !DoublePress::IsSecond(point);
    if (isMeant) {
        DoublePress::Handle(
            point, [&] { Send(press.ClickTarget, "OnPointerClick", &PointerClickHandler::OnPointerClick, data); });
    } else if (press.Is == Press::Drag && !cancelled) {
        Send(TargetOf<DropHandler>(data.Hit), "OnDrop", &DropHandler::OnDrop, data);
    }
    if (press.Is == Press::Drag) Send(data.Dragged, "OnEndDrag", &EndDragHandler::OnEndDrag, data);
    press.Is = Press::Up;
    data.Dragged = press.PressTarget = press.ClickTarget = nullptr;
}

// The state of a finger or a mouse button in this frame.
struct PointerMoment {
    Vector2 Position;
    bool WentDown = false, HasEnded = false;
    bool IsCancelled = false; // it has ended without the player releasing it
};

void Follow(int id, PointerButton button, const PointerMoment& now) {
    Press& press = pointers[{id, button}];
    PointerData& data = press.Data;
    data.Id = id;
    data.Button = button;
    data.Delta = now.Position - data.Position;
    data.Position = now.Position;
    const bool moved = data.Delta != Vector2(), turned = now.WentDown || now.HasEnded;
    const bool isSameBelow = press.SeenLook == InterfaceTree::LookVersion();
    if (!moved && !turned && isSameBelow) return;
    const bool isOtherButtonAtRest = button != PointerButton::Left && !now.WentDown && press.Is == Press::Up;
    if (isOtherButtonAtRest) return;
    press.SeenLook = InterfaceTree::LookVersion();
    // For a press or release, canvases in the world must be where they are now; otherwise their last place is good
    // enough.
    if (turned) InterfaceTree::FollowWorld();
    data.Hit = TopAt(now.Position);
    if (button == PointerButton::Left) Enter(press, data.Hit);
    if (now.WentDown) press.Number = PressTrail::Begin();
    const PressTrail::Part trail(turned ? press.Number : 0);
    if (now.WentDown) {
        data.Delta = {};
        Down(press);
    } else if (press.Is != Press::Up && moved) {
        Drag(press);
    }
    if (now.HasEnded && press.Is != Press::Up) {
        DoublePress::Ends(press.Since);
        Up(press, now.IsCancelled);
    }
}

bool Ends(const Touch& touch) {
    return touch.Phase == TouchPhase::Ended || touch.Phase == TouchPhase::Canceled;
}

bool IsCoveredBriefly(Vector2 point) {
    const Ref<SceneObject> top = TopAt(point);
    return top && top->GetComponentInParent<BriefCover>();
}
// What a tap on the cover is meant for. Null if it doesn't count.
Ref<SceneObject> AwaitedBelowCover(Vector2 point) {
    Ref<SceneObject> below;
    InterfaceTree::EachUnder(point, [&](const InterfaceTree::Node& node) {
        if (node.Object->GetComponentInParent<BriefCover>()) return true;
        below = TakerOf(node.Object);
        return false;
    });
    return below && below->GetComponentInParent<EachPressCounts>() ? below : nullptr;
}

// The second press of a double one does nothing, nor does one on a BriefCover. But if the finger stays or slides, the
// player steers or moves a list: then the press begins after all, and only its release presses nothing.
void FollowIgnored(const Touch& touch) {
    constexpr float LongestTap = 0.2f; // seconds
    Press& press = pointers[{touch.Finger, PointerButton::Left}];
    // A finger that stays is only meant where it steers, or will steer when the cover is gone. Elsewhere a slow double
    // press would move a slider that has just come, or take the focus from a field.
    const Ref<SceneObject> top = TopAt(touch.Position);
    const bool steers = top && (top->GetComponentInParent<Joystick>() || top->GetComponentInParent<BriefCover>());
    if (!steers) press.IgnoredSince = Clock::RealTime();
    if (touch.Phase == TouchPhase::Began) {
        press.IgnoredAt = touch.Position;
        press.IgnoredSince = Clock::RealTime();
        const bool isTap = IsCoveredBriefly(touch.Position) && !DoublePress::IsSecond(touch.Position);
        press.Awaited = isTap ? AwaitedBelowCover(touch.Position) : nullptr;
        return;
    }
    if (press.Is == Press::Up) {
        if (IsCoveredBriefly(press.IgnoredAt)) return;
        if (press.Awaited != Pointer::TakerAt(press.IgnoredAt)) press.Awaited = nullptr; // something else has come
        const bool stays = Clock::RealTime() - press.IgnoredSince > LongestTap;
        const bool slides = Vector2::Distance(touch.Position, press.IgnoredAt) >= Pointer::SlipOfTap();
        if (!press.Awaited && (Ends(touch) || (!stays && !slides))) return;
        Follow(touch.Finger, PointerButton::Left, {.Position = press.IgnoredAt, .WentDown = true});
    }
    const bool counts = press.Awaited && touch.Phase != TouchPhase::Canceled;
    Follow(touch.Finger, PointerButton::Left,
           {.Position = touch.Position, .HasEnded = Ends(touch), .IsCancelled = Ends(touch) && !counts});
    if (Ends(touch) && touch.Finger != Input::Mouse) Enter(press, nullptr);
}
} // namespace

List<PointerHit> Pointer::HitsUnder(Vector2 screenPoint) {
    List<PointerHit> hits;
    InterfaceTree::FollowWorld();
    InterfaceTree::EachUnder(screenPoint, [&](const InterfaceTree::Node& node) {
        hits.Add({node.Object, node.On});
        return true;
    });
    return hits;
}
Ref<SceneObject> Pointer::TopUnder(Vector2 screenPoint) {
    InterfaceTree::FollowWorld();
    return TopAt(screenPoint);
}

Ref<SceneObject> Pointer::TakerAt(Vector2 screenPoint) {
    Ref<SceneObject> taker;
    InterfaceTree::EachUnder(screenPoint, [&](const InterfaceTree::Node& node) {
        if (node.Top->RenderMode != Canvas::Mode::World) taker = TakerOf(node.Object);
        return false;
    });
    return taker;
}

bool Pointer::Reaches(const SceneObject& object) {
    const auto corners = object.Rectangle()->WorldCorners();
    const Ref<SceneObject> top = TopUnder(((corners[0] + corners[2]) / 2).XY());
    return top && top->IsChildOf(object);
}

// A point at which the object can be pressed: its middle or a place nearer to a corner, if it is on the screen and
// nothing covers it there.
static std::optional<Vector2> FreePointOf(const InterfaceTree::Node& node) {
    constexpr std::array<Vector2, 5> parts{{{0.5f, 0.5f}, {0.2f, 0.2f}, {0.8f, 0.2f}, {0.2f, 0.8f}, {0.8f, 0.8f}}};
    const Vector2 screen = Input::ScreenSize();
    const Rect area = node.Rectangle->Area();
    for (const Vector2& part : parts) {
        const Vector2 point = node.ToScreen * Vector2{area.X + part.X * area.Width, area.Y + part.Y * area.Height};
        const bool isOnScreen = point.X >= 0 && point.Y >= 0 && point.X < screen.X && point.Y < screen.Y;
        if (isOnScreen && TopAt(point).Get() == node.Object) return point;
    }
    return std::nullopt;
}

List<Pointer::Target> Pointer::Targets() {
    List<Target> targets;
    std::set<SceneObject*> known;
    InterfaceTree::FollowWorld();
    const std::vector<InterfaceTree::Node>& nodes = InterfaceTree::Nodes();
    for (auto node = nodes.rbegin(); node != nodes.rend(); ++node) {
        if (!node->Look || !node->Look->CatchesTouches() || !node->Touchable || !node->Rectangle) continue;
        const Ref<SceneObject> target = TakerOf(node->Object);
        const Ref<Control> control = target ? target->GetComponent<Control>() : nullptr;
        const bool isOn = !control || (control->Interactable() && CanvasGroup::AllowsUse(*target));
        if (!target || !isOn || known.contains(target.Get())) continue;
        if (const std::optional<Vector2> point = FreePointOf(*node)) {
            known.insert(target.Get());
            targets.Add({target, *point});
        }
    }
    return targets;
}

bool Pointer::IsOverInterface(int pointer) {
    if (pointer == Input::Mouse) return bool(TopUnder(Input::MousePosition()));
    for (const Touch& touch : Input::Touches())
        if (touch.Finger == pointer) return bool(TopUnder(touch.Position));
    return false;
}

Ref<SceneObject> Pointer::Selected() {
    return selected;
}
void Pointer::Select(const Ref<SceneObject>& object) {
    selected = object;
}

float Pointer::SlipOfTap() {
    constexpr float PartOfScreen = 0.02f;
    const Vector2 screen = Input::ScreenSize();
    return std::max(LeastSlip, PartOfScreen * std::min(screen.X, screen.Y));
}
void Pointer::CancelTap(int pointer) {
    auto found = pointers.find({pointer, PointerButton::Left});
    if (found != pointers.end() && found->second.Is == Press::Tap) found->second.Is = Press::Hold;
}

void Pointer::PassTapOn(const SceneObject& object, PointerData& tap) {
    Send(TargetOf<PointerClickHandler>(object.Parent()), "OnPointerClick", &PointerClickHandler::OnPointerClick, tap);
}

void Pointer::Process() {
    DoublePress::Watch();
    for (const Touch& press : List<Touch>(Input::Presses()))
        if (press.Phase == TouchPhase::Began &&
            (IsCoveredBriefly(press.Position) || DoublePress::IsSecond(press.Position)))
            Input::Ignore(press.Finger);
    for (const Touch& press : List<Touch>(Input::IgnoredPresses())) FollowIgnored(press);
    for (const Touch& touch : List<Touch>(Input::Touches())) {
        Follow(touch.Finger, PointerButton::Left,
               {.Position = touch.Position,
                .WentDown = touch.Phase == TouchPhase::Began,
                .HasEnded = Ends(touch),
                .IsCancelled = touch.Phase == TouchPhase::Canceled});
        if (Ends(touch)) Enter(pointers[{touch.Finger, PointerButton::Left}], nullptr);
    }
    for (const PointerButton button : {PointerButton::Left, PointerButton::Right, PointerButton::Middle}) {
        const bool isCancelled = Input::WasButtonCancelled(button);
        Follow(Input::Mouse, button,
               {.Position = Input::MousePosition(),
                .WentDown = Input::WentButtonDown(button),
                .HasEnded = isCancelled || Input::WentButtonUp(button),
                .IsCancelled = isCancelled});
    }
    if (Vector2 wheel = Input::Wheel(); wheel != Vector2()) {
        DoublePress::Reset();
        PointerData& data = pointers[{Input::Mouse, PointerButton::Left}].Data;
        data.Scroll = wheel;
        data.Hit = TopUnder(Input::MousePosition());
        Send(TargetOf<ScrollHandler>(data.Hit), "OnScroll", &ScrollHandler::OnScroll, data);
        data.Scroll = {};
    }
}

void Pointer::Reset() {
    pointers.clear();
    selected = nullptr;
    DoublePress::Reset();
}
