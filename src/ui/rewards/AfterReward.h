// What follows a reward that the player has been shown. The popup calls back from its button only, and not when the
// back key, another window or the next reward takes its place.
//
//     UIManager::instance->ConfirmWin_Reward(quest, nullptr, true);
//     AfterReward([] { OfferNext(); });
#pragma once

#include "engine/Standard.h"

void AfterReward(std::function<void()> next);
