// What other parts of the server need of guardians and transforms. `kind` is a SpiritKind.
#pragma once

#include "server/Hero.h"

struct SP_SinSu_List;

namespace Server {

class GameServer;
class Session;

bool HoldsSpirit(Hero& hero, int kind, int index);
// The last guardian and the last transform, which automatic slots call again.
std::pair<int, int> LastCalled(Hero& hero);
void GivePetExp(Session& session, int amount); // experience with which guardians can grow
// Counts anew the stats that summoned guardians and worn transforms give to the character.
void CountSpirits(GameServer& server, Session& session);

// --- Their divine nature: the stats that stones have added
void PutNature(Hero& hero, SP_SinSu_List& list); // writes the nature of all his spirits into the list for the client
void TellWaitingRoll(Session& session); // a roll that the player still has to accept or refuse; sent after the list
void AddNature(const GameServer& server, Hero& hero, int kind, int index, Hero::Gain& gain);
void TellEngravings(Session& session);
void MoveNature(Hero& hero, int kind, int from, int to); // when one spirit has been exchanged for another

} // namespace Server
