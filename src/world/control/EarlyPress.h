// Keys of skills that are pressed a little too early.
#pragma once

namespace EarlyPress {
// A skill that is ready within a moment is cast then. False when it takes longer.
bool CastWhenReady(int skill);
void TellOfCoolDown(int skill); // tells the player once for each time that it cools down
} // namespace EarlyPress
