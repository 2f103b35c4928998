// How much other values would change if the player applied the points that he has assigned to the base stats.
#pragma once

#include "engine/Containers.h"

enum class BALANCE_POWER_PARTS16 : int32_t;
enum class BALANCE_POWER_PARTS32 : int32_t;
enum class BALANCE_POWER_PARTS64 : int32_t;

struct StatGains {
    using Points = Array<int, 6>; // one number for each CHARACTER_STAT
    Points Before, Added;

    int Of(BALANCE_POWER_PARTS64 place) const;
    int Of(BALANCE_POWER_PARTS32 place) const;
    int Of(BALANCE_POWER_PARTS16 place) const;

private:
    int In(auto place, const auto& rows) const;
};
