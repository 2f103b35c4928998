// Leads the own character to a far place on the map. The act loop only looks for ways nearby, so this way is found over
// all tiles first and then walked in parts. Any other order of the player ends it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Journey : public Component {
public:
    // What is asked all the way; without a function the answer is no.
    struct Halts {
        std::function<bool()> Waits;       // meanwhile the character stands still
        std::function<bool()> IsFarEnough; // the way ends here
    };
    // False if no way leads there or near it. `arrived` is called at the end of the way.
    static bool To(const Int3& tile, std::function<void()> arrived = {}, Halts halts = {});
    static bool IsThere(const Int3& tile); // near enough to count as there
    static constexpr int Leg = 10;         // steps between two places of a way
    // Some places on the way, each a Leg apart; the last one is the tile, or the nearest to it that can be reached.
    static List<Int3> WayTo(const Int3& tile);
    static bool IsStraight(const Int3& from, const Int3& to); // no wall is between them, but characters may be

    Journey() : Component(Steps::None) {}

private:
    Routine Walk(List<Int3> way, std::function<void()> arrived, Halts halts);
    // As far as he gets: something else may turn up, or somebody stand in the way.
    Routine WalkLeg(Int3 tile, int map, std::function<bool()> stops);

    RunningRoutine walking;
};
