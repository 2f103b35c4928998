// How many tiles away from a player the server tells him who and what is in the field. His client shows as much, and
// forgets what is further away.
#pragma once

namespace ViewDistance {
constexpr int Usual = 16, InBossRaids = 48; // a diagonal step counts as two
} // namespace ViewDistance
