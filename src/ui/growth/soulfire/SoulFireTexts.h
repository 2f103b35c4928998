// What the panel beside a soul fire says: of the steps to which the fire is raised, or of the levels to which one of
// its slots is refined.
#pragma once

#include "engine/Containers.h"
#include "protocol/FireSlot.h"

#include <optional>
#include <string>

struct SoulFireTexts {
    struct Part { // a step or a level, with what it gives
        std::string Title, Contents;
    };
    std::optional<Part> Now;  // none before the first step
    std::optional<Part> Next; // none after the last one
    std::string Name, Chance; // beside the buttons for tries
    List<Part> All;           // every step or level; the first ones are reached
    int Reached = 0;          // how many of them

    // fire: from 1. pressed: the step whose slot the player has pressed, which then stands in place of the next one.
    static SoulFireTexts OfSteps(int fire, std::optional<int> pressed = {});
    static SoulFireTexts OfLevels(FireSlot slot, bool isPressed);
};
