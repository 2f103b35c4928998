#include "engine/ui/ScrollView.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"

COMPONENT(ScrollView, Component,
          FIELDS(Content, Viewport, Horizontal, Vertical, IsElastic, Inertia, WheelStep, HorizontalBar, VerticalBar),
          ACTIONS(SetHorizontalPosition, SetVerticalPosition, StopMovement))
OPTIONAL(ScrollView, Content, Viewport, HorizontalBar, VerticalBar) // maps add their content themselves

namespace {
float& PartOf(Vector2& lengths, Axis axis) { // for changing a length; `Along` only reads it
    return axis == Axis::Across ? lengths.X : lengths.Y;
}

// Makes the content follow the finger less and less, the further it is pulled beyond its end.
float Rubber(float over, float view) {
    constexpr float Softness = 0.55f; // how much of the finger's way it follows at first
    if (view <= 0) return 0;
    return (1 - 1 / (std::abs(over) * Softness / view + 1)) * view * (over < 0 ? -1.f : 1.f);
}

// Moves a value to its goal like a spring that doesn't swing past it.
float Spring(float from, float to, float& speed, float time, float seconds) {
    float stiffness = 2 / std::max(time, 1e-4f), x = stiffness * seconds;
    float decay = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x); // nearly e to the power of -x
    float way = from - to, push = (speed + stiffness * way) * seconds;
    speed = (speed - stiffness * push) * decay;
    float reached = to + (way + push) * decay;
    if ((to - from > 0) == (reached > to)) {
        speed = 0;
        return to;
    }
    return reached;
}
} // namespace

RectTransform& ScrollView::View() const {
    if (Viewport) return *Viewport;
    Ref<SceneObject> parent = Content ? Content->Object().Parent() : nullptr;
    return *(parent && parent->Rectangle() ? parent->Rectangle() : Object().Rectangle());
}
Vector2 ScrollView::ViewSize() const {
    return View().MeasuredSize();
}

Rect ScrollView::ContentBox() const {
    if (!Content) return {};
    Rect area = Content->Area(), view = View().Area();
    Vector3 place = Content->Object().LocalPosition(), scale = Content->Object().LocalScale();
    return {place.X + area.X * scale.X - view.X, place.Y + area.Y * scale.Y - view.Y, area.Width * scale.X,
            area.Height * scale.Y};
}

float ScrollView::HiddenLength(const Rect& content, Axis axis) const {
    return Along({content.Width, content.Height}, axis) - Along(ViewSize(), axis);
}

float ScrollView::Position(Axis axis) const {
    const Rect box = ContentBox();
    const float hidden = HiddenLength(box, axis);
    if (std::abs(hidden) < 0.01f) return axis == Axis::Across ? 0.f : 1.f; // at its start, which is the left or the top
    return -Along({box.X, box.Y}, axis) / hidden;
}

void ScrollView::SetPosition(Axis axis, float position) {
    if (!Content) return;
    const Rect box = ContentBox();
    // Content that is narrower than the view, or isn't filled yet, stays at the left.
    if (axis == Axis::Across && HiddenLength(box, axis) < 0) position = 0;
    // The reverse of Position.
    const float now = Along({box.X, box.Y}, axis), wanted = -position * HiddenLength(box, axis);
    Vector2 place = Content->AnchoredPosition();
    PartOf(place, axis) += wanted - now;
    PartOf(velocity, axis) = 0;
    Content->SetAnchoredPosition(place);
}

void ScrollView::ShiftContent(Vector2 by) {
    if (!Content) return;
    Content->SetAnchoredPosition(Content->AnchoredPosition() + by);
    lastPlace += by;
    if (drag) drag->Content += by;
}

void ScrollView::PlaceContent(Vector2 anchored) {
    Vector2 now = Content->AnchoredPosition();
    if (!Horizontal) anchored.X = now.X;
    if (!Vertical) anchored.Y = now.Y;
    Content->SetAnchoredPosition(anchored);
}

Vector2 ScrollView::Overhang(Vector2 shift) const {
    Vector2 back;
    if (!Content) return back;
    Rect box = ContentBox();
    Vector2 view = ViewSize();
    // `home` is where content begins that is shorter than the view: it stays at the left or at the top.
    const auto missing = [](float start, float length, float room, float home) {
        if (length <= room) return home - start;
        if (start > 0) return -start;
        return start + length < room ? room - length - start : 0.f;
    };
    if (Horizontal) back.X = missing(box.X + shift.X, box.Width, view.X, 0);
    if (Vertical) back.Y = missing(box.Y + shift.Y, box.Height, view.Y, view.Y - box.Height);
    if (std::abs(back.X) < 1e-3f) back.X = 0;
    if (std::abs(back.Y) < 1e-3f) back.Y = 0;
    return back;
}

