#include "ui/hud/messages/MsgMover_Item.h"

#include "engine/ClassInfo.h"
#include "engine/Routine.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(MsgMover_Item, Component, FIELDS(fWaitTime, _Text, RemoveDir, _AddMoveTime), ACTIONS())

MsgMover_Item::MsgMover_Item() : Component(Steps::None) {
    FadeInSet.Set([this](float far) { SetFadeIn(far); });
    FadeInSet.Set([this] { End_FadeIn(); });
    Move_Dele_Set.Set([this] { End_Move(); });
    FadeOutDele_Set.Set([this](float far) { SetFadeOut(far); });
    FadeOutDele_Set.Set([this] { End_ReMove(); });
}

float MsgMover_Item::MoveDeleSet::Eased() const {
    const float part = MaxTime > 0 ? Clamp01(PlayTime / MaxTime) : 0;
    return Lerp(Lerp(0, LerpT1, part), Lerp(LerpT2, 1, part), part);
}

void MsgMover_Item::Place(Vector2 position) {
    Object().SetPosition({position.X, position.Y, Object().Position().Z});
}
Routine MsgMover_Item::Move(Vector2 start, MoveDeleSet* way) {
    Place(start);
    co_await NextFrame();
    while (way->PlayTime < way->MaxTime) {
        const float far = way->Eased();
        Place(Vector2::Lerp(start, way->_TargetPos.XY(), Clamp01(far)));
        if (way->ChangeValueEvent) way->ChangeValueEvent(far);
        way->PlayTime += fWaitTime;
        co_await NextFrame();
    }
    Place(way->_TargetPos.XY());
    if (way->ChangeValueEvent) way->ChangeValueEvent(1);
    if (way->EndEvent) way->EndEvent();
}

void MsgMover_Item::SetMSG(const std::string& text) {
    _Text->SetText(text);
}
void MsgMover_Item::SetFadeInOut(float v, bool Reverse) {
    if (const Ref<CanvasGroup> group = GetComponent<CanvasGroup>()) group->SetAlpha(Reverse ? 1 - v : v);
}
void MsgMover_Item::ReadyInit() {
    _state = State::Off;
    for (MoveDeleSet* way : {&FadeInSet, &Move_Dele_Set, &FadeOutDele_Set}) way->PlayTime_ReSet();
}

bool MsgMover_Item::SetPosSet(Vector2 fadeIn, Vector2 fadeInOff, Vector2 target) {
    if (_state != State::Off) return false;
    ReadyInit();
    SetFadeIn(0);
    Place(fadeIn);
    Object().SetActive(true);
    FadeInSet.Set(Vector3{fadeInOff.X, fadeInOff.Y, 0});
    Move_Dele_Set.Set(Vector3{target.X, target.Y, 0});
    moveSet = {fadeIn, fadeInOff};
    Start_FadeIn();
    return true;
}
bool MsgMover_Item::Change_TargetPos(Vector2 target) {
    Move_Dele_Set.Set(Vector3{target.X, target.Y, 0});
    if (_state == State::FadeOutReady) Start_Move(Object().Position().XY(), false);
    return true;
}

// --- Its ways

void MsgMover_Item::Start_FadeIn() {
    _state = State::FadeIn;
    Start(fadingIn, Move(moveSet.FadeInPos, &FadeInSet));
}
void MsgMover_Item::Stop_FadeIn() {
    Stop(fadingIn);
    fadingIn = nullptr;
}
void MsgMover_Item::End_FadeIn() {
    Stop_FadeIn();
    Start_Move(moveSet.FadeInOffPos);
}

void MsgMover_Item::Start_Move(Vector2 start, bool NeedTimeReset) {
    Stop_Move();
    if (NeedTimeReset) Move_Dele_Set.PlayTime_ReSet();
    _state = State::MoveToGoal;
    Start(moving, Move(start, &Move_Dele_Set));
}
void MsgMover_Item::Stop_Move() {
    Stop(moving);
    moving = nullptr;
}
void MsgMover_Item::End_Move() {
    Stop_Move();
    _state = State::FadeOutReady;
    OnMoveEnd_Event.Fire(this);
}

void MsgMover_Item::Start_ReMove() {
    Start_ReMove(Object().Position().XY());
}
void MsgMover_Item::Start_ReMove(Vector2 start) {
    if (_state > State::FadeOutReady) return;
    Stop_FadeIn();
    Stop_Move();
    _state = State::FadeOut;
    FadeOutDele_Set.Set(Vector3{start.X, start.Y, 0} + RemoveDir);
    Start(leaving, Move(start, &FadeOutDele_Set));
}
void MsgMover_Item::End_ReMove() {
    End(false);
}
void MsgMover_Item::End(bool NeedAnim) {
    if (NeedAnim) return Start_ReMove();
    Stop_FadeIn();
    Stop_Move();
    Stop(leaving);
    leaving = nullptr;
    _state = State::Off;
    OnDisable_Event.Fire(this);
    Object().SetActive(false);
}
