// The clan's flag on a mount grows with the grade of the tablet that lends the mount its look.
#pragma once

#include "art/RankLooks.h"

constexpr const char* MountFlagOf(int rank) {
    return LookOfRank(rank).Flag; // tablets have the ranks of items
}
