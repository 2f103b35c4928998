// Operations of the dungeon windows that are not written yet; a written one takes the place of its entry here.
#include "ui/dungeons/BossArea_BossMap.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BossArea_BossMap::SetPositionMyPCPos() {
    NotBuilt("BossArea_BossMap::SetPositionMyPCPos");
}
