#include "world/auto/AutoPlay.h"

#include "engine/NotBuilt.h"

COMPONENT(AutoPlay, Component, FIELDS(), ACTIONS())

[[gnu::weak]] bool AutoPlay::StartAutoPlay() {
    NotBuilt("AutoPlay::StartAutoPlay");
    return {};
}

[[gnu::weak]] bool AutoPlay::StopAutoPlay() {
    NotBuilt("AutoPlay::StopAutoPlay");
    return {};
}

[[gnu::weak]] void AutoPlay::StopCo() {
    NotBuilt("AutoPlay::StopCo");
}

[[gnu::weak]] Routine AutoPlay::AutoPlayLoop_New() {
    NotBuilt("AutoPlay::AutoPlayLoop_New");
    co_return;
}

[[gnu::weak]] Routine AutoPlay::WaitforNextAct() {
    NotBuilt("AutoPlay::WaitforNextAct");
    co_return;
}

[[gnu::weak]] void AutoPlay::ToggleAct(bool) {
    NotBuilt("AutoPlay::ToggleAct");
}

[[gnu::weak]] bool AutoPlay::FindTarget_New(bool) {
    NotBuilt("AutoPlay::FindTarget_New");
    return {};
}

[[gnu::weak]] bool AutoPlay::RandomMove() {
    NotBuilt("AutoPlay::RandomMove");
    return {};
}

[[gnu::weak]] void AutoPlay::PathFailed() {
    NotBuilt("AutoPlay::PathFailed");
}

[[gnu::weak]] void AutoPlay::RemovePathFailed(uint32_t) {
    NotBuilt("AutoPlay::RemovePathFailed");
}

[[gnu::weak]] bool AutoPlay::AppointItem() {
    NotBuilt("AutoPlay::AppointItem");
    return {};
}
