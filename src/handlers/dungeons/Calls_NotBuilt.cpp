// Operations of windows and panels that dungeon handlers call and that are not written yet; a written one takes the
// place of its entry here.
#include "ui/older/PartyDungeonConfirm.h"
#include "ui/stones/UICon_ZodiacStone.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PartyDungeonConfirm::SetDunsoenInfo(const SP_PARTYDUNGEON&) {
    NotBuilt("PartyDungeonConfirm::SetDunsoenInfo");
}
