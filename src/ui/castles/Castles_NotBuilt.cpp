// Windows of castles that are not written yet; a written one takes the place of its entry here.
#include "ui/castles/CastleTopUICon.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void CastleTopUICon::CastleHPBar(int) {
    NotBuilt("CastleTopUICon::CastleHPBar");
}
