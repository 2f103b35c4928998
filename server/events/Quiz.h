// The quiz that operators begin.
#pragma once

#include <cstdint>

namespace Server {

class GameServer;

// Seconds: until the first question, to think about each, and to read its answer.
namespace QuizTimes {
constexpr uint32_t Gathering = 60, Thinking = 20, Telling = 6;
}

bool BeginQuiz(GameServer& server); // false while another quiz goes on

} // namespace Server
