// Windows of castles that are not written yet; a written one takes the place of its entry here.
#include "ui/castles/CastleTopUICon.h"
#include "ui/castles/Castle_FindPath.h"
#include "ui/castles/Sinmul_HitAnimation.h"
#include "ui/castles/Uicon_Siege.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void CastleTopUICon::CastleHPBar(int) {
    NotBuilt("CastleTopUICon::CastleHPBar");
}
[[gnu::weak]] void Castle_FindPath::CancelFindPath() {
    NotBuilt("Castle_FindPath::CancelFindPath");
}
[[gnu::weak]] void Castle_FindPath::SinmulDeathEffect_Clear(bool) {
    NotBuilt("Castle_FindPath::SinmulDeathEffect_Clear");
}
[[gnu::weak]] void Sinmul_HitAnimation::HitAnimation() {
    NotBuilt("Sinmul_HitAnimation::HitAnimation");
}
[[gnu::weak]] void Uicon_Siege::TabClick(int) {
    NotBuilt("Uicon_Siege::TabClick");
}
