// What other parts of the server ask about guardians and transforms. A kind is a SpiritKind.
#pragma once

#include "server/Hero.h"

struct SP_SinSu_List;

namespace Server {

class GameServer;
class Session;

bool HoldsSpirit(Hero& hero, int kind, int index);
std::pair<int, int> LastCalled(Hero& hero);    // guardian and transform, which automatic slots call again
void GivePetExp(Session& session, int amount); // with which guardians grow
// Those in use give their stats to their owner; these may have changed.
void CountSpirits(GameServer& server, Session& session);

// --- Their nature: the stats that stones have added
void PutNature(Hero& hero, SP_SinSu_List& list); // of all that he holds, into the list that his client gets
void TellWaitingRoll(Session& session);          // one that he still has to keep or refuse; comes behind the list
void AddNature(const GameServer& server, Hero& hero, int kind, int index, Hero::Gain& gain);
void TellEngravings(Session& session);
void MoveNature(Hero& hero, int kind, int from, int to); // one has become another

} // namespace Server
