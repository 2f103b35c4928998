#include "world/field/RefreshingPool.h"

#include "engine/Random.h"

COMPONENT(RefreshingPool, Component, FIELDS(), ACTIONS())

void RefreshingPool::Enabled() {
    Start(RefreshAgain());
}

// Each pool at its own pace, so that they don't clean up in the same frame.
Routine RefreshingPool::RefreshAgain() {
    const float period = _refreshTime + Random::Range(-5.f, 5.f);
    while (true) {
        co_await Seconds(period);
        Refresh();
    }
}
