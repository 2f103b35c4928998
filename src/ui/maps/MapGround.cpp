/*
 * Starts a journey to a tile of the present map and pauses an automatic hunt for it. The variants
 * for an NPC and a boss look up their places in the position table and hand the first one to
 * LeadTo.
 */
#include "ui/maps/MapGround.h"

#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCPosInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Journey.h"

void MapGround::LeadTo(const Int3& tile) {
    const Ref<BaseScreenUI> screen = MainScreen();
    if (!screen) return;
    const bool hunts = AutoPlay::IsOn();
    if (hunts) screen->ClickAuto(false);
    // Looks up the screen again, because the one above may be gone by the time this runs.
    const auto goOn = [hunts] {
        if (const Ref<BaseScreenUI> there = hunts ? MainScreen() : nullptr) there->ClickAuto(true);
    };
    // Without a journey the hunt is resumed here, so it isn't left off. If he already stands
    // there, this still counts as success; otherwise the windows stay open under the toast.
    if (!Journey::To(tile, goOn)) {
        goOn();
        if (!Journey::IsThere(tile)) return ToastWords("SYSTEM.NO_WAY_THERE");
    }
    UIManager::instance->AllUIClose(false);
    Game().TellIfCourtIsClosed(tile);
}

// True only says that a place was found in the table: LeadTo may still have ended with its toast.
static bool LeadToFirst(const List<const _TextData_NPCPosInfo*>& places) {
    if (places.Empty()) return false;
    MapGround::LeadTo(places[0]->vecPos);
    return true;
}
bool MapGround::LeadToNpc(int npc) {
    auto places = TextDataHolder::GetTextData_NPCPosInfo().On(Game().MyMapIndex);
    places.RemoveAll([npc](const _TextData_NPCPosInfo* place) { return place->iNpcIndex != npc; });
    return LeadToFirst(places);
}
bool MapGround::LeadToBoss() {
    return LeadToFirst(TextDataHolder::GetTextData_NPCPosInfo().BossesOn(Game().MyMapIndex));
}
