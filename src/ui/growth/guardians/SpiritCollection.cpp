#include "ui/growth/guardians/SpiritCollection.h"

#include "engine/ClassInfo.h"

COMPONENT(SpiritCollection, UICon, FIELDS(), ACTIONS())
COMPONENT(Control_SuhoSujib, SpiritCollection, FIELDS(), ACTIONS())
COMPONENT(Control_TransformSujib, SpiritCollection, FIELDS(), ACTIONS())
