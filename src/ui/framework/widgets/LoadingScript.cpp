/*
 * Turns a picture by a fixed angle whenever a set span of game time has passed.
 */
#include "ui/framework/widgets/LoadingScript.h"

#include "engine/Clock.h"
#include "engine/template/Optional.h"
#include "engine/ui/RectTransform.h"

COMPONENT(LoadingScript, Component, FIELDS(image, timeStep, oneStepAngle), ACTIONS())
OPTIONAL(LoadingScript, image)

void LoadingScript::Started() {
    if (!image) image = Object().Rectangle();
    startTime = Clock::GameTime();
}
void LoadingScript::Step() {
    if (Clock::GameTime() - startTime < timeStep) return;
    SceneObject& turned = image->Object();
    turned.SetLocalRotation(turned.LocalRotation() * Quaternion::Euler(0, 0, oneStepAngle));
    // Counts from now, so a long frame isn't made up for: 0.35 seconds at a timeStep of 0.1 turn
    // it once.
    startTime = Clock::GameTime();
}
