#include "engine/ui/FirstMoment.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"

COMPONENT(FirstMoment, Component, FIELDS(), ACTIONS())

bool FirstMoment::IsOn(const SceneObject& button) {
    const Ref<FirstMoment> moment = button.GetComponentInParent<FirstMoment>();
    return moment && Clock::RealTime() - moment->shownAt <= Length;
}
void FirstMoment::Enabled() {
    shownAt = Clock::RealTime();
}
