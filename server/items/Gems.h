// What other parts of the server ask about gems and emblems.
#pragma once

#include "protocol/Growth.h"

namespace Server {

class GameServer;
class Session;
struct Hero;

// What every character begins with.
void GiveFirstGems(GameServer& server, Hero& hero);
void GiveFirstEmblems(const GameServer& server, Hero& hero);

void GiveGem(GameServer& server, Hero& hero, int kind);
void ListGems(GameServer& server, Session& session, const CP_GEM_LIST& = {});
bool IsMounted(const Hero& hero, int64_t unique); // on one of the pages

} // namespace Server
