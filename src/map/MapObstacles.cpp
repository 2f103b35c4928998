// Parts of a map that would hide the player.
#include "engine/SceneObject.h"
#include "engine/world/Figure.h"
#include "engine/world/Renderer.h"
#include "map/InnerFloorObj.h"
#include "map/ObstacleObj.h"

COMPONENT(InnerFloorObj, Component, FIELDS(RoofObj), ACTIONS())
COMPONENT(ObstacleObj, Component, FIELDS(gameObjectRemove), ACTIONS())

void InnerFloorObj::Enter() {
    if (RoofObj) RoofObj->SetActive(false);
}
void InnerFloorObj::Out() {
    if (RoofObj) RoofObj->SetActive(true);
}

static constexpr float Transparent = 0.4f;

// Keeps the tint that the sprite has at the start, since fading begins from its alpha. Hidden
// children are collected too, so they have the right colour when they appear.
void ObstacleObj::Started() {
    spriteRenderer = GetComponent<SpriteRenderer>();
    figure = Object().GetComponentInChildren<Figure>(true);
    curColor = spriteRenderer ? spriteRenderer->Tint : Color::White;
    if (Object().ChildCount() > 0) sprites = Object().GetComponentsInChildren<SpriteRenderer>(true);
}

void ObstacleObj::FadeOut() {
    if (gameObjectRemove) gameObjectRemove->SetActive(false);
    Fade(Transparent, 0.4f);
}
void ObstacleObj::FadeIn() {
    if (gameObjectRemove) gameObjectRemove->SetActive(true);
    Fade(1, 0.6f);
}
void ObstacleObj::Fade(float to, float shadow) {
    shadowAlpha = shadow;
    fTargetAlpha = to;
    // An older fade has to end first, or two of them would pull curColor in opposite directions.
    Stop(fading);
    // A hidden object doesn't fade. It gets its full colour at once, but for fading out just the
    // target is noted.
    if (Object().ActiveInHierarchy())
        Start(fading, Approach());
    else if (to == 1)
        Set_To_Base();
}
Routine ObstacleObj::Approach() {
    constexpr float PerSecond = 0.5f;
    while (curColor.A != fTargetAlpha) {
        co_await EndOfFrame();
        const float step = PerSecond * Clock::FrameTime();
        // The limits make the alpha land exactly on 1 or 0.4, without which the loop wouldn't end.
        // They fit just these two targets. From 1 to 0.4 takes about 1.2 seconds.
        curColor.A =
            curColor.A < fTargetAlpha ? std::min(curColor.A + step, 1.f) : std::max(curColor.A - step, Transparent);
        Paint();
    }
}
void ObstacleObj::Set_To_Base() {
    Stop(fading);
    curColor = Color::White;
    Paint();
}

void ObstacleObj::Paint() {
    if (spriteRenderer) spriteRenderer->Tint = curColor;
    if (figure) figure->Tint = curColor;
    // Shadows stay nearly black and change in one step, not gradually: their alpha is 0.6 * 0.42 =
    // 0.252 normally and 0.168 while faded.
    for (const Ref<SpriteRenderer>& sprite : sprites)
        if (sprite)
            sprite->Tint =
                sprite->Object().Tag == "Shadow" ? Color{0.04f, 0.04f, 0.04f, shadowAlpha * 0.42f} : curColor;
}
