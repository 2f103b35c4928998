// Whether the player may sign out, or go back to the choice of a character.
#pragma once

#include "engine/Standard.h"

// Why he can't, in words for him; empty if he can. afterFight: the text for a fight with players, which has a key for
// each button.
std::string WhyNotSignOut(const char* afterFight);
