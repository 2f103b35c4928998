/*
 * Registers the component and its two actions, whose bodies come from the deriving slots.
 */
#include "ui/framework/widgets/AutoUseSlot.h"

COMPONENT(AutoUseSlot, Component, FIELDS(), ACTIONS(AutoOn, AutoOff))
