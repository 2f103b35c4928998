// The places of the bar of shortcuts, as the server keeps them: Game().quickSlotItem. What changes them here tells the
// bar.
#pragma once

#include "engine/Handlers.h"

struct QuickSlots {
    static void SetAutoUse(int place, int type); // SP_QuickSlot_Auto_Type
    static void EndAutomaticSkills();
    static void Forget(uint64_t item); // it is gone, and its places hold nothing any more

    static Handlers<int> AutoUseChanged; // of that place
    static Handlers<int> Emptied;        // that place is about to hold nothing
};
