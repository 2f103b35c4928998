// Notices of the server, which the client shows above everything else. It translates a text as a whole, in which only
// numbers may differ. So news with a player's name is a message of its own: see handlers/social/SystemMessages.cpp.
#pragma once

#include "server/GameServer.h"

namespace Server {

enum class NoticeLook {
    Good,        // a short message
    Bad,         // the same, as a warning
    Banner,      // a line over the whole screen
    Celebration, // a banner that tells something good
    Closing,     // a banner before the server ends; it also closes the market
};
// Also to clients that haven't signed in yet.
void TellAll(GameServer& server, NoticeLook look, const std::string& text);
void TellOne(Session& session, NoticeLook look, const std::string& text);
void TellOne(const Player& player, NoticeLook look, const std::string& text);

} // namespace Server
