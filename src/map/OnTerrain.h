// Finds the height of the ground.
#pragma once

#include "engine/world/Physics.h"
#include "game/Define.h"

// The same place of the world, on the ground.
inline Vector3 OnTerrain(const Vector3& place) {
    constexpr float AboveAll = 100, ToBelowAll = 150; // where the search begins, and how far down it goes
    const Vector3 above{place.X, AboveAll, place.Z};
    return {place.X, Physics::HeightBelow(above, ToBelowAll, DEFINE::LAYERMASK_TERRAIN()).value_or(0), place.Z};
}
