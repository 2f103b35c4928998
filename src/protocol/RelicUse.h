// Whether the parts of a relic can be restored now. The client tells why not, and the server refuses. What that costs,
// and that each part waits for the one before it, are other questions.
#pragma once

#include "protocol/Stated.h"

// What it depends on. RelicEffects::WhyClosed (ui/growth/relics/) fills it in for the client, Restore in
// server/growth/Relics.cpp for the server.
struct RelicUse {
    Stated<bool> HasEnded;         // the relic belongs to an event that is over
    Stated<int> Level, LeastLevel; // the player's own, and that of the part
};

// The text that tells why not; null if they can. A new condition belongs here.
constexpr const char* WhyNotRestored(const RelicUse& use) {
    if (use.HasEnded) return "UI.RELIC.ENDED";
    return use.Level < use.LeastLevel ? "UI.RELIC.RESTORE.LEVEL_ERROR" : nullptr;
}
