#include "world/XrayMaker.h"

#include "engine/world/Collider.h"
#include "map/ObstacleObj.h"

COMPONENT(XrayMaker, Component, FIELDS(), ACTIONS())

namespace {
void Tell(const SceneObject& object, void (ObstacleObj::*what)()) {
    if (object.Tag != "ObstacleObj") return;
    if (Ref<ObstacleObj> obstacle = object.GetComponent<ObstacleObj>())
        ((*obstacle).*what)();
    else
        Log::Error("{} has no ObstacleObj", object.Name());
}
} // namespace

void XrayMaker::Created() {
    Ref<Collider> trigger = GetComponent<Collider>();
    if (!trigger) return;
    trigger->Entered.Add([](Collider& other) { Tell(other.Object(), &ObstacleObj::FadeOut); });
    trigger->Left.Add([](Collider& other) { Tell(other.Object(), &ObstacleObj::FadeIn); });
}
