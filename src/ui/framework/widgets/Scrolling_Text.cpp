#include "ui/framework/widgets/Scrolling_Text.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"

COMPONENT(Scrolling_Text, Component, FIELDS(fPlusValue, fScrollSpeed), ACTIONS())

void Scrolling_Text::Start_Scrolling(const Ref<Text>& text, int iLimitCnt) {
    if (!text || (Select_Text && Select_Text != text)) End_Scrolling();
    if (!text) return;
    iMaxCnt = iLimitCnt;
    Select_Text = text;
    Scrolling_Process();
}
void Scrolling_Text::Scrolling_Process() {
    if (!Select_Text) return;
    End_Scrolling();
    fSizeDelta_x = Select_Text->PreferredWidth();
    fMaxValue = fSizeDelta_x + fPlusValue;
    Start(scrolling, IE_Scrolling_Process());
}
void Scrolling_Text::End_Scrolling() {
    if (!Select_Text) return;
    Stop(scrolling);
    PutBack();
    bScrolling = false;
}
void Scrolling_Text::PutBack() {
    Select_Text->Rectangle().SetAnchoredPosition({0, 0});
    Select_Text->SetAlignment(TextAnchor::MiddleCenter);
}
void Scrolling_Text::MoveTo(float x) {
    Select_Text->Rectangle().SetAnchoredPosition({x, 0});
}

Routine Scrolling_Text::IE_Scrolling_Process() {
    if (Utf16Length(Select_Text->GetText()) <= iMaxCnt) co_return;
    constexpr float StepTime = 0.01f, RestTime = 0.5f;
    bScrolling = true;
    bDirChange = false;
    float x = fSizeDelta_x * 0.5f;
    MoveTo(x);
    while (Select_Text) {
        x -= fScrollSpeed;
        MoveTo(x);
        co_await Seconds(StepTime);
        if (!Select_Text || x > -fMaxValue) continue;
        // Out of sight: it comes in again from the right, and rests there after each full lap.
        bool isLapDone = bDirChange;
        x = isLapDone ? fMaxValue : fMaxValue - 5;
        bDirChange = !isLapDone;
        MoveTo(x);
        if (isLapDone) co_await Seconds(RestTime);
    }
}
