/*
 * Shows where an InfiniteScrollBase list stands and lets the player scroll it by the handle.
 * SetScrollbar derives the handle's length, and SetPosition starts a glide that Step draws frame
 * by frame. In the other direction, pointer events place the handle through ComputePos and pass
 * the position to the list. Positions run from 0 to 1, and handle tells whether the handle rests,
 * glides or is held.
 */
#include "ui/older/InfiniteScrollBar.h"

#include "engine/template/TemplateBuilder.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Scrollbar.h"
#include "ui/older/InfiniteScrollBase.h"

COMPONENT(InfiniteScrollBar, Component, FIELDS(ScrollbarType, ViewTransform, ContensTr, Scroll), ACTIONS())

Ref<InfiniteScrollBar> InfiniteScrollBar::MakeFor(TemplateBuilder& builder, InfiniteScrollBase& list) {
    auto place = [&](const char* name, const Ref<SceneObject>& parent, const char* sprite) {
        Ref<SceneObject> object = builder.MakeObject(name, parent);
        static_cast<Image&>(object->AddUnfilled(*ClassInfo::Find("Image"))).SetSpriteName(sprite);
        return object->GetComponent<RectTransform>();
    };
    constexpr float Breadth = Scrollbar::Breadth, Margin = 6; // Margin: free space at both ends
    Ref<RectTransform> track = place("Scrollbar", &list.Object(), "Scroll_Track");
    if (list.ScrollType == SCROLL_TYPE::VERTICAL) { // at the right edge
        track->SetAnchors({1, 0}, {1, 1});
        track->SetPivot({1, 0.5f});
        track->SetOffsetMin({-Breadth, Margin});
        track->SetOffsetMax({0, -Margin});
    } else { // at the lower edge
        track->SetAnchors({0, 0}, {1, 0});
        track->SetPivot({0.5f, 0});
        track->SetOffsetMin({Margin, 0});
        track->SetOffsetMax({-Margin, Breadth});
    }
    auto& bar = static_cast<InfiniteScrollBar&>(track->Object().AddUnfilled(*ClassInfo::Find("InfiniteScrollBar")));
    bar.ViewTransform = track;
    bar.ContensTr = place("Handle", &track->Object(), "Scroll_Handle");
    // ShowAt counts on this corner: offset 0 is the top or left end, and a negative Y moves the
    // handle down.
    bar.ContensTr->SetAnchor({0, 1});
    bar.ContensTr->SetPivot({0, 1});
    bar.ContensTr->SetMeasuredSize({Breadth, Breadth}); // SetScrollbar sets the length
    bar.Scroll = &list;
    return &bar;
}

// _Size is the visible share of the content: 0.25 on a track of 200 gives a handle of 50, and 1 or
// more gives 196. AUTO_HIDE hides the bar from 1 on; MOVE_DRAW starts hidden until SetPosition
// shows it.
void InfiniteScrollBar::SetScrollbar(SCROLL_TYPE _ScrollType, float _Size) {
    ScrollType = _ScrollType;
    bool shown = ScrollbarType == STATE::NONE || (ScrollbarType == STATE::AUTO_HIDE && _Size < 1);
    ViewTransform->Object().SetActive(shown);
    // Even if the whole content is visible, the handle is a little shorter than the track.
    constexpr float NearlyAll = 0.98f;
    if (_Size >= 1) _Size = NearlyAll;
    const float MaxSize = IsVertical() ? ViewTransform->Height() : ViewTransform->Width();
    const float length = std::max(_Size, 0.f) * MaxSize;
    if (IsVertical())
        ContensTr->SetHeight(length);
    else
        ContensTr->SetWidth(length);
    // A new length changes MoveSize, so the same position lies at another offset.
    ShowAt(position);
}

// The way the handle can travel: 150 for a handle of 50 on a track of 200. It never gets to 0,
// because ComputePos divides by it.
float InfiniteScrollBar::MoveSize() const {
    const Vector2 room = ViewTransform->MeasuredSize() - ContensTr->MeasuredSize();
    return std::max(IsVertical() ? room.Y : room.X, 0.01f);
}
void InfiniteScrollBar::ShowAt(float at) {
    Vector2 place = ContensTr->AnchoredPosition();
    if (IsVertical())
        place.Y = -at * MoveSize();
    else
        place.X = at * MoveSize();
    ContensTr->SetAnchoredPosition(place);
}

// position takes the new value at once; only the drawing lags behind.
void InfiniteScrollBar::SetPosition(float _Pos) {
    handle = Handle::Glides;
    LerpTime = 0;
    StartPos = position;
    position = Clamp01(_Pos);
    if (ScrollbarType == STATE::MOVE_DRAW) ViewTransform->Object().SetActive(true);
}

void InfiniteScrollBar::Step() {
    constexpr float EndTime = 0.1f; // seconds
    if (bLerp()) {
        LerpTime += Clock::FrameTime();
        if (LerpTime >= EndTime) handle = Handle::Rests;
        // The share is clamped, so a long last frame still ends exactly at position.
        ShowAt(Lerp(StartPos, position, Clamp01(LerpTime / EndTime)));
    }
    if (ScrollbarType == STATE::MOVE_DRAW) ViewTransform->Object().SetActive(bLerp());
}

// Moves the middle of the handle to the pointer. False if that isn't possible.
bool InfiniteScrollBar::ComputePos(const PointerData& pointer) {
    std::optional<Vector2> point = ViewTransform->ToLocalPoint(pointer.Position);
    if (!point || pointer.Button != PointerButton::Left) return false;
    Rect track = ViewTransform->Area();
    // Measured from the top for a vertical bar, since Y grows upwards but position 0 is at the
    // top.
    const float at = IsVertical() ? track.Y + track.Height - point->Y : point->X - track.X;
    const float HalfSize = (IsVertical() ? ContensTr->Height() : ContensTr->Width()) / 2;
    // On a track of 200 with a handle of 50, a pointer 100 from the start gives (100 - 25) / 150 =
    // 0.5. Near the ends the clamp keeps the handle on the track.
    position = Clamp01((at - HalfSize) / MoveSize());
    ShowAt(position);
    return true;
}

void InfiniteScrollBar::OnPointerDown(PointerData& pointer) {
    if (ScrollbarType == STATE::MOVE_DRAW || !ComputePos(pointer)) return;
    // Also ends a running glide, which would otherwise pull the handle away from the pointer.
    handle = Handle::IsHeld;
    Scroll->Controll(true);
    Scroll->SetScrollPos(position);
}
void InfiniteScrollBar::OnDrag(PointerData& pointer) {
    if (bDrag() && ComputePos(pointer)) Scroll->SetScrollPos(position);
}
void InfiniteScrollBar::OnPointerUp(PointerData& pointer) {
    // A press that was refused never called Controll(true), so it mustn't be answered with
    // Controll(false).
    if (!bDrag()) return;
    // Even if the last point can't be used, the handle is let go and the list gets control back.
    if (ComputePos(pointer)) Scroll->SetScrollPos(position);
    handle = Handle::Rests;
    Scroll->Controll(false);
}
