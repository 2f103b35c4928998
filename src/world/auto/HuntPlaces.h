// Where a hunt goes when it has nothing in sight: back to where there were monsters, or through a dungeon to what it
// hasn't seen yet. It only remembers places of the map where the player is.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class HuntPlaces {
public:
    // --- Places with monsters
    void SetPrey(const List<Int3>& places); // the next one to visit first
    void NotePrey(const Int3& place);       // it has found some here
    bool IsNearPrey(const Int3& tile, int steps) const;
    // The next part of the way to such a place. None while the hunt should look around here: it does so a few times
    // before it leaves, unless it has strayed.
    std::optional<Int3> WayBack(bool hasStrayed);

    // The next part of a way through a place that was entered, such as a dungeon. None in the open field, where
    // monsters further away may be too strong.
    std::optional<Int3> WayToUnseen();

private:
    void ForgetOtherMaps();

    int map = 0; // that of these places
    List<Int3> prey, seen;
    int vain = 0; // how often it has looked around without finding any
};
