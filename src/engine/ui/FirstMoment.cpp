/*
 * Notes the time whenever the component is enabled, and tells for 0.6 seconds from then that the
 * button has only just appeared.
 */
#include "engine/ui/FirstMoment.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"

COMPONENT(FirstMoment, Component, FIELDS(), ACTIONS())

bool FirstMoment::IsOn(const SceneObject& button) {
    constexpr float Length = 0.6f; // seconds of real time
    const Ref<FirstMoment> moment = button.GetComponent<FirstMoment>();
    // False for a button without this component.
    return moment && Clock::RealTime() - moment->shownAt <= Length;
}
void FirstMoment::Enabled() {
    shownAt = Clock::RealTime();
}
