// The season passes, which pay at each step.
#pragma once

namespace Server {

class GameServer;
class Session;

void TellOfPassRewards(GameServer& server, Session& session); // the menu has a dot where something can be taken

} // namespace Server
