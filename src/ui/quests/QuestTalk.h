// Conversations with which quests are offered and end.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

namespace QuestTalk {
// Opens the conversation, after the one that is open now; `then` is called at its end.
void Begin(const List<int>& lines, Callback<void()> then);

// --- Waiting until the player is idle

constexpr float Breath = 1;     // how many seconds he must have done nothing until he is idle
constexpr float AfterPress = 2; // a press counts at most so many seconds after its end
bool IsPlayerPressing();        // also when he is typing, or has just pressed something
bool IsFightingBoss();
// True while he reads in a window, during a conversation or question about a quest, while the server works on a quest,
// during a fight or right after one with a boss, and while a map is loading.
bool IsPlayerBusy();
// Opens something once he has been idle for a moment, but only one thing at a time. It is given up when isMeant
// becomes false.
void OnceIdle(std::function<bool()> isMeant, std::function<void()> open);
} // namespace QuestTalk
