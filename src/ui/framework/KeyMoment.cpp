/*
 * Times how long windows have been in view; a question about a part goes up through its parents,
 * and one KeyMoment that fails the test makes the answer false.
 */
#include "ui/framework/KeyMoment.h"

#include "engine/ui/PressTrail.h"

COMPONENT(KeyMoment, Component, FIELDS(), ACTIONS())

void KeyMoment::Begin(SceneObject& window) {
    const Ref<KeyMoment> known = window.GetComponent<KeyMoment>();
    const Ref<KeyMoment> moment = known ? known : window.AddComponent<KeyMoment>();
    moment->seenFor = 0;
    // Zero is ruled out, or two zeros would count as a press that has opened the window.
    moment->isExpected = PressTrail::Now() != 0 && PressTrail::Now() == PressTrail::Last();
}
template <typename Test>
static bool HoldsAround(const SceneObject& part, Test test) {
    // Objects without a KeyMoment are passed over, so a part with none around it gets true.
    for (const SceneObject* at = &part; at; at = at->Parent().Get())
        if (const Ref<KeyMoment> moment = at->GetComponent<KeyMoment>(); moment && !test(*moment)) return false;
    return true;
}
bool KeyMoment::IsOver(const SceneObject& part, float length) {
    return HoldsAround(part, [=](const KeyMoment& moment) { return moment.seenFor >= length; });
}
bool KeyMoment::IsOverOrExpected(const SceneObject& part) {
    return HoldsAround(part, [](const KeyMoment& moment) { return moment.isExpected || moment.seenFor >= Length; });
}
float KeyMoment::SeenOfFrame() {
    constexpr float Longest = 0.1f;
    // A frame of 0.5 seconds counts as 0.1, so it can't reach Length on its own.
    return std::min(Clock::UnscaledFrameTime(), Longest);
}
