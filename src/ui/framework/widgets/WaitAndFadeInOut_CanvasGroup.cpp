/*
 * Restarts the banner's animations on each call, while a single routine watches them and hides the
 * object once they have ended.
 */
#include "ui/framework/widgets/WaitAndFadeInOut_CanvasGroup.h"

#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "engine/world/Skeleton.h"

COMPONENT(WaitAndFadeInOut_CanvasGroup, Component, FIELDS(_Animation, _Spine, _MapNameText), ACTIONS(StartFadeInOut))

void WaitAndFadeInOut_CanvasGroup::StartFadeInOut() {
    if (_Spine) _Spine->SetAnimation(0, "animation", false);
    _Animation->Stop();
    _Animation->Play();
    // A routine that already waits also sees the restarted animation through.
    if (!alphaCoroutine.IsRunning()) Start(alphaCoroutine, WaitForEnd());
}

Routine WaitAndFadeInOut_CanvasGroup::WaitForEnd() {
    while (_Animation->IsPlaying()) co_await NextFrame();
    alphaCoroutine = nullptr;
    Object().SetActive(false);
}
