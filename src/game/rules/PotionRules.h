// Where the player can drink potions. This only asks; whoever wants him to know tells him.
#pragma once

#include "engine/Standard.h"

// Why he can't drink this potion on the map where he is, in words for him; empty if he can. 0 stands for potions of any
// kind. What he drinks by hand doesn't ask the map: there the server decides.
std::string WhyNotDrinkHere(int potion = 0);
