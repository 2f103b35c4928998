/*
 * Hides an object a set time after it was enabled. Restart switches one off and on, so that its
 * Enabled runs again.
 */
#include "ui/framework/widgets/TimeOff.h"

#include "engine/ui/ShowPart.h"

COMPONENT(TimeOff, Component, FIELDS(fTime), ACTIONS())

void TimeOff::Enabled() {
    Start(HideLater());
}
Routine TimeOff::HideLater() {
    co_await Seconds(fTime);
    Object().SetActive(false);
}

void Restart(const Ref<SceneObject>& effect) {
    ShowPart(effect, false);
    ShowPart(effect, true);
}
