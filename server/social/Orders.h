// Orders of operators that take more than a line each.
#pragma once

#include "server/GameServer.h"

namespace Server {

// Brings the character far at once, for whoever tries what comes late in the game. False for any other order; otherwise
// it has been answered.
bool ObeyTester(GameServer& server, Session& session, const CP_GM_Msg& request);

// To whoever is connected, also before his sign-in.
enum class NoticeLook { Good, Bad, Banner, Celebration, Closing, Siege }; // the last one leads there
void TellAll(GameServer& server, NoticeLook look, const std::string& text);
void TellOne(Session& session, NoticeLook look, const std::string& text);
void TellOne(const Player& player, NoticeLook look, const std::string& text);

} // namespace Server
