// A tile of a map.
#pragma once

#include "protocol/ViewDistance.h"

#include <algorithm>
#include <array>
#include <cstdint>
#include <cstdlib>

namespace Server {

struct Spot {
    int X = 0, Y = 0;
    bool operator==(const Spot&) const = default;
    // How many steps it takes to get there, when a diagonal step counts as one.
    int StepsTo(Spot other) const { return std::max(std::abs(X - other.X), std::abs(Y - other.Y)); }
    Spot StepCloserTo(Spot goal) const { // the same spot when it is at the goal
        return {X + (goal.X > X) - (goal.X < X), Y + (goal.Y > Y) - (goal.Y < Y)};
    }
    // Whether a client shows what is at the other spot. It shows everything up to `view` tiles away, where a diagonal
    // step counts as two, and forgets the rest.
    bool Sees(Spot other, int view = View) const {
        return std::abs(X + Y - other.X - other.Y) <= view && std::abs(X - Y - other.X + other.Y) <= view;
    }
    static constexpr int View = ViewDistance::Usual;
    // Whether a large figure at the other spot hides this one on the screen, where players look along both axes of the
    // map. aside: how many tiles this spot may lie beside the line behind the figure.
    bool IsBehind(Spot figure, int aside) const {
        const int x = X - figure.X, y = Y - figure.Y;
        return x >= 0 && y >= 0 && std::abs(x - y) <= aside;
    }

    // Packed as in records that tell where people far away are, for the client's maps.
    uint32_t OnMap() const { return static_cast<uint32_t>(X | Y << 10); }
    uint32_t Packed() const { return static_cast<uint32_t>(X) << 16 | static_cast<uint16_t>(Y); }
    static Spot Of(uint32_t packed) { return {static_cast<int>(packed >> 16), static_cast<int>(packed & 0xFFFF)}; }
};

// The steps that lead on in that direction: straight ahead first, then past what is in the way. x, y: -1, 0 or 1, but
// not both 0.
inline std::array<Spot, 3> StepsOn(int x, int y) {
    if (x != 0 && y != 0) return {{{x, y}, {x, 0}, {0, y}}};
    if (x != 0) return {{{x, 0}, {x, 1}, {x, -1}}};
    return {{{0, y}, {1, y}, {-1, y}}};
}

} // namespace Server
