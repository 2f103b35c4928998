/*
 * Fades a group of sprites by moving one shared colour, curColor, towards a goal and painting it
 * on all of them. FadeOut and FadeIn set the goals through Fade, which replaces the running
 * Approach, so a change of direction continues from the present opacity. Set_To_Base skips the
 * routine.
 */
#include "map/ObstacleObj.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "engine/world/Renderer.h"

COMPONENT(ObstacleObj, Component, FIELDS(gameObjectRemove), ACTIONS())

static constexpr float Transparent = 0.4f;

void ObstacleObj::Created() {
    Object().Tag = Tag;
    sprites = Object().GetComponentsInChildren<SpriteRenderer>(true);
    // Paint gives this tint to the other pictures too, except shadows.
    if (const Ref<SpriteRenderer> own = GetComponent<SpriteRenderer>()) curColor = own->Tint;
}

void ObstacleObj::FadeOut() {
    ShowPart(gameObjectRemove, false);
    Fade(Transparent, 0.4f);
}
void ObstacleObj::FadeIn() {
    ShowPart(gameObjectRemove, true);
    Fade(1, 0.6f);
}
void ObstacleObj::Fade(float opacity, float shadow) {
    fTargetAlpha = opacity;
    shadowAlpha = shadow;
    Stop(fading);
    if (Object().ActiveInHierarchy()) Start(fading, Approach());
}
Routine ObstacleObj::Approach() {
    constexpr float PerSecond = 0.5f;
    // The exact comparison ends the loop because min and max land on the goal itself. From 1 to
    // 0.4 takes 1.2 seconds.
    while (curColor.A != fTargetAlpha) {
        co_await EndOfFrame();
        const float step = PerSecond * Clock::FrameTime();
        curColor.A = curColor.A < fTargetAlpha ? std::min(curColor.A + step, fTargetAlpha)
                                               : std::max(curColor.A - step, fTargetAlpha);
        Paint();
    }
}
// A hidden trigger isn't told that the player leaves, so this also brings back what was hidden.
void ObstacleObj::Set_To_Base() {
    Stop(fading);
    ShowPart(gameObjectRemove, true);
    curColor.A = 1;
    Paint();
}

void ObstacleObj::Paint() {
    constexpr float Dark = 0.04f, Thin = 0.42f;
    for (const Ref<SpriteRenderer>& sprite : sprites) {
        if (!sprite) continue;
        const bool isShadow = sprite->SortingLayer == Renderer::ShadowLayer;
        // Shadows don't fade step by step: after FadeOut they get 0.4 * 0.42 = 0.168 at the first
        // painting.
        sprite->Tint = isShadow ? Color{Dark, Dark, Dark, shadowAlpha * Thin} : curColor;
    }
}
