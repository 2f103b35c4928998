// How many places the wheel of the roulette has: for its picture, and by protocol/RouletteBeads.h for the client and
// the server.
#pragma once

constexpr int RoulettePlaces = 18;
