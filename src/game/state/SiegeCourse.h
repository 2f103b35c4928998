// How far the siege of the main castle has come, as the server has told it.
#pragma once

#include "game/rules/SiegeRules.h"

struct SiegeCourse {
    std::array<float, SiegeRules::OuterGates.size()> GateLife{100, 100, 100}; // of each of the OuterGates, in per cent
    float LifeOf(int gate) const {                                            // gate: one of the OuterGates
        const auto& gates = SiegeRules::OuterGates;
        return GateLife.at(static_cast<size_t>(std::ranges::find(gates, gate) - gates.begin()));
    }
    bool IsBeingTaken = false; // a clan is taking the castle
};
