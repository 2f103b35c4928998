#include "ui/framework/UICon.h"

#include "engine/ui/Button.h"
#include "game/enums/Interface.h"

COMPONENT(UICon, Component, FIELDS(WinType, SLayer, GroupIndex, SavemodeOpen, Button_Guides, WorldDisableButtons),
          ACTIONS(Close))
