#include "engine/ui/Mask.h"

#include "engine/ClassInfo.h"

COMPONENT(Mask, Component, FIELDS(ShowsPicture), ACTIONS())
