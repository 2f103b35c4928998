// Shows what the server has said about rewards, in the window in which the player takes them. Of progress, windows hear
// by themselves (QuestFlow::MissionGoesOn).
#pragma once

#include "engine/Containers.h"

class MissionClaims;

namespace MissionWindows {
MissionClaims* OpenClaims();              // where the player takes rewards now; null if no window lists them
void ShowClaim(bool isPaid, int mission); // the server has answered whether a reward is paid
// The server has paid several missions without being asked. nextOf: by mission, the one that replaces it, or 0
void ShowPaid(const Dictionary<int, int>& nextOf);
} // namespace MissionWindows
