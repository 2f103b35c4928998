// The quiz that operators begin.
#pragma once

namespace Server {

class GameServer;

bool BeginQuiz(GameServer& server); // false while one goes on

} // namespace Server
