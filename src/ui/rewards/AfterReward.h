// Calls `next` once the window with a reward has closed, in whatever way, or when none has opened within two seconds.
// The window itself only tells that its button was pressed, but not that the back key, another window or the next
// reward has closed it.
//
//     UIManager::instance->ConfirmWin_Reward_AfterDraw(quest, nullptr);
//     AfterReward({this, [this] { OfferNext(); }});
#pragma once

#include "engine/Callback.h"
#include "engine/Routine.h"

void AfterReward(Callback<void()> next);

// A reward that opens by itself would lie behind a talk, or take the place of another reward. This waits for a moment,
// in which what has just happened may open one, and then until none is open: a talk at the end of a quest leads to its
// reward.
Routine UntilTalksEnd();
