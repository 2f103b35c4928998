// What stones add to guardians and transforms. A kind is a SpiritKind.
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

void PutNature(Hero& hero, SP_SinSu_List& list);
void TellWaitingRoll(Session& session); // that still needs a decision; comes behind the list
void AddNature(const GameServer& server, Hero& hero, int kind, int index, Hero::Gain& gain);
void TellEngravings(Session& session);
void MoveNature(Hero& hero, int kind, int from, int to); // one has become another

} // namespace Server
