// The divine nature of the player's guardians and transforms: up to four lines of stats, which stones roll. A roll
// counts at once, while the player still decides whether to keep it.
#pragma once

#include "engine/Containers.h"

#include <span>

enum class enum_SinsungType : int32_t;

namespace DivineNature {
// The lines that count now, as NatureDetail packs them; 0 for an empty line.
Array<uint32_t, 4> LinesOf(enum_SinsungType type, int index);
void TakeOver(enum_SinsungType type, int index, std::span<const uint32_t> lines); // from now on these lines count

void KeepStone(enum_SinsungType type, int index, int item); // the item that has given the lines

// Whether the last roll of this character was for it, and the player hasn't decided yet.
bool IsWaiting(enum_SinsungType type, int index);
} // namespace DivineNature
