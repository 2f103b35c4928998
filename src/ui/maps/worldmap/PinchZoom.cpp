/*
 * Adds up small movements of two fingers or of the wheel until they are enough for one zoom step,
 * and then starts again from zero.
 */
#include "ui/maps/worldmap/PinchZoom.h"

#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"

COMPONENT(PinchZoom, Component, FIELDS(fZomeCheck), ACTIONS())

void PinchZoom::Step() {
    const List<Touch>& touches = Input::Touches();
    if (touches.Count() != 2) {
        fZomeSum = 0;
        return;
    }
    const Touch &a = touches[0], &b = touches[1];
    // Otherwise the map would lead the character to the place that was tapped.
    for (const Touch& touch : touches) Pointer::CancelTap(touch.Finger);
    // The earlier distance minus the present one: fingers that go from 300 to 280 pixels apart add
    // 20, so a negative sum means spreading.
    fZomeSum +=
        Vector2::Distance(a.Position - a.Delta, b.Position - b.Delta) - Vector2::Distance(a.Position, b.Position);
    if (std::abs(fZomeSum) <= fZomeCheck) return;
    Zoom(fZomeSum < 0);
    fZomeSum = 0;
}

void PinchZoom::OnScroll(PointerData& pointer) {
    // Turning back drops what was gathered the other way; otherwise the first notch back could be
    // lost.
    if (turned * pointer.Scroll.Y < 0) turned = 0;
    turned += pointer.Scroll.Y;
    if (std::abs(turned) < 1) return;
    Zoom(turned > 0);
    turned = 0;
}

void PinchZoom::Zoom(bool isNearer) {
    const Ref<UICon_WorldMap> map = Object().GetComponentInParent<UICon_WorldMap>();
    if (isNearer)
        map->PlusZoom();
    else
        map->MinusZoom();
}
