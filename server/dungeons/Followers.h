// People whom nobody plays, who go along with a player: a member of his clan whom he has invited, and others in places
// for several players. How they fight is in field/Companions.cpp.
#pragma once

#include "server/clans/Clan.h"

namespace Server {

// An invited member of the clan goes along until he is sent away.
bool TakeMateAlong(Session& session, const Clan::Member& mate); // false: somebody else goes along already
bool SendMateHome(Session& session);                            // false: nobody goes along

} // namespace Server
