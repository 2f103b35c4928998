/*
 * Runs a fade as a chain of routines: Cover raises the alpha, waits if it has to, and hands over
 * to Uncover, which lowers it again. A fade that starts covered enters the chain at Uncover. The
 * flag isPlaying is held from Show to the end of Uncover and keeps a second fade from starting in
 * between.
 */
#include "ui/hud/FadeInOutManager.h"

#include "engine/ui/Image.h"
#include "game/GameMain.h"
#include "requests/NetworkMain.h"

COMPONENT(FadeInOutManager, Component, FIELDS(FadeInOutImage, Canvas_UICover_Screen), ACTIONS())

void FadeInOutManager::Started() {
    // A fade may have begun before this runs; its cover has to stay.
    if (!isPlaying) Canvas_UICover_Screen->SetActive(false);
}

void FadeInOutManager::StartFadeOutAndIn(float seconds, const Color& color, Turn covered, Turn uncovers, Turn uncovered,
                                         bool bScene) {
    if (isPlaying) return;
    Show(color);
    Start(Cover(seconds, std::move(covered), std::move(uncovers), std::move(uncovered), bScene));
}
void FadeInOutManager::StartFadeIn(float seconds, const Color& color, Turn uncovered) {
    if (isPlaying) return;
    Show(color);
    Start(Uncover(seconds, std::move(uncovered)));
}
void FadeInOutManager::Show(const Color& color) {
    isPlaying = true;
    FadeInOutImage->SetColor(color);
    Canvas_UICover_Screen->SetActive(true);
    FadeInOutImage->Object().SetActive(true);
}

Routine FadeInOutManager::Fade(float seconds, float from, float to) {
    for (float done = 0; done < 1;) {
        // The sum may pass 1, so it is clamped and the last frame shows exactly `to`: with 0.5
        // seconds and frames of 0.2, the steps are 0.4, 0.8 and 1.
        done += Clock::FrameTime() / seconds;
        FadeInOutImage->SetAlpha(Lerp(from, to, Clamp01(done)));
        co_await NextFrame();
    }
}
Routine FadeInOutManager::Cover(float seconds, Turn covered, Turn uncovers, Turn uncovered, bool bScene) {
    co_await Fade(seconds, 0, 1);
    if (covered) Guarded("covered screen", covered);
    while (bScene && Game().networkMain->currentOrder != ProcessOrder::regen) co_await EndOfFrame();
    if (uncovers) Guarded("uncovering the screen", uncovers);
    co_await Uncover(seconds, std::move(uncovered));
}
Routine FadeInOutManager::Uncover(float seconds, Turn uncovered) {
    co_await Fade(seconds, 1, 0);
    // Cleared before `uncovered` is called, or a fade begun there would be ignored.
    isPlaying = false;
    Canvas_UICover_Screen->SetActive(false);
    FadeInOutImage->Object().SetActive(false);
    if (uncovered) Guarded("uncovered screen", uncovered); // last, since it may cover the screen again
}
