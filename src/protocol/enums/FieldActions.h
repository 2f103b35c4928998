// Numbers in messages about what a character does in the field: fishing, farming, gathering herbs and riding.
#pragma once

#include <cstdint>

// What the player does in a step of gathering: CP_LIFE_ACTION asks for a step, and SP_LIFE_ACTION_PROCESS tells how it
// has ended.
namespace LifeStep {
enum : int32_t { Herbs = 3, Field = 4, Water = 5, Failed = 100 };
// How long each step takes. BeginStep in server/field/Gathering.cpp goes by it, and the client's gauge shows it
// (Gathering::LifeActionEnd).
constexpr int Seconds = 10;
} // namespace LifeStep

// The pose in which others see the character: SP_LIFE_ACTION, and SP_Appear::_detail2.
namespace LifePose {
enum : int32_t { None = 0, Fishes = 5, Tills = 6, PicksHerbs = 7, GetsUp = 100 };
constexpr int NoDirection = 100; // in SP_LIFE_ACTION::_i32Direction: he stays turned as he is
} // namespace LifePose

// What a player does with his mount.
namespace RideOrder {
enum : int32_t { GetOff = 0, GetOn = 1 };
}
