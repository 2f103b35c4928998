// How many of an eight stone the player has. One on a board counts, those that lie on pages to be joined don't.
#pragma once

int HeldEightStones(int stone);
void SetHeldEightStones(int stone, int count); // 0 or less: none is left
