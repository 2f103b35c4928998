// What the server's answers do with missions and achievements.
#pragma once

enum class QUEST_MSG_TYPE : int32_t;

namespace MissionAnswers {
void Take(QUEST_MSG_TYPE type, int mission, int value); // a counter, a mission that is done, a claim
void Rewarded(int mission, int value);                  // its chain goes on
void ShowClaim(bool isPaid, int mission);
} // namespace MissionAnswers
