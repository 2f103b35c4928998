// Who plays together.
#pragma once

#include "engine/Containers.h"

namespace Server {

class GameServer;
class Session;

// Puts the companions whom nobody plays (dungeons/Company.cpp) into the list of his party; without one, a party is made
// for them. At once: his client then turns to that list.
void ShowCompanions(GameServer& server, Session& session, bool atOnce);
void HideCompanions(Session& session); // which ends a party that was only made for them

// The characters of its party, the leader first; none without one.
List<uint32_t> PartyOf(const Session& session);
// Those that are in the game now, itself included; it alone without a party.
List<Session*> Companions(const GameServer& server, Session& session);

// Calls for each member when somebody joins the party, leaves or leads it, or comes to a higher level. Who has no party
// is called for his own levels.
class EachPartyChange {
public:
    explicit EachPartyChange(void (*tell)(GameServer&, Session&));
};

} // namespace Server
