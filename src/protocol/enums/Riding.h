// What a player asks of his mount.
#pragma once

#include <cstdint>

namespace RideOrder {
enum : int32_t { GetOff = 0, GetOn = 1 };
}
