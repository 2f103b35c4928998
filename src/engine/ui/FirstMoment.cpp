#include "engine/ui/FirstMoment.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"

COMPONENT(FirstMoment, Component, FIELDS(Anywhere), ACTIONS())

bool FirstMoment::IsOn(const SceneObject& button) {
    const Ref<FirstMoment> moment = button.GetComponentInParent<FirstMoment>();
    return moment && moment->Anywhere && Clock::RealTime() - moment->shownAt <= Length;
}
bool FirstMoment::IsSecondPress(const SceneObject& button) {
    const Ref<FirstMoment> moment = button.GetComponentInParent<FirstMoment>();
    return moment && Clock::RealTime() - moment->shownAt <= DoublePress && button.Rectangle()->Contains(LastTap);
}
void FirstMoment::Enabled() {
    shownAt = Clock::RealTime();
}
