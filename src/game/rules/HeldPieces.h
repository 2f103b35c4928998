// How many of each stone and of each tribute the player has. A stone on a board or in a slot counts, those that lie on
// pages to be joined don't. What is set to 0 or less is used up.
#pragma once

int HeldEightStones(int stone);
void SetHeldEightStones(int stone, int count);
int HeldZodiacStones(int stone);
void SetHeldZodiacStones(int stone, int count);
int HeldTributes(int tribute); // offerings for the relics
void SetHeldTributes(int tribute, int count);
