// Shows the server's answers about tablets in their window, and joined mounts also in the older one.
#pragma once

#include <cstdint>

namespace TabletAnswers {
void ShowPlaces(); // the player has other tablets, or other ones in his slots
void ShowList();   // the list of all tablets has come, as after joining mounts in the older window
void ShowLock(bool isLocked);
void ShowLook(int tablet);                 // what the mount looks like; 0: like the first tablet
void ShowScrapped(int pieces, int tablet); // tablet: 0 for several kinds, which ShowPlaces then lists anew
void ShowCollected();
void ShowEngraved(uint32_t result); // how engraving a slot went: 0 for a success
void ShowFlag();

// --- Growing tablets, and joining them to a better one
void ShowGrown(int result); // SUCCESS, or SP_MAPAE_UPGRADE::NoLuck
void RefuseGrowth(int why);
void ShowEvolved(bool hasEvolved, int tablet);
bool RefuseEvolution(int why); // false if no window has told the player why
} // namespace TabletAnswers
