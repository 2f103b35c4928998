// Operations of windows that handlers of the party and of rankings call and that are not written yet; a written one
// takes the place of its entry here.
#include "ui/dungeons/BossArea_BossMap.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BossArea_BossMap::SetPositionPartyMember(uint32_t) {
    NotBuilt("BossArea_BossMap::SetPositionPartyMember");
}
