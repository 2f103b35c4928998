// Party dungeons, as visits and the older way into them need them.
#pragma once

#include "server/Feature.h"

namespace Server::Places {

// returns why he can't enter that party dungeon, or SUCCESS
int ReasonAgainstParty(const GameServer& server, Session& session, const DungeonKind* place);
// Whether a character that has lost its client or its connection in there goes back to its party, which still fights.
// If it was dead, it then stands at the entrance, alive.
bool GoesBackToParty(const GameServer& server, Hero& hero);
void LeadOutOfParty(GameServer& server, Session& session); // of a dungeon that is won, some seconds later

struct ToldStage { // the talk that was shown last
    static constexpr Lasts Kept = Lasts::UntilSignIn;
    int Type = 0;          // 0: none in this visit
    bool IsMissed = false; // he lay dead then, so he hasn't seen it
};

} // namespace Server::Places
