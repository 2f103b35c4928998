// The way into dungeons, towers, raids and areas of bosses, as LeavingFor::AskWhether is the way out of them.
#pragma once

#include "engine/Callback.h"

class UICon;

// All windows enter such a place by this function, once the player may do so as far as they know. enter: asks the
// server, at once or after the player has agreed; what he is asked before he enters any place belongs here.
// Members of a party answer their leader instead.
// recommended: the combat power for the place, 0 for none. A weaker player who still has points to spend on stats is
// asked whether to spend them first, which closes `window`.
void EnterPlace(Callback<void()> enter, int recommended = 0, UICon* window = nullptr);
