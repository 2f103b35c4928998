/*
 * Each time the object is enabled, a routine makes it opaque, waits, lowers the alpha frame by
 * frame and then hides it; without a CanvasGroup nothing starts.
 */
#include "ui/framework/widgets/WaitAndFadeOut_CanvasGroup.h"

#include "engine/Clock.h"
#include "engine/Math.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"

COMPONENT(WaitAndFadeOut_CanvasGroup, Component, FIELDS(fWaitTime, fAlphaTime), ACTIONS())

void WaitAndFadeOut_CanvasGroup::Enabled() {
    canvasGroup = GetComponent<CanvasGroup>();
    if (canvasGroup) Start(FadeOut());
}

Routine WaitAndFadeOut_CanvasGroup::FadeOut() {
    canvasGroup->SetAlpha(1);
    co_await Seconds(fWaitTime);
    for (float faded = 0; faded < 1;) {
        co_await NextFrame();
        // With fAlphaTime 2, a frame of 0.1 s adds 0.05; a time of 0 or less ends the fade in one
        // frame.
        faded = fAlphaTime > 0 ? Clamp01(faded + Clock::FrameTime() / fAlphaTime) : 1;
        canvasGroup->SetAlpha(1 - faded);
    }
    Object().SetActive(false);
}
