// Conversations with which quests are offered and end, and the right moment to open them.
#pragma once

#include "engine/Callback.h"
#include "engine/Containers.h"
#include "engine/Routine.h"

namespace QuestTalk {
// Opens the conversation; `then` is called at its end. If the player leaves it by the back key, nothing happens, and a
// press on the quest begins it anew.
void Begin(const List<int>& lines, Callback<void()> then);

// --- Waiting until the player is idle

// An offer or a conversation that the player hasn't asked for would close what he reads, or take a press that is meant
// for something else. So it waits, and these tell for how long. In seconds:
constexpr float Breath = 1;     // how long he must have done nothing until he is idle
constexpr float AfterPress = 2; // a press counts at most so long after its end
bool IsPlayerPressing();        // also when he is typing, or has just pressed something
bool IsFightingBoss();
// True while he reads in a window, during a conversation or question about a quest, while the server works on a quest,
// during a fight or right after one with a boss, and while a map is loading.
bool IsPlayerBusy();
// Waits until the player has been idle for a moment, or until isMeant becomes false.
Routine UntilIdle(std::function<bool()> isMeant);
// Opens something once he has been idle for a moment, but only one thing at a time. It is given up when isMeant
// becomes false.
void OnceIdle(std::function<bool()> isMeant, std::function<void()> open);
// The same for an offer of a quest. It is given up when the player opens the quest himself. Automatic quests don't
// wait.
void OfferOnceFree(int quest, std::function<void()> offer);
} // namespace QuestTalk
