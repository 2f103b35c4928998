// Notices of the server, which stand over whatever the player does.
#pragma once

#include "server/GameServer.h"

namespace Server {

enum class NoticeLook { Good, Bad, Banner, Celebration, Closing, Siege };   // a press on the last one leads to it
void TellAll(GameServer& server, NoticeLook look, const std::string& text); // also before their sign-in
void TellOne(Session& session, NoticeLook look, const std::string& text);
void TellOne(const Player& player, NoticeLook look, const std::string& text);

} // namespace Server
