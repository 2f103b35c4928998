// What a state such as a stun does to whoever is in it, for the client and the server. A new one, such as silenced, is
// a row here.
#pragma once

#include "protocol/enums/World.h"

#include <algorithm>
#include <iterator>

struct StateRules {
    enum Acts : uint32_t { Nothing = 0, Skills = 1, Blows = 2, Steps = 4, Potions = 8 };

    e_StateModifiers State{};
    bool IsShown = false;     // the state sets a debuff bit and is shown on the character
    bool Holds = false;       // nobody walks or fights in it; it interrupts a fight, which goes on when the state ends
    bool Binds = false;       // nobody walks in it, but who is near can be struck
    bool Protects = false;    // nobody can be chosen as a target or hurt in it
    bool StandsStill = false; // stops the figure in the middle of its movement
    uint32_t Forbids = Nothing; // the Acts that the state forbids besides, as bits

    constexpr bool Prevents(uint32_t act) const { // as the server sees it
        return (Forbids & act) != 0 || (Holds && act != Potions) || (Binds && act == Steps);
    }
};

// The server itself prevents walking and attacking in states that hold somebody, so their rows don't forbid that.
// Otherwise the client would also ignore movements that the server causes, such as being pushed.
inline constexpr StateRules AllStateRules[]{
    {.State = e_StateModifiers::None},
    {.State = e_StateModifiers::Stun,
     .IsShown = true,
     .Holds = true,
     .StandsStill = true,
     .Forbids = StateRules::Skills},
    {.State = e_StateModifiers::Blind, .IsShown = true},
    {.State = e_StateModifiers::Freeze,
     .IsShown = true,
     .Holds = true,
     .StandsStill = true,
     .Forbids = StateRules::Skills},
    {.State = e_StateModifiers::Stone,
     .IsShown = true,
     .Holds = true,
     .Protects = true,
     .StandsStill = true,
     .Forbids = StateRules::Skills},
    {.State = e_StateModifiers::Sleep, .IsShown = true, .Holds = true, .Forbids = StateRules::Skills},
    {.State = e_StateModifiers::Curse, .IsShown = true},
    {.State = e_StateModifiers::Slow, .IsShown = true},
    {.State = e_StateModifiers::Binding, .Binds = true},
    {.State = e_StateModifiers::Poison, .IsShown = true},
};

static_assert(std::ranges::all_of(AllStateRules,
                                  [](const StateRules& rules) {
                                      return rules.IsShown || (rules.Forbids == StateRules::Nothing && !rules.Protects);
                                  }),
              "A character only has the debuff bits of states that are shown");

constexpr const StateRules& RulesOf(e_StateModifiers state) { // those of None for what has no row
    const auto* rules = std::ranges::find(AllStateRules, state, &StateRules::State);
    return rules == std::end(AllStateRules) ? AllStateRules[0] : *rules;
}
