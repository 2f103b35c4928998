#include "world/InnerFloorDetect.h"

#include "engine/world/Collider.h"
#include "map/InnerFloorObj.h"

COMPONENT(InnerFloorDetect, Component, FIELDS(), ACTIONS())

namespace {
void Tell(const SceneObject& floor, void (InnerFloorObj::*what)()) {
    if (floor.Tag != "InnerFloorObj") return;
    if (Ref<InnerFloorObj> roof = floor.GetComponent<InnerFloorObj>())
        ((*roof).*what)();
    else
        Log::Error("{} has no InnerFloorObj", floor.Name());
}
} // namespace

void InnerFloorDetect::Created() {
    Ref<Collider> trigger = GetComponent<Collider>();
    if (!trigger) return;
    trigger->Entered.Add([](Collider& other) { Tell(other.Object(), &InnerFloorObj::Enter); });
    trigger->Left.Add([](Collider& other) { Tell(other.Object(), &InnerFloorObj::Out); });
}
