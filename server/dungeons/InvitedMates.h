// An invented member of a clan goes along with a player who invites him, until he is sent away.
#pragma once

#include "server/clans/Clan.h"

namespace Server {

bool TakeMateAlong(Session& session, const Clan::Member& mate); // false: somebody else goes along already
bool SendMateHome(Session& session);                            // false: nobody goes along
const Clan::Member* MateOf(Hero& hero);                         // the member who goes along; null when nobody does

} // namespace Server
