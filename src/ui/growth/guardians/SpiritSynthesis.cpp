#include "ui/growth/guardians/SpiritSynthesis.h"

#include "engine/ClassInfo.h"

COMPONENT(SpiritSynthesis, UICon, FIELDS(), ACTIONS())
COMPONENT(SuhoSynthesisCon, SpiritSynthesis, FIELDS(), ACTIONS())
COMPONENT(TransformSynthesisCon, SpiritSynthesis, FIELDS(), ACTIONS())
