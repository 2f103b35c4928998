// What the panel beside a soul fire says: of the steps to which the fire is raised, or of the levels to which one of
// its slots is refined.
#pragma once

#include "engine/Containers.h"
#include "protocol/SoulFires.h"

#include <optional>
#include <string>

struct SoulFireTexts {
    struct Part { // a step or a level, with what it gives
        std::string Title, Contents;
    };
    std::optional<Part> Now;  // none before the first step
    std::optional<Part> Next; // none after the last one
    std::string Name, Chance; // beside the buttons for tries

    // Fires count from 1. There are no texts for one that the tables lack.
    // pressed: the step whose slot the player has pressed, which then stands in place of the next one.
    static std::optional<SoulFireTexts> OfSteps(int fire, std::optional<int> pressed = {});
    static std::optional<SoulFireTexts> OfLevels(FireSlot slot, bool isPressed);

    static std::string StatsOfStep(int fire, int step); // step: from 1; empty if there is none

    // --- For the list of all of them
    static List<Part> AllSteps(int fire);
    static List<Part> AllLevels(int fire);
};
