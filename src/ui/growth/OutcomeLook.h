// Effects on the whole screen while the player tries to improve something: the screen begins to glow, and flares up or
// shrinks back at the outcome.
#pragma once

class OutcomeLook {
public:
    static void Await(float seconds); // seconds until the outcome
    static void Tell(bool isGood);
    static void End(); // ends the effect at once, as the player leaves
};
