// What other parts of the server need of gems and emblems.
#pragma once

#include "protocol/Growth.h"

namespace Server {

class GameServer;
class Session;
struct Hero;

// The gems and emblems of a new character.
void GiveFirstGems(GameServer& server, Hero& hero);
void GiveFirstEmblems(const GameServer& server, Hero& hero);

void GiveGem(GameServer& server, Hero& hero, int kind);
void ListGems(GameServer& server, Session& session, const CP_GEM_LIST& = {});
bool IsMounted(const Hero& hero, int64_t unique); // on one of the pages

} // namespace Server
