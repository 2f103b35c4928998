#include "world/auto/AutoPlay.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] bool AutoPlay::AppointNextTarget(const Ref<Clickable>&, bool, bool) {
    NotBuilt("AutoPlay::AppointNextTarget");
    return {};
}

[[gnu::weak]] bool AutoPlay::CheckValidTarget(const Ref<Clickable>&, bool, bool, bool, const MapInfo&) {
    NotBuilt("AutoPlay::CheckValidTarget");
    return {};
}

[[gnu::weak]] int AutoPlay::CheckPriorityScore(int, const Ref<Clickable>&) {
    NotBuilt("AutoPlay::CheckPriorityScore");
    return {};
}

[[gnu::weak]] bool AutoPlay::AutoSettingCheck_Use(int) {
    NotBuilt("AutoPlay::AutoSettingCheck_Use");
    return {};
}

[[gnu::weak]] int AutoPlay::AutoSettingCheck_Order(int) {
    NotBuilt("AutoPlay::AutoSettingCheck_Order");
    return {};
}

[[gnu::weak]] float AutoPlay::CheckAttacker(uint32_t) {
    NotBuilt("AutoPlay::CheckAttacker");
    return {};
}

[[gnu::weak]] bool AutoPlay::CheckSide(const Ref<Clickable>&) {
    NotBuilt("AutoPlay::CheckSide");
    return {};
}

[[gnu::weak]] bool AutoPlay::CheckClickableOwner(const Ref<Clickable>&) {
    NotBuilt("AutoPlay::CheckClickableOwner");
    return {};
}
