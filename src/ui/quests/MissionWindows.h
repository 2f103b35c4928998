// Passes the server's answers about rewards on to the window in which the player takes them. Of progress, windows hear
// by themselves (QuestFlow::MissionGoesOn).
#pragma once

#include <span>

namespace MissionWindows {
void ShowClaim(bool isPaid, int mission); // the server has answered whether a reward is paid
// The server has paid several missions without being asked. Only those whose `results` are 0 are paid; `next` are the
// missions that follow them in their chains. The list comes in parts; goesOn is false for the last one.
void ShowPaid(std::span<const int> missions, std::span<const int> results, std::span<const int> next, bool goesOn);
} // namespace MissionWindows
