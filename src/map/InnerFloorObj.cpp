/*
 * Switches a room's roof off on entering and on again on leaving, if there's a RoofObj.
 */
#include "map/InnerFloorObj.h"

#include "engine/SceneObject.h"

COMPONENT(InnerFloorObj, Component, FIELDS(RoofObj), ACTIONS())

void InnerFloorObj::Enter() {
    if (RoofObj) RoofObj->SetActive(false);
}
void InnerFloorObj::Out() {
    if (RoofObj) RoofObj->SetActive(true);
}
