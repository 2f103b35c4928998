// Who plays together.
#pragma once

#include "engine/Containers.h"

namespace Server {

class GameServer;
class Session;

// In the list of his party, which is made for them if he has none: those whom nobody plays (dungeons/Company.cpp). Its
// client turns to that list at once, or leaves on top what is there.
void ShowCompanions(GameServer& server, Session& session, bool atOnce);
void HideCompanions(Session& session); // which ends a party that was only made for them

// The characters of its party, the leader first; none without one.
List<uint32_t> PartyOf(const Session& session);
// Those that are in the game now, itself included; it alone without a party.
List<Session*> Companions(const GameServer& server, Session& session);

// For whoever plays, when somebody joins his party, leaves or leads it, and when one of them comes to a higher level;
// without a party when he does himself.
class EachPartyChange {
public:
    explicit EachPartyChange(void (*tell)(GameServer&, Session&));
};

} // namespace Server
