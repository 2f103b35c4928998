/*
 * Three components that start a routine when enabled: it waits, then shows objects or changes a
 * picture's alpha frame by frame. The two with childs hide them first and show them as their last
 * step.
 */
#include "ui/framework/widgets/SimpleWaits.h"

#include "engine/Clock.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Renderer.h"

COMPONENT(SimpleWait, Component, FIELDS(fWait, childs), ACTIONS())
COMPONENT(SimpleFadeIn, Component, FIELDS(fadeInHold, fadeInSpeed), ACTIONS())
COMPONENT(SimpleImageFadeIn, Component, FIELDS(fadeInHold, fadeInSpeed, childs), ACTIONS())
OPTIONAL(SimpleImageFadeIn, childs) // a picture can also appear alone

static void ShowAll(const List<Ref<SceneObject>>& objects, bool on) {
    for (const Ref<SceneObject>& object : objects) ShowPart(object, on);
}

void SimpleWait::Enabled() {
    ShowAll(childs, false);
    Start(Wait());
}
Routine SimpleWait::Wait() {
    co_await Seconds(fWait);
    ShowAll(childs, true);
}

Routine SimpleFadeIn::Fade() {
    co_await Seconds(fadeInHold);
    const Ref<SpriteRenderer> picture = GetComponent<SpriteRenderer>();
    for (float alpha = 1; alpha > 0; co_await NextFrame()) {
        // At a speed of 0.2 the fade takes five seconds. The speed has to be above 0, or the loop
        // wouldn't end; the limit of 0 keeps a long frame from making alpha negative.
        alpha = std::max(alpha - fadeInSpeed * Clock::FrameTime(), 0.f);
        picture->Tint = Color::White.WithAlpha(alpha);
    }
}

void SimpleImageFadeIn::Enabled() {
    ShowAll(childs, false);
    Start(Fade());
}
Routine SimpleImageFadeIn::Fade() {
    co_await Seconds(fadeInHold);
    const Ref<Image> picture = GetComponent<Image>();
    for (float alpha = 0; alpha < 1; co_await NextFrame()) {
        alpha = std::min(alpha + fadeInSpeed * Clock::FrameTime(), 1.f);
        picture->SetColor(Color::White.WithAlpha(alpha));
    }
    // The loop waits one more frame after alpha has reached 1, so the childs follow the full
    // picture.
    ShowAll(childs, true);
}
