// Numbers that layouts name, so that they follow the code: xPartyMembers makes as many rows as a party has members.
// Whoever knows them sets Find, which returns 0 for an unknown name.
#pragma once

#include "engine/Standard.h"

namespace LayoutNumbers {
inline int (*Find)(std::string_view name) = nullptr;
} // namespace LayoutNumbers
