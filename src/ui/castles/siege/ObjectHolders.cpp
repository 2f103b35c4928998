/*
 * Passes changes in who holds a castle's sacred objects on to the main screen's arrows and effects
 * and to the siege's map. A screen, path or map that isn't there is skipped, so callers needn't
 * check what is open. ShowTaken and ShowBack end the old arrow before they switch the effect.
 */
#include "ui/castles/siege/ObjectHolders.h"

#include "ui/castles/siege/Castle_FindPath.h"
#include "ui/castles/siege/Castle_WorldMap.h"
#include "ui/castles/siege/Uicon_Siege.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
// Ends the arrow to the former holder.
Ref<Castle_FindPath> EndArrowTo(int object) {
    const Ref<BaseScreenUI> screen = MainScreen();
    const Ref<Castle_FindPath> path = screen ? screen->castle_FindPath : nullptr;
    if (path) path->CancelFindPath_Target(object);
    // Null without a main screen; the callers then skip the effect.
    return path;
}
} // namespace

void ObjectHolders::ShowTaken(int object) {
    if (const auto path = EndArrowTo(object)) path->SinmulDetahEffect_On(object);
}
void ObjectHolders::ShowBack(int object) {
    if (const auto path = EndArrowTo(object)) path->SinmulDeathEffect_Off(object);
}
void ObjectHolders::MarkHolder(int object) {
    const auto map = Uicon_Siege::VisibleMap();
    if (!map) return;
    map->SinmulMemberMove(object);
    map->HPState_CheckIcon(object);
}
void ObjectHolders::ShowPlace(int object, uint32_t tile) {
    if (const auto screen = MainScreen()) {
        screen->Castle_SinmulBuffPosSet(object, tile);
        screen->CastleSinmulBuff_FindPath(object);
    }
    if (const auto map = Uicon_Siege::VisibleMap()) map->SinmulMemberMove(object);
}
