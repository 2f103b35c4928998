// What the server says of missions and achievements, for the windows that list them: that of missions, that of quests
// and the older one.
#pragma once

#include <span>

namespace MissionWindows {
void ShowProgress(int mission);
// The answer to a claim, for the window that has made it. True when that one claims several and leaves it to others to
// show their rewards.
bool ShowClaim(bool isPaid, int mission);
// Several that the server has paid by itself, as far as their `results` are 0; `next` follow in their chains. Comes in
// parts, until `goesOn` is false.
void ShowPaid(std::span<const int> missions, std::span<const int> results, std::span<const int> next, bool goesOn);
} // namespace MissionWindows
