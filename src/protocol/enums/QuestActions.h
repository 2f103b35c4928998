// Numbers in requests about quests.
#pragma once

#include <cstdint>

// Which rewards the player claims all at once: CP_ALL_PROCESS_REWARD. The answer repeats the number.
namespace ClaimAll {
enum : int32_t { Requests = 1, Missions = 2 };
} // namespace ClaimAll
