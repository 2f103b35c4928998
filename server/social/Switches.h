// What operators switch off for everybody until the server restarts: windows that nobody can open, and features that
// the client hides.
#pragma once

namespace Server {

class GameServer;
class Session;

bool IsWindowLocked(GameServer& server, int window); // window: the client's number, an enum_UICon
void SwitchWindow(GameServer& server, int window, bool isLocked);
void SwitchFeature(GameServer& server, int feature, bool isHidden);
void TellSwitches(GameServer& server, Session& session); // at the sign-in

} // namespace Server
