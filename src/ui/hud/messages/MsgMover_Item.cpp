#include "ui/hud/messages/MsgMover_Item.h"

#include "engine/ClassInfo.h"
#include "engine/Routine.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(MsgMover_Item, Component, FIELDS(_Text), ACTIONS())

float MsgMover_Item::MoveDeleSet::Progress() const {
    const auto lerp = [](float x, float y, float t) { return x + (y - x) * t; };
    const float part = MaxTime == 0 ? 0 : std::clamp(PlayTime / MaxTime, 0.f, 1.f);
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
void MsgMover_Item::ReadyInit() {
    _state = Off;
    FadeInSet.PlayTime = Move_Dele_Set.PlayTime = FadeOutDele_Set.PlayTime = 0;
}

bool MsgMover_Item::SetPosSet(const Vector2& fadeIn, const Vector2& fadeInEnd, const Vector2& target) {
    if (_state != Off) return false;
    ReadyInit();
    moveSet = {fadeIn, fadeInEnd, target};
    SetAlpha(0);
    _rect->SetAnchoredPosition(fadeIn);
    Object().SetActive(true);
    _state = FadeIn;
    Start(running, Enter());
    return true;
}
Routine MsgMover_Item::Enter() {
    for (; FadeInSet.PlayTime < FadeInSet.MaxTime; FadeInSet.PlayTime += fWaitTime) {
        const float way = FadeInSet.Progress();
        _rect->SetAnchoredPosition(Vector2::Lerp(moveSet.FadeInPos, moveSet.FadeInOffPos, way));
        SetAlpha(way);
        co_await NextFrame();
    }
    SetAlpha(1);
    _state = MoveToGoal;
    Start(running, MoveOn(moveSet.FadeInOffPos));
}

void MsgMover_Item::Change_TargetPos(const Vector2& target) {
    moveSet.TargetPos = target;
    if (_state != FadeOutReady) return;
    _state = MoveToGoal;
    Start(running, MoveOn(_rect->AnchoredPosition()));
}
Routine MsgMover_Item::MoveOn(Vector2 from) {
    for (; Move_Dele_Set.PlayTime < Move_Dele_Set.MaxTime; Move_Dele_Set.PlayTime += fWaitTime) {
        _rect->SetAnchoredPosition(Vector2::Lerp(from, moveSet.TargetPos, Move_Dele_Set.Progress()));
        co_await NextFrame();
    }
    co_await NextFrame(); // a row that only moves to another slot is there with the next frame
    _rect->SetAnchoredPosition(moveSet.TargetPos);
    _state = FadeOutReady;
    OnMoveEnd_Event.Fire(this);
}

void MsgMover_Item::Start_ReMove() {
    if (_state > FadeOutReady) return;
    _state = FadeOut;
    Stop(running);
    Start(running, Leave());
}
Routine MsgMover_Item::Leave() {
    const Vector2 from = _rect->AnchoredPosition();
    for (; FadeOutDele_Set.PlayTime < FadeOutDele_Set.MaxTime; FadeOutDele_Set.PlayTime += fWaitTime) {
        const float way = FadeOutDele_Set.Progress();
        _rect->SetAnchoredPosition(Vector2::Lerp(from, from + RemoveDir, way));
        SetAlpha(1 - way);
        co_await NextFrame();
    }
    End();
}
void MsgMover_Item::End() {
    _state = Off;
    OnDisable_Event.Fire(this); // the receiver hides the row, which also ends its movement
}
