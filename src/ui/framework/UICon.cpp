#include "ui/framework/UICon.h"

#include "engine/ui/Button.h"

COMPONENT(UICon, Component, FIELDS(WinType, SLayer, GroupIndex, SavemodeOpen, WorldDisableButtons), ACTIONS(Close))
