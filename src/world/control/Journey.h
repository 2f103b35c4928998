// Leads the own character to a far place on the map. The act loop only looks for ways nearby, so this one is found over
// all tiles first and then walked in legs. Whatever else the player does meanwhile ends it.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"
#include "engine/Math.h"

class Journey : public Component {
public:
    // False when no way leads there or near it. What follows happens only when it comes to its end, which is sooner
    // where `isFarEnough` says so. He stops at once for as long as `waits` says so, and nothing follows before.
    static bool To(const Int3& tile, std::function<void()> arrived = {}, std::function<bool()> waits = {},
                   std::function<bool()> isFarEnough = {});
    static bool IsThere(const Int3& tile); // as near as one comes after a press beside it
    // Some places on the way, a few steps apart; the last one is the tile, or the nearest to it that can be reached.
    static List<Int3> WayTo(const Int3& tile);
    static bool IsStraight(const Int3& from, const Int3& to); // nothing but somebody may stand between

    Journey() : Component(Steps::None) {}

private:
    Routine Walk(List<Int3> way, std::function<void()> arrived, std::function<bool()> waits,
                 std::function<bool()> isFarEnough);
    // As far as he gets: something else may turn up, or somebody stand in the way.
    Routine WalkLeg(Int3 tile, int map, std::function<bool()> stops);

    RunningRoutine walking;
};
