// What follows a reward that the player has been shown. The popup calls back from its button only, and not when the
// back key, another window or the next reward takes its place.
//
//     UIManager::instance->ConfirmWin_Reward(quest, nullptr);
//     AfterReward({this, [this] { OfferNext(); }});
#pragma once

#include "engine/Callback.h"

void AfterReward(Callback<void()> next);
