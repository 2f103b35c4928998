// The season passes, which give a reward at each step.
#pragma once

namespace Server {

class GameServer;
class Session;

// Whether the season goes on of the pass whose grade these goods of the cash shop open.
bool IsPassOn(const GameServer& server, int goods);
void TellOfPassRewards(GameServer& server, Session& session); // shows a dot in the menu when a reward can be taken

} // namespace Server
