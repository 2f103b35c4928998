// Notices of the server, which the client shows above everything else.
#pragma once

#include "server/GameServer.h"

namespace Server {

// A press on a notice of the look Siege leads to the siege.
enum class NoticeLook { Good, Bad, Banner, Celebration, Closing, Siege };
// Also to clients that haven't signed in yet.
void TellAll(GameServer& server, NoticeLook look, const std::string& text);
void TellOne(Session& session, NoticeLook look, const std::string& text);
void TellOne(const Player& player, NoticeLook look, const std::string& text);

} // namespace Server
