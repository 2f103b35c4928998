// What items are worth to the clan's armories.
#pragma once

#include "engine/Containers.h"

class TextData_GuildArmoryPoint {
public:
    // By the item's rank and enhancement; 0 for what no row tells.
    int GetGuildArmoryPoint(int itemRank, int enchantLevel);
    int GetGuildArmoryCostValue(int itemRank);
};
