// Clips of figures that are drawn for eight directions. The states that play them are named after the model, what it
// does, and where it looks: "60000000_Walk_NE".
#pragma once

#include "engine/Containers.h"

class Animator;

class DirectedClips {
public:
    static constexpr std::initializer_list<const char*> OfPlayers{"ArAtk", "Atk",   "HStand", "HWalk",
                                                                  "Idle",  "Stand", "Walk"};
    static constexpr const char* Player = "60000000";

    // Gives the states of these actions other clips: eight for each, from the given place in the list on. Returns the
    // place after the last one. Throws if there are too few; those before are then replaced.
    static int Replace(Animator& animator, std::string_view model, std::initializer_list<const char*> actions,
                       const List<std::string>& clips, int from = 0);
};
