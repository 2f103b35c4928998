// The divine nature of guardians and transforms: the stats that stones have added to them. `kind` is a SpiritKind.
#pragma once

#include "server/Hero.h"

struct SP_SinSu_List;

namespace Server {

class GameServer;
class Session;

void PutNature(Hero& hero, SP_SinSu_List& list); // writes the nature of all his spirits into the list for the client
void TellWaitingRoll(Session& session); // a roll that the player still has to accept or refuse; sent after the list
// Adds the stats of one spirit's nature to `gain`.
void AddNature(const GameServer& server, Hero& hero, int kind, int index, Hero::Gain& gain);
void TellEngravings(Session& session);
void MoveNature(Hero& hero, int kind, int from, int to); // when one spirit has been exchanged for another

} // namespace Server
