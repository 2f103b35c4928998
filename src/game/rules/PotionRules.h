// What potions give the player, and where he can drink them. This only asks; whoever wants him to know tells him.
#pragma once

#include "engine/Standard.h"

class _TextData_ItemInfo_New;

// How much life or energy the potion gives him.
int RestoredBy(const _TextData_ItemInfo_New& potion);

// The strongest potion of the same kind in the bag that he may drink at his level, if it is stronger; otherwise 0.
int StrongerThan(int potion);

// Why he can't drink this potion on the map where he is, in words for him; empty if he can. 0 stands for potions of any
// kind. What he drinks by hand doesn't ask the map: there the server decides.
std::string WhyNotDrinkHere(int potion = 0);

// The level from which the character drinks that potion automatically, in red. Empty if it does so already.
std::string WhyNotAutomatic(const _TextData_ItemInfo_New& item);
