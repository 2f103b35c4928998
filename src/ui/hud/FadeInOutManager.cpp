#include "ui/hud/FadeInOutManager.h"

#include "engine/ui/Image.h"

COMPONENT(FadeInOutManager, Component, FIELDS(FadeInOutImage, Canvas_UICover_Screen), ACTIONS())

void FadeInOutManager::Started() {
    if (!isPlaying) Canvas_UICover_Screen->SetActive(false);
}

void FadeInOutManager::StartFadeIn(float seconds, const Color& color, std::function<void()> uncovered) {
    if (isPlaying) return;
    FadeInOutImage->SetColor(color);
    Canvas_UICover_Screen->SetActive(true);
    FadeInOutImage->Object().SetActive(true);
    Start(Uncover(seconds, std::move(uncovered)));
}

Routine FadeInOutManager::Uncover(float seconds, std::function<void()> uncovered) {
    isPlaying = true;
    for (float covered = 1; covered > 0;) {
        covered -= Clock::FrameTime() / seconds;
        FadeInOutImage->SetAlpha(Clamp01(covered));
        co_await NextFrame();
    }
    isPlaying = false;
    Canvas_UICover_Screen->SetActive(false);
    FadeInOutImage->Object().SetActive(false);
    if (uncovered) Guarded("uncovered screen", uncovered); // last, since it may cover the screen again
}
