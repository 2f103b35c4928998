// Party dungeons, as visits and the older way into them need them.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

// returns why he can't enter that party dungeon, or SUCCESS
int ReasonAgainstParty(const GameServer& server, Session& session, const DungeonKind* place);
void LeadOutOfParty(GameServer& server, Session& session); // of a dungeon that is won, some seconds later

struct ToldStage { // the talk that was shown last
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Type = 0; // 0: none in this visit
};

} // namespace Server::Places
