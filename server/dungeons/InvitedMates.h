// Invented members of a clan go along with a player who invites them, each once a day for half an hour.
#pragma once

#include "server/clans/Clan.h"

namespace Server {

// false: he can't come, and says why in the chat
bool TakeMateAlong(GameServer& server, Session& session, const Clan::Member& mate);
bool SendMateHome(Session& session);    // false: nobody goes along, or they are in a raid
const Clan::Member* MateOf(Hero& hero); // the member who goes along; null when nobody does

} // namespace Server
