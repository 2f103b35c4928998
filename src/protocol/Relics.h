// Relics: whether their parts can be restored now, and what they give. The client shows it, and the server goes by it.
#pragma once

#include "engine/Containers.h"
#include "protocol/Stated.h"
#include "protocol/enums/GrowthActions.h"

// --- Whether the parts of a relic can be restored now. What that costs, and that each part waits for the one before
// it, are other questions

// What it depends on. RelicEffects::WhyClosed (ui/growth/relics/) fills it in for the client, Restore in
// server/growth/Relics.cpp for the server.
struct RelicUse {
    Stated<bool> HasEnded;         // the relic belongs to an event that is over
    Stated<int> Level, LeastLevel; // the player's own, and that of the part
};

// The text that tells why not; null if they can.
constexpr const char* WhyNotRestored(const RelicUse& use) {
    if (use.HasEnded) return "UI.RELIC.ENDED";
    return use.Level < use.LeastLevel ? "UI.RELIC.RESTORE.LEVEL_ERROR" : nullptr;
}

// --- What relics give: each restored part, its climax, and the relic as a whole

using RelicGains = List<std::pair<int, int>>; // each stat with its value

// A part of a relic, as far as the player has brought it.
struct PartOfRelic {
    int Type = 0;    // a RelicOutcome
    int Outcome = 0; // from 1; 0: it isn't restored
    int Climax = 0;  // a row of Harvolen_RelicClimax; 0: it has none
    RelicGains OfOutcome, OfClimax;

    // How many different outcomes it can have.
    int Outcomes() const {
        switch (Type) {
        case RelicOutcome::OneOfThree:
        case RelicOutcome::ByChance: return 3;
        case RelicOutcome::OneOfTwo: return 2;
        case RelicOutcome::Single: return 1;
        default: return 0;
        }
    }
    // Whether the last outcome is its best, after which nothing better can be drawn. Otherwise all are equally good.
    bool HasBest() const { return Type == RelicOutcome::ByChance || Type == RelicOutcome::Single; }
    bool IsAtItsBest() const { return Outcome != 0 && (!HasBest() || Outcome == Outcomes()); }
};

// What a relic's stats depend on. RelicEffects::Of (ui/growth/relics/) fills it in for the client, RelicsOf in
// server/growth/Relics.cpp for the server.
struct RelicState {
    List<PartOfRelic> Parts;             // all of them, in their order
    RelicGains ForWhole, ForAllClimaxes; // what the tables have for these
};

struct RelicStats {
    RelicGains Parts, Climaxes;
    RelicGains Whole, AllClimaxes;                // the same once IsWhole, and once HasAllClimaxes
    bool IsWhole = false, HasAllClimaxes = false; // the last part is restored; all parts have their climax

    // What the list of lasting effects tells. AllClimaxes are told only in the relic's own window.
    RelicGains Listed() const {
        RelicGains sum = Parts;
        sum.AddRange(Climaxes);
        if (IsWhole) sum.AddRange(Whole);
        return sum;
    }
    // All that counts now.
    RelicGains Sum() const {
        RelicGains sum = Listed();
        if (IsWhole && HasAllClimaxes) sum.AddRange(AllClimaxes);
        return sum;
    }
};
inline RelicStats StatsOfRelic(const RelicState& relic) {
    RelicStats stats{.Whole = relic.ForWhole, .AllClimaxes = relic.ForAllClimaxes};
    for (const PartOfRelic& part : relic.Parts) {
        stats.Parts.AddRange(part.OfOutcome);
        stats.Climaxes.AddRange(part.OfClimax);
    }
    stats.IsWhole = !relic.Parts.Empty() && relic.Parts.Last().Outcome != 0;
    stats.HasAllClimaxes = std::ranges::all_of(relic.Parts, [](const PartOfRelic& part) { return part.Climax != 0; });
    return stats;
}
