#include "ui/growth/guardians/Control_AppearanceCon.h"

#include "engine/ClassInfo.h"
#include "game/EnumNames.h"
#include "game/enums/Growth.h"

COMPONENT(Control_AppearanceCon, Component, FIELDS(_enum_AppearanceType), ACTIONS())
