// What operators switch off for everybody until the server restarts: windows that nobody can open, and features that
// the client hides.
#pragma once

namespace Server {

class GameServer;

// `window` is an enum_UICon, `feature` an enum_UI_HIDE.
bool IsWindowLocked(GameServer& server, int window);
void SwitchWindow(GameServer& server, int window, bool isLocked);
void SwitchFeature(GameServer& server, int feature, bool isHidden);

} // namespace Server
