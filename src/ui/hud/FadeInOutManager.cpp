#include "ui/hud/FadeInOutManager.h"

#include "engine/ui/Image.h"
#include "net/NetworkMain.h"

COMPONENT(FadeInOutManager, Component, FIELDS(FadeInOutImage, Canvas_UICover_Screen, FadeInOutTime, start, end),
          ACTIONS())

void FadeInOutManager::Started() {
    if (!isPlaying) Canvas_UICover_Screen->SetActive(false);
}

void FadeInOutManager::Begin(float seconds, const Color& color, Call covered, Call uncovers, Call uncovered) {
    Canvas_UICover_Screen->SetActive(true);
    FadeInOutTime = seconds;
    FadeInOutImage->SetColor(color);
    if (covered) dgFadeOutEnd = std::move(covered);
    if (uncovers) dgFadeInStart = std::move(uncovers);
    if (uncovered) dgFadeInEnd = std::move(uncovered);
}
void FadeInOutManager::StartFadeOutAndIn(float time, const Color& color, Call deleOE, Call deleIS, Call deleIE,
                                         bool bScene) {
    if (isPlaying) return;
    isSceneMove = bScene;
    Begin(time, color, std::move(deleOE), std::move(deleIS), std::move(deleIE));
    Start(Cover());
}
void FadeInOutManager::StartFadeIn(float time, const Color& color, Call deleIS, Call deleIE) {
    if (isPlaying) return;
    Begin(time, color, nullptr, std::move(deleIS), std::move(deleIE));
    Start(Uncover());
}

Routine FadeInOutManager::Fade(float from, float to) {
    FadeInOutImage->Object().SetActive(true);
    isPlaying = true;
    for (float time = 0; time < 1;) {
        time += Clock::FrameTime() / FadeInOutTime;
        FadeInOutImage->SetAlpha(Clamp01(Lerp(from, to, time)));
        co_await NextFrame();
    }
    isPlaying = false;
}

Routine FadeInOutManager::Cover() {
    co_await Fade(start, end);
    if (const Call call = std::exchange(dgFadeOutEnd, nullptr)) Guarded("covered screen", call);
    while (isSceneMove) {
        co_await EndOfFrame();
        if (Game().networkMain->currentOrder == ProcessOrder::regen) break;
    }
    if (const Call call = std::exchange(dgFadeInStart, nullptr)) Guarded("uncovering the screen", call);
    Start(Uncover());
}

Routine FadeInOutManager::Uncover() {
    co_await Fade(end, start);
    if (const Call call = std::exchange(dgFadeInEnd, nullptr)) Guarded("uncovered screen", call);
    Canvas_UICover_Screen->SetActive(false);
    FadeInOutImage->Object().SetActive(false);
}
