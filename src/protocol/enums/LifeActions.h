// Fishing, tilling and gathering herbs, by the numbers of their messages. On the map the kinds of tiles for it go by
// the tools: ItemDetailType::FISHING_ROD, SICKLE and HOMI.
#pragma once

#include <cstdint>

// What is done: CP_LIFE_ACTION, SP_LIFE_ACTION_PROCESS.
namespace LifeWork {
enum : int32_t { Herbs = 3, Tilling = 4, Fishing = 5, Failed = 100 };
} // namespace LifeWork

// What is seen of somebody who does it: SP_LIFE_ACTION, SP_Appear.
namespace LifePose {
enum : int32_t { None = 0, Fishes = 5, Tills = 6, GathersHerbs = 7, GetsUp = 100 };
constexpr int32_t NoDirection = 100;
} // namespace LifePose
