// What CP_UserBlock asks for. The answer repeats the number.
#pragma once

#include <cstdint>

namespace BlockAction {
enum : int32_t { Block = 1, Release = 2 };
} // namespace BlockAction
