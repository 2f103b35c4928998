/*
 * Passes a press on the tile to PlayUIManager's MenuClick; without a PlayUIManager_ it does
 * nothing.
 */
#include "ui/older/OlderMenuTile.h"

#include "engine/ClassInfo.h"
#include "game/GameMain.h"
#include "ui/older/PlayUIManager.h"

COMPONENT(OlderMenuTile, Component, FIELDS(), ACTIONS(OpenOlderMenu))

void OlderMenuTile::OpenOlderMenu() {
    if (Game().PlayUIManager_) Game().PlayUIManager_->MenuClick();
}
