// Fishing, tilling and gathering herbs.
#pragma once

#include <cstdint>

// What is done in a step of it: CP_LIFE_ACTION asks for one, SP_LIFE_ACTION_PROCESS tells how one has ended.
namespace LifeStep {
enum : int32_t { Herbs = 3, Field = 4, Water = 5, Failed = 100 };
constexpr int Seconds = 10; // that each takes
} // namespace LifeStep

// How somebody is seen at it: SP_LIFE_ACTION, and the second detail of SP_Appear.
namespace LifePose {
enum : int32_t { None = 0, Fishes = 5, Tills = 6, PicksHerbs = 7, GetsUp = 100 };
} // namespace LifePose
