// What requests of quests ask for by a number.
#pragma once

#include <cstdint>

// All rewards of one kind at once: CP_ALL_PROCESS_REWARD; the answer names it again.
namespace ClaimAll {
enum : int32_t { Requests = 1, Missions = 2 };
} // namespace ClaimAll
