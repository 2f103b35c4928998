#include "ui/framework/UICon.h"

#include "engine/template/Optional.h"
#include "engine/ui/Button.h"

COMPONENT(UICon, Component, FIELDS(WinType, SLayer, GroupIndex, SavemodeOpen, AsksNothing, WorldDisableButtons, Shade),
          ACTIONS(Close))
// Few windows have what belongs to the own server only; most darken all that lies below them.
OPTIONAL(UICon, WorldDisableButtons, Shade)
