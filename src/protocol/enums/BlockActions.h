// What CP_UserBlock asks for. Its answer tells by the same number what was asked.
#pragma once

#include <cstdint>

namespace BlockAction {
enum : int32_t { Block = 1, Release = 2 };
} // namespace BlockAction
