// Applies the server's answers to missions and achievements.
#pragma once

enum class QUEST_MSG_TYPE : int32_t;

namespace MissionAnswers {
void Take(QUEST_MSG_TYPE type, int mission, int value); // new progress, or a completed mission
// The player has asked for the reward of a mission. When it was paid, the next mission of its chain begins with `value`
// as its progress.
void ClaimAnswered(bool isPaid, int mission, int value);
} // namespace MissionAnswers
