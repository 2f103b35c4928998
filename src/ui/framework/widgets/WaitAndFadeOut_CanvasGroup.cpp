#include "ui/framework/widgets/WaitAndFadeOut_CanvasGroup.h"

#include "engine/ui/CanvasGroup.h"

COMPONENT(WaitAndFadeOut_CanvasGroup, Component, FIELDS(fWaitTime, fAlphaTime), ACTIONS())

void WaitAndFadeOut_CanvasGroup::Enabled() {
    if (GetComponent<CanvasGroup>()) Start(FadeOut());
}

Routine WaitAndFadeOut_CanvasGroup::FadeOut() {
    Ref<CanvasGroup> group = GetComponent<CanvasGroup>();
    group->SetAlpha(1);
    co_await Seconds(fWaitTime);
    for (float part = 0; part < 1;) {
        co_await NextFrame();
        part = fAlphaTime > 0 ? part + Clock::FrameTime() / fAlphaTime : 1;
        group->SetAlpha(1 - Clamp01(part));
    }
    Object().SetActive(false);
}
