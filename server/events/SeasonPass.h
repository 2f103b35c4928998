// The season passes, which give a reward at each step.
#pragma once

namespace Server {

class GameServer;
class Session;

void TellOfPassRewards(GameServer& server, Session& session); // shows a dot in the menu when a reward can be taken

} // namespace Server
