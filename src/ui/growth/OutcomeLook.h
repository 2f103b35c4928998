// How the whole screen takes part while the player tries to let something grow: it begins to glow, and flares up or
// shrinks back at the outcome.
#pragma once

class OutcomeLook {
public:
    static void Await(float seconds); // until the outcome
    static void Tell(bool isGood);
    static void End(); // at once, as the player leaves
};
