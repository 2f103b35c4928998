/*
 * Has obstacles fade out when the character's collider enters them, and back in when it leaves.
 */
#include "world/XrayMaker.h"

#include "map/ObstacleObj.h"
#include "world/TouchedParts.h"

COMPONENT(XrayMaker, Component, FIELDS(), ACTIONS())

void XrayMaker::Created() {
    TellTouchedParts(*this, ObstacleObj::Tag, &ObstacleObj::FadeOut, &ObstacleObj::FadeIn);
}
