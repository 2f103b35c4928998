// When the player's character dies in the siege of a castle, this brings him back to the camp of his side after a
// while. If he was fighting automatically, he goes on with it.
#pragma once

#include <string>

namespace RisesInSiege {
bool IsThere(); // whether the player takes part in a siege
// Whether he attacks in one. Attackers come back at a camp, which they can choose; the others at a safe place.
bool HasCamps();
void LieFor(int seconds); // from the next death on, until he comes back
int SecondsLeft();        // until he comes back; 0 if this doesn't bring him back
std::string TimeLeft();   // says so; empty for 0
} // namespace RisesInSiege
