// What the screen of death says of the player's potions, so that he knows it the next time.
#pragma once

#include <string>

// Why he drank none, or only a weak one. If there is nothing to say, what comes next in a siege; otherwise empty.
std::string AdviceAfterDeath();
