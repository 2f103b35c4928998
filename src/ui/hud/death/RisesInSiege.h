// Who falls in the siege of a castle comes back to his side's camp by himself, and goes on fighting if he did so
// automatically.
#pragma once

namespace RisesInSiege {
bool IsThere(); // the player takes part in one
} // namespace RisesInSiege
