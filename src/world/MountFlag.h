// The clan's flag on a mount grows with the grade of the tablet that lends the mount its look.
#pragma once

#include "protocol/enums/Items.h"

constexpr const char* MountFlagOf(int rank) {
    switch (enum_ItemRank_Harvolen{rank}) { // tablets have the ranks of items
    case enum_ItemRank_Harvolen::Uncommon:
    case enum_ItemRank_Harvolen::Rare: return "Ride_HorseFlag_M";
    case enum_ItemRank_Harvolen::Hero:
    case enum_ItemRank_Harvolen::Legend: return "Ride_HorseFlag_L";
    default: return "Ride_HorseFlag_S";
    }
}
