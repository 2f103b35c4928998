// How the list moves while it is dragged, and afterwards.
#include "engine/Clock.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/WholeRows.h"
#include "ui/older/InfiniteScrollBar.h"
#include "ui/older/InfiniteScrollBase.h"

void InfiniteScrollBase::Step() {
    // Comes before any movement, because the movement is measured with the pitch that Resize
    // renews.
    if (builtFor && ViewTransform->MeasuredSize() != *builtFor) Resize();
    switch (state) {
    case SCROLL_STATE::SCROLL_DRAG: FollowFinger(); break;
    case SCROLL_STATE::SCROLL_SLIDE:
        MoveContents();
        ViewUpdate();
        CheckStop();
        break;
    case SCROLL_STATE::SCROLL_CORRECTION: GlideOn(); break;
    case SCROLL_STATE::SCROLL_STOP:
    // Returns before LetBarFollow, so the list doesn't push the bar while the bar is moving the
    // list.
    case SCROLL_STATE::SCROLL_CONTROL: return;
    }
    LetBarFollow();
}

void InfiniteScrollBase::LateStep() {
    const Ref<WholeRows> rows = GetComponent<WholeRows>();
    if (rows && builtFor)
        rows->ShowEndsOf(*ViewTransform, *ContentsTransform, IsVertical() ? Axis::Down : Axis::Across,
                         state == SCROLL_STATE::SCROLL_STOP);
}

void InfiniteScrollBase::MoveContents() {
    ScrollTo(Scrolled() + Speed);
}
bool InfiniteScrollBase::IsBeyondEnds() const {
    return Scrolled() < ScrollTop || Scrolled() > Scrollbottom();
}

// --- With the finger

void InfiniteScrollBase::OnBeginDrag(PointerData& pointer) {
    const std::optional<Vector2> point = ViewTransform->ToLocalPoint(pointer.Position);
    if (pointer.Button != PointerButton::Left || !point) return;
    prevDragPosition = Onwards(*point);
    // Under the bar's control the state stays, and OnDrag and OnEndDrag then ignore this finger.
    if (state != SCROLL_STATE::SCROLL_CONTROL) state = SCROLL_STATE::SCROLL_DRAG;
}
void InfiniteScrollBase::OnDrag(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left && state == SCROLL_STATE::SCROLL_DRAG) DragTo(pointer);
}
void InfiniteScrollBase::OnEndDrag(PointerData& pointer) {
    if (pointer.Button != PointerButton::Left || state != SCROLL_STATE::SCROLL_DRAG) return;
    DragTo(pointer);
    state = SCROLL_STATE::SCROLL_SLIDE;
}
void InfiniteScrollBase::DragTo(const PointerData& pointer) {
    const std::optional<Vector2> point = ViewTransform->ToLocalPoint(pointer.Position);
    if (!point) return;
    // Only notes the speed; the content moves in the next step. From 100 to 112 the speed is 12,
    // or 4.8 beyond the ends.
    SetSpeed(Onwards(*point) - prevDragPosition);
    prevDragPosition = Onwards(*point);
}
void InfiniteScrollBase::SetSpeed(float speed) {
    constexpr float BeyondEnds = 0.4f; // there the content moves less than the finger
    Speed = IsBeyondEnds() ? speed * BeyondEnds : speed;
}

void InfiniteScrollBase::FollowFinger() {
    const bool bDrage = Speed != 0; // the finger has moved since the last step
    if (bDrage) MoveContents();
    // Without this, a finger that is held still would keep the content moving at its last speed.
    Speed = 0;
    ViewUpdate();
}

// --- By itself, until it rests

void InfiniteScrollBase::FixedStep() {
    // What remains of the speed in each step: beyond the ends of the list, and otherwise.
    constexpr float LeftBeyondEnds = 0.4f, LeftOnWay = 0.95f;
    // A speed of 20 falls to 19 and then 18.05 on the way, but to 8 and then 3.2 beyond the ends.
    if (state == SCROLL_STATE::SCROLL_SLIDE) Speed *= IsBeyondEnds() ? LeftBeyondEnds : LeftOnWay;
}

void InfiniteScrollBase::CheckStop() {
    // Units per frame; with AutoFixing the list may stop earlier, as it then glides to a line.
    constexpr float Slow = 0.1f, SlowForLines = 1;
    if (std::abs(Speed) >= (AutoFixing ? SlowForLines : Slow)) return;
    Speed = 0;
    const float here = Scrolled(), rest = RestingPlace();
    glide = {here, rest, 0};
    // The exact comparison works because RestingPlace returns the scrolled distance unchanged if
    // the list is within its ends and needn't stop at a line.
    state = rest == here ? SCROLL_STATE::SCROLL_STOP : SCROLL_STATE::SCROLL_CORRECTION;
}
float InfiniteScrollBase::RestingPlace() const {
    // Scrolled 250 with a pitch of 110 is 2.27 lines, so the list rests at 220.
    const float line = Along(pitch) * std::round(Scrolled() / Along(pitch));
    // The upper limit is raised to ScrollTop if need be, since std::clamp requires that it isn't
    // below the lower one.
    return std::clamp(AutoFixing ? line : Scrolled(), ScrollTop, std::max(Scrollbottom(), ScrollTop));
}
void InfiniteScrollBase::GlideOn() {
    glide.Seconds += Clock::FrameTime();
    if (glide.Seconds > CorrectionTime) {
        state = SCROLL_STATE::SCROLL_STOP;
        // Sets the exact end, as the last frame seldom falls on CorrectionTime.
        return ScrollTo(glide.CorrectionEndPos);
    }
    ScrollTo(Lerp(glide.CorrectionStartPos, glide.CorrectionEndPos, Clamp01(glide.Seconds / CorrectionTime)));
}

// --- With its bar

void InfiniteScrollBase::LetBarFollow() {
    const float end = Scrollbottom();
    // A list that fits into the view has the end 0, by which it can't be divided. The clamp keeps
    // the handle on its track while the list is beyond an end.
    if (ScrollBar && end != 0) ScrollBar->SetPosition(Clamp01(Scrolled() / end));
}

void InfiniteScrollBase::Controll(bool _bControll) {
    if (_bControll) {
        state = SCROLL_STATE::SCROLL_CONTROL;
        Speed = 0;
    } else if (state == SCROLL_STATE::SCROLL_CONTROL) {
        // Speed has been 0 since the bar took over, so this passes the check for slowness and
        // either stops the list or lets it glide.
        CheckStop();
    }
}
