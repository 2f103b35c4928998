// What operators switch off for everybody, until the server begins anew: windows, which nobody can open then, and
// features, which are hidden.
#pragma once

namespace Server {

class GameServer;
class Session;

bool IsWindowLocked(GameServer& server, int window); // windows as the client counts them
void SwitchWindow(GameServer& server, int window, bool isLocked);
void SwitchFeature(GameServer& server, int feature, bool isHidden);
void TellSwitches(GameServer& server, Session& session); // to whoever signs in

} // namespace Server
