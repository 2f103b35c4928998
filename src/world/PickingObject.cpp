/*
 * Registers the component with its three fields and offers no actions.
 */
#include "world/PickingObject.h"

#include "engine/world/Lines.h"

COMPONENT(PickingObject, Component, FIELDS(_DecalProjector, _PossibleColor, _ImpossibleColor), ACTIONS())
