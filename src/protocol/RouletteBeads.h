// The beads on the wheel of the roulette. The client lays them when it shows the wheel, and the server when it turns
// it: they must lie the same way, so that the player sees nothing change.
#pragma once

#include "art/RoulettePlaces.h"
#include "engine/Containers.h"

namespace RouletteBeads {

constexpr int Places = RoulettePlaces;
constexpr int Certain = 10'000; // chances and odds are in ten-thousandths

// The grades of all beads, counted from 0: of each grade as many as its chance says, spread as evenly as possible.
inline List<int> Lay(const List<int>& chances, int beads) {
    List<int> due = List<int>::Sized(static_cast<size_t>(chances.Count())), grades;
    for (int i = 0; i < beads; ++i) {
        for (int grade = 0; grade < chances.Count(); ++grade) due[grade] += chances[grade];
        const auto next = static_cast<int>(std::ranges::max_element(due) - due.begin());
        due[next] -= Certain;
        grades.Add(next);
    }
    return grades;
}

} // namespace RouletteBeads
