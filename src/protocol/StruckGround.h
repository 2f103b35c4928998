// The ground that a skill hits, as the effects in its row say: a square around its user or around its target. The
// client marks it while the skill is announced, and the server hits whoever is there when the blow comes.
#pragma once

#include "engine/Standard.h"

enum class Skill_Option_Harvolen : int32_t;

struct StruckGround {
    int Reach = -1; // tiles between its middle and its edge, 0 for a single tile; below 0 the skill hits no ground
    bool IsAtTarget = false;
    // Called with each effect; those that don't concern the ground change nothing.
    void Read(Skill_Option_Harvolen effect, std::string_view formula);

    bool IsThere() const { return Reach >= 0; }
    float HalfSide() const { return static_cast<float>(Reach) + 0.5f; } // in tiles
    // Tile: Int3 in the client, Spot on the server
    template <typename Tile>
    Tile MiddleOf(const Tile& user, const Tile& target) const {
        return IsAtTarget ? target : user;
    }
    template <typename Tile>
    bool Has(const Tile& middle, const Tile& at) const {
        return std::abs(at.X - middle.X) <= Reach && std::abs(at.Y - middle.Y) <= Reach;
    }
};
