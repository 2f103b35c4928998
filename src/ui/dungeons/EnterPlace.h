// The way into dungeons, towers, raids and areas of bosses, as LeavingFor::AskWhether is the way out of them.
#pragma once

#include "engine/Callback.h"

class UICon;
enum class enum_CostType : int32_t;

struct WayIntoPlace {
    int Price = 0;            // what it costs now; 0 also where he has paid already
    enum_CostType Currency{}; // of the price
    // The combat power for the place, 0 for none. A weaker player who still has points to spend on stats is asked
    // whether to spend them first, which closes the window.
    int RecommendedPower = 0;
    UICon* Window = nullptr;
};

// All windows enter such a place by this function, once the player may do so as far as they know. enter: asks the
// server, at once or after the player has agreed; what he is asked before he enters any place belongs here.
// Members of a party answer their leader instead.
void EnterPlace(Callback<void()> enter, const WayIntoPlace& way = {});
