// The character picks up the loot around him before something else happens. Loot that he can't pick up is left after a
// while.
#pragma once

#include "engine/Standard.h"

void AfterLoot(std::function<void()> then);
// The same before a question or news of the story. If there is loot, the player may open windows meanwhile, so this
// also waits until none is open. The question is dropped if he is on another map or quest by then.
void OnceLootIsTaken(std::function<void()> ask);
