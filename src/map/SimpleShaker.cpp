#include "map/SimpleShaker.h"

#include "engine/NotBuilt.h"

COMPONENT(SimpleShaker, Component, FIELDS(), ACTIONS())

[[gnu::weak]] void SimpleShaker::StopAllAct() {
    NotBuilt("SimpleShaker::StopAllAct");
}
