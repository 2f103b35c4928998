#include "ui/growth/guardians/SpiritRedraw.h"

#include "engine/ClassInfo.h"

COMPONENT(Control_SuhoRedraw, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_TransformRedraw, UICon, FIELDS(), ACTIONS())
