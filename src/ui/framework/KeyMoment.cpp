#include "ui/framework/KeyMoment.h"

COMPONENT(KeyMoment, Component, FIELDS(), ACTIONS())

void KeyMoment::Begin(SceneObject& window) {
    if (const Ref<KeyMoment> known = window.GetComponent<KeyMoment>())
        known->seenFor = 0;
    else
        window.AddComponent<KeyMoment>();
}
bool KeyMoment::IsOver(const SceneObject& part, float length) {
    for (const SceneObject* at = &part; at; at = at->Parent().Get())
        if (const Ref<KeyMoment> moment = at->GetComponent<KeyMoment>(); moment && moment->seenFor < length)
            return false;
    return true;
}
float KeyMoment::SeenOfFrame() {
    constexpr float Longest = 0.1f;
    return std::min(Clock::UnscaledFrameTime(), Longest);
}
