// Those whom the owner of a castle raises for his clan's money fight for it: archers and swordsmen behind its gates,
// and escort warriors beside what it is about.
#pragma once

#include "server/Feature.h"

namespace Server {

// Its gates, and what it is about, hold as much as the owner has made them. Those of owners that nobody plays are
// stronger in some wars than in others, so that it isn't known how one ends.
// They are also a match for players of that level, as are soldiers against any owner; 0 for none.
void Fortify(const GameServer& server, Field& field, Hero* owner, int castle, int levelOfFoes = 0);
int LevelOf(const GameServer& server, Hero* owner, int castle, int defender);

enum class Post { AtGate, Within };
struct Posts {
    uint32_t Clan = 0;                  // for which they stand; 0 for whoever defends the castle
    std::optional<Spot> AtGate, Within; // where, when not as usually
    int LevelOfFoes = 0;                // as above
    bool AreAll = true;                 // else those at the gate
};
// They come to life.
void PostGuards(const GameServer& server, Field& field, Hero* owner, int castle, const Posts& posts);

// Soldiers whom nobody plays first have to get past them, and lose strength by that; each level makes both worse for
// them. True while any of them stand in the way.
bool HoldOff(const GameServer& server, Field& field, Hero* owner, int castle, Post post);
// The same where both sides are seen to strike: the more are left of them, the harder they press the other. Who minds a
// player doesn't.
bool Clash(const GameServer& server, Field& field, Hero* owner, int castle, Post post, int pace);

} // namespace Server
