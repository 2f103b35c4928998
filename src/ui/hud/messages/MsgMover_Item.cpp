/*
 * Takes a row through its states: SetPosSet shows it and starts SlideIn, which ends in
 * FadeOutReady and fires OnMoveEnd_Event; Start_ReMove starts SlideOut, which finishes with End.
 * The state decides what a call from outside may do to the row on its way. End hides the row
 * before it fires OnDisable_Event, so that the listener can put it away for reuse.
 */
#include "ui/hud/messages/MsgMover_Item.h"

#include "engine/ClassInfo.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(MsgMover_Item, Component, FIELDS(_Text), ACTIONS())

float MsgMover_Item::MoveDeleSet::Progress(float PlayTime) const {
    const auto lerp = [](float x, float y, float t) { return x + (y - x) * t; };
    const float part = MaxTime == 0 ? 0 : std::clamp(PlayTime / MaxTime, 0.f, 1.f);
    // Blends two lines by the time that has passed. With the default values, half of the time
    // gives 0.075 and 0.95, and so 0.5125 of the way.
    return std::clamp(lerp(lerp(0, LerpT1, part), lerp(LerpT2, 1, part), part), 0.f, 1.f);
}

void MsgMover_Item::Created() {
    _rect = Object().Rectangle();
    _CanvasGroup = GetComponent<CanvasGroup>();
}
void MsgMover_Item::SetAlpha(float alpha) {
    if (_CanvasGroup) _CanvasGroup->SetAlpha(alpha);
}
void MsgMover_Item::SetMSG(const std::string& text) {
    _Text->SetText(text);
}

void MsgMover_Item::SetPosSet(const Vector2& FadeInPos, const Vector2& FadeInOffPos) {
    TargetPos = FadeInOffPos;
    _state = FadeIn;
    Object().SetActive(true);
    Start(SlideIn(FadeInPos, FadeInOffPos));
}
Routine MsgMover_Item::SlideIn(Vector2 FadeInPos, Vector2 FadeInOffPos) {
    // Counts frames rather than real time: 0.3 seconds in steps of 0.02 take about 15 frames.
    for (float time = 0; time < FadeInSet.MaxTime; time += fWaitTime) {
        const float way = FadeInSet.Progress(time);
        _rect->SetAnchoredPosition(Vector2::Lerp(FadeInPos, FadeInOffPos, way));
        SetAlpha(way);
        co_await NextFrame();
    }
    SetAlpha(1);
    _state = MoveToGoal;
    // Newer rows may change its slot on the way.
    for (float time = 0; time < Move_Dele_Set.MaxTime; time += fWaitTime) {
        // TargetPos is read anew in each frame, so a slot that changes on the way bends the path
        // without a jump at the end.
        _rect->SetAnchoredPosition(Vector2::Lerp(FadeInOffPos, TargetPos, Move_Dele_Set.Progress(time)));
        co_await NextFrame();
    }
    _rect->SetAnchoredPosition(TargetPos);
    // Set before the event is fired, because the mover's Check looks for this state.
    _state = FadeOutReady;
    OnMoveEnd_Event.Fire(this);
}
void MsgMover_Item::Change_TargetPos(const Vector2& slot) {
    TargetPos = slot;
    // Before its arrival the row only remembers the slot, and SlideIn takes it there.
    if (_state == FadeOutReady) _rect->SetAnchoredPosition(slot);
}

void MsgMover_Item::Start_ReMove() {
    if (_state != FadeOutReady) return;
    _state = FadeOut;
    Start(SlideOut());
}
Routine MsgMover_Item::SlideOut() {
    const Vector2 from = _rect->AnchoredPosition();
    for (float time = 0; time < FadeOutDele_Set.MaxTime; time += fWaitTime) {
        const float way = FadeOutDele_Set.Progress(time);
        _rect->SetAnchoredPosition(Vector2::Lerp(from, from + RemoveDir, way));
        SetAlpha(1 - way);
        co_await NextFrame();
    }
    End();
}
void MsgMover_Item::End() {
    _state = Off;
    Object().SetActive(false); // which also ends its movement
    OnDisable_Event.Fire(this);
}
