// The ground that a blow hits: the client marks it beforehand, and the server hits whoever is still there.
#pragma once

#include "engine/Containers.h"

struct Vector2;
enum class Skill_Option_Harvolen : int32_t;

// The tiles around a middle that belong to such ground: a square. Ground of another shape, such as a cross, needs other
// answers here, and nowhere else. Tile: Int3 in the client, Spot on the server.
struct GroundShape {
    int Reach = -1; // tiles between its middle and its edge, 0 for a single tile; below 0 there is no such ground

    bool IsThere() const { return Reach >= 0; }
    // beside: a tile that lies at most so many tiles beside it counts, too
    template <typename Tile>
    bool Has(const Tile& middle, const Tile& at, int beside = 0) const {
        return IsThere() && std::abs(at.X - middle.X) <= Reach + beside && std::abs(at.Y - middle.Y) <= Reach + beside;
    }
    List<Vector2> Outline() const; // its corners, one after the other, in tiles from its middle
    // The way out for whoever doesn't look at the map: a tile straight away from its middle.
    template <typename Tile>
    Tile WayOut(const Tile& middle, const Tile& from) const {
        return {from.X + (from.X >= middle.X ? Reach : -Reach), from.Y + (from.Y >= middle.Y ? Reach : -Reach)};
    }
};

// What a skill hits beside its target, as the effects in its row say.
struct StruckGround {
    GroundShape AroundUser, AroundTarget;
    // Called with each effect; those that don't concern the ground change nothing.
    void Read(Skill_Option_Harvolen effect, std::string_view formula);

    // With both, it hits the ground around its user, but nobody near its target: that can be a torch, or the user.
    bool SparesTarget() const { return AroundUser.IsThere() && AroundTarget.IsThere(); }
    bool IsAtTarget() const { return !AroundUser.IsThere() && AroundTarget.IsThere(); }
    const GroundShape& Hit() const { return AroundUser.IsThere() ? AroundUser : AroundTarget; }
    bool IsThere() const { return Hit().IsThere(); }
    template <typename Tile>
    Tile MiddleOf(const Tile& user, const Tile& target) const { // of what it hits
        return IsAtTarget() ? target : user;
    }
    template <typename Tile>
    bool Hits(const Tile& middle, const Tile& target, const Tile& at) const {
        return Hit().Has(middle, at) && !(SparesTarget() && AroundTarget.Has(target, at));
    }
};
