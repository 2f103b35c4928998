// What points would change that are spread over the base stats but not applied yet. The server counts the same.
#pragma once

#include "engine/Containers.h"

enum class BALANCE_POWER_PARTS16 : int32_t;
enum class BALANCE_POWER_PARTS32 : int32_t;
enum class BALANCE_POWER_PARTS64 : int32_t;

struct StatGains {
    using Points = Array<int, 6>; // by CHARACTER_STAT
    Points Before, Added;

    int Of(BALANCE_POWER_PARTS64 stat) const;
    int Of(BALANCE_POWER_PARTS32 stat) const;
    int Of(BALANCE_POWER_PARTS16 stat) const;

private:
    Points After() const;
};
