/*
 * On creation, has TellTouchedParts link touched InnerFloorObj parts to their Enter and Out.
 */
#include "world/InnerFloorDetect.h"

#include "map/InnerFloorObj.h"
#include "world/TouchedParts.h"

COMPONENT(InnerFloorDetect, Component, FIELDS(), ACTIONS())

void InnerFloorDetect::Created() {
    TellTouchedParts(*this, "InnerFloorObj", &InnerFloorObj::Enter, &InnerFloorObj::Out);
}
