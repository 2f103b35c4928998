/*
 * Adds up how much the distance between two fingers shrinks from frame to frame, and runs a zoom
 * action of the world map once the sum passes fZomeCheck either way.
 */
#include "ui/framework/widgets/PinchZoom.h"

#include "engine/ui/Input.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"

COMPONENT(PinchZoom, Component, FIELDS(fZomeCheck), ACTIONS())

void PinchZoom::Step() {
    const List<Touch>& touches = Input::Touches();
    if (touches.Count() != 2) {
        fZomeSum = 0;
        return;
    }
    const Touch &a = touches[0], &b = touches[1];
    fZomeSum +=
        Vector2::Distance(a.Position - a.Delta, b.Position - b.Delta) - Vector2::Distance(a.Position, b.Position);
    if (std::abs(fZomeSum) <= fZomeCheck) return;
    Ref<UICon> map = UIManager::instance->Find<UICon>(enum_UICon::UICon_WorldMap);
    if (map) map->RunAction(fZomeSum > 0 ? "MinusZoom" : "PlusZoom");
    // Starts over from 0: with a step of 200, fingers that close by 210 pixels zoom out once, and
    // the other 10 are dropped.
    fZomeSum = 0;
}
