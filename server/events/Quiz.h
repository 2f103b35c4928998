// The quiz that operators begin.
#pragma once

namespace Server {

class GameServer;

bool BeginQuiz(GameServer& server); // false while another quiz goes on

} // namespace Server
