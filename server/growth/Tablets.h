// What other parts of the server need of tablets.
#pragma once

namespace Server {

struct Hero;
class Session;
class GameServer;

int MountOf(const Hero& hero);     // the tablet in the first slot, whose mount the player rides; 0 for none
int MountLookOf(const Hero& hero); // the tablet whose mount others see

bool GiveTablet(GameServer& server, Session& session, int index); // false when there is no such tablet

} // namespace Server
