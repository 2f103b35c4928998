// Keeps automatic quests going while the player is away from his device.
#pragma once

#include "engine/Standard.h"

class BaseScreenUI;

// An automatic quest can get stuck, as when another window closes its question or a request fails. After a while this
// starts it again, so that the player doesn't find his character standing around.
void KeepQuesting(BaseScreenUI& screen);

// When the character dies while the player is away, this revives him after a while. Then the automatic quest goes on.
void ComeBackAlone(BaseScreenUI& screen);

// Runs a step of the automatic quest. If the player is reading a window, the step waits until he has finished.
void WhenNobodyReads(const std::function<void()>& step);

// Runs a step of the story that comes by itself. With automatic quests it waits as above; otherwise the character first
// picks up the loot around him (LootFirst.h).
void WhenStoryMayGoOn(const std::function<void()>& step);

bool IsBetweenMaps(); // whether the next map is being loaded

// For a question of the story that only the player can answer. Brings the character to a village first, where nothing
// attacks him while the question waits. `ask` is called there, but only if `quest` is still the present main quest.
void AskInVillage(int quest, std::function<void()> ask);
