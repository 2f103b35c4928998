#include "map/EffectEndEvent.h"

#include "engine/NotBuilt.h"

COMPONENT(EffectEndEvent, Component, FIELDS(WaitTime), ACTIONS())

[[gnu::weak]] void EffectEndEvent::InitEffect(const Ref<Clickable>&, int, const Vector3&) {
    NotBuilt("EffectEndEvent::InitEffect");
}
[[gnu::weak]] void EffectEndEvent::SetDamage(int) {
    NotBuilt("EffectEndEvent::SetDamage");
}
[[gnu::weak]] void EffectEndEvent::PoolMe() {
    NotBuilt("EffectEndEvent::PoolMe");
}
[[gnu::weak]] void EffectEndEvent::CharPoolEffect(const std::string&) {
    NotBuilt("EffectEndEvent::CharPoolEffect");
}
