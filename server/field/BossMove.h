// A blow of a boss that hits ground. Clients mark the ground as soon as the blow is announced, and who has left it when
// the blow comes isn't hit. Between two of these a boss strikes plainly.
#pragma once

#include "protocol/StruckGround.h"
#include "server/World.h"

namespace Server {

struct BossMove {
    int Skill = 0;     // clients announce the blow with it
    int WarningMs = 0; // until it comes
    int RestMs = 0;    // the pause after it
    StruckGround Ground;
    int PercentOfLife = 0; // what it takes from whomever it hits
};
const List<BossMove>& MovesOf(const World& world, const NpcKind& npc); // one after the other; empty: it has none

} // namespace Server
