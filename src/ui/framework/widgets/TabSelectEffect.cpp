/*
 * Fades a canvas group in once a delay has run out, counting both in frame time. The component
 * around the tabs hands its own delay to the effects below it when it is enabled.
 */
#include "ui/framework/widgets/TabSelectEffect.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/CanvasGroup.h"

COMPONENT(TabSelectEffect, Component, FIELDS(_fDelayTime), ACTIONS())
COMPONENT(TopConMaskControl, Component, FIELDS(_fDelayTime), ACTIONS())

void TabSelectEffect::Created() {
    glow = GetComponent<CanvasGroup>();
    if (!glow) glow = Object().AddComponent<CanvasGroup>();
}
void TabSelectEffect::Enabled() {
    _fAlpha = 0;
    if (glow) glow->SetAlpha(0);
}
void TabSelectEffect::Step() {
    constexpr float Seconds = 1 / 3.f;
    _fDelayTime = std::max(0.f, _fDelayTime - Clock::FrameTime());
    if (_fDelayTime > 0 || _fAlpha >= 1) return;
    // A frame of 0.05 s adds 0.15, so the seventh one reaches the limit of 1.
    _fAlpha = std::min(1.f, _fAlpha + Clock::FrameTime() / Seconds);
    glow->SetAlpha(_fAlpha);
}

void TopConMaskControl::Enabled() {
    for (const auto& glow : Object().GetComponentsInChildren<TabSelectEffect>(true)) glow->_fDelayTime = _fDelayTime;
}
