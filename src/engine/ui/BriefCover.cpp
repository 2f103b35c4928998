/*
 * Registers BriefCover, which has no fields or actions.
 */
#include "engine/ui/BriefCover.h"

#include "engine/ClassInfo.h"

COMPONENT(BriefCover, Component, FIELDS(), ACTIONS())
