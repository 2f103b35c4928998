// What a player does with his mount.
#pragma once

#include <cstdint>

namespace RideOrder {
enum : int32_t { GetOff = 0, GetOn = 1 };
}
