// Members of his clan whom nobody plays come along with a player who invites them: each once a day, for half an hour.
#pragma once

#include "server/clans/Clan.h"

namespace Server {

bool TakeMateAlong(GameServer& server, Session& session, const Clan::Member& mate); // false: he says why not
bool SendMateHome(Session& session); // false: nobody is along, or in a raid

} // namespace Server
