// What the player gains, wherever it comes from. Whoever shows or counts it adds itself here, such as a report of the
// last hour.
#pragma once

#include "engine/Handlers.h"

struct Gains {
    // How many coins more he has, told before Refresh::Coins; less than 0 when he has paid. What has changed until he
    // arrives on a server is only told while power saving is on: see ReadPurse (FieldObjectManage_MyCharacter.cpp).
    static inline constinit Handlers<int64_t> Coins;
    static inline constinit Handlers<float> Exp;
    // An item that has come into the bag, and how many pieces of it.
    static inline constinit Handlers<int, int> Things;
};
