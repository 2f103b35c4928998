/*
 * Changes places of the shortcut bar in Game() and fires a handler with the place's number.
 */
#include "game/player/QuickSlots.h"

#include "game/GameMain.h"
#include "game/records/Skills.h"

constinit Handlers<int> QuickSlots::AutoUseChanged, QuickSlots::Emptied;

void QuickSlots::SetAutoUse(int place, int type) {
    const auto slot = Game().quickSlotItem.Get(place);
    if (!slot) return;
    slot->iAutoUse = type;
    AutoUseChanged.Fire(place);
}

void QuickSlots::EndAutomaticSkills() {
    constexpr int Skill = 2;
    for (int place : Game().quickSlotItem.Keys()) {
        // SetAutoUse does the change, so that AutoUseChanged fires for each place.
        const auto slot = Game().quickSlotItem.Get(place);
        if (slot && slot->iType == Skill && slot->iAutoUse == 1) SetAutoUse(place, 0);
    }
}

void QuickSlots::Forget(uint64_t item) {
    constexpr int Item = 1;
    for (int place : Game().quickSlotItem.Keys()) {
        const auto slot = Game().quickSlotItem.Get(place);
        if (!slot || slot->dwItem_Unique != item || slot->iType != Item) continue;
        // Fired before ToNone, so handlers can still read what the place held. The loop goes on,
        // as several places may hold the item.
        Emptied.Fire(place);
        slot->ToNone();
    }
}
