// What keeps an automatic quest going while nobody is at the device.
#pragma once

#include "engine/Standard.h"

class BaseScreenUI;

// A step is lost when another window closes its question or a request comes to nothing. Whoever is away then would find
// the character standing there, so the quest is taken up again.
void KeepQuesting(BaseScreenUI& screen);

// Whoever is away when the character dies finds it alive: it comes back, and goes on with its automatic quest or rests.
void ComeBackAlone(BaseScreenUI& screen);

// A step of the automatic quest, which waits while the player has a window open. Without one it is done at once.
void WhenNobodyReads(const std::function<void()>& step);

bool IsHuntingAlone(); // the switch of the main screen is on

// Picks up what lies around the player before it goes on. What can't be picked up stays after a while.
void AfterLoot(std::function<void()> then);
// The same before a question or news of the story. Whoever is on another map or quest by then isn't asked any more.
void OnceLootIsTaken(std::function<void()> ask);

// A question of the story that only the player can answer waits in the village, where nothing strikes the character.
void AskInVillage(int quest, std::function<void()> ask);
