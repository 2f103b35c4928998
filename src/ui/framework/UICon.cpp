#include "ui/framework/UICon.h"

#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "game/enums/Interface.h"

COMPONENT(UICon, Component, FIELDS(WinType, SLayer, GroupIndex, SavemodeOpen, Button_Guides, WorldDisableButtons),
          ACTIONS(Close))
// The guide has no pages yet; few windows have what belongs to the own server only.
OPTIONAL(UICon, Button_Guides, WorldDisableButtons)
