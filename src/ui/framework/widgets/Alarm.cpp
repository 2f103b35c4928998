#include "ui/framework/widgets/Alarm.h"

#include "engine/ui/Text.h"

COMPONENT(Alarm, Component, FIELDS(text), ACTIONS())
