// How much weight somebody can carry, and how many more pieces of a kind. The client offers no more, and the server's
// stores and storage give no more; what comes to somebody in other ways passes Belongings::Carry on the server.
#pragma once

#include "protocol/Limits.h"

#include <algorithm>
#include <cstdint>

// The whole weight that somebody can carry. ofStats: what Hero::LoadOfStats in server/Hero.cpp sums up and the client
// is told with his stats, so a rule such as more with each level belongs there.
constexpr int MostWeight(int ofStats, int places) {
    return ofStats + Limits::WeightOfPlace * places;
}

constexpr int AnyNumber = 200'000'000; // as many as one likes

// What it depends on. ItemRules::MostToCarry (game/rules/) fills it in for the client, Hero::MostToCarry for the
// server.
struct CarriedKind {
    int64_t FreeWeight = 0; // how much more he can carry
    int64_t Weight = 0;     // of one piece
};
constexpr int MostMore(const CarriedKind& kind) {
    if (kind.Weight == 0) return AnyNumber;
    return static_cast<int>(std::clamp<int64_t>(kind.FreeWeight / kind.Weight, 0, AnyNumber));
}
