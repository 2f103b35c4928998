// What keeps an automatic quest going while nobody is at the device.
#pragma once

class BaseScreenUI;

// A step is lost when another window closes its question or a request comes to nothing. Whoever is away then would find
// the character standing there, so the quest is taken up again.
void KeepQuesting(BaseScreenUI& screen);

// Revives the character that has died on its quest and sends it back there, unless the player does something first.
void QuestOnAfterDeath(BaseScreenUI& screen);