void ScrollView::OnDragPossible(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left) velocity = {};
}
void ScrollView::OnBeginDrag(PointerData& pointer) {
    if (pointer.Button != PointerButton::Left || !Content) return;
    // Begins where the press became a drag, even if the pointer has moved further in that frame.
    Vector2 way = pointer.Position - pointer.PressPosition;
    Vector2 start = pointer.PressPosition + way.Normalized() * std::min(way.Length(), Pointer::SlipOfTap());
    std::optional<Vector2> point = View().ToLocalPoint(start);
    if (!point) return;
    lastPlace = Content->AnchoredPosition();
    drag = Drag{*point, lastPlace};
}
void ScrollView::OnDrag(PointerData& pointer) {
    if (!drag || pointer.Button != PointerButton::Left || !Content) return;
    std::optional<Vector2> point = View().ToLocalPoint(pointer.Position);
    if (!point) return;
    Vector2 place = drag->Content + *point - drag->Finger;
    Vector2 back = Overhang(place - Content->AnchoredPosition());
    place += back;
    if (IsElastic) place -= {Rubber(back.X, ViewSize().X), Rubber(back.Y, ViewSize().Y)};
    PlaceContent(place);
}
void ScrollView::OnEndDrag(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left) drag.reset();
}
void ScrollView::OnScroll(PointerData& pointer) {
    if (!Content) return;
    Vector2 way{-pointer.Scroll.X, -pointer.Scroll.Y};
    if (Horizontal && !Vertical && way.X == 0) way.X = -way.Y;
    MoveBy(way * WheelStep);
}
void ScrollView::MoveBy(Vector2 way) {
    if (!Content) return;
    velocity = {};
    PlaceContent(Content->AnchoredPosition() + way + Overhang(way));
}

// Goes on moving after a flick, and springs back from beyond an end.
void ScrollView::Glide(float seconds) {
    constexpr float SecondsOfSpring = 0.1f;   // about how long it takes to spring back
    constexpr float LeftAfterSecond = 0.135f; // the part of the speed that is left after one second
    Vector2 back = Overhang({}), place = Content->AnchoredPosition();
    if (back == Vector2() && velocity == Vector2()) return;
    for (const Axis axis : {Axis::Across, Axis::Down}) {
        float& speed = PartOf(velocity, axis);
        if (IsElastic && Along(back, axis) != 0) {
            float from = Along(place, axis);
            PartOf(place, axis) = Spring(from, from + Along(back, axis), speed, SecondsOfSpring, seconds);
            if (std::abs(speed) < 1) speed = 0;
        } else if (Inertia) {
            speed *= std::pow(LeftAfterSecond, seconds);
            if (std::abs(speed) < 1) speed = 0;
            PartOf(place, axis) += speed * seconds;
        } else
            speed = 0;
    }
    if (!IsElastic) place += Overhang(place - Content->AnchoredPosition());
    PlaceContent(place);
}

void ScrollView::LateStep() {
    if (!Content) return;
    float seconds = Clock::UnscaledFrameTime();
    TakeFromBar(HorizontalBar, Axis::Across, givenHorizontalBar);
    TakeFromBar(VerticalBar, Axis::Down, givenVerticalBar);
    if (!drag) {
        Glide(seconds);
    } else if (Inertia && seconds > 0) {
        constexpr float Share = 10; // a second: one uneven frame hardly changes how fast the content goes on
        Vector2 speed = (Content->AnchoredPosition() - lastPlace) / seconds;
        velocity = Vector2::Lerp(velocity, speed, std::min(seconds * Share, 1.f));
    }
    lastPlace = Content->AnchoredPosition();
    ShowInBar(HorizontalBar, Axis::Across, givenHorizontalBar);
    ShowInBar(VerticalBar, Axis::Down, givenVerticalBar);
    Told now{ContentBox(), ViewSize()};
    if (now == told) return;
    told = now;
    OnChanged.Fire(NormalizedPosition());
}

// Converts the value of a bar to a position of the view, and back.
static float TurnedFor(const Scrollbar& bar, float value) {
    return IsBackwards(bar.Direction) ? 1 - value : value;
}
void ScrollView::TakeFromBar(const Ref<Scrollbar>& bar, Axis axis, std::optional<float> given) {
    if (bar && given && bar->Value() != *given) SetPosition(axis, TurnedFor(*bar, bar->Value()));
}
void ScrollView::ShowInBar(const Ref<Scrollbar>& bar, Axis axis, std::optional<float>& given) const {
    if (!bar) return;
    const Rect content = ContentBox();
    const float length = Along({content.Width, content.Height}, axis), view = Along(ViewSize(), axis);
    bar->SetPartInView(length > 0 ? view / length : 1);
    bar->Object().SetActive(length > view + 1); // one unit more, so that a rounding error doesn't show the bar
    bar->SetSilently(TurnedFor(*bar, Position(axis)));
    given = bar->Value();
}

void ScrollView::Attached() {
    if (!Object().Rectangle()) Object().AddComponent<RectTransform>();
}
void ScrollView::Disabled() {
    drag.reset();
    velocity = {};
}
void ScrollView::CopiedFrom(const Component& original, const CopyMap& copies) {
    OnChanged.CopyBound(static_cast<const ScrollView&>(original).OnChanged, copies);
}
