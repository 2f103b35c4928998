// Operations of windows that handlers of the party and of rankings call and that are not written yet; a written one
// takes the place of its entry here.
#include "ui/dungeons/BossArea_BossMap.h"
#include "ui/social/UICon_Ranking.h"

#include "engine/NotBuilt.h"
