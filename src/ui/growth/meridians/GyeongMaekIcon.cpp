/*
 * Turns the state of one point into visible parts: the methods set State and switch effects on or
 * off, and LineUpdate passes State to the line. Complete and SubComplete leave the line alone, so
 * the caller has to update it once the next point is open.
 */
#include "ui/growth/meridians/GyeongMaekIcon.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "ui/growth/relics/RelicLine.h"

COMPONENT(GyeongMaekIcon, Component,
          FIELDS(Line, Obj_Complete, Obj_Activate, Obj_Closed, Obj_Next, Obj_Wait, Obj_Success, Obj_Reset,
                 Obj_MasterLoop, Obj_MasterSuccess, Image_Sub, Text_Name),
          ACTIONS())

void GyeongMaekIcon::SetName(const std::string& strName_) {
    strName = strName_;
    WriteText(Text_Name, strName);
}

void GyeongMaekIcon::Fail() {
    State = RelicIconState::Lock;
    AllEffectOff();
    LineUpdate();
}
void GyeongMaekIcon::GmIconReset() {
    Fail();
    ShowPart(Obj_Reset, true);
}
// Fail clears the effects but also leaves the point locked, so the state is set after it and the
// line is updated a second time.
void GyeongMaekIcon::Wait() {
    Fail();
    State = RelicIconState::Unlock;
    ShowPart(Obj_Wait, true);
    LineUpdate();
}
void GyeongMaekIcon::Complete() {
    // Asked before State changes, as bWait would be false afterwards. A point that is opened
    // without waiting gets no flash.
    if (bWait()) ShowPart(Obj_Success, true);
    State = RelicIconState::Open;
    ShowPart(Obj_Wait, false);
    ShowPart(Obj_Complete, true);
    ShowPart(Obj_Activate, true);
}

void GyeongMaekIcon::ShowSub(bool bSubFail) {
    ShowPart(Obj_Activate, !bSubFail);
    ShowPart(Obj_Closed, bSubFail);
    ShowPart(Image_Sub, bSubFail);
}
void GyeongMaekIcon::SubComplete() {
    State = RelicIconState::Open;
    ShowSub(false);
}
void GyeongMaekIcon::SubFail() {
    State = RelicIconState::Lock;
    LineUpdate();
    ShowSub(true);
}

void GyeongMaekIcon::WaitCheck(bool bCheck) {
    ShowPart(Obj_Next, bCheck);
}
void GyeongMaekIcon::OnceEffect() {
    ShowPart(Obj_MasterSuccess, true);
}
void GyeongMaekIcon::AllComplete() {
    ShowPart(Obj_Activate, false);
    ShowPart(Obj_Closed, false);
    ShowPart(Obj_MasterLoop, true);
}
void GyeongMaekIcon::AllEffectOff() {
    for (const Ref<SceneObject>& effect : {Obj_Complete, Obj_Activate, Obj_Closed, Obj_Next, Obj_Wait, Obj_Success,
                                           Obj_Reset, Obj_MasterLoop, Obj_MasterSuccess})
        ShowPart(effect, false);
}

void GyeongMaekIcon::SetLine(const Ref<GyeongMaekIcon>& GymkIcon) {
    ShowPart(Line, GymkIcon && Line);
    if (!GymkIcon || !Line) return;
    const Vector2 from = Object().Rectangle()->AnchoredPosition();
    // The line is measured from this point: from (10, 20) to a next point at (40, 60) it ends at
    // (30, 40). Both points need their places first.
    Line->SetLine({}, GymkIcon->Object().Rectangle()->AnchoredPosition() - from);
}
void GyeongMaekIcon::LineUpdate() {
    if (Line) Line->SetRelicIconState(State);
}
