// Applies the server's answers to missions and achievements.
#pragma once

enum class QUEST_MSG_TYPE : int32_t;

namespace MissionAnswers {
void Take(QUEST_MSG_TYPE type, int mission, int value); // new progress, or a completed mission
void Rewarded(int mission, int value);                  // the reward was paid, so the next mission of the chain begins
void ShowClaim(bool isPaid, int mission);
} // namespace MissionAnswers
